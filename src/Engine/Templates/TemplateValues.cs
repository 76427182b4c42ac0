/*
 * Turns a text into an object of the requested type, or into an error text. Parse checks the type
 * step by step: strings, sprites, fonts and the like are decided by their own helper or lookup,
 * while enums, bools and colours that do not match fall through to the numbers at the end. Callers
 * must judge success by the error text and not by the result, because an empty sprite text gives
 * null without an error, and an unknown text key gives an error together with a string.
 */
using System.Globalization;

namespace Engine;

/// <summary>Converts the texts in templates to values of fields.</summary>
static class TemplateValues
{
    public static bool TryGetNumbers(string text, out float[] numbers)
    {
        // The comma separates numbers and is no decimal sign, so "1,5" gives 1 and 5, while "1.5"
        // is one number on every system because of the invariant culture.
        var parts = text.Split([' ', ','], StringSplitOptions.RemoveEmptyEntries);
        numbers = new float[parts.Length];
        for (var i = 0; i < parts.Length; i++)
        {
            if (!float.TryParse(parts[i], NumberStyles.Float, CultureInfo.InvariantCulture, out numbers[i]))
                return false;
        }
        // A text that is empty or holds only separators counts as no numbers. The array is only
        // complete when the result is true.
        return numbers.Length > 0;
    }

    /// <summary>Converts a text to a value of this type. If that is not possible, the error text says what is wrong.</summary>
    public static object? Parse(string text, Type type, Theme theme, out string error)
    {
        error = "";
        // A nullable type is parsed as the type inside it, so float? follows the same path as
        // float.
        type = Nullable.GetUnderlyingType(type) ?? type;
        if (type == typeof(string))
            return TextOf(text, out error);
        // Enum.TryParse combines names that are separated by commas, so "A B" becomes "A,B" and
        // sets both flags.
        if (type.IsEnum && Enum.TryParse(type, text.Replace(' ', ','), ignoreCase: true, out var choice))
            return choice;
        if (type == typeof(bool) && bool.TryParse(text, out var yes))
            return yes;
        if (type == typeof(Color) && theme.TryGetColor(text, out var color))
            return color;
        if (type == typeof(Sprite))
            return SpriteOf(text, out error);
        if (type == typeof(Texture))
            return PictureOf(text, out error);
        if (type == typeof(SpriteAtlas))
            return Sprites.Atlas(text);
        if (type == typeof(Font))
            return text == "title" ? Fonts.Title : text == "body" ? Fonts.Body : Wrong(out error, "title or body");
        if (type == typeof(Curve))
            return CurveOf(text) ?? Wrong(out error, "linear, easeIn, easeOut, smooth or pairs of time and value");
        if (type == typeof(Material))
            return Materials.Find(text, out error);
        if (type == typeof(Mesh))
            return Templates.MeshOf?.Invoke(text) ?? Wrong(out error, "the name of a mesh");
        if (TryGetNumbers(text, out var n) && FromNumbers(n, type) is { } value)
            return value;
        return Wrong(out error, type.IsEnum ? string.Join(", ", Enum.GetNames(type)) : type.Name);

        object? Wrong(out string error, string wanted)
        {
            error = $"'{text}' does not fit: {wanted}.";
            return null;
        }
    }

    static string TextOf(string text, out string error)
    {
        error = "";
        if (text.Length < 2 || text[0] != '$')
            return text.Replace("\\n", "\n");
        // Without a callback the key itself stays as the text, including its "$", and that is no
        // error.
        if (Templates.TextOf is not { } find)
            return text;
        if (find(text[1..]) is { } found)
            return found;
        error = $"There is no text '{text[1..]}'.";
        return text;
    }

    /// <summary>Returns the sprite for "atlas/name". For sprites of the interface kit and for icons, the name alone is enough.</summary>
    static Sprite? SpriteOf(string text, out string error)
    {
        error = "";
        var slash = text.IndexOf('/');
        var atlas = slash >= 0 ? text[..slash] : Sprites.Has("icons", text) ? "icons" : "kit";
        // Without a slash the index is -1, so the name starts at 0 and is the whole text. For
        // "kit/ok" the index is 3, and the name starts at 4.
        var name = text[(slash + 1)..];
        if (text.Length == 0)
            return null;
        if (!Sprites.Has(atlas, name))
            error = $"There is no sprite '{text}'.";
        return Sprites.Get(atlas, name);
    }

    static Texture? PictureOf(string path, out string error)
    {
        var picture = Picture.Find(path);
        error = picture is null ? $"There is no picture '{path}'." : "";
        return picture;
    }

    static Curve? CurveOf(string text)
    {
        switch (text)
        {
            case "linear":
                return Curve.Linear;
            case "easeIn":
                return Curve.EaseIn;
            case "easeOut":
                return Curve.EaseOut;
            case "smooth":
                return Curve.Smooth;
        }
        // Needs an even count, because each point takes two numbers: "0 0 1 1" gives the points
        // (0, 0) and (1, 1).
        if (!TryGetNumbers(text, out var numbers) || numbers.Length % 2 != 0)
            return null;
        return Curve.Lines([.. numbers.Chunk(2).Select(p => (p[0], p[1]))]);
    }

    /// <summary>
    /// The count of numbers and the type together choose the case; any other pairing gives null,
    /// which Parse turns into an error. Whole-number types are rounded, with halves going to the
    /// even neighbour, so 2.5 becomes 2 for an int. For four paddings the middle two change places:
    /// "1 2 3 4" calls Padding(1, 3, 2, 4).
    /// </summary>
    static object? FromNumbers(float[] n, Type type) => n.Length switch
    {
        1 when type.IsPrimitive && type != typeof(bool) && type != typeof(char) => Convert.ChangeType(n[0], type, CultureInfo.InvariantCulture),
        1 when type == typeof(Spread) => new Spread(n[0], n[0]),
        2 when type == typeof(Spread) => new Spread(n[0], n[1]),
        1 when type == typeof(Vector2) => new Vector2(n[0]),
        2 when type == typeof(Vector2) => new Vector2(n[0], n[1]),
        3 when type == typeof(Vector3) => new Vector3(n[0], n[1], n[2]),
        4 when type == typeof(Vector4) => new Vector4(n[0], n[1], n[2], n[3]),
        1 when type == typeof(Padding) => new Padding(n[0], n[0], n[0], n[0]),
        4 when type == typeof(Padding) => new Padding(n[0], n[2], n[1], n[3]),
        4 when type == typeof(Rectangle) => new Rectangle(n[0], n[1], n[2], n[3]),
        _ => null,
    };
}
