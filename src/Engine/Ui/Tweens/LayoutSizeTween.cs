namespace Engine;

/// <summary>Changes the preferred width or height of its object's layout element.</summary>
public sealed class LayoutSizeTween : Tween
{
    [field: Bound]
    public float From { get; set; }

    [field: Bound]
    public float To { get; set; }

    /// <summary>Changes the height instead of the width.</summary>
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

    /// <summary>Starts a change of size, in place of the one that the object may have.</summary>
    public static LayoutSizeTween Begin(SceneObject thing, float from, float to, float duration, float delay = 0) =>
        Begin<LayoutSizeTween>(thing, duration, delay, t => (t.From, t.To) = (from, to));

    protected override void Apply(float part) => Value = float.Lerp(From, To, part);
}
