/*
 * Fills the cell's data from an owned item in the bag. Initialize first takes over the values of
 * the item's element and then replaces them with the item's own. For equipment and slot items it
 * clears the lines and builds them again, since the element's version is already in the list.
 * Marks, storeroom text and frames follow, and the colour tags for the whole name and all lines
 * come last. Steps that add lines must therefore stay ahead of the colouring.
 */
using Equip;
using static ItemElement;
using static ItemElement.NewItemSubKind;
using static InventoryListResponsePacket;
using static StringTable.TableData;

// Values in a cell that belong to an individual item, such as its upgrade level.
public partial class ItemCellDispData
{
    /// <summary>
    /// Names of pictures for attachmentIconPath, which ItemCell looks up in the Icon atlas.
    /// </summary>
    const string FilledSlot = "Jewel_yellow", EmptySlot = "Jewel_space", LockedSlot = "key", AwakenedIcon = "RecoveryIcon";

    /// <summary>
    /// Returns the element to which a temporary buff has raised the item with this unique ID; null if there is no such buff.
    /// </summary>
    public static Func<long, ElementType?> findRaisedElement { get; set; } = _ => null;

    static (string, Color, Color) OnBar => ("S", GameConstants.SMark_Color_Main, GameConstants.SMark_Color_Effect);

    /// <param name="item">Item to show.</param>
    /// <param name="equipChecker">Tells which items a character is wearing.</param>
    /// <param name="amountValue">Surcharge on the price, as a fraction of it.</param>
    /// <param name="isCloneItem">Whether the cell represents several identical items.</param>
    public void Initialize(Bag item, ConsumableEquipChecker? equipChecker, float amountValue, bool isCloneItem)
    {
        // Must be set before UpdateStackText, which chooses the colour of the count by it.
        this.isCloneItem = isCloneItem;
        if (item.itemElement is not { } element)
            return;
        // Has to run first, because it writes name and rarity and adds lines, which would
        // otherwise undo the item's own values below.
        Initialize(element, amountValue);
        name = item.fullName;
        rarity = item.itemRankText;
        uniqueNo = item.itemUniqueNo;
        isLock = item.locked;
        maxStack = element.maxStack;
        currentStack = item.itemCount;
        refineLv = item.refineData.refineLevel;
        buyBackTotalPrice = item.sellHistoryData.sellTotalPrice;
        // Relies on maxStack and currentStack from the lines above. Without multiple selection no
        // deduction is shown, and a maxStack below 2 leaves the count empty.
        UpdateStackText(item.itemCount, false);
        if (element.isWeapon || element.isArmor)
            TakeEquipment(element, item);
        else if (element.isSlotAttachItem)
        {
            // The element's slot lines are already there, without the growth bonuses; they would
            // appear twice if they stayed.
            values.Clear();
            AddSlotValues(element, item);
        }
        if (element.itemKind == NewItemKind.USE)
        {
            // An orb that has grown to level 3 gets "Lv3" after its name, but not while orb ranks
            // are enabled.
            if (!Constants.enableSoulOrbRank && item.growSoulOrbData is { isGrowSoulOrb: true, soulOrbLevel: >= 1 and var level })
                name = $"{name} Lv{level}";
            // Equipment already got this line in TakeEquipment, so it is added here for usable
            // items alone.
            AddRandomStatus(item);
        }
        if (item.isInStoreroom)
            AddValue(Text(MyRoomUI6));
        if (equipChecker is not null)
            Mark(element, equipChecker, item.isDummy);
        if (element.itemsubKind == ELEMENT_GRANR)
            iconFrameName = CommonUtilBase.GetElementIconFrameForElementGranr(item);
        // "And" binds before "or": too low a level turns the item red unless it was released for
        // this character, whereas a wrong job does so in any case. Without a player nothing is
        // coloured.
        if (PlayerController.inst is { playerStatus: { } player }
            && (player.level < element.equipLv && item.rift_release_character_no != player.charaNo || !element.isForOwnJob))
        {
            name = SetStringColorTag(name, "red");
            for (var i = 0; i < values.Count; i++)
                values[i] = SetStringColorTag(values[i], "red");
        }
        if (isCloneItem)
            name = SetStringColorTag(name, pseudStackColor);
    }

    void TakeEquipment(ItemElement element, Bag item)
    {
        // The element's locked slots and base values are dropped, as the item's own state is added
        // below.
        attachmentIconPath.Clear();
        values.Clear();
        // Comes before the colour tag, so that the tag also covers the level.
        if (element.isUpgradePossibleEquipType && item.upgrade_count >= 1)
            name = $"{name} Lv{item.upgrade_count}";
        if (element.fixing_owner_flg || item.released_character_no != 0 || item.type_release_character_no != 0)
            name = SetStringColorTag(name, "#00ff00");
        // The order of these calls is the order of the icons in the cell: slots, element, fixed
        // element, race, awakening.
        AddSlots(item);
        if (CommonUtilBase.GetElementIconName(item.element) is { Length: > 0 } icon)
        {
            AddAttachment(icon);
            iconFrameName = CommonUtilBase.GetElementIconFrame(item);
        }
        AddFixedElement(element);
        // Type 0 and types beyond the table have no picture; the upper bound also keeps the index
        // valid.
        if (item.monster_type >= 1 && item.monster_type < GameConstants.RaceIconPaths.Length)
            AddAttachment(GameConstants.RaceIconPaths[item.monster_type]);
        // In the split mode AddImprovements can write a line about the awakening instead.
        if (item.arousalCount != 0 && !Constants.enableSplitEquipSpecialUpgrade)
            AddAttachment(AwakenedIcon);
        AddParams(element, item.atkToPlayer, item.matkToPlayer, item.atkToMob, item.matkToMob, item.defToPlayer, item.mdefToPlayer);
        AddImprovements(element, item);
        AddRandomStatus(item);
    }

