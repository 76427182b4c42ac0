using System.Collections;

namespace Morvik;

public static partial class ServerAPI
{
    /// <summary>Uses several items that restore DP. If requests fail, the callback receives the error of the last one.</summary>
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
            // If a response is missing, the request may not have been executed, so report an error.
            if (answers < count && result == ServerApiResult.GAMEAPIRESULT_OK)
                result = ServerApiResult.GAMEAPIRESULT_FAIL;
            dest?.Invoke(result);
        }
    }
}
