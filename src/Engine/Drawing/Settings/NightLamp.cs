namespace Engine;

/// <summary>Lights the lamp of its object at dusk, when the stars appear.</summary>
public sealed class NightLamp : Component
{
    /// <summary>Colour of the lamp at night, linear; its numbers may exceed 1.</summary>
    [Bound] public Vector3 Shine = new(2.6f, 1.45f, 0.55f);

    protected override void OnUpdate()
    {
        if (Object.Get<Light>() is not { } lamp)
            return;
        // Lamps reach their full light when the stars are only half as bright as they become.
        var strength = MathF.Min(1, SceneSettings.Daylight.Stars * 2);
        lamp.Enabled = strength > 0;
        lamp.Color = new(Shine.X, Shine.Y, Shine.Z);
        lamp.Intensity = strength;
    }
}
