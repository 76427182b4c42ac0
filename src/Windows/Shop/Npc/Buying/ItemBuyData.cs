using System.Collections;
using Equip;
using static ItemElement;
using Bag = InventoryListResponsePacket.Bag;

/// <summary>Goods of a shop, the content of the basket, and the player's gold.</summary>
public sealed class ItemBuyData : BasketData
{
    readonly ConsumableEquipChecker equipChecker = new();
    Bag[] bag = [];

    /// <param name="shopNo">ID of the shop.</param>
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

    /// <summary>Kind by which goods are grouped. Only gear and costumes are also divided by their sub-kind.</summary>
    public readonly record struct Kinds(NewItemKind mainKind, NewItemSubKind subKind)
    {
        public static Kinds Of(ItemElement item) => new(item.itemKind, item.itemKind switch
        {
            NewItemKind.WEAPON or NewItemKind.ARMOR or NewItemKind.AVATAR_WEAPON or NewItemKind.AVATAR_ARMOR => item.itemsubKind,
            _ => 0,
        });
    }

    /// <summary>Goods by kind, in the order of the shop's table.</summary>
    public OrderedDictionary<Kinds, List<Goods>> contentDictionary { get; } = [];

    /// <summary>Number of pieces of an item in the player's bag.</summary>
    public int OwnedCount(ItemElement item) => bag.Sum(owned => owned.itemNo == item.itemNo ? owned.itemCount : 0);

    /// <summary>Marks the name if the player cannot wear the item, and the price if the player cannot pay it.</summary>
    public override ItemCellDispData CellOf(Goods goods)
    {
        var cell = base.CellOf(goods);
        cell.name = NeedText.MarkWearer(cell.name, goods.itemElement);
        if (goods.price > haveMoney)
            cell.overrideAmountText = NeedText.Mark(PriceText(goods.price), isEnough: false);
        return cell;
    }

    /// <summary>Compares the item with the gear that the player wears in the same slot.</summary>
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
