/*
 * Fills two lists, the bag or storage on the left and the common case on the right, and moves
 * items between them through server calls. Fetch renews the character's status, the equip checker
 * and the common case inventory, then loads the left list and last the right one. Confirm asks the
 * player before a move where needed, PutIn and TakeOut send it and hand the server's result to a
 * callback, and RefusalOf turns a refusal into text. The field currentInventoryType ties these
 * together: it selects the source of the left list, the destination of items taken out and the
 * text for a full destination.
 */
using System.Collections;
using static InventoryListResponsePacket;
using static ItemDispCheck;
using static ItemElement;
using static ServerApiResult;
using static StringTable.TableData;
using SortKind = SortFilterUtil.SortKind;

/// <summary>
/// Window of the common case, which stores the equipment that takes effect in the other cases. Items come from the bag or the storage, and
/// can go back there.
/// </summary>
public sealed class CommonCaseController : CaseController
{
    /// <summary>
    /// The first entry joins all kinds that the later ones offer singly. Normal equipment alone has
    /// to stay last, because SetupFilteringDropdown cuts off the last entry for the left list.
    /// </summary>
    static readonly (StringTable.TableData name, SpecialKind[] kinds)[] choices =
    [
        (ItemBagMenuUI5, [SpecialKind.NormalEquip, SpecialKind.Rune, SpecialKind.Astra, SpecialKind.Regist]),
        (CommonCaseUI4, [SpecialKind.Rune]), (CommonCaseUI5, [SpecialKind.Astra]), (CommonCaseUI12, [SpecialKind.Regist]), (ItemBagMenuUI51, [SpecialKind.NormalEquip]),
    ];

    /// <summary>
    /// Starts as the bag, which matches index 0 of the dropdown that StartContent fills.
    /// </summary>
    InventoryType currentInventoryType = InventoryType.BAG;

    public override string frameTitle => StringTable.GetStringTable(CommonCaseUI1);

    protected override UiWindowNameEnum helpBook => UiWindowNameEnum.CaseSelectMenu;
    protected override SortKind[] sortKinds => statusSorts;
    protected override (bool, bool) isOpen => (GlobalResources.instance.constData.enableCommonCaseIn, GlobalResources.instance.constData.enableCommonCaseOut);

    public static CommonCaseController Create(FrameWindowNavigation? navigation) => Create<CommonCaseController>(navigation);

    protected override IEnumerator StartContent(ItemTradeListContentView contentView)
    {
        yield return base.StartContent(contentView);
        // The hint names the lowest of the three release levels, at which the first of these cases
        // can be used: levels 20, 30 and 40 give 20.
        var level = Math.Min(Math.Min(CrystalCaseUtil.GetCrystalCaseReleaseLv(), ElementCaseUtil.GetElementCaseReleaseLv()), ConditionCaseUtil.GetConditionCaseReleaseLv());
        contentView.right.itemList.noneText?.Value = string.Format(StringTable.CommonCaseHint, level);
        contentView.left.extraDropDown.Object.Active = true;
        // The order of the labels has to match the test in the callback: index 0 loads the bag,
        // any other index the storage.
        SetOptions(contentView.left.extraDropDown, [StringTable.GetStringTable(SubMenuUI8), StringTable.GetStringTable(WarehouseDepositUI13)],
            index => StartTask(ShowInventory(index == 0 ? InventoryType.BAG : InventoryType.GARAGE)));
    }

    protected override IEnumerator Fetch(Action done)
    {
        // Becomes true once FetchInventory has filled the left list. Without that, or with a
        // result other than GAMEAPIRESULT_OK, the right list is not filled and done is not called.
        var isRead = false;
        yield return CommonApi.GetCharaStatusStart(PlayerController.inst.playerStatus.UpdateStatus);
        yield return equipChecker.Initialize();
        yield return CommonApi.CommonCaseInventoryLoad(_ => { });
        yield return FetchInventory(() => isRead = true);
        yield return CommonApi.ListupCommonCaseStart(list =>
        {
            if (!isRead || list.result != GAMEAPIRESULT_OK)
                return;
            Fill(currentContent!.right, list.dataS, list.capacity);
            done();
        });
    }

    // Even while no filter is on, both lists only show equipment for cases. The right one also shows normal equipment, which can only be
    // taken out.
    protected override void CreateDetailFilteringButtons()
    {
        foreach (var side in sides)
        {
            DetailFilteringElement[] groups = [WeaponGroup, RuneWeaponGroup, AstraWeaponGroup, ArmorGroup, RuneArmorGroup, AstraArmorGroup, RegistArmorGroup];
            if (side == currentContent!.right)
                groups = [.. groups, NormalWeaponGroup, NormalArmorGroup];
            AddFilters(side, groups);
        }
    }

