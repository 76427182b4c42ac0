/*
 * Lets the player gather items from several storages and sell them for gold, or give them to the
 * guild when the manager is in guild point mode. StartWindow loads the sale bonus and the
 * equipment check, and StartContent then reads the balance, wires the controls and lists the bag.
 * The left list shows the storage in currentInventoryType, while the right list holds the
 * selection from all of them, with its worth in amount. OnSellCommandTask sends the selection to
 * the server, and TakeOut removes what was accepted and moves its worth to haveValue.
 */
using System.Collections;
using SortKind = SortFilterUtil.SortKind;
using static DialogBase;
using static InventoryListResponsePacket;
using static StringTable.TableData;

/// <summary>The window in which players choose items from the bag, storage and storeroom, and sell them all at once.</summary>
public sealed class ItemSellController : ItemTradeListController
{
    /// <summary>
    /// Shared by moves and sales, so that the selection does not change while a dialog or a request
    /// of the other is pending.
    /// </summary>
    const string taskBlockKey = "ItemSellController::taskBlockKey";

    /// <summary>
    /// Assigned by Create right after the window is made. The title, the mode and the balances all
    /// read it, so the window has to be made through that method.
    /// </summary>
    ShopWindowManager manager = null!;
    ItemSellContentView itemSellContent = null!;
    InventoryType currentInventoryType = InventoryType.BAG;
    /// <summary>
    /// Filled by StartWindow and used for gold prices only; guild points ignore it.
    /// </summary>
    float styleBonusRate;

    /// <summary>
    /// Value of the chosen items; the player's gold or guild points; and the highest amount of gold or points that is possible.
    /// </summary>
    long amount, haveValue, maxValue;

    public override string frameTitle => Text(IsForPoints ? GuildPointGetDetailUI9 : ShopSellCountInputUI8);

    bool IsForPoints => manager.isGuildPointGet;

    protected override bool isPseudo => true;

    protected override SortKind[] sortKinds =>
    [
        SortKind.CATEGORY, SortKind.ALPHABET_ASC, SortKind.SellPrice, SortKind.UpgExp, SortKind.LimitOverExp,
        SortKind.GrowSoulOrbExp, SortKind.GuildPoint, SortKind.RecyclePoint,
    ];

    /// <summary>
    /// Value of the items that the player can still add to the selection without exceeding the highest possible amount of gold or points.
    /// </summary>
    long maxTransactionValue => Math.Max(Math.Min(maxValue - haveValue, IsForPoints ? guildPointDeliveryCapacity : long.MaxValue) - amount, 0);

    /// <summary>
    /// Caps one delivery, apart from the guild's total. With 5000 points of room below the maximum,
    /// a capacity of 3000 and 1000 already chosen, maxTransactionValue is 2000.
    /// </summary>
    static long guildPointDeliveryCapacity => GlobalResources.instance.constData.guildPointDeliveryCapacity;

    /// <param name="manager">Shop with the player's items and money.</param>
    public static ItemSellController Create(ShopWindowManager manager)
    {
        var window = Create<ItemSellController>(navi: null);
        window.manager = manager;
        return window;
    }

    protected override IEnumerator StartWindow()
    {
        // The rate has to be known before the content starts, because GetAmount uses it to price
        // and filter the first list.
        yield return CommonUtilBase.WhileConnecting(GuildSkillUtil.GetSellUpSkillStatus(rate => styleBonusRate = rate));
        // CanBeSold asks equipChecker about each candidate, so it is prepared before any list is
        // filled.
        yield return equipChecker.Initialize(manager.equipChecker.EquipList);
        ShowPage(ItemSellContentView.path, IsForPoints ? default : UiWindowNameEnum.ShopBuySellSelectWindow_Shop);
    }

