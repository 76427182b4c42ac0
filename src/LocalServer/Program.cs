using System.Globalization;
using System.Runtime.InteropServices;
using LocalServer;

// Players on the way from the title into a field find the world where it was.
var Farewell = TimeSpan.FromSeconds(5);
var Patience = TimeSpan.FromSeconds(1);
const double LongestStep = 1;

// It writes for machines, and for players who read another language than this one is set to.
CultureInfo.DefaultThreadCurrentCulture = CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
Console.OutputEncoding = System.Text.Encoding.UTF8;
ServerOptions options;
try
{
    options = ServerOptions.Parse(args);
}
catch (ArgumentException e)
{
    Console.Error.WriteLine(e.Message);
    return 2;
}

var ahead = options.Ahead ?? TimeSpan.Zero;
var watch = System.Diagnostics.Stopwatch.StartNew();
Clock.FollowMachine(ahead);
using var logs = new LogFiles(Path.Combine(Path.GetDirectoryName(Path.GetFullPath(options.Data))!, "logs"), "local-server");
AppDomain.CurrentDomain.UnhandledException += (_, crash) => Log.Error("server", "The world has stopped", (Exception)crash.ExceptionObject);

// The program that started the server closes its input, or is gone. Others may still play.
var isLeft = false;
new System.Threading.Thread(() =>
{
    Console.In.ReadToEnd();
    isLeft = true;
}) { IsBackground = true }.Start();
// The keys that end a game in its terminal reach its server as well.
using var interrupted = Console.IsInputRedirected ? PosixSignalRegistration.Create(PosixSignal.SIGINT, Ignore) : null;
using var hungUp = Console.IsInputRedirected ? PosixSignalRegistration.Create(PosixSignal.SIGHUP, Ignore) : null;

WorldLock world;
Server server;
try
{
    // Another game's server may run this world already. Then both play there, and the one that stays longer goes on with it at the same address.
    var edition = GameVersion.EditionOf(options.Content);
    WorldPlace? other = null;
    IDisposable? guest = null;
    for (; ; System.Threading.Thread.Sleep(guest is null ? 10 : 100))
    {
        if (System.Threading.Volatile.Read(ref isLeft))
            return 0;
        if (WorldLock.TryTake(options.Data) is { } taken)
        {
            world = taken;
            guest?.Dispose();
            break;
        }
        if (guest is not null)
            continue;
        other = WorldLock.PlaceOf(options.Data) ?? other;
        if (other is null)
            continue;
        if (other.MakesRoomFor(edition, ahead) && watch.Elapsed < Patience)
        {
            // It makes room, unless somebody plays there. Who looks at another time does not come back into the last one.
            WorldLock.Want(options.Data, atOnce: ahead > TimeSpan.Zero);
            continue;
        }
        guest = WorldLock.TryJoin(options.Data);
        if (guest is not null)
            Console.WriteLine($"{ServerNews.Listening}{other.Address}");
    }
    if (WorldCopy.Mend(options.Data) is { } news)
        Console.WriteLine(ServerNews.Told + news);
    // After a crash, too, clients look for the world where it was.
    var place = other ?? (options.Port == 0 ? world.Former : null);
    if (place is not null && !(GameServer.IsFree(place.Address.Port) && GameServer.IsFree(place.GamePort)))
        place = null;
    server = new(() => Clock.LocalTime, options.Data, options.Content, place?.Address.Port ?? options.Port, place?.GamePort);
    if (Trouble.Missing(server) is { } missing)
        Console.WriteLine(ServerNews.Told + missing);
    world.Tell(new(server.Address, server.GamePort, edition, ahead));
}
catch (Exception e) when (Trouble.Name(e, options) is { } trouble)
{
    Console.WriteLine(ServerNews.Refused + trouble);
    // The console has heard it. A port that is taken needs no further words, files and disks may.
    Log.Info("server", e.GetBaseException() is System.Net.Sockets.SocketException ? trouble : $"{trouble}\n{e}");
    return 1;
}
using var held = world;
using var running = server;

Console.WriteLine($"{ServerNews.Listening}{server.Address}");
WorldCopy.Take(server, options.Data);
var last = watch.Elapsed;
var lastUse = last;
while (server.HasSessions || server.IsInUse && !world.IsWantedAtOnce && !IsAlone() || !world.IsWanted && !(last - lastUse > Farewell && IsAlone()))
{
    System.Threading.Thread.Sleep(5);
    var now = watch.Elapsed;
    // Where a machine's clock goes on while it sleeps, nobody has been silent for all that time.
    server.Step(Math.Min((now - last).TotalSeconds, LongestStep));
    last = now;
    if (server.IsInUse)
        lastUse = now;
}
return 0;

// Without a game nobody who lost his line comes back, except by a new start.
bool IsAlone() => System.Threading.Volatile.Read(ref isLeft) && !world.HasGuests;

static void Ignore(PosixSignalContext signal) => signal.Cancel = true;
