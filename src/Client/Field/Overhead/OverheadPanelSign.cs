namespace OverheadPanel;

/// <summary>A panel that shows only a name. It fades where buttons cover it.</summary>
public abstract class OverheadPanelSign : OverheadPanelAbstract
{
    const float AlphaBehindButtons = 0.2f;

    [Bound] protected Text _nameLabel = null!;

    /// <summary>Object whose name the panel shows.</summary>
    public abstract Component owner { get; }

    protected virtual bool isNamed => detail == Detail.All;
    protected float nameWidth => LayoutWish.Of(_nameLabel.Rect, 0).Preferred;

    public override Rectangle RoomFor(Detail detail) =>
        detail == Detail.All ? new(-nameWidth / 2, 0, nameWidth, _nameLabel.Rect.Size.Y) : default;

    protected override void Fade(float step, bool isBehindButton)
    {
        Fade(_nameLabel.GroupState, isNamed, step);
        Fade(this.GroupState, !isBehindButton, step, AlphaBehindButtons);
    }

    /// <summary>Whether a point of the screen lies on the panel's name or icon.</summary>
    public virtual bool IsReadAt(Vector2 screenPosition) =>
        Object.ActiveInHierarchy && isNamed && Covers(_nameLabel.Rect, nameWidth, screenPosition);
}
