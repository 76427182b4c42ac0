using static ServerApiResult;

namespace LocalServer;

// Ranks and permissions of members.
public sealed partial class Guilds
{
    void RegisterRanks()
    {
        OnPlayer<GuildPermissionSetRequest>((player, request) => Answer<GuildPermissionSetRespons>(player, Permit(player.Character, request)));
        OnPlayer<GuildSetSubLeaderRequest>((player, request) => Answer<GuildSetSubLeaderResponse>(player, Appoint(player.Character, request.char_no, request.flg != 0)));
        OnPlayer<GuildInfoSetRequest>((player, request) => Answer<GuildInfoSetRespons>(player,
            request.leader_no == 0 ? Announce(player.Character, request.new_message) : HandOver(player.Character, request.leader_no)));
        OnPlayer<GuildChangeMasterAskRequest>((player, request) => Answer<GuildChangeMasterAskResponse>(player, OfferGuild(player.Character, request.char_no)));
        OnPlayer<GuildChangeMasterAnsRequest>((player, request) => Answer<GuildChangeMasterAnsResponse>(player, AnswerOffer(player.Character, request.ans == 1)));
    }

    ServerApiResult Permit(Character own, GuildPermissionSetRequest request)
    {
        if (Ruled(own, request.charactor_no, out var guild) is not { } member)
            return GAMEAPIRESULT_PARTY_PERMISSION_ERROR;
        var isNews = member.IsScout != request.scout_permission;
        member.IsScout = request.scout_permission;
        member.HasGarage = request.garage_permission;
        Save(guild!);
        // Withdraws the open invitations of a member who may no longer recruit.
        if (!member.IsScout)
            CloseAll(question => question.Guild == guild!.No && question.From == member.No);
        if (isNews)
            Server.Presence.Notify(member.No, "notify_character_changed_guild_permission");
        return GAMEAPIRESULT_OK;
    }

    ServerApiResult Appoint(Character own, int no, bool isDeputy)
    {
        if (Ruled(own, no, out var guild) is not { } member || own.No != guild!.Master.No)
            return GAMEAPIRESULT_PARTY_PERMISSION_ERROR;
        if (isDeputy == member.Rank > GuildRank.Member)
            return GAMEAPIRESULT_OK;
        if (isDeputy && guild.Members.Count(other => other.Rank == GuildRank.Deputy) >= Server.Tables.constData.guildSubMasterMax)
            return GAMEAPIRESULT_TOO_MANY_AMOUNT;
        member.Rank = isDeputy ? GuildRank.Deputy : GuildRank.Member;
        Save(guild);
        Notify(guild, isDeputy ? "notify_guild_sub_master_enable" : "notify_guild_sub_master_disable", Server.Characters.Find(no)?.Name);
        return GAMEAPIRESULT_OK;
    }

    ServerApiResult Announce(Character own, string? notice)
    {
        if (LedBy(own) is not { } guild)
            return GAMEAPIRESULT_PARTY_PERMISSION_ERROR;
        var words = Clean(notice, Server.Tables.constData.guildNoticeTextMax, permitNewLine: true);
        if (guild.Notice == words)
            return GAMEAPIRESULT_OK;
        guild.Notice = words;
        Save(guild);
        Notify(guild, "notify_guild_info_change");
        return GAMEAPIRESULT_OK;
    }

    ServerApiResult OfferGuild(Character master, int no)
    {
        if (Ruled(master, no, out var guild) is null || guild!.Master.No != master.No || Server.Characters.Find(no) is not { } heir)
            return GAMEAPIRESULT_PARTY_PERMISSION_ERROR;
        return Ask(QuestionKind.Lead, guild, master, heir);
    }

    ServerApiResult AnswerOffer(Character heir, bool isYes)
    {
        if (QuestionTo(heir, QuestionKind.Lead) is not { } question)
            return GAMEAPIRESULT_TIMEOUT;
        var result = GAMEAPIRESULT_OK;
        Server.Database.Transact(() =>
        {
            if (isYes && Server.Characters.Find(question.From) is { } master)
                result = HandOver(master, heir.No);
            Close(question);
        });
        if (!isYes)
            Server.Presence.Notify(question.From, "notify_new_guild_master_ans_no", heir.Name);
        return result;
    }

    ServerApiResult HandOver(Character master, int no)
    {
        if (Ruled(master, no, out var guild) is not { } heir || guild!.Master.No != master.No)
            return GAMEAPIRESULT_PARTY_PERMISSION_ERROR;
        Enthrone(guild, heir);
        return GAMEAPIRESULT_OK;
    }

    void Enthrone(Guild guild, GuildMember heir)
    {
        ForgetOffice(guild);
        guild.Master.Rank = GuildRank.Member;
        guild.Members.Remove(heir);
        guild.Members.Insert(0, heir);
        heir.Rank = GuildRank.Master;
        heir.IsScout = true;
        heir.HasGarage = true;
        Save(guild);
        Notify(guild, "notify_guild_info_master_change", Server.Characters.Find(heir.No)?.Name);
        Server.Get<Letters>().SendToAbsent(heir.No, guild.Name, Texts.GuildLeads(guild.Name));
        Renew(guild);
    }

    /// <summary>Finds a member of lower rank, whom the character may promote, demote or remove.</summary>
    GuildMember? Ruled(Character own, int no, out Guild? guild)
    {
        guild = LedBy(own);
        return guild?.Find(no) is { } member && member.Rank < guild.Find(own.No)!.Rank ? member : null;
    }
}
