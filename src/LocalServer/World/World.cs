namespace LocalServer;

/// <summary>All fields in which somebody is or was. They go on in steps of equal length, however often the server runs.</summary>
public sealed class World(Server server, string content)
{
    public const double Tick = 0.1;
    public const int Channels = 3;

    const double SaveInterval = 3;

    readonly Dictionary<(int no, int channel), Field> _fields = [];
    double _rest, _saved;
    bool _wasKept = true;

    /// <summary>Every few seconds, for what becomes due by the date.</summary>
    public event Action? Due;

    public Grounds Grounds { get; } = new(content);

    /// <summary>The copies of fields that belong to somebody.</summary>
    public Copies Copies { get; } = new(server);

    public IEnumerable<Player> Players => Fields.SelectMany(channel => channel.Players);

    IEnumerable<Field> Fields => _fields.Values.Concat(Copies.Fields);

    /// <summary>A channel of a field. It comes to be when somebody first looks at it.</summary>
    public Field At(int no, int channel)
    {
        if (!_fields.TryGetValue((no, channel), out var field))
        {
            field = new(server, no, channel);
            _fields[(no, channel)] = field;
        }
        return field;
    }

    /// <summary>The player of an account; a character that changes its field is none meanwhile.</summary>
    public Player? Find(Account account) => Players.FirstOrDefault(player => player.Character.Account == account.No);

    /// <summary>Who plays a character right now, in whichever field.</summary>
    public Player? Find(int characterNo) => Players.FirstOrDefault(player => player.Character.No == characterNo);

    /// <summary>How full a channel is, in percent.</summary>
    public int Load(int no, int channel) => _fields.TryGetValue((no, channel), out var field) ? 100 * field.Players.Count / field.Capacity : 0;

    public void Step(double seconds)
    {
        // After a long pause the world goes on from where it was, instead of making up for it.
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

    /// <summary>Keeps where everybody stands, and how they are.</summary>
    public void SaveAll()
    {
        foreach (var player in Players.Where(player => player.IsUnsaved))
            player.SaveSoon();
        var isKept = server.Characters.SaveUnsaved();
        if (!isKept && _wasKept)
            server.Presence.NotifyAll("notify_full_disk");
        _wasKept = isKept;
    }

    // What fails is tried again the next time, and holds nothing else up.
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

    // What fails in one field holds no other up.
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
