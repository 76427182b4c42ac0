namespace Engine;

/// <summary>Lets the colours of tags be read on any ground. They are meant for a dark one.</summary>
public static class TagColor
{
    /// <summary>A text that is darker than this stands on a light ground.</summary>
    const float DarkText = 0.18f;

    /// <summary>The lightest that can be read there.</summary>
    const float LightestOnLight = 0.165f;

    const float Grey = 0.15f;

    static readonly Dictionary<uint, (Color OnDark, Color OnLight)> Shades = [];

    /// <summary>Says how a colour of tags looks in this game, on a dark ground and on a light one.</summary>
    public static void Define(uint tag, uint onDark, uint onLight) => Shades[Color.Rgb(tag).Packed] = (Color.Rgb(onDark), Color.Rgb(onLight));

    /// <summary>
    /// What a tag's colour becomes in a text that is otherwise of its own colour: the same hue, dark enough. White and grey
    /// turn into that colour.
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
