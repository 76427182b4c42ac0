/// <summary>Something that a recipe takes or gives, or that has to be so before.</summary>
public sealed class RecipeLine : Component
{
    [Bound] SceneObject _picture = null!;
    [Bound] ItemIcon _icon = null!;
    [Bound] Text _label = null!, _value = null!;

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
    }
}
