namespace LocalServer;

// A room may have several floors, with ways between them that no table knows.
public partial class Room
{
    readonly List<Copy> _floors = [];
    readonly List<(Copy floor, Vector3 place, Action<Player> pass)> _portals = [];

    /// <summary>Opens another floor, which lasts as long as the room. Each needs a field of its own.</summary>
    /// <param name="field">The field.</param>
    /// <param name="id">The number by which clients know the floor.</param>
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

    /// <summary>The floor that somebody has reached.</summary>
    public Copy FloorOf(Character character) => Find(character)?.Floor ?? Copy;

    /// <summary>
    /// Opens a portal of which clients have to be told. Touching it leads through, mostly by <see cref="Travel.Send(Player, Copy, int?)"/>.
    /// </summary>
    public void AddPortal(Copy floor, Vector3 place, Action<Player> pass) => _portals.Add((floor, place, pass));

    /// <summary>What happens to those who touch a portal of this room; nothing where it has none.</summary>
    public Action<Player>? Behind(Field field, Vector3 touched) =>
        _portals.Find(portal => portal.floor.Field == field && Vector3.Distance(portal.place, touched) < 1).pass;

    // On the way back nothing has to be paid again, unless the price went back with a way in that failed.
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
        // Whoever is on his way is not missed.
        seat.Seen = Server.Time;
        return true;
    }
}
