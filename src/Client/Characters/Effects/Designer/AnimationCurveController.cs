namespace Designer;

/// <summary>Base class for components that change a value along a curve, from the moment at which their object appears.</summary>
[EffectPart]
public class AnimationCurveController : Component
{
    [Bound] public Curve? FadeCurve;

    public float ElapsedTime { get; protected set; }
    public virtual float Value => FadeCurve?.At(ElapsedTime) ?? 0;

    protected override void OnStart() => ElapsedTime = 0;

    protected override void OnUpdate()
    {
        if (FadeCurve is not null)
            ElapsedTime += (float)Clock.GameDelta;
    }
}

/// <summary>Changes the transparency of an effect along a curve. Affects the first visible model among its object's children.</summary>
public sealed class AlphaAnimationController : AnimationCurveController
{
    Material? ThisMaterial;

    protected override void OnStart()
    {
        base.OnStart();
        ThisMaterial = Object.GetBelow<Renderer>(withInactive: false)?.Material;
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        ThisMaterial?.Set("_TintColor", ThisMaterial.Get("_TintColor") with { W = Math.Clamp(Value, 0, 1) });
    }
}

/// <summary>Dissolves an effect along a curve. Affects the first visible model among its object's children.</summary>
public sealed class DissolveAnimationController : AnimationCurveController
{
    Material? DissolveMaterial;

    protected override void OnStart()
    {
        base.OnStart();
        DissolveMaterial = Object.GetBelow<Renderer>(withInactive: false)?.Material;
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        DissolveMaterial?.Set("_CutOff", Math.Clamp(Value, 0, 1));
    }
}
