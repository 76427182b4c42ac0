using System.Collections;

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

    /// <summary>Throws away all that lies in the sub-bag.</summary>
    public static IEnumerator AllDumpInSubbagItem()
    {
        Log.Info("items", "The sub-bag stays as it is: nothing empties it yet.");
        yield break;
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
