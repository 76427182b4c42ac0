/// <summary>Page with past contests.</summary>
public sealed class AvatarRankingArchiveContentView : FrameContentViewAbstract
{
    [field: Bound] public SmartScrollController smartScrollRect { get; } = null!;

    /// <summary>Text that is shown if there are no past contests.</summary>
    [field: Bound] public Text noneText { get; } = null!;

    public ScrollView scrollRect => smartScrollRect.scrollRect;
}
