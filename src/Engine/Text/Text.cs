namespace Engine;

/// <summary>Shows a text. It takes no time in frames in which it does not change.</summary>
public class Text : Graphic, ILayoutElement
{
    /// <summary>Largest height in pixels at which letters are drawn. Larger ones are stretched.</summary>
    const float LargestGlyph = 200;

    /// <summary>
    /// Height in pixels below which letters are placed on quarters of a pixel. Whole pixels would make their distances uneven.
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

    /// <summary>Treatment of text that does not fit into the rectangle.</summary>
    [field: Bound]
    public TextOverflow Overflow
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>Whether tags such as &lt;b&gt; change the look of the text.</summary>
    [field: Bound]
    public bool HasMarkup
    {
        get;
        set => Change(ref field, value);
    } = true;

    /// <summary>
    /// Factor by which the text shrinks together with neighbouring labels. It does not change the size that the text asks for in a layout.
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

    /// <summary>Settings of this text, to measure other texts in the same way.</summary>
    public TextSettings Settings => new()
    {
        Font = Font, Size = FontSize, SmallestSize = SmallestSize, IsBold = IsBold, IsItalic = IsItalic, Alignment = Alignment,
        LineSpacing = LineSpacing, Wraps = Wraps, Overflow = Overflow, HasMarkup = HasMarkup,
    };

    /// <summary>Lays out a text without showing it. The result is valid until the next call.</summary>
    public static TextLayout Try(string value, in TextSettings settings, Vector2 box)
    {
        Trial.Lay(value, settings, box);
        return Trial;
    }

    /// <summary>Translates all shown texts again after a change of the language.</summary>
    public static void RenewAll() => TextChanges.RenewValues();

    public LayoutSizes SizesOn(int axis) => new(0, axis == 0 ? PreferredWidth : PreferredHeight, -1);

    /// <summary>Text that is actually drawn for <see cref="Value"/>.</summary>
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

    /// <summary>Lays out the text again after a change of the fonts.</summary>
    internal void Reshape()
    {
        _layout.Forget();
        MarkMesh();
        MarkLayout();
    }

    /// <summary>Sets the same text once more, which translates it again.</summary>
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
    /// Values that all glyphs of a style share, such as their height, the height at which they are drawn, and the factor by which they are
    /// then stretched.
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