    protected override void SetupFilteringDropdown(ItemTradeListSide side)
    {
        // Cutting off the end keeps the indexes of the remaining choices. The callback uses this
        // same array, so each label stays paired with its kinds on both sides.
        var offered = side == currentContent!.left ? choices[..^1] : choices;
        SetOptions(side.filterDropDown, offered.Select(choice => StringTable.GetStringTable(choice.name)), index =>
        {
            // The search text and the detail filters are cleared before new ones are set, so that
            // nothing left over narrows the new choice. SortAndFiltering comes last because it has
            // to see the finished state.
            Select(side);
            side.searchInputField.Text = "";
            side.itemDispButtons.AllDetailFilterOff();
            side.itemDispButtons.ChangeKindButton([NewItemKind.WEAPON, NewItemKind.ARMOR], true);
            // One matching kind is enough to switch a check on. Index 1, for example, turns on the
            // checks whose list contains Rune.
            foreach (var check in side.itemDispButtons.Where(check => check.SpecialKindList.Exists(offered[index].kinds.Contains)))
                check.ChengeDisplay(true);
            SortAndFiltering(true);
        });
    }

    protected override IEnumerator Confirm(Action<bool> result, Bag item, bool isPutIn)
    {
        // When an item is put in, AskForValuables gets the callback and gives the answer itself.
        // When it is taken out, the player is asked only if its element is marked as not belonging
        // to the common case; an item without an element does not match the pattern and is
        // accepted at once.
        if (isPutIn)
            yield return GarageController.AskForValuables(result, item, equipChecker, isToGarage: true);
        else if (item.itemElement is { isCommonCaseItem: false })
            yield return YesNoDialog.Create(result, frameTitle, StringTable.GetStringTable(CommonCaseUI7));
        else
            result(true);
    }

    protected override IEnumerator PutIn(Action<ServerApiResult> dst, Bag item)
    {
        yield return CommonApi.CommonCasePutIn(reply => dst(reply.result), item.itemUniqueNo);
    }

    protected override IEnumerator TakeOut(Action<ServerApiResult> dst, Bag item)
    {
        yield return CommonApi.CommonCasePutOut(reply => dst(reply.result), item.itemUniqueNo, currentInventoryType);
    }

    /// <summary>
    /// The same overflow result stands for a different full container in each direction: the common
    /// case when putting in, otherwise the storage or the bag. Results without an entry of their
    /// own get the general system text.
    /// </summary>
    protected override (string, string) RefusalOf(ServerApiResult result, bool isPutIn) => (frameTitle, result switch
    {
        GAMEAPIRESULT_MOVE_EQUIP_ITEM => StringTable.GetStringTable(ItemCheckUI6),
        GAMEAPIRESULT_COMMON_CASE_ALREADY_MARKING => StringTable.GetStringTable(CommonCaseUI8),
        GAMEAPIRESULT_ITEMMAS_PERMISSION => StringTable.GetStringTable(WarehouseDepositUI11),
        GAMEAPIRESULT_INVENTRY_STACK_OVERFLOW => StringTable.GetStringTable(
            isPutIn ? CommonCaseUI6 : currentInventoryType == InventoryType.GARAGE ? WarehouseDepositCountUI7 : WarehouseDrawerCountUI8),
        GAMEAPIRESULT_INVENTRY_WEIGHT_OVER => StringTable.GetStringTable(Common_Error_TooManyWeight),
        _ => StringTable.SystemUI1,
    });

    /// <summary>
    /// The type has to be stored before the fetch, because FetchInventory chooses its request by
    /// it. The steps after the fetch work on the new list, so they wait for it.
    /// </summary>
    IEnumerator ShowInventory(InventoryType type)
    {
        currentInventoryType = type;
        yield return CommonUtilBase.WhileConnecting(FetchInventory(() => { }));
        SelectionLeft();
        SortAndFiltering(true);
        UpdateBagInfo();
    }

    IEnumerator FetchInventory(Action done)
    {
        yield return currentInventoryType == InventoryType.BAG
            ? CommonApi.GetInventoryItemListStart(reply => Take(reply.inBag, reply.inBagFrameCount))
            : CommonApi.ListupGarageStart(Take);

        // Both requests end here, so bag and storage fill the left list in the same way. Since
        // done runs after Fill, it can rely on the filled list.
        void Take(Bag[] items, int capacity)
        {
            Fill(currentContent!.left, items, capacity);
            done();
        }
    }
}
