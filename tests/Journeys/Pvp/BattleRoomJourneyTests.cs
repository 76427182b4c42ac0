/// <summary>Players enter a battle through the windows of the NPC who manages battle rooms.</summary>
public sealed class BattleRoomJourneyTests : FieldJourney
{
    const int Crosswind = 10004, Arena = 30400, Duel = 2401, Numbers = 2_100_000_000;

    public BattleRoomJourneyTests()
    {
        EnterField();
        GrowTo(17);
        Travel.Send(OnServer!, Places.At(Server, Crosswind, 0));
        Until(() => Net.channelFieldNo == Crosswind && IsPlaying, "Crosswind");
    }

    [Fact]
    public void PlayerWithPasswordCanReserveBattleSeatAndEnterLater()
    {
        var guest = Invite("Suli");
        Assert.Equal(ServerApiResult.GAMEAPIRESULT_OK, guest.Ask<PvpMakeRoomResponsePacket>(new PvpMakeRoomRequest
        {
            mission_no = Duel, map_no = Arena, maximum_jon = 2, rule_option = 3, timeLimit_sec = 180, waitTime_sec = 600, roomName = "Windy", password = "kite", inspection_ok = true,
        }).result);
        Visit("Toggle", hasMenu: false);
        Choose<PvRoomCell>("Windy");
        Choose<Button>("Take part");
        foreach (var word in (string[])["string", "kite"])
        {
            var entry = Dialog<TextInputDialog>();
            entry.Object.GetBelow<InputField>()!.Text = word;
            Click(entry.Object.FindDeep("yesButton")!.Get<Button>()!);
            Until(() => !entry.Exists(), "an answer", seconds: 5);
        }
        Assert.Contains(Messages, line => line.StartsWith("That is not the password"));
        Click(Dialog<YesNoDialog>().Object.FindDeep("noButton")!.Get<Button>()!);

        // The room is full now, and the player has reserved one of its two seats.
        Visit("Toggle", hasMenu: false);
        Choose<Button>("Go in");
        Until(() => Net.channelFieldNo == Arena && IsPlaying, "the arena");
        GoIn(guest, Server.Get<Rooms>().Of(OnServer!.Character)!);
        Assert.True(Seen(guest).IsFoeOf(Own));
        Assert.DoesNotContain(Logged, line => line.Level >= LogLevel.Error);
    }

    [Fact]
    public void NewBattleRoomOffersWaitingRoomOfPartyMember()
    {
        var suli = Invite("Suli");
        FormParty(suli);
        Visit("Toggle", hasMenu: false);
        Choose<FrameCategoryView>("Make a room");
        Window<PvRoomCreateContentView>();
        suli.Ask<PvpMakeRoomResponsePacket>(new PvpMakeRoomRequest
        {
            mission_no = Duel, map_no = Arena, maximum_jon = 2, rule_option = 3, timeLimit_sec = 180, waitTime_sec = 600, roomName = "Windy", inspection_ok = true,
        });
        Choose<Button>("Make the room");
        Assert.Equal("Waiting there already: Suli\n\nJoin them?", Dialog<YesNoDialog>().messageText.Value);
        AnswerYes();
        Choose<Button>("Take part");
        AnswerYes();
        Until(() => Net.channelFieldNo == Arena && IsPlaying, "the arena");
        Assert.Equal(2, OnServer!.Field.Room!.Members.Count());
        Assert.DoesNotContain(Logged, line => line.Level >= LogLevel.Error);
    }

