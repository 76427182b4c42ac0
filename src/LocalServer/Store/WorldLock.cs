using System.Globalization;

namespace LocalServer;

/// <summary>
/// Address of the running server of a data folder, with the date of its program and the time by which its clock is set ahead.
/// </summary>
public sealed record WorldPlace(Uri Address, int GamePort, long Edition, TimeSpan Ahead)
{
    /// <summary>Whether a server that starts now should replace this one, because it is newer or has another clock setting.</summary>
    public bool MakesRoomFor(long edition, TimeSpan ahead) => Edition < edition || Ahead != ahead;

    /// <summary>Whether this server has the port that a player has chosen. 0 stands for any port.</summary>
    public bool HasPort(int port) => port == 0 || port == Address.Port;

    public override string ToString() => string.Create(CultureInfo.InvariantCulture, $"{Address} {GamePort} {Edition} {Ahead:c}");

    public static WorldPlace? Parse(string text) =>
        text.Split(' ') is [var place, var port, .. var rest] && Uri.TryCreate(place, UriKind.Absolute, out var address) && int.TryParse(port, out var gamePort)
            ? new(address, gamePort, rest is [var edition, ..] && long.TryParse(edition, out var ticks) ? ticks : 0,
                rest is [_, var ahead] && TimeSpan.TryParse(ahead, CultureInfo.InvariantCulture, out var time) ? time : default)
            : null;
}

/// <summary>
/// Makes sure that only one server uses a data folder. The server with the lock publishes its address, so that a second game can connect to
/// it. The operating system releases the lock when the process ends, even after a crash.
/// </summary>
public sealed class WorldLock : IDisposable
{
    readonly string _folder;
    readonly FileStream _file;
    FileStream? _closed, _hidden;

    WorldLock(string folder, FileStream file)
    {
        _folder = folder;
        _file = file;
        Former = PlaceOf(folder);
        Delete(PlaceFile(folder));
    }

    /// <summary>
    /// Address of the previous server if it was killed or made room for another one while games were open, because these still try to reach
    /// it; null if it ended normally.
    /// </summary>
    public WorldPlace? Former { get; }

    /// <summary>Whether a newer server is waiting for this one to end.</summary>
    public bool IsWanted => File.Exists(WishFile(_folder));

    /// <summary>Whether this server should end at once, without waiting for players who may reconnect.</summary>
    public bool IsWantedAtOnce => new FileInfo(WishFile(_folder)) is { Exists: true, Length: > 0 };

    /// <summary>Whether a server with another port is waiting for this one to end.</summary>
    public bool IsAskedToMove => File.Exists(MoveFile(_folder));

    /// <summary>Takes the lock; null while another server uses this data folder.</summary>
    public static WorldLock? TryTake(string folder)
    {
        Directory.CreateDirectory(folder);
        return TryOpen(Path.Combine(folder, "world.lock"), FileAccess.ReadWrite, FileShare.None) is { } file ? new(folder, file) : null;
    }

