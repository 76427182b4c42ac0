/*
 * Builds descriptions from the ItemElement alone, so they contain no data of an individual copy,
 * such as its upgrades or random bonuses. CreateDescription appends the sections to one
 * StringBuilder in display order; some helpers return their text, others write into the builder
 * themselves.
 */
using System.Text;
using static StringTable.TableData;

// Descriptions of items that nobody owns yet, such as goods in a shop, prizes and products of recipes.
public static partial class ItemDescription
{
    public static string CreateDescription(ItemElement item)
    {
        var text = new StringBuilder(item.jpDescription.TrimEnd()).Append("\n\n");
        // Items that attach to a slot get no trade notice. For others isTradeMaster is tested
        // first, and isTrade matters only if it is true.
        if (!item.isSlotAttachItem)
            text.Append(Notice(!item.isTradeMaster ? ItemDetailUI58 : item.isTrade == 1 ? ItemDetailUI60 : NONE_DATA));
        text.Append(Notices(item));
        if (item.isEquipItem && item.equipLv != 0)
            text.Append($"{Label(ItemDetailUI18)}{NeedText.MarkLevel($"{item.equipLv}", item.equipLv)}\n");
        text.Append(JobLines(item));
        if (item.upgMaxLv != 0)
            text.Append($"{Label(EquipUogradeItemSelectUI24)}{item.upgMaxLv}\n");
        if (item.isWeaponCategory)
            text.Append(KindLine(ItemDetailUI6, ItemData.SubKindName(item)));
        if (item.isArmor)
            text.Append(ArmorKindLine(item));
        text.Append(GenderLine(item)).Append(KindLine(item));
        if (item.isWeapon || item.isArmor)
            text.Append(CommonUtil.GetAllParamText(item));
        // The rate is stored as a fraction, so 0.05 is shown as 5.00%.
        if (item.isWeapon && item.minGuaranteedRate != 0)
            text.Append($"{Text(ItemDetailUI92)}{item.minGuaranteedRate * 100:F2}%\n");
        GetItemMaterialParamDesc(item, text);
        AddStacks(text, item);
        if (item.GetElementFixEquipElement() is { } own)
            text.Append($"{Text(ItemDetailUI37)}{CommonUtilBase.GetElementTypeName(own.GetElementType())}\n");
        GetFeatureItemDesc(item, text);
        return text.ToString();
    }

    /// <summary>
    /// Falls back to the item's own description if there is no furniture record.
    /// </summary>
    public static string CreateFurnitureDescription(ItemElement item) =>
        GlobalResources.instance.furnitureData.Find(item.itemNo)?.FullDescText() ?? item.jpDescription;

    public static void GetItemMaterialParamDesc(ItemElement item, StringBuilder text) => AddWorth(text, item, item.upgExp);
}
