using System.Globalization;
using System.Runtime.CompilerServices;
using System.Text.Json;

namespace LocalServer;

/// <summary>A server that runs in the test's own process. Its time passes only when the test says so.</summary>
public sealed class RunningServer : IDisposable
{
    /// <summary>Sets the same number and date formats as in the real server program, whatever the machine's language is.</summary>
    [ModuleInitializer]
    internal static void ChooseCulture() => CultureInfo.DefaultThreadCurrentCulture = CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;

    readonly string _folder = Directory.CreateTempSubdirectory("server").FullName;
    readonly HttpClient _web = new(new SocketsHttpHandler { PooledConnectionIdleTimeout = TimeSpan.FromSeconds(10) }) { Timeout = TimeSpan.FromMinutes(1) };
    readonly List<Peer> _peers = [];
    readonly int _seed;

    /// <summary>
    /// Starts a server with small game data for tests, or with the real game data. The same seed results in the same random events.
    /// </summary>
    /// <param name="world">File with a saved game world to continue from.</param>
    public RunningServer(bool isGame = false, int seed = 1, string? world = null)
    {
        _seed = seed;
        Content = isGame ? GameContent : Directory.CreateDirectory(Path.Combine(_folder, "content")).FullName;
        if (!isGame)
            TestContent.Write(Content);
        if (world is not null)
            File.Copy(world, Server.WorldIn(Directory.CreateDirectory(Path.Combine(_folder, "data")).FullName));
        Server = Start();
    }

    static string GameContent
    {
        get
        {
            var content = ContentFiles.UsualFolder;
            Assert.True(File.Exists(Path.Combine(content, TableArchive.Name)), $"The game's content is missing in {content}. ./test builds it.");
            return content;
        }
    }

    public Server Server { get; private set; }
    public DateTimeOffset Now { get; set; } = new(2027, 1, 1, 12, 0, 0, TimeSpan.Zero);
    public string Content { get; }

    /// <summary>Language of all further web requests.</summary>
    public string Language { set => _web.DefaultRequestHeaders.AcceptLanguage.ParseAdd(value); }

    /// <summary>Adds a header to all further web requests.</summary>
    public void AddHeader(string name, string value) => _web.DefaultRequestHeaders.TryAddWithoutValidation(name, value);

    public Server Start() => new(() => Now, Path.Combine(_folder, "data"), Content) { Random = new(_seed) };

    public void Restart()
    {
        Server.Dispose();
        Server = Start();
    }

    /// <summary>Restarts the server with the data that is on the disk at this moment, as after a crash.</summary>
    public void Kill()
    {
        var data = Path.Combine(_folder, "data");
        var copy = Path.Combine(_folder, "copy");
        Directory.CreateDirectory(copy);
        foreach (var file in Directory.GetFiles(data))
            File.Copy(file, Path.Combine(copy, Path.GetFileName(file)));
        Server.Dispose();
        Directory.Delete(data, recursive: true);
        Directory.Move(copy, data);
        Server = Start();
    }

    /// <summary>Lets time pass while players stay connected, because the server closes silent connections.</summary>
    /// <param name="seconds">Seconds that pass.</param>
    /// <param name="fighters">Players to keep connected.</param>
    /// <param name="step">Seconds by which the clock moves in each step.</param>
    public void Pass(int seconds, List<Fighter> fighters, int step = 1)
    {
        for (; seconds > 0; seconds -= step)
        {
            Now += TimeSpan.FromSeconds(step);
            Server.Step(1);
            if (seconds % 10 == 0)
                fighters.ForEach(fighter => fighter.Hear());
        }
    }

    /// <summary>
    /// Runs the server without changing its date. Several seconds are needed, because the server does some work only every few seconds.
    /// </summary>
    public void Run(int seconds = 5)
    {
        for (; seconds > 0; seconds--)
            Server.Step(1);
    }

    /// <summary>Makes all writes to the database fail, as on a full disk, or makes them work again.</summary>
    public void FillDisk(bool isFull) => Server.Database.Run($"PRAGMA query_only = {(isFull ? 1 : 0)}");

    /// <summary>
    /// Runs the server until an expected result is there. Call <see cref="Run"/> first for work that the server does only every few
    /// seconds.
    /// </summary>
    public T Wait<T>(Func<T?> look, string what) where T : class
    {
        for (var tries = 0; tries < 5000; tries++)
        {
            Server.Step(0.001);
            if (look() is { } found)
                return found;
            System.Threading.Thread.Sleep(tries < 1000 ? 0 : 1);
        }
        throw new TimeoutException($"The server did not send {what}.");
    }

    public (int status, string text) Ask(string path, params (string name, string value)[] form)
    {
        var address = new Uri(Server.Address, path);
        var request = form.Length == 0 ? _web.GetAsync(address)
            : _web.PostAsync(address, new FormUrlEncodedContent(form.Select(pair => KeyValuePair.Create(pair.name, pair.value))));
        var answer = Finish(request);
        return ((int)answer.StatusCode, answer.Content.ReadAsStringAsync().Result);
    }

    public byte[] Fetch(string path) => Finish(_web.GetByteArrayAsync(new Uri(Server.Address, path)));

    // Waits in real time for a web request. No time passes in the game meanwhile.
    T Finish<T>(System.Threading.Tasks.Task<T> request)
    {
        while (!request.IsCompleted)
        {
            Server.Step(0);
            System.Threading.Thread.Sleep(0);
        }
        return request.Result;
    }

    /// <summary>Signs in a device with its secret. Without a secret, registers a new device.</summary>
    public (string id, string token, string secret) SignIn(string? secret = null, string passcode = "")
    {
        secret ??= Guid.NewGuid().ToString("N");
        var (status, text) = Ask(passcode == "" ? "account/login" : "account/passcode", ("secret", secret), ("passcode", passcode));
        Assert.Equal(200, status);
        var answer = JsonDocument.Parse(text).RootElement;
        return (answer.GetProperty("dravono_id").GetString()!, answer.GetProperty("dravono_token").GetString()!, secret);
    }

    /// <summary>Removes all items that are not worn from a character's bag.</summary>
    public void EmptyBag(Player player)
    {
        foreach (var item in Server.Items.In((int)InventoryType.BAG, player.Character).FindAll(item => !player.Bag.IsWorn(item)))
            player.Bag.Take(item, item.Count);
    }

    /// <summary>Disconnects a client at the end of the test, if it is still connected.</summary>
    public void Expect(Peer peer) => _peers.Add(peer);

    public void Dispose()
    {
        _peers.ForEach(peer => peer.Dispose());
        Server.Dispose();
        _web.Dispose();
        Directory.Delete(_folder, recursive: true);
    }
}
