/// <summary>A row with one text on the left and one on the right.</summary>
public class BothEndsTextCellView : Component
{
    [Bound] LayoutElement? _layoutElement;

    [field: Bound] public Text leftText { get; } = null!;
    [field: Bound] public Text rightText { get; } = null!;
    [field: Bound] public Button button { get; } = null!;
    public LayoutElement? layoutElement => _layoutElement ?? Get<LayoutElement>();

    public static BothEndsTextCellView Create(SceneObject parent) =>
        UIUtil.CreateUI<BothEndsTextCellView>("GELM/FrameWindow/Common/BothEndsTextCell", parent);
}
