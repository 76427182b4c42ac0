using System.Collections;
using System.Runtime.CompilerServices;
using static ServerApiResult;
using static StringTable;
using static StringTable.TableData;

// Invites other players to the player's party.
public sealed partial class FriendManager
{
    /// <summary>IDs of the players who have not yet answered the player's party invitation.</summary>
    readonly HashSet<int> _invited = [];

    [ModuleInitializer]
    internal static void RegisterInvitations() => NetManager.AddSystemPacket<PartyInviteAskRespons>(PacketType.PACKET_TYPE_PARTY_INVITE_ASK_KBN, answer =>
    {
        // Shows the answer to a party invitation if the player has changed maps since then, because this ends the coroutine that waits for
        // the answer.
        if (m_inst is { } manager && !manager._invited.Contains(answer.charactor_no))
            manager.StartTask(TellOfParty(answer));
    });

    /// <summary>Invites a player to the party and shows the answer. The callback runs when the player closes the last dialog.</summary>
    public TaskHandle PartyApplyTask_GELM(int playerNo, string name, string message, Action? act) => StartTask(PartyApply(playerNo, name, message, act));

    // If the invited player has joined, the server tells the whole party. So only other answers are shown here.
    static IEnumerator TellOfParty(PartyInviteAskRespons answer)
    {
        var name = "";
        if (answer.result == GAMEAPIRESULT_OK && answer.userResult)
            yield break;
        yield return CommonApi.GetCharacterProfileStart(reply => name = reply.info.character_name ?? "", answer.charactor_no);
        Inform(GetStringTable(answer.result == GAMEAPIRESULT_OK ? FriendManagerUI18 : FriendManagerUI19, Markup.Escape(name)));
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
        // If this player has already been invited, the coroutine of the first invitation shows the answer.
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
        // No response means that the player has changed maps. The invitation is still valid then, so no failure is shown.
        if (result is not null && !isOther)
            Tell(GetStringTable(FriendManagerUI19, Markup.Escape(name)));

        OkDialog Tell(string text) => OkDialog.Create(_ => act?.Invoke(), GetStringTable(FriendManagerUI14), text);
    }
}
