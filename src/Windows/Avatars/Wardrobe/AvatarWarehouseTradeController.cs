/*
 * Shows two lists, fills them from the server and moves whole costume stacks between them.
 * StartWindow builds the single category and then runs Init, which loads the status, the equip
 * checker and both lists in turn. Every load ends in Fill, which also selects the side it filled;
 * that selection, read through isSelectingLeft, decides the button text and the direction of a
 * move. depositType names the place shown on the left and goes along with each request, so it must
 * match the list on screen.
 */
using System.Collections;
using Bag = InventoryListResponsePacket.Bag;
using static ItemDispCheck;
using static ServerApiResult;
using static StringTable.TableData;

/// <summary>Window for moving costumes between the bag or storage, on the left, and the wardrobe.</summary>
public sealed class AvatarWarehouseTradeController : ItemTradeListController
{
    /// <summary>
    /// Place that the left list stands for. The drop-down sets it, LeftListUpdate loads by it, and
    /// Move sends it.
    /// </summary>
    InventoryType depositType = InventoryType.BAG;

    public override string frameTitle => StringTable.GetStringTable(AvatarWarehouseUI86);

    static PlayerStatus Status => PlayerController.inst.playerStatus;

    public static AvatarWarehouseTradeController Create(FrameWindowNavigation? navi) => Create<AvatarWarehouseTradeController>(navi);

    protected override IEnumerator StartWindow()
    {
        frameWindowNavigation.PushFrameWindow(this, false);
        AddCategory(0, "", contentViewPath, UiWindowNameEnum.AvatarWarehouseTopMenu);
        // A category has to be chosen before Init runs, because Fill works on the sides of
        // currentContent.
        SelectCategoryById(0);
        yield return CommonUtilBase.WhileConnecting(Init());
    }

    protected override IEnumerator StartContent(ItemTradeListContentView contentView)
    {
        yield return base.StartContent(contentView);
        contentView.right.searchPlaceholderText.Value = StringTable.GetStringTable(AvatarWarehouseUI72);
        var places = contentView.left.extraDropDown;
        places.Object.Active = true;
        // Index 0 is the bag, any other the storage, so the order of the two texts must stay as it
        // is. The type is set before the reload, which reads it. The wardrobe side is not loaded
        // again.
        SetOptions(places, [StringTable.GetStringTable(SubMenuUI8), StringTable.GetStringTable(WarehouseDepositUI13)], index =>
        {
            depositType = index == 0 ? InventoryType.BAG : InventoryType.GARAGE;
            StartTask(CommonUtilBase.WhileConnecting(LeftListUpdate()));
        });
    }

    protected override void SetupFilteringDropdown(ItemTradeListSide side) => side.filterDropDown.Object.Active = false;

    protected override void CreateDetailFilteringButtons()
    {
        DetailFilteringElement[] groups =
            [AvatarGroup, AvatarWeaponGroup, AvatarHeadGroup, AvatarTopGroup, AvatarUnderGroup, AvatarShieldGroup, AvatarAccessoryGroup, AvatarOtherGroup];
        // Both sides get the same buttons, and each handler captures its own side, so a filter
        // click acts on the list it belongs to.
        foreach (var side in sides)
        {
            foreach (var group in groups)
                side.AddFilteringButton(group, currentContent!.filteringButtonTemplate, check => ClickFilteringButton(side, check));
        }
    }

    protected override void CreateCommand(Bag item)
    {
        base.CreateCommand(item);
        // The text follows the selected side: putting in from the left, taking out from the right.
        // The count goes to MoveItem, which does not use it.
        AddButton(StringTable.GetStringTable(isSelectingLeft ? AvatarWarehouseUI3 : WarehouseDrawerCountUI3), item, chosen => MoveItem(chosen, countInputValue));
    }

    IEnumerator Init()
    {
        // The status comes first because filling the bag side reads Status.maxWeight; the equip
        // checker comes before the lists because Refusal asks it about worn costumes.
        yield return CommonApi.GetCharaStatusStart(Status.UpdateStatus);
        yield return equipChecker.Initialize();
        yield return ResetItemList();
    }

    /// <summary>
    /// Loads the wardrobe first and the left side last. As Fill selects its side, the left one ends
    /// up selected, and only when it has no frames does the selection go to the top of the
    /// wardrobe.
    /// </summary>
    IEnumerator ResetItemList()
    {
        yield return Morvik.ServerAPI.AvatarGarageGetInfo(reply => Fill(currentContent!.right, reply.garageItems ?? [], reply.capacity, 0));
        yield return LeftListUpdate();
        if (leftList.frameCount == 0)
            SelectTop(currentContent!.right);
    }

