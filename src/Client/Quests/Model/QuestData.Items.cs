using System.Collections;
using Equip;
using Bag = InventoryListResponsePacket.Bag;

namespace GELM.Quest;

// Items of the player that quests may need.
public sealed partial class QuestData
{
    /// <summary>Seconds between a change and the new count, so that several changes are counted together.</summary>
    const double CountsAfter = 0.5;

    readonly Dictionary<int, int> _locked = [];
    List<Bag>? _inventoryInfoList;
    TaskHandle? _recount;

    /// <summary>Finds gear that is equipped or belongs to a saved set, which is therefore not handed in.</summary>
    public ConsumableEquipChecker? equipChecker { get; set; }

    public IReadOnlyList<Bag> inventoryInfoList => _inventoryInfoList ?? [];

    /// <summary>First stack of the bag or storage that fits, or an empty record.</summary>
    public Bag FindInventoryInfo(Predicate<Bag> match) => _inventoryInfoList?.Find(match) ?? default;
    public Bag FindInventoryInfo(int itemNo) => FindInventoryInfo(item => item.itemNo == itemNo);

    /// <summary>Whether the player has this number of an item, in all stacks together.</summary>
    public bool CheckInventoryInfo(int itemNo, int count) => inventoryInfoList.Where(item => item.itemNo == itemNo).Sum(item => item.itemCount) >= count;

    /// <summary>Number of an item in locked stacks, which are not used for quests.</summary>
    public int LockedCount(int itemNo) => _locked.GetValueOrDefault(itemNo);

    /// <summary>Counts the items for quests again, after a stack has been locked or unlocked.</summary>
    public void RecountItems()
    {
        if (_recount is not { IsDone: false })
            _recount = StartTask(Recount());
    }

    IEnumerator Recount()
    {
        yield return new Seconds(CountsAfter);
        // The server's response may miss changes from now on, so they start a new count.
        _recount = null;
        Bag[]? bag = null, garage = null;
        yield return CommonApi.ListupGarageStart((items, _) => garage = items);
        // The bag is requested last, since items that are found meanwhile go there.
        yield return CommonApi.ListupBagStart((items, _) => bag = items);
        if (bag is not null && garage is not null)
            // Items that are used up are not in the server's lists, so an empty record is added for each item that quests need.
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

    /// <summary>Requests the contents of bag and storage, if they are not known yet or `isForce` is set.</summary>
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
