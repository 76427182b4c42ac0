namespace Engine;

/// <summary>
/// Hides everything below its object that lies outside the object's rectangle. Hidden parts cannot be clicked either. The object must not
/// be rotated.
/// </summary>
public sealed class RectMask : Component
{
    /// <summary>Additional width that is hidden at each edge. Negative values show more.</summary>
    [field: Bound]
    public Padding Padding
    {
        get;
        set
        {
            field = value;
            UiChanges.Content++;
        }
    }

    /// <summary>Width at each edge within which the content fades out.</summary>
    public Padding Fade
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            UiChanges.Content++;
        }
    }
}
