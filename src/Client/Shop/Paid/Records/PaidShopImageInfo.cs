/// <summary>A requested picture of the shop.</summary>
public sealed class PaidShopImageInfo
{
    public enum ImageType { Category, Banner, Icon }

    public Texture? texture;

    /// <summary>Path of the picture in the folder of its kind.</summary>
    public string path = "";
    public ImageType type;

    /// <summary>Number of places that show the picture.</summary>
    public int refCount;

    /// <summary>Called with the picture, or with null if it could not be loaded.</summary>
    public GameEvent<Texture?> onLoadFinish { get; } = new();
}
