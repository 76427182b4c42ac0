/// <summary>Something that a recipe takes or gives, or that has to be so before.</summary>
public sealed class RecipeLine : Component
{
    [Bound] SceneObject _picture = null!;
    [Bound] ItemIcon _icon = null!;
    [Bound] Text _label = null!, _value = null!;
    [Bound] Button _button = null!;
    [Bound] Image _more = null!;

    /// <param name="item">None for what is no thing.</param>
    /// <param name="label">What it is.</param>
    /// <param name="value">How much there is of it, or how likely it is.</param>
    /// <param name="color">Tells how good that is.</param>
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

    // What a thing tells of itself is also where it is found.
    static void Describe(ItemElement item) => ItemPreviewListController.Create().UpdateContent(item.fullName, [item.itemNo],
        Scenes.FindComponents<FrameWindowControllerAbstract>().Find(window => window.isInFront)?.frameWindowNavigation);
}
