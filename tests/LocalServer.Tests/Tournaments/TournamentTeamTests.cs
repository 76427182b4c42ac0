using static ServerApiResult;

namespace LocalServer;

/// <summary>Players form teams for a tournament. The tests take place in a week with a tournament for teams of two.</summary>
public sealed class TournamentTeamTests : ServerTest
{
    const int TwinThreadCup = 50, HandMeDownCup = 46, TallMastCup = 47;

    readonly Fighter _rowan, _suli, _bram;
    int _cup = TwinThreadCup;

    public TournamentTeamTests() : base(isGame: true)
    {
        running.Now = new(2027, 2, 9, 19, 0, 0, TimeSpan.Zero);
        _rowan = Come("Rowan");
        _suli = Come("Suli");
        _bram = Come("Bram");
    }

    [Fact]
    public void TournamentTeamApplicantIsAnsweredAndNotifiedOnce()
    {
        EnterAll();
        Assert.Empty(_suli.Peer.Ask<OPvPGetCallForJobListResponse>(new OPvPGetCallForJobRequest(_cup)).infoS!);
        Assert.Equal(GAMEAPIRESULT_INVAILD_STATE, Apply(_suli));
        Assert.Equal(GAMEAPIRESULT_OK, _rowan.Peer.Ask<OffisialPvPRecuitFlgOnOffResponse>(new OfficialPvPRecruitOnOffRequestPacket(_cup)).result);
        Assert.Equal("Rowan", Assert.Single(_suli.Peer.Ask<OPvPGetCallForJobListResponse>(new OPvPGetCallForJobRequest(_cup)).infoS!).team_name);
        Assert.Equal((GAMEAPIRESULT_OK, GAMEAPIRESULT_OK), (Apply(_suli), Apply(_bram)));

        Assert.Equal([_suli.OnServer.Character.No, _bram.OnServer.Character.No], Applicants());
        Assert.Equal(GAMEAPIRESULT_INVAILD_STATE, Decide(_suli, _bram, 1));
        Assert.Equal(GAMEAPIRESULT_OK, Decide(_rowan, _suli, 1));
        Assert.Equal(GAMEAPIRESULT_OPvP_MEMVER_OVER, Decide(_rowan, _bram, 1));
        Assert.Equal(0, _rowan.Peer.Ask<OffisialPvPGetTeaminfoResponse>(new OPvPGetTeamInfoRequest(_cup, -1)).infoS.rec_flg);
        Assert.Equal(GAMEAPIRESULT_OK, Decide(_rowan, _bram, -1));
        Assert.Equal([("Rowan", 1), (null, 0)], new[] { Read(_suli), Read(_suli) });
        Assert.Equal([("Rowan", -1), (null, 0)], new[] { Read(_bram), Read(_bram) });
        // Players who are not next to the NPC who manages the tournaments are informed by letter.
        Assert.Equal(["Rowan has taken you into the team", "Rowan has not taken you into the team"], new[] { _suli, _bram }.Select(applicant =>
            applicant.Peer.Ask<MailLoadResponse>(new MailLoadRequest(MailGroup.GmPerson)).infoS!.Single(letter => letter.title == "Your team").messsage!.Split('.')[0]));
        Assert.Equal(["Rowan", "Suli"], Members(_suli));
        Assert.Equal(2, Server.Get<Tournaments>().TeamsIn(_cup).Count());
    }

    [Fact]
    public void TeamLeaderGetsNoLetterAboutBlockedApplicant()
    {
        EnterAll();
        _rowan.Peer.Ask<OffisialPvPRecuitFlgOnOffResponse>(new OfficialPvPRecruitOnOffRequestPacket(_cup));
        _rowan.Peer.Ask<BlackListChangeResponsePacket>(new BlackListChangeRequest(_suli.OnServer.Character.No, true));
        Assert.Equal((GAMEAPIRESULT_INVAILD_STATE, GAMEAPIRESULT_OK), (Apply(_suli), Apply(_bram)));
        Assert.Equal([_bram.OnServer.Character.No], Applicants());
        Assert.StartsWith("Bram", Assert.Single(_rowan.Peer.Ask<MailLoadResponse>(new MailLoadRequest(MailGroup.GmPerson)).infoS!, letter => letter.title == "Your team").messsage);
    }

