using GELM.Preview;

/// <summary>Page that shows the appearance with which the player's character would enter the contest.</summary>
public sealed class AvatarEntryContentView : FrameContentViewAbstract
{
    [field: Bound] public ScrollView scrollRect { get; } = null!;
    [field: Bound] public Text avatarListTitleLabel { get; } = null!;
    [field: Bound] public Button entryButton { get; } = null!;
    [field: Bound] public Text entryButtonLabel { get; } = null!;
    [field: Bound] public AvatarViewer avatarViewer { get; } = null!;
}
