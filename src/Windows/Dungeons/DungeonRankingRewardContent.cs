/// <summary>The page with the rewards for places in a ranking.</summary>
public sealed class DungeonRankingRewardContent : FrameContentViewAbstract
{
    /// <summary>
    /// The attribute sits on the backing field, since the property has no setter. The null! only
    /// quiets the compiler, so don't read these properties before they are bound.
    /// </summary>
    [field: Bound] public SceneObject rewardListRoot { get; } = null!;
    [field: Bound] public Text lastPlaceText { get; } = null!;
    [field: Bound] public Text noneText { get; } = null!;
    [field: Bound] public Text dungeonNameText { get; } = null!;
    [field: Bound] public SceneObject headerArea { get; } = null!;
    /// <summary>
    /// This and the next four properties have the same names and types as those of
    /// DungeonRankingRewardCell, so the page binds one such set of its own.
    /// </summary>
    [field: Bound] public Text rankText { get; } = null!;
    [field: Bound] public SceneObject rewardArea { get; } = null!;
    [field: Bound] public Text rewardText { get; } = null!;
    [field: Bound] public SceneObject createrRewardArea { get; } = null!;
    [field: Bound] public Text createrRewardText { get; } = null!;
}

/// <summary>Cell with the rewards for a range of places in a ranking.</summary>
public sealed class DungeonRankingRewardCell : Component
{
    [field: Bound] public Text rankText { get; } = null!;
    /// <summary>
    /// Each reward has an area apart from its text, so one can be hidden without the other.
    /// </summary>
    [field: Bound] public SceneObject rewardArea { get; } = null!;
    [field: Bound] public Text rewardText { get; } = null!;
    [field: Bound] public SceneObject createrRewardArea { get; } = null!;
    [field: Bound] public Text createrRewardText { get; } = null!;
}
