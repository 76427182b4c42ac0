// Constants for soul orbs, which are put into slots of gear to improve it, and for these slots.
public sealed partial class ConstData
{
    public bool enableSoulOrbCase => GetValue("EnableSoulOrbCase", false);
    public int soulCaseExtendMax => caseExtendMax("SoulOrb");
    public int soulOrbExCaseDefaultSize => soulCaseExtendMax;
    public int soulOrbCaseDefaultSize => caseDefaultSize("SoulOrb");
    public int soulOrbCaseSameItemLimit => GetValue("SoulOrbCaseSameItemNoLimitCount", 0);
    public int soulOrbCaseUnmarkCostItemNo => GetValue("SoulOrbCaseUnmarkingUseItemNo", 0);
    public ItemElement? soulOrbCaseUnmarkCostItemElement => tables.itemData.Find(soulOrbCaseUnmarkCostItemNo);
    public int soulOrbCaseUnmarkCostCount => GetValue("SoulOrbCaseUnmarkingUseItemCount", 0);
    public int slotStoneItemNo => GetValue("SlotStoneItemNoS", 0);
    public ItemElement? slotStoneItemElement => tables.itemData.Find(slotStoneItemNo);
    public int slotStoneItemUnlockCostRate => GetValue("SlotStoneItemCostRate", 1);
    public int slotStoneItemDetouchCostRate => enableSoulOrbCase ? 0 : slotStoneItemUnlockCostRate;
    public bool enableGrowSoulMaxUpgrade => GetValue("EnableGrowSoulMaxUpgrade", false);

    /// <summary>
    /// Greatest number of stacks that can be fed to a soul orb at once, and the greatest experience that one feeding can give.
    /// </summary>
    public int growSoulOrbMaxSendItem => GetValue("GrowSoulOrbMaxSendItem", 99);
    public long growSoulOrbMaxExperience => GetValue("GrowSoulOrbMaxExperience", 999999999L);
}
