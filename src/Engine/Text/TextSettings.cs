namespace Engine;

/// <summary>Ways to handle a text that is too large for its box.</summary>
public enum TextOverflow
{
    /// <summary>The whole text is drawn, beyond the box if needed.</summary>
    Show,
    /// <summary>Lines that do not fit are left out; the first line is always shown.</summary>
    Truncate,
    /// <summary>The text is cut off and ends with an ellipsis.</summary>
    Ellipsis,
}

/// <summary>Settings for the layout of a text.</summary>
public readonly record struct TextSettings()
{
    public Font Font { get; init; } = Fonts.Body;

    /// <summary>Height of the letters in canvas units.</summary>
    public float Size { get; init; } = 24;

    public bool IsBold { get; init; }
    public bool IsItalic { get; init; }
    public Alignment Alignment { get; init; }

    /// <summary>Distance between lines, as a multiple of the font's default.</summary>
    public float LineSpacing { get; init; } = 1;

    /// <summary>Whether the text continues on a new line at the edge of the box.</summary>
    public bool Wraps { get; init; } = true;

    /// <summary>Handling of text that does not fit into the box.</summary>
    public TextOverflow Overflow { get; init; }

    /// <summary>Whether tags such as &lt;b&gt; change the style of the text.</summary>
    public bool HasMarkup { get; init; } = true;

    /// <summary>Smallest size to which the text may shrink to fit; 0 if it must not shrink.</summary>
    public float SmallestSize { get; init; }
}
