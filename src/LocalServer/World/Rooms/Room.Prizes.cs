namespace LocalServer;

// Prizes of a room are never lost, however full a bag is, and whoever lost his line in the last moment.
public partial class Room
{
    /// <summary>Whether somebody has a part in what is reached now: those inside, and those who fell for it and are not back yet.</summary>
    protected bool HasPart(Seat seat) => IsInside(seat.Character) || seat.Deaths > 0;

    /// <summary>
    /// Gives somebody what he has earned: now, or in whichever field he comes back after a lost line. If he stays away, he finds it when he plays again.
    /// A fault with him takes nothing from others.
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
