using System.Globalization;

namespace LocalServer;

/// <summary>A text of the server in English and Japanese. Names are the same in both languages.</summary>
public readonly record struct Words(string English, string Japanese)
{
    public static implicit operator Words(string same) => new(same, same);

    public static Words operator +(Words first, Words second) => new(first.English + second.English, first.Japanese + second.Japanese);

    /// <param name="language">Languages in the format that browsers send, the preferred one first; empty if unknown.</param>
    public string In(string language) => language.StartsWith("ja", StringComparison.Ordinal) ? Japanese : English;

    /// <summary>
    /// Fills the placeholders {0}, {1} and so on. Arguments that are of the type <see cref="Words"/> are inserted in the same language.
    /// </summary>
    public Words With(params object[] values) => new(Fill(English, values, words => words.English), Fill(Japanese, values, words => words.Japanese));

    static string Fill(string text, object[] values, Func<Words, string> read) =>
        string.Format(CultureInfo.InvariantCulture, text, [.. values.Select(value => value is Words words ? read(words) : value)]);
}
