using System.IO.Compression;

namespace LocalServer;

/// <summary>The grounds of the maps, from the same bundles that the client draws.</summary>
public sealed class Grounds(string content)
{
    readonly Dictionary<string, MapGround?> _known = [];

    /// <summary>The ground of a map; none where the content has no such map.</summary>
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
        // The ground comes first, so that what is only seen is not unpacked.
        using var bundle = ZipFile.OpenRead(file);
        using var reader = new BinaryReader(bundle.Entries[0].Open());
        return MapGround.Read(reader);
    }
}
