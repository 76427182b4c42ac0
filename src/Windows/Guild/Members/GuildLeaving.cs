using System.Collections;
using static ServerApiResult;
using static StringTable;
using static StringTable.TableData;

namespace GELM;

/// <summary>Lets the player leave the guild. Its master cannot leave, only disband it.</summary>
static class GuildLeaving
{
    /// <summary>Lets the player leave the guild after a confirmation.</summary>
    /// <param name="name">Name of the guild.</param>
    /// <param name="onLeft">Called when the player no longer belongs to the guild. The calling coroutine may be stopped by that.</param>
    public static IEnumerator Leave(string name, Action? onLeft = null)
    {
        var guild = Markup.Escape(name);
        var isSure = false;
        var result = GAMEAPIRESULT_FAIL;
        yield return YesNoDialog.Create(isYes => isSure = isYes, "", $"{GetStringTable(GuildSecessionUI4, guild)}\n{GetStringTable(GuildSecessionUI5)}").ForGood();
        if (!isSure)
            yield break;
        yield return CommonUtilBase.WhileConnecting(CommonApi.RemoveGuildMemberStart(answer => result = answer, PlayerController.inst.playerNo, ""));
        // If the player was expelled from the guild in the meantime, leaving also counts as successful.
        var isLeft = result is GAMEAPIRESULT_OK or GAMEAPIRESULT_NOT_IN_PARTY_OR_GUILD;
        if (isLeft)
            Chat.AddSystemMessage(GetStringTable(GuildSecessionUI6, guild));
        var text = GetStringTable(isLeft ? GuildSecessionUI6 : GuildSecessionUI8, guild);
        yield return Tell(isLeft, GuildMemberProfileUI5, text, onLeft);
    }

    /// <summary>Disbands a guild whose only member is the player.</summary>
    public static IEnumerator BreakUp(string name, bool isAlone, Action onLeft)
    {
        if (!isAlone)
        {
            yield return OkDialog.Create(null, GetStringTable(GuildBreakupUI8), $"{GetStringTable(GuildBreakupUI2)}\n\n{GetStringTable(GuildBreakupUI4)}");
            yield break;
        }
        var guild = Markup.Escape(name);
        var isSure = false;
        var result = GAMEAPIRESULT_FAIL;
        yield return YesNoDialog.Create(isYes => isSure = isYes, GetStringTable(GuildBreakupUI1),
            $"{GetStringTable(GuildBreakupUI5, guild)}\n{GetStringTable(GuildBreakupUI6)}").ForGood();
        if (!isSure)
            yield break;
        yield return CommonUtilBase.WhileConnecting(CommonApi.DeleteGuildStart(answer => result = answer));
        yield return result == GAMEAPIRESULT_OK
            ? Tell(true, GuildBreakupUI1, GetStringTable(GuildBreakupUI7, guild), onLeft)
            : Tell(false, GuildBreakupUI8, GetStringTable(GuildBreakupUI9), null);
    }

    static IWait Tell(bool isLeft, TableData title, string text, Action? onLeft)
    {
        if (!isLeft)
            return OkDialog.Create(null, GetStringTable(title), text);
        NetManager.inst.isGuildRoomOpen = false;
        var telling = NetManager.inst.StartTask(TellUntilRead(title, text));
        onLeft?.Invoke();
        return telling;
    }

    // The server sends former members out of the guild's hall and farms. This closes all windows, so the message appears again outside.
    static IEnumerator TellUntilRead(TableData title, string text)
    {
        var own = PlayerController.inst.playerNo;
        var isRead = false;
        while (!isRead && PlayerController.inst?.playerNo == own)
        {
            yield return OkDialog.Create(_ => isRead = true, GetStringTable(title), text);
            yield return new Until(() => isRead || UIManager.MainUIFocused);
        }
    }
}
