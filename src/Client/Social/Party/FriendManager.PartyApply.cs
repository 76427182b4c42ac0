using System.Collections;
using System.Runtime.CompilerServices;
using static ServerApiResult;
using static StringTable;
using static StringTable.TableData;

// Invitations to the player's party.
public sealed partial class FriendManager
{
    /// <summary>Players who have not answered the player's invitation yet.</summary>
    readonly HashSet<int> _invited = [];

    [ModuleInitializer]
    internal static void RegisterInvitations() => NetManager.AddSystemPacket<PartyInviteAskRespons>(PacketType.PACKET_TYPE_PARTY_INVITE_ASK_KBN, answer =>
    {
        // A change of fields ends the task that waits for the answer. The answer is then shown here.
        if (m_inst is { } manager && !manager._invited.Contains(answer.charactor_no))
            manager.StartTask(TellOfParty(answer));
    });

    /// <summary>Invites a player and shows the answer. The callback runs when the player closes the last dialog.</summary>
    public TaskHandle PartyApplyTask_GELM(int playerNo, string name, string message, Action? act) => StartTask(PartyApply(playerNo, name, message, act));

    // If the invited player has joined, the whole party is told anyway, so only other answers are shown.
    static IEnumerator TellOfParty(PartyInviteAskRespons answer)
    {
        var name = "";
        if (answer.result == GAMEAPIRESULT_OK && answer.userResult)
            yield break;
        if (answer.result == GAMEAPIRESULT_OK)
            yield return CommonApi.GetCharacterProfileStart(reply => name = reply.info.character_name ?? "", answer.charactor_no);
        Inform(answer.result == GAMEAPIRESULT_OK ? GetStringTable(FriendManagerUI18, Markup.Escape(name)) : GetStringTable(FriendManagerUI19));
    }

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
        // If the player has already been invited, the first invitation shows the answer.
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
        // Without a response the player has only changed fields, so the invitation is still valid and no failure is shown.
        if (result is not null && !isOther)
            Tell(GetStringTable(FriendManagerUI19));

        OkDialog Tell(string text) => OkDialog.Create(_ => act?.Invoke(), GetStringTable(FriendManagerUI14), text);
    }
}
