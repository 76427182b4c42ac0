using System.Collections;
using Equip;
using Bag = InventoryListResponsePacket.Bag;

/// <summary>Items that the player can exchange for recycling points, the chosen ones, and the player's points.</summary>
public sealed class RecyclePointConvertData
{
    /// <summary>Highest number of recycling points that a player can have.</summary>
    public int recyclePointLimit { get; } = GlobalResources.instance.constData.recyclePointLimit;

    /// <summary>Highest number of entries that can be chosen at once.</summary>
    public int recyclePointFrameLimit { get; } = GlobalResources.instance.constData.recyclePointExchangeLimit;

    public ItemSelectInventoryListData inventoryListData { get; } = new();
    public ConsumableEquipChecker equipChecker { get; } = new();
    public long possessionRecyclePoint { get; private set; }

    public bool isOverLimit => possessionRecyclePoint + GetSelectItemTotalRecyclePoint() > recyclePointLimit;

    public IEnumerator InitTask()
    {
        yield return equipChecker.Initialize();
        yield return UpdateTask();
    }

    /// <summary>Loads all data again and clears the selection.</summary>
    public IEnumerator UpdateTask()
    {
        var lists = new OrderedDictionary<InventoryType, List<Bag>>
        {
            [InventoryType.BAG] = [], [InventoryType.GARAGE] = [], [InventoryType.AVATAR_GARAGE] = [], [InventoryType.MYROOM_FURNITURE] = [],
        };
        TaskHandle[] requests =
        [
            CommonApi.ListupBagStart((items, _) => Add(InventoryType.BAG, items)),
            CommonApi.ListupGarageStart((items, _) => Add(InventoryType.GARAGE, items)),
            CommonApi.ListupAvatarGarageStart((items, _) => Add(InventoryType.AVATAR_GARAGE, items)),
            CommonApi.ListupStoreroomStart((items, _) => Add(InventoryType.MYROOM_FURNITURE, items)),
            CommonApi.RecyclePointGetPoint(reply => possessionRecyclePoint = reply.recyclePoint),
        ];
        foreach (var request in requests)
            yield return request;
        inventoryListData.Init(lists);
        inventoryListData.maxBorderNum = recyclePointFrameLimit;

        void Add(InventoryType place, IEnumerable<Bag> items) => lists[place].AddRange(items.Where(CanBeGiven));
    }

    public long GetSelectItemTotalRecyclePoint() =>
        inventoryListData.selectItemInfoList.Sum(info => (long)(info.item.itemElement?.recyclePoint ?? 0) * info.item.itemCount);

    /// <summary>The chosen items, divided so that each count fits into the single byte of the request.</summary>
    public IEnumerable<Bag> GetExchangeItemInfos()
    {
        foreach (var info in inventoryListData.selectItemInfoList)
        {
            for (var left = info.item.itemCount; left > 0; left -= byte.MaxValue)
                yield return info.item with { itemCount = Math.Min(left, byte.MaxValue) };
        }
    }

    bool CanBeGiven(Bag item) => !item.locked && item.itemElement is { recyclePoint: > 0 } && !equipChecker.IsUsedAny(item.itemUniqueNo);
}
