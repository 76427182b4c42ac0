namespace Engine;

/// <summary>
/// Fades its object in or out. If the object has a <see cref="GroupState"/>, everything below it fades too, otherwise only the object's
/// graphic.
/// </summary>
public sealed class AlphaTween : Tween
{
    [field: Bound]
    public float From { get; set; } = 1;

    [field: Bound]
    public float To { get; set; } = 1;

    /// <summary>Current opacity of the object.</summary>
    public float Value
    {
        get => Get<GroupState>()?.Alpha ?? Get<Graphic>()?.Alpha ?? 1;
        set
        {
            if (Get<GroupState>() is { } group)
                group.Alpha = value;
            else if (Get<Graphic>() is { } graphic)
                graphic.Alpha = value;
        }
    }

    /// <summary>Starts to fade an object. This replaces any earlier fade of the object.</summary>
    public static AlphaTween Begin(SceneObject thing, float from, float to, float duration, float delay = 0) =>
        Begin<AlphaTween>(thing, duration, delay, t => (t.From, t.To) = (from, to));

    protected override void Apply(float part) => Value = float.Lerp(From, To, part);
}
