using System.Collections;
using Equip;
using Bag = InventoryListResponsePacket.Bag;

namespace GELM.Quest;

// What the player has that quests may want.
public sealed partial class QuestData
{
    List<Bag>? _inventoryInfoList;

    /// <summary>Tells what is worn or belongs to a set, and so is not handed in.</summary>
    public ConsumableEquipChecker? equipChecker { get; set; }

    public IReadOnlyList<Bag> inventoryInfoList => _inventoryInfoList ?? [];

    /// <summary>The first match, or an empty record.</summary>
    public Bag FindInventoryInfo(Predicate<Bag> match) => _inventoryInfoList?.Find(match) ?? default;
    public Bag FindInventoryInfo(int itemNo) => FindInventoryInfo(item => item.itemNo == itemNo);

    /// <summary>Whether the player has so many of an item, however they are stacked.</summary>
    public bool CheckInventoryInfo(int itemNo, int count) => inventoryInfoList.Where(item => item.itemNo == itemNo).Sum(item => item.itemCount) >= count;

    /// <summary>Reads bag and garage if that was not done yet, or once more.</summary>
    public IEnumerator InventoryInfoList(Action<IReadOnlyList<Bag>>? dest = null, bool isForce = false)
    {
        if (isForce || _inventoryInfoList is null)
        {
            yield return EquipChecker(isForce: isForce);
            var items = new List<Bag>();
            yield return CommonApi.GetInventoryItemListStart(reply => items.AddRange(reply.inBag));
            yield return CommonApi.ListupGarageStart((garage, _) => items.AddRange(garage));
            _inventoryInfoList = items.FindAll(IsForQuests);
        }
        dest?.Invoke(inventoryInfoList);
    }

    public IEnumerator EquipChecker(Action<ConsumableEquipChecker>? dest = null, bool isForce = false)
    {
        if (isForce || equipChecker is null)
        {
            equipChecker ??= new();
            yield return equipChecker.Initialize();
        }
        dest?.Invoke(equipChecker);
    }

    bool IsForQuests(Bag item) => !item.locked && item.itemElement is not null
        && GlobalResources.instance.questData.ExistsTargetItemNo(item.itemNo) && equipChecker?.IsUsedAny(item.itemUniqueNo) != true;
}
