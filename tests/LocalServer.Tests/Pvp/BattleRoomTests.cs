using static GameConstants;

namespace LocalServer;

/// <summary>Battle rooms, in which players fight each other: from creating a room to its result.</summary>
public sealed class BattleRoomTests() : ServerTest(isGame: true)
{
    const int Duel = 2401, RedAgainstBlue = 2402, Leaders = 2404, Parties = 2405, Ranked = 2406, HandMeDowns = 2408, ShortRope = 2409, Dewbells = 2420, Guilds = 299, GuildsForTheSlate = 300;
    const int Crosswind = 10004, Toggle = 2401, Motley = 2402;

    readonly List<Fighter> _fighters = [];

    [Fact]
    public void BattleRoomAcceptsOnlySettingsThatItsRuleAllows()
    {
        var suli = Come("Suli");
        (PvpMakeRoomRequest request, bool isMade)[] cases =
        [
            (Ask(Duel, request => request.mission_no = 9999), false),
            (Ask(Duel, request => request.map_no = 30402), false),
            (Ask(Duel, request => request.maximum_jon = 40), false),
            (Ask(Duel, request => request.waitTime_sec = 1), false),
            (Ask(Duel, request => request.timeLimit_sec = 86400), false),
            (Ask(Duel, request => request.rule_option = 0), false),
            (Ask(Parties), false),
            (Ask(Guilds), false),
            (Ask(Duel, request => request.map_no = 30401), true),
        ];
        Assert.All(cases, entry => Assert.Equal(entry.isMade, suli.Peer.Ask<PvpMakeRoomResponsePacket>(entry.request).result == ServerApiResult.GAMEAPIRESULT_OK));
    }

    // Players can enter only with gear that the room's rules allow, and cannot change the gear inside. Costumes do not matter.
    [Fact]
    public void BattleRoomRefusesForbiddenEquipmentAndEquipmentChanges()
    {
        const int leafBlade = 2010011, lateBlade = 6038531, paperBoat = 5110021, thread = 4030011, ring = 3040021, dozekit = 41, skyarcher = 3;
        var rowan = AtToggle("Rowan");
        var suli = AtToggle("Suli");
        PutOn(rowan, lateBlade);
        Assert.Equal(ServerApiResult.GAMEAPIRESULT_FAIL, rowan.Peer.Ask<PvpMakeRoomResponsePacket>(Ask(HandMeDowns)).result);
        Assert.Equal(ServerApiResult.GAMEAPIRESULT_FAIL, rowan.Peer.Ask<PvpMakeRoomResponsePacket>(Ask(ShortRope)).result);
        PutOn(rowan, leafBlade);
        var room = Make(rowan, HandMeDowns);
        PutOn(suli, lateBlade);
        Assert.Equal(ServerApiResult.GAMEAPIRESULT_INVAILD_STATE, Reserve(suli, room));
        PutOn(suli, leafBlade);
        Assert.Equal(ServerApiResult.GAMEAPIRESULT_OK, Reserve(suli, room));
        PutOn(suli, lateBlade);
        Assert.False(Travel.Send(suli.OnServer, room.Copy));
        PutOn(suli, leafBlade);
        suli.Go(room);
        suli.OnServer.Bag.Add(Server.Tables.itemData.Find(paperBoat)!, 1);
        suli.OnServer.Character.Sets[2] = new("Hunting", new long[34], new long[13]);
        Assert.Equal([PacketResult.PACKET_RES_NG, PacketResult.PACKET_RES_OK], new[] { lateBlade, paperBoat }.Select(no =>
            suli.Peer.Ask<EquipPutOnResponsePacket>(new EquipPutOnRequestPacket(InBag(suli, no).Uid, EquipPutOnRequestPacket.EquipPoint.Auto, 0)).inResult));
        Assert.Equal(PacketResult.PACKET_RES_NG, suli.Peer.Ask<EquipTakeOffResponsePacket>(new EquipTakeOffRequestPacket(InBag(suli, leafBlade).Uid, 0)).inResult);
        Assert.Equal([ServerApiResult.GAMEAPIRESULT_INVAILD_STATE, ServerApiResult.GAMEAPIRESULT_OK], new[] { false, true }.Select(isCostume =>
            suli.Peer.Ask<EquipSetEquipResponse>(new EquipSetEquipRequest(2, isEquipOnly: !isCostume, isAvatarOnly: isCostume)).result));

        // Players cannot change jobs in a battle room, because a new job comes with a weapon.
        Assert.Equal(ServerApiResult.GAMEAPIRESULT_INVAILD_STATE, suli.Peer.Ask<JobChangeRespons>(new JobChangeRequest(skyarcher)).result);

        // Gear cannot be improved in a battle room.
        suli.OnServer.Bag.Add(Server.Tables.itemData.Find(thread)!, 1);
        Assert.Equal(ServerApiResult.GAMEAPIRESULT_INVAILD_STATE,
            suli.Peer.Ask<ItemBuildup2Respons>(new ItemBuildup2Request(InBag(suli, leafBlade).Uid, [new(InBag(suli, thread).Uid, 1)])).result);

        // Players cannot put items into cases in a battle room, because the items would give bonuses.
        suli.OnServer.Bag.Add(Server.Tables.itemData.Find(ring)!, 1);
        Assert.Equal(ServerApiResult.GAMEAPIRESULT_INVAILD_STATE, suli.Peer.Ask<ElementCaseInResponse>(new ElementCaseInRequest(InBag(suli, ring).Uid, 1, -1)).result);
        var pets = Server.Get<Pets>();
        pets.Give(suli.OnServer.Character, dozekit);
        var pet = pets.Store.Of(suli.OnServer.Character.Account)[^1].Uid;
        Assert.Equal(ServerApiResult.GAMEAPIRESULT_INVAILD_STATE, suli.Peer.Ask<PetCaseCrystallizeResponse>(new PetCaseCrystallizeRequest(pet, -1)).result);
        Assert.Equal(ServerApiResult.GAMEAPIRESULT_INVAILD_STATE, suli.Peer.Ask<PetChangeStateResponse>(new PetChangeStateRequest(pet, null, 1)).result);
    }