    // The companion opens the room after the player's client has looked for one. The server then refuses every other room.
    [Fact]
    public void RefusedBattleRoomIsRequestedAgainOnlyAfterOfferingNewRoomOfPartyMember()
    {
        var suli = Invite("Suli");
        FormParty(suli);
        suli.Ask<PvpMakeRoomResponsePacket>(new PvpMakeRoomRequest
        {
            mission_no = Duel, map_no = Arena, maximum_jon = 2, rule_option = 3, timeLimit_sec = 180, waitTime_sec = 600, roomName = "Windy", inspection_ok = true,
        });
        List<(int, int)> times = [];
        Server.Requests.Swallows = (session, request) =>
        {
            if (request is PvpMakeRoomRequest room)
            {
                times.Add((room.waitTime_sec, room.timeLimit_sec));
                session.Send(new PvpMakeRoomResponsePacket { result_as_mapapi = MapApiResult.MOBFIELDIN_BADTIMING });
                return true;
            }
            if (request is not PvpListRequest || times.Count > 0)
                return false;
            session.Send(new PvpListRoomResponsePacket { infoS = [] });
            return true;
        };
        Visit("Toggle", hasMenu: false);
        Choose<FrameCategoryView>("Make a room");
        Choose<Button>("Make the room");
        Click(Dialog<YesNoDialog>().Object.FindDeep("noButton")!.Get<Button>()!);
        Until(() => Messages.Exists(text => text == StringTable.GetStringTable(StringTable.TableData.PvRoomCreateUI30)), "the refusal", seconds: 5);
        Assert.Equal([(60, 180), (60, 180)], times);
    }

    [Theory]
    [InlineData(Duel, Arena, "Suli")]
    [InlineData(2403, 30402, "Suli", "Bram")]
    public void PlayerReturningInSecondHalfOfBattleGoesOnFighting(int rule, int arena, params string[] names)
    {
        var others = Array.ConvertAll(names, name => Invite(name));
        others[0].Ask<PvpMakeRoomResponsePacket>(new PvpMakeRoomRequest
        {
            mission_no = rule, map_no = arena, maximum_jon = names.Length + 1, rule_option = 3, timeLimit_sec = 180, waitTime_sec = 600, inspection_ok = true,
        });
        var room = Server.Get<Rooms>().Open.Single();
        Server.Get<Rooms>().Reserve(OnServer!.Character, room.Copy.No);
        foreach (var other in others)
        {
            other.Ask<PvpReserveResponsePacket>(new PvpReserveRequest(room.Copy.No));
            GoIn(other, room);
        }
        CommonApi.PvpEnterMap(room.Copy.No);
        Until(() => Net.channelFieldNo == arena && IsPlaying, "the arena");
        room.Start();
        Until(() =>
        {
            Array.ForEach(others, other => other.StayOn());
            return TimeLeft() < 80;
        }, "the second half", seconds: 120);
        LoseLine();
        Assert.Equal(PvController.PvState.Playing, PvController.CurrentState);
        Assert.InRange(GameSystem.inst.dungeonController!.GetCountTime(), TimeLeft() - 2, TimeLeft());

        int TimeLeft() => room.DetailFor(OnServer!.Character) is var now ? now.duration_sec + now.waitTime_sec : 0;
    }

    // The player and a guest fight, or the player watches two guests.
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void HealthBarsOfBothPlayersAreFullInNextRoundOfDuel(bool fights)
    {
        var suli = Invite("Suli");
        var bram = fights ? null : Invite("Bram");
        suli.Ask<PvpMakeRoomResponsePacket>(new PvpMakeRoomRequest
        {
            mission_no = Duel, map_no = Arena, maximum_jon = 2, rule_option = 5, timeLimit_sec = 180, waitTime_sec = 600, inspection_ok = true,
        });
        var room = Server.Get<Rooms>().Open.Single();
        Server.Get<Rooms>().Reserve(fights ? OnServer!.Character : Server.Characters.Find(bram!.No)!, room.Copy.No);
        GoIn(suli, room);
        if (bram is not null)
            GoIn(bram, room);
        CommonApi.PvpEnterMap(room.Copy.No);
        Until(() => Net.channelFieldNo == Arena && IsPlaying, "the arena");
        room.Start();
        Until(() => PvController.CurrentState == PvController.PvState.Playing, "the fight", seconds: 10);
        Player[] fighters = [Server.World.Find(suli.No)!, bram is null ? OnServer! : Server.World.Find(bram.No)!];
        FieldPlayerController[] seen = [Seen(suli), bram is null ? Own : Seen(bram)];
        foreach (var (winner, loser) in ((int, int)[])[(0, 1), (1, 0)])
        {
            Wounds.Strike(fighters[loser], fighters[winner], fighters[winner].MaxHp / 2);
            Wounds.Strike(fighters[winner], fighters[loser], fighters[loser].MaxHp);
            Until(() => seen[loser].isDead && seen[winner].stHpRate < 60, "the end of the round", seconds: 3);
            Until(() => !seen[loser].isDead && seen.All(fighter => fighter.stHpRate == 100), "the next round", seconds: 7);
        }
        Assert.DoesNotContain(Logged, line => line.Level >= LogLevel.Error);
    }

