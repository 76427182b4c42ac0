using static ServerApiResult;

namespace LocalServer;

/// <summary>Teams fight in a tournament, from the first duel to the final.</summary>
public sealed class TournamentStageTests : ServerTest
{
    /// <summary>ID of the tournament for single players that begins on Monday, 4 January 2027.</summary>
    const int Cup = 45;

    const int Monday = 4, Friday = 8, Sunday = 10;
    const int Pouch = 6036001, Crown = 6029001;

    readonly List<Fighter> _fighters = [];

    public TournamentStageTests() : base(isGame: true) => SetClock(Monday, hour: 19);

    BracketRoom[] BracketRooms => [.. Server.Get<Rooms>().Open.OfType<BracketRoom>().Where(room => !room.IsOver)];

    [Fact]
    public void TournamentDuelMatchesTwoPlayersAndAwardsPoints()
    {
        var rowan = Enter("Rowan");
        var suli = Enter("Suli");
        var room = Make(rowan)!;
        var listed = suli.Peer.Ask<PvpListRoomResponsePacket>(new PvpListRequest { serch_mode = PvpRoomMode.Officialpvp, tournamentNo = Cup, is_inspection = true }).infoS!.Single();
        Assert.Equal((2, 180, 60, Cup), (listed.team_amount, listed.duration_sec, listed.waitTime_sec, listed.mission_no));
        Fight(room, rowan, suli);
        // The winner gets four points: one for defeating the opponent, one for taking part and two for the victory. The loser gets one for
        // taking part.
        Assert.Equal([(4, 1), (1, 0)], Ranking(isFinal: false).Select(team => (team.killdeath_point, team.pvp_point)));
        Assert.Equal([(rowan.OnServer.Character.No, 1)], suli.Peer.Slate(ranking: 2733));
        Assert.Equal(19, rowan.Peer.Ask<OPvPGetAffTableResponse>(new OPvPGetAffTableRequest(Cup)).possTimes);
    }

    [Fact]
    public void TournamentDuelsAgainstSameOpponentCountThreeTimesPerDay()
    {
        var rowan = Enter("Rowan");
        var suli = Enter("Suli");
        // Fights in the league do not count towards the tournament's limit of three fights a day against the same opponent.
        for (var i = 0; i < 3; i++)
            Server.Get<Leagues>().Settle(rowan.OnServer.Character, suli.OnServer.Character, score: 1, stake: 20);
        for (var i = 0; i < 3; i++)
            Fight(Make(rowan)!, rowan, suli);
        var room = Make(rowan)!;
        Reserve(suli, room);
        _fighters.ForEach(fighter => fighter.Go(room));
        rowan.Peer.Wait<CommandPacket>(news => news.all_args == "notify_cup_friendly");
        Assert.True(room.IsWaiting);
        Pass(12);
        Wounds.Strike(rowan.OnServer, suli.OnServer, suli.OnServer.MaxHp);
        Pass(190);
        Assert.Equal([(12, 3, 3), (3, 3, 0)], Server.Get<Tournaments>().TeamsIn(Cup).Select(team => (team.Points, team.Battles, team.Wins)));
    }

    [Fact]
    public void FleeingFromTournamentDuelGivesNoPoints()
    {
        var rowan = Enter("Rowan");
        var suli = Enter("Suli");
        var room = Make(rowan)!;
        Reserve(suli, room);
        _fighters.ForEach(fighter => fighter.Go(room));
        Pass(12);
        Assert.True(room.IsPlaying);
        Wounds.Strike(suli.OnServer, rowan.OnServer, rowan.OnServer.MaxHp);
        suli.Go(Fighter.Field);
        Pass(1);
        Assert.Equal([3, 0], Server.Get<Tournaments>().TeamsIn(Cup).Select(team => team.Points));
        Assert.Equal([3, 0], room.Teams.Select(team => team.score));
    }

    // Both players were told that there is no open room, and both ask to create one. They must get the same room.
    [Fact]
    public void PlayersOpeningTournamentDuelAtSameTimeMeetInOneRoom()
    {
        var room = Make(Enter("Rowan"));
        Assert.NotNull(room);
        Assert.Same(room, Make(Enter("Suli")));
        Assert.NotSame(room, Make(Enter("Linden")));
    }

