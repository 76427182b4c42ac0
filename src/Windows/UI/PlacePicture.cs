/// <summary>What it looks like behind a door.</summary>
public sealed class PlacePicture : RawImage
{
    /// <summary>Among the program's pictures, by the names of maps.</summary>
    public const string Folder = "places/";

    // Maps of which nobody has taken a picture are islands all the same.
    const string Somewhere = Folder + "somewhere";

    public void Show(int fieldNo) => Texture = Picture.Find(PathOf(fieldNo)) ?? Picture.Find(Somewhere);

    public static string PathOf(int fieldNo) => Folder + GlobalResources.instance.fieldData.Find(fieldNo)?.landscape.Split('/')[^1];
}
