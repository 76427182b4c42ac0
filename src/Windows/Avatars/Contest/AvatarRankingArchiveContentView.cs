/// <summary>The contests that are over.</summary>
public sealed class AvatarRankingArchiveContentView : FrameContentViewAbstract
{
    [field: Bound] public SmartScrollController smartScrollRect { get; } = null!;

    /// <summary>Shown as long as none is.</summary>
    [field: Bound] public Text noneText { get; } = null!;

    public ScrollView scrollRect => smartScrollRect.scrollRect;
}
