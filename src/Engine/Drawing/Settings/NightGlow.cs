namespace Engine;

/// <summary>Lets what is drawn beside it fade by day, when stars do, too.</summary>
public sealed class NightGlow : Component
{
    /// <summary>How much is left of it in full daylight.</summary>
    [Bound] public float ByDay = 0.15f;

    protected override void OnUpdate() => Object.Get<Renderer>()?.Opacity = float.Lerp(ByDay, 1, MathF.Min(1, SceneSettings.Daylight.Stars * 2));
}
