/*
 * Cleans texts that players type in. ReplaceUserInputText is the full path: it replaces or drops
 * single characters, strips symbols and finally applies the word list of the global resources. The
 * other public methods do only one step, such as keeping digits. They all work on whole text
 * elements from Elements, so that a character made of several chars is kept or removed as one, and
 * they return null or empty input unchanged.
 */
using System.Diagnostics.CodeAnalysis;
using System.Text;
using System.Text.RegularExpressions;

public partial class CommonUtilBase
{
    const string replacedString = "*";

    // Characters that are removed from players' texts: Arabic letters, which the game's fonts cannot join, and the vertical bar, which is
    // the separator in stored texts.
    [GeneratedRegex(@"[\u0600-\u06FF|\u0750-\u077F|\u08A0-\u08FF|\uFB50-\uFDFF|\uFE70-\uFEFF]")]
    static partial Regex invalidCharRegex { get; }

    /// <summary>
    /// Removes unsuitable characters from a text that a player has entered. All such texts must pass through this method before they are
    /// sent or stored.
    /// </summary>
    [return: NotNullIfNotNull(nameof(text))]
    public static string? ReplaceUserInputText(string? text, bool permitNewLine)
    {
        var cleaned = permitNewLine ? ReplaceInvalidChars_ExcNewLine(text) : ReplaceInvalidChars(text);
        if (string.IsNullOrEmpty(cleaned))
            return cleaned;

        // The word list comes last, so it sees the text without the characters removed before.
        return GlobalResources.instance.wordNGChatData.ChangeString(UIUtil.StripSymbols(cleaned));
    }

    [return: NotNullIfNotNull(nameof(text))]
    public static string? ReplaceInvalidChars(string? text) => ReplaceInvalid(text, false);

    /// <summary>
    /// A typed backslash followed by n becomes a real line break first, so that the filter keeps
    /// it.
    /// </summary>
    [return: NotNullIfNotNull(nameof(text))]
    public static string? ReplaceInvalidChars_ExcNewLine(string? text) => ReplaceInvalid(text?.Replace("\\n", "\n"), true);

    /// <summary>
    /// Dots are not counted: "12.5kg" gives "12.5", but "1.2.3" stays as it is, so the result may
    /// still fail to parse.
    /// </summary>
    [return: NotNullIfNotNull(nameof(inputText))]
    public static string? RemoveExceptNumericChar(string? inputText) =>
        KeepElements(inputText, element => element is [(>= '0' and <= '9') or '.']);

    [return: NotNullIfNotNull(nameof(inputText))]
    public static string? RemoveExceptAlphanumericChar(string? inputText) =>
        KeepElements(inputText, element => element.Length == 1 && char.IsAsciiLetterOrDigit(element[0]));

    static string? ReplaceInvalid(string? text, bool permitNewLine)
    {
        if (string.IsNullOrEmpty(text))
            return text;

        var result = new StringBuilder(text.Length);
        foreach (var element in Elements(invalidCharRegex.Replace(text, replacedString)))
        {
            // An element that starts with a surrogate, such as an emoji, becomes one star, while
            // control characters vanish without a trace. If line breaks are not permitted, a typed
            // backslash and n are removed together: at the n, the backslash is already in the
            // result and is taken back, so a\nb becomes ab.
            if (char.IsSurrogate(element[0]))
                result.Append(replacedString);
            else if (char.IsControl(element[0]) && !(permitNewLine && element == "\n"))
                continue;
            else if (!permitNewLine && element == "n" && result.Length > 0 && result[^1] == '\\')
                result.Length--;
            else
                result.Append(element);
        }
        return result.ToString();
    }

    static string? KeepElements(string? text, Func<string, bool> isKept) =>
        string.IsNullOrEmpty(text) ? text : string.Concat(Elements(text).Where(isKept));

    static IEnumerable<string> Elements(string text)
    {
        // The start moves on by the length of each element, so LengthAt must return at least 1 for
        // the loop to end.
        for (var start = 0; start < text.Length;)
        {
            var length = TextElements.LengthAt(text, start);
            yield return text.Substring(start, length);
            start += length;
        }
    }
}
