using static LeagueUtilBase;
using static PvpNotifyType;

namespace LocalServer;

/// <summary>The league finds opponents for players, lets them fight and counts their points.</summary>
public sealed class LeagueTests() : ServerTest(isGame: true)
{
    const int Price = 5, FourWinds = 2501, Coat = 6025001;

    readonly List<Fighter> _fighters = [];

    [Fact]
    public void LeagueWinnerGainsAsManyPointsAsLoserLoses()
    {
        var rowan = Come("Rowan");
        var suli = Come("Suli");
        var room = Meet(rowan, suli);
        Assert.Equal(PvpNotifyType_CountDownStart, rowan.Peer.Wait<PvpNotifyResponsePacket>().type);
        rowan.OnServer.SetSp(0);
        Assert.Equal(ServerApiResult.GAMEAPIRESULT_OK, rowan.Peer.Ask<PvpForceStartResponsePacket>(new PvpForceStartRequest(0)).result);
        Assert.Equal(rowan.OnServer.Status.inMaxSP, rowan.OnServer.Sp);
        Wounds.Strike(rowan.OnServer, suli.OnServer, suli.OnServer.MaxHp);
        var result = rowan.Peer.Ask<PvpRoomDetailResponsePacket>(new PvpRoomDetailRequest(0)).info!.Value;
        Assert.Equal((true, rowan.OnServer.Side), (result.finished, result.teamInfoS![result.winTeamIndex].team_type));
        Assert.Equal([(20, 1020, 1), (-20, 980, 2)], room.Results.Select(player => (player.leagueExtention.getTotalLP, Status(player.character_no).rank_point, Status(player.character_no).total_ranking_rank)));
        Assert.Equal(100 - Price, AdventurePoints.Of(suli.OnServer.Character, Server).points);
        // A player with few points gets more for defeating a player with many points than the other way round.
        Assert.Equal(22, Server.Get<Leagues>().Settle(suli.OnServer.Character, rowan.OnServer.Character, score: 1, stake: 40));
    }

    [Fact]
    public void LeagueOpponentsSeeEachOthersSkillsBeforeFight()
    {
        const int skill = 11, tea = 12;
        var rowan = Come("Rowan");
        var suli = Come("Suli");
        Assert.NotEqual(ServerApiResult.GAMEAPIRESULT_OK, Register(rowan));
        Meet(rowan, suli);
        Assert.Equal(ServerApiResult.GAMEAPIRESULT_OK, Register(rowan));
        var seen = Assert.Single(suli.Peer.Wait<SkillShortcutAllListResponsePacket>().shortcutArray!);
        Assert.Equal((rowan.OnServer.Character.No, skill), (seen.characterNo, seen.skillNo));
        // A changed client could flood the others until they lose the connection.
        Assert.NotEqual(ServerApiResult.GAMEAPIRESULT_OK, Register(rowan));

        ServerApiResult Register(Fighter fighter) => fighter.Peer.Ask<SkillShortcutRegistResponsePacket>(new SkillShortcutRegistRequestPacket
        {
            shortcutArray = [new() { type = ShortcutKind.Skill, skillNo = skill }, new() { type = ShortcutKind.Item, skillNo = tea }],
        }).result;
    }

    [Fact]
    public void LeavingLeagueFightBeforeStartCountsAsDefeat()
    {
        var rowan = Come("Rowan");
        var suli = Come("Suli");
        Meet(rowan, suli);
        Travel.SendBack(suli.OnServer);
        Pass(1);
        Assert.True(rowan.Peer.Ask<PvpRoomDetailResponsePacket>(new PvpRoomDetailRequest(0)).info!.Value.league_leaving_game_set);
        Pass(6);
        Assert.Equal((1020, 980), (rowan.OnServer.Character.League.Points, Server.Characters.All().Single(character => character.Name == "Suli").League.Points));
    }

