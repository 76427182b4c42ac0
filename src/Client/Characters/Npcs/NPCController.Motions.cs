/*
 * Plays an animation of an NPC by name and holds the caller for its length, but at most
 * LongestWait: 0.3 seconds for a motion of 0.3, and 0.5 for one of 2.
 */
using System.Collections;

public partial class NPCController
{
    const float LongestWait = 0.5f;

    /// <summary>Plays the animation with this name. If the NPC has no such animation, uses that of players.</summary>
    public IEnumerator AnimationPlay(string mosion_name, bool wait_motion_play)
    {
        if (!charAnim.Exists() || mosion_name.Length == 0)
            yield break;
        if (!charAnim.Has(mosion_name) && !isObjNPC && !isLodModel && PlayerController.inst.charAnim?[mosion_name] is { } known)
            charAnim.Add(known.Clip, mosion_name, known.Wrap);
        if (charAnim[mosion_name] is not { Length: > 0 } motion)
            yield break;
        charAnim.CrossFade(mosion_name);
        var wrap = motion.Wrap == WrapMode.Default ? motion.Clip.Wrap : motion.Wrap;
        // A motion that plays once needs the default animation queued behind it; one with another
        // wrap mode goes on unless wait_motion_play is set.
        if (wait_motion_play || wrap is WrapMode.Default or WrapMode.Once)
            charAnim.Queue(charAnim.DefaultName);
        yield return new Seconds(Math.Min(motion.Length, LongestWait));
    }
}
