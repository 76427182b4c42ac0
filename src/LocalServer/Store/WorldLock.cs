using System.Globalization;

namespace LocalServer;

/// <summary>Where the server of a world answers, how new it is, and how far its clock is ahead.</summary>
public sealed record WorldPlace(Uri Address, int GamePort, long Edition, TimeSpan Ahead)
{
    /// <summary>Whether a server that starts now knows more than this one, or has been given another time.</summary>
    public bool MakesRoomFor(long edition, TimeSpan ahead) => Edition < edition || Ahead != ahead;

    public override string ToString() => string.Create(CultureInfo.InvariantCulture, $"{Address} {GamePort} {Edition} {Ahead:c}");

    public static WorldPlace? Parse(string text) =>
        text.Split(' ') is [var place, var port, .. var rest] && Uri.TryCreate(place, UriKind.Absolute, out var address) && int.TryParse(port, out var gamePort)
            ? new(address, gamePort, rest is [var edition, ..] && long.TryParse(edition, out var ticks) ? ticks : 0,
                rest is [_, var ahead] && TimeSpan.TryParse(ahead, CultureInfo.InvariantCulture, out var time) ? time : default)
            : null;
}

/// <summary>
/// Keeps two servers from running one world. The one that holds it says where it answers, so that a second game joins there. The system
/// lets go of it when its process ends, however that happens.
/// </summary>
public sealed class WorldLock : IDisposable
{
    readonly string _folder;
    readonly FileStream _file;

    WorldLock(string folder, FileStream file)
    {
        _folder = folder;
        _file = file;
        Former = PlaceOf(folder);
        File.Delete(PlaceFile(folder));
        File.Delete(WishFile(folder));
    }

    /// <summary>Where a server answered that was killed, and is looked for still; none after a good end.</summary>
    public WorldPlace? Former { get; }

    /// <summary>Whether a newer server waits for this one to make room.</summary>
    public bool IsWanted => File.Exists(WishFile(_folder));

    /// <summary>Whether it does not even wait for players who are expected back.</summary>
    public bool IsWantedAtOnce => new FileInfo(WishFile(_folder)) is { Exists: true, Length: > 0 };

    /// <summary>None while another server runs this world.</summary>
    public static WorldLock? TryTake(string folder)
    {
        Directory.CreateDirectory(folder);
        return TryOpen(Path.Combine(folder, "world.lock"), FileAccess.ReadWrite, FileShare.None) is { } file ? new(folder, file) : null;
    }

    /// <summary>Where the server that runs this world answers; none before it does.</summary>
    public static WorldPlace? PlaceOf(string folder)
    {
        try
        {
            return WorldPlace.Parse(File.ReadAllText(PlaceFile(folder)));
        }
        catch (IOException)
        {
            return null;
        }
    }

    /// <summary>Asks the server that runs this world to end as soon as nobody is in it.</summary>
    /// <param name="atOnce">Whoever lost his line for a moment is not waited for.</param>
    public static void Want(string folder, bool atOnce) => File.WriteAllText(WishFile(folder), atOnce ? "at once" : "");

    /// <summary>Lets the server that runs this world know that another game uses it, until that is disposed of; none while it looks.</summary>
    public static IDisposable? TryJoin(string folder) => TryOpen(GuestFile(folder), FileAccess.Read, FileShare.Read);

    /// <summary>Whether another game uses this world, wherever its player is.</summary>
    public bool HasGuests
    {
        get
        {
            using var own = TryOpen(GuestFile(_folder), FileAccess.ReadWrite, FileShare.None);
            return own is null;
        }
    }

    public void Tell(WorldPlace place) => File.WriteAllText(PlaceFile(_folder), place.ToString());

    public void Dispose()
    {
        File.Delete(PlaceFile(_folder));
        _file.Dispose();
    }

    static FileStream? TryOpen(string path, FileAccess access, FileShare share)
    {
        try
        {
            return new(path, FileMode.OpenOrCreate, access, share);
        }
        catch (IOException) when (File.Exists(path))
        {
            return null;
        }
    }

    static string GuestFile(string folder) => Path.Combine(folder, "world.guests");
    static string PlaceFile(string folder) => Path.Combine(folder, "world.address");
    static string WishFile(string folder) => Path.Combine(folder, "world.wanted");
}