    protected override IEnumerator StartContent(ItemTradeListContentView contentView)
    {
        yield return base.StartContent(contentView);
        itemSellContent = (ItemSellContentView)contentView;
        // The balance starts from what the manager loaded. From then on TakeOut adds to it, and in
        // guild mode reported or reloaded totals replace it.
        haveValue = IsForPoints ? manager.myGP : manager.myMoney;
        maxValue = IsForPoints ? GlobalResources.instance.constData.guildPointMax : CommonUtil.GetMaxMoney();
        foreach (var list in (ItemList[])[leftList, rightList])
        {
            // Mirrors GetAmount, so that the lists apply the bonus in the same mode as the total
            // does.
            list.styleBonusRate = IsForPoints ? 0 : styleBonusRate;
            list.infoType = IsForPoints ? ItemCell.InfoType.gp : ItemCell.InfoType.sell;
        }
        itemSellContent.amountLabel.Value = Text(IsForPoints ? GuildPointGetDetailUI2 : ShopSellCountInputUI4);
        if (IsForPoints)
        {
            itemSellContent.haveMoneyLabel.Value = Text(GuildPointGetDetailUI12);
            itemSellContent.buyButtonText.Value = Text(GuildPointGetDetailUI3);
            // The guild's points can change while the window is open, so the new total is taken
            // over and the display, including its limit warning, is redrawn.
            Follow(GuildDataController.onPointsChanged, points =>
            {
                haveValue = points;
                SetAmomut();
            });
        }
        rightList.noneText?.Value = StringTable.GetStringTable(ItemSelectUI2);
        contentView.right.maxFrameCount = GlobalResources.instance.constData.selectItemMax;
        itemSellContent.buyButton.OnClick.Add(() => StartTask(taskBlockGroup.Alone(OnSellCommandTask, taskBlockKey)));
        CreateInventoryTypeElement();
        // Uses the bag that the manager has already loaded instead of requesting it again. BAG is
        // also the first option of the dropdown, so the two agree.
        ChengeInventoryType(manager.myItemList, InventoryType.BAG, manager.bagFrameMax);
        SetAmomut();
    }

    protected override void CreateCommand(Bag item)
    {
        base.CreateCommand(item);
        // The count is read when the button is used, not when it is made, so a later change of the
        // input still counts.
        AddButton(moveText, item, chosen => MoveItem(chosen, countInputValue));
    }

    /// <summary>
    /// Worth of a single unit in the current mode. The filter, the running total, the limit and the
    /// booking after a sale all use it, so they agree with one another.
    /// </summary>
    long GetAmount(Bag item) => IsForPoints ? item.itemElement?.paymentValue ?? 0 : GuildSkillUtil.PriceWith(styleBonusRate, item.itemElement?.sellPrice ?? 0);

    void SetAmomut() => itemSellContent.ShowMoney(amount, haveValue, maxValue < amount + haveValue, IsForPoints);

    // Items for sale, from the bag, storage or the storeroom of the player's house.

    void CreateInventoryTypeElement()
    {
        var menu = itemSellContent.left.extraDropDown;
        menu.Object.Active = true;
        // Guilds do not accept furniture.
        InventoryType[] places = IsForPoints ? [InventoryType.BAG, InventoryType.GARAGE] : [InventoryType.BAG, InventoryType.GARAGE, InventoryType.MYROOM_FURNITURE];
        // The options are made from places in the same order, so the chosen index leads back to
        // the right storage in both modes.
        SetOptions(menu, BlacksmithUtil.InventoryTypesToStrings(places), index => StartTask(CommonUtilBase.WhileConnecting(Fetch(places[index]))));
    }

    /// <summary>
    /// The answer is passed on together with the place that was asked for, so the items are listed
    /// under the storage they came from.
    /// </summary>
    TaskHandle Fetch(InventoryType place)
    {
        return place switch
        {
            InventoryType.BAG => CommonApi.ListupBagStart(Show),
            InventoryType.GARAGE => CommonApi.ListupGarageStart(Show),
            _ => CommonApi.ListupStoreroomStart(Show),
        };

        void Show(Bag[] items, int capacity) => ChengeInventoryType(items, place, capacity);
    }

    /// <summary>Lists the items of one storage. Items chosen from other storages stay chosen.</summary>
    void ChengeInventoryType(IReadOnlyCollection<Bag> bags, InventoryType inventoryType, int maxFrame)
    {
        // Set along with the list, because OnMoveToLeft compares it with an item's own storage to
        // decide whether the item can reappear on the left.
        currentInventoryType = inventoryType;
        SelectionLeft();
        leftList.ClearAllItem();
        foreach (var item in bags.Where(CanBeSold))
        {
            // The selection outlives a change of storage, so chosen units are subtracted. Of a
            // stack of 10 with 4 chosen, 6 are listed; with all 10 chosen, the stack is left out.
            var picked = rightList.GetItem(item.itemUniqueNo, isLeaderOnly: false).itemCount;
            if (picked < item.itemCount)
                leftList.AddItem(inventoryType, item with { itemCount = item.itemCount - picked });
        }
        // The special text appears only if the storage holds something but nothing that may be
        // sold. An empty storage gets the usual text.
        leftList.noneText?.Value = bags.Any() && !bags.Any(CanBeSold) ? StringTable.NothingToPartWith : Text(ItemSelectUI3);
        itemSellContent.left.maxFrameCount = maxFrame;
        SortAndFiltering(true);
        UpdateBagInfo();
    }

