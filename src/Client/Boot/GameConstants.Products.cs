// Keys of the store's products. A product's identifier consists of the package name, an underscore and the key.
public static partial class GameConstants
{
    public const string productIdKey_normal300 = "normal300";
    public const string productIdKey_normal350 = "normal350";
    public const string productIdKey_normal500 = "normal500";
    public const string productIdKey_normal700 = "normal700";
    public const string productIdKey_normal1Year = "normalYear";
    public const string productIdKey_normal1Year_2 = "normal20000";
    public const string productIdKey_extraloginbonus = "extraloginbonus";

    public static readonly string[] CourseProductIdKeys =
        [productIdKey_normal300, productIdKey_normal350, productIdKey_normal500, productIdKey_normal700, productIdKey_normal1Year, productIdKey_normal1Year_2];

    public const string ITEM_TYPE_INAPP = "inapp";
    public const string ITEM_TYPE_SUBS = "subs";

    public static string GetProductIdKeyByProductId(string pid)
    {
        pid = WithoutEnd(WithoutEnd(pid, "_1"), "_test");
        return pid[(pid.LastIndexOf('_') + 1)..];
    }

    public static bool IsCourseProductId(string pid) => CourseProductIdKeys.Contains(GetProductIdKeyByProductId(pid));

    public static string GetItemTypeByProductIdForGoogleplay(string sku) => IsCourseProductId(sku) ? ITEM_TYPE_SUBS : ITEM_TYPE_INAPP;

    static string WithoutEnd(string text, string end) => text.EndsWith(end, StringComparison.Ordinal) ? text[..^end.Length] : text;
}
