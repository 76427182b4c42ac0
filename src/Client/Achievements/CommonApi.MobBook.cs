using System.Collections;
using static MobBookListGetResponse;

// Requests for the monster list that the server keeps. Windows do not need them, because the monster book uses the client's own tables.
public partial class CommonApi
{
    const int MobBookPageSize = 300;

    public static TaskHandle MobBookListGet(Action<ServerApiResult, MobBookListData> dst, int offset, bool ascending, int limit) =>
        NetManager.inst.ExchangePacket<MobBookListGetResponse>(reply => dst(reply.result, reply.data), new MobBookListGetRequest(offset, ascending, limit));

    /// <summary>Requests the whole list, page by page. After a failure, the callback receives the pages before it.</summary>
    public static IEnumerator MobBookListGetAll(Action<ServerApiResult, MobInfo[]> dst)
    {
        var all = new List<MobInfo>();
        var result = ServerApiResult.GAMEAPIRESULT_FAIL;
        var page = new MobBookListData();
        do
        {
            var offset = page.offset;
            (result, page) = (ServerApiResult.GAMEAPIRESULT_FAIL, new());
            yield return MobBookListGet((answer, data) => (result, page) = (answer, data), offset, ascending: true, MobBookPageSize);
            all.AddRange(page.mobInfoS ?? []);
        }
        while (page.hasNext);
        dst(result, [.. all]);
    }
}
