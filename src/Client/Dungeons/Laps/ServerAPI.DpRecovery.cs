using System.Collections;

namespace Morvik;

public static partial class ServerAPI
{
    /// <summary>Uses several items that restore DP. The result is that of the last request that failed.</summary>
    public static TaskHandle DpRecover(Action<ServerApiResult>? dest, int itemNo, int count, bool ignoreLock)
    {
        return netManager.StartTask(Recover());

        IEnumerator Recover()
        {
            const string word = "HealAdventurePoint";
            var result = ServerApiResult.GAMEAPIRESULT_OK;
            var answers = 0;
            yield return netManager.ExchangePacketParallelWithTrap<CommandPacket>(reply =>
            {
                answers++;
                if ((ServerApiResult)(reply.Arguments.TryInt(0) ?? 0) is not ServerApiResult.GAMEAPIRESULT_OK and var failure)
                    result = failure;
            }, new CommandRequestPacket(word, itemNo, 1, ignoreLock), count, reply => reply.command == word);
            // A request without a response may not have been carried out.
            if (answers < count && result == ServerApiResult.GAMEAPIRESULT_OK)
                result = ServerApiResult.GAMEAPIRESULT_FAIL;
            dest?.Invoke(result);
        }
    }
}
