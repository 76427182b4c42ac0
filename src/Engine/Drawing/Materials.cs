namespace Engine;

/// <summary>
/// Creates materials from a text that names a shader and a sprite or image file. Equal texts share one material, so that their surfaces can
/// be drawn together.
/// </summary>
public static class Materials
{
    static readonly Dictionary<string, Material> Known = [];

    /// <summary>
    /// Returns the material for a text such as "Effect Add:effect/glow". If the image is missing, the material is returned without it, and
    /// the error text says what is missing.
    /// </summary>
    public static Material? Find(string text, out string error)
    {
        error = "";
        if (Known.TryGetValue(text, out var known))
            return known;
        var (shader, picture) = text.Split(':') is [var first, var second] ? (first, second) : (text, "");
        if (Shaders.Find(shader) is null)
        {
            error = $"There is no shader '{shader}'.";
            return null;
        }
        var material = new Material(shader) { Name = text };
        if (picture.Length > 0 && !Show(material, picture))
        {
            error = $"There is no picture '{picture}'.";
            return material;
        }
        return Known[text] = material;
    }

    static bool Show(Material material, string picture)
    {
        if (picture.Split('/') is [var atlas, var name] && Sprites.Has(atlas, name))
        {
            var sprite = Sprites.Get(atlas, name);
            material.SetTexture("_MainTex", sprite.Texture);
            material.SetPlacement("_MainTex", new(sprite.Uv.Width, sprite.Uv.Height), new(sprite.Uv.X, sprite.Uv.Y));
            return true;
        }
        if (ProgramFiles.Read(picture) is not { } file || Picture.Read(file, picture) is not { } texture)
            return false;
        texture.HasSmallerCopies = true;
        texture.IsFinished = true;
        material.SetTexture(material.Kind!.Has("_HoleTex") ? "_HoleTex" : "_MainTex", texture);
        return true;
    }

    /// <summary>Removes all materials from the cache, for example when their images have changed.</summary>
    public static void Clear() => Known.Clear();
}
