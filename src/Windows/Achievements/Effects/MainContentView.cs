namespace GELM.AchievementEffect;

/// <summary>The points that deeds have brought, list beside list.</summary>
public sealed class MainContentView : FrameContentViewAbstract
{
    [field: Bound] public CellListView statusPointListView { get; } = null!;
    [field: Bound] public CellListView skillPointListView { get; } = null!;
}