    [Fact]
    public void ShopEquipmentOfFirstTownIsAllowedInRestrictedBattles()
    {
        const int lowLoom = 10001, shirtsleeves = 2292, cup = 6;
        var tables = Server.Tables;
        var sold = tables.npcData.FindAll(lowLoom).FindAll(keeper => keeper.npcType is NPCType.Shop or NPCType.WeaponShop)
            .SelectMany(keeper => tables.shopItemData.Find(keeper.shopNo))
            .Where(no => tables.itemData.Find(no) is { } kind && (kind.isWeapon || kind.isShield || kind.isHead || kind.isTop || kind.isBottom)).ToArray();
        Assert.Contains(2010151, sold);
        Assert.All([tables.pvRuleData.Find(HandMeDowns)!.entryApproveEquipItemNos, tables.technicalBattleData.Find(shirtsleeves)!.entryApproveEquipItemNos,
            tables.officialPvData.Find(cup)!.entryApproveEquipItemNos], allowed => Assert.Empty(sold.Except(allowed)));
    }

    // One NPC manages the rooms that players create, another NPC the rooms that open at fixed times.
    [Fact]
    public void PlayerCanSwitchReservedBattleRoomOnlyBeforeEnteringOne()
    {
        running.Now = new(2027, 1, 1, 18, 32, 0, TimeSpan.Zero);
        var rowan = Come("Rowan");
        var suli = Come("Suli");
        Pass(7);
        var evening = Server.Get<Rooms>().Open.OfType<BattleRoom>().Single();
        Assert.Equal(ServerApiResult.GAMEAPIRESULT_OK, Reserve(rowan, evening));
        var own = Make(rowan, Duel);
        Assert.Equal((false, true), (evening.Has(rowan.OnServer.Character), own.Has(rowan.OnServer.Character)));
        Assert.Equal(ServerApiResult.GAMEAPIRESULT_OK, Reserve(rowan, evening));
        var other = Make(suli, Duel);
        Assert.Equal(ServerApiResult.GAMEAPIRESULT_OK, Reserve(rowan, other));
        Assert.False(evening.Has(rowan.OnServer.Character));
        rowan.Go(other);
        Assert.Equal(ServerApiResult.GAMEAPIRESULT_INVAILD_STATE, Reserve(rowan, evening));
        Assert.Equal(ServerApiResult.GAMEAPIRESULT_FAIL, rowan.Peer.Ask<PvpMakeRoomResponsePacket>(Ask(Leaders)).result);
        Assert.True(other.Has(rowan.OnServer.Character));
    }

