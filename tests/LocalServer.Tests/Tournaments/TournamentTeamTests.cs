using static ServerApiResult;

namespace LocalServer;

/// <summary>Three players in a week in which teams of two fight for a cup.</summary>
public sealed class TournamentTeamTests : ServerTest
{
    const int TwinThreadCup = 50, HandMeDownCup = 46, TallMastCup = 47;

    readonly Fighter rowan, suli, bram;
    int cup = TwinThreadCup;

    public TournamentTeamTests() : base(isGame: true)
    {
        running.Now = new(2027, 2, 9, 19, 0, 0, TimeSpan.Zero);
        rowan = Come("Rowan");
        suli = Come("Suli");
        bram = Come("Bram");
    }

    [Fact]
    public void WhoeverIsAloneJoinsATeamAndReadsOfItOnce()
    {
        EnterAll();
        Assert.Empty(suli.Peer.Ask<OPvPGetCallForJobListResponse>(new OPvPGetCallForJobRequest(cup)).infoS!);
        Assert.Equal(GAMEAPIRESULT_INVAILD_STATE, Apply(suli));
        Assert.Equal(GAMEAPIRESULT_OK, rowan.Peer.Ask<OffisialPvPRecuitFlgOnOffResponse>(new OfficialPvPRecruitOnOffRequestPacket(cup)).result);
        Assert.Equal("Rowan", Assert.Single(suli.Peer.Ask<OPvPGetCallForJobListResponse>(new OPvPGetCallForJobRequest(cup)).infoS!).team_name);
        Assert.Equal((GAMEAPIRESULT_OK, GAMEAPIRESULT_OK), (Apply(suli), Apply(bram)));

        Assert.Equal([suli.OnServer.Character.No, bram.OnServer.Character.No], Applicants());
        Assert.Equal(GAMEAPIRESULT_INVAILD_STATE, Decide(suli, bram, 1));
        Assert.Equal(GAMEAPIRESULT_OK, Decide(rowan, suli, 1));
        Assert.Equal(GAMEAPIRESULT_OPvP_MEMVER_OVER, Decide(rowan, bram, 1));
        Assert.Equal(GAMEAPIRESULT_OK, Decide(rowan, bram, -1));
        Assert.Equal([("Rowan", 1), (null, 0)], new[] { Read(suli), Read(suli) });
        Assert.Equal([("Rowan", -1), (null, 0)], new[] { Read(bram), Read(bram) });
        Assert.Equal(["Rowan", "Suli"], Members(suli));
        Assert.Equal(2, Server.Get<Tournaments>().TeamsIn(cup).Count());
    }

    [Fact]
    public void WhoeverLeavesOrIsRemovedStaysInTheCup()
    {
        EnterAll();
        foreach (var leave in (Func<ServerApiResult>[])
        [
            () => suli.Peer.Ask<OPvPSecessionResponse>(new OPvPSecessionRequest("Rowan", cup)).result,
            () => rowan.Peer.Ask<OPvPForcedSecessionResponse>(new OPvPForcedSecessionRequest("Rowan", suli.OnServer.Character.No, "Suli", cup)).result,
        ])
        {
            Join(suli);
            Assert.Equal(GAMEAPIRESULT_INVAILD_STATE, rowan.Peer.Ask<OPvPSecessionResponse>(new OPvPSecessionRequest("Rowan", cup)).result);
            Assert.Equal(GAMEAPIRESULT_OK, leave());
            Assert.Equal("Rowan, Suli", string.Join(", ", Members(rowan).Concat(Members(suli))));
        }
    }

    // Nobody who leads others may be taken out of their midst by what he asked for while he was alone.
    [Fact]
    public void WhoeverHasTakenSomebodyInHasAskedForNothing()
    {
        EnterAll();
        rowan.Peer.Ask<OffisialPvPRecuitFlgOnOffResponse>(new OfficialPvPRecruitOnOffRequestPacket(cup));
        Apply(suli);
        suli.Peer.Ask<OffisialPvPRecuitFlgOnOffResponse>(new OfficialPvPRecruitOnOffRequestPacket(cup));
        Assert.Equal(GAMEAPIRESULT_OK, Apply(bram, to: suli));
        Assert.Equal(GAMEAPIRESULT_OK, Decide(suli, bram, 1));
        Assert.Empty(Applicants());
        Assert.Equal(GAMEAPIRESULT_INVAILD_STATE, Decide(rowan, suli, 1));
        Assert.Equal(["Suli", "Bram"], Members(bram));
    }

    [Fact]
    public void ATeamGoesOnWithoutItsLeaderAndAfterARestart()
    {
        EnterAll();
        Join(suli);
        var leader = rowan.OnServer.Character;
        var member = suli.OnServer.Character;
        Server.Get<Tournaments>().Leave(leader);
        running.Restart();
        var teams = Server.Get<Tournaments>();
        var team = teams.TeamOf(member, cup)!;
        Assert.Equal(("Suli", 1, null), (teams.NameOf(team), teams.MembersOf(team).Count(), teams.TeamOf(leader, cup)));
    }

