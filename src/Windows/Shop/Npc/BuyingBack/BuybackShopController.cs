using System.Collections;
using System.Runtime.CompilerServices;
using static InventoryListResponsePacket;
using static SortFilterUtil;
using static StringTable.TableData;

/// <summary>The window in which the player buys back what he sold, for what he got.</summary>
public sealed partial class BuybackShopController : ItemTradeListController
{
    static readonly (BuybackSortKind kind, StringTable.TableData name)[] sortings =
    [
        (BuybackSortKind.OLDER, SortFilerMenuUI13), (BuybackSortKind.CATEGORY, SortFilerMenuUI14),
        (BuybackSortKind.ALPHABET_ASC, SortFilerMenuUI15), (BuybackSortKind.LIMIT_TIME, BuybackShopUI16),
    ];

    ItemSellContentView itemSellContentView = null!;

    /// <summary>What was sold, as the server knows it.</summary>
    Bag[] allSellItems = [];

    /// <summary>What the chosen things cost, and what the player has.</summary>
    long amount, haveMoney;

    public override string frameTitle => Text(ShopTopUI4);

    public static BuybackShopController Create() => Create<BuybackShopController>(navi: null);

    [ModuleInitializer]
    internal static void Register() => NpcServices.AddWindow(NPCType.BuyBackShop, _ => Create().Object);

    protected override IEnumerator StartWindow()
    {
        ShowPage(ItemSellContentView.path, UiWindowNameEnum.BuybackShop);
        yield break;
    }

    protected override IEnumerator StartContent(ItemTradeListContentView contentView)
    {
        itemSellContentView = (ItemSellContentView)contentView;
        yield return base.StartContent(contentView);
        leftList.infoType = rightList.infoType = ItemCell.InfoType.Buyback;
        itemSellContentView.buyButtonText.Value = Text(BuybackShopUI5);
        itemSellContentView.buyButton.OnClick.Add(() => StartTask(OnBuybackButtonTask()));
        yield return UpdateTask();
    }

    protected override void SetupSortDropdown(ItemTradeListSide side)
    {
        side.sortDropDown.Object.Active = side == itemSellContentView.left;
        SetOptions(side.sortDropDown, sortings.Select(sorting => Text(sorting.name)), _ =>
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
        selectingItemList.Sort(ComparisonOf(sortings[itemSellContentView.left.sortDropDown.Value].kind));
        selectingSide.Filter(isUpdateScrollValue);
    }

    protected override void CreateCommand(Bag item)
    {
        base.CreateCommand(item);
        AddButton(Text(QuestDetailUI10), item, chosen => MoveItem(chosen, chosen.itemCount));
        // A sale is bought back as a whole.
        itemSellContentView.CountInput.Object.Active = false;
    }

    protected override void OnMoveToRight(Bag item, int count)
    {
        amount += item.sellHistoryData.sellTotalPrice;
        base.OnMoveToRight(item, count);
    }

    protected override void OnMoveToLeft(Bag item, int count)
    {
        amount -= item.sellHistoryData.sellTotalPrice;
        base.OnMoveToLeft(item, count);
    }

    protected override void MoveListAfterProcess() => itemSellContentView.ShowMoney(amount, haveMoney, haveMoney < amount);

    static RefComparison ComparisonOf(BuybackSortKind kind) => kind switch
    {
        BuybackSortKind.CATEGORY => SortRefComparison(SortKind.CATEGORY),
        BuybackSortKind.ALPHABET_ASC => SortRefComparison(SortKind.ALPHABET_ASC),
        BuybackSortKind.LIMIT_TIME => (ref a, ref b) => a.sellHistoryData.sellDate.CompareTo(b.sellHistoryData.sellDate),
        _ => (ref a, ref b) => a.sellHistoryData.historyIndex.CompareTo(b.sellHistoryData.historyIndex),
    };

    static string Text(StringTable.TableData key) => StringTable.GetStringTable(key);
}
