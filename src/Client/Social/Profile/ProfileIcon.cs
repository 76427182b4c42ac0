using System.Collections;

/// <summary>Shows the picture that players have given their character or their guild.</summary>
public class ProfileIcon : Component
{
    const double Timeout = 30;
    const int Tries = 2;

    const string playerFile = "/profile.png", guildFile = "/guild_icon.png", smallGuildFile = "/guild_overhead_icon.png";

    static readonly Dictionary<string, Texture> iconCache = [];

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

    public IEnumerator LoadPlayerIconImage(string? cdnDir, bool isForce) => Load(cdnDir, playerFile, isForce);

    /// <summary>The emblem as it is shown beside names.</summary>
    public IEnumerator LoadGuildSmallIconImage(string? cdnDir) => Load(cdnDir, smallGuildFile, isForce: false);

    public static void ClearGuildSmallIconCache(string cdnDir) => Forget(cdnDir + smallGuildFile);
    public static void ClearGuildIconCache(string cdnDir) => Forget(cdnDir + guildFile);

    /// <summary>Frees all pictures.</summary>
    public static void ClearCache()
    {
        foreach (var path in iconCache.Keys)
            Forget(path);
    }

    // Without a picture that of the template, which lies behind, is seen.
    IEnumerator Load(string? cdnDir, string file, bool isForce)
    {
        m_iconImage.Enabled = false;
        if (string.IsNullOrEmpty(cdnDir))
            yield break;
        var path = cdnDir + file;
        if (isForce || !iconCache.ContainsKey(path))
            yield return WWWUtil.LoadWWW((string? _, byte[]? data) =>
            {
                if (UIUtil.ReadPNG(data) is { } picture)
                    iconCache[path] = picture;
            }, MorvikSetting.Instance.UploadedImageCdnUrl + path, null, null, Timeout, Tries);
        if (m_iconImage.Exists() && iconCache.GetValueOrDefault(path) is { } loaded && loaded.Exists())
            (m_iconImage.Texture, m_iconImage.Enabled) = (loaded, true);
    }

    static void Forget(string path)
    {
        if (iconCache.Remove(path, out var picture))
            picture.Destroy();
    }
}
