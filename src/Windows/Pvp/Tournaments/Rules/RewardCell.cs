namespace GELM.OfficialTournament;

/// <summary>What a place or so many points bring.</summary>
public sealed class RewardCell : Component
{
    [field: Bound] public Text borderText { get; } = null!;
    [field: Bound] public Text rewardText { get; } = null!;

    public static RewardCell Create() => UIUtil.CreateUI<RewardCell>(Meta.LoadPrefabPath("RewardCell"));
}
