namespace GELM.AchievementEffect;

/// <summary>The page with all points from achievements: one list for each kind of points.</summary>
public sealed class MainContentView : FrameContentViewAbstract
{
    [field: Bound] public CellListView statusPointListView { get; } = null!;
    [field: Bound] public CellListView skillPointListView { get; } = null!;
}
