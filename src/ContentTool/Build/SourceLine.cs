using System.Globalization;

namespace ContentTool.Build;

/// <summary>A line of a text file in the content folder, which is read word by word. Everything after a # is a comment.</summary>
public sealed class SourceLine(string file, int number, string text)
{
    readonly string[] _words = text.Split('#')[0].Split([' ', '\t', ','], StringSplitOptions.RemoveEmptyEntries);
    int _next;

    public int Number => number;
    public bool IsEnd => _next >= _words.Length;

    /// <summary>First word of the line, which says what the line describes.</summary>
    public string Kind => _words[0];

    /// <summary>Returns the lines of a file, without empty lines and comments. The path is relative to the content folder.</summary>
    public static IEnumerable<SourceLine> Read(string content, string file)
    {
        var number = 0;
        foreach (var text in File.ReadLines(Path.Combine(content, file)))
        {
            var line = new SourceLine(file, ++number, text);
            if (!line.IsEnd)
                yield return line;
        }
    }

    public string Word(string what) => IsEnd ? throw Fault($"{what} is missing.") : _words[_next++];

    /// <summary>If the next word is the given one, skips it and returns true.</summary>
    public bool Has(string word)
    {
        if (IsEnd || _words[_next] != word)
            return false;
        _next++;
        return true;
    }

    /// <summary>Whether the next word is a number.</summary>
    public bool HasNumber => !IsEnd && float.TryParse(_words[_next], NumberStyles.Float, CultureInfo.InvariantCulture, out _);

    public float Float(string what)
    {
        var word = Word(what);
        return float.TryParse(word, NumberStyles.Float, CultureInfo.InvariantCulture, out var value) && float.IsFinite(value)
            ? value
            : throw Fault($"{what} should be a number, not '{word}'.");
    }

    public float Positive(string what) => Float(what) is var value and > 0 ? value : throw Fault($"{what} must be above 0.");

    public Vector2 Pair(string what) => new(Float(what), Float(what));

    public Vector3 Vector(string what) => new(Float(what), Float(what), Float(what));

    public TextFault Fault(string message) => new(file, number, message);

    /// <summary>Rotation from three angles in degrees, applied in the order z, x, y.</summary>
    public static Quaternion Euler(float x, float y, float z) =>
        Quaternion.CreateFromYawPitchRoll(float.DegreesToRadians(y), float.DegreesToRadians(x), float.DegreesToRadians(z));
}
