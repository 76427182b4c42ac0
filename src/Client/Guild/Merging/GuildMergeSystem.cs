using System.Collections;
using static ServerApiResult;
using static StringTable;
using static StringTable.TableData;

/// <summary>Merges two guilds: the master of one guild asks, and the master of the other one answers.</summary>
public static class GuildMergeSystem
{
    static bool taskRunning;

    /// <summary>
    /// Asks the master of another guild to merge the player's guild into theirs. Only guild masters can start this request.
    /// </summary>
    public static IEnumerator SendRequestTask(int askGuildNo)
    {
        if (taskRunning)
            yield break;
        taskRunning = true;
        try
        {
            var master = 0;
            yield return CommonUtilBase.WhileConnecting(CommonApi.GetGuildInfoStart(reply => master = reply.info.leader_no, 0, true, false, false));
            if (master != PlayerController.inst.playerNo)
                yield break;
            var isSure = false;
            yield return YesNoDialog.Create(isYes => isSure = isYes, GetStringTable(GuildMergeUI1), GetStringTable(GuildMergeUI5)).ForGood();
            if (!isSure)
                yield break;
            var result = GAMEAPIRESULT_FAIL;
            yield return CommonUtilBase.WhileConnecting(CommonApi.AskGuildMergeStart(reply => result = reply.result, askGuildNo));
            if (result == GAMEAPIRESULT_INVAILD_STATE)
            {
                OkDialog.Tell(GuildMergeUI1, NotPossibleAnyMore);
                yield break;
            }
            Tell(GuildMergeUI1, result switch
            {
                GAMEAPIRESULT_OK => GuildMergeUI6,
                GAMEAPIRESULT_TOO_MANY_AMOUNT => GuildMergeUI3,
                GAMEAPIRESULT_ALREADY_INVITE => GuildMergeUI7,
                _ => null,
            });
        }
        finally
        {
            taskRunning = false;
        }
    }

    /// <summary>
    /// Asks the player whether to merge another guild into the player's own. If the player cancels, the request stays open.
    /// </summary>
    public static IEnumerator Answer(FriendManager.ApplyInfo info)
    {
        var choice = YesNoCancelDialog.Result.Cancel;
        yield return YesNoCancelDialog.Create(chosen => choice = chosen, GetStringTable(GuildMergeUI2), GetStringTable(GuildMergeUI10, Markup.Escape(info.name)),
            GetStringTable(TableData.YesNoUI1), GetStringTable(TableData.YesNoUI2), GetStringTable(CancelUI1));
        if (choice == YesNoCancelDialog.Result.Cancel)
            yield break;
        var isYes = choice == YesNoCancelDialog.Result.Yes;
        var result = GAMEAPIRESULT_FAIL;
        yield return CommonUtilBase.WhileConnecting(CommonApi.AnswerGuildMergeStart(reply => result = reply.result, info.playerNo, info.guild_no, isYes));
        if (result is GAMEAPIRESULT_OK or GAMEAPIRESULT_TIMEOUT)
            FriendManager.m_inst!.ApplyListRemoveGuildMerge(info.playerNo, info.guild_no);
        if (result == GAMEAPIRESULT_BAD_TIMING)
        {
            yield return OkDialog.Tell(GuildMergeUI2, SiegeAllianceGuildSearchUI15, Markup.Escape(info.name));
            yield break;
        }
        yield return Tell(GuildMergeUI2, result switch
        {
            GAMEAPIRESULT_OK => isYes ? GuildMergeUI11 : GuildMergeUI12,
            GAMEAPIRESULT_TIMEOUT => GuildMergeUI4,
            GAMEAPIRESULT_TOO_MANY_AMOUNT => GuildMergeUI3,
            _ => null,
        });
    }

    public static void ExcuteSystemPacketEvent_PACKET_TYPE_GUILD_MERGE_PROMPT(PacketType packetType, GuildMergePromptResponsePacket packet) =>
        FriendManager.m_inst?.ApplyListAddGuildMerge(packet);

    public static void ExcuteSystemPacketEvent_PACKET_TYPE_GUILD_MERGE_RESULT_NOTIFIY(PacketType packetType, GuildMergeResultNotifiyResponsePacket packet)
    {
        if (packet.result != GAMEAPIRESULT_OK)
            return;
        InformTextWindow.ShowText(GetStringTable(packet.answer ? GuildMergeUI8 : GuildMergeUI9));
        PlayerController.inst.GuildInfoUpdate();
    }

    // Results without a text of their own are shown as a general error.
    static OkDialog Tell(TableData title, TableData? text) =>
        text is { } known ? OkDialog.Tell(title, known) : OkDialog.Create(null, "", SystemUI1);
}
