/*
 * Fills the cell's data from an ItemElement, without regard to an individual item. Initialize
 * copies the plain fields, works out the prices and then adds lines and icons according to the
 * kind of item. The Initialize for owned items calls it first and then overwrites or rebuilds part
 * of the result. That one also calls AddSlotValues, AddFixedElement and AddParams, so a change to
 * these affects both. Lines go through AddValue, which drops empty texts, so the helpers may pass
 * on an empty result.
 */
using SystemExtension.GameNumber;
using static ItemElement;
using static ItemElement.NewItemSubKind;
using static StringTable.TableData;

// Values in a cell that are the same for all items with the same ID.
public partial class ItemCellDispData
{
    const string LevelIcon = "StarIcon3";

    static ConstData Constants => GlobalResources.instance.constData;

    public void Initialize(ItemElement? element, float styleBonusRate)
    {
        // Without an element the fields keep their defaults, so the cell stays blank.
        if (element is null)
            return;
        // Applies to the selling price and the GP amount, which are rounded up: a price of 5 with
        // a bonus of 0.5 gives 7.5 and so 8. The buying price is not changed.
        double rate = 1 + styleBonusRate;
        iconPath = element.iconPath;
        name = element.jpName;
        kind = element.itemKind;
        rare = element.rare;
        buyAmount = element.buyPrice;
        sellAmount = (long)Math.Ceiling(rate * element.sellPrice);
        gpAmount = (int)Math.Ceiling(rate * element.paymentValue);
        upgradeAmount = element.upgExp;
        recyclePoint = element.recyclePoint;
        // Items that are not found in the furniture data get 0.
        gpSellAmount = GlobalResources.instance.furnitureData.Find(element.itemNo)?.sale_gp ?? 0;
        // The rank is the item's level here; an owned item replaces it with its own rank text. A
        // level of 0 becomes "0", for which ItemCell shows no star.
        if (element.isWeapon || element.isArmor || element.isCollectItem || element.isShowItemLevelIcon)
        {
            isDispEquipInfo = true;
            rarity = $"{element.itemLv}";
            rarityIconPath = LevelIcon;
        }
        // The order of the first two cases matters: a usable item that fits into a slot gets its
        // slot lines even if it also restores something.
        switch (element.itemKind)
        {
            case NewItemKind.USE when element.isSlotAttachItem:
                AddSlotValues(element);
                break;
            case NewItemKind.USE when element is { itemsubKind: RECOVERY, restoredNames: { Length: > 0 } restored }:
                AddValue($"{Text(ItemBagMenuUI46)}:{restored}");
                break;
            case NewItemKind.WEAPON or NewItemKind.ARMOR:
                // An element has no slots that are open or filled yet, so its whole capacity is
                // shown as locked.
                if (!Constants.enableSoulOrbCase)
                    attachmentIconPath.AddRange(Enumerable.Repeat(LockedSlot, element.slot_cap));
                AddFixedElement(element);
                AddParams(element, element.atkToPlayer, element.matkToPlayer, element.atkToMob, element.matkToMob, element.defToPlayer, element.mdefToPlayer);
                break;
            case NewItemKind.COLLECTION:
                AddWorth(element);
                break;
            case NewItemKind.AVATAR_WEAPON or NewItemKind.AVATAR_ARMOR:
                iconFrameName = GameConstants.ICON_FRAME_AVATAR;
                break;
        }
    }

    /// <summary>Adds the equipment into which a bead (soul gem) fits, and the bead's bonus there.</summary>
    public void AddSlotValues(ItemElement element, InventoryListResponsePacket.Bag? item = null)
    {
        // The equipment it fits is left out in the soul orb mode; the bonus below is added in both
        // modes.
        if (!Constants.enableSoulOrbCase)
            AddValue($"{Text(CollectBookUI6)}:{ItemData.SlotAttachPartsName(element)} {ItemData.GetWeaponSeries(element.installingArmsType)}".TrimEnd());
        // No item, an orb that doesn't grow or missing growth data gives an empty list, and the
        // base bonus stands alone.
        var growth = item?.growSoulOrbData is { isGrowSoulOrb: true, growInfoS: { } infos }
            ? infos.Select(info => Equip.GrowSoulOrbUtil.GetBuffText(info.growType, info.optionValuesS, info.growValue)) : [];
        // The base bonus comes first, then the growth bonuses. Empty texts are filtered out so
        // that no stray commas appear: "A", "" and "B" give "A,B".
        AddValue(string.Join(',', growth.Prepend(GlobalResources.instance.slotBuffData.GetBuffText(element.generalValue1)).Where(text => text.Length > 0)));
    }

