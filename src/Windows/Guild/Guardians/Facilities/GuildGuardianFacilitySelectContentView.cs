namespace GELM;

/// <summary>The facilities on the left, what the chosen one does on the right.</summary>
public sealed class GuildGuardianFacilitySelectContentView : FrameContentViewAbstract
{
    public const string path = "GELM/GuildGuardian/GuildGuardianFacilitySelectContentView";

    [field: Bound] public ScrollView categoryScrollView { get; } = null!;
    [field: Bound] public Text descriptionText { get; } = null!;
    [field: Bound] public Button submitButton { get; } = null!;
}
