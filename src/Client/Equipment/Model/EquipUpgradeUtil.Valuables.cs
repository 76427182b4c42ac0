using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

namespace Equip;

public static partial class EquipUpgradeUtil
{
    static readonly StringTable.TableData[] Modifications =
    [
        ValuableItemConfirmationUI17, ValuableItemConfirmationUI18, ValuableItemConfirmationUI19, ValuableItemConfirmationUI20,
        ValuableItemConfirmationUI21, ValuableItemConfirmationUI22, ValuableItemConfirmationUI23, ValuableItemConfirmationUI24,
        ValuableItemConfirmationUI25, ValuableItemConfirmationUI26, ValuableItemConfirmationUI27,
    ];

    /// <summary>Warning that lists the improvements that would be lost with an item; empty if the item has none.</summary>
    public static string GetConfirmMessageOfValuableItem(
        Bag bag, bool checkUpgrade = true, bool checkArousal = true, bool checkElement = true, bool checkRaceType = true, bool checkLimitOver = true,
        bool checkSlot = true, bool checkRift = true, bool checkEquipCustom = true, bool checkGrowSoulOrb = true, bool checkOptionSt = true, bool checkRefine = true)
    {
        var modified = (int)ValuableItemFinder.IsModified(bag, checkUpgrade, checkArousal, checkElement, checkRaceType, checkLimitOver,
            checkSlot, checkRift, checkEquipCustom, checkGrowSoulOrb, checkOptionSt, checkRefine);
        if (modified == 0)
            return "";
        if (!GlobalResources.instance.constData.enableSortOutItems)
            return StringTable.GetStringTable(ValuableItemConfirmationUI1);
        return string.Join('\n', [StringTable.GetStringTable(ValuableItemConfirmationUI16), "",
            .. Modifications.Where((_, bit) => (modified >> bit & 1) != 0).Select(StringTable.GetStringTable)]);
    }

    /// <summary>
    /// Warning that lists the improvements that would be lost with a material. Upgrade levels that the recipe requires are not mentioned.
    /// </summary>
    public static string GetConfirmMessageOfMaterial(Bag material, int neededLevel) =>
        GetConfirmMessageOfValuableItem(material, checkUpgrade: material.upgrade_count > Math.Max(neededLevel, 1));
}
