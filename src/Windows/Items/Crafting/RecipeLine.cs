/// <summary>Line for a product, a material or a condition of a recipe.</summary>
public sealed class RecipeLine : Component
{
    [Bound] SceneObject _picture = null!;
    [Bound] ItemIcon _icon = null!;
    [Bound] Text _label = null!, _value = null!;
    [Bound] Button _button = null!;
    [Bound] Image _more = null!;

    /// <param name="item">The item; null for a condition.</param>
    /// <param name="label">Name of the item, or text of the condition.</param>
    /// <param name="value">Number of pieces, or chance in percent.</param>
    /// <param name="color">Colour of the text, which shows whether there is enough.</param>
    public void Set(ItemElement? item, string label, string value, Color color)
    {
        _picture.Active = item is not null;
        if (item is not null)
            _icon.SetItemInfo(item);
        _label.Value = label;
        _value.Value = value;
        _label.Color = color;
        _value.Color = color;
        _button.Interactable = item is not null;
        _more.Object.Active = item is not null;
        _button.OnClick.Clear();
        if (item is not null)
            _button.OnClick.Add(() => Describe(item));
    }

    // Opens the item's own description, which also tells where it can be found.
    static void Describe(ItemElement item) => ItemPreviewListController.Create().UpdateContent(item.fullName, [item.itemNo],
        Scenes.FindComponents<FrameWindowControllerAbstract>().Find(window => window.isInFront)?.frameWindowNavigation);
}
