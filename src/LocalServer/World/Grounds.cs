using System.IO.Compression;

namespace LocalServer;

/// <summary>The heights of the maps, from the same bundles that the client draws.</summary>
public sealed class Grounds(string content)
{
    readonly Dictionary<string, MapHeights?> _known = [];

    /// <summary>The ground of a map; none where the content has no such map.</summary>
    public MapHeights? Of(string map)
    {
        if (!_known.TryGetValue(map, out var heights))
        {
            heights = Read(Path.Combine(content, GameConstants.ResourceDirPath, map + AssetBundleManager.FileExtension));
            _known[map] = heights;
        }
        return heights;
    }

    static MapHeights? Read(string file)
    {
        if (!File.Exists(file))
            return null;
        // The ground comes first, so that what is only seen is not unpacked.
        using var bundle = ZipFile.OpenRead(file);
        using var reader = new BinaryReader(bundle.Entries[0].Open());
        return MapGround.Read(reader).Heights;
    }
}