    [Theory]
    [InlineData(19, false)]
    [InlineData(20, true)]
    [InlineData(22, false)]
    public void RankedGuildBattlesOpenOnlyInEvening(int hour, bool isOffered)
    {
        running.Now = new(2027, 1, 1, hour, 0, 0, TimeSpan.Zero);
        var master = Come("Suli");
        master.OnServer.Character.Level = 30;
        master.OnServer.Character.Money = 10_000_000;
        Server.Get<Guilds>().Found(master.OnServer, "Kites");
        Assert.Equal(isOffered, master.Peer.Ask<PvpMakeRoomResponsePacket>(Ask(GuildsForTheSlate)).result == ServerApiResult.GAMEAPIRESULT_OK);
    }

    [Fact]
    public void GuildGetsBattlePointsEvenIfItsFirstFighterLeftGuild()
    {
        running.Now = new(2027, 1, 1, 20, 0, 0, TimeSpan.Zero);
        var all = ((string[])["Suli", "Rowan", "Bram"]).Select(Come).ToArray();
        foreach (var (master, name) in all.Zip((string[])["Kites", "Looms"]))
        {
            master.OnServer.Character.Level = 30;
            master.OnServer.Character.Money = 10_000_000;
            Server.Get<Guilds>().Found(master.OnServer, name);
        }
        var kites = Server.Get<Guilds>().Of(all[0].OnServer.Character)!;
        kites.Members.Add(new() { No = all[2].OnServer.Character.No });
        var room = Make(all[0], GuildsForTheSlate);
        foreach (var fighter in all)
        {
            room.Take(fighter.OnServer.Character);
            fighter.Go(room);
        }
        room.Start();
        kites.Members.RemoveAt(0);
        Assert.Equal(["Kites", "Looms"], room.Teams.Select(team => team.teamName));
        Travel.SendBack(all[1].OnServer);
        Pass(1);
        Assert.Equal([("Kites", 10)], all[2].Peer.Ask<PvpTotalRankingResponsePacket>(new PvpTotalRankingRequest(PvpTotalRankingCorse.Guild, 0, 0, false)).infoS!
            .Select(row => (row.name, row.pvp_point)));
    }

    [Fact]
    public void DuelEndsWhenPlayerReachesRequiredWins()
    {
        var (room, rowan, suli) = Begin(Duel);
        for (var fall = 1; fall <= 3; fall++)
        {
            Assert.True(room.IsPlaying);
            Fell(suli, by: rowan);
            Pass(6);
            Assert.True(suli.OnServer.IsAlive);
        }
        Assert.True(room.IsOver);
        var result = Detail(suli);
        Assert.Equal((true, TeamType.Pc), (result.finished, result.teamInfoS![result.winTeamIndex].team_type));
        Assert.Equal([3, 0], result.teamInfoS.Select(team => team.score));
        // Players who keep looking at the result are sent home after a minute.
        Pass(61);
        Assert.DoesNotContain(room, Server.Get<Rooms>().Open);
    }

    // The same applies if only two players have come to a larger battle, or if one loses the connection before the other gets up.
    [Theory]
    [InlineData(Duel)]
    [InlineData(RedAgainstBlue)]
    [InlineData(Duel, "Rowan")]
    [InlineData(Duel, "Suli")]
    public void BothPlayersBeginNextRoundOfDuelWithFullHealth(int rule, string? disconnected = null)
    {
        var rowan = Come("Rowan");
        var suli = Come("Suli");
        var room = Make(rowan, rule);
        room.Take(suli.OnServer.Character);
        _fighters.ForEach(fighter => fighter.Go(room));
        room.Start();
        Wounds.Strike(suli.OnServer, rowan.OnServer, rowan.OnServer.MaxHp / 2);
        _fighters.ForEach(fighter => fighter.OnServer.SetSp(0));
        Fell(suli, by: rowan);
        var missing = _fighters.Find(fighter => fighter.OnServer.Character.Name == disconnected);
        missing?.Peer.Dispose();
        Pass(6);
        missing?.Return();
        Assert.True(room.IsPlaying);
        Assert.All(_fighters, fighter => Assert.Equal((fighter.OnServer.MaxHp, fighter.OnServer.Status.inMaxSP), (fighter.OnServer.Hp, fighter.OnServer.Sp)));
    }

    [Fact]
    public void DuelWithoutAttackEndsInDraw()
    {
        var (_, rowan, _) = Begin(Duel);
        Assert.Equal(-1, Detail(rowan).winTeamIndex);
        Pass(181);
        Assert.Equal((true, -1), (Detail(rowan).finished, Detail(rowan).winTeamIndex));
    }

