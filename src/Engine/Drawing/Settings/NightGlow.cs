namespace Engine;

/// <summary>Makes the image of its object fade by day, together with the stars. For objects that glow at night.</summary>
[EffectPart]
public sealed class NightGlow : Component
{
    /// <summary>Opacity in full daylight.</summary>
    [Bound] public float ByDay = 0.15f;

    protected override void OnUpdate() => Object.Get<Renderer>()?.Opacity = float.Lerp(ByDay, 1, MathF.Min(1, SceneSettings.Daylight.Stars * 2));
}
