using static ServerApiResult;

namespace LocalServer;

/// <summary>Lets guilds raise their level.</summary>
public sealed class GuildGrowth : Feature
{
    readonly Guilds _guilds;

    public GuildGrowth(Server server) : base(server)
    {
        _guilds = server.Get<Guilds>();
        OnPlayer<GuildLevelUpCheckRequest>((player, _) => player.Session.Send(CheckGrowth(_guilds.Of(player.Character))));
        OnPlayerCommand("GuildLevelUp", (player, _) => Rise(player.Character));
    }

    GuildLevelUpCheckResponse CheckGrowth(Guild? guild)
    {
        if (guild is null)
            return new() { result = GAMEAPIRESULT_NOT_IN_PARTY_OR_GUILD };
        if (Server.Tables.guildLevelData.Find(guild.Level + 1) is not { } next)
            return new() { result = GAMEAPIRESULT_ALREADY_MAX_GUILD_LV };
        List<GuildLevelUpCheckInfo> conditions = [new() { condType = GuildLevelUpCondType.MEMBER, member_cnt = next.member_cnt },
            new() { condType = GuildLevelUpCondType.GUILD_POINT, guild_point = next.guild_point }];
        GuildSkillElement[] skills = [.. next.skills.Select(Server.Tables.guildSkillData.Find).OfType<GuildSkillElement>()];
        var learned = skills.Count(skill => guild.LevelOf(skill.effect_kind) >= skill.effect_level);
        if (next.skill_learn_cnt > 0)
            conditions.Add(new()
            {
                condType = GuildLevelUpCondType.SKILL_LEARN, skill_learn_cnt = next.skill_learn_cnt, skillarray = [.. skills.Select(skill => skill.skill_no)],
            });
        return new()
        {
            result = guild.Members.Count >= next.member_cnt && guild.Points >= next.guild_point && learned >= next.skill_learn_cnt
                ? GAMEAPIRESULT_OK : GAMEAPIRESULT_NOT_CLEAR_GUILD_LVUP,
            infoS = [.. conditions],
        };
    }

    ServerApiResult Rise(Character own)
    {
        if (_guilds.LedBy(own) is not { } guild)
            return GAMEAPIRESULT_PARTY_PERMISSION_ERROR;
        if (CheckGrowth(guild).result is not GAMEAPIRESULT_OK and var refusal)
            return refusal;
        guild.Level++;
        _guilds.Spend(guild, Server.Tables.guildLevelData.Find(guild.Level)!.guild_point);
        _guilds.Notify(guild, "notify_guild_levelup", guild.Level);
        return GAMEAPIRESULT_OK;
    }
}
