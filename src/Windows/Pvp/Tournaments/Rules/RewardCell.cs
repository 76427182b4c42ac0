namespace GELM.OfficialTournament;

/// <summary>Rewards for a rank or for a number of points.</summary>
public sealed class RewardCell : Component
{
    [field: Bound] public Text borderText { get; } = null!;
    [field: Bound] public Text rewardText { get; } = null!;

    public static RewardCell Create() => UIUtil.CreateUI<RewardCell>(Meta.LoadPrefabPath("RewardCell"));
}
