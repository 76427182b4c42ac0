namespace LocalServer;

/// <summary>
/// All maps that are currently in use or were used before. They are updated in steps of equal length, however often the server runs.
/// </summary>
public sealed class World(Server server, string content)
{
    public const double Tick = 0.1;
    public const int Channels = 3;

    const double SaveInterval = 3;

    /// <summary>Seconds after which players are told again that the disk is full, because a window may have covered the notice.</summary>
    const double FullDiskInterval = 30;

    readonly Dictionary<(int no, int channel), Field> _fields = [];
    double _rest, _saved, _nextWarning;

    /// <summary>Raised every few seconds, so that features can check for events that start or end at a certain time.</summary>
    public event Action? Due;

    public Grounds Grounds { get; } = new(content);

    /// <summary>Private copies of maps.</summary>
    public Copies Copies { get; } = new(server);

    public IEnumerable<Player> Players => Fields.SelectMany(channel => channel.Players);

    IEnumerable<Field> Fields => _fields.Values.Concat(Copies.Fields);

    /// <summary>Returns a channel of a public map. It is created when it is first needed.</summary>
    public Field At(int no, int channel)
    {
        if (!_fields.TryGetValue((no, channel), out var field))
        {
            field = new(server, no, channel);
            _fields[(no, channel)] = field;
        }
        return field;
    }

    /// <summary>The player of an account; null while its character is changing maps.</summary>
    public Player? Find(Account account) => Players.FirstOrDefault(player => player.Character.Account == account.No);

    /// <summary>The player object of a character, in any map; null if the character is not being played.</summary>
    public Player? Find(int characterNo) => Players.FirstOrDefault(player => player.Character.No == characterNo);

    /// <summary>Occupancy of a channel, in percent.</summary>
    public int Load(int no, int channel) => _fields.TryGetValue((no, channel), out var field) ? 100 * field.Players.Count / field.Capacity : 0;

    public void Step(double seconds)
    {
        // After a long pause, at most one second is caught up, so that the game does not jump ahead.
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

    /// <summary>Saves the position and condition of all players.</summary>
    public void SaveAll()
    {
        foreach (var player in Players.Where(player => player.IsUnsaved))
            player.SaveSoon();
        if (server.Characters.SaveUnsaved())
            _nextWarning = 0;
        else if (server.Time >= _nextWarning)
        {
            _nextWarning = server.Time + FullDiskInterval;
            server.Presence.NotifyAll("notify_full_disk");
        }
    }

    // If a handler fails, it is called again the next time, and all other handlers still run.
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

    // If the update of one map fails, all other maps are still updated.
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
