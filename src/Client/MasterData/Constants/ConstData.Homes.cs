// Constants for players' houses.
public sealed partial class ConstData
{
    /// <summary>Map IDs that a travel request uses for any player's house, and for the player's own house in furnishing mode.</summary>
    public int transferMyRoomId => GetValue("TransferMyRoomId", 0);
    public int transferEditMyRoomId => GetValue("TransferEditMyRoomId", 0);
    /// <summary>ID of the sample house that players can visit before they buy their own.</summary>
    public int myRoomSampleRoomId => GetValue("MyRoomSampleRoomId", 0);
    /// <summary>Level that a player needs to own a house, and the type of each player's first house.</summary>
    public int myRoomCreateLevel => GetValue("MyRoomCreateLevel", 0);
    public int myRoomDefaultType => GetValue("MyRoomDefaultType", 0);
    /// <summary>Number of house types for which the table of furniture has columns.</summary>
    public int myRoomTypeCount => GetValue("MyRoomTypeCount", 0);
    /// <summary>IDs of the maps from which players cannot travel to a house.</summary>
    public string[] myRoomIgnoreLobbyFieldNos => Texts("MyRoomIgnoreLobbyFieldNo", "", typeof(int[]));
    /// <summary>ID of the item that shortens the making of furniture.</summary>
    public int myRoomShorteningItem => GetValue("MyRoomShorteningItem", 0);
    public int myRoomDefaultCeilingFurniture => GetValue("MyRoomDefaultCeilingFurniture", 100011);
    public int myRoomDefaultWallFurniture => GetValue("MyRoomDefaultWallFurniture", 200011);
    public int myRoomDefaultFloorFurniture => GetValue("MyRoomDefaultFloorFurniture", 300011);

    /// <summary>
    /// Workbenches and storeroom slots of a house, in addition to those that its level gives: the number that every house has, and the
    /// greatest number that players can add with items.
    /// </summary>
    public int homeBenchesBase => GetValue("HomeBenchesBase", 0);
    public int homeBenchesExtendMax => GetValue("HomeBenchesExtendMax", 0);
    public int homeStoreroomBase => GetValue("HomeStoreroomBase", 100);
    public int homeStoreroomExtendMax => GetValue("HomeStoreroomExtendMax", 0);
}
