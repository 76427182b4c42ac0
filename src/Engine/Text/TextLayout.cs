namespace Engine;

/// <summary>One line of a laid-out text; places are those of the text as it was given.</summary>
public readonly record struct TextLine(int Start, int End, float Width, float Baseline);

/// <summary>One glyph in its place: its origin on the base line, seen from the lower left corner of the box.</summary>
readonly record struct PlacedGlyph(ushort Id, byte Face, ushort Style, float X, float Y);

/// <summary>A text shaped and broken into lines. Shaping is done once for a text, whatever its size and box.</summary>
public sealed partial class TextLayout
{
    readonly List<TextLine> _lines = new(1);
    ShapedText _shape = ShapedText.Empty;
    TextBuffer _text = ShapedText.Empty.Text;
    string _source = "";
    TextSettings _settings;
    Vector2 _box;
    bool _isShaped, _isPlaced;

    /// <summary>The size of the letters after shrinking.</summary>
    public float Size { get; private set; }

    /// <summary>Width and height that the laid-out lines take.</summary>
    public Vector2 Extent { get; private set; }

    public IReadOnlyList<TextLine> Lines => _lines;

    /// <summary>Number of characters of the given text, tags included, up to the end of what is shown.</summary>
    public int VisibleLength { get; private set; }

    /// <summary>Whether nothing was left out.</summary>
    public bool IsComplete { get; private set; }

    internal ReadOnlySpan<PlacedGlyph> Glyphs => _placed.AsSpan(0, _placedCount);
    internal TextStyle StyleOf(in PlacedGlyph glyph) => _text.Styles[glyph.Style];

    /// <summary>Size of the letters of one glyph.</summary>
    internal float SizeOf(in PlacedGlyph glyph) => Size * _shape.RelativeSize(glyph.Style);

    /// <summary>Forgets the shapes, because the fonts are others now.</summary>
    internal void Forget() => _isShaped = false;

    /// <summary>Lays a text out in a box; an infinite width or height sets no limit.</summary>
    public void Lay(string text, in TextSettings settings, Vector2 box)
    {
        Break(text, settings, box);
        if (!_isPlaced)
            Place();
        _isPlaced = true;
    }

    /// <summary>Width and height that a text takes when nothing of it is left out; sooner than laying it out.</summary>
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
