/*
 * Replaces emoji in a text by placeholder letters, lets the normal text layout place these
 * letters, and then draws pictures over them. Reading Shown scans the text if it has changed,
 * which fills the list of replacements and the request string. BuildMesh later hands the request
 * to the shared EmojiRenderer, finds each placeholder among the laid-out characters by its
 * position in the text, and swaps it for a picture. The scan must therefore come before the mesh
 * is built. While showRawText is on, the text passes through unchanged and no pictures are added.
 */
using System.Text.RegularExpressions;
using System.Text;

/// <summary>
/// A text that can show emoji as pictures from a shared texture. By default this is switched off and emoji are drawn as text, because the
/// game's fonts contain nearly all of them.
/// </summary>
public class EmojiText : Text
{
    /// <summary>
    /// Both placeholders are one char long but differ in width, so the layout reserves about the
    /// space that the emoji needs.
    /// </summary>
    const string emojiReplace_Full = "Ａ", emojiReplace_Half = "A";

    /// <summary>
    /// Shared by all instances, so one scan must end before another begins.
    /// </summary>
    static readonly TextElementEnumeratorEx textEnumrator = new("");

    /// <summary>
    /// An emoji that is shown as a picture. The first value is the number of visible characters before it, the last one the position of its
    /// placeholder in the text.
    /// </summary>
    public readonly record struct PosEmojiTuple(int pos, string emoji, int source);

    [Bound] bool _showRawText = true;
    [Bound] float _characterBaseline;
    [Bound] float _emojiBaseline;
    readonly List<PosEmojiTuple> _emojiReplacements = [];
    /// <summary>
    /// replacedText is the value that was scanned last, and cachedText is the result of that scan.
    /// </summary>
    string cachedText = "", replacedText = "", emojiRequestStr = "";
    bool textDirty = true;

    public bool showRawText
    {
        get => _showRawText;
        set
        {
            _showRawText = value;
            // The value itself stays the same object, so without this flag Shown would return the
            // text made for the old mode.
            textDirty = true;
            MarkMesh();
            MarkLayout();
        }
    }

    public bool shouldEmojilize => !showRawText;

    public IReadOnlyList<PosEmojiTuple> emojiReplacements => _emojiReplacements;

    /// <summary>The text. It contains a placeholder for each emoji.</summary>
    public string text
    {
        get => Shown;
        set => Value = value;
    }

    protected override string Shown
    {
        get
        {
            // Compares references, which is cheap; an equal text in another string object only
            // causes one more scan.
            if (textDirty || !ReferenceEquals(replacedText, Value))
            {
                cachedText = UpdateReplacements(Value);
                replacedText = Value;
                textDirty = false;
            }
            return cachedText;
        }
    }

    public string UpdateReplacements(string text) => showRawText ? text : UpdateEmojiReplacements(text);

    /// <summary>
    /// For "a", a space, U+263A and "b", the emoji is recorded with pos 1, since spaces do not
    /// count, and source 2, the index of its placeholder.
    /// </summary>
    public string UpdateEmojiReplacements(string text)
    {
        _emojiReplacements.Clear();
        var shown = new StringBuilder(text.Length);
        var request = new StringBuilder();
        var count = 0;
        for (var start = 0; start < text.Length;)
        {
            // Rich text tags are copied as they are: their characters are neither replaced nor
            // counted. Without a further tag, the rest of the text is one piece and the loop ends.
            var tag = HasMarkup ? UIUtil.RichTextTag.Match(text, start) : Match.Empty;
            var end = tag.Success ? tag.Index : text.Length;
            textEnumrator.UpdateText(text[start..end]);
            while (textEnumrator.MoveNext())
            {
                var element = textEnumrator.Current;
                var character = TextElementEnumeratorEx.GetUtf32CodePoint(element);
                if (IsEmoji(character) && !IsVariationSelector(character))
                {
                    // Has to be recorded before the placeholder is appended, while the length of
                    // shown is still the placeholder's index.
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

    /// <summary>
    /// Tests ranges of code points that hold more than emoji: U+2026, the ellipsis, gives true,
    /// while U+1F600 lies outside and stays text.
    /// </summary>
    public static bool IsEmoji(int character) => character is >= 0x2000 and <= 0x2E7F or >= 0x1200 and <= 0x1CFF or >= 0x0E80 and <= 0x10FF
        or >= 0x0A00 and <= 0x0DFF or >= 0x0700 and <= 0x074F or >= 0x0780 and <= 0x086F or >= 0xA500 and <= 0xA63F;

    public static bool IsVariationSelector(int character) => character is 0xFE0E or 0xFE0F;

    public static bool IsVisible(int character) => character is not ('\t' or '\n' or ' ');

    protected override void BuildMesh(UiMesh mesh)
    {
        base.BuildMesh(mesh);
        if (_characterBaseline != 0)
        {
            foreach (ref var vertex in mesh.Vertices)
                vertex = new(vertex.Position + new Vector2(0, _characterBaseline), vertex.TexCoord, vertex.Color);
        }
        // The list can still hold entries of an earlier scan after showRawText was switched on, so
        // its count alone does not decide.
        if (showRawText || _emojiReplacements.Count == 0)
            return;
        EmojiRenderer.instance.UpdateCache(emojiRequestStr);
        // The request is used once. If the mesh is built again without a new scan, only glyphs
        // already in the texture are found.
        emojiRequestStr = "";
        var origin = Rect.Area.Min + new Vector2(0, _characterBaseline);
        var next = 0;
        foreach (var character in Layout.Characters)
        {
            if (next == _emojiReplacements.Count)
                break;
            // One pass is enough when the layout lists characters in text order, because the
            // sources in the list only rise.
            if (character.Source != _emojiReplacements[next].source)
                continue;
            if (EmojiRenderer.instance.Find(_emojiReplacements[next++].emoji) is { } glyph)
                Replace(mesh, Rectangle.Between(origin + character.Min, origin + character.Max), glyph);
        }
    }

    // Makes the placeholder transparent, and draws the emoji's picture in its place. The picture has the colour of the placeholder.
    void Replace(UiMesh mesh, Rectangle box, in EmojiRenderer.Glyph glyph)
    {
        // Used for the picture if no quad of the placeholder is found in the box.
        var color = Color.Packed;
        var vertices = mesh.Vertices;
        for (var i = 0; i < vertices.Length; i += 4)
        {
            if (!box.Contains((vertices[i].Position + vertices[i + 2].Position) / 2))
                continue;
            color = vertices[i].Color;
            foreach (ref var vertex in vertices.Slice(i, 4))
                vertex = new(vertex.Position, vertex.TexCoord, 0);
        }
        var width = box.Height * glyph.width / glyph.height;
        // Has to come before AddQuad, so that the new quad takes its picture from the emoji
        // texture and not from the font.
        mesh.Use(EmojiRenderer.instance.texture);
        mesh.AddQuad(new(box.Center.X - width / 2, box.Y + _emojiBaseline, width, box.Height), EmojiRenderer.instance.UvOf(glyph), color);
    }
}
