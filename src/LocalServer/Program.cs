using System.Net.Sockets;
using LocalServer;
using Microsoft.AspNetCore.Connections;
using Microsoft.Data.Sqlite;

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

var watch = System.Diagnostics.Stopwatch.StartNew();
Clock.FollowMachine(() => watch.Elapsed.TotalSeconds, DateTimeOffset.Now);
Log.Written += line => Console.Error.WriteLine($"{line.Time:HH:mm:ss} {line.Subject} {line.Level}: {line.Text}");

// Whoever started the server closes its input, or is gone; then nobody plays any more.
var isOver = false;
new System.Threading.Thread(() =>
{
    Console.In.ReadToEnd();
    isOver = true;
}) { IsBackground = true }.Start();

WorldLock world;
Server server;
try
{
    // Another game's server may run this world already. Both play there, and who stays longer goes on with it at the same address.
    (Uri address, int gamePort)? joined = null;
    for (WorldLock? taken; ; System.Threading.Thread.Sleep(100))
    {
        if (System.Threading.Volatile.Read(ref isOver))
            return 0;
        if ((taken = WorldLock.TryTake(options.Data)) is not null)
        {
            world = taken;
            break;
        }
        if (joined is null && (joined = WorldLock.AddressOf(options.Data)) is { address: var address })
            Console.WriteLine($"Listening on {address}");
    }
    server = new(() => Clock.LocalTime, options.Data, options.Content, joined?.address.Port ?? options.Port, joined?.gamePort);
    world.Tell(server);
}
catch (IOException e) when (e.InnerException is AddressInUseException)
{
    Console.Error.WriteLine($"Port {options.Port} is taken. Name another one with --port, or 0 for any that is free.");
    return 1;
}
catch (SocketException e)
{
    Console.Error.WriteLine($"The game's port, {options.Port + 1}, cannot be used: {e.Message}");
    return 1;
}
catch (Exception e) when (e is IOException or InvalidDataException or UnauthorizedAccessException or SqliteException)
{
    Console.Error.WriteLine($"The server cannot keep its world in {options.Data}, or the content in {options.Content} is damaged: {e.Message}");
    return 1;
}
using var held = world;
using var running = server;

Console.WriteLine($"Listening on {server.Address}");
for (var last = watch.Elapsed; !System.Threading.Volatile.Read(ref isOver); System.Threading.Thread.Sleep(5))
{
    var now = watch.Elapsed;
    server.Step((now - last).TotalSeconds);
    last = now;
}
return 0;
