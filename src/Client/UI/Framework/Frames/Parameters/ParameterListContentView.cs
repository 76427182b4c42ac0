public class ParameterListContentView : FrameContentViewAbstract
{
    [Bound] ParameterListView _parameterListView = null!;
    [Bound] Text _attentionText = null!;

    public ParameterListView parameterListView => _parameterListView;
    public Text attentionText => _attentionText;

    public static ParameterListContentView Create() => UIUtil.CreateUI<ParameterListContentView>("GELM/Common/ParameterListContentView");
}
