/// <summary>A page that shows one long text.</summary>
public class DescTextContentView : FrameContentViewAbstract
{
    [field: Bound] public Text descText { get; } = null!;
    [field: Bound] public Text attentionText { get; } = null!;

    public static DescTextContentView Create() => UIUtil.CreateUI<DescTextContentView>("GELM/Common/DescTextContentView");
}
