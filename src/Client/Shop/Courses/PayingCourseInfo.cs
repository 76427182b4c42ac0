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

    /// <summary>Whether the flags of an account hold every monthly course. The first comes in two prices, 1 and 2.</summary>
    public static bool IsCouseType_All_(int courseTypes) => (courseTypes & 3) != 0 && (courseTypes & 12) == 12;
}
