using System.Collections;
using Equip;
using Bag = InventoryListResponsePacket.Bag;
using EquipParts = EquipListResponsePacket.EquipParts;

namespace GELM;

/// <summary>What lies in the bag that can get an element, and the stones that give one, also those in storage.</summary>
public class EqAssignAttributeDataController() : AssignDataController(InventoryType.BAG, InventoryType.GARAGE)
{
    /// <summary>Said when nothing can get one.</summary>
    public virtual StringTable.TableData nonTargetItemMessage => StringTable.TableData.ElementGranrUI3;

    /// <summary>The stones for a thing, made up as items with how many of them there are: first those that the player has, and the weaker before the stronger.</summary>
    public List<Bag> GetAttributeItems(Bag target) =>
    [
        .. GetStones().Where(stone => Fits(stone.item, target)).OrderBy(stone => (stone.count == 0, CommonUtilBase.GetElementTypeByBuffItem(stone.item)))
            .Select((stone, index) => ItemListController.CreateBagDataFromItemElement(index + 1, stone.item, stone.count)),
    ];

    /// <summary>Says why there is no stone for a thing.</summary>
    public string whyNoStone => GetStones().Any() ? StringTable.NoStoneFits
        : places.Search(item => item is { locked: true, itemElement.itemsubKind: ItemElement.NewItemSubKind.ELEMENT_GRANR }).Count > 0
            ? StringTable.GetStringTable(StringTable.TableData.ItemCreateSkillUI6)
        : noStoneText;

    protected virtual string noStoneText => StringTable.GetStringTable(StringTable.TableData.BagBlacksmithError12);

    /// <summary>Calls back with the answer; without one there is no call.</summary>
    public IEnumerator AssignTask(Action<ServerApiResult> result, Bag target, int attriItemNo) =>
        Assign(result, answer => CommonApi.WeaponElementAdd(answer, target.itemUniqueNo, attriItemNo));

    /// <summary>What is worn, by its place.</summary>
    public Dictionary<EquipParts, Bag> GetWorn() => (equipChecker.EquipList?.inEquipItemList ?? [])
        .Select((uid, part) => (part: (EquipParts)part, items: places.Search(item => item.itemUniqueNo == uid)))
        .Where(worn => worn.items.Count > 0).ToDictionary(worn => worn.part, worn => worn.items[0]);

    protected override bool IsTarget(Bag item, ItemElement kind) => places.CheckHave(InventoryType.BAG, item.itemUniqueNo) && !kind.isAstra && !kind.IsElementFixEquip();

    /// <summary>All stones that are offered, also those of which the player has none.</summary>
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

    /// <summary>Whether a thing has the rank for a stone, and does not have as much of its element already.</summary>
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
