using System.Collections;

namespace Morvik;

/// <summary>Lets the player make an icon from a picture of its own.</summary>
public static class ImageUtil
{
    const string Kinds = "png;jpg;jpeg;webp";

    /// <summary>Calls back with the round part of a picture that the player has chosen, or with none.</summary>
    public static IEnumerator GalleryImageCrop(int width, int height, Action<Texture?> callback)
    {
        Texture? picture = null;
        // A player who looks through pictures is silent for a while.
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

    /// <summary>Lets the player choose a round part of a picture; calls back with a copy of the given size, or with none.</summary>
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
