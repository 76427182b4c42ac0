using AvatarGarage;
using static InventoryListResponsePacket;

public partial class CommonApi
{
    const double PagePause = 0.1;

    static readonly SharedFetch<(Bag[] items, int capacity)> BagFetch = AllPages<InventoryListByPageResponsePacket>(
        page => new InventoryListByPageRequest(InventoryType.BAG, page),
        (_, _) => GlobalResources.instance.constData.inventoryRequestParallelCount, PagePause);

    static readonly SharedFetch<(Bag[] items, int capacity)> GarageFetch = AllPages<GarageListByPageResponsePacket>(
        page => new GarageListByPageRequest(InventoryType.GARAGE, page),
        (_, _) => GlobalResources.instance.constData.garageRequestParallelCount, PagePause);

    public static bool isGetInventryItemListByPageStart => BagFetch.isRunning;
    public static bool isListupGarageStartByPage => GarageFetch.isRunning;

    /// <summary>Requests the contents of the bag. Callers that need them at the same time share one request.</summary>
    public static TaskHandle GetInventoryItemListStart(Action<InventoryListResponsePacket> dst) =>
        ListupBagStart((items, capacity) => dst(new() { inBag = items, inBagFrameCount = capacity }));

    public static TaskHandle ListupBagStart(Action<Bag[], int> dst) => Fetch(BagFetch, dst);

    public static TaskHandle ListupGarageStart(Action<GarageListResponsePacket> dst) =>
        ListupGarageStart((items, capacity) => dst(new() { dataS = items, capacity = capacity }));

    public static TaskHandle ListupGarageStart(Action<Bag[], int> dst) => Fetch(GarageFetch, dst);

    /// <summary>
    /// Requests the contents of a storage in a single response. It contains more details of each item than the normal requests by page.
    /// </summary>
    public static TaskHandle ListupInventoryFullStart(Action<InventoryFullListResponsePacket> dst, InventoryType inve) =>
        NetManager.inst.ExchangePacket(dst, new InventoryFullListRequestPacket(inve, not_clear: true));

    /// <summary>Uses an item from the bag. The meaning of the option depends on the item.</summary>
    public static TaskHandle InventoryUseStart(Action<InventoryUseResponsePacket.Result> dst, long itemUniqueNo, bool isForced = false, int option = 0) =>
        NetManager.inst.ExchangePacketWithTrap<InventoryUseResponsePacket>(reply => dst(reply.inResult),
            new InventoryUseRequestPacket(itemUniqueNo, isForced, option), reply => reply.CheckUseItemUniqueNo(itemUniqueNo));

    /// <summary>Gets the contents and the capacity of one of the smaller storages, such as that for furniture.</summary>
    public static TaskHandle ListupSubBagStart(Action<Bag[], int> dst, InventoryType type) =>
        NetManager.inst.ExchangePacket<GarageListResponsePacket>(reply => dst(reply.dataS, reply.capacity), new GarageListRequest(type));

    /// <summary>Gets the stored furniture that players can give away. Furniture that came with a house cannot be given away.</summary>
    public static TaskHandle ListupStoreroomStart(Action<Bag[], int> dst) => ListupSubBagStart((items, capacity) =>
        dst([.. items.Where(item => item._released_character_no == 0).Select(item => item with
        {
            isInStoreroom = true,
            // Lists without details do not contain whether an item can be sent by mail, so the value comes from the item table.
            enable_mail_attach = item.itemElement is { enable_mail_attach: true },
        })], capacity), InventoryType.MYROOM_FURNITURE);

    public static TaskHandle ListupAvatarGarageStart(Action<Bag[], int> dst) =>
        NetManager.inst.ExchangePacket<AvatarGarageGetInfoResponsePacket>(reply => dst(reply.garageItems!, reply.capacity), new AvatarGarageGetInfoRequestPacket());

    static SharedFetch<(Bag[] items, int capacity)> AllPages<TPage>(Func<int, RequestPacket> request, PageBatch batch, double pause = 0, bool mayLack = false)
        where TPage : ItemPageResponsePacket =>
        new((dst, onFirst) => PagedList.Fetch<TPage, Bag>((items, capacity) => dst((items, capacity)), request, batch, pause, mayLack, onFirst));

    static TaskHandle Fetch(SharedFetch<(Bag[] items, int capacity)> fetch, Action<Bag[], int> dst) =>
        NetManager.inst.StartTask(fetch.Fetch(all => dst(all.items, all.capacity)));
}
