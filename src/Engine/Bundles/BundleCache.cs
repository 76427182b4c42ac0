using System.Runtime.InteropServices;
using System.Security.Cryptography;
using System.Text;

namespace Engine;

/// <summary>Downloaded bundles on the disk, each under its address and version. All of it may run beside the frames.</summary>
public static class BundleCache
{
    static readonly Lock Gate = new();
    static long _bytes;

    /// <summary>How long an unused bundle stays.</summary>
    public static TimeSpan KeptFor { get; set; } = TimeSpan.FromDays(14);

    /// <summary>What the bundles may take on the disk together.</summary>
    public static long MostBytes { get; set; } = 1L << 30;

    static string Folder => Directory.CreateDirectory(Path.Combine(UserFolders.Cache, "bundles")).FullName;

    /// <summary>Whether a version lies on the disk already.</summary>
    public static bool Has(string url, uint version) => File.Exists(PathOf(url, version));

    /// <summary>The bytes of a bundle, or none when it is not there.</summary>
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

    /// <summary>Keeps a bundle in place of its other versions. False when the disk does not take it.</summary>
    public static bool Store(string url, uint version, byte[] bytes)
    {
        lock (Gate)
        {
            try
            {
                var path = PathOf(url, version);
                foreach (var old in Directory.CreateDirectory(Path.GetDirectoryName(path)!).GetFiles(Path.GetFileName(path).Split('-')[0] + "-*"))
                    Delete(old.FullName);
                // A damaged bundle is found out by its sum and fetched again, so there is no need to wait for the disk.
                File.WriteAllBytes(path + ".new", bytes);
                File.Move(path + ".new", path, overwrite: true);
                File.SetLastWriteTimeUtc(path, Now);
                _bytes += bytes.Length;
                if (_bytes > MostBytes)
                    Trim();
                return true;
            }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException)
            {
                return false;
            }
        }
    }

    /// <summary>Removes all versions of the bundles of a file name, as when one proves damaged.</summary>
    public static void Drop(string name) => Delete(Path.Combine(Folder, name));

    /// <summary>Removes everything.</summary>
    public static void Clear() => Delete(Folder);

    /// <summary>Removes what was not used for long, then the oldest until the rest fits.</summary>
    public static void Trim()
    {
        lock (Gate)
        {
            _bytes = 0;
            foreach (var file in new DirectoryInfo(Folder).GetFiles("*", SearchOption.AllDirectories).OrderByDescending(file => file.LastWriteTimeUtc))
            {
                if (Now - file.LastWriteTimeUtc <= KeptFor && _bytes + file.Length <= MostBytes)
                    _bytes += file.Length;
                else
                    Delete(file.FullName);
            }
        }
    }

    /// <summary>The number by which a damaged file is found out.</summary>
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

    // A server on this machine has another port each time.
    static string PathOf(string url, uint version)
    {
        var address = new Uri(url);
        var place = Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(address.Host + address.AbsolutePath))[..8]);
        return Path.Combine(Folder, Path.GetFileNameWithoutExtension(address.AbsolutePath), $"{place}-{version}");
    }

    // Another game that runs beside this one may be reading it; the rest goes all the same.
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
