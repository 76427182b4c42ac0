using System.Collections;
using static ServerApiResult;
using static StringTable;
using static StringTable.TableData;

namespace GELM;

/// <summary>The way into a party for players who may have another one.</summary>
static class PartyEntry
{
    /// <summary>Asks whether the player leaves his party for it. Whoever has none goes on.</summary>
    public static IEnumerator Ask(Action<bool> dest)
    {
        if (PartyManager.inst!.IsPartyAffiliation())
            yield return YesNoDialog.Create(dest, GetStringTable(Common_Confirm_Title),
                GetStringTable(QuestMapController.instance is { IsRescueable: false, ParticipantNum: > 1 } ? PartyInfoUI16 : ApplyPromptUI23));
        else
            dest(true);
    }

    /// <summary>Sends what leads there. The server looks at everything else first: the old party is left only for one that takes the player.</summary>
    /// <param name="send">Sends it, and calls back with the answer.</param>
    /// <param name="tell">Tells the player.</param>
    public static IEnumerator Enter(Func<Action<ServerApiResult>, TaskHandle> send, Func<ServerApiResult, OkDialog> tell)
    {
        var result = GAMEAPIRESULT_FAIL;
        var hasLeft = false;
        yield return CommonUtilBase.WhileConnecting(Send());
        yield return tell(result);
        // A room of the old party is left with it.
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