    /// <summary>
    /// Locked items, items not meant for sale and items worth nothing in this mode are left out. So
    /// are those that equipChecker reports, and usable items registered on the shortcut bar.
    /// </summary>
    bool CanBeSold(Bag item) => !item.locked && item.itemElement is { isSale: not 0 } element && GetAmount(item) > 0
        && !equipChecker.CheckConsumable(item.itemUniqueNo)
        && !(element.itemKind == ItemElement.NewItemKind.USE && ShortCutManager.m_inst is { } bar && bar.normalShortcut.IsRegistered(item.itemUniqueNo));

    protected override void MoveItem(Bag item, int count) => StartTask(taskBlockGroup.Alone(() => MoveItemTask(item, count), taskBlockKey));

    protected override void OnMoveToRight(Bag item, int count)
    {
        amount += GetAmount(item) * count;
        base.OnMoveToRight(item, count);
    }

    protected override void OnMoveToLeft(Bag item, int count)
    {
        // Lowered before the branches, since the item leaves the selection whether or not its
        // storage is shown.
        amount -= GetAmount(item) * count;
        SelectionRight();
        // Looked up while the item is still in the right list, which remembers the storage it was
        // chosen from.
        if (rightList.ContainsItem_Detail(item.itemUniqueNo, isLeaderOnly: false).inventoryType == currentInventoryType)
            OnMoveList(item, count);
        else
        {
            // The item goes back to a storage that is not shown now, so it is only removed from the selection.
            SubItem(item, count, isUpdateDisplay: true);
            SortAndFiltering(true);
        }
    }

    protected override void MoveListAfterProcess() => SetAmomut();

    IEnumerator MoveItemTask(Bag item, int count)
    {
        // Taking something back only lowers the total and frees room, so none of the checks below
        // are needed.
        if (!isSelectingLeft)
        {
            OnMoveToLeft(item, count);
            SetAmomut();
            yield break;
        }
        // Cuts the count to what the limit allows: with 1000 left and a worth of 300, 5 becomes 3.
        // The result is never above the requested count, so the cast cannot overflow, and a worth
        // of 0 skips the division.
        if (GetAmount(item) is > 0 and var worth)
            count = (int)Math.Min(count, maxTransactionValue / worth);
        if (count < 1)
        {
            yield return IsForPoints ? OkDialog.Tell(GuildPointGetDetailUI17, GuildPointGetDetailUI19) : OkDialog.Tell(ShopMainSellUI9, ShopMainSellUI17);
            yield break;
        }
        var room = itemSellContent.right.maxFrameCount - rightList.frameCount;
        // For pseudo items the count itself is held to the number of free frames: with 3 free, a
        // count of 8 becomes 3.
        if (leftList.IsPseudoItem(item.itemUniqueNo))
            count = Math.Min(count, room);
        // A full selection still takes more of an item that it already contains.
        if (room < 1 && !rightList.ContainsItem(item.itemUniqueNo))
        {
            yield return OkDialog.Tell(WarehouseDepositUI18, WarehouseDepositUI20);
            yield break;
        }
        // Starts as true because most paths ask nothing: only an item with a warning text brings
        // up the dialog that can turn it to false.
        var isMeant = true;
        if (Equip.EquipUpgradeUtil.GetConfirmMessageOfValuableItem(item) is { Length: > 0 } warning)
            yield return YesNoDialog.Create(isYes => isMeant = isYes, StringTable.GetStringTable(WarehouseDepositUI14), warning, BackgroundType.Tint);
        if (isMeant)
            OnMoveToRight(item, count);
    }