    [Fact]
    public void PlayerSearchingForTournamentOpponentIsNotCalledToArena()
    {
        var rowan = Enter("Rowan");
        Make(rowan);
        running.Pass(30, []);
        Assert.Null(rowan.Peer.Take<CommandPacket>(news => news.all_args.StartsWith("notify_place_awaits")));
    }

    // When a player who is searching for an opponent goes through a portal or loses the connection, the client closes the search window.
    // The server has to end the search, too.
    [Fact]
    public void LeavingMapOrDisconnectingEndsTournamentSearch()
    {
        var rowan = Enter("Rowan");
        var suli = Enter("Suli");
        var left = Make(rowan)!;
        rowan.Go(10001);
        Pass(1);
        Assert.True(left.IsOver);
        var lost = Make(rowan)!;
        rowan.Peer.Dispose();
        Assert.Equal(GAMEAPIRESULT_OK, Reserve(suli, lost));
        running.Wait(() => lost.Has(Server.Characters.Find("Rowan")!) ? null : lost, "the free place");

        suli.Peer.Send(new CommandRequestPacket("mapchange", 2_100_000_000 + lost.Copy.No));
        suli.Peer.Wait<MobfieldChangeResponsePacket>();
        running.Run(20);
        Assert.True(lost.Has(Server.Characters.Find("Suli")!));
    }

    [Fact]
    public void TournamentDuelDetailsGiveWholeDurationAndTimeSinceStart()
    {
        var rowan = Enter("Rowan");
        var suli = Enter("Suli");
        var room = Make(rowan)!;
        Begin(room, rowan, suli);
        Pass(20);
        var detail = suli.Peer.Ask<PvpRoomDetailResponsePacket>(new PvpRoomDetailRequest(0)).info!.Value;
        Assert.Equal((180, true), (detail.duration_sec, detail.waitTime_sec is >= -22 and <= -20));
        Assert.Equal(GAMEAPIRESULT_BAD_TIMING, Reserve(Enter("Linden"), room));
    }

    [Fact]
    public void OnlyRegisteredPlayersFightTournamentDuelsInEvening()
    {
        var rowan = Come("Rowan");
        var suli = Enter("Suli");
        Assert.Null(Make(rowan));
        SetClock(Monday + 1, hour: 17);
        Assert.Null(Make(suli));
        SetClock(Monday + 1, hour: 18);
        var room = Make(suli)!;
        Assert.Equal(GAMEAPIRESULT_INVAILD_STATE, Reserve(rowan, room));
        // Spectators do not belong to a team.
        rowan.Go(room);
        Assert.Equal(GameConstants.TeamType.Empty, rowan.OnServer.Side);
    }

    [Fact]
    public void TournamentBracketPairsBestWithWorstAndAddsByes()
    {
        var teams = Teams(5);
        SetClock(Friday, hour: 0);
        var battles = _fighters[0].Peer.Ask<TournamentFullListResponse>(new TournamentFullListRequest(Cup)).battleInfoS!;
        Assert.Equal([(1, 0, 0), (2, 1, 0), (3, 2, 3), (4, 1, 0), (5, 4, 5), (6, 2, 0), (7, 3, 0)],
            battles.Select(battle => (battle.combination_no, PlaceOf(battle.team1), PlaceOf(battle.team2))));
        Assert.Equal("2: 2 3 0 0", Next(2));
        // The best team's next opponent is not known yet.
        Assert.Equal("2: 1 0 4 5", Next(1));
        Assert.Equal("1: 4 5 0 0", Next(5));

        int PlaceOf(int team) => teams.FindIndex(other => other.Id == team) + 1;

        string Next(int place)
        {
            var next = _fighters[0].Peer.Ask<OTPvPGetNextBattleInfoResponse>(new OTPvPGetNextBattleInfoRequest(Cup, teams[place - 1].Id));
            return $"{next.info.round_no}: {string.Join(' ', next.teamNos.Select(PlaceOf))}";
        }
    }

