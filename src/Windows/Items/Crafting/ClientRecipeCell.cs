/// <summary>Cell for a recipe, which is dim while materials are missing.</summary>
public sealed class ClientRecipeCell : Component
{
    const float Dim = 0.4f;

    [Bound] ItemIcon _icon = null!;
    [Bound] Text _mainText = null!;
    [Bound] Color _usualColor, _dimColor;

    [field: Bound] public Toggle toggle { get; } = null!;

    public static ClientRecipeCell Create(SceneObject parent) => UIUtil.CreateUI<ClientRecipeCell>("GELM/CreateItem/ClientRecipeCell", parent);

    public void SetInfo(ClientRecipesElement recipe, bool isEnoughMaterial)
    {
        if (GlobalResources.instance.itemData.Find(recipe.createProductInfos[0].item_no) is not { } item)
            return;
        _mainText.Value = recipe.recipe_name;
        _mainText.Color = isEnoughMaterial ? _usualColor : _dimColor;
        _icon.SetItemInfo(item);
        _icon.GroupState.Alpha = isEnoughMaterial ? 1 : Dim;
    }
}
