using System.Collections;

/// <summary>
/// Requests to the game server, with one method for each operation. A method takes a callback and the values to send, and returns the
/// coroutine that waits for the response. The callback runs at most once, and only if there is a response.
/// </summary>
public partial class CommonApi : CommonUtil
{
    /// <summary>
    /// Operations that are locked while they run, so that none of them runs twice at the same time. A lost connection removes all locks.
    /// </summary>
    public static readonly TaskBlockGroup taskBlockGroup = new();

    /// <summary>Sends a request whose response only says whether the operation succeeded.</summary>
    static TaskHandle Ask<T>(Action<ServerApiResult> dst, RequestPacket request) where T : ResultResponsePacket =>
        NetManager.inst.ExchangePacket<T>(reply => dst(reply.result), request);

    /// <summary>Runs requests of one kind one after another, because their responses do not say to which request they belong.</summary>
    internal static TaskHandle InTurn(string key, Func<TaskHandle> exchange)
    {
        return NetManager.inst.StartTask(Exchange());

        IEnumerator Exchange()
        {
            yield return new Until(() => !taskBlockGroup.CheckBlock(key));
            using var block = taskBlockGroup.Block(key);
            yield return exchange();
        }
    }

    static TaskHandle Command(Action<ServerApiResult> dst, string word, params object[] args) =>
        GameCommandApi.CallCommand(answer => dst(answer.Result()), word, args);
}