    [Fact]
    public void EnteringLeagueFightGivesUpSeatInRunningDungeon()
    {
        var rowan = Come("Rowan");
        var suli = Come("Suli");
        var character = suli.OnServer.Character;
        var hunt = new Room(Server, PvpRoomMode.Challenge, new() { Field = 30333, Places = 4, Wait = 100, Duration = 900, Maker = character });
        Server.Get<Rooms>().Place(character, hunt);
        Assert.Equal(ServerApiResult.GAMEAPIRESULT_INVAILD_STATE, Enter(suli).result);
        hunt.Start();
        Assert.Equal(ServerApiResult.GAMEAPIRESULT_OK, Enter(suli).result);
        Assert.True(hunt.Has(character));
        Enter(rowan);
        Pass(4);
        Assert.IsType<LeagueDuel>(Server.Get<Rooms>().Of(character));
        Assert.False(hunt.Has(character));
        Assert.NotNull(suli.Peer.Take<CommandPacket>(news => news.all_args.StartsWith("notify_place_given_up")));
    }

    [Fact]
    public void LeagueResultIsSavedOnceAfterFullDiskHasSpaceAgain()
    {
        var rowan = Come("Rowan");
        var suli = Come("Suli");
        var duel = Meet(rowan, suli);
        duel.Start();
        Wounds.Strike(rowan.OnServer, suli.OnServer, 1);
        running.FillDisk(true);
        Pass(duel.Duration + 1);
        Assert.Equal((false, 1000), (duel.IsOver, suli.OnServer.Character.League.Points));
        running.FillDisk(false);
        Pass(3);
        Assert.Equal((true, 980, true), (duel.IsOver, suli.OnServer.Character.League.Points, AdventurePoints.Of(suli.OnServer.Character, Server).points < 100));
    }

    [Fact]
    public void ReservingSeatElsewhereDoesNotPreventLeagueDefeat()
    {
        var rowan = Come("Rowan");
        var suli = Come("Suli");
        var duel = Meet(rowan, suli);
        duel.Start();
        var hunt = new Room(Server, PvpRoomMode.Challenge, new() { Field = 30333, Places = 4, Wait = 100, Duration = 900, Maker = Come("Bram").OnServer.Character });
        Assert.Equal(ServerApiResult.GAMEAPIRESULT_OK, suli.Peer.Ask<PvpReserveResponsePacket>(new PvpReserveRequest(hunt.Copy.No)).result);
        Wounds.Strike(rowan.OnServer, suli.OnServer, suli.OnServer.MaxHp);
        Assert.Equal((true, 1020, 980), (duel.IsOver, rowan.OnServer.Character.League.Points, suli.OnServer.Character.League.Points));
    }

    [Fact]
    public void LeavingLeagueFightForDungeonChargesEntryCostOfEachOnce()
    {
        var rowan = Come("Rowan");
        var suli = Come("Suli");
        Meet(rowan, suli).Start();
        var hunt = new Room(Server, PvpRoomMode.Challenge, new() { Field = 30333, Places = 4, Wait = 100, Duration = 900, Price = new(Dp: 10) });
        suli.Peer.Ask<PvpReserveResponsePacket>(new PvpReserveRequest(hunt.Copy.No));
        suli.Go(hunt);
        hunt.Start();
        Pass(10);
        suli.Go(Fighter.Field);
        suli.Go(hunt);
        Assert.Equal(100 - Price - 10, AdventurePoints.Of(suli.OnServer.Character, Server).points);
    }

    [Fact]
    public void LeaguePlayerMayLeaveAndWinsIfOpponentDisconnected()
    {
        var rowan = Come("Rowan");
        var suli = Come("Suli");
        var (left, lost) = (rowan.OnServer.Character, suli.OnServer.Character);
        Meet(rowan, suli).Start();
        _fighters.Remove(suli);
        suli.Peer.Dispose();
        Pass(10);
        Assert.Equal(["notify_league_opponent_lost", "Suli"], rowan.Peer.Wait<CommandPacket>(news => news.command == "syschatlog").Arguments);
        Travel.SendBack(rowan.OnServer);
        Pass(1);
        Assert.Equal((1020, 980), (left.League.Points, lost.League.Points));
        using var second = Peer.SignedIn(running, suli.Peer.Account);
        second.Enter(channel: 1);
        second.Send(new CommandRequestPacket("GetSrvTime"));
        Assert.Equal(["notify_league_result", "-1", "Rowan", "-20", "980"], second.Wait<CommandPacket>(news => news.command == "syschatlog").Arguments);
    }

