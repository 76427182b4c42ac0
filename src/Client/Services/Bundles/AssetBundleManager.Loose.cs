// Reads assets from the build folder if there is no resource server, for example to preview a single window.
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
        if (!FileNames.StayInside(path))
            return null;
        var folder = Path.Combine(ProgramFiles.Folder, "../assets", Path.GetDirectoryName(path)!);
        return Directory.Exists(folder) ? Directory.GetFiles(folder, Path.GetFileName(path) + ".*").FirstOrDefault() : null;
    }
}
