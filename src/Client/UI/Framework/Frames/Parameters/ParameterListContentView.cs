/// <summary>
/// Provides a page with a parameter table and an attention text, which Create builds from its
/// template.
/// </summary>
public class ParameterListContentView : FrameContentViewAbstract
{
    [field: Bound] public ParameterListView parameterListView { get; } = null!;
    [field: Bound] public Text attentionText { get; } = null!;

    public static ParameterListContentView Create() => UIUtil.CreateUI<ParameterListContentView>("GELM/Common/ParameterListContentView");
}
