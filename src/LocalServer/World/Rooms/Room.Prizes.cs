namespace LocalServer;

// Rewards of rooms. They are never lost, not even if the bag is full or the connection was lost.
public partial class Room
{
    /// <summary>Whether a player gets a reward: players inside the room do, and also defeated players who have not returned yet.</summary>
    protected bool HasPart(Seat seat) => IsInside(seat.Character) || seat.Deaths > 0;

    /// <summary>
    /// Gives a character its reward: at once, or in the next map if the connection was lost. A player who stays away receives it at the
    /// next login. If this fails for one player, all others still get their reward.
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

    /// <summary>Gives an item that the player has won. Returns where it was put: into the bag, the storage or a letter.</summary>
    protected InventoryType Give(Player player, int no, int count, Words title, Words text)
    {
        var kind = Server.Tables.itemData.Find(no)!;
        if (player.Bag.Trade([], [(kind, count)], overflow: InventoryType.GARAGE) is { } place)
            return place;
        Server.Get<Letters>().Send(player.Character, title, text, [new() { No = no, Count = count, GotAt = Server.Now }]);
        return InventoryType.INVALID;
    }
}
