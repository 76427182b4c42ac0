using static ServerApiResult;

namespace LocalServer;

// Applications of players to join teams. Each player is shown the result once.
public sealed partial class Tournaments
{
    const int Accepted = 1, Refused = -1, TooLate = 3;

    /// <summary>Number of answers that are kept for an applicant who has not read them.</summary>
    const int MostAnswers = 20;

    void RegisterApplications()
    {
        OnPlayer<OPvPGetCallForJobRequest>((player, request) => player.Session.Send(new OPvPGetCallForJobListResponse { infoS = Recruiting(request.tournamentNo, _ => true) }));
        OnPlayer<OPvPFriendTeamInfoRequest>((player, request) => player.Session.Send(new OPvPFriendTeamInfoResponse
        {
            infoS = Recruiting(request.tournamentNo, team => team.Members.Exists(player.Character.Friends.Contains)),
        }));
        OnPlayer<OPvPAppRequest>((player, request) => Answer<OPvPAppResponse>(player, Apply(player.Character, request.tournamentNo, request.team_no)));
        OnPlayer<OPvPGetAppListRequest>((player, request) => player.Session.Send(new OPvPappListResponse
        {
            infoS = [.. OpenFor(player.Character, request.tournamentNo).Take(byte.MaxValue).Select(application => new OfficialPvpAppData { char_no = application.Character })],
        }));
        OnPlayer<OPvPAnsAppResultSendRequest>((player, request) =>
            Answer<OPvPAppResSendResponse>(player, Decide(player.Character, request.tournamentNo, request.to_char_no, request.ans)));
        OnPlayer<OfficialPvPRecAppAnsRequest>((player, request) => player.Session.Send(new OPvPRecAppResponse { info = Tell(player.Character, request.tournamentNo) }));
    }

    OfficialPvpTeamdata[] Recruiting(int tournament, Func<TournamentTeam, bool> match) =>
        [.. TeamsIn(tournament).Where(team => team.IsRecruiting && RoomIn(team) > 0 && match(team)).Take(byte.MaxValue).Select(Show)];

    /// <summary>Open applications to the team that a character leads.</summary>
    IEnumerable<TournamentApplication> OpenFor(Character leader, int tournament) =>
        FindChangeable(leader, tournament) is { } team && team.Members[0] == leader.No
            ? _applications.All.Where(application => application.Team == team.No && application.IsOpen) : [];

    ServerApiResult Apply(Character applicant, int tournament, int teamNo)
    {
        if (FindChangeable(applicant, tournament) is not { } own || Find(tournament, teamNo) is not { IsRecruiting: true } team || team == own)
            return GAMEAPIRESULT_INVAILD_STATE;
        // If the leader has blocked the applicant, the answer is the same as from a team that is not looking for members.
        if (Server.Characters.Find(team.Members[0])?.BlackList.Contains(applicant.No) is true)
            return GAMEAPIRESULT_INVAILD_STATE;
        if (own.Members.Count > 1)
            return GAMEAPIRESULT_OPvP_NO_ALONE;
        if (RoomIn(team) < 1)
            return GAMEAPIRESULT_OPvP_MEMVER_OVER;
        if (_applications.All.Any(application => application.Team == team.No && application.Character == applicant.No && application.IsOpen))
            return GAMEAPIRESULT_OK;
        // Clients read each answer soon. A changed client could collect thousands of them, which would slow down the tournaments for all players.
        foreach (var old in _applications.All.Where(old => old.Character == applicant.No && !old.IsOpen).OrderBy(old => old.No).SkipLast(MostAnswers))
            _applications.Remove(old);
        _applications.Add(new() { Tournament = tournament, Team = team.No, Character = applicant.No });
        Inform(team.Members[0], Texts.CupRequest(applicant.Name));
        return GAMEAPIRESULT_OK;
    }

    ServerApiResult Decide(Character leader, int tournament, int applicantNo, int answer)
    {
        if (answer is not (Accepted or Refused) || OpenFor(leader, tournament).FirstOrDefault(application => application.Character == applicantNo) is not { } application)
            return GAMEAPIRESULT_INVAILD_STATE;
        var team = TeamOf(leader, tournament)!;
        if (answer == Accepted && RoomIn(team) < 1)
            return GAMEAPIRESULT_OPvP_MEMVER_OVER;
        Server.Database.Transact(() =>
        {
            if (answer == Accepted)
                Join(team, application);
            application.IsAccepted = answer == Accepted;
            application.Leader = leader.Name;
            _applications.Save(application);
            Inform(applicantNo, answer == Accepted ? Texts.CupWelcome(leader.Name) : Texts.CupDeclined(leader.Name));
        });
        return GAMEAPIRESULT_OK;
    }

    // The new member's former team is dissolved. Applications to and from both teams are withdrawn, because neither is a single player any
    // more.
    void Join(TournamentTeam team, TournamentApplication application)
    {
        var own = TeamsIn(team.Tournament).Where(own => own.Members.Contains(application.Character)).ToList();
        team.Members.Add(application.Character);
        Save(team);
        foreach (var other in OpenWhere(other => other != application && other.Tournament == team.Tournament && team.Members.Contains(other.Character)))
            _applications.Remove(other);
        own.ForEach(End);
    }

    List<TournamentApplication> OpenWhere(Func<TournamentApplication, bool> match) =>
        [.. _applications.All.Where(application => application.IsOpen && match(application))];

    OfficialPvPAppRecData Tell(Character applicant, int tournament)
    {
        var isOver = FindOpen(tournament) is null;
        var answered = _applications.All.FirstOrDefault(application =>
            application.Character == applicant.No && application.Tournament == tournament && (isOver || !application.IsOpen));
        if (answered is null)
            return default;
        _applications.Remove(answered);
        return new()
        {
            charName = answered.IsOpen ? NameOf(_teams.Find(answered.Team)!) : answered.Leader,
            rec = answered.IsAccepted switch { true => Accepted, false => Refused, null => TooLate },
        };
    }
}
