using System.Collections;

/// <summary>
/// Background pictures of the loading window. They are listed in the regional settings. Each is downloaded once, and deleted when it is no
/// longer listed.
/// </summary>
public sealed class LoadingImageData
{
    const string FolderName = "LoadingImage";

    /// <summary>Greatest accepted number of pictures. Without this limit and the next one, a server could fill the player's disk.</summary>
    const int MostPictures = 60;

    /// <summary>Greatest accepted size in bytes of a picture that is shown while the game loads, and then kept.</summary>
    public const int LargestPicture = 16 << 20;

    readonly List<LoadingImageElement> m_elements = [];

    public IReadOnlyList<LoadingImageElement> elements => m_elements;

    public IEnumerator Create(IReadOnlyList<MorvikSetting.ImageUrlData>? image_urls)
    {
        if (image_urls is not { Count: > 0 })
            yield break;
        var folder = Path.Combine(UserFolders.Downloads(UserFolders.Data), FolderName);
        m_elements.Clear();
        var addresses = new List<string>();
        foreach (var image in image_urls.Take(MostPictures))
        {
            if (!Uri.TryCreate(image.ImgUrl, UriKind.Absolute, out var address))
                continue;
            var file = Path.Combine(folder, FileNames.Of(Uri.UnescapeDataString(address.AbsolutePath)));
            addresses.Add(image.ImgUrl);
            m_elements.Add(new() { main_progress_y = image.mainProgressY, sub_progress_y = image.subProgressY, file_path = file });
        }
        var wanted = m_elements.ToArray();
        try
        {
            Directory.CreateDirectory(folder);
            foreach (var file in Directory.GetFiles(folder).Except(wanted.Select(element => element.file_path)))
                File.Delete(file);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warning("ui", $"The loading pictures in {folder} cannot be changed: {e.Message}");
        }
        for (var i = wanted.Length - 1; i >= 0; i--)
        {
            if (!wanted[i].ExistsFile())
                yield return Download(addresses[i], wanted[i].file_path);
        }
    }

    public LoadingImageElement? GetRandomLoadingImage()
    {
        while (m_elements.Count > 0)
        {
            var at = GameRandom.Range(0, m_elements.Count);
            if (m_elements[at].ExistsFile())
                return m_elements[at];
            m_elements.RemoveAt(at);
        }
        return null;
    }

    public void Dispose() => m_elements.Clear();

    // Downloads a picture. If it is invalid or cannot be stored, the download is repeated when the game is started again.
    static IEnumerator Download(string url, string file)
    {
        using var request = HttpRequest.Get(url);
        request.MostBytes = LargestPicture;
        yield return request.Send();
        if (request.Error is not null || !Picture.IsPicture(request.Data))
        {
            Log.Warning("ui", $"The loading picture {url} cannot be had: {request.Error ?? "it is no picture"}.");
            yield break;
        }
        try
        {
            SafeFile.Write(file, request.Data);
            BundleCache.Count(request.Data.Length);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warning("ui", $"{file} was not kept: {e.Message}");
        }
    }
}
