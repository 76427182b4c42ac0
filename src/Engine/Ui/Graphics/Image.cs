namespace Engine;

/// <summary>How an image fills its rectangle.</summary>
public enum ImageType
{
    /// <summary>Stretched as a whole.</summary>
    Simple,
    /// <summary>Corners keep their size, edges stretch along one axis, the middle along both.</summary>
    Sliced,
    /// <summary>Repeated in its own size.</summary>
    Tiled,
    /// <summary>Cut off at <see cref="Image.FillAmount"/>.</summary>
    Filled,
}

/// <summary>The way a filled image grows.</summary>
public enum FillMethod
{
    /// <summary>From the left to the right.</summary>
    Horizontal,
    /// <summary>From the bottom to the top.</summary>
    Vertical,
    /// <summary>Around the middle, from the top.</summary>
    Radial,
}

/// <summary>Shows a sprite, or a plain area when it has none.</summary>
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

    /// <summary>Keeps the sprite's proportions inside the rectangle; for simple and filled ones.</summary>
    [field: Bound]
    public bool PreserveAspect
    {
        get;
        set => Set(ref field, value);
    }

    /// <summary>From where a filled one is uncovered.</summary>
    [field: Bound]
    public FillMethod FillMethod
    {
        get;
        set => Set(ref field, value);
    }

    /// <summary>The shown part of a filled image, 0 to 1.</summary>
    [field: Bound]
    public float FillAmount
    {
        get;
        set => Set(ref field, Math.Clamp(value, 0, 1));
    } = 1;

    /// <summary>Fills from the other end, or the other way round.</summary>
    [field: Bound]
    public bool FillsBackwards
    {
        get;
        set => Set(ref field, value);
    }

    /// <summary>Shows what is missing of a round fill in place of the fill itself.</summary>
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
