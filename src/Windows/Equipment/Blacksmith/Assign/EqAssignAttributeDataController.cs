using System.Collections;
using Equip;
using Bag = InventoryListResponsePacket.Bag;
using EquipParts = EquipListResponsePacket.EquipParts;

namespace GELM;

/// <summary>Equipment in the bag that can get an element, and the stones in bag and storage that give one.</summary>
public class EqAssignAttributeDataController() : AssignDataController(InventoryType.BAG, InventoryType.GARAGE)
{
    /// <summary>Text for players without any equipment that can get an element.</summary>
    public virtual StringTable.TableData nonTargetItemMessage => StringTable.TableData.ElementGranrUI3;

    /// <summary>
    /// Stones for an item, each with the number that the player has. Owned stones come first, weaker ones before stronger ones.
    /// </summary>
    public List<Bag> GetAttributeItems(Bag target) =>
    [
        .. GetStones().Where(stone => Fits(stone.item, target)).OrderBy(stone => (stone.count == 0, CommonUtilBase.GetElementTypeByBuffItem(stone.item)))
            .Select((stone, index) => ItemListController.CreateBagDataFromItemElement(index + 1, stone.item, stone.count)),
    ];

    /// <summary>Reason why there is no stone for an item.</summary>
    public string whyNoStone => GetStones().Any() ? StringTable.NoStoneFits
        : places.Search(item => item is { locked: true, itemElement.itemsubKind: ItemElement.NewItemSubKind.ELEMENT_GRANR }).Count > 0
            ? StringTable.GetStringTable(StringTable.TableData.ItemCreateSkillUI6)
        : noStoneText;

    protected virtual string noStoneText => StringTable.GetStringTable(StringTable.TableData.BagBlacksmithError12);

    /// <summary>Gives the element and calls back with the server's answer. Without an answer, the callback is not called.</summary>
    public IEnumerator AssignTask(Action<ServerApiResult> result, Bag target, int attriItemNo) =>
        Assign(result, answer => CommonApi.WeaponElementAdd(answer, target.itemUniqueNo, attriItemNo));

    /// <summary>Worn equipment by equipment slot.</summary>
    public Dictionary<EquipParts, Bag> GetWorn() => (equipChecker.EquipList?.inEquipItemList ?? [])
        .Select((uid, part) => (part: (EquipParts)part, items: places.Search(item => item.itemUniqueNo == uid)))
        .Where(worn => worn.items.Count > 0).ToDictionary(worn => worn.part, worn => worn.items[0]);

    protected override bool IsTarget(Bag item, ItemElement kind) => places.CheckHave(InventoryType.BAG, item.itemUniqueNo) && !kind.isAstra && !kind.IsElementFixEquip();

    /// <summary>All stones that are offered, including those of which the player has none.</summary>
    protected virtual IEnumerable<(ItemElement item, int count)> GetStones()
    {
        var owned = GetOwnedStones().ToDictionary(stone => stone.item.itemNo, stone => stone.count);
        return GlobalResources.instance.constData.attributeItemNos.Distinct()
            .Select(no => GlobalResources.instance.itemData.Find(no)).OfType<ItemElement>()
            .Where(stone => !EquipUpgradeUtil.IsStrongElement(CommonUtilBase.GetElementTypeByBuffItem(stone)))
            .Select(stone => (stone, owned.GetValueOrDefault(stone.itemNo)));
    }

    protected virtual bool Fits(ItemElement stone, Bag target) => HasRankFor(stone, target);

    protected IEnumerable<(ItemElement item, int count)> GetOwnedStones() =>
        places.Search(item => item is { locked: false, itemElement.itemsubKind: ItemElement.NewItemSubKind.ELEMENT_GRANR })
            .GroupBy(item => item.itemNo).Select(same => (same.First().itemElement!, same.Sum(item => item.itemCount)));

    /// <summary>
    /// Whether a stone can be used on an item: the item has the required rank, and would get another element or a stronger one.
    /// </summary>
    protected static bool Raises(ItemElement stone, Bag target)
    {
        var given = CommonUtilBase.GetElementTypeByBuffItem(stone);
        var old = CommonUtilBase.GetElementTypeByBuffItem(target.element);
        return HasRankFor(stone, target)
            && (CommonUtilBase.GetElementLevel1(given) != CommonUtilBase.GetElementLevel1(old)
                || CommonUtilBase.GetElementLevel(old) < CommonUtilBase.GetElementLevel(given));
    }

    static bool HasRankFor(ItemElement stone, Bag target) =>
        target.itemElement?.itemLv >= CommonUtilBase.GetElementLevel(CommonUtilBase.GetElementTypeByBuffItem(stone));
}
