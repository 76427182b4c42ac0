using System.Collections;

public partial class CommonApi
{
    /// <summary>Whether the screen stays on (does not go to sleep) while the game runs.</summary>
    public static bool LoadSleepStop(bool defaultValue) => Preferences.GetInt("OptionControlSleepStop", defaultValue ? 1 : 0) == 1;

    /// <summary>
    /// Requests how many pages of the shortcut bar the account may use, and the number of slots per page. Players with all subscriptions
    /// have more of both.
    /// </summary>
    public static TaskHandle GetShortcutPageMax(Action<int, int> dst, Component parent)
    {
        return parent.StartTask(Ask());

        IEnumerator Ask()
        {
            yield return PayingCourseInfo.UpdateCourseInfo(null, parent);
            var courses = AccountInfo.inst.user_course_types;
            if (NetManager.inst.isAuthLogin)
                yield return PayingCourseInfo.GetEnableCourseType_1Day(today => courses = today, courses);
            var constants = GlobalResources.instance.constData;
            if (PayingCourseInfo.IsCouseType_All_(courses))
                dst(constants.shortcutPageMaxWithCourses, constants.shortcutSlotMaxWithCourses);
            else
                dst(constants.shortcutPageMax, constants.shortcutSlotMax);
        }
    }
}
