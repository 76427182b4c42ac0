using System.Collections;
using static ServerApiResult;
using static StringTable;
using static StringTable.TableData;

// Inviting somebody into the own party.
public sealed partial class FriendManager
{
    /// <summary>Whom the player has invited, and who has not answered yet.</summary>
    readonly HashSet<int> _invited = [];

    /// <summary>Invites, and tells what the other one says. The callback follows when the player closes the last dialog.</summary>
    public TaskHandle PartyApplyTask_GELM(int playerNo, string name, string message, Action? act) => StartTask(PartyApply(playerNo, name, message, act));

    IEnumerator PartyApply(int playerNo, string name, string message, Action? act)
    {
        if (PartyManager.inst!.memberInfoS.Length >= GlobalResources.instance.constData.partyMaxMember)
        {
            Tell($"{GetStringTable(FriendManagerUI15)}\n{GetStringTable(FriendManagerUI16)}");
            yield break;
        }
        var own = PlayerController.inst.playerNo;
        var result = (ServerApiResult?)null;
        var isAccepted = false;
        var waiting = Tell($"{GetStringTable(FriendManagerUI17)}\n{GetStringTable(FriendManagerUI9)}");
        // Whoever asks again hears the answer to the first question, and once.
        if (!_invited.Add(playerNo))
            yield break;
        try
        {
            yield return CommonApi.AskPartyInviteStart((answer, isYes) => (result, isAccepted) = (answer, isYes), playerNo, message);
        }
        finally
        {
            _invited.Remove(playerNo);
        }
        var isOther = own != PlayerController.inst.playerNo;
        if (result == GAMEAPIRESULT_OK && !isOther)
        {
            if (!isAccepted)
                Inform(GetStringTable(FriendManagerUI18, Markup.Escape(name)));
            yield break;
        }
        if (waiting.Exists())
            waiting.Object.Destroy();
        // Without an answer the invitation still holds: only the player has gone to another field.
        if (result is not null && !isOther)
            Tell(GetStringTable(FriendManagerUI19));

        OkDialog Tell(string text) => OkDialog.Create(_ => act?.Invoke(), GetStringTable(FriendManagerUI14), text);
    }
}
