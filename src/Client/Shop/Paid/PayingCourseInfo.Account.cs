using System.Collections;
using System.Globalization;

// Copies the web server's subscription data into the account's data, and saves the end dates on the device.
public partial class PayingCourseInfo
{
    public const string course300TimeKey = "LimitTimeCourse300", course500TimeKey = "LimitTimeCourse500",
        course700TimeKey = "LimitTimeCourse700", course1YearTimeKey = "LimitTimeCourse1Year";

    static readonly (COURSE_TYPE type, string key)[] Ends =
    [
        (COURSE_TYPE.NORMAL_300, course300TimeKey), (COURSE_TYPE.NORMAL_500, course500TimeKey),
        (COURSE_TYPE.NORMAL_700, course700TimeKey), (COURSE_TYPE.NORMAL_1Year, course1YearTimeKey),
    ];

    /// <summary>
    /// Requests the account's subscriptions and calls back with whether they have changed. An error counts as a change, so that the game
    /// server checks the subscriptions again.
    /// </summary>
    public static IEnumerator UpdateCourseInfo(Action<bool>? dst, Component owner)
    {
        var info = new PayingCourseInfo();
        yield return Request(info, owner);
        var account = AccountInfo.inst;
        if (info.IsRequestError)
        {
            account.is_charged_course = true;
            dst?.Invoke(true);
            yield break;
        }
        var isChanged = account.user_course_types != info.CourseTypes;
        account.user_course_types = info.CourseTypes;
        account.is_charged_course = info.IsCourseType;
        account.is_course_pending = info.is_pending;
        DateTime?[] limits = [info.TimeLimit_Normal300, info.TimeLimit_Normal500, info.TimeLimit_Normal700, info.TimeLimit_Normal1Year];
        foreach (var ((_, key), end) in Ends.Zip(limits))
        {
            if (end is { } date)
                Preferences.Set(key, date.ToString("s", CultureInfo.InvariantCulture));
            else
                Preferences.Delete(key);
        }
        dst?.Invoke(isChanged);
    }

    /// <summary>Calls back with the subscriptions that are valid today, including those that have already ended today.</summary>
    public static TaskHandle GetEnableCourseType_1Day(Action<int>? dst, int courseType) => CommonApi.GetServerTimeOnLocale(now =>
    {
        foreach (var (type, key) in Ends)
        {
            var isHeld = type == COURSE_TYPE.NORMAL_300 ? IsFirst(courseType) : Has(courseType, type);
            if (!isHeld && DateTime.TryParse(Preferences.GetText(key), CultureInfo.InvariantCulture, out var end) && now < end.Date.AddDays(1))
                courseType |= (int)type;
        }
        dst?.Invoke(courseType);
    });
}
