namespace LocalServer;

// Rooms with several floors, connected by portals that are not in the tables.
public partial class Room
{
    readonly List<Copy> _floors = [];
    readonly List<(Copy floor, Vector3 place, Action<Player> pass)> _portals = [];

    /// <summary>Opens another floor, which exists as long as the room. Each floor needs a map of its own.</summary>
    /// <param name="field">ID of the map.</param>
    /// <param name="id">ID by which clients know the floor.</param>
    public Copy OpenFloor(int field, int id = 0)
    {
        var floor = Server.World.Copies.Open(_owner, field, Admits, Charge);
        if (_floors.Contains(floor))
            return floor;
        floor.FloorId = id;
        floor.Field.Room = this;
        floor.Entrance = character => EntranceOf(character, floor);
        _floors.Add(floor);
        return floor;
    }

    /// <summary>Floor that a character has reached.</summary>
    public Copy FloorOf(Character character) => Find(character)?.Floor ?? Copy;

    /// <summary>
    /// Adds a portal that is not in the tables. Touching it runs the given action, usually <see cref="Travel.Send(Player, Copy, int?)"/>.
    /// </summary>
    public void AddPortal(Copy floor, Vector3 place, Action<Player> pass) => _portals.Add((floor, place, pass));

    /// <summary>Returns the action of the portal that a player has touched; null if the room has no portal there.</summary>
    public Action<Player>? Behind(Field field, Vector3 touched) =>
        _portals.Find(portal => portal.floor.Field == field && Vector3.Distance(portal.place, touched) < 1).pass;

    // Players who return do not pay again, unless their price was refunded because they could not enter.
    bool HasPaid(Seat seat) => seat.Paid is { } paid && (paid == default || IsOver || HasFeeOf(seat.Character));

    bool Charge(Player player)
    {
        if (Find(player.Character) is not { } seat)
            return true;
        if (!HasPaid(seat))
        {
            var price = player.Character == Terms.Maker ? Terms.PriceOfMaker ?? Terms.Price : Terms.Price;
            if (!RoomPrice.Take(player, price))
                return false;
            player.Character.PaidRoom = this;
            seat.Paid = price;
        }
        // Players who are on their way between floors do not count as missing.
        seat.Seen = Server.Time;
        return true;
    }
}
