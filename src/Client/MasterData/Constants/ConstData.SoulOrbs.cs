// Soul orbs and the slots that take them.
public sealed partial class ConstData
{
    public bool enableSoulOrbCase => GetValue("EnableSoulOrbCase", false);
    public int soulCaseExtendMax => GetValue("SoulOrbCaseLimitExtendMax", 0);
    public int soulOrbExCaseDefaultSize => GetValue("SoulOrbCaseLimitExtendMax", 0);
    public int soulOrbCaseDefaultSize => GetValue("SoulOrbCaseDefaultSize", 0);
    public int soulOrbCaseSameItemLimit => GetValue("SoulOrbCaseSameItemNoLimitCount", 0);
    public int soulOrbCaseUnmarkCostItemNo => GetValue("SoulOrbCaseUnmarkingUseItemNo", 0);
    public ItemElement? soulOrbCaseUnmarkCostItemElement => tables.itemData.Find(soulOrbCaseUnmarkCostItemNo);
    public int soulOrbCaseUnmarkCostCount => GetValue("SoulOrbCaseUnmarkingUseItemCount", 0);
    public int slotStoneItemNo => GetValue("SlotStoneItemNoS", 0);
    public ItemElement? slotStoneItemElement => tables.itemData.Find(slotStoneItemNo);
    public int slotStoneItemUnlockCostRate => GetValue("SlotStoneItemCostRate", 1);
    public int slotStoneItemDetouchCostRate => enableSoulOrbCase ? 0 : GetValue("SlotStoneItemCostRate", 1);
    public bool enableGrowSoulMaxUpgrade => GetValue("EnableGrowSoulMaxUpgrade", false);
}
