using System.Collections;
using Equip;
using Bag = InventoryListResponsePacket.Bag;

namespace GELM.Quest;

// What the player has that quests may want.
public sealed partial class QuestData
{
    /// <summary>So long after a change all is counted, and whatever changes meanwhile with it.</summary>
    const double CountsAfter = 0.5;

    readonly Dictionary<int, int> _locked = [];
    List<Bag>? _inventoryInfoList;
    TaskHandle? _recount;

    /// <summary>Tells what is worn or belongs to a set, and so is not handed in.</summary>
    public ConsumableEquipChecker? equipChecker { get; set; }

    public IReadOnlyList<Bag> inventoryInfoList => _inventoryInfoList ?? [];

    /// <summary>The first match, or an empty record.</summary>
    public Bag FindInventoryInfo(Predicate<Bag> match) => _inventoryInfoList?.Find(match) ?? default;
    public Bag FindInventoryInfo(int itemNo) => FindInventoryInfo(item => item.itemNo == itemNo);

    /// <summary>Whether the player has so many of an item, however they are stacked.</summary>
    public bool CheckInventoryInfo(int itemNo, int count) => inventoryInfoList.Where(item => item.itemNo == itemNo).Sum(item => item.itemCount) >= count;

    /// <summary>How many of an item the player has locked, so that nobody takes them for a quest.</summary>
    public int LockedCount(int itemNo) => _locked.GetValueOrDefault(itemNo);

    /// <summary>Counts anew what the player could hand in, after something was locked or let go.</summary>
    public void RecountItems()
    {
        if (_recount is not { IsDone: false })
            _recount = StartTask(Recount());
    }

    IEnumerator Recount()
    {
        yield return new Seconds(CountsAfter);
        // What changes from here on may not be in the answer any more.
        _recount = null;
        Bag[]? bag = null, garage = null;
        yield return CommonApi.ListupGarageStart((items, _) => garage = items);
        // Things may be found meanwhile, and those come into the bag.
        yield return CommonApi.ListupBagStart((items, _) => bag = items);
        if (bag is not null && garage is not null)
            // Of what is used up nothing is left that could be listed.
            UpdateCollectCount([.. bag, .. garage, .. questInfoList.SelectMany(quest => quest.element.targetItems).Select(item => new Bag { itemNo = item.itemNo })]);
    }

    void NoteLocked(IEnumerable<Bag> items)
    {
        _locked.Clear();
        foreach (var item in items.Where(item => item.locked))
            _locked[item.itemNo] = LockedCount(item.itemNo) + item.itemCount;
        if (trackingQuestInfo is { element.isTargetCollect: true })
            onUpdateTrackingQuest.Raise(trackingQuestId);
    }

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
            NoteLocked(items);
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
