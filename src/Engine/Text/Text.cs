namespace Engine;

/// <summary>Shows a text. Frames in which the text does not change take no time.</summary>
public class Text : Graphic, ILayoutElement
{
    /// <summary>Greatest height in pixels at which letters are drawn. Larger letters are drawn at this height and enlarged.</summary>
    const float LargestGlyph = 200;

    /// <summary>
    /// Height in pixels below which letters are positioned in steps of a quarter pixel. With whole pixels, the gaps between small letters
    /// would look uneven.
    /// </summary>
    const float FineBelow = 30;

    static readonly TextLayout Trial = new();

    readonly TextLayout _layout = new();
    int _changes;

    /// <summary>Callback that translates a text to the player's current language. It is called for each text before it is shown.</summary>
    public static Func<string, string>? Renewed { get; set; }

    /// <summary>The text, including its tags.</summary>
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

    /// <summary>Smallest size to which the text may shrink to fit into its rectangle; 0 if it must not shrink.</summary>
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

    /// <summary>Distance between lines, as a multiple of the font's default.</summary>
    [field: Bound]
    public float LineSpacing
    {
        get;
        set => Change(ref field, value);
    } = 1;

    /// <summary>Whether the text continues on a new line at the edge of the rectangle.</summary>
    [field: Bound]
    public bool Wraps
    {
        get;
        set => Change(ref field, value);
    } = true;

    /// <summary>Handling of text that does not fit into the rectangle.</summary>
    [field: Bound]
    public TextOverflow Overflow
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>Whether tags such as &lt;b&gt; change the style of the text.</summary>
    [field: Bound]
    public bool HasMarkup
    {
        get;
        set => Change(ref field, value);
    } = true;

    /// <summary>
    /// Factor by which the text shrinks to match neighbouring texts. It does not change the size that the text requests in a layout.
    /// </summary>
    internal float Share
    {
        get;
        set => Set(ref field, value);
    } = 1;

    /// <summary>Width of the text on one line.</summary>
    public float PreferredWidth => Measure(new(float.PositiveInfinity)).X;

    /// <summary>Height that the text needs at the current width of its rectangle.</summary>
    public float PreferredHeight => Measure(new(Rect.Width, float.PositiveInfinity)).Y;

    /// <summary>Current layout of the text in its rectangle: lines, characters and caret positions.</summary>
    public TextLayout Layout
    {
        get
        {
            _layout.Lay(Shown, Share < 1 ? Settings with { Size = FontSize * Share } : Settings, Rect.Size);
            return _layout;
        }
    }

    /// <summary>Settings of this text, which can be used to measure other texts in the same way.</summary>
    public TextSettings Settings => new()
    {
        Font = Font, Size = FontSize, SmallestSize = SmallestSize, IsBold = IsBold, IsItalic = IsItalic, Alignment = Alignment,
        LineSpacing = LineSpacing, Wraps = Wraps, Overflow = Overflow, HasMarkup = HasMarkup,
    };

    /// <summary>Calculates the layout of a text without showing the text. The result is valid until the next call.</summary>
    public static TextLayout Try(string value, in TextSettings settings, Vector2 box)
    {
        Trial.Lay(value, settings, box);
        return Trial;
    }

    /// <summary>Translates all visible texts again after the language has changed.</summary>
    public static void RenewAll() => TextChanges.RenewValues();

    public LayoutSizes SizesOn(int axis) => new(0, axis == 0 ? PreferredWidth : PreferredHeight, -1);

    /// <summary>Text that is drawn. Subclasses can override it to draw another text than <see cref="Value"/>.</summary>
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

    /// <summary>Calculates the layout again after the available fonts have changed.</summary>
    internal void Reshape()
    {
        _layout.Forget();
        MarkMesh();
        MarkLayout();
    }

    /// <summary>Sets the same text again, so that it is translated to the current language.</summary>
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

    /// <summary>
    /// Values that all glyphs of a style share, such as the height at which they are drawn, and the factor by which they are then enlarged.
    /// </summary>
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
