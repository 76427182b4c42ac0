using System.Collections;

/// <summary>Shows the picture that players have given their character.</summary>
public class ProfileIcon : Component
{
    const double Timeout = 30;
    const int Tries = 2;

    static readonly Dictionary<string, Texture> profileIconCache = [];

    [Bound] RawImage m_iconImage = null!;

    public RawImage iconImage => m_iconImage;

    /// <summary>Asks first where a player's pictures lie.</summary>
    public IEnumerator LoadPlayerIconImage(int playerNo, bool isForce)
    {
        string? folder = null;
        yield return CommonApi.GetCharacterUploadPath(reply => folder = reply.cdn_path, playerNo);
        if (this.Exists())
            yield return LoadPlayerIconImage(folder, isForce);
    }

    /// <summary>Without a picture that of the template, which lies behind, is seen.</summary>
    public IEnumerator LoadPlayerIconImage(string? cdnDir, bool isForce)
    {
        m_iconImage.Enabled = false;
        if (string.IsNullOrEmpty(cdnDir))
            yield break;
        var path = cdnDir + "/profile.png";
        if (isForce || !profileIconCache.ContainsKey(path))
            yield return WWWUtil.LoadWWW((string? _, byte[]? data) =>
            {
                if (UIUtil.ReadPNG(data) is { } picture)
                    profileIconCache[path] = picture;
            }, MorvikSetting.Instance.UploadedImageCdnUrl + path, null, null, Timeout, Tries);
        if (m_iconImage.Exists() && profileIconCache.GetValueOrDefault(path) is { } loaded && loaded.Exists())
            (m_iconImage.Texture, m_iconImage.Enabled) = (loaded, true);
    }

    /// <summary>Frees all pictures.</summary>
    public static void ClearCache()
    {
        foreach (var picture in profileIconCache.Values)
            picture.Destroy();
        profileIconCache.Clear();
    }
}
