// What courses bring. The server asks the same with tables of its own.
public sealed partial class PayingCourseInfo
{
    /// <summary>
    /// Any set bit counts, so one subscription of any kind is enough; only 0 means none.
    /// </summary>
    public static bool IsCourseType_(int courseTypes) => courseTypes != 0;
    public static bool IsCourseType_Normal300_(int courseTypes) => Has(courseTypes, COURSE_TYPE.NORMAL_300);
    public static bool IsCourseType_Normal350_(int courseTypes) => Has(courseTypes, COURSE_TYPE.NORMAL_350);
    public static bool IsCourseType_Normal500_(int courseTypes) => Has(courseTypes, COURSE_TYPE.NORMAL_500);
    public static bool IsCourseType_Normal700_(int courseTypes) => Has(courseTypes, COURSE_TYPE.NORMAL_700);
    /// <summary>
    /// The yearly course has a bit of its own and plays no part in the check for all monthly
    /// courses, so 16 alone doesn't pass that check.
    /// </summary>
    public static bool IsCourseType_Normal1Year_(int courseTypes) => Has(courseTypes, COURSE_TYPE.NORMAL_1Year);

    /// <summary>Whether every monthly course is among them.</summary>
    public static bool IsCouseType_All_(int courseTypes) => IsFirst(courseTypes) && IsCourseType_Normal500_(courseTypes) && IsCourseType_Normal700_(courseTypes);

    /// <summary>
    /// These four short forms read the tables that are loaded in this process; the forms with a
    /// tables argument let the caller choose.
    /// </summary>
    public static int GetBagItemStackAddValue(int courseTypes) => GetBagItemStackAddValue(courseTypes, GlobalResources.instance);
    public static int GetGarageItemStackAddValue(int courseTypes) => GetGarageItemStackAddValue(courseTypes, GlobalResources.instance);
    public static int GetBagLimitWeightAddValue(int courseTypes) => GetBagLimitWeightAddValue(courseTypes, GlobalResources.instance);
    public static int GetBagFrameAddValue(int courseTypes) => GetBagFrameAddValue(courseTypes, GlobalResources.instance);

    /// <summary>
    /// Perk puts the course into {0}, so with the 500 course the constant read is
    /// ShopCourseBuf500_BagItemStack. The text must match the table's spelling exactly.
    /// </summary>
    public static int GetBagItemStackAddValue(int courseTypes, GlobalResources tables) => Perk(courseTypes, "ShopCourseBuf{0}_BagItemStack", tables);
    public static int GetGarageItemStackAddValue(int courseTypes, GlobalResources tables) => Perk(courseTypes, "ShopCourseBuf{0}_WarehouseItemStack", tables);
    public static int GetBagLimitWeightAddValue(int courseTypes, GlobalResources tables) => Perk(courseTypes, "ShopCourseBuf{0}_BagWeightLimit", tables);

    /// <summary>The table spells these constants in its own way.</summary>
    public static int GetBagFrameAddValue(int courseTypes, GlobalResources tables) => Perk(courseTypes, "ShopCouseBuf{0}_BagLimit", tables);

    /// <summary>
    /// Tests a single bit: in 12 (4 + 8) the 700 course is found, as 12 &amp; 8 is 8, but the 300
    /// course isn't, as 12 &amp; 1 is 0.
    /// </summary>
    static bool Has(int courseTypes, COURSE_TYPE course) => (courseTypes & (int)course) != 0;

    /// <summary>
    /// Both prices count as one course here, so holding 300 and 350 together brings the perk once,
    /// under the name "300".
    /// </summary>
    static bool IsFirst(int courseTypes) => IsCourseType_Normal300_(courseTypes) || IsCourseType_Normal350_(courseTypes);

    // Every course adds its own, and all of them together once more.
    static int Perk(int courseTypes, string name, GlobalResources tables)
    {
        // Without a course no constant is looked up.
        if (courseTypes == 0)
            return 0;
        (bool IsHeld, string Course)[] courses =
        [
            (IsFirst(courseTypes), "300"), (IsCourseType_Normal500_(courseTypes), "500"), (IsCourseType_Normal700_(courseTypes), "700"),
            (IsCourseType_Normal1Year_(courseTypes), "Year"), (IsCouseType_All_(courseTypes), "All"),
        ];
        // With 14 (2 + 4 + 8) the constants for 300, 500, 700 and All are added; with 12 just
        // those for 500 and 700.
        return courses.Where(one => one.IsHeld).Sum(one => tables.constData.GetValue(name.Replace("{0}", one.Course), 0));
    }
}
