namespace LocalServer;

/// <summary>All fields in which somebody is or was. They advance in steps of equal length, however often the server runs.</summary>
public sealed class World(Server server, string content)
{
    public const double Tick = 0.1;
    public const int Channels = 3;

    const double SaveInterval = 3;

    readonly Dictionary<(int no, int channel), Field> _fields = [];
    double _rest, _saved;
    bool _wasKept = true;

    /// <summary>Raised every few seconds, for everything that begins or ends at a certain date.</summary>
    public event Action? Due;

    public Grounds Grounds { get; } = new(content);

    /// <summary>Private copies of fields.</summary>
    public Copies Copies { get; } = new(server);

    public IEnumerable<Player> Players => Fields.SelectMany(channel => channel.Players);

    IEnumerable<Field> Fields => _fields.Values.Concat(Copies.Fields);

    /// <summary>A channel of a public field, which is created when it is first needed.</summary>
    public Field At(int no, int channel)
    {
        if (!_fields.TryGetValue((no, channel), out var field))
        {
            field = new(server, no, channel);
            _fields[(no, channel)] = field;
        }
        return field;
    }

    /// <summary>The player of an account; null while its character is between two fields.</summary>
    public Player? Find(Account account) => Players.FirstOrDefault(player => player.Character.Account == account.No);

    /// <summary>The player of a character, in any field; null if it is not played.</summary>
    public Player? Find(int characterNo) => Players.FirstOrDefault(player => player.Character.No == characterNo);

    /// <summary>Occupancy of a channel, in percent.</summary>
    public int Load(int no, int channel) => _fields.TryGetValue((no, channel), out var field) ? 100 * field.Players.Count / field.Capacity : 0;

    public void Step(double seconds)
    {
        // After a long pause at most one second is made up for, so that the world does not jump ahead.
        _rest = Math.Min(_rest + seconds, 1);
        while (_rest >= Tick)
        {
            _rest -= Tick;
            foreach (var field in Fields.ToArray())
                Step(field);
            Copies.Tick();
        }
        if (server.Time - _saved < SaveInterval)
            return;
        _saved = server.Time;
        SaveAll();
        LookAtClock();
    }

    /// <summary>Saves the place and condition of all players.</summary>
    public void SaveAll()
    {
        foreach (var player in Players.Where(player => player.IsUnsaved))
            player.SaveSoon();
        var isKept = server.Characters.SaveUnsaved();
        if (!isKept && _wasKept)
            server.Presence.NotifyAll("notify_full_disk");
        _wasKept = isKept;
    }

    // If a handler fails, it is called again the next time, and all others still run.
    void LookAtClock()
    {
        foreach (var look in Delegate.EnumerateInvocationList(Due))
        {
            try
            {
                look();
            }
            catch (Exception e)
            {
                Log.Error("server", $"What was due in {look.Target?.GetType().Name} has to wait", e);
            }
        }
    }

    // If one field fails, all others go on.
    void Step(Field field)
    {
        try
        {
            server.Database.TransactLazily(() => field.Tick(server.Time - _rest));
        }
        catch (Exception e)
        {
            Log.Error("server", $"Channel {field.Channel} of field {field.No} failed", e);
        }
    }
}
