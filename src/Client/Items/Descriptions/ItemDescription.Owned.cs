/*
 * Puts together the full description of an owned item. CreateDescriptionImpl writes the
 * introduction into info.desc; ItemStatusText continues from that text, adds restrictions, values,
 * worth and history, and stores it back; AddElement and the random bonuses follow. The
 * ItemDescInfo is passed by ref through these steps, and later ones read what earlier ones stored.
 * TakeValues must therefore run before the history, slots, look and element are handled, and
 * TakeLook before AddElement, which may replace the element with one from a buff.
 */
using System.Text;
using SystemExtension.GameNumber;
using static InventoryListResponsePacket;
using static StringTable.TableData;

// Full descriptions of items that somebody owns.
public static partial class ItemDescription
{
    /// <summary>
    /// Read from the singleton at each use, so it works only once GlobalResources.instance exists.
    /// The same applies to Player and its controller.
    /// </summary>
    static ConstData Constants => GlobalResources.instance.constData;
    static PlayerStatus Player => PlayerController.inst.playerStatus;

    /// <summary>Creates the description of an owned item.</summary>
    /// <param name="bag">Item to describe.</param>
    /// <param name="equipment">Values of a weapon or piece of armour; null if they are not known.</param>
    /// <param name="status">Status values of the character who would equip the item.</param>
    /// <param name="buffs">Temporary buffs on the character's equipment.</param>
    /// <param name="jewelRestTime">Seconds for which an equipped jewel still has an effect.</param>
    /// <param name="isFrontRandomValue">Whether the random bonuses come first.</param>
    /// <param name="pet">Bonuses of the pet into which the item turns.</param>
    public static ItemDescInfo CreateDescriptionImpl(
        Bag bag, EQItemDesc? equipment, ChrStatResponsePacket status, BuffExInfo[]? buffs, double jewelRestTime, bool isFrontRandomValue,
        PetGetStatusEffectResponse.Info? pet = null)
    {
        var info = new ItemDescInfo();
        // Without an itemElement the caller gets an empty description instead of null.
        if (bag.itemElement is not { } item)
            return info;
        // A null marking is fine here, as StringBuilder then starts empty.
        var text = new StringBuilder(equipment?.marking);
        if (pet is { } gain)
            text.Append(PetUtil.GetPetStatusWording(gain, lineFeed: true)).Append('\n');
        // Trimming first makes sure that one blank line follows, however the description ends.
        text.Append(item.jpDescription.TrimEnd()).Append("\n\n");
        if (item.isNameChangeItem)
            text.Append(StringTable.GetStringTable(CharaNameChangeUI1, CharacterNameChange.IntervalDays)).Append("\n\n");
        if (item.isSlotAttachItem && Constants.enableSoulOrbCase && CommonUtilBase.GenerateScriptDescText(item.script) is { Length: > 0 } script)
            text.Append(script).Append("\n\n");
        info.desc = text.ToString();
        ItemStatusText(item, status.inBaseLv, status.inJobNo, equipment, bag, ref info);
        AddElement(ref info, bag, buffs);
        if (item.isJewel)
            info.jewelRestTime = TimeSpan.FromSeconds(jewelRestTime);
        // Random bonuses belong to an individual item, so one without a unique ID has none. At the
        // end they come after the element line.
        if (bag.itemUniqueNo != 0 && SetRandomStatusDesc(bag, isTotal: true) is { Length: > 0 } born)
            info.desc = isFrontRandomValue ? $"{born}\n\n{info.desc}" : info.desc + born;
        return info;
    }

