namespace Engine;

/// <summary>One line in the layout of a text. Start and end are positions in the text including tags.</summary>
public readonly record struct TextLine(int Start, int End, float Width, float Baseline);

/// <summary>A glyph with its position on the baseline, measured from the lower left corner of the text's box.</summary>
readonly record struct PlacedGlyph(ushort Id, byte Face, ushort Style, float X, float Y);

/// <summary>
/// A text that is broken into lines to fit into a box. Its glyphs are chosen only once, even if the size or the box changes.
/// </summary>
public sealed partial class TextLayout
{
    readonly List<TextLine> _lines = new(1);
    ShapedText _shape = ShapedText.Empty;
    TextBuffer _text = ShapedText.Empty.Text;
    string _source = "";
    TextSettings _settings;
    Vector2 _box;
    bool _isShaped, _isPlaced;

    /// <summary>Size of the letters after the text has been shrunk to fit.</summary>
    public float Size { get; private set; }

    /// <summary>Width and height of all lines together.</summary>
    public Vector2 Extent { get; private set; }

    public IReadOnlyList<TextLine> Lines => _lines;

    /// <summary>Number of characters, including tags, up to the end of the visible text.</summary>
    public int VisibleLength { get; private set; }

    /// <summary>Whether the whole text is visible.</summary>
    public bool IsComplete { get; private set; }

    internal ReadOnlySpan<PlacedGlyph> Glyphs => _placed.AsSpan(0, _placedCount);
    internal TextStyle StyleOf(in PlacedGlyph glyph) => _text.Styles[glyph.Style];

    /// <summary>Size of a single glyph, which a tag may have changed.</summary>
    internal float SizeOf(in PlacedGlyph glyph) => Size * _shape.RelativeSize(glyph.Style);

    /// <summary>Makes the next layout choose all glyphs again, because the available fonts have changed.</summary>
    internal void Forget() => _isShaped = false;

    /// <summary>Breaks a text into lines to fit into a box. An infinite width or height means no limit.</summary>
    public void Lay(string text, in TextSettings settings, Vector2 box)
    {
        Break(text, settings, box);
        if (!_isPlaced)
            Place();
        _isPlaced = true;
    }

    /// <summary>Returns the width and height that the whole text needs. Faster than a complete layout.</summary>
    public Vector2 Measure(string text, in TextSettings settings, Vector2 box)
    {
        Break(text, settings with { SmallestSize = 0, Overflow = TextOverflow.Show }, box);
        return new Vector2(Widest, HeightOf(_spans.Count)) * Size;
    }

    void Break(string text, in TextSettings settings, Vector2 box)
    {
        var sameShape = _isShaped && text == _source && IsShapedAlike(settings, _settings);
        if (sameShape && settings == _settings && box == _box)
            return;
        _source = text;
        _settings = settings;
        _box = box;
        _isPlaced = false;
        if (!sameShape)
        {
            _shape = ShapedText.Of(text, settings);
            _text = _shape.Text;
        }
        _isShaped = true;
        Size = settings.Size * _shape.SizeFactor;
        if (settings.SmallestSize > 0 && settings.SmallestSize < settings.Size)
            Shrink(settings.SmallestSize * _shape.SizeFactor);
        BreakLines(Size);
    }

    static bool IsShapedAlike(in TextSettings a, in TextSettings b) =>
        a.Font == b.Font && a.IsBold == b.IsBold && a.IsItalic == b.IsItalic && a.HasMarkup == b.HasMarkup && a.Size == b.Size;
}
