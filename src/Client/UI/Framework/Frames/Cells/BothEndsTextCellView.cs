/// <summary>A row with a text at each end.</summary>
public class BothEndsTextCellView : Component
{
    [Bound] Text _leftText = null!;
    [Bound] Text _rightText = null!;
    [Bound] Button _button = null!;
    [Bound] LayoutElement? _layoutElement;

    public Text leftText => _leftText;
    public Text rightText => _rightText;
    public Button button => _button;
    public LayoutElement? layoutElement => _layoutElement ?? Get<LayoutElement>();

    public static BothEndsTextCellView Create(SceneObject parent) =>
        UIUtil.CreateUI<BothEndsTextCellView>("GELM/FrameWindow/Common/BothEndsTextCell", parent);
}
