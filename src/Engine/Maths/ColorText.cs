/*
 * Turns a text into a colour in one of two ways: what follows a '#' is read as a single
 * hexadecimal number and split by its digit count, and anything else is looked up in a table of
 * names, ignoring case.
 */
using System.Globalization;

namespace Engine;

/// <summary>Converts texts to colours. A text can be "#RGB", "#RGBA", "#RRGGBB", "#RRGGBBAA" or a name.</summary>
public static class ColorText
{
    static readonly Dictionary<string, uint> Names = new(StringComparer.OrdinalIgnoreCase)
    {
        ["aqua"] = 0x00FFFF, ["black"] = 0x000000, ["blue"] = 0x0000FF, ["brown"] = 0xA52A2A, ["cyan"] = 0x00FFFF,
        ["darkblue"] = 0x0000A0, ["fuchsia"] = 0xFF00FF, ["gray"] = 0x808080, ["green"] = 0x008000, ["grey"] = 0x808080,
        ["lightblue"] = 0xADD8E6, ["lime"] = 0x00FF00, ["magenta"] = 0xFF00FF, ["maroon"] = 0x800000, ["navy"] = 0x000080,
        ["olive"] = 0x808000, ["orange"] = 0xFFA500, ["purple"] = 0x800080, ["red"] = 0xFF0000, ["silver"] = 0xC0C0C0,
        ["teal"] = 0x008080, ["white"] = 0xFFFFFF, ["yellow"] = 0xFFFF00,
    };

    /// <summary>
    /// Finds names by span without creating a string. It must stay below Names, because static
    /// fields are initialised in textual order.
    /// </summary>
    static readonly Dictionary<string, uint>.AlternateLookup<ReadOnlySpan<char>> ByName = Names.GetAlternateLookup<ReadOnlySpan<char>>();

    /// <summary>Parses a colour. If the text is not valid, returns false and the colour white.</summary>
    public static bool TryParse(ReadOnlySpan<char> text, out Color color)
    {
        color = Color.White;
        if (text is ['#', .. var digits])
        {
            // Eight digits just fill a uint. The style admits no sign, space or "0x".
            if (digits.Length is not (3 or 4 or 6 or 8) || !uint.TryParse(digits, NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out var value))
                return false;
            // Dividing one digit by 15 equals doubling it: 8 gives 8/15, the same as 0x88/255. In
            // "#FF000080", the shift leaves 0xFF0000 and the last byte gives alpha 128/255.
            color = digits.Length switch
            {
                3 => new((value >> 8 & 15) / 15f, (value >> 4 & 15) / 15f, (value & 15) / 15f),
                4 => new((value >> 12 & 15) / 15f, (value >> 8 & 15) / 15f, (value >> 4 & 15) / 15f, (value & 15) / 15f),
                6 => Color.Rgb(value),
                _ => Color.Rgb(value >> 8, (value & 255) / 255f),
            };
            return true;
        }
        // Empty text also ends here and fails.
        if (!ByName.TryGetValue(text, out var rgb))
            return false;
        color = Color.Rgb(rgb);
        return true;
    }
}