    [Theory]
    [InlineData(true, 1020, 980)]
    [InlineData(false, 980, 1020)]
    public void DisconnectedPlayerInLeadWinsLeagueFightOnlyAfterReconnecting(bool comesBack, int first, int second)
    {
        var rowan = Come("Rowan");
        var suli = Come("Suli");
        var duel = Meet(rowan, suli);
        var characters = _fighters.Select(fighter => fighter.OnServer.Character).ToArray();
        duel.Start();
        Wounds.Strike(rowan.OnServer, suli.OnServer, 1);
        Pass(duel.Duration - 6);
        _fighters.Remove(rowan);
        rowan.Peer.Dispose();
        Pass(14);
        Assert.True(duel.IsPlaying);
        suli.Peer.Wait<CommandPacket>(news => news.all_args == "notify_fighter_awaited Rowan");
        if (comesBack)
            rowan.Return();
        Pass(comesBack ? 1 : 50);
        Assert.Equal([first, second], characters.Select(character => character.League.Points));
        Assert.Null(suli.Peer.Take<CommandPacket>(news => news.all_args == "notify_fighter_awaited Rowan"));
        if (comesBack)
            Assert.All(["notify_fighter_await_end Rowan", "notify_league_opponent_back Rowan"],
                text => Assert.NotNull(suli.Peer.Take<CommandPacket>(news => news.all_args == text)));
    }

    [Fact]
    public void WhoeverIsAwayForLongerLosesLeagueFight()
    {
        var rowan = Come("Rowan");
        var suli = Come("Suli");
        var characters = _fighters.Select(fighter => fighter.OnServer.Character).ToArray();
        Meet(rowan, suli);
        _fighters.Clear();
        suli.Peer.Dispose();
        Pass(2);
        rowan.Peer.Dispose();
        Pass(75);
        Assert.Equal([1020, 980], characters.Select(character => character.League.Points));
    }

    // The opponent's client no longer sends anything, but its connection still exists.
    [Fact]
    public void LeagueOpponentIsReportedLostAfterTenSecondsOfSilence()
    {
        var rowan = Come("Rowan");
        var suli = Come("Suli");
        Meet(rowan, suli).Start();
        _fighters.ForEach(fighter => fighter.Hear());
        _fighters.Clear();
        Assert.Null(NewsAfter(9));
        Assert.Equal("notify_league_opponent_lost Suli", NewsAfter(3));
        Travel.SendBack(rowan.OnServer);
        Pass(1);
        Assert.Equal(980, suli.OnServer.Character.League.Points);

        string? NewsAfter(int seconds)
        {
            Pass(seconds);
            rowan.Peer.Ask("GetSrvTime");
            return rowan.Peer.Take<CommandPacket>(news => news.command == "syschatlog")?.all_args;
        }
    }

    // Nobody can hit a player who is not there. After some damage, somebody could log out and in again by turns, or connect again with a changed
    // client that never finishes loading.
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void NobodyWinsLeagueFightByBeingAway(bool arrives)
    {
        var rowan = Come("Rowan");
        var suli = Come("Suli");
        var room = Meet(rowan, suli);
        room.Start();
        var victim = rowan.OnServer.Character;
        Wounds.Strike(suli.OnServer, rowan.OnServer, 1);
        _fighters.Remove(suli);
        for (var i = 0; i < 60 && room.IsPlaying; i++)
        {
            if (arrives)
            {
                suli.Return();
                Pass(2);
                suli.Peer.Send(new MobfieldOutRequest());
            }
            else
                suli.Peer.Ask<MobfieldInResponse>(new MobfieldInRequest(true, false, 1, 0, 0));
            rowan.Hear();
            Pass(4);
        }
        Assert.Equal((false, 1020), (room.IsPlaying, victim.League.Points));
        using var back = Peer.SignedIn(running, suli.Peer.Account);
        back.Enter(channel: 1);
        back.Wait<CommandPacket>(news => news.all_args == "notify_league_result -1 Rowan -20 980");
    }

    [Fact]
    public void HelpersCannotBeSummonedWhileWaitingForLeagueFight()
    {
        const int ram = 3921;
        var rowan = Come("Rowan");
        Assert.True(rowan.OnServer.Call(ram, 90));
        Meet(rowan, Come("Suli"));
        Assert.False(rowan.OnServer.Call(ram, 90));
        Assert.Empty(rowan.OnServer.Field.Monsters);
    }

