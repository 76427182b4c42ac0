using System.Globalization;

/// <summary>Searches texts for a word that the player has entered.</summary>
public static class SearchText
{
    const CompareOptions Alike = CompareOptions.IgnoreCase | CompareOptions.IgnoreKanaType | CompareOptions.IgnoreWidth;

    /// <summary>
    /// Whether a text contains the word, regardless of case, kana type and width: "ろーぷ" finds "ロープ". An empty word is found in every text.
    /// </summary>
    public static bool IsFoundIn(this string word, string? text) =>
        word.Length == 0 || CultureInfo.CurrentCulture.CompareInfo.IndexOf(text ?? "", word, Alike) >= 0;
}