    // Whoever takes somebody into the own team withdraws all applications, and can apply again once that player has left.
    [Fact]
    public void RepeatedApplicationsFillNeitherLettersNorTournament()
    {
        EnterAll();
        foreach (var leader in (Fighter[])[_rowan, _suli])
            leader.Peer.Ask<OffisialPvPRecuitFlgOnOffResponse>(new OfficialPvPRecruitOnOffRequestPacket(_cup));
        for (var i = 0; i < 25; i++)
        {
            Assert.Equal((GAMEAPIRESULT_OK, GAMEAPIRESULT_OK), (Apply(_suli), Apply(_bram, _suli)));
            Assert.Equal(GAMEAPIRESULT_OK, Decide(_suli, _bram, 1));
            _suli.Peer.Ask<OPvPForcedSecessionResponse>(new OPvPForcedSecessionRequest("Suli", _bram.OnServer.Character.No, "Bram", _cup));
        }
        Assert.Single(_rowan.Peer.Ask<MailLoadResponse>(new MailLoadRequest(MailGroup.GmPerson)).infoS!, letter => letter.title == "Your team");
        Assert.Equal(21, Server.Database.Find<long>("SELECT COUNT(*) FROM tournament_applications"));
    }

    [Fact]
    public void PlayerWhoLeavesTeamStaysInTournament()
    {
        EnterAll();
        foreach (var leave in (Func<ServerApiResult>[])
        [
            () => _suli.Peer.Ask<OPvPSecessionResponse>(new OPvPSecessionRequest("Rowan", _cup)).result,
            () => _rowan.Peer.Ask<OPvPForcedSecessionResponse>(new OPvPForcedSecessionRequest("Rowan", _suli.OnServer.Character.No, "Suli", _cup)).result,
        ])
        {
            Join(_suli);
            Assert.Equal(GAMEAPIRESULT_INVAILD_STATE, _rowan.Peer.Ask<OPvPSecessionResponse>(new OPvPSecessionRequest("Rowan", _cup)).result);
            Assert.Equal(GAMEAPIRESULT_OK, leave());
            Assert.Equal("Rowan, Suli", string.Join(", ", Members(_rowan).Concat(Members(_suli))));
        }
    }

    // When a player accepts a team member, the player's own open request to another team is withdrawn. Otherwise a team could lose its
    // leader.
    [Fact]
    public void AcceptingTeamMemberWithdrawsApplicationToAnotherTeam()
    {
        EnterAll();
        _rowan.Peer.Ask<OffisialPvPRecuitFlgOnOffResponse>(new OfficialPvPRecruitOnOffRequestPacket(_cup));
        Apply(_suli);
        _suli.Peer.Ask<OffisialPvPRecuitFlgOnOffResponse>(new OfficialPvPRecruitOnOffRequestPacket(_cup));
        Assert.Equal(GAMEAPIRESULT_OK, Apply(_bram, to: _suli));
        Assert.Equal(GAMEAPIRESULT_OK, Decide(_suli, _bram, 1));
        Assert.Empty(Applicants());
        Assert.Equal(GAMEAPIRESULT_INVAILD_STATE, Decide(_rowan, _suli, 1));
        Assert.Equal(["Suli", "Bram"], Members(_bram));
    }

    [Fact]
    public void ApplicationToDissolvedOrUnresponsiveTeamExpires()
    {
        EnterAll();
        foreach (var leader in new[] { _rowan, _suli })
            leader.Peer.Ask<OffisialPvPRecuitFlgOnOffResponse>(new OfficialPvPRecruitOnOffRequestPacket(_cup));
        Assert.Equal([GAMEAPIRESULT_OK, GAMEAPIRESULT_OK, GAMEAPIRESULT_OK], new[] { Apply(_bram, to: _suli), Apply(_suli), Apply(_bram) });
        Assert.Equal((null, 0), Read(_bram));
        Assert.Equal(GAMEAPIRESULT_OK, Decide(_rowan, _suli, 1));
        Assert.Equal([("Suli", 3), (null, 0)], new[] { Read(_bram), Read(_bram) });
        running.Now = new(2027, 2, 11, 23, 0, 0, TimeSpan.Zero);
        Assert.Equal([("Rowan", 3), (null, 0)], new[] { Read(_bram), Read(_bram) });
    }

    [Fact]
    public void TournamentTeamContinuesAfterLeaderLeavesAndServerRestarts()
    {
        EnterAll();
        Join(_suli);
        var leader = _rowan.OnServer.Character;
        var member = _suli.OnServer.Character;
        Server.Get<Tournaments>().Leave(leader);
        running.Restart();
        var teams = Server.Get<Tournaments>();
        var team = teams.TeamOf(member, _cup)!;
        Assert.Equal(("Suli", 1, null), (teams.NameOf(team), teams.MembersOf(team).Count(), teams.TeamOf(leader, _cup)));
    }

