/// <summary>What the places of a ranking are worth.</summary>
public sealed class DungeonRankingRewardContent : FrameContentViewAbstract
{
    [field: Bound] public SceneObject rewardListRoot { get; } = null!;
    [field: Bound] public Text lastPlaceText { get; } = null!;
    [field: Bound] public Text noneText { get; } = null!;
    [field: Bound] public Text dungeonNameText { get; } = null!;
    [field: Bound] public SceneObject headerArea { get; } = null!;
    [field: Bound] public Text rankText { get; } = null!;
    [field: Bound] public SceneObject rewardArea { get; } = null!;
    [field: Bound] public Text rewardText { get; } = null!;
    [field: Bound] public SceneObject createrRewardArea { get; } = null!;
    [field: Bound] public Text createrRewardText { get; } = null!;
}

/// <summary>What some of them are worth.</summary>
public sealed class DungeonRankingRewardCell : Component
{
    [field: Bound] public Text rankText { get; } = null!;
    [field: Bound] public SceneObject rewardArea { get; } = null!;
    [field: Bound] public Text rewardText { get; } = null!;
    [field: Bound] public SceneObject createrRewardArea { get; } = null!;
    [field: Bound] public Text createrRewardText { get; } = null!;
}
