using GuildRoom;
using GuildRoomEdit;
using static FurnitureData;

namespace GELM;

/// <summary>Data for the windows in which players furnish the guild's hall.</summary>
public sealed class GuildRoomEditData : RoomEditData
{
    static GuildRoomEditManager hall => GuildRoomEditManager.GetInstance();

    public GuildRoomEditData() : this(new DefaultPatternManager()) { }

    GuildRoomEditData(DefaultPatternManager defaults) : base(hall, defaults, new PlacementFurnitureManager(defaults), new PublishManager(hall.edit_manager!)) { }

    public override IHousingStatusManager statusManager { get; } = new HousingStatusManager();
    public override IGoGuildRoomManager gotoRoomManager { get; } = new GoGuildRoomManager();

    public override int NumberPlaced(PlacementCategory category) => GlobalResources.instance.furniturePlacementData.GetNumberPlaced(category);
    public override FurniturePlacementElement? GetPlacedElement(PlacementCategory category, int placementNo) =>
        GlobalResources.instance.furniturePlacementData.Find(placementNo, category);
}
