namespace GELM;

/// <summary>The page on which players write a text for their guild.</summary>
public class GuildMessageContentView : FrameContentViewAbstract
{
    public const string Path = "GELM/GuildWindow/GuildMessageContentView";

    [field: Bound] public Text descLabel { get; } = null!;
    [field: Bound] public FlexibleInputField messegeField { get; } = null!;
    [field: Bound] public Button sendButton { get; } = null!;
    [field: Bound] public Text sendButtonText { get; } = null!;
}
