namespace Engine;

/// <summary>Lights the lamp of its object as the stars come out.</summary>
public sealed class NightLamp : Component
{
    /// <summary>The lamp's light at night; linear, and may exceed 1.</summary>
    [Bound] public Vector3 Shine = new(2.6f, 1.45f, 0.55f);

    protected override void OnUpdate()
    {
        if (Object.Get<Light>() is not { } lamp)
            return;
        // They are lit before the stars are bright.
        var strength = MathF.Min(1, SceneSettings.Daylight.Stars * 2);
        lamp.Enabled = strength > 0;
        lamp.Color = new(Shine.X, Shine.Y, Shine.Z);
        lamp.Intensity = strength;
    }
}
