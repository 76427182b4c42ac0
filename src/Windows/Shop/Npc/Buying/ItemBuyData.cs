using System.Collections;
using Equip;
using static ItemElement;
using Bag = InventoryListResponsePacket.Bag;

/// <summary>The goods of a shop, what lies in the basket, and what the player can pay.</summary>
public sealed class ItemBuyData : BasketData
{
    readonly ConsumableEquipChecker equipChecker = new();
    Bag[] bag = [];

    /// <param name="shopNo">The shop whose goods are listed.</param>
    public ItemBuyData(int shopNo) : base(GlobalResources.instance.constData.itemBuyMaxFrameCount)
    {
        var tables = GlobalResources.instance;
        foreach (var itemNo in tables.shopItemData.Find(shopNo))
        {
            if (tables.itemData.Find(itemNo) is not { } item)
                continue;
            var kinds = Kinds.Of(item);
            if (!contentDictionary.TryGetValue(kinds, out var goods))
            {
                goods = [];
                contentDictionary.Add(kinds, goods);
            }
            goods.Add(new(item, item.buyPrice));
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
    public OrderedDictionary<Kinds, List<Goods>> contentDictionary { get; } = [];

    /// <summary>How many of an item are in the bag.</summary>
    public int OwnedCount(ItemElement item) => bag.Sum(owned => owned.itemNo == item.itemNo ? owned.itemCount : 0);

    /// <summary>Its name and its price tell whether it is too early for it, or for others.</summary>
    public override ItemCellDispData CellOf(Goods goods)
    {
        var cell = base.CellOf(goods);
        cell.name = NeedText.MarkWearer(cell.name, goods.itemElement);
        if (goods.price > haveMoney)
            cell.overrideAmountText = NeedText.Mark(PriceText(goods.price), isEnough: false);
        return cell;
    }

    /// <summary>Beside what is worn in its place.</summary>
    public override IEnumerable<EquipValue> ValuesOf(ItemElement item) =>
        EquipValue.CompareWithWorn(ItemListController.CreateBagDataFromItemElement(0, item), bag, equipChecker);

    public override IEnumerator InitTask()
    {
        yield return base.InitTask();
        yield return CommonApi.GetCharaMoneyStart(reply => haveMoney = reply.inAccountMoney);
        yield return CommonApi.GetInventoryItemListStart(reply => bag = reply.inBag);
        yield return equipChecker.Initialize();
    }
}
