using System.Collections;

/// <summary>Loads the pictures of tips. Each is downloaded only once for each quality and then stored on the device.</summary>
public static class TipsImageManager
{
    static string Folder => Directory.CreateDirectory(Path.Combine(UserFolders.Data, "TipsImage")).FullName;

    /// <summary>Calls back with the picture, or with null if there is none.</summary>
    public static IEnumerator LoadImage(Action<Texture?> dst, string resource_path)
    {
        if (resource_path.Length == 0)
        {
            dst(null);
            yield break;
        }
        // Only the file name of the path is used, since a path from a table could leave the folder.
        var graphics = SceneManager.inst.graphicConfig;
        var file = Path.Combine(Folder, Path.GetFileName(resource_path) + graphics.LowImageSuffix);
        // The file is read at once, not in the background: while a field loads there are few frames, so the picture would appear long after
        // its text.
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

    /// <summary>Reduces a new picture to the size that the settings allow, and stores it.</summary>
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
