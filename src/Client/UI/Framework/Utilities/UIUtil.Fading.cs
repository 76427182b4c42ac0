/*
 * Display and Hide switch input off, wait for Fade and then check with IsFadedTo whether their own
 * target still holds. Wakeup and Sleep wrap them and also switch the object on or off. The
 * AlphaTween on the object is the shared state through which a newer fade overrules an older one.
 */
using System.Collections;

// Coroutines that fade objects in and out. If another fade starts on the same object, the earlier one ends.
public static partial class UIUtil
{
    public static IEnumerator Display(SceneObject obj, float fadeSec = DefaultFadeSec) => Display(null, obj, fadeSec);

    public static IEnumerator Display(Action? callBack, SceneObject obj, float fadeSec = DefaultFadeSec)
    {
        obj.GroupState.BlocksInput = false;
        yield return Fade(true, obj, fadeSec);
        if (!IsFadedTo(1, obj))
            yield break;
        obj.GroupState.BlocksInput = true;
        callBack?.Invoke();
    }

    public static IEnumerator Hide(SceneObject obj, float fadeSec = DefaultFadeSec) => Hide(null, obj, fadeSec);

    public static IEnumerator Hide(Action? callBack, SceneObject obj, float fadeSec = DefaultFadeSec)
    {
        obj.GroupState.BlocksInput = false;
        yield return Fade(false, obj, fadeSec);
        if (IsFadedTo(0, obj))
            callBack?.Invoke();
    }

    public static IEnumerator Wakeup(SceneObject obj, float fadeSec = DefaultFadeSec) => Wakeup(null, obj, fadeSec);

    /// <summary>
    /// Not an iterator itself, so the object becomes active at the call, before the first step of
    /// the coroutine.
    /// </summary>
    public static IEnumerator Wakeup(Action? callBack, SceneObject obj, float fadeSec = DefaultFadeSec)
    {
        obj.Active = true;
        return Display(callBack, obj, fadeSec);
    }

    public static IEnumerator Sleep(SceneObject obj, float fadeSec = DefaultFadeSec) => Sleep(null, obj, fadeSec);

    /// <summary>
    /// The callback runs while the object is still active. If a fade in takes over, neither step
    /// happens and the object stays active.
    /// </summary>
    public static IEnumerator Sleep(Action? callBack, SceneObject obj, float fadeSec = DefaultFadeSec) => Hide(() =>
    {
        callBack?.Invoke();
        obj.Active = false;
    }, obj, fadeSec);

    public static IEnumerator Fade(bool fadeIn, SceneObject obj, float fadeSec = DefaultFadeSec)
    {
        var (from, to) = fadeIn ? (0, 1) : (1, 0);
        var tween = AlphaTween.Begin(obj, from, to, fadeSec);
        // Example: a fade in waits for To == 1, and a Hide that sets To to 0 ends this loop.
        while (tween.Exists() && tween.Enabled && tween.To == to)
            yield return null;
    }

    /// <summary>
    /// Compares the target of the tween, not the current alpha. Without a tween, an existing object
    /// counts as faded.
    /// </summary>
    static bool IsFadedTo(float alpha, SceneObject obj) => obj.Exists() && (obj.Get<AlphaTween>()?.To ?? alpha) == alpha;
}
