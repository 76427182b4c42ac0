using System.Collections;
using static ServerApiResult;
using static StringTable;
using static StringTable.TableData;

namespace GELM;

/// <summary>The window that expels a member from the guild, with a message to that member.</summary>
public sealed class GuildKickWindowController : ApplyWindowController
{
    const char Blank = ' ', WideBlank = '\u3000';

    protected override TableData title => GuildMemberProfileUI8;
    protected override TableData question => GuildExileUI2;
    protected override TableData label => GuildExileUI3;
    protected override TableData button => GuildExileUI4;

    public static GuildKickWindowController Create(Action<bool>? result, int playerNo, string name, FrameWindowNavigation? navi) =>
        Create<GuildKickWindowController>(result, playerNo, name, "", navi);

    protected override IEnumerator Apply(string message, Action act)
    {
        var result = GAMEAPIRESULT_FAIL;
        yield return CommonUtilBase.WhileConnecting(CommonApi.RemoveGuildMemberStart(answer => result = answer, m_PlayerNo, message.Replace(Blank, WideBlank)));
        // If the member has left the guild in the meantime, the expulsion also counts as successful.
        var isGone = result is GAMEAPIRESULT_OK or GAMEAPIRESULT_NOT_IN_PARTY_OR_GUILD;
        yield return OkDialog.Create(null, frameTitle, GetStringTable(isGone ? GuildExileUI7 : GuildExileUI6, Markup.Escape(m_PlayerName)));
        act();
    }
}