    [Fact]
    public void TournamentRegistrationNeedsLevelAndCorrectDate()
    {
        _bram.OnServer.Character.Level = 29;
        Assert.Equal([GAMEAPIRESULT_OPvP_LV_TOO_LOW, GAMEAPIRESULT_INVAILD_STATE, GAMEAPIRESULT_OK, GAMEAPIRESULT_OK],
            new[] { Enter(_bram), Enter(_rowan, HandMeDownCup), Enter(_rowan), Enter(_rowan) });
        // After the tournament's last duels have begun, nobody can register or change teams.
        running.Now = new(2027, 2, 11, 23, 0, 0, TimeSpan.Zero);
        Assert.Equal(GAMEAPIRESULT_INVAILD_STATE, Enter(_suli));
        Assert.Equal(GAMEAPIRESULT_INVAILD_STATE, _rowan.Peer.Ask<OffisialPvPRecuitFlgOnOffResponse>(new OfficialPvPRecruitOnOffRequestPacket(_cup)).result);
    }

    [Fact]
    public void RestrictedTournamentRefusesForbiddenEquipment()
    {
        running.Now = new(2027, 1, 12, 19, 0, 0, TimeSpan.Zero);
        var kiln = Server.Tables.itemData.Find(3040091)!;
        Assert.Equal(GAMEAPIRESULT_OK, Enter(_suli, HandMeDownCup));
        _rowan.OnServer.Bag.Add(kiln, 1);
        _rowan.OnServer.Character.Worn[EquipListResponsePacket.EquipParts.Head] = _rowan.OnServer.Bag.Free(kiln.itemNo)[0].Uid;
        Assert.Equal(GAMEAPIRESULT_FAIL, Enter(_rowan, HandMeDownCup));
    }

    [Fact]
    public void CombatPowerTournamentForbidsLeavingTeamAndRanksByTotalPower()
    {
        running.Now = new(2027, 1, 19, 19, 0, 0, TimeSpan.Zero);
        _cup = TallMastCup;
        EnterAll();
        Join(_suli);
        Assert.Equal(GAMEAPIRESULT_INVAILD_STATE, _suli.Peer.Ask<OPvPSecessionResponse>(new OPvPSecessionRequest("Rowan", _cup)).result);
        Assert.False(Server.Get<TournamentStages>().MayFight(_rowan.OnServer.Character, Server.Tables.officialPvData.Find(_cup)!));
        var powers = Array.ConvertAll([_rowan, _suli, _bram], fighter => fighter.OnServer.Status.inspection);
        Assert.Equal([("Rowan", powers[0] + powers[1]), ("Bram", powers[2])],
            Server.Get<TournamentStages>().Ranking(_cup, isFinal: false).infoS!.Select(place => (place.name, place.pvp_point)));
    }

    void EnterAll() => Assert.All([_rowan, _suli, _bram], fighter => Assert.Equal(GAMEAPIRESULT_OK, Enter(fighter)));

    void Join(Fighter newcomer)
    {
        if (!Server.Get<Tournaments>().TeamOf(_rowan.OnServer.Character, _cup)!.IsRecruiting)
            _rowan.Peer.Ask<OffisialPvPRecuitFlgOnOffResponse>(new OfficialPvPRecruitOnOffRequestPacket(_cup));
        Apply(newcomer);
        Assert.Equal(GAMEAPIRESULT_OK, Decide(_rowan, newcomer, 1));
    }

    ServerApiResult Apply(Fighter applicant, Fighter? to = null) => applicant.Peer.Ask<OPvPAppResponse>(
        new OPvPAppRequest(Server.Get<Tournaments>().TeamOf((to ?? _rowan).OnServer.Character, _cup)!.Id, _cup)).result;

    IEnumerable<int> Applicants() =>
        _rowan.Peer.Ask<OPvPappListResponse>(new OPvPGetAppListRequest(_cup)).infoS!.Select(applicant => applicant.char_no);

    ServerApiResult Enter(Fighter fighter, int? other = null) =>
        fighter.Peer.Ask<OffisialPvPMakeTeamResponse>(new OfficialPvPTeamEntryRequestPacket("Somebody else", other ?? _cup)).result;

    ServerApiResult Decide(Fighter leader, Fighter applicant, int answer) =>
        leader.Peer.Ask<OPvPAppResSendResponse>(new OPvPAnsAppResultSendRequest(applicant.OnServer.Character.No, answer, _cup)).result;

    (string?, int) Read(Fighter applicant)
    {
        var answer = applicant.Peer.Ask<OPvPRecAppResponse>(new OfficialPvPRecAppAnsRequest(_cup)).info;
        return (answer.charName is { Length: > 0 } name ? name : null, answer.rec);
    }

    string[] Members(Fighter member) =>
        [.. member.Peer.Ask<OPvPTeamMemberInfoResponse>(new OPvPTeamMemberRequest(_cup, -1)).infoS!.Select(player => player.charName!)];

    Fighter Come(string name)
    {
        var fighter = new Fighter(running, name);
        fighter.OnServer.Character.Level = 30;
        return fighter;
    }
}
