/// <summary>A background picture of the loading window, stored in its own file.</summary>
public sealed class LoadingImageElement
{
    public string sprite_name = "LoadingBackground";

    /// <summary>Vertical positions of the progress bars on the picture.</summary>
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
