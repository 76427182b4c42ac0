namespace Engine;

/// <summary>A font family, with the fonts that replace it for missing letters.</summary>
public sealed class Font(string family, Font? wholeFallback = null, float fallbackScale = 1, bool alwaysBold = false)
{
    FontFace? _regular, _bold;

    /// <summary>Name of the font family on the system.</summary>
    public string Family { get; } = family;

    /// <summary>
    /// Font that replaces this one for a whole text as soon as a single letter is missing. If null, only the missing letters come from
    /// other fonts.
    /// </summary>
    internal Font? WholeFallback { get; } = wholeFallback;

    /// <summary>Factor for the size of the replacement font, so that both fonts look equally large.</summary>
    internal float FallbackScale { get; } = fallbackScale;

    /// <summary>Whether the font is always used in bold.</summary>
    internal bool IsAlwaysBold { get; } = alwaysBold;

    internal FontFace Face(bool bold) =>
        bold ? _bold ??= Fonts.Open(this, bold: true) : _regular ??= Fonts.Open(this, bold: false);
}
