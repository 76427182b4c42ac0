/// <summary>The tab of one source of things for the bar.</summary>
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
