/*
 * Keeps the subscriptions of an account as bit flags, with an end date for each, and works out the
 * benefits they bring. Request clears the flags and the error state, then starts a web request
 * whose callback parses the response with GetUserCourseData and passes the entries to Read, which
 * sets flags and dates. The instance properties only look at that state, so they are meaningful
 * once Request has run to its end. No flags can also mean a failed request, so check
 * IsRequestError first. The static methods take the flags as a number and need no instance.
 */
using System.Collections;
using System.Globalization;
using System.Text.Json;
using Morvik.Context.PlayerPrefsService;

/// <summary>Subscriptions of the account, as sent by the web server.</summary>
public sealed partial class PayingCourseInfo
{
    /// <summary>Kinds of subscriptions. NORMAL_300 and NORMAL_350 are the same subscription at two prices.</summary>
    [Flags]
    public enum COURSE_TYPE
    {
        /// <summary>
        /// Each kind is a separate power of two, so a set of them fits in one int: 350 and 700
        /// together are 10. The value 0 must stay free, because TypeOf returns it for unknown
        /// products.
        /// </summary>
        NORMAL_300 = 1, NORMAL_350 = 2, NORMAL_500 = 4, NORMAL_700 = 8, NORMAL_1Year = 16,
    }

    /// <summary>A subscription in the web server's response. If it is pending, it is not paid yet.</summary>
    public readonly record struct UserCourseData(string subscription_type, bool is_trial, string limit_dt, bool is_pending);

    /// <summary>
    /// Read in both directions: TypeOf goes from ID to flag, CodesOf from flags to IDs in this
    /// order. A kind without an entry here would be skipped by Read.
    /// </summary>
    static readonly (COURSE_TYPE type, string code)[] Codes =
    [
        (COURSE_TYPE.NORMAL_300, GameConstants.productIdKey_normal300), (COURSE_TYPE.NORMAL_350, GameConstants.productIdKey_normal350),
        (COURSE_TYPE.NORMAL_500, GameConstants.productIdKey_normal500), (COURSE_TYPE.NORMAL_700, GameConstants.productIdKey_normal700),
        (COURSE_TYPE.NORMAL_1Year, GameConstants.productIdKey_normal1Year),
    ];

    /// <summary>
    /// Combination of COURSE_TYPE bits. Pending subscriptions never get a bit, so a set bit stands
    /// for an entry that wasn't marked as pending.
    /// </summary>
    int m_CourseTypeBitFlag;
    /// <summary>
    /// Tells a failed request apart from an account without subscriptions, since the flags are 0 in
    /// both cases.
    /// </summary>
    bool m_IsRequestError;
    string m_RequestStatusCode = "";
    /// <summary>
    /// The 300 and 350 kinds share the first date. A date can be null although the flag is set,
    /// namely when the server's text couldn't be parsed.
    /// </summary>
    DateTime? m_TimeLimitNormal300, m_TimeLimitNormal500, m_TimeLimitNormal700, m_TimeLimitNormal1Year;

    public bool is_pending { get; private set; }

    public int CourseTypes => m_CourseTypeBitFlag;
    public bool IsCourseType => IsCourseType_(CourseTypes);
    public bool IsCourseType_Normal300 => IsCourseType_Normal300_(CourseTypes);
    public bool IsCourseType_Normal350 => IsCourseType_Normal350_(CourseTypes);
    public bool IsCourseType_Normal500 => IsCourseType_Normal500_(CourseTypes);
    public bool IsCourseType_Normal700 => IsCourseType_Normal700_(CourseTypes);
    public bool IsCourseType_Normal1Year => IsCourseType_Normal1Year_(CourseTypes);
    public bool IsCouseType_All => IsCouseType_All_(CourseTypes);

    public bool IsRequestError => m_IsRequestError;
    public string RequestStatusCode => m_RequestStatusCode;

    /// <summary>IDs of the account's subscriptions in the app store.</summary>
    public string[] CourseTypeCodeList => CodesOf(CourseTypes);

