namespace Engine;

/// <summary>Base class for tweens that move, rotate or scale an object.</summary>
public abstract class PlaceTween : Tween
{
    [field: Bound]
    public Vector3 From { get; set; }

    [field: Bound]
    public Vector3 To { get; set; }

    /// <summary>Current position, rotation or scale of the object.</summary>
    public abstract Vector3 Value { get; set; }

    protected override void Apply(float part) => Value = Vector3.Lerp(From, To, part);
}

/// <summary>Moves its object. For a rectangle, changes the anchored position.</summary>
public sealed class PositionTween : PlaceTween
{
    public override Vector3 Value
    {
        get => Transform is LayoutRect rect ? new(rect.AnchoredPosition, 0) : Transform.LocalPosition;
        set
        {
            if (Transform is LayoutRect rect)
                rect.AnchoredPosition = new(value.X, value.Y);
            else
                Transform.LocalPosition = value;
        }
    }

    /// <summary>Starts to move an object. This replaces any earlier movement of the object.</summary>
    public static PositionTween Begin(SceneObject thing, Vector3 from, Vector3 to, float duration, float delay = 0) =>
        Begin<PositionTween>(thing, duration, delay, t => (t.From, t.To) = (from, to));
}

/// <summary>Rotates its object by angles in degrees, which may exceed a full rotation.</summary>
public sealed class RotationTween : PlaceTween
{
    public override Vector3 Value
    {
        get => Transform.LocalAngles;
        set => Transform.LocalAngles = value;
    }

    /// <summary>Starts to rotate an object. This replaces any earlier rotation of the object.</summary>
    public static RotationTween Begin(SceneObject thing, Vector3 from, Vector3 to, float duration, float delay = 0) =>
        Begin<RotationTween>(thing, duration, delay, t => (t.From, t.To) = (from, to));
}

/// <summary>Gradually changes the scale of its object.</summary>
public sealed class ScaleTween : PlaceTween
{
    public ScaleTween()
    {
        From = Vector3.One;
        To = Vector3.One;
    }

    public override Vector3 Value
    {
        get => Transform.LocalScale;
        set => Transform.LocalScale = value;
    }

    /// <summary>Starts to scale an object. This replaces any earlier scaling of the object.</summary>
    public static ScaleTween Begin(SceneObject thing, Vector3 from, Vector3 to, float duration, float delay = 0) =>
        Begin<ScaleTween>(thing, duration, delay, t => (t.From, t.To) = (from, to));
}
