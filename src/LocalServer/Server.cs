using System.Reflection;

namespace LocalServer;

/// <summary>
/// A small world of its own on this machine: files and pages, accounts, and the game. Nothing happens outside of
/// <see cref="Step"/>, so that a test can run it in step with a client.
/// </summary>
public sealed class Server : IDisposable
{
    readonly Func<DateTimeOffset> _clock;
    readonly GameServer _game;
    readonly WebServer _web;
    readonly Dictionary<Type, Feature> _features = [];
    readonly List<Type> _unfinished = [];

    /// <param name="clock">The date and time.</param>
    /// <param name="data">The folder in which players and their belongings are kept.</param>
    /// <param name="content">The folder with the built content.</param>
    /// <param name="port">The port for files and pages; the game takes the next one, so that clients find both again after a restart. 0 takes any two.</param>
    /// <param name="gamePort">Another port for the game.</param>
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
        _game.Open();
    }

    /// <summary>The file in which a folder keeps its world.</summary>
    public static string WorldIn(string data) => Path.Combine(data, "world.db");

    public Uri Address => _web.Address;
    public int GamePort => _game.Port;
    public DateTimeOffset Now => _clock();
    public EventTime EventTime { get; }

    /// <summary>Whether somebody is connected.</summary>
    public bool HasSessions => _game.HasSessions;

    /// <summary>Whether somebody is connected, or expected back.</summary>
    public bool IsInUse => HasSessions || Presence.Characters.Any();

    /// <summary>Seconds that the server has run, by its steps.</summary>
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

    /// <summary>All chance of this world. With a seed the same things happen again.</summary>
    public Random Random { get; init; } = new();

    public WebCalls WebCalls { get; } = new();
    public Requests Requests { get; } = new();
    public Commands Commands { get; } = new();

    /// <summary>The server's one object of a feature, also while others are still being made.</summary>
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

    /// <summary>The account that somebody names, if the token is its own and still counts.</summary>
    public Account? AccountOf(string id, string token) =>
        Accounts.Find(id) is { } account && Secrets.Check(SecretKind.Token, token) == account.No ? account : null;

    /// <summary>Takes back what anybody was told by the request that is being answered. It has failed.</summary>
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
