namespace LocalServer;

/// <summary>Private copies of maps, such as rooms, guild halls and farms. Features open them and decide who may enter.</summary>
public sealed class Copies(Server server)
{
    /// <summary>Clients add this number to the ID of a copy, to distinguish it from a map ID in the same request.</summary>
    const int NumberBase = 2_100_000_000;

    /// <summary>Seconds for which an empty copy stays open for players who are on their way.</summary>
    const double Patience = 60;

    readonly Dictionary<int, Copy> _open = [];
    readonly Dictionary<int, Func<Player, string[], Copy?>> _doors = [];
    int _last;

    public IEnumerable<Field> Fields => _open.Values.Select(copy => copy.Field);

    /// <summary>Returns the owner's copy of a map. Opens it if it does not exist yet.</summary>
    public Copy Open(Owner owner, int field, Predicate<Character> admits, Predicate<Player>? charge = null)
    {
        if (Find(owner, field) is { } copy)
            return copy;
        copy = new(++_last, owner, new(server, field, Field.Private)) { Admits = admits, Charge = charge ?? (_ => true) };
        return _open[copy.No] = copy;
    }

    /// <summary>Returns a copy that stays open as long as players are inside or on the way. Opens it if it does not exist yet.</summary>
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

    /// <summary>
    /// Returns the copy that a character is in, or was in when it lost its connection; null if the character may not return there.
    /// </summary>
    public Copy? Of(Character character) =>
        character.Copy is { } owner && Find(owner, character.Field) is { } copy && copy.Admits(character) ? copy : null;

    /// <summary>
    /// Registers a function that chooses the copy for players who request a certain map. It may return null to refuse a player.
    /// </summary>
    public void AddDoor(int field, Func<Player, string[], Copy?> door) => _doors.Add(field, door);

    /// <summary>
    /// Whether a request refers to a private copy instead of a public map. <paramref name="copy"/> receives the copy. It is null if there
    /// is none or the player may not enter.
    /// </summary>
    public bool IsCopy(Player player, string[] args, out Copy? copy)
    {
        var number = args.Int(0);
        copy = number > NumberBase ? _open.GetValueOrDefault(number - NumberBase) : _doors.GetValueOrDefault(number)?.Invoke(player, args);
        return number >= FieldElement.FirstPrivateNo || _doors.ContainsKey(number);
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

    // If the update of one copy fails, for example because the disk is full, it is tried again, and other copies keep running.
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
