using System.Collections;
using System.Runtime.CompilerServices;
using static DialogBase;
using static FurnitureData;
using static InventoryListResponsePacket;
using static ServerApiResult;
using static StringTable;
using static StringTable.TableData;
using SortKind = SortFilterUtil.SortKind;

/// <summary>Buys the furniture that stands nowhere.</summary>
public sealed class MyRoomFurnitureSellController : ItemTradeListController
{
    ItemSellContentView itemSellContentView = null!;
    List<Bag> store = [];
    PlacementCategory placement = PlacementCategory.kAll;
    float styleBonusRate;

    /// <summary>What the picked pieces are worth, what the player has, and how much he can have or get at once.</summary>
    long amount, haveValue, maxValue, maxTransactionValue;

    public override string frameTitle => GetStringTable(MyRoomUI9);

    protected override SortKind[] sortKinds => [SortKind.CATEGORY, SortKind.OLDER, SortKind.ALPHABET_ASC];

    [ModuleInitializer]
    internal static void Register() => MyRoomController.AddWindow(MyRoomUI9, navigation => Create(navigation));

    public static MyRoomFurnitureSellController Create(FrameWindowNavigation? navigation = null) => Create<MyRoomFurnitureSellController>(navigation);

    protected override IEnumerator StartWindow()
    {
        yield return CommonUtilBase.WhileConnecting(Load());
        yield return CommonUtilBase.WhileConnecting(GuildSkillUtil.GetSellUpSkillStatus(rate => styleBonusRate = rate));
        AddCategory(0, "", ItemSellContentView.path, UiWindowNameEnum.MyRoom);
        SelectCategoryById(0);
        frameWindowNavigation.PushFrameWindow(this, false);
    }

    protected override IEnumerator StartContent(ItemTradeListContentView contentView)
    {
        yield return base.StartContent(contentView);
        itemSellContentView = (ItemSellContentView)contentView;
        var constants = GlobalResources.instance.constData;
        (maxValue, maxTransactionValue) = (CommonUtil.GetMaxMoney(), constants.GetValue("GuildPointDeliveryCapacity", 0L));
        contentView.right.maxFrameCount = constants.GetValue(GameConstants.SELECT_ITEM_MAX, 0);
        itemSellContentView.amountLabel.Value = GetStringTable(ShopSellCountInputUI4);
        foreach (var side in sides)
        {
            side.displayOptionButton.Object.Active = false;
            (side.itemList.styleBonusRate, side.itemList.infoType) = (styleBonusRate, ItemCell.InfoType.sell);
        }
        contentView.right.filterDropDown.Object.Active = false;
        rightList.noneText?.Value = GetStringTable(ItemSelectUI2);
        itemSellContentView.buyButton.OnClick.Add(() =>
        {
            if (!taskBlockGroup.isBlocking)
                StartTask(Sell());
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
        AddButton(GetStringTable(QuestDetailUI10), item, chosen => MoveItem(chosen, chosen.itemCount));
    }

    protected override void MoveItem(Bag item, int count)
    {
        if (taskBlockGroup.isBlocking)
            return;
        if (isSelectingLeft && rightList.frameCount >= currentContent!.right.maxFrameCount)
            Tell(WarehouseDepositUI18, WarehouseDepositUI20);
        else if (isSelectingLeft && amount + GetAmount(item) > maxTransactionValue)
            Tell(ShopMainSellUI9, ShopMainSellUI17);
        else
            base.MoveItem(item, count);
    }

    protected override void MoveListAfterProcess() => ShowMoney();

    IEnumerator Load()
    {
        yield return CommonApi.GetMyRoomGarage(reply => store = [.. reply.BagItems!.Where(item => !item.locked && item.itemElement is { isSale: not 0 })]);
        yield return CommonApi.GetCharaStatusStart(status => haveValue = status.inAccountMoney);
    }

    /// <summary>Lists what hangs or stands on the chosen surface and is not picked yet.</summary>
    void ShowStore()
    {
        SelectionLeft();
        leftList.ClearAllItem();
        foreach (var item in store.Where(item => IsOf(item, placement) && !rightList.ContainsItem(item.itemUniqueNo)))
            leftList.AddItem(InventoryType.INVALID, item);
        currentContent!.left.maxFrameCount = store.Count;
        SortAndFiltering(true);
        UpdateBagInfo();
        ShowMoney();
    }

    static bool IsOf(Bag item, PlacementCategory surface) =>
        surface == PlacementCategory.kAll || ((GlobalResources.instance.furnitureData.Find(item.itemNo)?.placement_category ?? 0) & surface) != 0;

    long GetAmount(Bag item) => GuildSkillUtil.PriceWith(styleBonusRate, item.itemElement?.sellPrice ?? 0) * item.itemCount;

    void ShowMoney()
    {
        amount = rightList.GetAllItems().Sum(GetAmount);
        itemSellContentView?.ShowMoney(amount, haveValue, maxValue < amount + haveValue);
    }

    IEnumerator Sell()
    {
        using var block = taskBlockGroup.Block();
        if (maxValue < amount + haveValue)
        {
            yield return Tell(ShopMainSellUI9, ShopSellCountInputUI7);
            yield break;
        }
        var (items, isMeant, sold, isOfHouse) = (rightList.GetAllItems(), false, 0, false);
        yield return YesNoDialogMultiBlock.Create(yes => isMeant = yes, GetStringTable(ShopSellCountInputUI10),
            $"{GetStringTable(ShopSellCountInputUI18)}\n{GetStringTable(Common_Warning_CellItem)}\n\n{string.Join('\n', items.Select(item => $"{item.itemElement?.jpName} x {item.itemCount}"))}", BackgroundType.Tint);
        if (!isMeant)
            yield break;
        yield return CommonUtilBase.WhileConnecting(SellAll());
        if (sold > 0)
            UISoundManager.PlaySound(UISoundManager.SoundType.Buy);
        rightList.ClearAllItem();
        rightList.UpdateDisplay();
        ShowStore();
        yield return Tell(ShopSellCountInputUI5, sold == items.Count ? ShopSellCountInputUI6 : isOfHouse ? MyRoomUI52 : ShopSellCountInputUI7);

        // What is left after a refusal is as the server has it.
        IEnumerator SellAll()
        {
            foreach (var item in items)
                yield return CommonApi.SellMyRoomItem(reply =>
                {
                    sold += reply.result == GAMEAPIRESULT_OK ? 1 : 0;
                    isOfHouse |= reply.result == GAMEAPIRESULT_ITEMMAS_PERMISSION;
                }, item.itemUniqueNo);
            yield return Load();
        }
    }

    static OkDialog Tell(TableData title, TableData message) => OkDialog.Create(null, GetStringTable(title), GetStringTable(message), BackgroundType.TintButton);
}
