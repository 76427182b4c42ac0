/// <summary>The map on which characters walk.</summary>
public static class FieldMap
{
    const string LowQuality = "_low";

    public static MapGround? ground { get; private set; }

    /// <summary>The point of the ground below or above a place; without a map the place itself, beyond its edge none.</summary>
    public static Vector3? OnGround(Vector3 place)
    {
        if (ground is not { } map)
            return place;
        return map.Heights.At(place.X, place.Z) is { } height ? place with { Y = height } : null;
    }

    /// <summary>Reads a map and makes it the one on which characters walk.</summary>
    internal static MapScene Open(string path)
    {
        using var reader = new BinaryReader(File.OpenRead(FileOf(path)));
        var map = MapScene.Read(reader);
        ground = map.Ground;
        return map;
    }

    public static void Close() => ground = null;

    static string FileOf(string path)
    {
        // Paths stand in tables that come from servers.
        if (Path.IsPathRooted(path) || path.Split('/', '\\').Contains(".."))
            throw new InvalidDataException($"'{path}' is no path of a map.");
        var file = Path.Combine(ProgramFiles.Folder, "../assets", path);
        return !File.Exists(file + ".map") && file.EndsWith(LowQuality, StringComparison.Ordinal) ? file[..^LowQuality.Length] + ".map" : file + ".map";
    }
}
