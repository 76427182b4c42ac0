using static ServerApiResult;

namespace LocalServer;

// Founding, renaming and disbanding guilds.
public sealed partial class Guilds
{
    void RegisterFounding()
    {
        OnPlayer<GuildCreateRequest>((player, request) => Answer<GuildCreateRespons>(player, Found(player, NameOf(request.name))));
        OnPlayer<GuildNameChangeRequestPacket>((player, request) => Answer<GuildNameChangeResponsePacket>(player, Rename(player.Character, NameOf(request.name))));
        OnPlayer<GuildDeleteRequest>((player, _) =>
        {
            var guild = Of(player.Character);
            AnswerAndPart<GuildDeleteRespons>(player, BreakUp(player.Character), guild, player.Character);
        });
    }

    // Replaces spaces by non-breaking ones, because clients split the arguments of notifications at normal spaces.
    static string NameOf(string? name) => (name ?? "").Trim().Replace(' ', '\u00a0');

    /// <summary>Founds a guild, if the character meets the conditions and pays the price.</summary>
    public ServerApiResult Found(Player player, string name)
    {
        var founder = player.Character;
        var constants = Server.Tables.constData;
        var result = Of(founder) is not null ? GAMEAPIRESULT_ALREADY_IN_PARTY_OR_GUILD
            : founder.Level < constants.guildCreateNeedLv ? GAMEAPIRESULT_TOO_LOW_LV
            : founder.Money < constants.guildCreateCostMoney ? GAMEAPIRESULT_TOO_LOW_MONEY
            : CheckName(name);
        if (result != GAMEAPIRESULT_OK)
            return result;
        var guild = new Guild { Name = name, Created = Server.Now };
        Server.Database.Transact(() =>
        {
            founder.Money -= constants.guildCreateCostMoney;
            Server.Characters.Save(founder);
            guild.Members.Add(new() { No = founder.No, Rank = GuildRank.Master, IsScout = true, HasGarage = true, Joined = Server.Now });
            _guilds.Add(guild);
            ForgetQuestions(founder);
            Withdraw(founder);
        });
        Renew(founder.No);
        Recalculate(guild);
        return GAMEAPIRESULT_OK;
    }

    ServerApiResult Rename(Character own, string name)
    {
        if (LedBy(own) is not { } guild)
            return GAMEAPIRESULT_PARTY_PERMISSION_ERROR;
        if (name == guild.Name)
            return GAMEAPIRESULT_ALREADY_EXIST_SAME_NAME_GUILD;
        if (CheckName(name, guild) is not GAMEAPIRESULT_OK and var refusal)
            return refusal;
        if (guild.Points < Server.Tables.constData.guildNameChangePoint)
            return GAMEAPIRESULT_TOO_LOW_AMOUNT;
        guild.Name = name;
        guild.Points -= Server.Tables.constData.guildNameChangePoint;
        Save(guild);
        Renew(guild);
        return GAMEAPIRESULT_OK;
    }

    ServerApiResult CheckName(string name, Guild? own = null) =>
        name.Length > GuildUtil.GUILD_NAME_CHARACTER_LIMIT || !CharacterDesk.IsName(name.Replace('\u00a0', '_'), Server) ? GAMEAPIRESULT_INVAILD_PARAMETER
        : _guilds.All.Any(guild => guild != own && CharacterDesk.AreAlike(guild.Name, name)) ? GAMEAPIRESULT_ALREADY_EXIST_SAME_NAME_GUILD
        : GAMEAPIRESULT_OK;

    ServerApiResult BreakUp(Character master)
    {
        if (Of(master) is not { } guild || guild.Master.No != master.No)
            return GAMEAPIRESULT_PARTY_PERMISSION_ERROR;
        // The master cannot disband a guild that has other members.
        if (guild.Members.Count > 1)
            return GAMEAPIRESULT_INVAILD_STATE;
        Server.Database.Transact(() => End(guild));
        Renew(master.No);
        return GAMEAPIRESULT_OK;
    }

    void End(Guild guild)
    {
        Ending?.Invoke(guild);
        ForgetQuestions(guild);
        foreach (var application in _applications.All.Where(application => application.Guild == guild.No && application.IsAdmitted is null))
            Decide(application, isAdmitted: false);
        _guilds.Remove(guild);
    }
}
