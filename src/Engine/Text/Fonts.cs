using SkiaSharp;

namespace Engine;

/// <summary>The game's own fonts and those of the system, found by family and by character.</summary>
public static class Fonts
{
    static readonly List<FontFace> Faces = [];
    static readonly Dictionary<(string Family, bool Bold), FontFace?> Families = [];
    static readonly Dictionary<(int Character, bool Bold), FontFace?> Rest = [];
    static string _language = "en";

    /// <summary>Font for ordinary text. Characters that it lacks come from other fonts.</summary>
    public static readonly Font Body = new("Noto Sans");

    /// <summary>Font for titles. It only has Western European letters.</summary>
    public static readonly Font Title = new("Averia Serif GWF", Body, fallbackScale: 0.92f, alwaysBold: true);

    /// <summary>Raised when the available fonts have changed, so that all texts need a new layout.</summary>
    internal static event Action? Changed;

    /// <summary>Language of the interface, such as "ja" or "zh-Hant". It decides how Chinese characters look.</summary>
    public static string Language
    {
        get => _language;
        set
        {
            if (_language == value)
                return;
            _language = value;
            Changed?.Invoke();
        }
    }

    internal static FontFace Get(byte number) => Faces[number];

    internal static FontFace Open(Font font, bool bold)
    {
        if (Find(font.Family, bold) is { } face)
            return face;
        Log.Warning("text", $"The font '{font.Family}' is not installed; another one stands in.");
        return Add(SKTypeface.FromFamilyName(null, Style(bold)));
    }

    /// <summary>Returns a font face for a character that the text's own font lacks; null if there is none.</summary>
    internal static FontFace? For(int character, bool bold)
    {
        if (FamilyOf(character) is { } family && Find(family, bold) is { } face && face.Has(character))
            return face;
        if (Rest.TryGetValue((character, bold), out var known))
            return known;
        var match = SKFontManager.Default.MatchCharacter(Body.Family, Style(bold), [Language], character);
        return Rest[(character, bold)] = match is null ? null : Add(match);
    }

    static FontFace? Find(string family, bool bold)
    {
        if (Families.TryGetValue((family, bold), out var known))
            return known;
        using var own = typeof(Fonts).Assembly.GetManifestResourceStream($"{family}{(bold ? " Bold" : "")}.ttf");
        var match = own is null ? SKFontManager.Default.MatchFamily(family, Style(bold)) : SKTypeface.FromData(SKData.Create(own));
        return Families[(family, bold)] = match?.FamilyName == family ? Add(match) : null;
    }

    static FontFace Add(SKTypeface typeface)
    {
        foreach (var face in Faces)
        {
            if (face.Typeface.FamilyName == typeface.FamilyName && face.Typeface.FontWeight == typeface.FontWeight)
                return face;
        }
        if (Faces.Count > byte.MaxValue)
            return Faces[0];
        var added = new FontFace(typeface, (byte)Faces.Count);
        Faces.Add(added);
        return added;
    }

    static SKFontStyle Style(bool bold) => bold ? SKFontStyle.Bold : SKFontStyle.Normal;

    static string? FamilyOf(int character) => character switch
    {
        >= 0x0590 and < 0x0600 => "Noto Sans Hebrew",
        >= 0x0600 and < 0x0780 or >= 0xFB50 and < 0xFE00 or >= 0xFE70 and < 0xFF00 => "Noto Sans Arabic",
        >= 0x0900 and < 0x0980 or >= 0xA8E0 and < 0xA900 => "Noto Sans Devanagari",
        >= 0x0980 and < 0x0A00 => "Noto Sans Bengali",
        >= 0x0E00 and < 0x0E80 => "Noto Sans Thai",
        >= 0x1100 and < 0x1200 or >= 0xA960 and < 0xA980 or >= 0xAC00 and < 0xD800 => "Noto Sans CJK KR",
        >= 0x2E80 and < 0xA4D0 or >= 0xF900 and < 0xFB00 or >= 0xFE10 and < 0xFE70 or >= 0xFF00 and < 0xFFF0 or >= 0x20000 and < 0x40000 =>
            Language switch
            {
                "ko" => "Noto Sans CJK KR",
                "zh" or "zh-Hans" => "Noto Sans CJK SC",
                "zh-Hant" => "Noto Sans CJK TC",
                _ => "Noto Sans CJK JP",
            },
        _ => null,
    };
}
