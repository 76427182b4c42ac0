// Without a server, for example to look at a single window, assets are read from the folder where the build has put them.
public sealed partial class AssetBundleManager
{
    static EngineObject? ReadLoose(string path)
    {
        if (LooseFile(path) is not { } file)
            return null;
        try
        {
            return AssetBundle.Load(Path.GetFileNameWithoutExtension(file), Path.GetExtension(file), File.ReadAllBytes(file));
        }
        catch (Exception e) when (e is IOException or InvalidDataException)
        {
            Log.Error("bundles", $"'{path}' cannot be read", e);
            return null;
        }
    }

    static string? LooseFile(string path)
    {
        // Paths are checked because they come from tables, which servers can change.
        if (Path.IsPathRooted(path) || path.Split('/', '\\').Contains(".."))
            return null;
        var folder = Path.Combine(ProgramFiles.Folder, "../assets", Path.GetDirectoryName(path)!);
        return Directory.Exists(folder) ? Directory.GetFiles(folder, Path.GetFileName(path) + ".*").FirstOrDefault() : null;
    }
}
