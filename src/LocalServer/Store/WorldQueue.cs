using Stopwatch = System.Diagnostics.Stopwatch;

namespace LocalServer;

/// <summary>
/// Waits for a world that another server process already uses. Meanwhile, the games of both processes play on that server. When it ends, this
/// process takes over.
/// </summary>
sealed class WorldQueue(ServerOptions options, Func<bool> isLeft)
{
    /// <summary>Time for which a game waits for the other server to end, before it joins that server.</summary>
    static readonly TimeSpan Patience = TimeSpan.FromSeconds(1);

    /// <summary>Milliseconds between two attempts to take the world. They are longer as soon as the game can be played.</summary>
    const int ShortPause = 10, LongPause = 100;

    WorldLock? _world;
    WorldPlace? _other;
    bool _hasJoined;

    /// <summary>
    /// Address of the former server, because other games, and this one after a crash, try to reconnect there. Null if there is none, or if the
    /// player has chosen a port and no game has joined the former server.
    /// </summary>
    public WorldPlace? Place => options.Port == 0 || _hasJoined || _world is { HasGuests: true } ? _other ?? _world?.Former : null;

    /// <summary>Returns the lock of the world; null if the game that started this process ends first.</summary>
    public WorldLock? Wait(long edition, TimeSpan ahead)
    {
        // A server that is just starting has no address yet.
        while (IsTaken(ShortPause) && _other is null)
            continue;

        var begun = Stopwatch.GetTimestamp();
        var isAsking = false;
        while (IsTaken(ShortPause) && Stopwatch.GetElapsedTime(begun) < Patience && Ask(edition, ahead))
            isAsking = true;

        IDisposable? guest = null;
        while (guest is null && IsTaken(ShortPause))
            guest = WorldLock.TryJoin(options.Data);
        // The other server may have ended before it noticed this game.
        if (guest is not null && IsTaken(ShortPause))
        {
            Join();
            isAsking |= Ask(edition, ahead);
        }
        while (IsTaken(LongPause))
            continue;
        if (_world is null && isAsking)
            WorldLock.Withdraw(options.Data);
        guest?.Dispose();
        return _world;
    }

    // Asks the other server to end as soon as nobody plays on it. Returns false if there is no need.
    bool Ask(long edition, TimeSpan ahead)
    {
        // Without an address, the other server is ending, or the next one is starting. That one would take the request for its own, and end at once.
        if (WorldLock.PlaceOf(options.Data) is not { } place)
            return false;
        _other = place;
        // After joining, this process continues at the other server's address, so that open games find the world again.
        if (!_hasJoined && !_other!.HasPort(options.Port))
            WorldLock.AskToMove(options.Data);
        // If this server's clock is set to the future, the other server does not even wait for players who lost their connection.
        else if (_other!.MakesRoomFor(edition, ahead))
            WorldLock.Want(options.Data, atOnce: ahead > TimeSpan.Zero);
        else
            return false;
        return true;
    }

    void Join()
    {
        _hasJoined = true;
        if (!_other!.HasPort(options.Port))
            Console.Out.TryWriteLine(ServerNews.Told + Trouble.OtherPort(_other.Address.Port, options.Port));
        Console.Out.TryWriteLine($"{ServerNews.Listening}{_other.Address}");
    }

    // Takes the world if it is free. Otherwise makes a pause, unless this process has to end.
    bool IsTaken(int pause)
    {
        if (_world is not null || isLeft())
            return false;
        _world = WorldLock.TryTake(options.Data);
        if (_world is not null)
            return false;
        _other = WorldLock.PlaceOf(options.Data) ?? _other;
        System.Threading.Thread.Sleep(pause);
        return true;
    }
}
