using System.Collections;
using static ServerApiResult;

public partial class CommonApi
{
    static readonly SharedFetch<(InventoryListResponsePacket.Bag[] items, int capacity)> CommonCaseFetch =
        AllPages<CommonCaseByPageResponsePacket>(page => new CommonCaseByPageRequest(page), PagedList.All);

    /// <summary>
    /// Makes the server load the common case, the storage for items of the rune, element and protection cases. This must happen before any
    /// other request for these cases.
    /// </summary>
    public static TaskHandle CommonCaseInventoryLoad(Action<CommonCaseInventoryLoadResponsePacket> dst) =>
        NetManager.inst.ExchangePacket(dst, new CommonCaseInventoryLoadRequest());

    public static TaskHandle CommonCaseInventoryUnload(Action<CommonCaseInventoryUnloadResponsePacket> dst) =>
        NetManager.inst.ExchangePacket(dst, new CommonCaseInventoryUnloadRequest());

    public static TaskHandle CommonCasePutIn(Action<CommonCasePutInResponsePacket> dst, long itemUid) =>
        NetManager.inst.ExchangePacket(dst, new CommonCasePutInRequest(itemUid));

    public static TaskHandle CommonCasePutOut(Action<CommonCasePutOutResponsePacket> dst, long itemUid, InventoryType dstType) =>
        NetManager.inst.ExchangePacket(dst, new CommonCasePutOutRequest(itemUid, dstType));

    public static TaskHandle CommonCaseReplaceFromOldCrystalCaseStart(Action<CommonCaseReplaceFromOldCrystalCaseResponsePacket> dst) =>
        NetManager.inst.ExchangePacket(dst, new CommonCaseReplaceFromOldCrystalCaseRequest());

    public static TaskHandle CommonCaseReplaceFromOldElementCaseStart(Action<CommonCaseReplaceFromOldElementCaseResponsePacket> dst) =>
        NetManager.inst.ExchangePacket(dst, new CommonCaseReplaceFromOldElementCaseRequest());

    /// <summary>Gets all items in the common case. The callback always runs; the result tells whether the list is valid.</summary>
    public static TaskHandle ListupCommonCaseStart(Action<CommonCaseListResponsePacket> dst) =>
        NetManager.inst.StartTask(ListuCommonCaseStartByPage(dst));

    public static IEnumerator ListuCommonCaseStartByPage(Action<CommonCaseListResponsePacket> dst)
    {
        var list = new CommonCaseListResponsePacket { result = GAMEAPIRESULT_FAIL };
        yield return NetManager.inst.ExchangePacket<CommonCaseLoadCheckResponsePacket>(reply => list.result = reply.result, new CommonCaseLoadCheckRequest());
        if (list.result == GAMEAPIRESULT_OK)
        {
            list.result = GAMEAPIRESULT_FAIL;
            yield return Fetch(CommonCaseFetch, (items, capacity) => (list.result, list.dataS, list.capacity) = (GAMEAPIRESULT_OK, items, capacity));
        }
        dst(list);
    }
}