    /// <summary>Address of the server that uses this data folder; null until there is one.</summary>
    public static WorldPlace? PlaceOf(string folder)
    {
        try
        {
            // Shares the file in every way, because Windows would otherwise not let the server delete it meanwhile.
            using var file = new FileStream(PlaceFile(folder), FileMode.Open, FileAccess.Read, FileShare.ReadWrite | FileShare.Delete);
            using var reader = new StreamReader(file);
            return WorldPlace.Parse(reader.ReadToEnd());
        }
        // Some disks refuse access to a file that is just being deleted.
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            return null;
        }
    }

    /// <summary>Asks the server that uses this data folder to end as soon as nobody plays there.</summary>
    /// <param name="atOnce">Whether it should not even wait for players who lost their connection for a moment.</param>
    public static void Want(string folder, bool atOnce)
    {
        using var wish = Ask(WishFile(folder));
        if (atOnce)
            wish?.Write("at once"u8);
    }

    /// <summary>
    /// Asks the server that uses this data folder to end as soon as nobody plays there and no game on this machine is open. Other games could
    /// not find the world at another port.
    /// </summary>
    public static void AskToMove(string folder) => Ask(MoveFile(folder))?.Dispose();

    /// <summary>
    /// Takes all requests back. Otherwise the server would end in the moment in which its last player changes maps, because it would not wait
    /// for players without a game on this machine.
    /// </summary>
    public static void Withdraw(string folder)
    {
        Delete(WishFile(folder));
        Delete(MoveFile(folder));
    }

    /// <summary>
    /// Tells the server of this data folder that another game uses it, until the returned object is disposed of. Returns null if the server
    /// is just starting, ending or checking for other games; the caller has to try again.
    /// </summary>
    public static IDisposable? TryJoin(string folder) => PlaceOf(folder) is null ? null : TryOpen(GuestFile(folder), FileAccess.Read, FileShare.Read);

    /// <summary>Whether another game uses this server, even if nobody is connected at the moment.</summary>
    public bool HasGuests
    {
        get
        {
            using var own = TryOpen(GuestFile(_folder), FileAccess.ReadWrite, FileShare.None);
            return own is null;
        }
    }

    /// <summary>Keeps other games from joining this server, which is about to end. Returns false if another game has just joined.</summary>
    public bool TryClose() => (_closed ??= TryOpen(GuestFile(_folder), FileAccess.ReadWrite, FileShare.None)) is not null;

    /// <summary>Publishes this server's address. Earlier requests were meant for the previous server.</summary>
    public void Tell(WorldPlace place)
    {
        Withdraw(_folder);
        File.WriteAllText(PlaceFile(_folder), place.ToString());
    }

    /// <summary>
    /// Hides this server's address until it has ended, so that no game joins it any more. Ending takes two seconds if another game is just loading.
    /// </summary>
    public void Hide() =>
        // Games that are reading the address keep the server from locking it for a moment.
        System.Threading.SpinWait.SpinUntil(() => (_hidden = TryOpen(PlaceFile(_folder), FileAccess.Read, FileShare.None)) is not null, 1000);

    public void Dispose()
    {
        _hidden?.Dispose();
        // If other games are still open, the next server needs the address, so that they find the world again.
        if (_closed is not null)
            Delete(PlaceFile(_folder));
        // The world has to be free before others can join again. Otherwise a waiting game would join this server instead of taking the world.
        _file.Dispose();
        _closed?.Dispose();
    }

    static void Delete(string path)
    {
        try
        {
            File.Delete(path);
        }
        catch (IOException)
        {
            // On Windows, a game of an older version may be using the file. The next server replaces an address that stays. A request that stays
            // was made in this moment, so it still counts.
        }
    }

    // Shares the file in every way, because several games may ask at the same time while the server takes it back. Otherwise, Windows would
    // give one of them an error, and that game would end.
    static FileStream? Ask(string path) => TryOpen(path, FileAccess.Write, FileShare.ReadWrite | FileShare.Delete);

    static FileStream? TryOpen(string path, FileAccess access, FileShare share)
    {
        try
        {
            return new(path, FileMode.OpenOrCreate, access, share);
        }
        // Locks also work on a disk that cannot be written to. The database then reports it, and a running server can still end.
        catch (IOException e) when (access == FileAccess.ReadWrite && Trouble.IsReadOnlyDisk(e))
        {
            return TryOpen(path, FileAccess.Read, share);
        }
        catch (IOException) when (File.Exists(path))
        {
            return null;
        }
    }

    static string GuestFile(string folder) => Path.Combine(folder, "world.guests");
    static string PlaceFile(string folder) => Path.Combine(folder, "world.address");
    static string MoveFile(string folder) => Path.Combine(folder, "world.moving");
    static string WishFile(string folder) => Path.Combine(folder, "world.wanted");
}
