namespace Engine;

/// <summary>
/// Adapts the colours in text tags to the background. They were chosen for dark backgrounds, and would be hard to read on light ones.
/// </summary>
public static class TagColor
{
    /// <summary>Brightness of a text's colour below which its background must be light.</summary>
    const float DarkText = 0.18f;

    /// <summary>Greatest brightness at which letters are readable on a light background.</summary>
    const float LightestOnLight = 0.165f;

    const float Grey = 0.15f;

    static readonly Dictionary<uint, (Color OnDark, Color OnLight)> Shades = [];

    /// <summary>Defines how a colour in tags is shown on dark and on light backgrounds.</summary>
    public static void Define(uint tag, uint onDark, uint onLight) => Shades[Color.Rgb(tag).Packed] = (Color.Rgb(onDark), Color.Rgb(onLight));

    /// <summary>
    /// Returns a readable version of a tag's colour, within a text of another colour. On a light background it is a darker shade; white and
    /// grey are replaced by the text's own colour.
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
