using System.IO.Compression;

namespace LocalServer;

/// <summary>Ground heights and walkable areas of the maps, read from the same bundles that clients load.</summary>
public sealed class Grounds(string content)
{
    readonly Dictionary<string, MapGround?> _known = [];

    /// <summary>Ground of a map; null if the content has no such map.</summary>
    public MapGround? Of(string map)
    {
        if (!_known.TryGetValue(map, out var ground))
        {
            ground = Read(Path.Combine(content, GameConstants.ResourceDirPath, map + AssetBundleManager.FileExtension));
            _known[map] = ground;
        }
        return ground;
    }

    static MapGround? Read(string file)
    {
        if (!File.Exists(file))
            return null;
        // The ground is the first entry of a bundle, so that pictures and models need not be unpacked.
        using var bundle = ZipFile.OpenRead(file);
        using var reader = new BinaryReader(bundle.Entries[0].Open());
        return MapGround.Read(reader);
    }
}
