// A row with a text at each end.
public class BothEndsTextCellView : Component
{
    [Bound] private Text m_leftText = null!;
    [Bound] private Text m_rightText = null!;
    [Bound] private Button m_button = null!;
    [Bound] private LayoutElement? _layoutElement;

    public Text leftText => m_leftText;
    public Text rightText => m_rightText;
    public Button button => m_button;
    public LayoutElement? layoutElement => _layoutElement ?? Get<LayoutElement>();

    public static BothEndsTextCellView Create(SceneObject parent) =>
        UIUtil.CreateUI<BothEndsTextCellView>("GELM/FrameWindow/Common/BothEndsTextCell", parent);
}
