namespace LocalServer;

/// <summary>Private copies of fields, such as rooms, guild halls and farms. Features open them and decide who may enter.</summary>
public sealed class Copies(Server server)
{
    /// <summary>Fields from this number on are never shared: they exist only as private copies.</summary>
    public const int FirstField = 30000;

    /// <summary>Number to which clients add that of a copy, in requests that otherwise name a field.</summary>
    const int NumberBase = 2_100_000_000;

    /// <summary>Seconds for which an empty copy stays open for players who are on their way.</summary>
    const double Patience = 60;

    readonly Dictionary<int, Copy> _open = [];
    readonly Dictionary<int, Func<Player, string[], Copy?>> _doors = [];
    int _last;

    public IEnumerable<Field> Fields => _open.Values.Select(copy => copy.Field);

    /// <summary>Returns the owner's copy of a field, and opens it if necessary.</summary>
    public Copy Open(Owner owner, int field, Predicate<Character> admits, Predicate<Player>? charge = null)
    {
        if (Find(owner, field) is { } copy)
            return copy;
        copy = new(++_last, owner, new(server, field, Field.Private)) { Admits = admits, Charge = charge ?? (_ => true) };
        return _open[copy.No] = copy;
    }

    /// <summary>Returns a copy that stays open as long as somebody is inside or on the way, and opens it if necessary.</summary>
    public Copy Visit(Owner owner, int field, Predicate<Character> admits, Action<Copy>? begin = null)
    {
        var isNew = Find(owner, field) is null;
        var copy = Open(owner, field, admits);
        copy.End = server.Time + Patience;
        if (!isNew)
            return copy;
        copy.Ticked += () =>
        {
            if (copy.Field.Players.Count > 0)
                copy.End = server.Time + Patience;
        };
        begin?.Invoke(copy);
        return copy;
    }

    public Copy? Find(Owner owner, int field) => _open.Values.FirstOrDefault(copy => copy.Owner == owner && copy.Field.No == field);

    /// <summary>The copy in which a character is, or was when it lost its connection; null if it may not go back there.</summary>
    public Copy? Of(Character character) =>
        character.Copy is { } owner && Find(owner, character.Field) is { } copy && copy.Admits(character) ? copy : null;

    /// <summary>
    /// Lets a feature choose the copy for players who ask for a field by its own number. It may return null to refuse them.
    /// </summary>
    public void AddDoor(int field, Func<Player, string[], Copy?> door) => _doors.Add(field, door);

    /// <summary>
    /// Whether a request for a field means a private copy. <paramref name="copy"/> receives it, or null if there is none or the player is
    /// refused.
    /// </summary>
    public bool IsCopy(Player player, string[] args, out Copy? copy)
    {
        var number = args.Int(0);
        copy = number > NumberBase ? _open.GetValueOrDefault(number - NumberBase) : _doors.GetValueOrDefault(number)?.Invoke(player, args);
        return number >= FirstField || _doors.ContainsKey(number);
    }

    /// <summary>Closes a copy, and sends all players inside back to where they came from.</summary>
    public void Close(Copy copy)
    {
        foreach (var player in copy.Field.Players.ToArray())
            Travel.SendBack(player);
        _open.Remove(copy.No);
    }

    public void Tick()
    {
        foreach (var copy in _open.Values.ToArray())
            Tick(copy);
    }

    // If a step of one copy fails, for example because the disk is full, it is tried again, and other copies go on.
    void Tick(Copy copy)
    {
        try
        {
            copy.Tick();
            if (copy.End <= server.Time)
                Close(copy);
        }
        catch (Exception e)
        {
            Log.Error("server", $"Copy {copy.No} of field {copy.Field.No} failed", e);
        }
    }
}
