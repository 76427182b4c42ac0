using System.Reflection;

namespace LocalServer;

/// <summary>
/// The local game server: files and web pages, accounts, and the game itself. Everything happens inside <see cref="Step"/>, so that tests
/// can run server and client in turn.
/// </summary>
public sealed class Server : IDisposable
{
    readonly Func<DateTimeOffset> _clock;
    readonly GameServer _game;
    readonly WebServer _web;
    readonly Dictionary<Type, Feature> _features = [];
    readonly List<Type> _unfinished = [];

    /// <param name="clock">Returns the current date and time.</param>
    /// <param name="data">Folder of the server's database.</param>
    /// <param name="content">Folder with the built content.</param>
    /// <param name="port">Port for files and web pages. The game uses the next port, so that clients find both again after a restart. 0
    /// picks any two free ports.</param>
    /// <param name="gamePort">Port of the game, if it is not the next port.</param>
    public Server(Func<DateTimeOffset> clock, string data, string content, int port = 0, int? gamePort = null)
    {
        _clock = clock;
        EventTime = new(this);
        Directory.CreateDirectory(data);
        Database = new(WorldIn(data));
        Accounts = new(Database);
        Secrets = new(Database, clock);
        Characters = new(Database);
        Items = new(Database);
        _game = new(this, gamePort ?? (port == 0 ? 0 : port + 1));
        var archive = TableArchive.WithPort(Path.Combine(content, TableArchive.Name), GamePort);
        // The revision belongs to these tables, also when newer ones are built while the server runs.
        var revision = TableArchive.RevisionIn(content);
        Tables = LocalServer.Tables.Read(archive, content);
        Names = new(Tables, content);
        Skills = new(Tables, character => LentSkills.Of(character, this));
        World = new(this, content);
        Presence = new(this);
        foreach (var type in typeof(Server).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(Feature)) && !type.IsAbstract))
            Get(type);
        Get<CharacterDesk>().PartWithOthers();
        var files = new ContentFiles(content);
        _web = new(port, files, WebCalls);
        SettingFiles.Add(WebCalls, Address, GamePort, EventTime.Offset);
        WebCalls.Add("resource_version", _ => WebAnswer.Text(files.ShopPicturesRevision));
        WebCalls.Add(ContentFiles.Path + TableArchive.Name, _ => new(200, "application/zip", archive));
        WebCalls.Add(ContentFiles.Path + TableArchive.Revision, _ => WebAnswer.Text(revision));
        _game.Open();
    }

    /// <summary>Path of the database file in a data folder.</summary>
    public static string WorldIn(string data) => Path.Combine(data, "world.db");

    public Uri Address => _web.Address;
    public int GamePort => _game.Port;
    public DateTimeOffset Now => _clock();
    public EventTime EventTime { get; }

    /// <summary>Whether any client is connected.</summary>
    public bool HasSessions => _game.HasSessions;

    /// <summary>Whether any client is connected or expected to reconnect.</summary>
    public bool IsInUse => HasSessions || Presence.Characters.Any();

    /// <summary>Highest number of open connections. Tests lower it, because some machines allow few open files.</summary>
    public int MostSessions { get; set; } = 1000;

    /// <summary>Seconds for which the server has run, as the sum of its steps.</summary>
    public double Time { get; private set; }

    public Database Database { get; }
    public AccountStore Accounts { get; }
    public Secrets Secrets { get; }
    public CharacterStore Characters { get; }
    public ItemStore Items { get; }
    public GlobalResources Tables { get; }
    public TableWords Names { get; }
    public SkillCatalogue Skills { get; }
    public World World { get; }
    public Presence Presence { get; }

    /// <summary>Source of all random numbers on the server. With a fixed seed, tests get the same numbers each time.</summary>
    public Random Random { get; init; } = new();

    public WebCalls WebCalls { get; } = new();
    public Requests Requests { get; } = new();
    public Commands Commands { get; } = new();

    /// <summary>
    /// Returns the server's object of a feature. Creates it if it does not exist yet, so that features can use each other while the server
    /// starts.
    /// </summary>
    public T Get<T>() where T : Feature => (T)Get(typeof(T));

    Feature Get(Type type)
    {
        if (_features.TryGetValue(type, out var feature))
            return feature;
        if (_unfinished.Contains(type))
            throw new InvalidOperationException($"Features ask for each other while they are made: {string.Join(" > ", _unfinished.Append(type).Select(one => one.Name))}. "
                + "One of them has to ask later, when it answers something.");
        _unfinished.Add(type);
        feature = (Feature)Activator.CreateInstance(type, BindingFlags.DoNotWrapExceptions, null, [this], null)!;
        _unfinished.Remove(type);
        return _features[type] = feature;
    }

    /// <summary>Finds an account by its text ID, if the token belongs to it and is still valid.</summary>
    public Account? AccountOf(string id, string token) =>
        Accounts.Find(id) is { } account && Secrets.Check(SecretKind.Token, token) == account.No ? account : null;

    /// <summary>Discards all messages sent during the current request, because the request has failed.</summary>
    public void DiscardReplies() => _game.DiscardReplies();

    public void Step(double seconds)
    {
        Time += seconds;
        WebCalls.Step(Database);
        _game.Step();
        World.Step(seconds);
        Presence.Step();
        Characters.EndStep();
        _game.Flush();
    }

    public void Dispose()
    {
        _web.Dispose();
        _game.Dispose();
        Get<Rooms>().EndWithWorld();
        Characters.EndStep();
        Database.Dispose();
    }
}
