/// <summary>A page with one long text.</summary>
public class DescTextContentView : FrameContentViewAbstract
{
    [Bound] Text _descText = null!;
    [Bound] Text _attentionText = null!;

    public Text descText => _descText;
    public Text attentionText => _attentionText;

    public static DescTextContentView Create() => UIUtil.CreateUI<DescTextContentView>("GELM/Common/DescTextContentView");
}
