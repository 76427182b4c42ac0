using System.Globalization;
using System.Runtime.InteropServices;
using LocalServer;

// Seconds for which the server keeps running after the last player has left. Players who go from the title screen to a map disconnect for a
// moment, and should find the server still running.
var Farewell = TimeSpan.FromSeconds(5);
var Patience = TimeSpan.FromSeconds(1);
const double LongestStep = 1;

// Uses a fixed culture for output and numbers, because programs read them, and players may have chosen another language in the game than on
// their machine.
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

// Notices the end of the game that started this server, because the server's standard input is closed then. Other games may still be
// connected.
var isLeft = false;
new System.Threading.Thread(() =>
{
    Console.In.ReadToEnd();
    isLeft = true;
}) { IsBackground = true }.Start();
// Keys that end a game in its terminal, such as Ctrl+C, also reach the game's server. The server ignores them.
using var interrupted = Console.IsInputRedirected ? PosixSignalRegistration.Create(PosixSignal.SIGINT, Ignore) : null;
using var hungUp = Console.IsInputRedirected ? PosixSignalRegistration.Create(PosixSignal.SIGHUP, Ignore) : null;

WorldLock world;
Server server;
try
{
    // If another server process already uses this data, both games play on that server. This process waits, and takes over at the same
    // address if the other server ends first.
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
            // Asks the other server to end as soon as nobody plays on it, because it is older or its clock is set differently. If this
            // server's clock is set to the future, the other server does not even wait for players who lost their connection.
            WorldLock.Want(options.Data, atOnce: ahead > TimeSpan.Zero);
            continue;
        }
        guest = WorldLock.TryJoin(options.Data);
        if (guest is not null)
            Console.WriteLine($"{ServerNews.Listening}{other.Address}");
    }
    if (WorldCopy.Mend(options.Data) is { } news)
        Console.WriteLine(ServerNews.Told + news);
    // After a crash the former address is used again, because clients try to reconnect there.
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
    // The console already shows the message, so only the log gets the details of the error. They are omitted if a port is taken, because
    // they would not help.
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
    // On some machines the clock continues during standby. Limits the length of a step, so that players do not seem to have been silent
    // during the whole standby.
    server.Step(Math.Min((now - last).TotalSeconds, LongestStep));
    last = now;
    if (server.IsInUse)
        lastUse = now;
}
return 0;

// If no game process is left, players who lost their connection can only return by starting a new game, so the server does not wait for
// them.
bool IsAlone() => System.Threading.Volatile.Read(ref isLeft) && !world.HasGuests;

static void Ignore(PosixSignalContext signal) => signal.Cancel = true;
