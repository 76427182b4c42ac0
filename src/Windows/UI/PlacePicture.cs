/// <summary>Photograph of a map, shown before players go there.</summary>
public sealed class PlacePicture : RawImage
{
    /// <summary>Folder of the photographs among the program's pictures. Each has the name of its map.</summary>
    public const string Folder = "places/";

    // Picture of some island, for maps without a photograph.
    const string Somewhere = Folder + "somewhere";

    public void Show(int fieldNo) => Texture = Picture.Find(PathOf(fieldNo)) ?? Picture.Find(Somewhere);

    public static string PathOf(int fieldNo) => Folder + GlobalResources.instance.fieldData.Find(fieldNo)?.landscape.Split('/')[^1];
}
