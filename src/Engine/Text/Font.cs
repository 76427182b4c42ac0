namespace Engine;

/// <summary>A family of faces as texts name it.</summary>
public sealed class Font(string family, Font? wholeFallback = null, float fallbackScale = 1, bool alwaysBold = false)
{
    FontFace? _regular, _bold;

    /// <summary>The name by which the system knows it.</summary>
    public string Family { get; } = family;

    /// <summary>Takes over a whole text as soon as this font lacks one letter of it; none mixes in other faces letter by letter.</summary>
    internal Font? WholeFallback { get; } = wholeFallback;

    /// <summary>Size of the whole fall-back, so that both look equally large.</summary>
    internal float FallbackScale { get; } = fallbackScale;

    /// <summary>Whether it is used in its bold face only.</summary>
    internal bool IsAlwaysBold { get; } = alwaysBold;

    internal FontFace Face(bool bold) =>
        bold ? _bold ??= Fonts.Open(this, bold: true) : _regular ??= Fonts.Open(this, bold: false);
}