    /// <summary>Writes the complete description of an item, except its background story.</summary>
    public static void ItemStatusText(ItemElement item, int playerLevel, int playerJob, EQItemDesc? equipment, Bag bag, ref ItemDescInfo info)
    {
        // Starting from the existing text keeps the introduction, because info.desc is overwritten
        // below.
        var text = new StringBuilder(info.desc);
        text.Append(TradeNotice(item, bag.tradeState)).Append(Notices(item));
        // All three conditions must hold: level, job and sex. A gender of 0 suits everyone;
        // otherwise gender 1 matches sex_no 0 and gender 2 matches sex_no 1.
        info.isEquip = playerLevel >= item.equipLv && item.IsForJob(playerJob)
            && (item.gender == 0 || PlayerController.inst.ownAvatarDisplay.sex_no == (int)item.gender - 1);
        if (item.equipLv != 0)
            text.Append($"{Label(ItemDetailUI18)}{SetColorTag(playerLevel < item.equipLv ? ColorTag.red : ColorTag.white, item.equipLv)}\n");
        text.Append(JobLines(item)).Append(GenderLine(item)).Append(KindLine(item));
        // TakeValues returns the text and also fills info, on which the steps below depend.
        // Without known values, the text comes from the item alone and info keeps its defaults.
        if (item.isWeapon || item.isArmor)
            text.Append(equipment is { } values ? TakeValues(values, item, ref info) : CommonUtil.GetAllParamText(item));
        // The rate is stored as a fraction: 0.75 is shown as 75.00%. It turns red if the item is
        // restricted.
        if (item.isWeapon && bag.min_guaranteed_rate != 0)
        {
            info.minGuaranteedRate = bag.min_guaranteed_rate;
            text.Append($"{Text(ItemDetailUI92)}{SetColorTag(bag.isRestrictEquip ? ColorTag.red : ColorTag.white, $"{bag.min_guaranteed_rate * 100:F2}")}%\n");
        }
        GetItemMaterialParamDesc(bag, text);
        if (bag.isRestrictEquip)
            text.Append(Text(ItemDetailUI81)).Append('\n');
        AddStacks(text, bag.originItemElement ?? item);
        AddHistory(text, item, bag, ref info);
        var slots = SetSlotDataDesc(info.slotInfo, info.slotUidInfo, info.growSlotInfo);
        // The slots come first in the finished text, even before the introduction, but can be
        // written only now that info holds them.
        info.desc = (slots.Length > 0 ? slots + "\n\n" : "") + text;
        TakeLook(item, bag, ref info);
    }

    /// <summary>Adds the item's price, and the experience and points that the player gets for it.</summary>
    public static void GetItemMaterialParamDesc(Bag bag, StringBuilder text)
    {
        // Items with an upgExp of 0 are passed on with 0 experience, which leaves out that line.
        if (bag.itemElement is { } item)
            AddWorth(text, item, item.upgExp > 0 ? Equip.EquipUpgradeUtil.CalculateUpgradeExp(bag) : 0);
    }

    static void AddWorth(StringBuilder text, ItemElement item, long upgradeExp)
    {
        // Each row holds a value, its title and its formatting. Rows with a value of 0 or less
        // give no line, so a condition can be expressed by setting the value to 0, as for
        // recycling points.
        foreach (var (value, name, unit) in ((long, StringTable.TableData, Func<long, string>)[])
        [
            (item.sellPrice, ItemBagMenuUI39, value => value.MoneyText().TrimEnd().MoneyPrefixed()),
            (upgradeExp, ItemBagMenuUI40, value => value.ExpText().TrimEnd().ExpPrefixed()),
            (item.growSoulOrbExp, ItemBagMenuUI58, value => value.ExpText().TrimEnd().ExpPrefixed()),
            (item.limitOverUpgExp, ItemBagMenuUI56, value => value.ExpText().TrimEnd().ExpPrefixed()),
            (item.paymentValue, ItemBagMenuUI57, value => value.GpText().TrimEnd().GpPrefixed()),
            // Items can be recycled for points only from a certain player level on.
            (Player.level >= Constants.recyclePointShowLevel ? item.recyclePoint : 0, ItemBagMenuUI59, value => value.RpText().TrimEnd().RpPrefixed()),
        ])
            if (value > 0)
                text.Append($"{Label(name)}{unit(value)}\n");
        if (item.weight > 0)
            text.Append($"{Label(ItemDetailUI22)}{item.weight}\n");
        // A capacity of 1 is not worth a line, since the item then stands for just itself.
        if (item.caseCapacitySize > 1)
            text.Append($"{Label(ItemDetailUI106)}{item.caseCapacitySize}\n");
    }