    [Fact]
    public void ReconnectedPlayerReturnsToLeagueFightOrSeesResult()
    {
        var rowan = Come("Rowan");
        var suli = Come("Suli");
        var room = Meet(rowan, suli);
        room.Start();
        var character = suli.OnServer.Character;
        var side = suli.OnServer.Side;
        _fighters.Remove(suli);
        using var second = Return(suli.Peer, afterSeconds: 30);
        Assert.Equal((room.Copy.Field, side), (Server.World.Find(character.No)!.Field, Server.World.Find(character.No)!.Side));
        Assert.True(room.IsPlaying);

        // After a minute the silent player has lost the fight. After another minute the room closes, and the opponent is sent home.
        _fighters.Remove(rowan);
        using var third = Return(second, afterSeconds: 150);
        Assert.Equal((Fighter.Field, 980), (Server.World.Find(character.No)!.Field.No, character.League.Points));
        third.Send(new CommandRequestPacket("GetSrvTime"));
        Assert.Equal("notify_room_missed", third.Wait<CommandPacket>(news => news.command == "syschatlog").Arguments[0]);
        Assert.Equal(["notify_league_result", "-1", "Rowan", "-20", "980"], third.Wait<CommandPacket>(news => news.command == "syschatlog").Arguments);

        Peer Return(Peer former, int afterSeconds)
        {
            former.Dispose();
            Pass(afterSeconds);
            var peer = Peer.SignedIn(running, former.Account);
            peer.Enter(channel: 1);
            return peer;
        }
    }

    [Theory]
    [InlineData(true, 1020, 980)]
    [InlineData(false, 1000, 1000)]
    public void LeagueFightCountsOnlyIfAtLeastOnePlayerArrives(bool hasCome, int first, int second)
    {
        var rowan = Come("Rowan");
        var suli = Come("Suli");
        var characters = _fighters.Select(fighter => fighter.OnServer.Character).ToArray();
        Enter(rowan);
        Enter(suli);
        Pass(4);
        _fighters.Clear();
        suli.Peer.Dispose();
        if (hasCome)
        {
            rowan.Arrive();
            _fighters.Add(rowan);
        }
        else
            rowan.Peer.Dispose();
        Pass(75);
        Assert.DoesNotContain(Server.Get<Rooms>().Open, room => !room.IsOver);
        Assert.Equal([first, second], characters.Select(character => character.League.Points));
        Assert.Equal(hasCome ? 100 - Price : 100, AdventurePoints.Of(characters[0], Server).points);
    }

    [Fact]
    public void LeagueOpponentSearchEndsAfterTwoMinutes()
    {
        var rowan = Come("Rowan");
        Assert.Equal(120, Enter(rowan).waitDuration_sec);
        Pass(125);
        Assert.Equal("LeagueEntryCancelTimeup", rowan.Peer.Wait<CommandPacket>(news => news.command.StartsWith("League")).command);
        Assert.Equal(ServerApiResult.GAMEAPIRESULT_LEAGUE_ENTRY_INFO_NOT_FOUND, rowan.Peer.Ask<LeagueMatchingInfoResponse>(new LeagueMatchingInfoRequest()).result);
        Assert.Equal(ServerApiResult.GAMEAPIRESULT_OK, rowan.Peer.Ask<LeagueEntryCancelResponse>(new LeagueEntryCancelRequest()).result);
    }

    [Fact]
    public void LeagueEntryNeedsLevelAndEnoughAdventurePoints()
    {
        var rowan = Come("Rowan");
        Assert.Equal(ServerApiResult.GAMEAPIRESULT_INVAILD_PARAMETER, Enter(rowan, EntryRule.FeatureRankMatch).result);
        AdventurePoints.Take(rowan.OnServer.Character, 97, Server);
        Assert.Equal(ServerApiResult.GAMEAPIRESULT_LEAGUE_ENTRY_TOO_LOW_STAMINA, Enter(rowan).result);
        rowan.OnServer.Character.Level = 19;
        Assert.Equal(ServerApiResult.GAMEAPIRESULT_INVAILD_STATE, Enter(rowan).result);
        Assert.Equal(ServerApiResult.GAMEAPIRESULT_OK, Enter(rowan, EntryRule.RankPracticeMatch).result);
    }

