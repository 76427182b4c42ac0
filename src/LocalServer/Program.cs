using System.Globalization;
using System.Runtime.InteropServices;
using LocalServer;

// Seconds for which the server keeps running after the last player has left. Players who go from the title screen to a map disconnect for a
// moment, and should find the server still running.
var Farewell = TimeSpan.FromSeconds(5);
const double LongestStep = 1;

// Uses a fixed culture for output and numbers, because programs read them, and players may have chosen another language in the game than on
// their machine.
CultureInfo.DefaultThreadCurrentCulture = CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
// With an invalid language, such as LANG=UTF-8, .NET would crash while it looks for its own messages.
CultureInfo.DefaultThreadCurrentUICulture = CultureInfo.CurrentUICulture = CultureInfo.InvariantCulture;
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
    var edition = GameVersion.EditionOf(options.Content);
    var queue = new WorldQueue(options, () => System.Threading.Volatile.Read(ref isLeft));
    if (queue.Wait(edition, ahead) is not { } taken)
        return 0;
    world = taken;
    if (WorldCopy.Mend(options.Data) is { } news)
        Console.Out.TryWriteLine(ServerNews.Told + news);
    var place = queue.Place;
    if (place is not null && !(GameServer.IsFree(place.Address.Port) && GameServer.IsFree(place.GamePort)))
        place = null;
    server = new(() => Clock.LocalTime, options.Data, options.Content, place?.Address.Port ?? options.Port, place?.GamePort);
    if (Trouble.Missing(server) is { } missing)
        Console.Out.TryWriteLine(ServerNews.Told + missing);
    world.Tell(new(server.Address, server.GamePort, edition, ahead));
}
catch (Exception e) when (Trouble.Name(e, options) is { } trouble)
{
    Console.Out.TryWriteLine(ServerNews.Refused + trouble);
    // The console already shows the message, so only the log gets the details of the error. They are omitted if a port is taken, because
    // they would not help.
    Log.Info("server", e.GetBaseException() is System.Net.Sockets.SocketException ? trouble : $"{trouble}\n{e}");
    return 1;
}
using var held = world;
using var running = server;

Console.Out.TryWriteLine($"{ServerNews.Listening}{server.Address}");
DateOnly? copied = null;
var last = watch.Elapsed;
var lastUse = last;
while (!IsOver())
{
    System.Threading.Thread.Sleep(5);
    var now = watch.Elapsed;
    // On some machines the clock continues during standby. Limits the length of a step, so that players do not seem to have been silent
    // during the whole standby.
    server.Step(Math.Min((now - last).TotalSeconds, LongestStep));
    last = now;
    // Also copies the world while the server keeps running, because a friend's visit may last for days.
    if (copied != server.EventTime.Today)
    {
        copied = server.EventTime.Today;
        WorldCopy.Take(server, options.Data);
    }
    if (server.IsInUse)
        lastUse = now;
}
world.Hide();
return 0;

// While a game is open on this machine, the server only ends for a newer server or one with another clock. If no game is open, it makes room for
// any other server, and does not even wait for players who lost their connection.
bool IsOver() => !server.HasSessions && (System.Threading.Volatile.Read(ref isLeft) && !world.HasGuests
    ? (world.IsWanted || world.IsAskedToMove || last - lastUse > Farewell) && world.TryClose()
    : world.IsWanted && (world.IsWantedAtOnce || !server.IsInUse));

static void Ignore(PosixSignalContext signal) => signal.Cancel = true;
