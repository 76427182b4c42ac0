using System.Collections;
using Equip;
using Bag = InventoryListResponsePacket.Bag;

/// <summary>What the player could give for points, what he has picked of it, and the points that he has.</summary>
public sealed class RecyclePointConvertData
{
    /// <summary>The most points that somebody can have.</summary>
    public int recyclePointLimit { get; } = GlobalResources.instance.constData.recyclePointLimit;

    /// <summary>How many entries can be picked at once.</summary>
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

    /// <summary>Asks anew for everything. Nothing is picked after that.</summary>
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

    /// <summary>What was picked, in parts that a request can count.</summary>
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
