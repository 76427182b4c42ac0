using System.Collections;

namespace GachaDirection;

/// <summary>Plays films from separate files. The files stay on the device, so that a film starts at once the next time.</summary>
public sealed class MoviePlayer_CreateFromFile : MoviePlayerBase
{
    const int MostTries = 3, DownloadTries = 6;
    const double StallTime = 30, DownloadPause = 3;

    AssetBundle? movieBundle;

    static string Folder => Path.Combine(UserFolders.Downloads(UserFolders.Data), "Data");

    /// <summary>Loads a film. A file that is missing, damaged or outdated is downloaded again.</summary>
    public override IEnumerator Load(Action<bool> callback, string path)
    {
        Unload();
        var bundles = AssetBundleManager.instance;
        var file = Path.Combine(Folder, FileNames.Of(path));
        var sum = bundles.GetBundleInfo(path + AssetBundleManager.FileExtension).crc;
        for (var tries = 1; tries <= MostTries; tries++)
        {
            var read = BackgroundWork.Start(() => AssetBundleManager.Open(path, File.Exists(file) ? File.ReadAllBytes(file) : null, sum));
            yield return read;
            movieBundle = read.Result;
            if (movieBundle is not null || tries == MostTries)
                break;
            yield return Download(bundles.baseUrl + path + AssetBundleManager.FileExtension, file);
        }
        EngineObject? movie = null;
        if (movieBundle is not null)
            yield return movieBundle.GetMainAssetAsync(path, asset => movie = asset);
        if (movie is StoredObject stored)
            yield return Take(stored.Create(Object));
        callback(movie is StoredObject);
    }

    public override void Unload()
    {
        base.Unload();
        movieBundle?.Unload();
        movieBundle = null;
    }

    static IEnumerator Download(string url, string file)
    {
        for (var tries = 1; tries <= DownloadTries; tries++)
        {
            using var request = HttpRequest.Get(url);
            request.Timeout = StallTime;
            yield return request.Send();
            if (request.Error is null)
            {
                Keep(file, request.Data);
                yield break;
            }
            if (request.Status == 404)
                yield break;
            yield return new RealSeconds(DownloadPause);
        }
    }

    static void Keep(string file, byte[] bytes)
    {
        try
        {
            Directory.CreateDirectory(Folder);
            SafeFile.Write(file, bytes);
            BundleCache.Count(bytes.Length);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warning("movie", $"{file} could not be kept: {e.Message}");
        }
    }
}
