using System.Collections;
using Equip;
using SystemExtension.GameNumber;
using static ItemElement;
using Bag = InventoryListResponsePacket.Bag;

/// <summary>The goods of a shop, what lies in the basket, and what the player can pay.</summary>
public sealed partial class ItemBuyData
{
    const int DefaultMaxFrameCount = 999;

    readonly ConsumableEquipChecker equipChecker = new();
    Bag[] bag = [];

    /// <param name="shopNo">The shop whose goods are listed.</param>
    public ItemBuyData(int shopNo)
    {
        var tables = GlobalResources.instance;
        maxFrameCount = tables.constData.GetValue("ItemBuyMaxFrameCount", DefaultMaxFrameCount);
        foreach (var itemNo in tables.shopItemData.Find(shopNo))
        {
            if (tables.itemData.Find(itemNo) is not { } item)
                continue;
            var kinds = Kinds.Of(item);
            if (!contentDictionary.TryGetValue(kinds, out var goods))
                contentDictionary.Add(kinds, goods = []);
            goods.Add(item);
        }
    }

    /// <summary>Goods that are shown together. Only what is worn is told apart by its sub-kind.</summary>
    public readonly record struct Kinds(NewItemKind mainKind, NewItemSubKind subKind)
    {
        public static Kinds Of(ItemElement item) => new(item.itemKind, item.itemKind switch
        {
            NewItemKind.WEAPON or NewItemKind.ARMOR or NewItemKind.AVATAR_WEAPON or NewItemKind.AVATAR_ARMOR => item.itemsubKind,
            _ => 0,
        });
    }

    /// <summary>In the order of the shop's table.</summary>
    public OrderedDictionary<Kinds, List<ItemElement>> contentDictionary { get; } = [];

    public long haveMoney { get; private set; }

    /// <summary>How many of an item are in the bag.</summary>
    public int OwnedCount(ItemElement item) => bag.Sum(owned => owned.itemNo == item.itemNo ? owned.itemCount : 0);

    /// <summary>How an item is shown that the player could buy: its name and its price tell whether that is too early, or for others.</summary>
    public ItemCellDispData CellOf(ItemElement item)
    {
        var cell = new ItemCellDispData(item, styleBonusRate: 0);
        cell.name = NeedText.MarkWearer(cell.name, item);
        if (item.buyPrice > haveMoney)
            cell.overrideAmountText = NeedText.Mark(cell.buyAmount.MoneyText().MoneyPrefixed(), isEnough: false);
        return cell;
    }

    /// <summary>What an item would give, beside what is worn in its place.</summary>
    public IEnumerable<EquipValue> ValuesOf(ItemElement item) =>
        EquipValue.CompareWithWorn(ItemListController.CreateBagDataFromItemElement(0, item), bag, equipChecker);

    /// <summary>Empties the basket and asks what the player has.</summary>
    public IEnumerator InitTask()
    {
        basketItemInfoList.Clear();
        (amount, haveMoney) = (0, 0);
        yield return CommonApi.GetCharaMoneyStart(reply => haveMoney = reply.inAccountMoney);
        yield return CommonApi.GetInventoryItemListStart(reply => bag = reply.inBag);
        yield return equipChecker.Initialize();
    }
}
