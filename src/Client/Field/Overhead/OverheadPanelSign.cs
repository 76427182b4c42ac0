namespace OverheadPanel;

/// <summary>Nothing but a name. It rises above those in front of it, so that it can be read, and fades behind what the player has to press.</summary>
public abstract class OverheadPanelSign : OverheadPanelAbstract
{
    const float softness = 10, alphaBehindButtons = 0.2f;

    [Bound] protected Text _nameLabel = null!;
    [Bound] GroupState _group = null!;

    float lift;

    public override Rectangle room
    {
        get
        {
            var width = LayoutWish.Of(_nameLabel.Rect, 0).Preferred;
            return new(-width / 2, 0, width, rectTransform.Size.Y);
        }
    }

    /// <summary>Whose name it is.</summary>
    public abstract Component owner { get; }

    /// <summary>Whether a point of the screen lies on what is read or seen here.</summary>
    public virtual bool IsReadAt(Vector2 screenPosition) =>
        Object.ActiveInHierarchy && _nameLabel.Enabled && Covers(_nameLabel.Rect, LayoutWish.Of(_nameLabel.Rect, 0).Preferred, screenPosition);

    protected static bool Covers(LayoutRect rect, float width, Vector2 screenPosition) =>
        ScreenSpace.TryGetLocal(rect, screenPosition, CanvasManager.instance.uiCamera, out var at)
        && rect.Area.Contains(at) && Math.Abs(at.X - rect.Area.Center.X) <= width / 2;

    public void MakeRoom(float height, bool isBehindButton, bool isAtOnce)
    {
        var part = isAtOnce ? 1 : Math.Min(1, (float)Clock.Delta * softness);
        lift = float.Lerp(lift, height, part);
        rectTransform.AnchoredPosition += new Vector2(0, lift);
        _group.Alpha = float.Lerp(_group.Alpha, isBehindButton ? alphaBehindButtons : 1, part);
    }
}
