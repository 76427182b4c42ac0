using System.Collections;

/// <summary>The paid courses of the account. There are none yet.</summary>
public sealed partial class PayingCourseInfo
{
    /// <summary>Calls back with whether anything has changed.</summary>
    public static IEnumerator UpdateCourseInfo(Action<bool>? dst, Component owner)
    {
        dst?.Invoke(false);
        yield break;
    }
}
