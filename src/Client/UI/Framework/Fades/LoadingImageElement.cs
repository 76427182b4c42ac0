/// <summary>One picture behind the loading window, kept in a file of its own.</summary>
public sealed class LoadingImageElement
{
    public string sprite_name = "LoadingBackground";

    /// <summary>Where the progress bars lie over the picture.</summary>
    public float main_progress_y, sub_progress_y;

    public string file_path = "";

    public bool ExistsFile() => File.Exists(file_path);

    public Texture? LoadTexture()
    {
        if (!ExistsFile() || Picture.Read(File.ReadAllBytes(file_path), file_path) is not { } texture)
            return null;
        texture.HasSmallerCopies = true;
        texture.IsFinished = true;
        return texture;
    }
}
