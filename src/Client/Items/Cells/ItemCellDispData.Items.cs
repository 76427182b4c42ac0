using Equip;
using static InventoryListResponsePacket;

// What is read from the item.
public partial class ItemCellDispData
{
    const string LevelIcon = "StarIcon3";

    public void Initialize(ItemElement? element, float styleBonusRate)
    {
        if (element is null)
            return;
        double rate = 1 + styleBonusRate;
        (iconPath, name, kind, rare) = (element.iconPath, element.jpName, element.itemKind, element.rare);
        (buyAmount, sellAmount, gpAmount) = (element.buyPrice, (long)Math.Ceiling(rate * element.sellPrice), (int)Math.Ceiling(rate * element.paymentValue));
        (upgradeAmount, recyclePoint) = (element.upgExp, element.recyclePoint);
        if (element.isWeapon || element.isArmor || element.isCollectItem || element.isShowItemLevelIcon)
            (isDispEquipInfo, rarity, rarityIconPath) = (true, $"{element.itemLv}", LevelIcon);
        if (element.isAvatar)
            iconFrameName = GameConstants.ICON_FRAME_AVATAR;
    }

    /// <param name="item">The item.</param>
    /// <param name="equipChecker">Tells whether a character wears it.</param>
    /// <param name="amountValue">What is added to its price, as a share of it.</param>
    /// <param name="isCloneItem">Whether it stands for several that are alike.</param>
    public void Initialize(Bag item, ConsumableEquipChecker? equipChecker, float amountValue, bool isCloneItem)
    {
        this.isCloneItem = isCloneItem;
        if (item.itemElement is not { } element)
            return;
        Initialize(element, amountValue);
        (name, rarity, uniqueNo, isLock) = (item.fullName, item.itemRankText, item.itemUniqueNo, item.locked);
        (maxStack, currentStack, refineLv) = (element.maxStack, item.itemCount, item.refineData.refineLevel);
        buyBackTotalPrice = item.sellHistoryData.sellTotalPrice;
        UpdateStackText(item.itemCount, false);
        if (equipChecker is not null && (equipChecker.IsUsedEquip(uniqueNo) || equipChecker.IsUsedAvatar(uniqueNo)))
            (setStateText, setStateColor, setStateEffectColor) = ("E", GameConstants.EMark_Color_Main, GameConstants.EMark_Color_Effect);
        if (isCloneItem)
            name = SetStringColorTag(name, pseudStackColor);
    }
}