    IEnumerator OnSellCommandTask()
    {
        // Checked again here because haveValue may have grown since the items were chosen, for
        // example through new guild points. Reaching the maximum exactly is allowed.
        if (maxValue < amount + haveValue)
        {
            yield return IsForPoints ? OkDialog.Tell(GuildPointGetDetailUI17, GuildPointGetDetailUI20) : OkDialog.Tell(ShopMainSellUI9, ShopSellCountInputUI7);
            yield break;
        }
        var items = rightList.GetAllItems();
        var isMeant = false;
        yield return Ask(IsForPoints ? $"{Text(ValuableItemConfirmationUI6)}\n\n{Lines(items)}"
            : $"{Text(ShopSellCountInputUI18)}\n{Text(Common_Warning_CellItem)}\n\n{Lines(items)}");
        // Modified items get a second question that lists them alone. Its answer replaces the
        // first one, so a no to either question ends the task.
        var valuables = items.FindAll(item => ValuableItemFinder.IsModified(item) != ValuableItemFinder.ModifiedType.None);
        if (isMeant && valuables.Count > 0)
        {
            var warning = Text(IsForPoints ? ValuableItemConfirmationUI7 : ValuableItemConfirmationUI4);
            yield return Ask($"{Text(ValuableItemConfirmationUI1)}\n\n<color=#ff0000>{warning}</color>\n\n"
                + $"{Text(ShopSellCountInputUI18)}\n\n{Lines(valuables)}");
        }
        if (!isMeant)
            yield break;

        var isSold = false;
        // Remembered before the sale, which switches to the right side and removes items, and
        // restored afterwards without moving the scroll position.
        var chosen = leftList.GetSelectItemUniqueNos();
        // The callback runs only after complete success. If SellAll stops halfway, isSold stays
        // false and the failure message is shown, although some items are gone.
        yield return CommonUtilBase.WhileConnecting(IsForPoints ? GiveAll(items, () => isSold = true) : SellAll(items, () => isSold = true));
        if (isSold && !IsForPoints)
            UISoundManager.PlaySound(UISoundManager.SoundType.Buy);
        SelectionLeft();
        leftList.InitialSelectionSetting(chosen, isUpdateScrollValue: false);
        if (IsForPoints)
            yield return OkDialog.Tell(GuildPointGetDetailUI4, isSold ? GuildPointGetDetailUI11 : GuildPointGetDetailUI20);
        else
            yield return OkDialog.Tell(ShopSellCountInputUI5, isSold ? ShopSellCountInputUI6 : ShopSellCountInputUI7);

        YesNoDialogMultiBlock Ask(string question) =>
            YesNoDialogMultiBlock.Create(isYes => isMeant = isYes, Text(IsForPoints ? GuildPointGetDetailUI17 : ShopSellCountInputUI10), question, BackgroundType.Tint);
    }

    /// <summary>
    /// Sells the items in several requests until one is refused. Items that were sold before the refusal are removed from the list.
    /// </summary>
    IEnumerator SellAll(List<Bag> items, Action onSold)
    {
        // SubItem, called by TakeOut, acts on the selected side, so the right one is selected
        // before anything is removed.
        SelectionRight();
        var wishes = items.ConvertAll(item => new ItemUidAndAmount { itemUid = item.itemUniqueNo, amount = item.itemCount });
        // Chunk throws for a size below 1, hence Math.Max. With a size of 20, 45 entries go out as
        // 20, 20 and 5; a stack is one entry, whatever its count.
        foreach (var some in wishes.Chunk(Math.Max(GlobalResources.instance.constData.sellItemNum, 1)))
        {
            SellSomeItemsResponsePacket? reply = null;
            yield return CommonApi.SelSomeItemsStart(answer => reply = answer, [.. some]);
            // Runs before the result is checked, so items sold in a partly refused batch are
            // removed as well. A missing reply removes nothing and ends the loop below.
            foreach (var sold in reply?.successSellItems ?? [])
                TakeOut(rightList.GetItem(sold.itemUid, isLeaderOnly: false), sold.amount);
            if (reply?.result != ServerApiResult.GAMEAPIRESULT_OK)
                yield break;
        }
        onSold();
    }

    /// <summary>Gives all items to the guild in a single request. If one of them is refused, none are given.</summary>
    IEnumerator GiveAll(List<Bag> items, Action onGiven)
    {
        // Starts as a failure, so a request that ends without an answer leaves the selection
        // untouched.
        var result = ServerApiResult.GAMEAPIRESULT_FAIL;
        yield return CommonApi.PaymentListGuildStart(answer => result = answer,
            [.. items.Select(item => new GuildPaymentListRequest.ListInfo { uid = item.itemUniqueNo, count = item.itemCount })]);
        if (result != ServerApiResult.GAMEAPIRESULT_OK)
            yield break;
        SelectionRight();
        items.ForEach(item => TakeOut(item, item.itemCount));
        // Other members may have earned points as well, so the guild's total is loaded again.
        yield return CommonApi.GetGuildInfoStart((guild, _) => haveValue = guild.deliveryPoint, 0, false);
        // Redraws because the loaded total has replaced the one that TakeOut had added up.
        SetAmomut();
        onGiven();
    }

    /// <summary>
    /// Books count units as sold by shifting their worth from amount to haveValue, so the sum of
    /// both stays the same. Two units worth 50 turn 300 and 1000 into 200 and 1100. The quest count
    /// gets a negative difference because the items leave the player.
    /// </summary>
    void TakeOut(Bag item, int count)
    {
        var value = GetAmount(item) * count;
        amount -= value;
        haveValue += value;
        SubItem(item, count, isUpdateDisplay: true);
        GameSystem.inst.questData.UpdateCollectDiff(item.itemNo, -count);
        SetAmomut();
    }

    static string Lines(List<Bag> items) => string.Join('\n', CommonUtil.MargeInventoryInfoToItemElement(items));

    static string Text(StringTable.TableData key) => StringTable.GetStringTable(key);
}
