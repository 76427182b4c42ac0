namespace Engine;

/// <summary>What happens to a text that is too large for its box.</summary>
public enum TextOverflow
{
    /// <summary>It is drawn beyond the box.</summary>
    Show,
    /// <summary>Lines that do not fit are left out; the first always stays.</summary>
    Truncate,
    /// <summary>It is cut, and the cut is marked.</summary>
    Ellipsis,
}

/// <summary>How a text is laid out.</summary>
public readonly record struct TextSettings()
{
    public Font Font { get; init; } = Fonts.Body;

    /// <summary>Height of the letters in canvas units.</summary>
    public float Size { get; init; } = 24;

    public bool IsBold { get; init; }
    public bool IsItalic { get; init; }
    public Alignment Alignment { get; init; }

    /// <summary>Distance of lines as a multiple of the font's own.</summary>
    public float LineSpacing { get; init; } = 1;

    /// <summary>Whether lines end at the edge of the box.</summary>
    public bool Wraps { get; init; } = true;

    /// <summary>What becomes of text that the box cannot hold.</summary>
    public TextOverflow Overflow { get; init; }

    /// <summary>Whether tags such as &lt;b&gt; are read.</summary>
    public bool HasMarkup { get; init; } = true;

    /// <summary>The smallest size to which the text may shrink to fit; 0 never shrinks.</summary>
    public float SmallestSize { get; init; }
}
