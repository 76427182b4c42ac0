namespace Engine;

/// <summary>
/// Adapts the colours of tags to the background. They are chosen for a dark one, and would be hard to read on a light one.
/// </summary>
public static class TagColor
{
    /// <summary>Brightness of a text below which its background must be light.</summary>
    const float DarkText = 0.18f;

    /// <summary>Greatest brightness of letters that are readable on a light background.</summary>
    const float LightestOnLight = 0.165f;

    const float Grey = 0.15f;

    static readonly Dictionary<uint, (Color OnDark, Color OnLight)> Shades = [];

    /// <summary>Sets how this game shows a tag's colour, on a dark and on a light background.</summary>
    public static void Define(uint tag, uint onDark, uint onLight) => Shades[Color.Rgb(tag).Packed] = (Color.Rgb(onDark), Color.Rgb(onLight));

    /// <summary>
    /// Readable colour for a tag within a text of another colour. On a light background it is a darker shade, and white and grey become the
    /// text's own colour.
    /// </summary>
    public static Color In(Color text, Color tag)
    {
        var isOnDark = Luminance(text) > DarkText;
        if (Shades.TryGetValue(tag.WithAlpha(1).Packed, out var shade))
            return (isOnDark ? shade.OnDark : shade.OnLight).WithAlpha(tag.A);
        var light = Luminance(tag);
        if (light <= LightestOnLight || isOnDark)
            return tag;
        if (Math.Max(tag.R, Math.Max(tag.G, tag.B)) - Math.Min(tag.R, Math.Min(tag.G, tag.B)) < Grey)
            return text.WithAlpha(tag.A);
        var share = MathF.Pow(LightestOnLight / light, 1 / 2.2f);
        return new(tag.R * share, tag.G * share, tag.B * share, tag.A);
    }

    static float Luminance(Color color) => 0.2126f * MathF.Pow(color.R, 2.2f) + 0.7152f * MathF.Pow(color.G, 2.2f) + 0.0722f * MathF.Pow(color.B, 2.2f);
}
