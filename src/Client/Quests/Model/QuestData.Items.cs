using System.Collections;
using Equip;
using Bag = InventoryListResponsePacket.Bag;

namespace GELM.Quest;

// Keeps track of the player's items that quests may require.
public sealed partial class QuestData
{
    /// <summary>Seconds between a change and the next count of the items, so that several changes are counted together.</summary>
    const double CountsAfter = 0.5;

    readonly Dictionary<int, int> _locked = [];
    List<Bag>? _inventoryInfoList;
    TaskHandle? _recount;

    /// <summary>
    /// Finds equipment that the character wears or that belongs to a saved equipment set. It is never handed in for a quest.
    /// </summary>
    public ConsumableEquipChecker? equipChecker { get; set; }

    public IReadOnlyList<Bag> inventoryInfoList => _inventoryInfoList ?? [];

    /// <summary>Returns the first stack in the bag or the storage that matches; an empty record if there is none.</summary>
    public Bag FindInventoryInfo(Predicate<Bag> match) => _inventoryInfoList?.Find(match) ?? default;
    public Bag FindInventoryInfo(int itemNo) => FindInventoryInfo(item => item.itemNo == itemNo);

    /// <summary>Whether the player has at least this many of an item, in all stacks together.</summary>
    public bool CheckInventoryInfo(int itemNo, int count) => inventoryInfoList.Where(item => item.itemNo == itemNo).Sum(item => item.itemCount) >= count;

    /// <summary>How many of an item are in locked stacks, and therefore cannot be used for quests.</summary>
    public int LockedCount(int itemNo) => _locked.GetValueOrDefault(itemNo);

    /// <summary>Counts the items for quests again, because a stack was locked or unlocked.</summary>
    public void RecountItems()
    {
        if (_recount is not { IsDone: false })
            _recount = StartTask(Recount());
    }

    IEnumerator Recount()
    {
        yield return new Seconds(CountsAfter);
        // From here on, each change must start a new count, because the server's response may not contain it.
        _recount = null;
        Bag[]? bag = null, garage = null;
        yield return CommonApi.ListupGarageStart((items, _) => garage = items);
        // Request the bag last, because items that the player finds during the requests are added to the bag.
        yield return CommonApi.ListupBagStart((items, _) => bag = items);
        if (bag is not null && garage is not null)
            // The server does not list items that are used up. Add an empty record for each item that quests require, so that its count
            // becomes 0.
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

    /// <summary>Requests the contents of the bag and the storage, unless they are known and `isForce` is false.</summary>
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
