using System.Globalization;
using static ClientRecipesElement;
using static StringTable.TableData;

// How what a recipe takes and gives reads.
public static partial class RecipeUtil
{
    public static string GetProductNameText(CreateProductInfo info, ItemElement element) =>
        $"{element.fullName} x{(info.min_num == info.max_num ? $"{info.min_num}" : $"{info.min_num}～{info.max_num}")}";

    public static string GetMaterialNameText(CreateMaterialInfo info, ItemElement? element) => GetMaterialNameText(element, info.item_level, info.need_count);

    public static string GetMaterialNameText(ItemElement? element, int upgradeLv, int count)
    {
        if (element is null || count < 1)
            return "";
        var name = element.fullName + GetItemLevelText(element, upgradeLv);
        return element.maxStack < 2 && count == 1 ? name : $"{name} x{count}";
    }

    /// <summary>How far a material must have been improved, behind its name; empty where that does not matter.</summary>
    public static string GetItemLevelText(ItemElement material, int minLevel) =>
        minLevel < 1 || !material.isUpgradePossibleEquipType ? "" : StringTable.GetStringTable(Common_ItemLevelOverlap, minLevel);

    /// <summary>How much longer something succeeds more often than usual.</summary>
    /// <param name="restTime">In seconds.</param>
    public static string BonusTimeText(double restTime)
    {
        var rest = TimeSpan.FromSeconds(Math.Truncate(restTime)).ToString("c", CultureInfo.InvariantCulture);
        return $"<color=#ff0000>{StringTable.GetStringTable(EquipEvolutionMainUI7, rest)}</color>";
    }
}
