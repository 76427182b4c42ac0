namespace GELM;

/// <summary>
/// The page for bringing items to a facility: the player's items on the left, the chosen ones on the right, and their effect above.
/// </summary>
public sealed class GuildGuardianFacilityDeliveryContentView : ItemTradeListContentView
{
    public const string path = "GELM/GuildGuardian/GuildGuardianFacilityDeliveryContentView";

    [field: Bound] public Button submitButton { get; } = null!;
    [field: Bound] public Text expectLevelText { get; } = null!;
    [field: Bound] public Text expText { get; } = null!;
    [field: Bound] public LayoutRect expBarTransform { get; } = null!;
}
