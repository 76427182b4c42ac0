using static ServerApiResult;

namespace LocalServer;

// Entering a tournament. Players start with a team of their own. Guilds are entered by their master or a deputy.
public sealed partial class Tournaments
{
    void RegisterEntry()
    {
        OnPlayer<OfficialPvPTeamEntryRequestPacket>((player, request) => Answer<OffisialPvPMakeTeamResponse>(player, Enter(player, request.tournamentNo)));
        OnPlayer<OGvGMakeRequest>((player, request) => Answer<OffisialPvPMakeTeamResponse>(player, EnterGuild(player.Character, request.tournamentNo)));
        OnPlayer<OPvPGetTeamInfoRequest>((player, request) => player.Session.Send(new OffisialPvPGetTeaminfoResponse
        {
            infoS = Asked(player, request.tournamentNo, request.teamNo) is { } team ? Show(team) : default,
        }));
        OnPlayer<OGvGGetGuildRequest>((player, request) => player.Session.Send(new OGvGGetGuildResponse
        {
            info = TeamOf(player.Character, request.tournamentNo) is { Guild: > 0 } team ? Show(team) : default,
        }));
        OnPlayer<OPvPGetAffTableRequest>((player, request) => player.Session.Send(TeamOf(player.Character, request.tournamentNo) is { } team
            ? new OPvPGetAffTableResponse { team_no = team.Id, possTimes = BattlesLeft(team), final_flg = IsInformed(team, player) }
            : new()));
        OnPlayer<OGvGGetAffTableRequest>((player, request) => player.Session.Send(new OGvGGetAffTableResponse
        {
            info = TeamOf(player.Character, request.tournamentNo) is { } team
                ? new() { char_no = player.Character.No, guild_no = team.Id, possTimes = BattlesLeft(team), final_flg = IsInformed(team, player) } : default,
        }));
        OnPlayer<OPvPFinalFirstRequest>((player, request) =>
        {
            var team = TeamOf(player.Character, request.tournamentNo);
            if (team?.Informed.Add(player.Character.No) is true)
                Save(team);
            Answer<OPvPFinalFirstResponse>(player, team is null ? GAMEAPIRESULT_INVAILD_STATE : GAMEAPIRESULT_OK);
        });
        Server.Get<Guilds>().Ending += RemoveGuild;
        Server.Get<Guilds>().Merging += (guest, _) => RemoveGuild(guest);
    }

    static int IsInformed(TournamentTeam team, Player player) => team.Informed.Contains(player.Character.No) ? 1 : 0;

    /// <summary>Team that a message refers to by ID. IDs below 1 mean the player's own team.</summary>
    TournamentTeam? Asked(Player player, int tournament, int id) => id < 1 ? TeamOf(player.Character, tournament) : Find(tournament, id);

    OfficialPvpTeamdata Show(TournamentTeam team)
    {
        Character[] members = [.. MembersOf(team)];
        return new()
        {
            team_no = team.Id, team_name = NameOf(team), leader_no = members.FirstOrDefault()?.No ?? 0, leader_name = members.FirstOrDefault()?.Name,
            score = team.Points, final_score = team.FinalPoints, member_num = members.Length, rec_flg = team.IsRecruiting && RoomIn(team) > 0 ? 1 : 0,
        };
    }

    ServerApiResult Enter(Player player, int tournament)
    {
        var status = player.Status;
        if (FindOpen(tournament) is not { isPvP: true } row)
            return GAMEAPIRESULT_INVAILD_STATE;
        if (TeamOf(player.Character, tournament) is not null)
            return GAMEAPIRESULT_OK;
        if (player.Character.Level < row.limit_level_lower)
            return GAMEAPIRESULT_OPvP_LV_TOO_LOW;
        if (!row.Admits(player.Character.Level, status.inspection, status.equipRank) || !Wardrobe.WearsOnly(player.Character, row.entryApproveEquipItemNos, Server))
            return row.limit_level_upper > 0 && player.Character.Level > row.limit_level_upper ? GAMEAPIRESULT_OPvP_LV_TOO_HIGH : GAMEAPIRESULT_FAIL;
        Found(tournament, player.Character);
        return GAMEAPIRESULT_OK;
    }

    ServerApiResult EnterGuild(Character character, int tournament)
    {
        if (FindOpen(tournament) is not { isPvP: false } row)
            return GAMEAPIRESULT_INVAILD_STATE;
        if (Server.Get<Guilds>().LedBy(character) is not { } guild || !row.AdmitsGuild(guild.Level))
            return GAMEAPIRESULT_FAIL;
        if (Find(tournament, guild.Id) is null)
            _teams.Add(new() { Tournament = tournament, Guild = guild.Id });
        return GAMEAPIRESULT_OK;
    }

    /// <summary>Creates a team that consists only of this character.</summary>
    void Found(int tournament, Character character) => _teams.Add(new() { Tournament = tournament, Members = [character.No] });

    void RemoveGuild(Guild guild)
    {
        foreach (var team in _teams.All.Where(team => team.Guild == guild.Id && !team.HasEnded).ToList())
            Withdraw(team);
    }
}
