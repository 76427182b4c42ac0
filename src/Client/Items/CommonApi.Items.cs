using System.Collections;
using AvatarGarage;

public partial class CommonApi
{
    const double PagePause = 0.1;

    static readonly SharedFetch<InventoryListResponsePacket> bagFetch = new(FetchBag);
    static readonly SharedFetch<GarageListResponsePacket> garageFetch = new(FetchGarage);

    public static bool isGetInventryItemListByPageStart => bagFetch.isRunning;
    public static bool isListupGarageStartByPage => garageFetch.isRunning;

    /// <summary>Fetches the bag; all who ask at the same time share one fetch.</summary>
    public static TaskHandle GetInventoryItemListStart(Action<InventoryListResponsePacket> dst) =>
        NetManager.inst.StartTask(bagFetch.Fetch(dst));

    public static TaskHandle ListupBagStart(Action<InventoryListResponsePacket.Bag[], int> dst) =>
        GetInventoryItemListStart(reply => dst(reply.inBag, reply.inBagFrameCount));

    public static TaskHandle ListupGarageStart(Action<GarageListResponsePacket> dst) =>
        NetManager.inst.StartTask(garageFetch.Fetch(dst));

    public static TaskHandle ListupGarageStart(Action<InventoryListResponsePacket.Bag[], int> dst) =>
        ListupGarageStart(reply => dst(reply.dataS, reply.capacity));

    public static TaskHandle ItemLockStart(Action<ServerApiResult> dst, long item_uid, bool locked) =>
        NetManager.inst.ExchangePacket<ItemLockResponse>(reply => dst(reply.result), new ItemLockRequest(item_uid, locked));

    /// <summary>What lies in one of the smaller places, and how much it holds.</summary>
    public static TaskHandle ListupSubBagStart(Action<InventoryListResponsePacket.Bag[], int> dst, InventoryType type) =>
        NetManager.inst.ExchangePacket<GarageListResponsePacket>(reply => dst(reply.dataS, reply.capacity), new GarageListRequest(type));

    public static TaskHandle ListupAvatarGarageStart(Action<InventoryListResponsePacket.Bag[], int> dst) =>
        NetManager.inst.ExchangePacket<AvatarGarageGetInfoResponsePacket>(reply => dst(reply.garageItems!, reply.capacity), new AvatarGarageGetInfoRequestPacket());

    /// <summary>Throws items away.</summary>
    public static TaskHandle InventoryItemDump(Action<InventoryItemDumpResponsePacket.Result> dst, long item_uid, int item_count, InventoryType type) =>
        NetManager.inst.ExchangePacket<InventoryItemDumpResponsePacket>(reply => dst(reply.result), new InventoryItemDumpRequestPacket(item_uid, item_count, type));

    /// <summary>Throws away all that lies in the sub-bag.</summary>
    public static IEnumerator AllDumpInSubbagItem()
    {
        InventoryListResponsePacket.Bag[] items = [];
        yield return ListupSubBagStart((found, _) => items = found, InventoryType.SUBBAG);
        foreach (var item in items)
            yield return InventoryItemDump(_ => { }, item.itemUniqueNo, item.itemCount, InventoryType.SUBBAG);
    }

    static IEnumerator FetchBag(Action<InventoryListResponsePacket> dst) =>
        PagedList.Fetch<InventoryListByPageResponsePacket, InventoryListResponsePacket.Bag>(
            (items, capacity) => dst(new() { inBag = items, inBagFrameCount = capacity }),
            page => new InventoryListByPageRequest(InventoryType.BAG, page),
            (_, _) => GlobalResources.instance.constData.inventoryRequestParallelCount, PagePause);

    static IEnumerator FetchGarage(Action<GarageListResponsePacket> dst) =>
        PagedList.Fetch<GarageListByPageResponsePacket, InventoryListResponsePacket.Bag>(
            (items, capacity) => dst(new() { dataS = items, capacity = capacity }),
            page => new GarageListByPageRequest(InventoryType.GARAGE, page),
            (_, _) => GlobalResources.instance.constData.garageRequestParallelCount, PagePause);
}
