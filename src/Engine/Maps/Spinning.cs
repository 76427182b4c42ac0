namespace Engine;

/// <summary>Turns its object evenly: sails, wheels, birds that circle.</summary>
public sealed class Spinning : Component
{
    /// <summary>Degrees a second around each of the object's axes.</summary>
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
