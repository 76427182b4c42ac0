using System.Collections;
using static InventoryListResponsePacket;

// Requests for individual stacks of items.
public partial class CommonApi
{
    public static TaskHandle ItemLockStart(Action<ServerApiResult> dst, long item_uid, bool locked) =>
        NetManager.inst.ExchangePacket<ItemLockResponse>(reply => dst(reply.result), new ItemLockRequest(item_uid, locked));

    public static TaskHandle MoveFromGarageStart(Action<GarageMovetoBagRespons> dst, long item_uid, int amount) =>
        NetManager.inst.ExchangePacket(dst, new GarageMovetoBagRequest(item_uid, amount, InventoryType.GARAGE, InventoryType.BAG));

    public static TaskHandle MoveToGarageStart(Action<GarageMovetoBagRespons> dst, long item_uid, int amount) =>
        MoveFromGarageStart(dst, item_uid, -amount);

    public static TaskHandle InventoryItemDump(Action<InventoryItemDumpResponsePacket.Result> dst, long item_uid, int item_count, InventoryType type) =>
        NetManager.inst.ExchangePacket<InventoryItemDumpResponsePacket>(reply => dst(reply.result), new InventoryItemDumpRequestPacket(item_uid, item_count, type));

    /// <summary>Throws away all items in the sub-bag (an additional bag).</summary>
    public static IEnumerator AllDumpInSubbagItem()
    {
        Bag[] items = [];
        yield return ListupSubBagStart((found, _) => items = found, InventoryType.SUBBAG);
        foreach (var item in items)
            yield return InventoryItemDump(_ => { }, item.itemUniqueNo, item.itemCount, InventoryType.SUBBAG);
    }

    /// <summary>Gets the total number of each item in the bag and the storage.</summary>
    public static TaskHandle GetItemStacksStart(Action<Dictionary<int, int>> dst, bool exclude_lock_item = true) =>
        NetManager.inst.StartTask(GetItemStacksTask(dst, exclude_lock_item));

    public static IEnumerator GetItemStacksTask(Action<Dictionary<int, int>> dst, bool exclude_lock_item)
    {
        Bag[]? bag = null, garage = null;
        yield return ListupBagStart((items, _) => bag = items);
        yield return ListupGarageStart((items, _) => garage = items);
        // If the contents of the bag or the storage are missing, the callback does not run, because it would look as if the player had lost
        // these items.
        if (bag is not null && garage is not null)
            dst(bag.Concat(garage).Where(item => !exclude_lock_item || !item.locked)
                .GroupBy(item => item.itemNo).ToDictionary(same => same.Key, same => same.Sum(item => item.itemCount)));
    }
}
