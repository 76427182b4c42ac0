/*
 * Lists the player's past sales on the left, lets them be moved to a selection on the right, and
 * buys the selection back. StartContent wires the button and runs UpdateTask, which fetches the
 * sale history and the gold, refills the left list and resets the total. Moves between the lists
 * adjust amount, and MoveListAfterProcess shows it beside the gold. The button runs
 * OnBuybackButtonTask, which checks the gold, asks for confirmation, sends one request per sale
 * through DoBuybackTask, reports the outcome and then runs UpdateTask again.
 */
using System.Collections;
using System.Runtime.CompilerServices;
using System.Text;
using static DialogBase;
using static InventoryListResponsePacket;
using static ServerApiResult;
using static SortFilterUtil;
using static StringTable.TableData;

/// <summary>The window in which players buy back items that they have sold, for the same price.</summary>
public sealed class BuybackShopController : ItemTradeListController
{
    /// <summary>
    /// The position of an entry matters: the dropdown shows the names in this order, and
    /// SortAndFiltering uses the dropdown's value as an index into this array.
    /// </summary>
    static readonly (BuybackSortKind kind, StringTable.TableData name)[] Sortings =
    [
        (BuybackSortKind.OLDER, SortFilerMenuUI13), (BuybackSortKind.CATEGORY, SortFilerMenuUI14),
        (BuybackSortKind.ALPHABET_ASC, SortFilerMenuUI15), (BuybackSortKind.LIMIT_TIME, BuybackShopUI16),
    ];

    ItemSellContentView itemSellContentView = null!;

    /// <summary>Items that the player has sold and can buy back.</summary>
    Bag[] allSellItems = [];

    /// <summary>Total price of the chosen items, and the player's gold.</summary>
    long amount, haveMoney;

    public override string frameTitle => Text(ShopTopUI4);

    public static BuybackShopController Create() => Create<BuybackShopController>(navi: null);

    /// <summary>
    /// Runs when the module is initialised, so the buyback NPC gets its window without any caller
    /// naming this class.
    /// </summary>
    [ModuleInitializer]
    internal static void Register() => NpcServices.AddWindow(NPCType.BuyBackShop, _ => Create().Object);

    protected override IEnumerator StartWindow()
    {
        ShowPage(ItemSellContentView.path, UiWindowNameEnum.BuybackShop);
        yield break;
    }

    protected override IEnumerator StartContent(ItemTradeListContentView contentView)
    {
        // Set before the base call, because SetupSortDropdown compares sides with this field and
        // needs it as soon as it is called.
        itemSellContentView = (ItemSellContentView)contentView;
        yield return base.StartContent(contentView);
        leftList.infoType = ItemCell.InfoType.Buyback;
        rightList.infoType = ItemCell.InfoType.Buyback;
        itemSellContentView.buyButtonText.Value = Text(BuybackShopUI5);
        itemSellContentView.buyButton.OnClick.Add(() => StartTask(taskBlockGroup.Alone(OnBuybackButtonTask)));
        yield return UpdateTask();
    }

    protected override void SetupSortDropdown(ItemTradeListSide side)
    {
        side.sortDropDown.Object.Active = side == itemSellContentView.left;
        // The handler ignores the index it gets, since SortAndFiltering reads the dropdown itself.
        // The left side is selected first because the buyback orders apply only there.
        SetOptions(side.sortDropDown, Sortings.Select(sorting => Text(sorting.name)), _ =>
        {
            SelectionLeft();
            SortAndFiltering(true);
        });
    }

    protected override void SortAndFiltering(SortKind kind, bool isUpdateScrollValue)
    {
        if (!isSelectingLeft)
        {
            base.SortAndFiltering(kind, isUpdateScrollValue);
            return;
        }
        // On the left the kind argument is not used; the dropdown decides. Value 3, for example,
        // is LIMIT_TIME and compares by sellDate.
        selectingItemList.Sort(ComparisonOf(Sortings[itemSellContentView.left.sortDropDown.Value].kind));
        selectingSide.Filter(isUpdateScrollValue);
    }

    protected override void CreateCommand(Bag item)
    {
        base.CreateCommand(item);
        AddButton(moveText, item, chosen => MoveItem(chosen, chosen.itemCount));
        // Items that were sold together can only be bought back together, so there is no number to choose.
        itemSellContentView.CountInput.Object.Active = false;
    }

    protected override void OnMoveToRight(Bag item, int count)
    {
        // The price covers the whole sale, so it is not multiplied by count. Five items sold
        // together for 500 add 500 here, and OnMoveToLeft takes the same 500 off.
        amount += item.sellHistoryData.sellTotalPrice;
        base.OnMoveToRight(item, count);
    }

    protected override void OnMoveToLeft(Bag item, int count)
    {
        amount -= item.sellHistoryData.sellTotalPrice;
        base.OnMoveToLeft(item, count);
    }

    protected override void MoveListAfterProcess() => itemSellContentView.ShowMoney(amount, haveMoney, haveMoney < amount);

