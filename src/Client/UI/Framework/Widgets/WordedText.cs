using System.Text.RegularExpressions;

/// <summary>
/// A text that a window can reword. Parts of the text that match a pattern are replaced by other words, which the window's template
/// contains.
/// </summary>
public sealed class WordedText : EmojiText
{
    [Bound] Wording[] _wordings = [];
    string given = "", worded = "";

    protected override string Shown
    {
        get
        {
            if (!ReferenceEquals(given, base.Shown))
            {
                given = base.Shown;
                worded = _wordings.Aggregate(base.Shown, (text, wording) => wording.In(text));
            }
            return worded;
        }
    }

    public sealed class Wording
    {
        [Bound] string _pattern = "", _words = "";

        public string In(string text) => Regex.Replace(text, _pattern, _words, RegexOptions.Multiline);
    }
}
