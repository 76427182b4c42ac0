namespace LocalServer;

// Prizes of a room are never lost, however full a bag is.
public partial class Room
{
    /// <summary>Gives somebody what he has won. Tells where it went: into the bag, the garage, or, if nowhere, into a letter.</summary>
    protected InventoryType Give(Player player, int no, int count, Words title, Words text)
    {
        var kind = Server.Tables.itemData.Find(no)!;
        if (player.Bag.Trade([], [(kind, count)], overflow: InventoryType.GARAGE) is { } place)
            return place;
        Server.Get<Letters>().Send(player.Character, title, text, [new() { No = no, Count = count, GotAt = Server.Now }]);
        return InventoryType.INVALID;
    }
}
