using System.Collections;

/// <summary>
/// What the game can ask the server, one method an operation: it takes the callback and the request's values and returns
/// the exchange's task. The callback runs at most once, and only when there is an answer.
/// </summary>
public partial class CommonApi : CommonUtil
{
    /// <summary>The operations that must not run twice at once. A lost connection frees them all.</summary>
    public static readonly TaskBlockGroup taskBlockGroup = new();

    /// <summary>Asks for something that is either done or not.</summary>
    static TaskHandle Ask<T>(Action<ServerApiResult> dst, RequestPacket request) where T : ResultResponsePacket =>
        NetManager.inst.ExchangePacket<T>(reply => dst(reply.result), request);

    /// <summary>One after another, for requests whose answers do not say to which of them they belong.</summary>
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
