// Constants for players' homes.
public sealed partial class ConstData
{
    /// <summary>Field numbers by which players travel to any home, and to their own home to furnish it.</summary>
    public int transferMyRoomId => GetValue("TransferMyRoomId", 0);
    public int transferEditMyRoomId => GetValue("TransferEditMyRoomId", 0);
    /// <summary>Sample home that players can visit before they buy one.</summary>
    public int myRoomSampleRoomId => GetValue("MyRoomSampleRoomId", 0);
    /// <summary>Level that a player needs for a home, and the type of the first home.</summary>
    public int myRoomCreateLevel => GetValue("MyRoomCreateLevel", 0);
    public int myRoomDefaultType => GetValue("MyRoomDefaultType", 0);
    /// <summary>Number of home types for which the table of furniture has columns.</summary>
    public int myRoomTypeCount => GetValue("MyRoomTypeCount", 0);
    /// <summary>Fields from which players cannot go to a home.</summary>
    public string[] myRoomIgnoreLobbyFieldNos => Texts("MyRoomIgnoreLobbyFieldNo", "", typeof(int[]));
    /// <summary>Item that shortens the work on furniture.</summary>
    public int myRoomShorteningItem => GetValue("MyRoomShorteningItem", 0);
    public int myRoomDefaultCeilingFurniture => GetValue("MyRoomDefaultCeilingFurniture", 100011);
    public int myRoomDefaultWallFurniture => GetValue("MyRoomDefaultWallFurniture", 200011);
    public int myRoomDefaultFloorFurniture => GetValue("MyRoomDefaultFloorFurniture", 300011);

    /// <summary>
    /// Benches and places in the storeroom that are added to those of the home's level, and the numbers that players can add.
    /// </summary>
    public int homeBenchesBase => GetValue("HomeBenchesBase", 0);
    public int homeBenchesExtendMax => GetValue("HomeBenchesExtendMax", 0);
    public int homeStoreroomBase => GetValue("HomeStoreroomBase", 100);
    public int homeStoreroomExtendMax => GetValue("HomeStoreroomExtendMax", 0);
}
