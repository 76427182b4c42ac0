using System.Collections;
using static StringTable;
using static StringTable.TableData;

namespace GELM;

/// <summary>The window that invites another player to the party.</summary>
public sealed class PartyInviteWindowController : ApplyWindowController
{
    protected override TableData title => PartyInviteUI1;
    protected override TableData question => PartyInviteUI2;
    protected override TableData label => PartyInviteUI3;
    protected override TableData button => PartyInviteUI4;

    public static PartyInviteWindowController Create(Action<bool>? result, FriendInfo friendInfo, string sendText, FrameWindowNavigation? navigation) =>
        Create(result, friendInfo.inCharaNo, friendInfo.inCharaName ?? "", sendText, navigation);

    public static PartyInviteWindowController Create(Action<bool>? result, int playerNo, string name, string sendText, FrameWindowNavigation? navigation) =>
        Create<PartyInviteWindowController>(result, playerNo, name, sendText, navigation);

    // Checks whether the other player is online, because only then an invitation can be answered.
    protected override IEnumerator Apply(string message, Action act)
    {
        var isLogin = true;
        yield return CommonUtilBase.WhileConnecting(CommonApi.GetCharacterProfileStart(reply => isLogin = reply.info.is_login, m_PlayerNo));
        if (isLogin)
            yield return FriendManager.m_inst!.PartyApplyTask_GELM(m_PlayerNo, m_PlayerName, message, act);
        else
        {
            yield return OkDialog.Create(null, frameTitle, GetStringTable(PartyInviteUI7, Markup.Escape(m_PlayerName)));
            isInVain = true;
        }
    }
}
