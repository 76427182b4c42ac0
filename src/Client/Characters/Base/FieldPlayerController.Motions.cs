using System.Collections;

// So far a character stands or runs. People share their motions, monsters bring their own.
public partial class FieldPlayerController
{
    const string PeopleMotions = "motion/cm_prefab";
    const float MotionFade = 0.2f, TurnSpeed = 900;

    bool _isRunning;
    Quaternion _seenRotation = Quaternion.Identity;

    void PlayMotion(bool isRunning)
    {
        if (!charAnim.Exists() || _isRunning == isRunning && charAnim.IsPlaying)
            return;
        _isRunning = isRunning;
        charAnim.CrossFade((IsMob, isRunning) switch
        {
            (true, true) => "move",
            (true, false) => "standby",
            (false, true) => "cm_run",
            _ => "cm_standby",
        }, MotionFade);
    }

    IEnumerator LearnMotions(Animator animator)
    {
        SceneObject? source = null;
        yield return AssetBundleManager.instance.LoadAssetBundleObject((_, asset) => source = asset as SceneObject, PeopleMotions);
        if (!animator.Exists() || source?.Get<Animator>() is not { } known)
            yield break;
        foreach (var motion in known.States)
            animator.Add(motion.Clip, motion.Name, motion.Wrap);
        animator.Stop();
        PlayMotion(_isRunning);
    }

    /// <summary>The character faces its way at once; what is seen of it follows, so that it does not jerk.</summary>
    void TurnModel()
    {
        if (!avatarObject.Exists())
            return;
        var rotation = Transform.Rotation;
        var missing = 2 * MathF.Acos(Math.Clamp(MathF.Abs(Quaternion.Dot(_seenRotation, rotation)), 0, 1));
        var step = float.DegreesToRadians(TurnSpeed) * (float)Clock.Delta;
        _seenRotation = missing <= step ? rotation : Quaternion.Slerp(_seenRotation, rotation, step / missing);
        avatarObject.Transform.Rotation = _seenRotation;
    }
}
