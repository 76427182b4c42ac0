namespace Engine;

/// <summary>Ways in which a sprite fills the rectangle of an image.</summary>
public enum ImageType
{
    /// <summary>The sprite is stretched as a whole.</summary>
    Simple,
    /// <summary>The corners keep their size, while the edges and the middle are stretched.</summary>
    Sliced,
    /// <summary>The sprite is repeated at its own size.</summary>
    Tiled,
    /// <summary>The sprite is only drawn up to <see cref="Image.FillAmount"/>.</summary>
    Filled,
}

/// <summary>Directions in which the visible part of a filled image grows.</summary>
public enum FillMethod
{
    /// <summary>The visible part grows from left to right.</summary>
    Horizontal,
    /// <summary>The visible part grows from bottom to top.</summary>
    Vertical,
    /// <summary>The visible part grows clockwise around the middle, starting at the top.</summary>
    Radial,
}

/// <summary>Shows a sprite, or a plain rectangle if it has none.</summary>
public partial class Image : Graphic, ILayoutElement
{
    [field: Bound]
    public virtual Sprite? Sprite
    {
        get;
        set
        {
            if (field == value)
                return;
            Set(ref field, value);
            MarkLayout();
        }
    }

    /// <summary>How the sprite fills the rectangle.</summary>
    [field: Bound]
    public ImageType Type
    {
        get;
        set => Set(ref field, value);
    }

    /// <summary>Whether the sprite keeps its proportions, for simple and filled images.</summary>
    [field: Bound]
    public bool PreserveAspect
    {
        get;
        set => Set(ref field, value);
    }

    /// <summary>Direction in which the visible part of a filled image grows.</summary>
    [field: Bound]
    public FillMethod FillMethod
    {
        get;
        set => Set(ref field, value);
    }

    /// <summary>Share of a filled image that is visible, 0 to 1.</summary>
    [field: Bound]
    public float FillAmount
    {
        get;
        set => Set(ref field, Math.Clamp(value, 0, 1));
    } = 1;

    /// <summary>Whether the visible part of a filled image grows from the opposite end; for a radial fill, counterclockwise.</summary>
    [field: Bound]
    public bool FillsBackwards
    {
        get;
        set => Set(ref field, value);
    }

    /// <summary>Whether a radial fill shows the missing part instead of the filled one.</summary>
    [field: Bound]
    public bool ShowsRest
    {
        get;
        set => Set(ref field, value);
    }

    public LayoutSizes SizesOn(int axis)
    {
        if (!Sprite.Exists())
            return LayoutSizes.None;
        var size = Type is ImageType.Sliced or ImageType.Tiled
            ? axis == 0 ? Sprite.Border.X + Sprite.Border.Z : Sprite.Border.Y + Sprite.Border.W
            : Sprite.Size[axis];
        return new(-1, size / Sprite.PixelsPerUnit, -1);
    }
}
