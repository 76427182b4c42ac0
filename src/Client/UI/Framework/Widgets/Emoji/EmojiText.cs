using System.Text;
using System.Text.RegularExpressions;

/// <summary>A text that can show signs as pictures from a shared texture. The game's fonts have nearly all of them, so by default it shows them as text.</summary>
public partial class EmojiText : Text
{
    const string emojiReplace_Full = "Ａ", emojiReplace_Half = "A";

    static readonly TextElementEnumeratorEx textEnumrator = new("");

    /// <summary>A replaced sign: the number of visible ones before it, and the place of its placeholder in the text that is laid out.</summary>
    public readonly record struct PosEmojiTuple(int pos, string emoji, int source);

    [Bound] bool _showRawText = true;
    [Bound] float _characterBaseline;
    [Bound] float _emojiBaseline;
    readonly List<PosEmojiTuple> _emojiReplacements = [];
    string cachedText = "", replacedText = "", emojiRequestStr = "";
    bool textDirty = true;

    public bool showRawText
    {
        get => _showRawText;
        set
        {
            (_showRawText, textDirty) = (value, true);
            MarkMesh();
            MarkLayout();
        }
    }

    public bool shouldEmojilize => !showRawText;

    public IReadOnlyList<PosEmojiTuple> emojiReplacements => _emojiReplacements;

    /// <summary>Reads as what is laid out, with a placeholder for each sign.</summary>
    public string text
    {
        get => Shown;
        set => Value = value;
    }

    protected override string Shown
    {
        get
        {
            if (textDirty || !ReferenceEquals(replacedText, Value))
                (cachedText, replacedText, textDirty) = (UpdateReplacements(Value), Value, false);
            return cachedText;
        }
    }

    public string UpdateReplacements(string text) => showRawText ? text : UpdateEmojiReplacements(text);

    public string UpdateEmojiReplacements(string text)
    {
        _emojiReplacements.Clear();
        var (shown, request, count) = (new StringBuilder(text.Length), new StringBuilder(), 0);
        for (var start = 0; start < text.Length;)
        {
            var tag = HasMarkup ? UIUtil.RichTextTag.Match(text, start) : Match.Empty;
            var end = tag.Success ? tag.Index : text.Length;
            textEnumrator.UpdateText(text[start..end]);
            while (textEnumrator.MoveNext())
            {
                var element = textEnumrator.Current;
                var character = TextElementEnumeratorEx.GetUtf32CodePoint(element);
                if (IsEmoji(character) && !IsVariationSelector(character))
                {
                    _emojiReplacements.Add(new(count, element, shown.Length));
                    request.Append(element);
                    element = EmojiRenderer.IsHalfRender(element) ? emojiReplace_Half : emojiReplace_Full;
                }
                if (IsVisible(character) && !IsVariationSelector(character))
                    count++;
                shown.Append(element);
            }
            shown.Append(tag.Value);
            start = end + tag.Length;
        }
        emojiRequestStr = request.ToString();
        return shown.ToString();
    }

    public static bool IsEmoji(int character) => character is >= 0x2000 and <= 0x2E7F or >= 0x1200 and <= 0x1CFF or >= 0x0E80 and <= 0x10FF
        or >= 0x0A00 and <= 0x0DFF or >= 0x0700 and <= 0x074F or >= 0x0780 and <= 0x086F or >= 0xA500 and <= 0xA63F;

    public static bool IsVariationSelector(int character) => character is 0xFE0E or 0xFE0F;

    public static bool IsVisible(int character) => character is not ('\t' or '\n' or ' ');
}
