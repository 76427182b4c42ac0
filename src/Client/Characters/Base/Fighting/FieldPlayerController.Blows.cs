// Characters that a hit throws back move fast at first and slow down over the last two metres.
public partial class FieldPlayerController
{
    const float blowedMaxVelocitySpeed = 15;
    const float blowedBreakTime = 0.5f, blowedBreakDist = 2;
    const float blowedBreakAccel = 2 * blowedBreakDist / (blowedBreakTime * blowedBreakTime);

    float blowedRestTime;
    Vector3 blowedVel;

    public bool blowedEnable => blowedRestTime > 0;

    public void StartBlowed(Vector3 direction, float distance)
    {
        var braking = Math.Min(distance, blowedBreakDist);
        blowedVel = direction * blowedMaxVelocitySpeed;
        if (isJumping)
            blowedVel.Y = 0;
        blowedRestTime = (distance - braking) / blowedMaxVelocitySpeed + MathF.Sqrt(2 * braking / blowedBreakAccel);
    }

    /// <summary>Average velocity of the throw in this frame. With it, the whole distance is the same at all frame rates.</summary>
    Vector3 forceVelocity => blowedEnable && frameTime > 0
        ? blowedVel.Normalised() * ((WayLeft(blowedRestTime) - WayLeft(blowedRestTime - frameTime)) / frameTime) : Vector3.Zero;

    /// <summary>Metres that the character still flies in the remaining seconds of a throw.</summary>
    static float WayLeft(float restTime) => restTime <= 0 ? 0
        : restTime > blowedBreakTime ? blowedBreakDist + (restTime - blowedBreakTime) * blowedMaxVelocitySpeed
        : restTime * restTime * blowedBreakAccel / 2;

    void UpdateBlowed() => blowedRestTime = Math.Max(0, blowedRestTime - frameTime);
}
