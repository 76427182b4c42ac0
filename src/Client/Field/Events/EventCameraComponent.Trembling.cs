// An event camera can shake: it tilts for a while, but stays at its position.
public partial class EventCameraComponent
{
    [Bound] public bool isCameraShake;

    /// <summary>Largest tilt up and down in degrees, and the seconds from the middle position to that tilt.</summary>
    [Bound] public float shakeVerticalAmp = 0.05f, shakeVerticalInterval = 0.04f;
    [Bound] public float shakeHorizontalAmp = 0.15f, shakeHorizontalInterval = 0.05f;

    /// <summary>Seconds for which the camera shakes, and seconds before the shaking begins.</summary>
    [Bound] public float shakingTime = 8, shakeStartTime;

    Quaternion? frameEndQuat;
    float shakeVerticalVal, shakeHorizontalVal;

    void Shake()
    {
        var passed = (float)(Clock.Now - firstStartTime!.Value) - shakeStartTime;
        var isShaking = passed >= 0 && passed < shakingTime;
        shakeVerticalVal = isShaking ? shakeVerticalAmp * Swing(passed, shakeVerticalInterval) : 0;
        shakeHorizontalVal = isShaking ? shakeHorizontalAmp * Swing(passed, shakeHorizontalInterval) : 0;
    }

    void ShowShake()
    {
        if (frameEndQuat is { } still)
            Transform.Rotation = still;
        frameEndQuat = null;
        if (shakeVerticalVal == 0 && shakeHorizontalVal == 0)
            return;
        frameEndQuat = Transform.Rotation;
        Transform.Rotation *= Angles.ToRotation(new(shakeVerticalVal, shakeHorizontalVal, 0));
        Transform.Position = camLookAt;
    }

    /// <summary>
    /// Position within an oscillation that goes evenly from 0 to 1, to -1 and back to 0. Each quarter takes one interval.
    /// </summary>
    static float Swing(float time, float interval)
    {
        if (interval <= 0)
            return 0;
        var quarter = time / interval % 4;
        return quarter < 1 ? quarter : quarter < 3 ? 2 - quarter : quarter - 4;
    }
}
