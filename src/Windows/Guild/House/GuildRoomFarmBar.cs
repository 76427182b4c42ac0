namespace GELM;

/// <summary>A row for a workbench or a piece of land, with a picture, a name, a second line and a progress bar.</summary>
public sealed class GuildRoomFarmBar : ButtonControlBase<GuildRoomFarmBar>
{
    const string BenchPath = "GELM/GuildRoom/GuildRoomBenchBar", LandPath = "GELM/GuildRoom/GuildRoomFarmBar";

    /// <summary>Pictures for a site without rented land, and for a site that the guild has not bought yet.</summary>
    public const string freeLand = "land-free", farLand = "land-far";

    [Bound] Image? starIcon, picture;
    [Bound] AtlasImage? icon;
    [Bound] Image? plusSign;
    [Bound] GuildGauge? gauge;
    [Bound] Text? actionText;

    [field: Bound] public Text titleText { get; } = null!;
    [field: Bound] public Text subTitleText { get; } = null!;

    public static GuildRoomFarmBar CreateBench(ScrollView list) => UIUtil.CreateUI<GuildRoomFarmBar>(BenchPath, list.Content!.Object);

    public static GuildRoomFarmBar CreateLand(ScrollView list) => UIUtil.CreateUI<GuildRoomFarmBar>(LandPath, list.Content!.Object);

    /// <summary>Picture of a piece of land that can be rented.</summary>
    public static Sprite GetPicture(GuildRoomFacilityElement land) => Sprites.Get("kit", $"land-{land.field_no}");

    /// <summary>Shows the piece of furniture that a workbench is making; null for a free workbench.</summary>
    public void ShowBench(FurnitureElement? piece, Action open)
    {
        titleText.Value = piece?.name ?? StringTable.GetStringTable(StringTable.TableData.GuildRoomUI28);
        subTitleText.Object.Active = piece is not null;
        icon!.Object.Active = piece is not null;
        plusSign!.Object.Active = piece is null;
        gauge!.Object.Active = piece is not null;
        actionText!.Object.Parent!.Active = piece is not null;
        if (piece is not null)
            AtlasResources.inst.SetItemSpriteAtlas(icon, piece.icon_name);
        Listen(open);
    }

    /// <summary>Shows the remaining time, the progress, and the label of the possible action.</summary>
    public void ShowTime(string left, double share, string action)
    {
        subTitleText.Value = left;
        gauge!.Show(share);
        actionText!.Value = action;
    }

    public void ShowLand(string title, string subTitle, Sprite place, int stars, Action open)
    {
        titleText.Value = title;
        subTitleText.Value = subTitle;
        picture!.Sprite = place;
        starIcon!.Object.Parent!.ClearCopies();
        for (var star = 0; star < stars; star++)
            starIcon.AddCopy();
        Listen(open);
    }

    void Listen(Action open)
    {
        onClick.Clear();
        onClick.Add(_ => open());
    }
}
