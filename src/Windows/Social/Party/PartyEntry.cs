using System.Collections;
using static ServerApiResult;
using static StringTable;
using static StringTable.TableData;

namespace GELM;

/// <summary>Lets players join a party even if they still belong to another one.</summary>
static class PartyEntry
{
    /// <summary>
    /// Sends a request to join a party. If the server refuses it because the player still belongs to another party, asks whether to leave
    /// that party, and sends the request again. Only the server knows: somebody may just have accepted an invitation of the player.
    /// </summary>
    /// <param name="send">Sends the request and calls back with the result.</param>
    /// <param name="stay">Called if the player prefers the present party.</param>
    /// <param name="tell">Shows the result to the player.</param>
    public static IEnumerator Enter(Func<Action<ServerApiResult>, TaskHandle> send, Action stay, Func<ServerApiResult, OkDialog> tell)
    {
        var result = GAMEAPIRESULT_FAIL;
        yield return CommonUtilBase.WhileConnecting(send(answer => result = answer));
        var hasLeft = false;
        if (result == GAMEAPIRESULT_ALREADY_IN_PARTY_OR_GUILD)
        {
            yield return YesNoDialog.Create(isYes => hasLeft = isYes, GetStringTable(Common_Confirm_Title),
                GetStringTable(QuestMapController.instance is { IsRescueable: false, ParticipantNum: > 1 } ? PartyInfoUI16 : ApplyPromptUI23));
            if (!hasLeft)
            {
                stay();
                yield break;
            }
            yield return PartyManager.inst!.PartySecede();
            yield return CommonUtilBase.WhileConnecting(send(answer => result = answer));
        }
        yield return tell(result);
        // Leaves the party's room as well, because players who leave a party cannot stay there.
        if (hasLeft && QuestMapController.instance is { IsRescueable: false } room)
            room.StartTask(room.CheckReturnEntrance());
    }
}
