using System.Runtime.InteropServices;
using System.Security.Cryptography;
using System.Text;

namespace Engine;

/// <summary>
/// Cache of downloaded bundles on the disk, found by address and version. All methods can be called on background threads.
/// </summary>
public static class BundleCache
{
    /// <summary>
    /// Number of bytes that each smaller file counts as. A visited world could otherwise fill the disk with millions of tiny files, through which
    /// the game would look at each start.
    /// </summary>
    const int SmallFile = 1 << 16;

    static readonly Lock Gate = new();

    /// <summary>Number of bytes that count towards the limit of the current world.</summary>
    static long _bytes;

    /// <summary>Time after which an unused bundle is deleted.</summary>
    public static TimeSpan KeptFor { get; set; } = TimeSpan.FromDays(14);

    /// <summary>
    /// Limit in bytes for the bundles of the player's own world, and another time for all files from visited worlds, which therefore cannot push
    /// out the own ones.
    /// </summary>
    public static long MostBytes { get; set; } = 1L << 30;

    static string Own => Path.Combine(UserFolders.Cache, "bundles");

    /// <summary>Whether this version of a bundle is on the disk.</summary>
    public static bool Has(string url, uint version) => File.Exists(PathOf(url, version));

    /// <summary>Reads a bundle; null if it is not on the disk.</summary>
    public static byte[]? Read(string url, uint version)
    {
        try
        {
            var path = PathOf(url, version);
            if (!File.Exists(path))
                return null;
            var bytes = File.ReadAllBytes(path);
            File.SetLastWriteTimeUtc(path, Now);
            return bytes;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            return null;
        }
    }

    /// <summary>Stores a bundle and deletes its other versions. Returns false if the disk is full or cannot be written.</summary>
    public static bool Store(string url, uint version, byte[] bytes)
    {
        lock (Gate)
        {
            try
            {
                var path = PathOf(url, version);
                foreach (var old in Directory.CreateDirectory(Path.GetDirectoryName(path)!).GetFiles(Path.GetFileName(path).Split('-')[0] + "-*"))
                    Delete(old.FullName);
                // Does not wait until the system has written everything to the disk. A damaged bundle is recognised by its checksum and
                // downloaded again.
                File.WriteAllBytes(path + ".new", bytes);
                File.Move(path + ".new", path, overwrite: true);
                File.SetLastWriteTimeUtc(path, Now);
                Count(bytes.Length);
                return true;
            }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException)
            {
                return false;
            }
        }
    }

    /// <summary>
    /// Counts the bytes of a new file towards the limit. Must be called for all other downloads as well, because a visited world could fill the
    /// disk with them.
    /// </summary>
    public static void Count(long bytes)
    {
        lock (Gate)
        {
            _bytes += Math.Max(bytes, SmallFile);
            // Makes room for hundreds of small files at once. Otherwise, each further one would cost a look through thousands of others.
            if (_bytes > MostBytes)
                _bytes = Trim(UserFolders.IsVisit ? UserFolders.Visits : Own, MostBytes / 50 * 49);
        }
    }

    /// <summary>Deletes all versions of a bundle, for example when it is damaged.</summary>
    public static void Drop(string url) => Delete(Path.GetDirectoryName(PathOf(url, 0))!);

    /// <summary>Deletes all bundles, and all files from visited worlds.</summary>
    public static void Clear()
    {
        Delete(Own);
        Delete(UserFolders.Visits);
    }

    /// <summary>
    /// Deletes bundles that have not been used for a long time, then the oldest ones until the rest is below the size limit.
    /// </summary>
    public static void Trim()
    {
        lock (Gate)
        {
            var (own, visits) = (Trim(Own, MostBytes), Trim(UserFolders.Visits, MostBytes));
            _bytes = UserFolders.IsVisit ? visits : own;
        }
    }

    static long Trim(string folder, long most)
    {
        var bytes = 0L;
        if (!Directory.Exists(folder))
            return bytes;
        var cache = new DirectoryInfo(folder);
        // Another running game may have just deleted some of the files.
        var files = cache.GetFiles("*", SearchOption.AllDirectories).Where(file => file.Exists);
        foreach (var file in files.OrderByDescending(file => file.LastWriteTimeUtc))
        {
            var size = Math.Max(file.Length, SmallFile);
            if (Now - file.LastWriteTimeUtc <= KeptFor && bytes + size <= most)
            {
                bytes += size;
                continue;
            }
            Delete(file.FullName);
            DeleteEmpty(file.DirectoryName!, cache.FullName);
        }
        return bytes;
    }

    // Deletes a folder if it is empty, and then those above it that have become empty, up to the cache's own one.
    static void DeleteEmpty(string folder, string cache)
    {
        try
        {
            for (; folder != cache && !Directory.EnumerateFileSystemEntries(folder).Any(); folder = Path.GetDirectoryName(folder)!)
                Directory.Delete(folder);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            // Another running game has deleted the folder, or has just stored a file there.
        }
    }

    /// <summary>Calculates a checksum, by which damaged files are recognised.</summary>
    public static uint Sum(ReadOnlySpan<byte> bytes)
    {
        var sum = uint.MaxValue;
        var words = MemoryMarshal.Cast<byte, ulong>(bytes);
        foreach (var word in words)
            sum = BitOperations.Crc32C(sum, word);
        foreach (var rest in bytes[(words.Length * sizeof(ulong))..])
            sum = BitOperations.Crc32C(sum, rest);
        return ~sum;
    }

    static DateTime Now => Clock.LocalTime.UtcDateTime;

    // Leaves the port out of the path, because a server on the same machine has a different port each time.
    static string PathOf(string url, uint version)
    {
        var address = new Uri(url);
        var place = Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(address.Host + address.AbsolutePath))[..8]);
        var name = FileNames.Of(Path.GetFileNameWithoutExtension(address.AbsolutePath));
        return Path.Combine(UserFolders.Downloads(Own), name, $"{place}-{version}");
    }

    // Continues after an error: another running game may be reading one of the files, but all others can be deleted.
    static void Delete(string path)
    {
        lock (Gate)
        {
            try
            {
                if (Directory.Exists(path))
                    Directory.Delete(path, recursive: true);
                else if (File.Exists(path))
                    File.Delete(path);
            }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException)
            {
                Log.Warning("bundles", $"{path} could not be removed: {e.Message}");
            }
        }
    }
}
