// Without a server, as when a single window is looked at, things are taken from where the build left them.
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
        var root = Path.GetFullPath(Path.Combine(ProgramFiles.Folder, "../assets"));
        var file = Path.GetFullPath(Path.Combine(root, path));
        // Paths stand in tables that come from servers.
        return file.StartsWith(root + Path.DirectorySeparatorChar, StringComparison.Ordinal) && Directory.Exists(Path.GetDirectoryName(file))
            ? Directory.GetFiles(Path.GetDirectoryName(file)!, Path.GetFileName(file) + ".*").FirstOrDefault()
            : null;
    }
}
