namespace Engine;

/// <summary>Cuts off what lies outside its rectangle, for the eye and for pointers. It must not be turned.</summary>
public sealed class RectMask : Component
{
    /// <summary>Room that is cut off at the edges; negative room shows more.</summary>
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

    /// <summary>Over so much room at each edge what is cut off fades.</summary>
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
