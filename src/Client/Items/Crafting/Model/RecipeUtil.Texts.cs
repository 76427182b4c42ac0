using static ClientRecipesElement;
using static StringTable.TableData;

// How what a recipe takes and gives reads.
public static partial class RecipeUtil
{
    public static string GetProductNameText(CreateProductInfo info, ItemElement element) =>
        $"{element.fullName} x{(info.min_num == info.max_num ? $"{info.min_num}" : $"{info.min_num}～{info.max_num}")}";

    public static string GetMaterialNameText(CreateMaterialInfo info, ItemElement? element)
    {
        if (element is null || info.need_count < 1)
            return "";
        var name = element.fullName + GetItemLevelText(element, info.item_level);
        return element.maxStack < 2 && info.need_count == 1 ? name : $"{name} x{info.need_count}";
    }

    /// <summary>How far a material must have been improved, behind its name; empty where that does not matter.</summary>
    public static string GetItemLevelText(ItemElement material, int minLevel) =>
        minLevel < 1 || !material.isUpgradePossibleEquipType ? "" : StringTable.GetStringTable(Common_ItemLevelOverlap, minLevel);
}
