using static ServerApiResult;

namespace LocalServer;

// Leaving teams and removing members. A player who leaves a team gets a team of their own, and is still entered in the tournament.
public sealed partial class Tournaments
{
    /// <summary>Removes a deleted character from all teams. The next member becomes leader, and an empty team is dissolved.</summary>
    public void Leave(Character character)
    {
        foreach (var team in _teams.All.Where(team => team.Members.Contains(character.No)).ToList())
        {
            Remove(character.No, team);
            if (team.Members is [var leader, ..] && leader != character.No && FindOpen(team.Tournament) is not null)
                Inform(leader, Texts.CupMemberLeft(character.Name));
        }
        foreach (var application in _applications.All.Where(application => application.Character == character.No).ToList())
            _applications.Remove(application);
    }

    void RegisterMembership()
    {
        Server.Get<CharacterDesk>().Deleting += Leave;
        OnPlayer<OPvPTeamMemberRequest>((player, request) => player.Session.Send(new OPvPTeamMemberInfoResponse
        {
            infoS = Asked(player, request.tournamentNo, request.teamNo) is not { } team ? [] : [.. MembersOf(team).Take(byte.MaxValue)
                .Select(member => new OfficialPvPteamMemberData { char_no = member.No, charName = member.Name, featureNo = member.Job, level = member.Level })],
        }));
        OnPlayer<OfficialPvPRecruitOnOffRequestPacket>((player, request) =>
        {
            var team = FindChangeable(player.Character, request.tournamentNo);
            var isLeader = team?.Members[0] == player.Character.No;
            if (isLeader)
            {
                team!.IsRecruiting = !team.IsRecruiting;
                Save(team);
            }
            Answer<OffisialPvPRecuitFlgOnOffResponse>(player, isLeader ? GAMEAPIRESULT_OK : GAMEAPIRESULT_INVAILD_STATE);
        });
        OnPlayer<OPvPSecessionRequest>((player, request) =>
        {
            var team = FindChangeable(player.Character, request.tournamentNo);
            var result = Leave(team, player.Character.No);
            if (result == GAMEAPIRESULT_OK)
                Inform(team!.Members[0], Texts.CupMemberLeft(player.Character.Name));
            Answer<OPvPSecessionResponse>(player, result);
        });
        OnPlayer<OPvPForcedSecessionRequest>((player, request) =>
        {
            var team = FindChangeable(player.Character, request.tournamentNo);
            var result = team?.Members[0] == player.Character.No ? Leave(team, request.char_no) : GAMEAPIRESULT_INVAILD_STATE;
            if (result == GAMEAPIRESULT_OK)
                Inform(request.char_no, Texts.CupRemoved(player.Character.Name));
            Answer<OPvPForcedSecessionResponse>(player, result);
        });
    }

    // Sends the news by letter, because most members are not with Fanfare, the NPC who hosts the tournaments, at that moment.
    void Inform(int no, Words news)
    {
        if (Server.Characters.Find(no) is { } reader)
            Server.Get<Letters>().Send(reader, Texts.CupTeamTitle, news);
    }

    /// <summary>The team of a character, as long as its members can still change; otherwise null.</summary>
    TournamentTeam? FindChangeable(Character character, int tournament) => FindOpen(tournament) is { isPvP: true } ? TeamOf(character, tournament) : null;

    int RoomIn(TournamentTeam team) => (RuleOf(team.Tournament)?.team_max_num ?? 0) - team.Members.Count;

    // Leaders cannot leave, because the points stay with the team. In tournaments that count the combat power of teams, nobody can leave.
    ServerApiResult Leave(TournamentTeam? team, int no)
    {
        if (team is null || team.Members.IndexOf(no) < 1 || Server.Characters.Find(no) is not { } member
            || Server.Tables.officialPvData.Find(team.Tournament) is { isCombatPowerQualify: true })
            return GAMEAPIRESULT_INVAILD_STATE;
        Server.Database.Transact(() =>
        {
            Remove(no, team);
            Found(team.Tournament, member);
        });
        return GAMEAPIRESULT_OK;
    }

    void Remove(int no, TournamentTeam team)
    {
        if (team.Members.Count == 1)
        {
            End(team);
            return;
        }
        team.Members.Remove(no);
        Save(team);
    }

    // Players with an open application are told that the team was dissolved, so that they can apply to another one.
    void End(TournamentTeam team)
    {
        foreach (var application in OpenWhere(application => application.Team == team.No))
        {
            application.Leader = NameOf(team);
            _applications.Save(application);
            Inform(application.Character, Texts.CupTeamEnded(application.Leader));
        }
        Withdraw(team);
    }
}