    [Fact]
    public void TournamentVictoryWithoutOpponentGivesNoRankPrize()
    {
        var teams = Teams(2);
        SetClock(Sunday, hour: 21);
        var room = BracketRooms.Single();
        Assert.Equal(GAMEAPIRESULT_OK, Reserve(_fighters[1], room));
        _fighters[1].Go(room);
        Pass(600);
        running.Pass(20, []);
        _fighters[1].Peer.Wait<CommandPacket>(news => news.all_args == $"notify_cup_unopposed {Cup} Rowan");
        Assert.Equal([teams[1].Id, teams[0].Id], Ranking(isFinal: true).Select(team => team.character_no));
        // A player without an opponent gets no prize for the rank, only the prize for many duels.
        Assert.Equal([(Pouch, 1)], PrizesOf(_fighters[1]));
    }

    [Fact]
    public void FinalistsAreNotifiedOfMatchTimeAndWaitingOpponent()
    {
        Teams(2);
        SetClock(Friday, hour: 12);
        var final = new DateTimeOffset(2027, 1, Sunday, 21, 0, 0, TimeSpan.Zero).ToUnixTimeSeconds();
        SignInAnew($"notify_cup_next {Cup} {final}");
        SetClock(Sunday, hour: 21);
        var awaited = $"notify_cup_awaits {Cup} {final + 600}";
        _fighters[1].Peer.Wait<CommandPacket>(news => news.all_args == $"{awaited} Rowan");
        SignInAnew($"{awaited} Suli");

        void SignInAnew(string told)
        {
            using var peer = Peer.SignedIn(running, _fighters[0].Peer.Account);
            peer.Enter(channel: 1);
            peer.Send(new CommandRequestPacket("GetSrvTime"));
            peer.Wait<CommandPacket>(news => news.all_args == told);
        }
    }

    [Fact]
    public void EightTeamTournamentFinishesDespiteServerCrash()
    {
        var teams = Teams(8);
        SetClock(Friday, hour: 20);
        Assert.Equal(4, BracketRooms.Length);
        // The team with the lowest rank defeats the team with the highest rank.
        Fight(RoomOf(teams[7]), _fighters[7], _fighters[0]);
        _fighters.ForEach(fighter => fighter.Dispose());
        _fighters.Clear();
        running.Kill();
        SetClock(Friday, hour: 20, minute: 8);
        Assert.Equal(3, BracketRooms.Length);
        // Nobody enters the other rooms, so the higher-ranked team wins there.
        Pass(130);
        SetClock(Sunday, hour: 19);
        Assert.Equal(2, BracketRooms.Length);
        Pass(620);
        SetClock(Sunday, hour: 21);
        Pass(620);
        Assert.Equal([teams[1].Id, teams[3].Id], Ranking(isFinal: true).Take(2).Select(team => team.character_no));
        SetClock(Sunday, hour: 12, months: 5);
        Assert.Empty(Server.Get<Tournaments>().Known);
    }

    [Fact]
    public void CharacterDeletedAfterTournamentDrawKeepsNameInListButLoses()
    {
        Teams(4);
        SetClock(Friday, hour: 0);
        var gone = _fighters[3].OnServer.Character;
        Server.Get<Tournaments>().Leave(gone);
        Assert.Contains(gone.Name, _fighters[0].Peer.Ask<TournamentFullListResponse>(new TournamentFullListRequest(Cup)).teamInfoS!.Select(team => team.team_name));
        SetClock(Sunday, hour: 19);
        Assert.Single(BracketRooms);
    }

    // Players whose character is deleted in the middle of a battle lose the battle, even if they were ahead.
    [Fact]
    public void DeletingCharacterDuringTournamentMatchCountsAsDefeat()
    {
        var teams = Teams(3);
        SetClock(Sunday, hour: 19);
        Begin(RoomOf(teams[1]), _fighters[1], _fighters[2]);
        Wounds.Strike(_fighters[1].OnServer, _fighters[2].OnServer, _fighters[2].OnServer.MaxHp);
        Server.Get<Tournaments>().Leave(_fighters[1].OnServer.Character);
        Pass(190);
        SetClock(Sunday, hour: 21);
        Assert.Equal([teams[0].Id, teams[2].Id], BracketRooms.Single().Teams.Select(side => side.guild_no));
    }

