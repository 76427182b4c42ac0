/// <summary>A picture of the shop that was requested for display.</summary>
public sealed class PaidShopImageInfo
{
    public enum ImageType { Category, Banner, Icon }

    public Texture? texture;

    /// <summary>Path of the picture, relative to the folder for its type.</summary>
    public string path = "";
    public ImageType type;

    /// <summary>Number of user interface elements that currently show the picture.</summary>
    public int refCount;

    /// <summary>Called with the picture, or with null if it could not be loaded.</summary>
    public GameEvent<Texture?> onLoadFinish { get; } = new();
}
