namespace Designer;

/// <summary>Follows a curve of values from the moment at which its object appears.</summary>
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

/// <summary>Fades the first surface below its object in and out along a curve.</summary>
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

/// <summary>Dissolves the first surface below its object along a curve.</summary>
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