    IEnumerator LeftListUpdate()
    {
        // Only the bag has a weight limit. The storage passes 0, which makes Refusal skip its
        // weight check.
        if (depositType == InventoryType.BAG)
            yield return CommonApi.GetInventoryItemListStart(reply => Fill(currentContent!.left, reply.inBag, reply.inBagFrameCount, Status.maxWeight));
        else
            yield return CommonApi.ListupGarageStart((items, capacity) => Fill(currentContent!.left, items, capacity, 0));
    }

    /// <summary>
    /// Replaces the content of one side. Only costumes are listed, but the limits cover everything
    /// in the place, so the rest is kept as unlisted frames and weight.
    /// </summary>
    void Fill(ItemTradeListSide side, Bag[] items, int maxFrameCount, int maxWeight)
    {
        Select(side);
        side.itemList.ClearAllItem();
        side.itemList.AddItem([.. items.Where(item => item.itemElement is { isAvatar: true })]);
        // Taken after AddItem, since it needs the new frameCount: of 30 stacks with 8 listed, 22
        // are unlisted.
        side.unlistedFrames = items.Length - side.itemList.frameCount;
        // Weight of everything received less that of the listed costumes, such as 500 - 120 = 380.
        // An item without an itemElement adds no weight here but still counts as a frame above.
        side.unlistedWeight = items.Sum(item => item.itemCount * (item.itemElement?.weight ?? 0)) - side.itemList.weight;
        side.maxFrameCount = maxFrameCount;
        side.maxWeight = maxWeight;
        SortAndFiltering(true);
        UpdateBagInfo();
    }

    void SelectTop(ItemTradeListSide side)
    {
        Select(side);
        side.itemList.SelectItem(side.itemList.displayTopItemUniqueNo, true);
    }

    /// <summary>
    /// The count is dropped: Move sends item.itemCount, so a stack goes as a whole.
    /// </summary>
    protected override void MoveItem(Bag item, int count) => StartTask(taskBlockGroup.Alone(() => Move(item)));

    IEnumerator Move(Bag item)
    {
        if (item.itemElement is not { } element)
            yield break;
        // Read once before the first yield, so that the checks, the request and the message agree
        // on the direction even if the selection changes while waiting.
        var isToWardrobe = isSelectingLeft;
        if (Refusal(item, element, isToWardrobe) is { } reason)
        {
            yield return OkDialog.Tell(WarehouseDepositUI18, reason);
            yield break;
        }
        if (!item.CanDeposit(PlayerController.inst.playerNo, isToWardrobe))
        {
            Tell(isToWardrobe ? WarehouseDepositUI26 : WarehouseDepositUI27);
            yield break;
        }
        // Counts as failed until a reply says otherwise.
        var result = GAMEAPIRESULT_FAIL;
        AvatarGarage.AvatarInventoryRequestInfo[] costume = [new() { item_uid = item.itemUniqueNo, move_count = item.itemCount }];
        yield return CommonUtilBase.WhileConnecting(isToWardrobe
            ? Morvik.ServerAPI.AvatarGaragePutItem(reply => result = reply.result, new(depositType, costume))
            : Morvik.ServerAPI.AvatarGarageTakeOutItem(reply => result = reply.result, new(depositType, costume)), 0.5f);
        if (result == GAMEAPIRESULT_OK)
        {
            OnMoveList(item, item.itemCount);
            yield break;
        }
        Tell(isToWardrobe ? AvatarWarehouseUI27 : AvatarWarehouseUI36);
        // The server did not accept what the lists showed, so both are read again; this also
        // resets the selection.
        yield return CommonUtilBase.WhileConnecting(ResetItemList());
    }

    /// <summary>
    /// Finds the first reason against a move from what is already loaded, or null for none. Being
    /// worn and isDeposit matter only on the way in, weight only on the way out. With a limit of
    /// 1000 and 950 in use, 3 items of 20 make 1010 and are refused, while reaching exactly 1000 is
    /// allowed.
    /// </summary>
    StringTable.TableData? Refusal(Bag item, ItemElement element, bool isToWardrobe)
    {
        var target = isToWardrobe ? currentContent!.right : currentContent!.left;
        return isToWardrobe && equipChecker.IsUsed(item.itemUniqueNo) ? WarehouseDepositUI19
            : isToWardrobe && element.isDeposit == 0 ? WarehouseDepositUI11
            : target.frameCount >= target.maxFrameCount ? FullOf(isToWardrobe)
            : !isToWardrobe && target.maxWeight > 0 && target.weight + item.itemCount * element.weight > target.maxWeight ? WarehouseDepositUI21
            : null;
    }

    /// <summary>
    /// The text names the place that is full, so on the way out it depends on depositType.
    /// </summary>
    StringTable.TableData FullOf(bool isWardrobe) => isWardrobe ? AvatarWarehouseUI26 : depositType == InventoryType.BAG ? NoticeMailUI15 : WarehouseDepositCountUI7;

    static void Tell(StringTable.TableData text) => InformTextWindow.ShowText(StringTable.GetStringTable(text));
}
