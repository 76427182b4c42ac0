namespace GELM;

/// <summary>What a guild can rent, for how long, and what that costs.</summary>
public sealed class GuildRoomFarmRentalContentView : FrameContentViewAbstract
{
    public const string templatePath = "GELM/GuildRoom/GuildRoomFarmRentalContentView";

    [field: Bound] public ScrollView facilityScrollRect { get; } = null!;
    [field: Bound] public Text descLabel { get; } = null!;
    [field: Bound] public Text dayTitleLabel { get; } = null!;
    [field: Bound] public Text dayValueLabel { get; } = null!;
    [field: Bound] public Text gpTitleLabel { get; } = null!;
    [field: Bound] public Text gpValueLabel { get; } = null!;
    [field: Bound] public Text okButtonLabel { get; } = null!;
    [field: Bound] public Button okButton { get; } = null!;
    [field: Bound] public Button upButton { get; } = null!;
    [field: Bound] public Button downButton { get; } = null!;
}
