namespace Engine;

/// <summary>Shows a text. Nothing is done for it while it stays the same.</summary>
public class Text : Graphic, ILayoutElement
{
    /// <summary>Larger letters are drawn at this height in pixels and stretched.</summary>
    const float LargestGlyph = 200;

    /// <summary>Below this height letters stand on quarters of a pixel, or their distances would look uneven.</summary>
    const float FineBelow = 30;

    static readonly TextLayout Trial = new();

    readonly TextLayout _layout = new();
    int _changes;

    /// <summary>Gives a text as it reads in the player's present language; asked before any is shown.</summary>
    public static Func<string, string>? Renewed { get; set; }

    /// <summary>The text with its tags.</summary>
    [field: Bound]
    public virtual string Value
    {
        get;
        set => Change(ref field, Renewed?.Invoke(value ?? "") ?? value ?? "");
    } = "";

    [field: Bound]
    public Font Font
    {
        get;
        set => Change(ref field, value);
    } = Fonts.Body;

    /// <summary>Height of the letters in canvas units.</summary>
    [field: Bound]
    public float FontSize
    {
        get;
        set => Change(ref field, value);
    } = 24;

    /// <summary>The smallest size to which the text may shrink to fit its rectangle; 0 never shrinks.</summary>
    [field: Bound]
    public float SmallestSize
    {
        get;
        set => Change(ref field, value);
    }

    [field: Bound]
    public bool IsBold
    {
        get;
        set => Change(ref field, value);
    }

    [field: Bound]
    public bool IsItalic
    {
        get;
        set => Change(ref field, value);
    }

    [field: Bound]
    public Alignment Alignment
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>Distance of lines as a multiple of the font's own.</summary>
    [field: Bound]
    public float LineSpacing
    {
        get;
        set => Change(ref field, value);
    } = 1;

    /// <summary>Whether lines end at the edge of the rectangle.</summary>
    [field: Bound]
    public bool Wraps
    {
        get;
        set => Change(ref field, value);
    } = true;

    /// <summary>What becomes of text that the rectangle cannot hold.</summary>
    [field: Bound]
    public TextOverflow Overflow
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>Whether tags such as &lt;b&gt; are read.</summary>
    [field: Bound]
    public bool HasMarkup
    {
        get;
        set => Change(ref field, value);
    } = true;

    /// <summary>The part of its size that its neighbours leave it. What it wishes for in a layout stays the same.</summary>
    internal float Share
    {
        get;
        set => Set(ref field, value);
    } = 1;

    /// <summary>Width of the text on one line.</summary>
    public float PreferredWidth => Measure(new(float.PositiveInfinity)).X;

    /// <summary>Height of the text in the width that the rectangle has.</summary>
    public float PreferredHeight => Measure(new(Rect.Width, float.PositiveInfinity)).Y;

    /// <summary>The text as it stands in its rectangle now: lines, characters, caret places.</summary>
    public TextLayout Layout
    {
        get
        {
            _layout.Lay(Shown, Share < 1 ? Settings with { Size = FontSize * Share } : Settings, Rect.Size);
            return _layout;
        }
    }

    /// <summary>How it is laid out, for measuring other texts.</summary>
    public TextSettings Settings => new()
    {
        Font = Font, Size = FontSize, SmallestSize = SmallestSize, IsBold = IsBold, IsItalic = IsItalic, Alignment = Alignment,
        LineSpacing = LineSpacing, Wraps = Wraps, Overflow = Overflow, HasMarkup = HasMarkup,
    };

    /// <summary>Lays another text out as this one would be, without showing it. The result holds until the next call.</summary>
    public static TextLayout Try(string value, in TextSettings settings, Vector2 box)
    {
        Trial.Lay(value, settings, box);
        return Trial;
    }

    /// <summary>Lets every text be asked for anew, because the language is another one.</summary>
    public static void RenewAll() => TextChanges.RenewValues();

    public LayoutSizes SizesOn(int axis) => new(0, axis == 0 ? PreferredWidth : PreferredHeight, -1);

    /// <summary>What is laid out and drawn for <see cref="Value"/>.</summary>
    protected virtual string Shown => Value;

    protected internal override bool SnapsToPixels => true;

    protected override void OnEnable()
    {
        TextChanges.Add(this);
        if (_changes != TextChanges.Count)
            Reshape();
        RenewValue();
    }

    protected override void OnDisable()
    {
        TextChanges.Remove(this);
        _changes = TextChanges.Count;
    }

    /// <summary>Lays the text out anew, because fonts changed.</summary>
    internal void Reshape()
    {
        _layout.Forget();
        MarkMesh();
        MarkLayout();
    }

    /// <summary>Sets the text that it has, since setting one asks for its present form.</summary>
    internal void RenewValue()
    {
        var value = Value;
        Value = value;
    }

    Vector2 Measure(Vector2 box) => _layout.Measure(Shown, Settings, box);

    void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        if (Object is null)
            return;
        MarkMesh();
        MarkLayout();
    }

    protected override void BuildMesh(UiMesh mesh)
    {
        var layout = Layout;
        var scale = Canvas?.PixelsPerUnit ?? 1;
        if (Get<TextOutline>() is { Enabled: true } outline)
            AddGlyphs(mesh, layout, scale, outline);
        AddGlyphs(mesh, layout, scale, null);
    }

    void AddGlyphs(UiMesh mesh, TextLayout layout, float scale, TextOutline? outline)
    {
        var corner = Rect.Area.Min + (outline?.Offset ?? Vector2.Zero);
        var look = default(GlyphLook);
        var style = -1;
        foreach (ref readonly var glyph in layout.Glyphs)
        {
            if (glyph.Style != style)
            {
                style = glyph.Style;
                look = LookOf(layout.StyleOf(glyph), layout.SizeOf(glyph) * scale, scale, outline);
            }
            var x = (corner.X + glyph.X) * scale;
            var quarters = look.Pixels < FineBelow ? (int)MathF.Round(x * 4) : (int)MathF.Round(x) * 4;
            ref readonly var image = ref GlyphAtlas.Get(new(glyph.Face, glyph.Id, look.Size, look.Outline, (byte)(quarters & 3), look.IsSlanted));
            if (image.Size == Vector2.Zero)
                continue;
            Vector2 origin = new(quarters >> 2, MathF.Round((corner.Y + glyph.Y) * scale));
            var from = (origin + image.Offset * look.Stretch) / scale;
            var to = from + image.Size * look.Stretch / scale;
            mesh.Use(image.Page);
            mesh.AddQuad(Rectangle.Between(from, to), image.Uv, look.Color);
        }
    }

    /// <summary>What all glyphs of a style have in common: how high they are and are drawn, how far they are stretched then.</summary>
    readonly record struct GlyphLook(float Pixels, float Stretch, ushort Size, ushort Outline, bool IsSlanted, uint Color);

    GlyphLook LookOf(in TextStyle style, float pixels, float scale, TextOutline? outline)
    {
        var drawn = Math.Min(pixels, LargestGlyph);
        var width = outline is null ? 0 : Math.Clamp(MathF.Round(outline.Thickness * scale * drawn / pixels * 4), 0, 400);
        var color = outline?.Color ?? (style.Color is { } tag ? TagColor.In(Color, tag) : Color);
        if (outline is not null || style.Color is not null)
            color = color.WithAlpha(color.A * Color.A);
        return new(pixels, pixels / drawn, (ushort)MathF.Round(drawn * 4), (ushort)width, style.IsItalic, color.Packed);
    }
}
