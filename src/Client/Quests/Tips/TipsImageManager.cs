using System.Collections;

/// <summary>Loads the pictures of tips. Each picture is downloaded once per quality setting, and then stored on the device.</summary>
public static class TipsImageManager
{
    static string Folder => Path.Combine(UserFolders.Downloads(UserFolders.Data), "TipsImage");

    /// <summary>Passes the picture to the callback; null if there is none.</summary>
    public static IEnumerator LoadImage(Action<Texture?> dst, string resource_path)
    {
        if (resource_path.Length == 0)
        {
            dst(null);
            yield break;
        }
        var graphics = SceneManager.inst.graphicConfig;
        var file = Path.Combine(Folder, FileNames.Of(resource_path) + graphics.LowImageSuffix);
        // Read the file immediately instead of in the background. There are few frames while a map loads, so the picture would otherwise
        // appear long after its text.
        var picture = File.Exists(file) ? Picture.Read(File.ReadAllBytes(file), resource_path) : null;
        if (picture is null)
        {
            using var request = HttpRequest.Get(ServerInfo.currentServerInfo?.ResourceServerUrl + resource_path);
            request.MostBytes = LoadingImageData.LargestPicture;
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

    /// <summary>Scales a downloaded picture down to the size for the current quality setting, and stores it.</summary>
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
            Directory.CreateDirectory(Folder);
            SafeFile.Write(file, data);
            BundleCache.Count(data.Length);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warning("tips", $"{file} was not kept: {e.Message}");
        }
        return picture;
    }
}
