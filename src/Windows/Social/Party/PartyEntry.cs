using System.Collections;
using static ServerApiResult;
using static StringTable;
using static StringTable.TableData;

namespace GELM;

/// <summary>Lets players join a party even if they still belong to another one.</summary>
static class PartyEntry
{
    /// <summary>Asks players with a party whether to leave it. Calls back with true for those without one.</summary>
    public static IEnumerator Ask(Action<bool> dest)
    {
        if (PartyManager.inst!.IsPartyAffiliation())
            yield return YesNoDialog.Create(dest, GetStringTable(Common_Confirm_Title),
                GetStringTable(QuestMapController.instance is { IsRescueable: false, ParticipantNum: > 1 } ? PartyInfoUI16 : ApplyPromptUI23));
        else
            dest(true);
    }

    /// <summary>
    /// Sends a request to join a party. If the server refuses it because the player still belongs to another party, leaves that party and
    /// sends the request again.
    /// </summary>
    /// <param name="send">Sends the request and calls back with the result.</param>
    /// <param name="tell">Shows the result to the player.</param>
    public static IEnumerator Enter(Func<Action<ServerApiResult>, TaskHandle> send, Func<ServerApiResult, OkDialog> tell)
    {
        var result = GAMEAPIRESULT_FAIL;
        var hasLeft = false;
        yield return CommonUtilBase.WhileConnecting(Send());
        yield return tell(result);
        // Leaves the party's room as well, because players who leave a party cannot stay there.
        if (hasLeft && QuestMapController.instance is { IsRescueable: false } room)
            room.StartTask(room.CheckReturnEntrance());

        IEnumerator Send()
        {
            yield return send(answer => result = answer);
            if (result != GAMEAPIRESULT_ALREADY_IN_PARTY_OR_GUILD)
                yield break;
            yield return PartyManager.inst!.PartySecede();
            hasLeft = true;
            yield return send(answer => result = answer);
        }
    }
}
