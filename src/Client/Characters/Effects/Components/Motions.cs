/// <summary>Moves its object along the object's own axes, in metres per second.</summary>
[EffectPart]
public sealed class moveThis : Component
{
    [Bound] public float translationSpeedX, translationSpeedY = 1, translationSpeedZ;

    protected override void OnUpdate() =>
        Transform.Position += Vector3.Transform(new Vector3(translationSpeedX, translationSpeedY, translationSpeedZ) * (float)Clock.GameDelta, Transform.Rotation);
}

/// <summary>Rotates its object about the object's own axes, in degrees per second.</summary>
[EffectPart]
public sealed class rotateThis : Component
{
    [Bound] public float rotationSpeedX = 90, rotationSpeedY, rotationSpeedZ;

    protected override void OnUpdate() =>
        Transform.LocalRotation *= Angles.ToRotation(new Vector3(rotationSpeedX, rotationSpeedY, rotationSpeedZ) * (float)Clock.GameDelta);
}

/// <summary>Rotates its object once by random angles, each within its own range in degrees.</summary>
[EffectPart]
public sealed class RandomRotationStart : Component
{
    [Bound] public Vector2 m_xRotationRange, m_yRotationRange, m_zRotationRange;

    protected override void OnCreate() =>
        Transform.LocalRotation *= Angles.ToRotation(new(Pick(m_xRotationRange), Pick(m_yRotationRange), Pick(m_zRotationRange)));

    static float Pick(Vector2 range) => GameRandom.Range(range.X, range.Y);
}

/// <summary>
/// Stores how much an object grows, and how long it takes to grow, stay large and shrink again. Other components read these values.
/// </summary>
[EffectPart]
public sealed class scaleThisTimed : Component
{
    [Bound] public float scale, delayBeforeBegin, scaleUpTime, remainScaled, scaleDownTime;
}
