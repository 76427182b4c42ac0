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

    public static int GetBagItemStackAddValue(int courseTypes) => Perk(courseTypes, "BagItemStack");
    public static int GetGarageItemStackAddValue(int courseTypes) => Perk(courseTypes, "WarehouseItemStack");
    public static int GetBagLimitWeightAddValue(int courseTypes) => Perk(courseTypes, "BagWeightLimit");
    public static int GetBagFrameAddValue(int courseTypes) => Perk(courseTypes, "BagLimit", "ShopCouseBuf");

    // Every course adds its own, and all of them together once more.
    static int Perk(int courseTypes, string name, string prefix = "ShopCourseBuf")
    {
        (bool IsHeld, string Course)[] courses =
        [
            ((courseTypes & 3) != 0, "300"), ((courseTypes & 4) != 0, "500"), ((courseTypes & 8) != 0, "700"), ((courseTypes & 16) != 0, "Year"),
            (IsCouseType_All_(courseTypes), "All"),
        ];
        return courses.Where(one => one.IsHeld).Sum(one => GlobalResources.instance.constData.GetValue($"{prefix}{one.Course}_{name}", 0));
    }
}
