namespace OverheadPanel;

/// <summary>Nothing but a name. It rises above those in front of it, so that it can always be read.</summary>
public abstract class OverheadPanelSign : OverheadPanelAbstract
{
    const float softness = 10;

    [Bound] protected Text _nameLabel = null!;

    float lift;

    public override Rectangle room
    {
        get
        {
            var width = LayoutWish.Of(_nameLabel.Rect, 0).Preferred;
            return new(-width / 2, 0, width, rectTransform.Size.Y);
        }
    }

    public void RiseTo(float height)
    {
        lift = float.Lerp(lift, height, Math.Min(1, (float)Clock.Delta * softness));
        rectTransform.AnchoredPosition += new Vector2(0, lift);
    }
}