    void AddSlots(Bag item)
    {
        // Counts the IDs above 0 within the capacity: 5, 0, 7, 9 with a capacity of 3 gives 2. A
        // missing array counts as no filled slots.
        var filled = item.slot_item_no?.Take(item.slot_cap).Count(no => no > 0) ?? 0;
        for (var slot = 0; slot < item.slot_cap; slot++)
        {
            // In the soul orb mode, slots that are not filled get no icon at all.
            var state = global::ItemInfo.GetSlotStateType(slot, item.slot_cap, item.slot_cnt, filled);
            if (state == global::ItemInfo.SlotStateType.AttachedSlot)
                AddAttachment(FilledSlot);
            else if (!Constants.enableSoulOrbCase)
                AddAttachment(state == global::ItemInfo.SlotStateType.SpaceSlot ? EmptySlot : LockedSlot);
        }
    }

    void AddImprovements(ItemElement element, Bag item)
    {
        var isSplit = Constants.enableSplitEquipSpecialUpgrade;
        // Serves as the maximum for elements without a default of their own; it is 0 while there
        // is no player.
        var rank = PlayerController.inst?.playerStatus.equipRank ?? 0;
        if (isSplit && element.isArousalCase && item.arousalCount != 0)
            AddValue($"{Text(ValuableItemConfirmationUI18)}:{item.arousalRank:#0.00}/{rank:#0.00}");
        if (item.isLimitOver)
        {
            float cap = element.defaultLimitOverCount > 0 ? element.defaultLimitOverCount : item.limitOverEnableLv;
            // The split mode shows ranks, the other one levels. With a default count of 5 the
            // highest level is 5; with 0 it is the item's limitOverEnableLv.
            var (level, most) = isSplit
                ? (item.limitOverData.limitOverRank, element.defaultLimitOverCount > 0 ? element.defaultLimitOverRank : rank)
                : (item.limitOverData.limitOverLevel, cap);
            AddValue($"<color={(isSplit && !element.isLimitoverCase ? "grey" : "white")}>"
                + $"{StringTable.GetStringTable(EquipLimitOverUI35, level, most, EquipLimitOverUtil.GetExpRatio(item))}</color>");
        }
        // The format keeps two decimals, so a rank of 1.5 reads as 1.50.
        if (isSplit && element.isRefineCase && item.refineData.refineLevel >= 1)
            AddValue($"{Text(ItemDetailUI115)}:{item.refineData.refineRank:#0.00}/{(element.defaultRefineCount > 0 ? element.defaultRefineRank : rank):#0.00}");
    }

    void AddRandomStatus(Bag item)
    {
        // All random values share one yellow line, separated by spaces; a null or empty array adds
        // none.
        if (item.additional_status_array is { Length: > 0 } entries)
            AddValue(SetStringColorTag(string.Join(' ', entries.Select(ItemDescription.CreateRandomStatusParamText)), "yellow"));
    }

    // Marks equipped items with "E" and items on the shortcut bar with "S". If both apply, the mark is "E", except for usable items.
    void Mark(ItemElement element, ConsumableEquipChecker equipChecker, bool isDummy)
    {
        var isCostume = element.isAvatar;
        var isWorn = isCostume ? equipChecker.IsUsedAvatar(uniqueNo) : equipChecker.IsUsedEquip(uniqueNo);
        // Costumes and dummies never count as being on the bar, nor does anything while the bar is
        // missing. In the cases below, an item that passes only the set check gets an "E" in the
        // secondary colours, ahead of an "S". Without a match the previous mark stays.
        var isOnBar = !isCostume && !isDummy && element.isShortCut != 0 && ShortCutManager.m_inst?.normalShortcut?.IsRegistered(uniqueNo) is true;
        (setStateText, setStateColor, setStateEffectColor) = (isWorn, isOnBar) switch
        {
            (_, true) when element.itemKind == NewItemKind.USE => OnBar,
            (true, _) => ("E", GameConstants.EMark_Color_Main, GameConstants.EMark_Color_Effect),
            _ when (isCostume ? equipChecker.IsUsedAvatarSet(uniqueNo) : equipChecker.IsUsedEquipSet(uniqueNo)) =>
                ("E", GameConstants.EMark_Sub_Color_Main, GameConstants.EMark_Sub_Color_Effect),
            (_, true) => OnBar,
            _ => (setStateText, setStateColor, setStateEffectColor),
        };
        // The buff is looked up just for worn equipment, not for costumes; null leaves the element
        // as it was. ItemCell uses the result for its boost icon.
        if (isWorn && !isCostume)
            elementType = findRaisedElement(uniqueNo) ?? elementType;
    }
}