    public DateTime? TimeLimit_Normal300 => m_TimeLimitNormal300;
    public DateTime? TimeLimit_Normal500 => m_TimeLimitNormal500;
    public DateTime? TimeLimit_Normal700 => m_TimeLimitNormal700;
    public DateTime? TimeLimit_Normal1Year => m_TimeLimitNormal1Year;

    /// <summary>
    /// For 10 this gives the IDs of the 350 and 700 kinds, in that order; for 0 an empty array.
    /// </summary>
    public static string[] CodesOf(int courseTypes) => [.. Codes.Where(one => Has(courseTypes, one.type)).Select(one => one.code)];

    /// <summary>Returns the flag for a subscription's ID in the app store; 0 for other products.</summary>
    public static int TypeOf(string code) => (int)Array.Find(Codes, one => one.code == code).type;

    /// <summary>Requests the subscriptions. The owner component runs the request, so it continues if the caller stops waiting.</summary>
    public static IEnumerator Request(PayingCourseInfo courseInfo, Component owner)
    {
        // Cleared before the request is sent, so that after a failure the flags don't show the
        // subscriptions of an earlier response.
        courseInfo.m_CourseTypeBitFlag = 0;
        courseInfo.m_IsRequestError = false;
        courseInfo.m_RequestStatusCode = "";
        yield return owner.StartTask(WWWUtil.WebAPIRequestTask((text, error, status) =>
        {
            // Stored for successes and failures alike; a missing status becomes an empty string,
            // so readers needn't check for null.
            courseInfo.m_RequestStatusCode = status ?? "";
            // An empty list is a success and means no subscriptions; only an error or a null
            // result from parsing sets the error flag. After an error the text isn't parsed.
            if (error is null && GetUserCourseData(text) is { } courses)
                courseInfo.Read(courses);
            else
                courseInfo.m_IsRequestError = true;
        }, GameConstants.WebAPIHttpHost, "/utility/usercourse_integration/", WWWUtil.GetWebAPIRequestParamBase()));
    }

    /// <summary>Reads the subscriptions from a response; returns null if the response is invalid.</summary>
    public static UserCourseData[]? GetUserCourseData(string? text)
    {
        // Assigned in one step after all entries are converted, so a bad entry leaves null here
        // and never a partial list.
        UserCourseData[]? courses = null;
        // The type and the end date must be present, as GetProperty throws without them, though a
        // JSON null becomes an empty string. The two flags are optional, and only a JSON true
        // counts: a missing flag, the number 1 or the text "true" gives false.
        HttpUtil.ReadJson(text, json => courses = [.. json.EnumerateArray().Select(course => new UserCourseData(
            course.GetProperty("subscription_type").GetString() ?? "",
            course.TryGetProperty("is_trial", out var trial) && trial.ValueKind == JsonValueKind.True,
            course.GetProperty("limit_dt").GetString() ?? "",
            course.TryGetProperty("is_pending", out var pending) && pending.ValueKind == JsonValueKind.True))]);
        return courses;
    }

    void Read(UserCourseData[] courses)
    {
        foreach (var course in courses)
        {
            // Comes before the skip below, which would otherwise pass over pending entries unseen.
            // One pending entry is enough, whatever its type.
            is_pending |= course.is_pending;
            // The pattern lets through just a nonzero flag and names it type; an ID that isn't in
            // Codes gives 0 and is skipped.
            if (course.is_pending || TypeOf(course.subscription_type) is not (not 0 and var type))
                continue;
            m_CourseTypeBitFlag |= type;
            // "2030-01-31" is parsed as "2030/01/31", with the invariant culture so that the
            // device's language has no influence. Unreadable text gives null, but the subscription
            // still counts.
            DateTime? end = DateTime.TryParse(course.limit_dt.Replace('-', '/'), CultureInfo.InvariantCulture, out var date) ? date : null;
            // TypeOf returns the flag of a single entry, so exactly one branch fits. If a kind
            // occurs twice, the later entry's date wins.
            switch ((COURSE_TYPE)type)
            {
                case COURSE_TYPE.NORMAL_500: m_TimeLimitNormal500 = end; break;
                case COURSE_TYPE.NORMAL_700: m_TimeLimitNormal700 = end; break;
                case COURSE_TYPE.NORMAL_1Year: m_TimeLimitNormal1Year = end; break;
                // Takes both 300 and 350. A new kind needs its own case, or its date would
                // overwrite this one.
                default: m_TimeLimitNormal300 = end; break;
            }
        }
        // Reached after every valid response, even an empty one; a failed request leaves the
        // setting as it was.
        if (!is_pending)
            ApplicationConfig.isAccountHoldingShow = false;
    }

