using static ServerApiResult;

namespace LocalServer;

// Guilds rise, step by step.
public sealed partial class Guilds
{
    void Growth()
    {
        OnPlayer<GuildLevelUpCheckRequest>((player, _) => player.Session.Send(CheckGrowth(Of(player.Character))));
        OnPlayerCommand("GuildLevelUp", (player, _) => Rise(player.Character));
    }

    GuildLevelUpCheckResponse CheckGrowth(Guild? guild)
    {
        if (guild is null)
            return new() { result = GAMEAPIRESULT_NOT_IN_PARTY_OR_GUILD };
        if (Server.Tables.guildLevelData.Find(guild.Level + 1) is not { } next)
            return new() { result = GAMEAPIRESULT_ALREADY_MAX_GUILD_LV };
        return new()
        {
            result = guild.Members.Count >= next.member_cnt && guild.Points >= next.guild_point ? GAMEAPIRESULT_OK : GAMEAPIRESULT_NOT_CLEAR_GUILD_LVUP,
            infoS = [new() { condType = GuildLevelUpCondType.MEMBER, member_cnt = next.member_cnt },
                new() { condType = GuildLevelUpCondType.GUILD_POINT, guild_point = next.guild_point }],
        };
    }

    ServerApiResult Rise(Character own)
    {
        if (LedBy(own) is not { } guild)
            return GAMEAPIRESULT_PARTY_PERMISSION_ERROR;
        if (CheckGrowth(guild).result is not GAMEAPIRESULT_OK and var refusal)
            return refusal;
        guild.Level++;
        Spend(guild, Server.Tables.guildLevelData.Find(guild.Level)!.guild_point);
        Notify(guild, "notify_guild_levelup", guild.Level);
        return GAMEAPIRESULT_OK;
    }
}
