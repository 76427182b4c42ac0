namespace GELM;

/// <summary>The page for renting land, with the choice of land and days, and the price.</summary>
public sealed class GuildRoomFarmRentalContentView : FrameContentViewAbstract
{
    public const string templatePath = "GELM/GuildRoom/GuildRoomFarmRentalContentView";

    static readonly (GuildRoomFarmKind kind, string thing)[] Plots =
        [(GuildRoomFarmKind.kField, "item-cloud-cabbage"), (GuildRoomFarmKind.kFish, "item-ribbon-trout"), (GuildRoomFarmKind.kTree, "item-kitewood"),
            (GuildRoomFarmKind.kMine, "item-skystone")];

    [Bound] Image picture = null!;
    [Bound] GuildItemCount plotTemplate = null!;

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

    /// <summary>
    /// Shows the picture and description of the land, and the plots on it. Their number depends on the guild's experience with this land.
    /// </summary>
    public void ShowLand(GuildRoomFacilityElement land, int exp)
    {
        descLabel.Value = land.description;
        picture.Sprite = GuildRoomFarmBar.GetPicture(land);
        plotTemplate.Object.Parent!.ClearCopies();
        foreach (var (kind, thing) in Plots)
        {
            if (land.GetLevelUpTableInExp(exp).GetSectionCount((int)kind) is > 0 and var count)
                plotTemplate.AddCopy().Show(thing, $"x {count}");
        }
    }
}
