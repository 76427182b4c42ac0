namespace Engine;

/// <summary>Gradually changes the preferred width or height of its object in a layout.</summary>
public sealed class LayoutSizeTween : Tween
{
    [field: Bound]
    public float From { get; set; }

    [field: Bound]
    public float To { get; set; }

    /// <summary>Whether the height changes instead of the width.</summary>
    [field: Bound]
    public bool ChangesHeight { get; set; }

    public float Value
    {
        get
        {
            if (Get<LayoutElement>() is not { } element)
                return -1;
            return ChangesHeight ? element.PreferredHeight : element.PreferredWidth;
        }
        set
        {
            if (Get<LayoutElement>() is not { } element)
                return;
            if (ChangesHeight)
                element.PreferredHeight = value;
            else
                element.PreferredWidth = value;
        }
    }

    protected override void Apply(float part) => Value = float.Lerp(From, To, part);
}
