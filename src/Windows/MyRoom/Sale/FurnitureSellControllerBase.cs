using System.Collections;
using static DialogBase;
using static FurnitureData;
using static InventoryListResponsePacket;
using static ServerApiResult;
using static StringTable;
using static StringTable.TableData;
using SortKind = SortFilterUtil.SortKind;

/// <summary>Base class of windows for selling furniture that is not in use.</summary>
public abstract class FurnitureSellControllerBase : ItemTradeListController
{
    ItemSellContentView itemSellContentView = null!;
    PlacementCategory placement = PlacementCategory.kAll;

    /// <summary>Value of the picked furniture, and the limit for a single sale.</summary>
    long amount, maxTransactionValue;

    /// <summary>Furniture that can be sold.</summary>
    protected List<Bag> store { get; set; } = [];

    /// <summary>Money or points that the seller has.</summary>
    protected long haveValue { get; set; }

    /// <summary>Limit for the seller's money or points.</summary>
    protected abstract long maxValue { get; }

    /// <summary>Whether the price is paid in guild points. Guilds sell for points, players for gold.</summary>
    protected virtual bool isForPoints => false;

    /// <summary>Text for furniture that belongs to the room itself and cannot be sold.</summary>
    protected abstract TableData houseText { get; }

    public override string frameTitle => GetStringTable(MyRoomUI9);

    protected override SortKind[] sortKinds => [SortKind.CATEGORY, SortKind.OLDER, SortKind.ALPHABET_ASC];

    protected override IEnumerator StartWindow()
    {
        yield return CommonUtilBase.WhileConnecting(Load());
        ShowPage(ItemSellContentView.path, UiWindowNameEnum.MyRoom);
    }

    protected override IEnumerator StartContent(ItemTradeListContentView contentView)
    {
        yield return base.StartContent(contentView);
        itemSellContentView = (ItemSellContentView)contentView;
        var constants = GlobalResources.instance.constData;
        maxTransactionValue = constants.guildPointDeliveryCapacity;
        contentView.right.maxFrameCount = constants.selectItemMax;
        itemSellContentView.amountLabel.Value = GetStringTable(isForPoints ? GuildPointGetDetailUI2 : ShopSellCountInputUI4);
        if (isForPoints)
            itemSellContentView.haveMoneyLabel.Value = GetStringTable(GuildPointGetDetailUI12);
        foreach (var side in sides)
        {
            side.displayOptionButton.Object.Active = false;
            ShowPrices(side.itemList);
        }
        contentView.right.filterDropDown.Object.Active = false;
        // Hides the number of pieces, because it would be red as if a limit were reached.
        contentView.left.frameCountText.Object.Active = false;
        rightList.noneText?.Value = GetStringTable(ItemSelectUI2);
        itemSellContentView.buyButton.OnClick.Add(() =>
        {
            if (!taskBlockGroup.isBlocking)
                StartTask(Sell());
        });
        if (isForPoints)
            Follow(GuildDataController.onPointsChanged, points =>
            {
                haveValue = points;
                ShowMoney();
            });
        ShowStore();
    }

    protected override void SetupFilteringDropdown(ItemTradeListSide side) => SetOptions(side.filterDropDown, placements.Select(surface => surface.name), index =>
    {
        placement = placements[index].category;
        ShowStore();
    });

    protected override void SetDescription(Bag item)
    {
        if (!IsDispDesc)
            return;
        CreateCommand(item);
        currentContent!.chosen.Show(item, selectingItemList, GlobalResources.instance.furnitureData.Find(item.itemNo)?.FullDescText() ?? "");
    }

    protected override void CreateCommand(Bag item)
    {
        base.CreateCommand(item);
        AddButton(moveText, item, chosen => MoveItem(chosen, chosen.itemCount));
    }

    protected override void MoveItem(Bag item, int count)
    {
        if (taskBlockGroup.isBlocking)
            return;
        if (isSelectingLeft && rightList.frameCount >= currentContent!.right.maxFrameCount)
            OkDialog.Tell(WarehouseDepositUI18, WarehouseDepositUI20);
        else if (isSelectingLeft && amount + GetAmount(item) > maxTransactionValue)
            OkDialog.Tell(ShopMainSellUI9, ShopMainSellUI17);
        else
            base.MoveItem(item, count);
    }

    protected override void MoveListAfterProcess() => ShowMoney();

    /// <summary>Fetches the furniture that can be sold, and the seller's money or points.</summary>
    protected abstract IEnumerator Load();

    /// <summary>Sets the prices that a list shows.</summary>
    protected abstract void ShowPrices(ItemList list);

    protected abstract long GetAmount(Bag item);
    protected abstract TaskHandle Sell(Action<ServerApiResult> callback, Bag item);

    /// <summary>Lists the furniture for the chosen surface, such as the walls, without the picked pieces.</summary>
    void ShowStore()
    {
        SelectionLeft();
        leftList.ClearAllItem();
        foreach (var item in store.Where(item => IsOf(item, placement) && !rightList.ContainsItem(item.itemUniqueNo)))
            leftList.AddItem(InventoryType.INVALID, item);
        leftList.noneText?.Value = store.Count > 0 ? GetStringTable(ItemSelectUI3) : NoFurnitureToSell;
        currentContent!.left.maxFrameCount = store.Count;
        SortAndFiltering(true);
        UpdateBagInfo();
        ShowMoney();
    }

    static bool IsOf(Bag item, PlacementCategory surface) =>
        surface == PlacementCategory.kAll || ((GlobalResources.instance.furnitureData.Find(item.itemNo)?.placement_category ?? 0) & surface) != 0;

    void ShowMoney()
    {
        amount = rightList.GetAllItems().Sum(GetAmount);
        itemSellContentView?.ShowMoney(amount, haveValue, maxValue < amount + haveValue, isForPoints);
    }

    IEnumerator Sell()
    {
        using var block = taskBlockGroup.Block();
        if (maxValue < amount + haveValue)
        {
            yield return OkDialog.Tell(ShopMainSellUI9, ShopSellCountInputUI7);
            yield break;
        }
        var items = rightList.GetAllItems();
        var isMeant = false;
        var sold = 0;
        var isOfHouse = false;
        var names = string.Join('\n', items.Select(item => $"{item.itemElement?.jpName} x {item.itemCount}"));
        yield return YesNoDialogMultiBlock.Create(yes => isMeant = yes, GetStringTable(ShopSellCountInputUI10),
            $"{GetStringTable(ShopSellCountInputUI18)}\n{OwnFurnitureStays}\n{GetStringTable(isForPoints ? ValuableItemConfirmationUI6 : Common_Warning_CellItem)}\n\n{names}",
            BackgroundType.Tint);
        if (!isMeant)
            yield break;
        yield return CommonUtilBase.WhileConnecting(SellAll());
        if (sold > 0)
            UISoundManager.PlaySound(UISoundManager.SoundType.Buy);
        rightList.ClearAllItem();
        rightList.UpdateDisplay();
        ShowStore();
        yield return OkDialog.Tell(ShopSellCountInputUI5, sold == items.Count ? ShopSellCountInputUI6 : isOfHouse ? houseText : ShopSellCountInputUI7);

        // Fetches the remaining furniture again at the end, because some sales may have been refused.
        IEnumerator SellAll()
        {
            foreach (var item in items)
                yield return Sell(result =>
                {
                    sold += result == GAMEAPIRESULT_OK ? 1 : 0;
                    isOfHouse |= result == GAMEAPIRESULT_ITEMMAS_PERMISSION;
                }, item);
            yield return Load();
        }
    }
}
