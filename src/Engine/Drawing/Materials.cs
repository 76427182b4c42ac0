namespace Engine;

/// <summary>
/// Materials that are written as a text: a shader, then a sprite or a picture that comes with the program. What looks alike shares
/// one, and is drawn together.
/// </summary>
public static class Materials
{
    static readonly Dictionary<string, Material> Known = [];

    /// <summary>The material of a text such as "Effect Add:effect/glow"; an error text says what is missing. It can do without its picture.</summary>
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

    /// <summary>Forgets them, because the pictures may be others.</summary>
    public static void Clear() => Known.Clear();
}