    /// <summary>
    /// OLDER has no case of its own and falls to the last one, which sorts by ascending
    /// historyIndex, as does any kind not named here.
    /// </summary>
    static RefComparison ComparisonOf(BuybackSortKind kind) => kind switch
    {
        BuybackSortKind.CATEGORY => SortRefComparison(SortKind.CATEGORY),
        BuybackSortKind.ALPHABET_ASC => SortRefComparison(SortKind.ALPHABET_ASC),
        BuybackSortKind.LIMIT_TIME => (ref a, ref b) => a.sellHistoryData.sellDate.CompareTo(b.sellHistoryData.sellDate),
        _ => (ref a, ref b) => a.sellHistoryData.historyIndex.CompareTo(b.sellHistoryData.historyIndex),
    };

    static string Text(StringTable.TableData key) => StringTable.GetStringTable(key);

    /// <summary>Loads the list again and clears the selection.</summary>
    IEnumerator UpdateTask()
    {
        yield return CommonUtilBase.WhileConnecting(Fetch());
        rightList.ClearAllItem();
        leftList.ClearAllItem();
        foreach (var item in allSellItems)
            leftList.AddItem(item);
        // Sorting works on the selected side, so each side is selected before its turn. The left
        // comes last and therefore stays selected.
        foreach (var side in (ItemTradeListSide[])[itemSellContentView.right, itemSellContentView.left])
        {
            Select(side);
            SortAndFiltering(true);
        }
        leftList.noneText?.Value = allSellItems.Length > 0 ? Text(ItemSelectUI3) : StringTable.NothingSold;
        if (allSellItems.Length == 0)
            itemSellContentView.chosen.Clear(hasChoice: false);
        // The selection is empty by now, so its total goes back to zero before
        // MoveListAfterProcess shows it.
        amount = 0;
        UpdateBagInfo();
        MoveListAfterProcess();
    }

    /// <summary>
    /// The history request is created before the money request is awaited, and is awaited last, so
    /// the method ends only when both are finished.
    /// </summary>
    IEnumerator Fetch()
    {
        var history = CommonApi.ListupItemSellHistoryStart(reply => allSellItems = reply.dataS);
        yield return CommonApi.GetCharaMoneyStart(reply => haveMoney = reply.inAccountMoney);
        yield return history;
    }

    IEnumerator OnBuybackButtonTask()
    {
        var items = rightList.GetAllItems();
        if (items.Count == 0)
            yield break;
        // Spares the player a confirmation that cannot succeed. The server may still refuse for
        // lack of gold, which DoBuybackTask puts in the report.
        if (haveMoney < amount)
        {
            yield return Tell(Text(BuybackShopUI8));
            yield break;
        }
        var isMeant = false;
        yield return YesNoDialog.Create(isYes => isMeant = isYes, Text(BuybackShopUI5),
            $"{string.Join('\n', CommonUtil.MargeInventoryInfoToItemElement(items))}\n\n{Text(BuybackShopUI6)}", BackgroundType.Tint);
        if (!isMeant)
            yield break;
        var report = new StringBuilder();
        yield return CommonUtilBase.WhileConnecting(DoBuybackTask(items, report));
        yield return Tell(report.ToString().TrimEnd());
        // Reloads even after a refusal, because sales earlier in the selection may already have
        // been bought back.
        yield return UpdateTask();
    }

    /// <summary>Buys back one sale after the other until one is refused.</summary>
    IEnumerator DoBuybackTask(List<Bag> items, StringBuilder report)
    {
        foreach (var item in items)
        {
            if (!Array.Exists(allSellItems, sale => sale.itemUniqueNo == item.itemUniqueNo))
                continue;
            var sale = Array.Find(allSellItems, sale => sale.itemUniqueNo == item.itemUniqueNo);
            // Starts as a failure, so a request that ends without calling back counts as refused
            // and stops the loop.
            var reply = new ItemSellHistoryBuybackResponsePacket { result = GAMEAPIRESULT_FAIL };
            yield return CommonApi.ItemSellHistoryBuyback(answer => reply = answer, sale.sellHistoryData.historyIndex, sale.itemUniqueNo, sale.itemNo);
            if (reply.result != GAMEAPIRESULT_OK)
            {
                // Lack of gold is named first, then a reason from NoRoomText; if that yields null,
                // the general message is used. Lines for sales already bought back stay in the
                // report.
                report.Append(Text(reply.result == GAMEAPIRESULT_TOO_LOW_MONEY ? BuybackShopUI8
                    : NoRoomText.Of(reply.result, sale.itemElement, orStorage: true) ?? BuybackShopUI12));
                yield break;
            }
            // When the items went to the garage, the count is the one the server reports;
            // otherwise it is that of the sale.
            report.Append(StringTable.GetStringTable(BuybackShopUI7, sale.itemElement!.jpName, reply.sendGarage ? reply.buyBackCount : sale.itemCount)).Append('\n');
            if (reply.sendGarage)
                report.Append(Text(BuybackShopUI17)).Append('\n');
            report.Append('\n');
            UISoundManager.PlaySound(UISoundManager.SoundType.Buy);
            GameSystem.inst.questData.UpdateCollectDiff(sale.itemNo, sale.itemCount);
            if (sale.itemElement.isUseItem && ShortCutManager.m_inst is { } bar)
                yield return bar.AllItemShortCutUpdate();
        }
    }

    static OkDialog Tell(string message) => OkDialog.Create(null, Text(BuybackShopUI5), message, BackgroundType.TintButton);
}