    [Fact]
    public void BlueTeamWinsWhenRedTeamLeavesAlthoughItWasAhead()
    {
        var suli = Invite("Suli");
        suli.Ask<PvpMakeRoomResponsePacket>(new PvpMakeRoomRequest
        {
            mission_no = Duel, map_no = Arena, maximum_jon = 2, rule_option = 5, timeLimit_sec = 180, waitTime_sec = 600, inspection_ok = true,
        });
        var room = Server.Get<Rooms>().Open.Single();
        Server.Get<Rooms>().Reserve(OnServer!.Character, room.Copy.No);
        GoIn(suli, room);
        CommonApi.PvpEnterMap(room.Copy.No);
        Until(() => Net.channelFieldNo == Arena && IsPlaying, "the arena");
        room.Start();
        Until(() => PvController.CurrentState == PvController.PvState.Playing, "the fight", seconds: 10);
        Wounds.Strike(Server.World.Find(suli.No)!, OnServer, OnServer.MaxHp);
        suli.Send(new CommandRequestPacket("mapchange", Crosswind));
        Until(() => Scenes.FindComponent<PvpCountDetailPanel>() is not null, "the result", seconds: 15);
        Pass(1);
        Assert.Equal(["1 Blue", "2 Red"], Scenes.FindComponents<PvpCountDetailBar>().Take(2).Select(team => $"{Read(team, "placeText")} {Read(team, "nameText")}"));

        static string Read(PvpCountDetailBar team, string part) => team.Object.FindDeep(part)!.Get<Text>()!.Value;
    }

    [Fact]
    public void PlayerConfirmingAfterBattleStartIsNotAdmitted()
    {
        Guest[] others = [Invite("Suli"), Invite("Bram")];
        others[0].Ask<PvpMakeRoomResponsePacket>(new PvpMakeRoomRequest
        {
            mission_no = 2402, map_no = 30401, maximum_jon = 4, rule_option = 5, timeLimit_sec = 300, waitTime_sec = 600, roomName = "Windy",
            inspection_ok = true,
        });
        var room = Server.Get<Rooms>().Open.Single();
        foreach (var other in others)
        {
            other.Ask<PvpReserveResponsePacket>(new PvpReserveRequest(room.Copy.No));
            GoIn(other, room);
        }
        Visit("Toggle", hasMenu: false);
        Choose<PvRoomCell>("Windy");
        Choose<Button>("Take part");
        Dialog<YesNoDialog>();
        room.Start();
        AnswerYes();
        Until(() => Messages.Contains("It has begun without you, and your place is gone."), "what became of the place", seconds: 5);
        Assert.Equal(Crosswind, Net.channelFieldNo);
    }

    [Fact]
    public void EnteringDungeonWarnsOfLosingReservedBattleSeat()
    {
        const int underloom = 10003;
        var guest = Invite("Suli");
        guest.Ask<PvpMakeRoomResponsePacket>(new PvpMakeRoomRequest
        {
            mission_no = Duel, map_no = Arena, maximum_jon = 2, rule_option = 3, timeLimit_sec = 180, waitTime_sec = 600, inspection_ok = true,
        });
        Assert.Equal(ServerApiResult.GAMEAPIRESULT_OK, Server.Get<Rooms>().Reserve(OnServer!.Character, Server.Get<Rooms>().Open.Single().Copy.No));
        Travel.Send(OnServer, new Place(underloom, 0, Server.Tables.npcData.Find(2101)!.position - 3 * Vector3.UnitZ, 0));
        Until(() => Net.channelFieldNo == underloom && IsPlaying, "the Underloom");
        Visit("Delve", hasMenu: false);
        Choose<GELM.Dungeon.RoomListCell>("The Button Cellar");
        Click(Window<GELM.Dungeon.RoomDetailContentView>().firstControl!);
        Assert.EndsWith("You have a place in The Bobbin's Head. If you go on, it is free again.", Dialog<YesNoDialog>().messageText.Value);
        AnswerYes();
        Until(() => Scenes.FindComponents<Text>().Exists(text => text.Value == "You have begun something else. Your place in The Bobbin's Head is free again."),
            "what became of it", seconds: 20);
    }