    void AddWorth(ItemElement element)
    {
        // Sub-kinds other than these three yield NONE_DATA, and the method then adds neither line.
        // The format groups thousands, as in 1,234,567, and writes zero as 0.
        var (use, worth) = element.itemsubKind switch
        {
            SELL_ITEM => (ItemBagMenuUI38, $"{Text(ItemBagMenuUI41)}:{element.sellPrice:#,0} G"),
            ENHANCE_STONE => (ItemBagMenuUI37, $"{Text(ItemBagMenuUI40)}:{element.upgExp:#,0}pt"),
            GP_EXCHANGE => (ItemBagMenuUI36, $"{Text(ItemBagMenuUI39)}:{element.paymentValue:#,0}GP"),
            _ => (NONE_DATA, ""),
        };
        if (use == NONE_DATA)
            return;
        AddValue($"{Text(ItemBagMenuUI11)}:{Text(use)}");
        AddValue(worth);
    }

    void AddFixedElement(ItemElement element)
    {
        // Both the background colour and the icon depend on this test; other equipment keeps the
        // transparent background.
        if (!element.IsElementFixEquip())
            return;
        elementBGColor = CommonUtilBase.GetAstraElementColor(element);
        AddAttachment(element.GetFixElementIconPath());
    }

    void AddAttachment(string icon)
    {
        if (icon.Length > 0)
            attachmentIconPath.Add(icon);
    }

    // An attack value of 1 means that the weapon does not have this type of attack, so the value is not shown.
    void AddParams(ItemElement element, int atk, int matk, int mobAtk, int mobMatk, int def, int mdef)
    {
        // In the split mode the defence comes from the element, so def and mdef are used only by
        // the single line further down.
        if (Constants.enableSplitEquipSpecialUpgrade)
        {
            AddSplit(ParamName_ToPlayerPrefix, ParamName_ATK_Short, atk > 1, atk.AtkText(), ParamName_MATK_Short, matk > 1, matk.AtkText());
            AddSplit(ParamName_ToMonsterPrefix, ParamName_ATK_Short, mobAtk > 1, mobAtk.AtkText(), ParamName_MATK_Short, mobMatk > 1, mobMatk.AtkText());
            // A defence value appears if the base or the added defence is above 0, but the number
            // printed is the added one.
            AddSplit(ParamName_ToPlayerPrefix, ParamName_DEF_Short, element.defToPlayer > 0 || element.addDefToPlayer > 0, element.addDefToPlayer.DefText(),
                ParamName_MDEF_Short, element.mdefToPlayer > 0 || element.addMdefToPlayer > 0, element.addMdefToPlayer.DefText());
            AddSplit(ParamName_ToMonsterPrefix, ParamName_DEF_Short, element.defToMob > 0 || element.addDefToMob > 0, element.addDefToMob.DefText(),
                ParamName_MDEF_Short, element.mdefToMob > 0 || element.addMdefToMob > 0, element.addMdefToMob.DefText());
            return;
        }
        // Everything shares one line here. With an attack of 120, a magic attack of 1 and no
        // defence, just the attack remains.
        var line = (atk > 1 ? $"{Text(StatusMainUI17)}:{atk} " : "") + (matk > 1 ? $"{Text(StatusMainUI18)}:{matk} " : "")
            + Defence(StatusMainUI19, def, element.addDefToPlayer) + Defence(StatusMainUI20, mdef, element.addMdefToPlayer);
        AddValue(line.TrimEnd());

        // A defence of 20 with nothing added reads as 20; with 5 added it reads as 5(20), each
        // formatted by DefText. A rate of zero or less drops the part, whatever was added.
        static string Defence(StringTable.TableData name, int rate, int added) =>
            rate <= 0 ? "" : $"{Text(name)}:{(added == 0 ? rate.DefText() : $"{added.DefText()}({rate.DefText()})")} ";
    }

    void AddSplit(
        StringTable.TableData prefix, StringTable.TableData first, bool hasFirst, string firstValue,
        StringTable.TableData second, bool hasSecond, string secondValue)
    {
        // If neither value counts, no line is added, so a prefix never appears without a value.
        if (hasFirst || hasSecond)
            AddValue($"{Text(prefix)}{(hasFirst ? $"{Text(first)}:{firstValue} " : "")}{(hasSecond ? $"{Text(second)}:{secondValue}" : "")}".TrimEnd());
    }

    static string Text(StringTable.TableData key) => StringTable.GetStringTable(key);
}
