namespace LocalServer;

/// <summary>
/// Keeps two servers from running one world. Whoever holds it says where it answers, so that a second game joins there.
/// The system lets go of it when its process ends, however that happens.
/// </summary>
public sealed class WorldLock : IDisposable
{
    readonly string folder;
    readonly FileStream file;

    WorldLock(string folder, FileStream file)
    {
        (this.folder, this.file, Former) = (folder, file, AddressOf(folder));
        File.Delete(AddressFile(folder));
    }

    /// <summary>Where a server answered that was killed, and is looked for still; none after a good end.</summary>
    public (Uri address, int gamePort)? Former { get; }

    /// <summary>None while another server runs this world.</summary>
    public static WorldLock? TryTake(string folder)
    {
        Directory.CreateDirectory(folder);
        var path = Path.Combine(folder, "world.lock");
        try
        {
            return new(folder, new FileStream(path, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None));
        }
        catch (IOException) when (File.Exists(path))
        {
            return null;
        }
    }

    /// <summary>Where the server that runs this world answers, and the port of its game; none before it does.</summary>
    public static (Uri address, int gamePort)? AddressOf(string folder)
    {
        try
        {
            return File.ReadAllText(AddressFile(folder)).Split(' ') is [var place, var port]
                && Uri.TryCreate(place, UriKind.Absolute, out var address) && int.TryParse(port, out var gamePort) ? (address, gamePort) : null;
        }
        catch (IOException)
        {
            return null;
        }
    }

    public void Tell(Server server) => File.WriteAllText(AddressFile(folder), $"{server.Address} {server.GamePort}");

    public void Dispose()
    {
        File.Delete(AddressFile(folder));
        file.Dispose();
    }

    static string AddressFile(string folder) => Path.Combine(folder, "world.address");
}
