using System.Globalization;

namespace LocalServer;

/// <summary>What the server itself says, in each language that it speaks. A name needs no translation and stands for itself.</summary>
public readonly record struct Words(string English, string Japanese)
{
    public static implicit operator Words(string same) => new(same, same);

    public static Words operator +(Words first, Words second) => new(first.English + second.English, first.Japanese + second.Japanese);

    /// <param name="language">As browsers write it, the best one first; empty when nobody has told.</param>
    public string In(string language) => language.StartsWith("ja", StringComparison.Ordinal) ? Japanese : English;

    /// <summary>Fills the places {0}, {1} and so on. Words stand there in the language of the text.</summary>
    public Words With(params object[] values) => new(Fill(English, values, words => words.English), Fill(Japanese, values, words => words.Japanese));

    static string Fill(string text, object[] values, Func<Words, string> read) =>
        string.Format(CultureInfo.InvariantCulture, text, [.. values.Select(value => value is Words words ? read(words) : value)]);
}