    [Fact]
    public void WeeklyLeaguePrizesNeedEnoughFightsAndArePaidOnce()
    {
        var rowan = Come("Rowan").OnServer.Character;
        var suli = Come("Suli").OnServer.Character;
        var bram = Come("Bram").OnServer.Character;
        for (var fight = 0; fight < 10; fight++)
            Server.Get<Leagues>().Settle(rowan, suli, score: 1, stake: 40);
        Server.Get<Leagues>().Settle(bram, suli, score: 1, stake: 40);
        var points = rowan.League.Points;
        Pass(7 * 86400, step: 3600);
        Pass(10);
        Assert.Equal([60, 0, 0], new[] { rowan, suli, bram }.Select(character => Server.Accounts.Of(character).GivenCoins));
        Assert.Contains(FourWinds, rowan.Trophies);
        var letters = _fighters[0].Peer.Ask<MailLoadResponse>(new MailLoadRequest(MailGroup.GmPerson)).infoS!;
        Assert.Contains(letters, letter => letter.appended_item_no == Coat);
        Assert.Contains(letters, letter => letter.messsage!.Contains(Texts.RankingTitleToKeep.In("en")));
        Assert.Equal(1000 + (points - 1000) / 2, Status(rowan.No).rank_point);
        Assert.Equal((points, 10), (Last(rowan).rankPoint, Last(rowan).rankMatchSeasonWin));
        Assert.Equal(["Rowan", "Bram", "Suli"], _fighters[0].Peer.Ask<LeaguePvRankingResponse>(new LeaguePvRankingRequest(LeagueUtil.RankingType.Total, true, 1)).infoS!.Select(row => row.name));
    }

    [Fact]
    public void LeagueContinuesNormallyAfterWrongSystemClock()
    {
        var rowan = Come("Rowan").OnServer.Character;
        var suli = Come("Suli").OnServer.Character;
        var today = running.Now;
        Win(10);
        var points = rowan.League.Points;
        foreach (var years in (int[])[1, -40])
        {
            running.Now = today.AddYears(years);
            Win(1);
            running.Now = today;
            Assert.Equal((points, 10), (Status(rowan.No).rank_point, rowan.League.Now.Won));
        }
        for (var week = 1; week <= 3; week++)
        {
            running.Now = today.AddDays(7 * week);
            Win(10);
            Assert.Equal(60 * week, Server.Accounts.Of(rowan).GivenCoins);
        }

        void Win(int fights)
        {
            running.Run();
            for (; fights > 0; fights--)
                Server.Get<Leagues>().Settle(rowan, suli, score: 1, stake: 40);
        }
    }

    [Fact]
    public void LeagueFightsAgainstSameOpponentCountThreeTimesPerDay()
    {
        var rowan = Come("Rowan");
        var suli = Come("Suli");
        for (var fight = 0; fight < 3; fight++)
            Server.Get<Leagues>().Settle(rowan.OnServer.Character, suli.OnServer.Character, score: 0.5f, stake: 40);
        var room = Meet(rowan, suli);
        room.Start();
        Wounds.Strike(rowan.OnServer, suli.OnServer, suli.OnServer.MaxHp);
        Assert.Equal((true, 1000, 100), (room.IsOver, suli.OnServer.Character.League.Points, AdventurePoints.Of(suli.OnServer.Character, Server).points));
    }

    Fighter Come(string name)
    {
        var fighter = new Fighter(running, name);
        fighter.OnServer.Character.Level = 20;
        _fighters.Add(fighter);
        return fighter;
    }

    static LeagueEntryResponse Enter(Fighter fighter, EntryRule rule = EntryRule.RankMatch) => fighter.Peer.Ask<LeagueEntryResponse>(new LeagueEntryRequest(rule));

    Room Meet(Fighter rowan, Fighter suli)
    {
        Assert.Equal(ServerApiResult.GAMEAPIRESULT_OK, Enter(rowan).result);
        Assert.Equal(ServerApiResult.GAMEAPIRESULT_OK, Enter(suli).result);
        Pass(4);
        var room = Server.Get<Rooms>().Open.Single();
        foreach (var fighter in _fighters)
            fighter.Arrive();
        Pass(1);
        return room;
    }

    LeagueStatusGetResponse Status(int character) => _fighters[0].Peer.Ask<LeagueStatusGetResponse>(new LeagueStatusGetRequest(character));

    LeagueLastStatusGetResponse Last(Character character) => _fighters[0].Peer.Ask<LeagueLastStatusGetResponse>(new LeagueLastStatusGetRequest(character.No));

    void Pass(int seconds, int step = 1) => running.Pass(seconds, _fighters, step);
}
