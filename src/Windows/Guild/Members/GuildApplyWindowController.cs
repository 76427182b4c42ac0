/*
 * Supplies the texts and the server request for inviting a player to the guild, while the
 * inherited window code handles input and display.
 */
using System.Collections;
using static StringTable.TableData;

namespace GELM;

/// <summary>The window that invites a player to the guild.</summary>
public sealed class GuildApplyWindowController : ApplyWindowController
{
    protected override StringTable.TableData title => FriendProfileUI6;
    protected override StringTable.TableData question => GuildManagerUI6;

    public static GuildApplyWindowController Create(Action<bool>? result, int playerNo, string name, string sendText, FrameWindowNavigation? navi) =>
        Create<GuildApplyWindowController>(result, playerNo, name, sendText, navi);

    protected override IEnumerator Apply(string message, Action act)
    {
        // Hands act to the task instead of calling it here, so the task decides when it runs.
        yield return FriendManager.m_inst!.GuildInviteApplyTask(m_PlayerNo, m_PlayerName, message, act);
    }
}
