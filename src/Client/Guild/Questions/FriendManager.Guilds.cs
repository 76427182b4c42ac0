using System.Collections;
using static ServerApiResult;
using static StringTable;
using static StringTable.TableData;

// Unanswered requests between guilds and players, such as invitations.
public sealed partial class FriendManager
{
    List<ApplyInfo> GuildQuestions => GetApplyList(ApplyKind.Guild);

    /// <summary>
    /// Adds a notice that somebody has applied to the player's guild. It replaces an earlier one about the same player, who may have withdrawn
    /// that application. The list of all applicants is requested from the server.
    /// </summary>
    public void ApplyListAdd(string name)
    {
        GuildQuestions.RemoveAll(question => question is { guild_no: 0, guildMasterTrust: false } && question.name == name);
        Keep(ApplyKind.Guild, new(0, name, ""));
    }

    /// <summary>
    /// Adds an invitation to a guild. It replaces an earlier invitation from the same guild, because the server may send an invitation
    /// twice to players who are changing maps.
    /// </summary>
    public void AddGuildInviteInfo(int chr_no, string chr_name, int guild_no, string message)
    {
        GuildQuestions.RemoveAll(question => !question.guildMerge && question.guild_no == guild_no);
        Keep(ApplyKind.Guild, new(chr_no, chr_name, message, guild_no));
    }

    /// <summary>Adds the offer to become guild master. It replaces an earlier offer.</summary>
    public void ApplyListAddGuildMaster(string name, int playerNo)
    {
        ApplyListRemoveGuildMaster();
        Keep(ApplyKind.Guild, new(playerNo, name, "") { guildMasterTrust = true }, FriendManagerUI20);
    }

    /// <summary>Adds the request of another guild to merge into the player's guild.</summary>
    public void ApplyListAddGuildMerge(GuildMergePromptResponsePacket packet)
    {
        ApplyListRemoveGuildMerge(packet.ask_chara_no, packet.ask_guild_no);
        Keep(ApplyKind.Guild, new(packet.ask_chara_no, packet.ask_chara_name!, GetStringTable(GuildMergeUI1), packet.ask_guild_no) { guildMerge = true }, GuildMergeUI14);
    }

    public bool isGuildMasterTrustApply() => GuildQuestions.Exists(question => question.guildMasterTrust);

    public void ApplyListRemoveGuildMaster() => GuildQuestions.RemoveAll(question => question.guildMasterTrust);

    /// <summary>Removes all guild invitations, because members of a guild cannot join another one.</summary>
    public void ApplyListRemoveInvitations()
    {
        if (GuildQuestions.RemoveAll(question => question is { guild_no: > 0, guildMerge: false }) > 0)
            ApplyListCountCheck();
    }

    public void ApplyListRemoveGuildMerge(int playerNo, int guildNo) =>
        GuildQuestions.RemoveAll(question => question.guildMerge && question.playerNo == playerNo && question.guild_no == guildNo);

    /// <summary>Declines the offer to become guild master; returns false if there is none.</summary>
    public bool GuildChangeMasterForceNoAnswer()
    {
        if (!isGuildMasterTrustApply())
            return false;
        CommonApi.GuildChangeMasterAns(_ => { }, 0);
        ApplyListRemoveGuildMaster();
        ApplyListCountCheck();
        return true;
    }

    /// <summary>Invites a player to the guild.</summary>
    public TaskHandle GuildInviteApplyTask(int playerNo, string name, string message, Action? act) => StartTask(InviteIntoGuild(playerNo, name, message, act));

    static IEnumerator InviteIntoGuild(int playerNo, string name, string message, Action? act)
    {
        var hasRoom = false;
        var result = GAMEAPIRESULT_FAIL;
        yield return CommonUtilBase.WhileConnecting(Send());
        var text = !hasRoom ? $"{GetStringTable(FriendManagerUI15)}\n{GetStringTable(FriendManagerUI16)}"
            : result switch
            {
                GAMEAPIRESULT_OK => GetStringTable(GuildManagerUI7),
                GAMEAPIRESULT_ALREADY_INVITE => GetStringTable(GuildManagerUI8),
                GAMEAPIRESULT_ALREADY_IN_PARTY_OR_GUILD => string.Format(HasGuildAlready, Markup.Escape(name)),
                _ => GetStringTable(SystemExtUI2),
            };
        yield return OkDialog.Create(null, GetStringTable(FriendProfileUI6), text);
        act?.Invoke();

        IEnumerator Send()
        {
            yield return CommonApi.GetGuildInfoStart((info, members) => hasRoom = members.Length < GuildUtil.GuildMemberMax(info.extend_member_lv), 0, true, false, true);
            if (hasRoom)
                yield return CommonApi.AskGuildInviteStart(answer => result = answer, playerNo, message);
        }
    }
}
