/// <summary>A picture of the shop that somebody asked for.</summary>
public sealed class PaidShopImageInfo
{
    public enum ImageType { Category, Banner, Icon }

    public Texture? texture;

    /// <summary>Where it lies in the folder of its kind.</summary>
    public string path = "";
    public ImageType type;

    /// <summary>How many show it.</summary>
    public int refCount;

    /// <summary>Brings it, or none when it could not be had.</summary>
    public GameEvent<Texture?> onLoadFinish { get; } = new();
}
