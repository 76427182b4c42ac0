namespace LocalServer;

// What anybody may know of an alliance.
public sealed partial class Alliances
{
    void Showing()
    {
        OnPlayer<SiegeGetAllianceInfoRequest>((player, request) => player.Session.Send(new SiegeGetAllianceInfoResponse { info = Asked(player, request.alli_no) is { } alliance ? Show(alliance) : default }));
        OnPlayer<SiegeGetAllianceGuildRequest>((player, request) => player.Session.Send(new SiegeGetAllianceGuildResponse
        {
            infoS = Asked(player, request.alli_no) is not { } alliance ? [] : [.. alliance.Guilds.Select(member => new AllianceData
            {
                guild_no = member.No, guild_name = Guilds.Find(member.No)?.Name, join_time = AllianceData.TimeOf(member.Joined),
            })],
        }));
        OnPlayer<SiegeGetCallForJobListRequest>((player, _) => player.Session.Send(new SiegeGetCallForJobListResponse { infoS = Recruiting(player, "") }));
        OnPlayer<SiegeGetCallForJobListFromNameRequest>((player, request) =>
            player.Session.Send(new SiegeGetCallForJobListFromNameResponse { infoS = Recruiting(player, request.guildName ?? "") }));
        OnPlayer<SiegeGetAppListRequest>((player, _) => player.Session.Send(new SiegeGetAppListResponse
        {
            infoS = Guilds.Of(player.Character) is not { } own || Of(own) is not { } alliance || !alliance.IsLedBy(own) ? []
                : [.. alliance.Applicants.Select(Guilds.Find).OfType<Guild>().Select(guild => new AllianceData { guild_no = guild.Id, guild_name = guild.Name })],
        }));
        OnPlayer<SiegeRecAppAnsRequest>((player, _) => player.Session.Send(new SiegeRecAppAnsResponse
        {
            app = Guilds.Of(player.Character)?.AllianceAnswer is { } answer
                ? new() { guild_name = answer.Alliance, res = answer.IsWelcome ? SiegeAnsAppResRequest.Accept : SiegeAnsAppResRequest.Refuse } : default,
        }));
    }

    Alliance? Asked(Player player, int no) => no == 0 ? Of(player.Character) : Find(no);

    // Nobody looks for himself.
    AllianceData[] Recruiting(Player player, string name)
    {
        var own = Of(player.Character);
        return [.. All.Where(alliance => alliance.IsRecruiting && !IsFull(alliance) && alliance != own
            && GuildsOf(alliance).Any(guild => guild.Name.Contains(name, StringComparison.OrdinalIgnoreCase))).Take(MostListed).Select(Show)];
    }

    AllianceData Show(Alliance alliance) => new()
    {
        alli_no = alliance.Id, guild_no = alliance.Guilds[0].No, guild_name = Guilds.Find(alliance.Guilds[0].No)?.Name,
        recruting_flg = alliance.IsRecruiting ? 1 : 0, alliance_cnt = alliance.Guilds.Count,
    };
}
