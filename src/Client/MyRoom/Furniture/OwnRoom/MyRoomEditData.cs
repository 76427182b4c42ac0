using GuildRoom;
using GuildRoomEdit;
using MyRoomEdit;
using static FurnitureData;

namespace GELM;

/// <summary>Everything that windows need to furnish the player's house.</summary>
public sealed class MyRoomEditData : RoomEditData
{
    static MyRoomEditManager home => MyRoomEditManager.GetInstance();

    public MyRoomEditData() : this(new()) { }

    MyRoomEditData(MyRoomEdit.DefaultPatternManager defaults)
        : base(home, defaults, new MyRoomEdit.PlacementFurnitureManager(defaults, home.owner), new MyRoomEdit.PublishManager(home.edit_manager!)) { }

    public override IHousingStatusManager statusManager { get; } = new MyRoomEdit.HousingStatusManager();
    public override IGoGuildRoomManager gotoRoomManager { get; } = new GoMyRoomManager();

    public override int NumberPlaced(PlacementCategory category) => GlobalResources.instance.myRoomFurniturePlacementData.GetNumberPlaced(home.room_size, category);

    public override FurniturePlacementElement? GetPlacedElement(PlacementCategory category, int placementNo) =>
        GlobalResources.instance.myRoomFurniturePlacementData.Find(home.room_size, placementNo, category);
}
