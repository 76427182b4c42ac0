public class ParameterListContentView : FrameContentViewAbstract
{
    [Bound] private ParameterListView _parameterListView = null!;
    [Bound] private Text _attentionText = null!;

    public ParameterListView parameterListView => _parameterListView;
    public Text attentionText => _attentionText;

    public static ParameterListContentView Create() => UIUtil.CreateUI<ParameterListContentView>("GELM/Common/ParameterListContentView");
}
