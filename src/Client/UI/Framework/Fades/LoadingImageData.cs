using System.Collections;

/// <summary>
/// Background pictures of the loading window. They are listed in the regional settings. Each is downloaded once, and deleted when it is no
/// longer listed.
/// </summary>
public sealed class LoadingImageData
{
    const string FolderName = "LoadingImage";

    readonly List<LoadingImageElement> m_elements = [];

    public IReadOnlyList<LoadingImageElement> elements => m_elements;

    public IEnumerator Create(IReadOnlyList<MorvikSetting.ImageUrlData>? image_urls)
    {
        if (image_urls is not { Count: > 0 })
            yield break;
        var folder = Directory.CreateDirectory(Path.Combine(UserFolders.Data, FolderName)).FullName;
        m_elements.Clear();
        var addresses = new List<string>();
        foreach (var image in image_urls)
        {
            if (FileNameOf(image.ImgUrl) is not { Length: > 0 } name)
                continue;
            addresses.Add(image.ImgUrl!);
            m_elements.Add(new() { main_progress_y = image.mainProgressY, sub_progress_y = image.subProgressY, file_path = Path.Combine(folder, name) });
        }
        var wanted = m_elements.ToArray();
        foreach (var file in Directory.GetFiles(folder).Except(wanted.Select(element => element.file_path)))
            File.Delete(file);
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

    // Downloads a picture. Invalid data is not stored, so the download is repeated when the game is started again.
    static IEnumerator Download(string url, string file)
    {
        using var request = HttpRequest.Get(url).Send();
        yield return request;
        if (request.Error is null && Picture.IsPicture(request.Data))
            SafeFile.Write(file, request.Data);
        else
            Log.Warning("ui", $"The loading picture {url} cannot be had: {request.Error ?? "it is no picture"}.");
    }

    // Returns the file name for an address. Only the last part of the address is used, and it must not lead to another folder, because the
    // address comes from the server.
    static string? FileNameOf(string? url)
    {
        if (!Uri.TryCreate(url, UriKind.Absolute, out var address))
            return null;
        var name = Path.GetFileName(Uri.UnescapeDataString(address.AbsolutePath).Replace('\\', '/'));
        return name.Trim('.').Length == 0 ? null : string.Join('_', name.Split(Path.GetInvalidFileNameChars()));
    }
}
