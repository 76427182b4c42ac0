namespace LocalServer;

/// <summary>The heights of the maps, from the same files that the client draws.</summary>
public sealed class Grounds(string content)
{
    readonly Dictionary<string, MapHeights?> known = [];

    /// <summary>The ground of a map; none where the content has no such map.</summary>
    public MapHeights? Of(string map)
    {
        if (!known.TryGetValue(map, out var heights))
            known[map] = heights = Read(Path.Combine(content, "assets", map + ".map"));
        return heights;
    }

    static MapHeights? Read(string file)
    {
        if (!File.Exists(file))
            return null;
        using var reader = new BinaryReader(File.OpenRead(file));
        return MapGround.Read(reader).Heights;
    }
}