    [Fact]
    public void OnlyWhoMayTakesPart()
    {
        bram.OnServer.Character.Level = 29;
        Assert.Equal([GAMEAPIRESULT_OPvP_LV_TOO_LOW, GAMEAPIRESULT_INVAILD_STATE, GAMEAPIRESULT_OK, GAMEAPIRESULT_OK],
            new[] { Enter(bram), Enter(rowan, HandMeDownCup), Enter(rowan), Enter(rowan) });
        // Entry ends with the last duels, also for teams that would like to change.
        running.Now = new(2027, 2, 11, 23, 0, 0, TimeSpan.Zero);
        Assert.Equal(GAMEAPIRESULT_INVAILD_STATE, Enter(suli));
        Assert.Equal(GAMEAPIRESULT_INVAILD_STATE, rowan.Peer.Ask<OffisialPvPRecuitFlgOnOffResponse>(new OfficialPvPRecruitOnOffRequestPacket(cup)).result);
    }

    [Fact]
    public void InOldClothesAlone()
    {
        running.Now = new(2027, 1, 12, 19, 0, 0, TimeSpan.Zero);
        var kiln = Server.Tables.itemData.Find(3040091)!;
        Assert.Equal(GAMEAPIRESULT_OK, Enter(suli, HandMeDownCup));
        rowan.OnServer.Bag.Add(kiln, 1);
        rowan.OnServer.Character.Worn[EquipListResponsePacket.EquipParts.Head] = rowan.OnServer.Bag.Free(kiln.itemNo)[0].Uid;
        Assert.Equal(GAMEAPIRESULT_FAIL, Enter(rowan, HandMeDownCup));
    }

    [Fact]
    public void WherePowerCountsTheStrongestGoOnAndAllStayTogether()
    {
        running.Now = new(2027, 1, 19, 19, 0, 0, TimeSpan.Zero);
        cup = TallMastCup;
        EnterAll();
        Join(suli);
        Assert.Equal(GAMEAPIRESULT_INVAILD_STATE, suli.Peer.Ask<OPvPSecessionResponse>(new OPvPSecessionRequest("Rowan", cup)).result);
        Assert.False(Server.Get<TournamentStages>().MayFight(rowan.OnServer.Character, Server.Tables.officialPvData.Find(cup)!));
        var powers = Array.ConvertAll([rowan, suli, bram], fighter => fighter.OnServer.Status.inspection);
        Assert.Equal([("Rowan", powers[0] + powers[1]), ("Bram", powers[2])],
            Server.Get<TournamentStages>().Ranking(cup, isFinal: false).infoS!.Select(place => (place.name, place.pvp_point)));
    }

    void EnterAll() => Assert.All([rowan, suli, bram], fighter => Assert.Equal(GAMEAPIRESULT_OK, Enter(fighter)));

    void Join(Fighter newcomer)
    {
        if (!Server.Get<Tournaments>().TeamOf(rowan.OnServer.Character, cup)!.IsRecruiting)
            rowan.Peer.Ask<OffisialPvPRecuitFlgOnOffResponse>(new OfficialPvPRecruitOnOffRequestPacket(cup));
        Apply(newcomer);
        Assert.Equal(GAMEAPIRESULT_OK, Decide(rowan, newcomer, 1));
    }

    ServerApiResult Apply(Fighter applicant, Fighter? to = null) => applicant.Peer.Ask<OPvPAppResponse>(
        new OPvPAppRequest(Server.Get<Tournaments>().TeamOf((to ?? rowan).OnServer.Character, cup)!.Id, cup)).result;

    IEnumerable<int> Applicants() =>
        rowan.Peer.Ask<OPvPappListResponse>(new OPvPGetAppListRequest(cup)).infoS!.Select(applicant => applicant.char_no);

    ServerApiResult Enter(Fighter fighter, int? other = null) =>
        fighter.Peer.Ask<OffisialPvPMakeTeamResponse>(new OfficialPvPTeamEntryRequestPacket("Somebody else", other ?? cup)).result;

    ServerApiResult Decide(Fighter leader, Fighter applicant, int answer) =>
        leader.Peer.Ask<OPvPAppResSendResponse>(new OPvPAnsAppResultSendRequest(applicant.OnServer.Character.No, answer, cup)).result;

    (string?, int) Read(Fighter applicant)
    {
        var answer = applicant.Peer.Ask<OPvPRecAppResponse>(new OfficialPvPRecAppAnsRequest(cup)).info;
        return (answer.charName is { Length: > 0 } name ? name : null, answer.rec);
    }

    string[] Members(Fighter member) =>
        [.. member.Peer.Ask<OPvPTeamMemberInfoResponse>(new OPvPTeamMemberRequest(cup, -1)).infoS!.Select(player => player.charName!)];

    Fighter Come(string name)
    {
        var fighter = new Fighter(running, name);
        fighter.OnServer.Character.Level = 30;
        return fighter;
    }
}
