namespace LocalServer;

/// <summary>The private copies of fields: rooms, halls, farms. Features open them and say who may be there.</summary>
public sealed class Copies(Server server)
{
    /// <summary>From this number on a field is never shared: there are only private copies of it.</summary>
    public const int FirstField = 30000;

    /// <summary>Clients add the number of a copy to this one, where else they name a field.</summary>
    const int NumberBase = 2_100_000_000;

    /// <summary>Seconds for which an empty copy waits for those who are on their way.</summary>
    const double Patience = 60;

    readonly Dictionary<int, Copy> _open = [];
    readonly Dictionary<int, Func<Player, string[], Copy?>> _doors = [];
    int _last;

    public IEnumerable<Field> Fields => _open.Values.Select(copy => copy.Field);

    /// <summary>The owner's copy of a field. It comes to be when it is first asked for.</summary>
    public Copy Open(Owner owner, int field, Predicate<Character> admits, Predicate<Player>? charge = null)
    {
        if (Find(owner, field) is { } copy)
            return copy;
        copy = new(++_last, owner, new(server, field, Field.Private)) { Admits = admits, Charge = charge ?? (_ => true) };
        return _open[copy.No] = copy;
    }

    /// <summary>The same for a copy that lasts as long as somebody is inside, or on the way.</summary>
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

    /// <summary>The copy in which a character is, or was when it lost its connection. None if it may not go back there.</summary>
    public Copy? Of(Character character) =>
        character.Copy is { } owner && Find(owner, character.Field) is { } copy && copy.Admits(character) ? copy : null;

    /// <summary>Lets a feature choose the copy when somebody asks for a field by its own number; it may answer with none.</summary>
    public void AddDoor(int field, Func<Player, string[], Copy?> door) => _doors.Add(field, door);

    /// <summary>Whether a number stands for a copy. <paramref name="copy"/> is the one that is meant, if there is such a one.</summary>
    public bool IsCopy(Player player, string[] args, out Copy? copy)
    {
        var number = args.Int(0);
        copy = number > NumberBase ? _open.GetValueOrDefault(number - NumberBase) : _doors.GetValueOrDefault(number)?.Invoke(player, args);
        return number >= FirstField || _doors.ContainsKey(number);
    }

    /// <summary>Sends all who are inside back to where they came from.</summary>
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

    // What fails in one copy, as on a full disk, is tried again, and holds no other up.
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
