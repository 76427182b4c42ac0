/// <summary>A row with a text at each end.</summary>
public class BothEndsTextCellView : Component
{
    [Bound] private Text _leftText = null!;
    [Bound] private Text _rightText = null!;
    [Bound] private Button _button = null!;
    [Bound] private LayoutElement? _layoutElement;

    public Text leftText => _leftText;
    public Text rightText => _rightText;
    public Button button => _button;
    public LayoutElement? layoutElement => _layoutElement ?? Get<LayoutElement>();

    public static BothEndsTextCellView Create(SceneObject parent) =>
        UIUtil.CreateUI<BothEndsTextCellView>("GELM/FrameWindow/Common/BothEndsTextCell", parent);
}
