namespace Engine;

/// <summary>Gradually changes the colour of its object's graphic.</summary>
public class ColorTween : Tween
{
    [field: Bound]
    public Color From { get; set; } = Color.White;

    [field: Bound]
    public Color To { get; set; } = Color.White;

    public virtual Color Value
    {
        get => Get<Graphic>()?.Color ?? Color.White;
        set
        {
            if (Get<Graphic>() is { } graphic)
                graphic.Color = value;
        }
    }

    /// <summary>Starts to change an object's colour. This replaces any earlier colour change of the object.</summary>
    public static ColorTween Begin(SceneObject thing, Color from, Color to, float duration, float delay = 0) =>
        Begin<ColorTween>(thing, duration, delay, t => (t.From, t.To) = (from, to));

    protected override void Apply(float part) => Value = (Color)Vector4.Lerp(From, To, part);
}