    [Fact]
    public void WrongSystemClockDoesNotDecideTournament()
    {
        var teams = Teams(3);
        SetClock(Sunday, hour: 20, months: 7);
        SetClock(Monday, hour: 20);
        SetClock(Sunday, hour: 19);
        Fight(RoomOf(teams[2]), _fighters[2], _fighters[1]);
        // No battle could take place while the server was stopped, so the tournament is decided only on the second day after the planned
        // end.
        SetClock(Sunday + 1, hour: 20);
        Assert.Empty(PrizesOf(_fighters[2]));
        SetClock(Sunday + 2, hour: 20);
        Assert.NotEmpty(PrizesOf(_fighters[2]));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TournamentWinnerGetsPrizesOnlyOnce(bool isLineLost)
    {
        var teams = Teams(3);
        SetClock(Sunday, hour: 19);
        Fight(RoomOf(teams[2]), _fighters[2], _fighters[1]);
        SetClock(Sunday, hour: 21);
        if (isLineLost)
        {
            var room = RoomOf(teams[2]);
            Begin(room, _fighters[2], _fighters[0]);
            room.Leave(_fighters[0].OnServer.Character);
        }
        else
            Fight(RoomOf(teams[2]), _fighters[2], _fighters[0]);
        running.Restart();
        // The prizes are paid only once, even if the clock is temporarily set back.
        foreach (var day in (int[])[Sunday, Monday, Sunday + 1, Sunday + 2])
            SetClock(day, hour: 22);
        Assert.Equal(teams[2].Id, Ranking(isFinal: true)[0].character_no);
        Assert.Equal([(Crown, 1), (Pouch, 11)], PrizesOf(_fighters[2]));
        Assert.Equal([(Pouch, 7)], PrizesOf(_fighters[0]));
        // The lowest rank gets no prize, but this player gets the prize for many duels.
        Assert.Equal([(Pouch, 1)], PrizesOf(_fighters[1]));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void FinalistWhoIsGoneHasFewerPointsThanWinner(bool isLineLost)
    {
        var teams = Teams(2);
        SetClock(Sunday, hour: 21);
        var room = RoomOf(teams[0]);
        var (rowan, suli) = (_fighters[0], _fighters[1]);
        Begin(room, rowan, suli);
        for (var fall = 0; fall < 3; fall++)
        {
            Wounds.Strike(rowan.OnServer, suli.OnServer, suli.OnServer.MaxHp);
            Pass(6);
        }
        _fighters.Remove(rowan);
        rowan.LeaveRoom(isLineLost);
        Pass(70);
        Assert.True(room.IsOver);
        Assert.Equal([1, 3], room.Teams.Select(team => team.score));
        Assert.Equal([(teams[1].Id, 3), (teams[0].Id, 1)], Ranking(isFinal: true).Select(team => (team.character_no, team.pvp_point)));
    }

    [Fact]
    public void AnyMemberFightsForRegisteredGuildInTournament()
    {
        const int guildCup = 48;
        SetClock(Monday + 21, hour: 19);
        Guild[] guilds = [.. ((string[])["Kites", "Looms"]).Select(name =>
        {
            var master = Come($"{name}a");
            master.OnServer.Character.Money = 10_000_000;
            Assert.Equal(GAMEAPIRESULT_OK, Server.Get<Guilds>().Found(master.OnServer, name));
            var guild = Server.Get<Guilds>().Of(master.OnServer.Character)!;
            guild.Level = 2;
            Assert.Equal(GAMEAPIRESULT_OK, master.Peer.Ask<OffisialPvPMakeTeamResponse>(new OGvGMakeRequest(guildCup)).result);
            return guild;
        })];
        var member = Come("Rowan");
        Assert.Null(Make(member, guildCup));
        guilds[0].Members.Add(new() { No = member.OnServer.Character.No });

        // A guild that has only one battle left can search for opponents in only one room at a time.
        var team = Server.Get<Tournaments>().TeamOf(member.OnServer.Character, guildCup)!;
        var room = Make(_fighters[0], guildCup)!;
        var other = new QualifyingRoom(Server, Server.Tables.officialPvData.Find(guildCup)!, Server.Tables.officialPvRuleData.Find(2904)!, _fighters[1].OnServer.Character);
        team.Battles = 19;
        Assert.Equal(GAMEAPIRESULT_INVAILD_STATE, Reserve(member, other));
        team.Battles = 18;
        Assert.Equal(GAMEAPIRESULT_OK, Reserve(member, other));
        room.Stop();
        other.Stop();
        Pass(10);

        Fight(Make(member, guildCup)!, member, _fighters[1]);
        Assert.Equal([(guilds[0].Id, 4), (guilds[1].Id, 1)], Server.Get<TournamentStages>().Ranking(guildCup, isFinal: false).infoS!.Select(team => (team.character_no, team.pvp_point)));
    }

    [Fact]
    public void TeamTournamentScoresEachDefeatedPlayer()
    {
        var (_, all, teams) = BeginForThree();
        Assert.Equal((true, false), (all[0].OnServer.IsFriendOf(all[2].OnServer), all[0].OnServer.IsFriendOf(all[3].OnServer)));
        foreach (var (striker, fallen) in new[] { (0, 3), (1, 4), (2, 5), (5, 0) })
            Wounds.Strike(all[striker].OnServer, all[fallen].OnServer, all[fallen].OnServer.MaxHp);
        Pass(190);
        // The first team gets six points: three for defeated players, one for taking part and two for the victory. The second team gets one
        // for a defeated player and one for taking part.
        Assert.Equal([6, 2], teams.Select(team => team.Points));
        Assert.Equal([1, 1], teams.Select(team => team.Battles));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TeamKeepsTournamentPointsOfFighterWhoHasLeft(bool isLineLost)
    {
        var (room, all, teams) = BeginForThree();
        foreach (var (striker, fallen) in new[] { (0, 3), (0, 4), (0, 5), (5, 1) })
            Wounds.Strike(all[striker].OnServer, all[fallen].OnServer, all[fallen].OnServer.MaxHp);
        _fighters.Remove(all[0]);
        all[0].LeaveRoom(isLineLost);
        Pass(70);
        Assert.False(room.Has(Server.Characters.Find("Rowan")!));
        Pass(120);
        Assert.Equal([(6, 1), (2, 0)], teams.Select(team => (team.Points, team.Wins)));
        Assert.Equal([6, 2], room.Teams.Select(team => team.score));
    }

    [Fact]
    public void CharacterDeletedDuringTournamentBattleIsNotRanked()
    {
        var (_, all, _) = BeginForThree();
        Wounds.Strike(all[0].OnServer, all[3].OnServer, all[3].OnServer.MaxHp);
        var rowan = all[0].OnServer.Character.No;
        _fighters.Remove(all[0]);
        all[0].Peer.Dispose();
        Pass(12);
        using (var peer = Peer.SignedIn(running, all[0].Peer.Account))
            Assert.Equal(PacketResult.PACKET_RES_OK, peer.Ask<CharaDelResponse>(new CharaDelRequest(rowan)).result);
        Pass(180);
        Assert.Equal(all[1..3].Select(fighter => (fighter.OnServer.Character.No, 1L)), all[1].Peer.Slate(ranking: 2733));
    }

    // Only one player of each team enters.
    [Fact]
    public void FinalStartsWhenBothSidesArePresentDespiteDisconnection()
    {
        const int cupForThree = 51;
        SetClock(day: 15, hour: 19, months: 1);
        Fighter[] both = [Come("Rowan"), Come("Suli")];
        foreach (var fighter in both)
            Assert.Equal(GAMEAPIRESULT_OK, fighter.Peer.Ask<OffisialPvPMakeTeamResponse>(new OfficialPvPTeamEntryRequestPacket("", cupForThree)).result);
        SetClock(day: 21, hour: 21, months: 1);
        var room = BracketRooms.Single();
        Reserve(both[0], room);
        both[0].Go(room);
        both[0].Peer.Dispose();
        running.Wait(() => room.Players.Any() ? null : room, "the lost line");
        Reserve(both[1], room);
        both[1].Go(room);
        both[0].Return();
        Pass(62);
        Assert.True(room.IsPlaying);
    }

    // Begins a battle between two teams of three players.
    (Room room, Fighter[] all, TournamentTeam[] teams) BeginForThree()
    {
        const int cupForThree = 51;
        SetClock(day: 15, hour: 19, months: 1);
        Fighter[] all = [.. ((string[])["Rowan", "Suli", "Linden", "Bram", "Mirel", "Ilka"]).Select(Come)];
        TournamentTeam[] teams = [.. all.Chunk(3).Select(members =>
        {
            Assert.Equal(GAMEAPIRESULT_OK, members[0].Peer.Ask<OffisialPvPMakeTeamResponse>(new OfficialPvPTeamEntryRequestPacket("", cupForThree)).result);
            var team = Server.Get<Tournaments>().TeamOf(members[0].OnServer.Character, cupForThree)!;
            team.Members.AddRange(members[1..].Select(member => member.OnServer.Character.No));
            return team;
        })];
        var room = Make(all[0], cupForThree)!;
        Begin(room, all);
        return (room, all, teams);
    }

    Fighter Come(string name)
    {
        var fighter = new Fighter(running, name);
        fighter.OnServer.Character.Level = 30;
        _fighters.Add(fighter);
        return fighter;
    }

    Fighter Enter(string name)
    {
        var fighter = Come(name);
        Assert.Equal(GAMEAPIRESULT_OK, fighter.Peer.Ask<OffisialPvPMakeTeamResponse>(new OfficialPvPTeamEntryRequestPacket(name, Cup)).result);
        return fighter;
    }

    // Creates teams. The first team has won the most duels, the last team the fewest.
    List<TournamentTeam> Teams(int count)
    {
        string[] names = ["Rowan", "Suli", "Linden", "Bram", "Mirel", "Ilka", "Torvan", "Tam"];
        var teams = names.Take(count).Select(name => Server.Get<Tournaments>().TeamOf(Enter(name).OnServer.Character, Cup)!).ToList();
        foreach (var (at, team) in teams.Index())
        {
            team.Points = 50 - at;
            team.Battles = 20;
            Server.Get<Tournaments>().Save(team);
        }
        return teams;
    }

    Room? Make(Fighter maker, int cup = Cup)
    {
        var result = maker.Peer.Ask<PvpMakeRoomResponsePacket>(new PvpMakeRoomRequest { mode = PvpRoomMode.Officialpvp, mission_no = cup }).result;
        return result == GAMEAPIRESULT_OK ? Server.Get<Rooms>().Of(maker.OnServer.Character) : null;
    }

    BracketRoom RoomOf(TournamentTeam team) => BracketRooms.Single(room => room.Teams.Any(side => side.guild_no == team.Id));

    static ServerApiResult Reserve(Fighter fighter, Room room) => fighter.Peer.Ask<PvpReserveResponsePacket>(new PvpReserveRequest(room.Copy.No)).result;

    void Begin(Room room, params Fighter[] both)
    {
        foreach (var fighter in both)
        {
            Assert.Equal(GAMEAPIRESULT_OK, Reserve(fighter, room));
            fighter.Go(room);
        }
        // A full room starts at once. Any other room waits a minute for more players.
        Pass(room.IsFull ? 12 : 62);
        Assert.True(room.IsPlaying);
    }

    void Fight(Room room, Fighter winner, Fighter loser)
    {
        Begin(room, winner, loser);
        Wounds.Strike(winner.OnServer, loser.OnServer, loser.OnServer.MaxHp);
        Pass(190);
        Assert.True(room.IsOver);
        foreach (var fighter in (Fighter[])[winner, loser])
        {
            Travel.SendBack(fighter.OnServer);
            fighter.Arrive();
        }
    }

    PvpTotalRanking[] Ranking(bool isFinal) => Server.Get<TournamentStages>().Ranking(Cup, isFinal).infoS!;

    (int item, int count)[] PrizesOf(Fighter fighter)
    {
        using var peer = Peer.SignedIn(running, fighter.Peer.Account);
        peer.Enter(channel: 1);
        return [.. peer.Ask<MailLoadResponse>(new MailLoadRequest(MailGroup.GmPerson)).infoS!.Where(letter => letter.appended_item_no is Crown or Pouch)
            .Select(letter => (letter.appended_item_no, letter.appended_item_count)).Order()];
    }

    void SetClock(int day, int hour, int minute = 0, int months = 0)
    {
        running.Now = new(2027, 1 + months, day, hour, minute, 0, TimeSpan.Zero);
        running.Run(seconds: 10);
        _fighters.ForEach(fighter => fighter.Peer.Renew());
    }

    void Pass(int seconds) => running.Pass(seconds, _fighters);
}
