using System.Globalization;

/// <summary>Looks for what a player has typed.</summary>
public static class SearchText
{
    const CompareOptions Alike = CompareOptions.IgnoreCase | CompareOptions.IgnoreKanaType | CompareOptions.IgnoreWidth;

    /// <summary>Whether the word is in a text, in whatever letters it was typed: "ろーぷ" finds "ロープ". No word is in every text.</summary>
    public static bool IsFoundIn(this string word, string? text) =>
        word.Length == 0 || CultureInfo.CurrentCulture.CompareInfo.IndexOf(text ?? "", word, Alike) >= 0;
}
