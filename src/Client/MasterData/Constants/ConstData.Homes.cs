// Homes.
public sealed partial class ConstData
{
    /// <summary>Fields that stand for every room, and for every one in which somebody furnishes.</summary>
    public int transferMyRoomId => GetValue("TransferMyRoomId", 0);
    public int transferEditMyRoomId => GetValue("TransferEditMyRoomId", 0);
    /// <summary>The room that one can look at before one buys any.</summary>
    public int myRoomSampleRoomId => GetValue("MyRoomSampleRoomId", 0);
    /// <summary>The level from which on one can have a home, and the type with which everybody begins.</summary>
    public int myRoomCreateLevel => GetValue("MyRoomCreateLevel", 0);
    public int myRoomDefaultType => GetValue("MyRoomDefaultType", 0);
    /// <summary>How many types of rooms the table of furniture has columns for.</summary>
    public int myRoomTypeCount => GetValue("MyRoomTypeCount", 0);
    /// <summary>Fields in which nobody goes to a home.</summary>
    public string[] myRoomIgnoreLobbyFieldNos => Texts("MyRoomIgnoreLobbyFieldNo", "", typeof(int[]));
    /// <summary>Makes furniture ready sooner.</summary>
    public int myRoomShorteningItem => GetValue("MyRoomShorteningItem", 0);
    public int myRoomDefaultCeilingFurniture => GetValue("MyRoomDefaultCeilingFurniture", 100011);
    public int myRoomDefaultWallFurniture => GetValue("MyRoomDefaultWallFurniture", 200011);
    public int myRoomDefaultFloorFurniture => GetValue("MyRoomDefaultFloorFurniture", 300011);

    /// <summary>Benches and places in the storeroom besides those of a home's level, and how many can be added.</summary>
    public int homeBenchesBase => GetValue("HomeBenchesBase", 0);
    public int homeBenchesExtendMax => GetValue("HomeBenchesExtendMax", 0);
    public int homeStoreroomBase => GetValue("HomeStoreroomBase", 100);
    public int homeStoreroomExtendMax => GetValue("HomeStoreroomExtendMax", 0);
}
