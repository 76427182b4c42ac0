/// <summary>Tab for one kind of entries: items, gestures, or the skills of one group.</summary>
public sealed class ShortcutEditTabBar : ButtonControlBase<ShortcutEditTabBar>
{
    [Bound] Text _titleLabel = null!;

    public int id { get; private set; }

    public void SetData(int id, string name)
    {
        this.id = id;
        _titleLabel.Value = name;
    }
}
