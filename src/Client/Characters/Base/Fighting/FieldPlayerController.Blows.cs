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

    void UpdateBlowed()
    {
        if (!blowedEnable || isHitStoping)
            return;
        forceVelocity += blowedRestTime > blowedBreakTime ? blowedVel : blowedVel.Normalised() * blowedRestTime * blowedBreakAccel;
        blowedRestTime = Math.Max(0, blowedRestTime - frameTime);
    }
}
