/// <summary>Animates the tint of a material, which affects all objects that share the material.</summary>
public class TweenTintColor : ColorTween
{
    const string TintColorId = "_TintColor";

    public Material? targetMaterial { get; set; }

    public override Color Value
    {
        // Reads as black while there is no material; setting the colour then does nothing.
        get => targetMaterial.Exists() ? (Color)targetMaterial.Get(TintColorId) : Color.Black;
        set
        {
            if (targetMaterial.Exists())
                targetMaterial.Set(TintColorId, value);
        }
    }

    public static new TweenTintColor Begin(SceneObject go, Color from, Color to, float duration, float delay = 0) =>
        Begin<TweenTintColor>(go, duration, delay, tween => (tween.From, tween.To) = (from, to));

    /// <summary>
    /// Keeps a material that was assigned earlier, and otherwise takes the shared one of the
    /// renderer on this object.
    /// </summary>
    protected override void OnCreate() => targetMaterial ??= Get<Renderer>()?.SharedMaterial;

    /// <summary>
    /// Limits the progress, so that a part of 1.1 counts as 1 and the colour stays between From and
    /// To.
    /// </summary>
    protected override void Apply(float part) => base.Apply(Math.Clamp(part, 0, 1));
}
