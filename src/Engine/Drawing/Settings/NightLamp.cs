namespace Engine;

/// <summary>Switches on the lamp of its object at dusk, when the stars appear.</summary>
public sealed class NightLamp : Component
{
    /// <summary>Colour of the lamp at night, linear; its values can exceed 1.</summary>
    [Bound] public Vector3 Shine = new(2.6f, 1.45f, 0.55f);

    protected override void OnUpdate()
    {
        if (Object.Get<Light>() is not { } lamp)
            return;
        // Lamps reach their full brightness when the stars have reached half of theirs.
        var strength = MathF.Min(1, SceneSettings.Daylight.Stars * 2);
        lamp.Enabled = strength > 0;
        lamp.Color = new(Shine.X, Shine.Y, Shine.Z);
        lamp.Intensity = strength;
    }
}
