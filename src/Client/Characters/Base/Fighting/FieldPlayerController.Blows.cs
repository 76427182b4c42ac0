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

    /// <summary>Way of the throw in this frame, in metres. The whole way is equally long at all frame rates.</summary>
    Vector3 blowedWay => blowedVel.Normalised() * (WayLeft(blowedRestTime) - WayLeft(blowedRestTime - frameTime));

    /// <summary>Metres that the character still flies in the remaining seconds of a throw.</summary>
    static float WayLeft(float restTime) => restTime > blowedBreakTime ? blowedBreakDist + (restTime - blowedBreakTime) * blowedMaxVelocitySpeed
        : restTime > 0 ? restTime * restTime * blowedBreakAccel / 2
        : 0;

    void UpdateBlowed() => blowedRestTime = Math.Max(0, blowedRestTime - frameTime);
}