    [Fact]
    public void BattleRoomCreatorWithoutOpponentsIsSentBack()
    {
        Visit("Toggle", hasMenu: false);
        Choose<FrameCategoryView>("Make a room");
        Choose<PvRuleCell>("Red against blue");
        Choose<Button>("Make the room");
        AnswerYes();
        Until(() => PvController.CurrentState == PvController.PvState.Waiting && IsPlaying, "the arena");
        Assert.Equal((30401, 4), (Net.channelFieldNo, OnServer!.Field.Room!.Capacity));
        Until(() => Net.channelFieldNo == Crosswind && IsPlaying, "the way back", seconds: 90);
    }

    [Fact]
    public void GuildBattleListsMembersWithTheirFaces()
    {
        var suli = Invite("Suli");
        Found(OnServer!);
        Found(Server.World.Find(suli.No)!, "Kites");
        Server.Characters.Find(suli.No)!.Level = 30;
        var choices = new PvCreateUtility.RoomEditData(Server.Tables.pvRuleData.Find(299)!, Server.Tables);
        Assert.Equal(ServerApiResult.GAMEAPIRESULT_OK, suli.Ask<PvpMakeRoomResponsePacket>(new PvpMakeRoomRequest
        {
            mission_no = 299, map_no = choices.GetMapId(0), maximum_jon = choices.GetPersonNum(0), rule_option = choices.GetKillNum(0),
            timeLimit_sec = choices.GetTimeLimit(0) * 60, waitTime_sec = 600, roomName = "Windy", inspection_ok = true,
        }).result);
        Visit("Toggle", hasMenu: false);
        Choose<PvRoomCell>("Windy");
        Choose<AccordionView>("Kites");
        var cell = Window<GELM.PlayerListCellView>();
        Until(() => cell.profileIconLoader.iconImage.Enabled, "her face", seconds: 5);
    }

    [Fact]
    public void PlayerMovedToOtherTeamShowsNewFlagAndLeadsThatTeam()
    {
        const int leaders = 2404, stage = 30403;
        Guest[] others = [Invite("Suli"), Invite("Bram")];
        others[0].Ask<PvpMakeRoomResponsePacket>(new PvpMakeRoomRequest
        {
            mission_no = leaders, map_no = stage, maximum_jon = 4, rule_option = 5, timeLimit_sec = 300, waitTime_sec = 60, inspection_ok = true,
        });
        var room = Server.Get<Rooms>().Open.Single();
        foreach (var no in (int[])[others[0].No, others[1].No, Own.playerNo])
            Server.Get<Rooms>().Reserve(Server.Characters.Find(no)!, room.Copy.No);
        // The second player never arrives. The two players who do arrive are both in the red team at first.
        GoIn(others[0], room);
        CommonApi.PvpEnterMap(room.Copy.No);
        Until(() => Net.channelFieldNo == stage && IsPlaying, "the arena");
        Until(() => Icons().Contains("wvw_flag_red"), "a red flag", seconds: 15);
        Until(() =>
        {
            others[0].StayOn();
            return room.IsPlaying;
        }, "the start", seconds: 90);
        Until(() => Icons().Contains("wvw_flag_blue") && Icons().Contains("CrownIcon"), "a blue flag and a crown", seconds: 15);

        static string[] Icons() => [.. Own.overheadPanel!.Object.GetAllBelow<Image>().Select(image => image.Sprite?.Name ?? "")];
    }

    static void GoIn(Guest guest, Room room)
    {
        guest.Send(new CommandRequestPacket("mapchange", Numbers + room.Copy.No));
        guest.Wait<MobfieldChangeResponsePacket>();
        guest.ComeBack();
    }
}
