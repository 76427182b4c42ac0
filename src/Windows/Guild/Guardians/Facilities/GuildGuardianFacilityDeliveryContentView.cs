namespace GELM;

/// <summary>What the player could bring on the left, what he has picked on the right, and above them what comes of it.</summary>
public sealed class GuildGuardianFacilityDeliveryContentView : ItemTradeListContentView
{
    public const string path = "GELM/GuildGuardian/GuildGuardianFacilityDeliveryContentView";

    [field: Bound] public Button submitButton { get; } = null!;
    [field: Bound] public Text expectLevelText { get; } = null!;
    [field: Bound] public Text expText { get; } = null!;
    [field: Bound] public LayoutRect expBarTransform { get; } = null!;
}