    [Fact]
    public void LastRemainingPlayerWinsDuel()
    {
        var (room, rowan, suli) = Begin(Duel);
        Travel.SendBack(suli.OnServer);
        Pass(1);
        Assert.True(room.IsOver);
        Assert.Equal(rowan.OnServer.Side, Detail(rowan).teamInfoS![Detail(rowan).winTeamIndex].team_type);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void DisconnectedOpponentLosesRankedDuelAfterOneMinute(bool returnsForMoment)
    {
        var (room, rowan, suli) = Begin(Ranked);
        _fighters.Remove(suli);
        suli.Peer.Dispose();
        Pass(10);
        Assert.Equal(["notify_fighter_lost", "Suli"], rowan.Peer.Wait<CommandPacket>(news => news.command == "syschatlog").Arguments);
        Assert.True(room.IsPlaying);
        Pass(45);
        if (returnsForMoment)
        {
            suli.Return();
            Pass(1);
            suli.Peer.Dispose();
        }
        Pass(8);
        Assert.True(room.IsOver);
        // Losing the connection does not count as running away.
        Assert.Equal([("Rowan", 10), ("Suli", 2)], rowan.Peer.Ask<PvpTotalRankingResponsePacket>(new PvpTotalRankingRequest(PvpTotalRankingCorse.Person, 0, 0, false)).infoS!
            .Select(row => (row.name, row.pvp_point)));
    }

    // Anybody may watch this battle. A player who is still loading would otherwise fight on without a seat, and one who reconnects would not know
    // why she only watches.
    [Fact]
    public void FightersWhoAreAwayForTooLongDoNotFightOn()
    {
        var room = Make(Come("Rowan"), RedAgainstBlue);
        foreach (var name in (string[])["Suli", "Linden", "Mirel"])
            room.Take(Come(name).OnServer.Character);
        _fighters.ForEach(fighter => fighter.Go(room));
        room.Start();
        var (linden, mirel) = (_fighters[2], _fighters[3]);
        _fighters.RemoveRange(2, 2);
        linden.Peer.Ask<MobfieldInResponse>(new MobfieldInRequest(true, false, 1, 0, 0));
        mirel.Peer.Dispose();
        Pass(50);
        linden.Peer.Ask("GetSrvTime");
        Pass(15);
        linden.Peer.Wait<MobfieldChangeResponsePacket>();
        using var back = Peer.SignedIn(running, mirel.Peer.Account);
        back.Enter(channel: 1, isLogin: false);
        back.Wait<CommandPacket>(news => news.all_args == "notify_room_missed");
        Assert.True(room.IsPlaying);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void DisconnectedPlayerInLeadWinsDuelOnlyAfterReconnecting(bool comesBack)
    {
        var (room, rowan, suli) = Begin(Duel);
        Fell(suli, by: rowan);
        Pass(room.Duration - 20);
        _fighters.Remove(rowan);
        rowan.Peer.Dispose();
        Pass(25);
        Assert.True(room.IsPlaying);
        suli.Peer.Wait<CommandPacket>(news => news.all_args == "notify_fighter_awaited Rowan");
        // While the fight waits for the disconnected player, the clock stops at one second, because clients treat 0 as the end of the
        // fight.
        Assert.Equal((room.Duration, 1 - room.Duration), (Detail(suli).duration_sec, Detail(suli).waitTime_sec));
        if (comesBack)
            rowan.Return();
        Pass(comesBack ? 1 : 40);
        Assert.Equal((true, (comesBack ? rowan : suli).OnServer.Side), (room.IsOver, Detail(suli).teamInfoS![Detail(suli).winTeamIndex].team_type));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TeamKeepsVictoriesOfFighterWhoHasLeft(bool isLineLost)
    {
        var room = Make(Come("Rowan"), RedAgainstBlue);
        foreach (var name in (string[])["Suli", "Linden", "Bram"])
            room.Take(Come(name).OnServer.Character);
        Come("Mirel");
        _fighters.ForEach(fighter => fighter.Go(room));
        room.Start();
        Assert.Equal([1, 2, 1, 2, 0], _fighters.Select(fighter => (int)fighter.OnServer.Side));
        foreach (var (striker, fallen) in new[] { (0, 1), (0, 3), (1, 2), (0, 1) })
        {
            Fell(_fighters[fallen], by: _fighters[striker]);
            Pass(6);
        }
        var rowan = _fighters[0];
        _fighters.Remove(rowan);
        rowan.LeaveRoom(isLineLost);
        Pass(70);
        Assert.False(room.Has(Server.Characters.Find("Rowan")!));
        Assert.True(room.IsPlaying);
        Pass(room.Duration - 90);
        // Fighters of both teams and spectators see the same result.
        Assert.All(_fighters, fighter =>
        {
            var result = Detail(fighter);
            Assert.Equal((true, 0), (result.finished, result.winTeamIndex));
            Assert.Equal([(3, 1), (1, 3)], result.teamInfoS!.Select(team => (team.all_kill_count, team.all_dead_count)));
        });
    }

    [Fact]
    public void OnlyDefeatOfTeamLeaderScoresInLeaderBattle()
    {
        var room = Make(Come("Rowan"), Leaders);
        foreach (var name in (string[])["Suli", "Linden", "Bram"])
            room.Take(Come(name).OnServer.Character);
        _fighters.ForEach(fighter => fighter.Go(room));
        Assert.True(room.MayStart(_fighters[0].OnServer.Character));
        room.Start();
        var rowan = _fighters[0];
        var suli = _fighters[1];
        var bram = _fighters[3];
        Fell(bram, by: rowan);
        Assert.Equal((0, suli.OnServer.Character.No), Side(suli));
        Fell(suli, by: rowan);
        Assert.Equal(PvpNotifyType.PvpNotifyType_LeaderKilled, rowan.Peer.Wait<PvpNotifyResponsePacket>(notice => notice.type != PvpNotifyType.PvpNotifyType_Start).type);
        Assert.Equal((1, bram.OnServer.Character.No), Side(suli));

        (int lost, int leader) Side(Fighter fighter)
        {
            var side = Array.Find(room.Teams, team => team.team_type == fighter.OnServer.Side);
            return (side.all_dead_count, side.leader_character_no);
        }
    }

    [Fact]
    public void PartyBattleAdmitsTwoPartiesAsTeams()
    {
        var all = ((string[])["Rowan", "Suli", "Linden", "Bram", "Mirel", "Ilka", "Torvan"]).Select(Come).ToArray();
        foreach (var (leader, other) in new[] { (0, 1), (2, 3), (4, 5) })
            all[leader].Peer.FormParty(all[other].Peer);
        var room = Make(all[0], Parties);
        var results = all[1..].Select(fighter => fighter.Peer.Ask<PvpReserveResponsePacket>(new PvpReserveRequest(room.Copy.No)).result == ServerApiResult.GAMEAPIRESULT_OK);
        Assert.Equal([true, true, true, false, false, false], results);
        Assert.Equal([1, 1, 2, 2], room.Seats.Select(seat => (int)seat.Side));
    }

    [Fact]
    public void GuildBattleLimitsSeatsPerGuildAndStartsOnlyWithTwoGuilds()
    {
        var guilds = ((string[])["Kites", "Looms", "Tails"]).Select(name =>
        {
            var master = Come(name[1..]);
            master.OnServer.Character.Level = 30;
            master.OnServer.Character.Money = 10_000_000;
            Assert.Equal(ServerApiResult.GAMEAPIRESULT_OK, Server.Get<Guilds>().Found(master.OnServer, name));
            return (master, guild: Server.Get<Guilds>().Of(master.OnServer.Character)!);
        }).ToArray();
        var room = Make(guilds[0].master, Guilds);
        foreach (var (master, guild) in guilds)
        {
            // Each guild has six members who want to fight, but only five seats.
            for (var no = 0; no < 5; no++)
            {
                var member = Come($"{guild.Name[0]}{(char)('a' + no)}x").OnServer.Character;
                guild.Members.Add(new() { No = member.No });
                Server.Get<Rooms>().Reserve(member, room.Copy.No);
            }
            Server.Get<Rooms>().Reserve(master.OnServer.Character, room.Copy.No);
        }
        Assert.Equal([("Kites", 5), ("Looms", 5), ("Tails", 5)], room.Teams.Select(team => (team.teamName!, room.Seats.Count(seat => seat.Side == team.team_type))));
        Assert.False(room.MayStart(guilds[0].master.OnServer.Character));
        guilds[0].master.Go(room);
        _fighters.Find(fighter => room.Has(fighter.OnServer.Character) && guilds[1].guild.Has(fighter.OnServer.Character))!.Go(room);
        Assert.True(room.MayStart(guilds[0].master.OnServer.Character));
    }

    [Fact]
    public void BattleRebalancesTeamsAndNotifiesAbsentPlayers()
    {
        var rowan = Come("Rowan");
        var room = Make(rowan, Leaders);
        var all = (Fighter[])[rowan, Come("Suli"), Come("Linden")];
        foreach (var fighter in all)
            Reserve(fighter, room);
        // The two players who have entered are in the same team. The third player has reserved a seat but has not entered yet.
        rowan.Go(room);
        all[2].Go(room);
        Assert.Equal(rowan.OnServer.Side, all[2].OnServer.Side);
        Pass((int)room.Terms.Wait - 60);
        _fighters.Remove(all[1]);
        Pass(15);
        Assert.Equal(["notify_place_awaits", $"{room.Copy.Field.No}"], News(all[1]).Arguments);
        Pass(46);
        Assert.True(room.IsPlaying);
        Assert.NotEqual(rowan.OnServer.Side, all[2].OnServer.Side);
        Assert.Equal(2, room.Teams.Length);
    }

    [Fact]
    public void PlayerIsNotifiedWhenReservedBattleSeatIsLost()
    {
        var rowan = AtToggle("Rowan");
        var suli = Come("Suli");
        var room = Make(rowan, Leaders);
        Reserve(suli, room);
        room.Stop();
        Assert.Equal(["notify_place_called_off", $"{room.Copy.Field.No}"], News(suli).Arguments);
        var other = Make(Come("Linden"), Leaders);
        Reserve(suli, other);
        Server.Get<Rooms>().Place(suli.OnServer.Character, new(Server, PvpRoomMode.Challenge, new() { Field = 30333, Duration = 900 }));
        Assert.Equal(["notify_place_given_up", $"{other.Copy.Field.No}"], News(suli).Arguments);
    }

    static CommandPacket News(Fighter fighter) => fighter.Peer.Wait<CommandPacket>(news => news.command == "syschatlog");

    // Victories over the same opponent give points only three times a day. Otherwise friends could lose to each other on purpose to gain
    // points.
    [Fact]
    public void VictoriesOverSameOpponentCountThreeTimesPerDay()
    {
        var points = new List<int>();
        for (var battle = 0; battle < 4; battle++)
        {
            var (_, rowan, suli) = battle == 0 ? Begin(Ranked) : Begin(Ranked, _fighters[0], _fighters[1]);
            // In one of the battles the opponent flees, which also counts as a victory over this opponent.
            if (battle == 1)
                suli.Go(Crosswind);
            for (var fall = 0; fall < 3 && battle != 1; fall++)
            {
                Fell(suli, by: rowan);
                Pass(6);
            }
            Pass(1);
            points.Add(Detail(rowan).teamInfoS!.Max(team => team.rankingScore));
            _fighters.ForEach(fighter => fighter.Go(Fighter.Field));
        }
        Assert.Equal([10, 10, 10, 0], points);
        var row = _fighters[0].Peer.Ask<PvpTotalRankingResponsePacket>(new PvpTotalRankingRequest(PvpTotalRankingCorse.Person, 0, 0, false)).infoS![0];
        Assert.Equal(("Rowan", 30), (row.name, row.pvp_point));
    }

    // 2 January 2027 is a Saturday. Like every day of the game, it begins at 04:00.
    [Fact]
    public void WeekendBattleTransformsEveryPlayerIntoSameMonster()
    {
        var swordBlow = 1;
        var daggerBlow = Server.Skills.Facts("DAGGER_1")!.No;
        running.Now = new(2027, 1, 2, 3, 50, 0, TimeSpan.Zero);
        var rowan = Come("Rowan");
        rowan.OnServer.Character.Level = 17;
        rowan.Go(Crosswind);
        rowan.Appear(Server.Tables.npcData.FindAll(Crosswind).Single(npc => npc.shopNo == Motley).position);
        Assert.Equal(ServerApiResult.GAMEAPIRESULT_FAIL, rowan.Peer.Ask<PvpMakeRoomResponsePacket>(Ask(Dewbells)).result);
        running.Now = new(2027, 1, 2, 4, 10, 0, TimeSpan.Zero);
        Pass(1);
        var suli = Come("Suli");
        var room = Make(rowan, Dewbells);
        Reserve(suli, room);
        rowan.Go(room);
        suli.Go(room);
        // The player was transformed into an owl while waiting for the battle. In the battle she must still have the skills of a dewbell,
        // like all fighters.
        suli.OnServer.TakeShape(3902, Server.Time + 600);
        room.Start();
        Assert.Equal((false, true), Blows(suli));
        Assert.True(Rings(suli));
        suli.Go(Fighter.Field);
        Assert.Equal((true, false), Blows(suli));
        Assert.False(Rings(suli));

        // Returns whether a fighter can use the skill of the monsters called dewbells.
        bool Rings(Fighter fighter) => Server.Skills.CanUse(fighter.OnServer, Server.Skills.Facts("RING_OUT")!.No);

        (bool, bool) Blows(Fighter fighter) => (Server.Skills.CanUse(fighter.OnServer, swordBlow), Server.Skills.CanUse(fighter.OnServer, daggerBlow));
    }

    [Fact]
    public void ScheduledBattleRoomOpensEachEvening()
    {
        running.Now = new(2027, 1, 1, 18, 32, 0, TimeSpan.Zero);
        var suli = Come("Suli");
        Pass(7);
        var room = Assert.Single(suli.Peer.Ask<PvpListRoomResponsePacket>(new PvpListRequest { search_teamType = PvRuleElement.TeamType.SEACH_ALL }).infoS!);
        Assert.InRange(room.waitTime_sec, 460, 480);
        Assert.Equal(ServerApiResult.GAMEAPIRESULT_OK, suli.Peer.Ask<PvpReserveResponsePacket>(new PvpReserveRequest(room.room_uid)).result);
        suli.Go(Server.Get<Rooms>().Open.OfType<BattleRoom>().Single());
        // Nobody else enters, so the room closes.
        Pass(480);
        Assert.Equal(PvpNotifyType.PvpNotifyType_Stop, suli.Peer.Wait<PvpNotifyResponsePacket>().type);
    }

    [Fact]
    public void BattleStartWaitsForPlayerWhoReservesSeatInLastSeconds()
    {
        var rowan = Come("Rowan");
        var suli = Come("Suli");
        var room = Make(rowan, Duel);
        rowan.Go(room);
        Pass(58);
        suli.Peer.Ask<PvpRoomDetailResponsePacket>(new PvpRoomDetailRequest(room.Copy.No));
        Pass(30);
        Assert.Equal(ServerApiResult.GAMEAPIRESULT_OK, Reserve(suli, room));
        Pass(30);
        suli.Go(room);
        Pass(1);
        Assert.True(room.IsPlaying);
    }

    [Fact]
    public void PartyLevelAdjustmentIsIgnoredInDuels()
    {
        var rowan = Come("Rowan");
        var friend = Come("Ilka");
        rowan.OnServer.Character.Level = 30;
        rowan.Peer.FormParty(friend.Peer);
        var alone = Strength();
        rowan.Peer.Ask<SetPartySettingRespons>(new SetPartySettingRequest(true, true));
        Assert.InRange(Strength(), 1, alone / 2);
        var room = Make(rowan, Duel);
        Reserve(friend, room);
        rowan.Go(room);
        friend.Go(room);
        Assert.Equal(alone, Strength());

        int Strength()
        {
            rowan.OnServer.ShowStatus();
            return rowan.OnServer.Status.inAtkToPlayer;
        }
    }

    [Fact]
    public void DisconnectedPlayerLosesSeatBeforeBattleStarts()
    {
        var rowan = Come("Rowan");
        var suli = Come("Suli");
        var room = Make(rowan, Duel, request => request.waitTime_sec = 600);
        Reserve(suli, room);
        rowan.Go(room);
        suli.Go(room);
        _fighters.Remove(suli);
        suli.Peer.Dispose();
        Pass(62);
        Assert.Equal([rowan.OnServer.Character], room.Members);
        Assert.True(room.IsWaiting);

        // A player who has lost her seat in the battle is told so, although she could still enter as a spectator.
        using var back = Peer.SignedIn(running, suli.Peer.Account);
        back.Enter();
        back.Wait<CommandPacket>(news => news.all_args == "notify_room_missed");
    }

    [Fact]
    public void PasswordIsRequiredToJoinOrWatchBattleRoom()
    {
        var rowan = Come("Rowan");
        var suli = Come("Suli");
        var room = Make(rowan, Duel, request => request.password = "kite");
        rowan.Go(room);
        foreach (var (word, told, result) in ((string, string, ServerApiResult)[])
            [("", "*", ServerApiResult.GAMEAPIRESULT_INVAILD_PASSWORD), ("Kite", "*", ServerApiResult.GAMEAPIRESULT_INVAILD_PASSWORD), ("kite", "kite", ServerApiResult.GAMEAPIRESULT_OK)])
        {
            Assert.Equal(told, suli.Peer.Ask<PvpRoomDetailResponsePacket>(new PvpRoomDetailRequest(room.Copy.No, word)).info!.Value.password);
            Assert.Equal(result == ServerApiResult.GAMEAPIRESULT_OK, room.Copy.Admits(suli.OnServer.Character));
            Assert.Equal(result, Reserve(suli, room));
        }
        Assert.Equal("kite", Detail(rowan).password);
    }

    [Fact]
    public void LevelUpAfterReservationKeepsBattleSeat()
    {
        var suli = Come("Suli");
        var room = Make(Come("Rowan"), Duel, request => request.limit_lv_max = suli.OnServer.Character.Level);
        Assert.Equal(ServerApiResult.GAMEAPIRESULT_OK, Reserve(suli, room));
        suli.OnServer.Character.Level++;
        suli.Go(room);
        Assert.Equal(room, suli.OnServer.Field.Room);
    }

    Fighter Come(string name)
    {
        var fighter = new Fighter(running, name);
        _fighters.Add(fighter);
        return fighter;
    }

    Fighter AtToggle(string name)
    {
        var fighter = Come(name);
        fighter.OnServer.Character.Level = 30;
        fighter.Go(Crosswind);
        fighter.Appear(Server.Tables.npcData.FindAll(Crosswind).Single(npc => npc.shopNo == Toggle).position);
        return fighter;
    }

    // Gives a fighter a weapon and takes off all other gear.
    void PutOn(Fighter fighter, int blade)
    {
        var character = fighter.OnServer.Character;
        fighter.OnServer.Bag.Add(Server.Tables.itemData.Find(blade)!, 1);
        character.Worn.Clear();
        character.Worn[EquipListResponsePacket.EquipParts.Right] = InBag(fighter, blade).Uid;
        fighter.OnServer.ShowStatus();
    }

    Item InBag(Fighter fighter, int no) => Server.Items.In((int)InventoryType.BAG, fighter.OnServer.Character).First(item => item.No == no);

    static ServerApiResult Reserve(Fighter fighter, Room room) => fighter.Peer.Ask<PvpReserveResponsePacket>(new PvpReserveRequest(room.Copy.No)).result;

    PvpMakeRoomRequest Ask(int rule, Action<PvpMakeRoomRequest>? change = null)
    {
        var choices = new PvCreateUtility.RoomEditData(Server.Tables.pvRuleData.Find(rule)!, Server.Tables);
        var request = new PvpMakeRoomRequest
        {
            mission_no = rule, map_no = choices.GetMapId(0), maximum_jon = choices.GetPersonNum(0), rule_option = choices.GetKillNum(0),
            timeLimit_sec = choices.GetTimeLimit(0) * 60, waitTime_sec = choices.GetWaitTime(0) * 60, inspection_ok = true,
        };
        change?.Invoke(request);
        return request;
    }

    Room Make(Fighter maker, int rule, Action<PvpMakeRoomRequest>? change = null)
    {
        Assert.Equal(ServerApiResult.GAMEAPIRESULT_OK, maker.Peer.Ask<PvpMakeRoomResponsePacket>(Ask(rule, change)).result);
        return Server.Get<Rooms>().Of(maker.OnServer.Character)!;
    }

    (Room room, Fighter rowan, Fighter suli) Begin(int rule) => Begin(rule, Come("Rowan"), Come("Suli"));

    (Room room, Fighter rowan, Fighter suli) Begin(int rule, Fighter rowan, Fighter suli)
    {
        var room = Make(rowan, rule);
        Assert.Equal(ServerApiResult.GAMEAPIRESULT_OK, suli.Peer.Ask<PvpReserveResponsePacket>(new PvpReserveRequest(room.Copy.No)).result);
        rowan.Go(room);
        suli.Go(room);
        Assert.Equal(ServerApiResult.GAMEAPIRESULT_OK, rowan.Peer.Ask<PvpForceStartResponsePacket>(new PvpForceStartRequest(0)).result);
        return (room, rowan, suli);
    }

    void Fell(Fighter fighter, Fighter by) => Wounds.Strike(by.OnServer, fighter.OnServer, fighter.OnServer.MaxHp);

    static PvpRoomDetailInfo Detail(Fighter asker) => asker.Peer.Ask<PvpRoomDetailResponsePacket>(new PvpRoomDetailRequest(0)).info!.Value;

    void Pass(int seconds) => running.Pass(seconds, _fighters);
}
