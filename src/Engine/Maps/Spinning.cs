namespace Engine;

/// <summary>Rotates its object at a constant speed: sails of windmills, wheels, birds that circle.</summary>
public sealed class Spinning : Component
{
    /// <summary>Speed in degrees per second around each of the object's axes.</summary>
    [Bound] public Vector3 Speed;

    Quaternion _rest;

    protected override void OnCreate() => _rest = Transform.LocalRotation;

    protected override void OnUpdate()
    {
        var turned = Speed * (float)(Clock.Now % 3600);
        Transform.LocalRotation = _rest * Quaternion.CreateFromYawPitchRoll(
            float.DegreesToRadians(turned.Y), float.DegreesToRadians(turned.X), float.DegreesToRadians(turned.Z));
    }
}
