using System.Collections;

/// <summary>Fetches the pictures of tips, each only once for this device and each quality.</summary>
public static class TipsImageManager
{
    static string Folder => Directory.CreateDirectory(Path.Combine(UserFolders.Data, "TipsImage")).FullName;

    /// <summary>Calls back with the picture, or with none.</summary>
    public static IEnumerator LoadImage(Action<Texture?> dst, string resource_path)
    {
        if (resource_path.Length == 0)
        {
            dst(null);
            yield break;
        }
        // Only the last part counts: the path comes from a table.
        var graphics = SceneManager.inst.graphicConfig;
        var file = Path.Combine(Folder, Path.GetFileName(resource_path) + graphics.LowImageSuffix);
        // While a field loads frames are rare: work beside them would bring the picture long after its text.
        var picture = File.Exists(file) ? Picture.Read(File.ReadAllBytes(file), resource_path) : null;
        if (picture is null)
        {
            using var request = HttpRequest.Get(ServerInfo.currentServerInfo?.ResourceServerUrl + resource_path);
            yield return request.Send();
            var data = request.Data;
            if (request.Error is null)
            {
                var fetched = BackgroundWork.Start(() => Keep(data, file, graphics));
                yield return fetched;
                picture = fetched.Result;
            }
        }
        picture?.IsFinished = true;
        dst(picture);
    }

    /// <summary>Makes a new picture as small as the settings want it, once for all times.</summary>
    static Texture? Keep(byte[] data, string file, GraphicConfig graphics)
    {
        var picture = Picture.Read(data, Path.GetFileName(file));
        if (picture is null)
            return null;
        var width = graphics.GetImageSize(picture.Width);
        var height = graphics.GetImageSize(picture.Height);
        if (width != picture.Width || height != picture.Height)
        {
            picture.Resample(width, height);
            data = Picture.Write(picture);
        }
        try
        {
            SafeFile.Write(file, data);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warning("tips", $"{file} was not kept: {e.Message}");
        }
        return picture;
    }
}