    // Adds the maximum stack size. It is green if the player has increased it.
    static void AddStacks(StringBuilder text, ItemElement item)
    {
        if (item.maxStack <= 1)
            return;
        // Compares the player's size with the one that the default extension gives. With maxStack
        // 100, a bonus of 50 and a default of 20, 150 is shown in green because it exceeds 120.
        Add(ItemDetailUI23, item.maxStack + Player.bagStackBonus, item.maxStack + Constants.bagStackDefaultExtend);
        if (item.isDeposit != 0)
            Add(ItemDetailUI112, Player.garageStack, Constants.garageStackDefaultExtend + PlayerStatus.UsualGarageStack);

        void Add(StringTable.TableData name, int size, int usual) =>
            text.Append($"{Label(name)}<color={(usual < size ? "lime" : "white")}>{size}</color>\n");
    }

    /// <summary>
    /// Copies the values into info and returns only their text, which the caller appends at the
    /// right place.
    /// </summary>
    static string TakeValues(EQItemDesc values, ItemElement item, ref ItemDescInfo info)
    {
        info.param = values.param;
        info.upgradeCnt = values.upg_cnt;
        info.exp_per = values.exp_per;
        info.attribute = values.attribute;
        info.attName = values.attName;
        info.attLv = values.attLv;
        info.attIconName = values.attIconName;
        info.slotInfo = values.slotInfo;
        info.slotUidInfo = values.slotUidInfo;
        info.growSlotInfo = values.growSlotInfo;
        info.slotCnt = values.slotCnt;
        // The item's own slot_cap decides whether there are slots at all; with 0, the capacity in
        // the values is ignored.
        info.slotCap = item.slot_cap == 0 ? 0 : values.slotCap;
        return values.desc;
    }

    static void TakeLook(ItemElement item, Bag bag, ref ItemDescInfo info)
    {
        var name = item.isUpgradePossibleEquipType ? $"{item.jpName} Lv{info.upgradeCnt}" : item.jpName;
        // Red for a restriction takes precedence over green for an enhanced item.
        info.name = SetColorTag(bag.isRestrictEquip ? ColorTag.red : CommonUtilBase.GetItemTypeEnhanced(bag) ? ColorTag.green : ColorTag.white, name);
        info.iconPath = item.iconPath;
        info.iconwakuName = item.isAvatar ? GameConstants.ICON_FRAME_AVATAR : GameConstants.ICON_FRAME_ITEM;
        // Jewels count as armour but get rank 0, like items that are not equipment.
        info.itemRank = item.isWeapon || item.isArmor && !item.isJewel ? item.itemLv : 0;
        // A fixed element is used as it is. Otherwise an element with a level of up to 10 goes
        // through AttLvDown, and a higher one stays unchanged. This reads info.attribute before a
        // buff can replace it.
        info.defaultAttribute = item.GetElementFixEquipElement()?.GetElementType()
            ?? (CommonUtilBase.GetElementLevel(info.attribute) <= 10 ? AttLvDown(info.attribute) : info.attribute);
    }

    // Adds a line with the permanent element. An element from a temporary buff is shown separately, with its remaining time.
    static void AddElement(ref ItemDescInfo info, Bag bag, BuffExInfo[]? buffs)
    {
        // Without a permanent element, buffs are not looked at either.
        if (info.attribute == 0)
            return;
        // Written before the loop, which overwrites the name and level used here.
        info.desc += $"{Text(ItemDetailUI37)}{info.attName}★{info.attLv}\n";
        foreach (var buff in buffs ?? [])
        {
            // Skips buffs on other items and those whose element has no level above 1. If several
            // buffs fit, the last one in the list wins.
            if (buff.target_item_uid != bag.itemUniqueNo || CommonUtilBase.GetElementTypeByBuff(buff.id) is var raised && !CheckAttUpgrade(raised))
                continue;
            info.attribute = raised;
            info.attName = CommonUtilBase.GetElementTypeName(raised);
            info.attLv = CommonUtilBase.GetElementLevel(raised);
            // A buff has two clocks, and the longer remainder counts: 600 - 540 = 60 and 1000 -
            // 700 = 300 give 300 seconds.
            info.attRemainTime = TimeSpan.FromSeconds(Math.Max(buff.time_end - buff.time_use, buff.time_abs_end - buff.time_abs_use));
        }
    }
}
