using LocalServer;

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
Clock.FollowMachine(() => watch.Elapsed.TotalSeconds, DateTimeOffset.Now + (options.Ahead ?? TimeSpan.Zero));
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
            Console.WriteLine($"{ServerNews.Listening}{address}");
    }
    if (WorldCopy.Mend(options.Data) is { } news)
        Console.WriteLine(ServerNews.Told + news);
    // After a crash, too, clients look for the world where it was.
    var place = joined ?? (options.Port == 0 ? world.Former : null);
    if (place is var (former, gamePort) && !(GameServer.IsFree(former.Port) && GameServer.IsFree(gamePort)))
        place = null;
    server = new(() => Clock.LocalTime, options.Data, options.Content, place?.address.Port ?? options.Port, place?.gamePort);
    world.Tell(server);
}
catch (Exception e) when (Trouble.Name(e, options) is { } trouble)
{
    Console.WriteLine(ServerNews.Refused + trouble);
    Console.Error.WriteLine(trouble);
    return 1;
}
using var held = world;
using var running = server;

Console.WriteLine($"{ServerNews.Listening}{server.Address}");
WorldCopy.Take(server, options.Data);
for (var last = watch.Elapsed; !System.Threading.Volatile.Read(ref isOver); System.Threading.Thread.Sleep(5))
{
    var now = watch.Elapsed;
    server.Step((now - last).TotalSeconds);
    last = now;
}
return 0;
