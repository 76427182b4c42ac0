using System.Collections;

/// <summary>Keeps the motions of characters. None is loaded yet.</summary>
public sealed partial class MotionManager : SingletonBehaviour<MotionManager>
{
    public bool HasCache(int groupNameHash) => false;

    /// <summary>Calls back with the motion, or with none.</summary>
    public TaskHandle GetAnimationClip(Action<MotionClip?> dest, SysmotionElement element) => StartTask(Load(dest));

    public void Reset(bool isAll)
    {
    }

    static IEnumerator Load(Action<MotionClip?> dest)
    {
        dest(null);
        yield break;
    }
}
