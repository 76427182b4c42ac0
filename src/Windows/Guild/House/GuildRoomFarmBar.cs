namespace GELM;

/// <summary>A row of a hall's windows: a picture, a name, a line below it, and how far it has come.</summary>
public sealed class GuildRoomFarmBar : ButtonControlBase<GuildRoomFarmBar>
{
    const string BenchPath = "GELM/GuildRoom/GuildRoomBenchBar", LandPath = "GELM/GuildRoom/GuildRoomFarmBar";

    /// <summary>Stands for land that is not rented, and for a place that is not bought.</summary>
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

    /// <summary>The picture of a piece of land.</summary>
    public static Sprite GetPicture(GuildRoomFacilityElement land) => Sprites.Get("kit", $"land-{land.field_no}");

    /// <summary>Shows what is made on a bench; none for a free one.</summary>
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

    /// <summary>Says how long it takes, and what can be done about it.</summary>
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