    // Benefits of the subscriptions. The server uses the same methods with its own tables.

    public static bool IsCourseType_(int courseTypes) => courseTypes != 0;
    public static bool IsCourseType_Normal300_(int courseTypes) => Has(courseTypes, COURSE_TYPE.NORMAL_300);
    public static bool IsCourseType_Normal350_(int courseTypes) => Has(courseTypes, COURSE_TYPE.NORMAL_350);
    public static bool IsCourseType_Normal500_(int courseTypes) => Has(courseTypes, COURSE_TYPE.NORMAL_500);
    public static bool IsCourseType_Normal700_(int courseTypes) => Has(courseTypes, COURSE_TYPE.NORMAL_700);
    public static bool IsCourseType_Normal1Year_(int courseTypes) => Has(courseTypes, COURSE_TYPE.NORMAL_1Year);

    /// <summary>Whether the account has all monthly subscriptions.</summary>
    public static bool IsCouseType_All_(int courseTypes) => IsFirst(courseTypes) && IsCourseType_Normal500_(courseTypes) && IsCourseType_Normal700_(courseTypes);

    public static int GetBagItemStackAddValue(int courseTypes) => GetBagItemStackAddValue(courseTypes, GlobalResources.instance);
    public static int GetGarageItemStackAddValue(int courseTypes) => GetGarageItemStackAddValue(courseTypes, GlobalResources.instance);
    public static int GetBagLimitWeightAddValue(int courseTypes) => GetBagLimitWeightAddValue(courseTypes, GlobalResources.instance);
    public static int GetBagFrameAddValue(int courseTypes) => GetBagFrameAddValue(courseTypes, GlobalResources.instance);

    /// <summary>
    /// Hands over the table's lookup, not a value, because Perk calls it once for each name that
    /// applies.
    /// </summary>
    public static int GetBagItemStackAddValue(int courseTypes, GlobalResources tables) => Perk(courseTypes, tables.constData.courseBagItemStack);
    public static int GetGarageItemStackAddValue(int courseTypes, GlobalResources tables) => Perk(courseTypes, tables.constData.courseWarehouseItemStack);
    public static int GetBagLimitWeightAddValue(int courseTypes, GlobalResources tables) => Perk(courseTypes, tables.constData.courseBagWeightLimit);
    public static int GetBagFrameAddValue(int courseTypes, GlobalResources tables) => Perk(courseTypes, tables.constData.courseBagLimit);

    static bool Has(int courseTypes, COURSE_TYPE course) => (courseTypes & (int)course) != 0;

    /// <summary>
    /// Treats the two prices as one subscription, so having both flags doesn't double the benefit.
    /// </summary>
    static bool IsFirst(int courseTypes) => IsCourseType_Normal300_(courseTypes) || IsCourseType_Normal350_(courseTypes);

    // Adds up a benefit over all subscriptions of the account. Having every monthly subscription gives an extra benefit.
    static int Perk(int courseTypes, Func<string, int> perkOf)
    {
        if (courseTypes == 0)
            return 0;
        (bool IsHeld, string Course)[] courses =
        [
            (IsFirst(courseTypes), "300"), (IsCourseType_Normal500_(courseTypes), "500"), (IsCourseType_Normal700_(courseTypes), "700"),
            (IsCourseType_Normal1Year_(courseTypes), "Year"), (IsCouseType_All_(courseTypes), "All"),
        ];
        // With 17 (1 + 16) the values for "300" and "Year" are added. With 13 (1 + 4 + 8) "All"
        // comes on top of "300", "500" and "700".
        return courses.Where(one => one.IsHeld).Sum(one => perkOf(one.Course));
    }
}
