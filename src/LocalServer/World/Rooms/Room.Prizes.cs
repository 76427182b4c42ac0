namespace LocalServer;

// Rewards of rooms. They are never lost, not even with a full bag or after a lost connection.
public partial class Room
{
    /// <summary>Whether a player has a share in the current success. Fallen players who are not back yet count as well.</summary>
    protected bool HasPart(Seat seat) => IsInside(seat.Character) || seat.Deaths > 0;

    /// <summary>
    /// Gives a character its reward: now, or in the next field after a lost connection. A player who stays away finds it on returning to
    /// the game. If this fails for one player, all others still get theirs.
    /// </summary>
    protected void Reward(Character character, Action<Player> reward) => Server.Get<Rooms>().WhenThere(character, player =>
    {
        try
        {
            Server.Database.Transact(() => reward(player));
        }
        catch (Exception e)
        {
            Log.Error("server", $"{character.Name} got no reward of room {Copy.No}", e);
        }
    });

    /// <summary>Gives an item that the player has won, and returns where it lies: in the bag, the storage or a letter.</summary>
    protected InventoryType Give(Player player, int no, int count, Words title, Words text)
    {
        var kind = Server.Tables.itemData.Find(no)!;
        if (player.Bag.Trade([], [(kind, count)], overflow: InventoryType.GARAGE) is { } place)
            return place;
        Server.Get<Letters>().Send(player.Character, title, text, [new() { No = no, Count = count, GotAt = Server.Now }]);
        return InventoryType.INVALID;
    }
}
