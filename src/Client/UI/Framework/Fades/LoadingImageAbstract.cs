using System.Collections;

/// <summary>Shows a picture that is downloaded from the resource server by its name. A picture that is replaced is destroyed.</summary>
public abstract class LoadingImageAbstract : Component
{
    const double Timeout = 30;
    const int Tries = 6;

    [Bound] RawImage _rawImage = null!;

    public string imageName { get; private set; } = "";

    /// <summary>Folder of the pictures below the address of the resource server.</summary>
    protected virtual string loadDirectoryName => "";

    public Texture? texture
    {
        get => _rawImage.Texture;
        set
        {
            if (!_rawImage.Exists())
                return;
            if (_rawImage.Texture != value)
                _rawImage.Texture?.Destroy();
            _rawImage.Texture = value;
            _rawImage.Enabled = value is not null;
        }
    }

    /// <summary>Loads and shows a picture. If another picture is still loading, it is replaced.</summary>
    public void LoadImage(string imageName)
    {
        StopAllTasks();
        StartTask(LoadImageInternal(imageName));
    }

    protected virtual IEnumerator LoadImageInternal(string imageName)
    {
        this.imageName = imageName;
        var address = ServerInfo.currentServerInfo?.ResourceServerXmlUrl;
        if (string.IsNullOrEmpty(imageName) || string.IsNullOrEmpty(address))
        {
            texture = null;
            yield break;
        }
        var parts = new[] { address.TrimEnd('/'), loadDirectoryName.Trim('/'), imageName };
        var url = string.Join('/', parts.Where(part => part.Length > 0));
        yield return WWWUtil.LoadWWW((string? error, byte[]? data) => texture = error is null ? UIUtil.ReadPNG(data) : null, url, null, null, Timeout, Tries);
    }

    protected override void OnDestroy() => texture = null;
}
