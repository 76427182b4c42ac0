using System.Collections;

namespace Morvik;

/// <summary>Lets players make an icon from one of their own pictures.</summary>
public static class ImageUtil
{
    const string Kinds = "png;jpg;jpeg;webp";

    /// <summary>
    /// Lets the player choose a picture and a round part of it. Calls back with that part, or with null if the player cancels.
    /// </summary>
    public static IEnumerator GalleryImageCrop(int width, int height, Action<Texture?> callback)
    {
        Texture? picture = null;
        // Extends the connection's time limit, because the game sends nothing while the player looks through pictures.
        CommonApi.SetServerSessionTimeOut(GlobalResources.instance.constData.gallerySelectTime);
        try
        {
            yield return GallerySelectImage(chosen => picture = chosen);
            if (picture is { } whole)
            {
                yield return CropTexture(width, height, whole, part => picture = part);
                whole.Destroy();
            }
        }
        finally
        {
            CommonApi.SetServerSessionTimeOut(0);
        }
        callback(picture);
    }

    public static IEnumerator GallerySelectImage(Action<Texture?> callback)
    {
        var isAnswered = false;
        var path = default(string);
        Device.Main.ChooseFile("PNG, JPEG, WebP", Kinds, chosen => (isAnswered, path) = (true, chosen));
        yield return new Until(() => isAnswered);
        var picture = string.IsNullOrEmpty(path) ? null : Load(path);
        if (picture is null && !string.IsNullOrEmpty(path))
            yield return OkDialog.Tell(StringTable.TableData.ProfileUI29, StringTable.NoPictureFile);
        callback(picture);
    }

    /// <summary>
    /// Lets the player choose a round part of a picture. Calls back with a copy in the given size, or with null if the player cancels.
    /// </summary>
    public static IEnumerator CropTexture(int width, int height, Texture source, Action<Texture?> callback)
    {
        Texture? part = null;
        yield return ImageCropDialog.Create(chosen => part = chosen, source);
        if (part is not null)
            UIUtil.ResizeTexture(part, width, height);
        callback(part);
    }

    static Texture? Load(string path)
    {
        try
        {
            var picture = Picture.ReadPhoto(File.ReadAllBytes(path));
            if (picture is null)
                Log.Warning("pictures", $"{path} is no picture, or too large for one.");
            else
                picture.HasSmallerCopies = true;
            return picture;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warning("pictures", $"{path} cannot be read: {e.Message}");
            return null;
        }
    }
}
