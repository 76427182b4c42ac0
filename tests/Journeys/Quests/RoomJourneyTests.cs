using GELM.Quest;
using Morvik.AutoGuide;

/// <summary>Several players complete a quest together in a private room.</summary>
public sealed class RoomJourneyTests : FieldJourney
{
    const int Town = 10001, Steps = 10102, Kiln = 10103, Loom = 30002, Quest = 22, RoomNumbers = 2_100_000_000, Plum = 1010060;

    QuestRoom? Room => Server.Get<Rooms>().Open.OfType<QuestRoom>().SingleOrDefault();
    static string Left => Scenes.FindComponents<CountPanel>().Select(panel => panel._countLabel.Value).LastOrDefault(text => text.Contains("left")) ?? "";

    [Fact]
    public void PlayersCompleteQuestRoomTogetherAndReceiveReward()
    {
        EnterField();
        Prepare(OnServer!.Character);
        Go(Steps);
        Visit("Cole", hasMenu: false);
        Choose<QuestCellView>("Weather for four");
        Choose<Button>("Take it on");
        Choose<Button>("Yes");
        Until(() => Net.channelFieldNo == Loom && IsPlaying, "the room");
        Assert.Equal(90, AdventurePoints.Of(OnServer!.Character, Server).points);
        Assert.Empty(OnServer.Field.Monsters);

        // The friend has the same quest and may join. The stranger does not have it and may not.
        var friend = Invite("Suli");
        var stranger = Invite("Bram");
        stranger.Send(new CommandRequestPacket("mapchange", RoomNumbers + Room!.Copy.No));
        stranger.Ask<PortalTouchResposePacket>(new CommandRequestPacket("GetSrvTime"));
        var listed = Assert.Single(friend.Ask<PvpListRoomResponsePacket>(new PvpListRequest { serch_mode = PvpRoomMode.MapQuest }).infoS!);
        Assert.Equal((1, 4, Quest), (listed.current_join, listed.maximum_join, listed.mission_no));
        Assert.Equal(ServerApiResult.GAMEAPIRESULT_OK, friend.Ask<PvpReserveResponsePacket>(new PvpReserveRequest(listed.room_uid)).result);
        friend.Ask<MobfieldChangeResponsePacket>(new CommandRequestPacket("mapchange", RoomNumbers + (int)listed.room_uid));
        friend.ComeBack();
        Assert.Equal(Loom, friend.Entry.inFieldNumber);

        // A third player joins through the board on which players ask for help, even without adventure points.
        AdventurePoints.Take(Server.Characters.Find(stranger.No)!, 100, Server);
        Until(() => Scenes.FindComponent<RescueBoard.Ctrl.RescueRequestController>() is not null, "the call for help", seconds: 10);
        Click(Scenes.FindComponent<RescueBoard.Ctrl.RescueRequestController>()!.button);
        Until(() => Room.WantsHelp, "a place on the board", seconds: 5);
        OnServer.Character.BlackList = [stranger.No];
        Assert.Empty(stranger.Ask<ReliefListResponsePacket>(new ReliefListRequestPacket()).infoS!);
        OnServer.Character.BlackList = [];
        var call = Assert.Single(stranger.Ask<ReliefListResponsePacket>(new ReliefListRequestPacket()).infoS!);
        stranger.Ask<MobfieldChangeResponsePacket>(new ReliefMoveMapRequestPacket(call.crossFieldNo, call.baseFieldNo, call.portNo, call.room_uid));
        stranger.ComeBack();

        Choose<Button>("Start");
        Choose<Button>("Yes");
        Until(() => Left == "9 of 9 left", "monsters", seconds: 10);
        Assert.Equal((9, 9), friend.Heard<DungeonEnemyRest>() is [.., var rest] ? (rest.remainingCount, rest.maxCount) : default);
        Until(() => SceneManager.mobManager.spownMonsterList.Count > 0, "a monster", seconds: 10);

        // Players who lose their connection in the middle of the fight can return.
        friend.ComeBack();
        Assert.Equal(Loom, friend.Entry.inFieldNumber);
        Defeat();
        Until(() => Left == "8 of 9 left", "one less", seconds: 3);
        while (OnServer.Field.Monsters.Count > 0)
            Defeat();
        Until(() => SceneManager.portalManager.Portal.Exists(portal => portal.m_portalType == PortalController.PortalType.QUEST_MAP), "the way out", seconds: 10);
        Assert.Contains(friend.Heard<PvpNotifyResponsePacket>(), notice => notice.type == PvpNotifyType.PvpNotifyType_Finish);

        GoThroughPortal(Steps);
        var money = Own.playerStatus.money;
        Visit("Cole", hasMenu: false);
        Choose<Button>("Report");
        Choose<Button>("Yes");
        Choose<Button>("Close");
        Until(() => Own.playerStatus.money == money + 900, "the reward", seconds: 5);
        Assert.DoesNotContain(Logged, line => line.Level >= LogLevel.Error);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void PlayerCanReturnToQuestRoomAfterDeathWithoutPayingAgain(bool isLed)
    {
        EnterField();
        Prepare(OnServer!.Character);
        Go(Steps);
        AdventurePoints.Take(OnServer!.Character, 88, Server);
        var room = FallInTheRoom();
        Go(Steps);
        if (isLed)
            Own.autoGuideController.Begin(AutoGuidePlayerController.AutoType.GuideAndQuest);
        else
        {
            Visit("Cole", hasMenu: false);
            Choose<Button>("In progress");
            Choose<Button>("Join");
            Assert.Equal("Set out for this quest now? Weather for four", Dialog<YesNoDialog>().messageText.Value);
            AnswerYes();
        }
        Until(() => Net.channelFieldNo == Loom && IsPlaying, "the room again", seconds: 60);
        Assert.Equal((room, 2), (OnServer!.Field.Room, AdventurePoints.Of(OnServer.Character, Server).points));
    }

    [Fact]
    public void StartingAnotherQuestRoomWarnsOfLosingReservedSeat()
    {
        EnterField();
        Prepare(OnServer!.Character);
        Go(Steps);
        var room = FallInTheRoom();
        Visit("Odile", hasMenu: false);
        Choose<QuestCellView>("The loose end");
        Choose<Button>("Take it on");
        Assert.Contains("You have a place in", Dialog<YesNoDialog>().messageText.Value);
        Dialog<YesNoDialog>().OnBackKey();
        Pass(1);
        Assert.True(room.Has(OnServer!.Character));
    }

    [Fact]
    public void AutoPlayKeepsReservedQuestRoomSeatAndDoesAnotherQuest()
    {
        const int garden = 21;
        EnterField();
        Prepare(OnServer!.Character);
        Go(Steps);
        var room = FallInTheRoom();
        var character = OnServer!.Character;
        character.Quests[garden] = new int[3];
        GameSystem.inst.questData.UpdateQuestInfoListAsync();
        Until(() => GameSystem.inst.questData.SetTrackingQuest(garden), "another quest with a room", seconds: 5);
        Own.autoGuideController.Begin(AutoGuidePlayerController.AutoType.GuideAndQuest);
        Until(() => Net.channelFieldNo != Town && IsPlaying, "the way there", seconds: 30);
        Until(() => Net.channelFieldNo == Town && IsPlaying, "the way to somebody else", seconds: 30);
        Assert.True(room.Has(character));
    }

    [Theory]
    [InlineData("Cole", "Weather for four", Loom)]
    [InlineData("Odile", "The loose end", 30003)]
    public void ReconnectedPlayerFindsExitOfCompletedQuestRoom(string person, string quest, int hall)
    {
        EnterField();
        Prepare(OnServer!.Character);
        if (person == "Cole")
            Go(Steps);
        Visit(person, hasMenu: false);
        Choose<QuestCellView>(quest);
        Choose<Button>("Take it on");
        Choose<Button>("Yes");
        Until(() => Net.channelFieldNo == hall && IsPlaying, "the room");
        if (Room!.IsWaiting)
            Room.Start();
        OnServer!.Session.End();
        Until(() => !IsPlaying, "the lost line");
        foreach (var monster in Room!.Copy.Field.Monsters.ToArray())
            Room.Copy.Field.Bury(monster, Server.Time);
        Until(() => Room!.IsOver, "the end of the fight");
        Until(() => Net.channelFieldNo == hall && IsPlaying, "the room again");
        Until(() => SceneManager.portalManager.Portal.Exists(portal => portal.m_portalType == PortalController.PortalType.QUEST_MAP), "the way out", seconds: 10);
        Assert.InRange(GameSystem.inst.dungeonController!.GetCountTime(), 200, 300);
    }

    [Fact]
    public void PlayerRemovedFromPartyStaysInQuestRoom()
    {
        EnterField();
        Prepare(OnServer!.Character);
        var suli = Invite("Suli");
        JoinParty(suli);
        Go(Steps);
        Visit("Cole", hasMenu: false);
        Choose<QuestCellView>("Weather for four");
        Choose<Button>("Take it on");
        Choose<Button>("Yes");
        Until(() => Net.channelFieldNo == Loom && IsPlaying, "the room");
        Room!.Start();
        suli.Send(new PartyExpelRequest(Own.playerNo));
        Until(() => GameSystem.inst.chatDatas.allLogDatas.Any(line => line.message == "You have been removed from the party."), "the news", seconds: 5);
        Pass(3);
        Assert.Equal((Loom, 0), (Net.channelFieldNo, Messages.Count));
    }

    [Fact]
    public void PartyMembersShareQuestRoomAndOneCanStayAlone()
    {
        EnterField();
        Prepare(OnServer!.Character);
        var suli = Invite("Suli");
        JoinParty(suli);
        Go(Steps);
        Go(Town);
        // Nobody outside the party can come into the room of a season.
        var quest = Server.Tables.questData.FindAll(quest => quest.type == QuestElement.Type.Event && quest.isDuringPeriod(Server.EventTime.Now)).Single();
        Server.Characters.Find(suli.No)!.Quests[quest.questId] = new int[3];
        suli.Ask<PvpMakeRoomResponsePacket>(new PvpMakeRoomRequest { mode = PvpRoomMode.MapQuest, mission_no = quest.questId });
        suli.Ask<MobfieldChangeResponsePacket>(new CommandRequestPacket("mapchange", RoomNumbers + Room!.Copy.No));
        suli.ComeBack();
        Visit("Odile", hasMenu: false);
        var shown = GlobalResources.instance.questData.Find(quest.questId)!;
        Choose<QuestCellView>(shown.categoryName);
        Choose<QuestCellView>(shown.name);
        Choose<Button>("Take it on");
        Assert.Contains("Waiting there already: Suli", Dialog<YesNoDialog>().messageText.Value);
        AnswerYes();
        Until(() => Net.channelFieldNo == quest.specialDefeatFieldNo && IsPlaying, "the room");
        Assert.Equal(2, Room!.Players.Count());
        Assert.DoesNotContain(suli.Heard<ChatResponsePacket>(), line => line.inMessage!.StartsWith("Who comes along?"));
        Until(() => QuestMapController.instance is { ParticipantNum: 2 }, "the companion", seconds: 5);

        // The leader leaves the room and the party after the start.
        Room.Start();
        Travel.SendBack(Server.World.Find(suli.No)!);
        suli.ComeBack();
        suli.Send(new PartyLeaveRequest());
        Until(() => QuestMapController.instance is { ParticipantNum: 1 }, "solitude", seconds: 5);
        OnServer!.Session.End();
        Until(() => !IsPlaying, "the lost line");
        Until(() => Net.channelFieldNo == quest.specialDefeatFieldNo && IsPlaying, "the room again");
        Pass(5);
        Assert.Equal((quest.specialDefeatFieldNo, "The connection was lost. You will be logged in again."), (Net.channelFieldNo, Assert.Single(Messages)));
        Assert.DoesNotContain(Logged, line => line.Level >= LogLevel.Error);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WorldBossIsFoughtTogetherAndLeadsToNextBoss(bool hasNextQuest)
    {
        const int looseEnd = 23, end = 30003;
        EnterField();
        // Accepts another quest, whose fight takes place in the same room as the second boss.
        OnServer!.Character.Quests[Quest] = new int[3];
        Prepare(OnServer.Character);
        // Enters another map and comes back, because the client requests the list of quests only when it enters a map.
        Go(Steps);
        Go(Town);
        Visit("Odile", hasMenu: false);
        Choose<QuestCellView>("The loose end");
        Choose<Button>("Take it on");
        Choose<Button>("Yes");
        Until(() => Net.channelFieldNo == end && IsPlaying, "the boss", seconds: 30);
        var boss = Assert.Single(OnServer!.Field.Monsters);

        // Players who arrive later join the same fight.
        var friend = Invite("Suli");
        Server.Characters.Find(friend.No)!.Quests[looseEnd] = new int[3];
        Assert.Equal(MapApiResult.PACKET_RES_OK,
            friend.Ask<PvpMakeRoomResponsePacket>(new PvpMakeRoomRequest { mode = PvpRoomMode.WorldBossQuest, mission_no = looseEnd }).result_as_mapapi);
        friend.Ask<MobfieldChangeResponsePacket>(new CommandRequestPacket("mapchange", RoomNumbers + Room!.Copy.No));
        friend.ComeBack();
        Until(() => Others.Count == 1, "a friend", seconds: 10);

        Wounds.Strike(Server.World.Find(friend.No)!, boss, boss.Hp / 3);
        while (OnServer.Field.Monsters.Count > 0)
            Defeat();
        Until(() => SceneManager.portalManager.Portal.Exists(portal => portal.m_portalType == PortalController.PortalType.QUEST_MAP), "the way out", seconds: 10);
        Assert.All([OnServer.Character, Server.Characters.Find(friend.No)!], character => Assert.Equal(1, character.Quests[looseEnd][0]));
        Until(() => GameSystem.inst.questData.FindQuestInfo(looseEnd) is { isWaitReport: true }, "the news that it is done", seconds: 5);

        // A portal behind the boss leads to the next boss. It also works for players who have already accepted the quest for that boss.
        if (hasNextQuest)
        {
            OnServer.Character.Quests[24] = new int[3];
            GameSystem.inst.questData.UpdateQuestInfoListAsync();
            Until(() => GameSystem.inst.questData.CheckQuestAccept(24), "another quest", seconds: 5);
        }
        const int stormLoom = 30002;
        Own.goal = SceneManager.portalManager.Portal.Find(portal => portal.m_portalType == PortalController.PortalType.GRAID_QUEST_NEXT)!.Transform.Position;
        Until(() => Net.channelFieldNo == stormLoom && IsPlaying, "the next boss", seconds: 30);
        Until(() => Scenes.FindComponent<ProgressPanel>()!.questPage.titleText.Value == "The tied end", "what is fought for", seconds: 5);
        while (OnServer!.Field.Monsters.Count > 0)
            Defeat();
        Until(() => SceneManager.portalManager.Portal.Exists(portal => portal.m_portalType == PortalController.PortalType.QUEST_MAP), "the way out", seconds: 10);
        GoThroughPortal(Town);
        Assert.DoesNotContain(Logged, line => line.Level >= LogLevel.Error);
    }

    [Fact]
    public void SeasonalQuestRoomCanBeCompleted()
    {
        EnterField();
        Prepare(OnServer!.Character);
        Go(Steps);
        Go(Town);
        var quest = Assert.Single(Server.Tables.questData.FindAll(quest => quest.type == QuestElement.Type.Event && quest.isDuringPeriod(Server.EventTime.Now)));
        Visit("Odile", hasMenu: false);
        var shown = GlobalResources.instance.questData.Find(quest.questId)!;
        Choose<QuestCellView>(shown.categoryName);
        Choose<QuestCellView>(shown.name);
        Choose<Button>("Take it on");
        Choose<Button>("Yes");
        Until(() => Net.channelFieldNo == quest.specialDefeatFieldNo && IsPlaying, "the room");
        Choose<Button>("Start");
        Choose<Button>("Yes");
        Until(() => OnServer!.Field.Monsters.Count > 0, "monsters", seconds: 10);
        var goal = Scenes.FindComponent<ProgressPanel>()!.questPage.messageText;
        var open = goal.Value;
        while (OnServer!.Field.Monsters.Count > 0)
            Defeat();
        Until(() => SceneManager.portalManager.Portal.Exists(portal => portal.m_portalType == PortalController.PortalType.QUEST_MAP), "the way out", seconds: 10);
        Until(() => goal.Value != open, "the goal marked as reached", seconds: 5);
        GoThroughPortal(Town);
        Assert.InRange(Vector3.Distance(Own.Transform.Position, Places.At(Server, Town, 7).Position), 0, 3);
        Assert.DoesNotContain(Logged, line => line.Level >= LogLevel.Error);
    }

    [Fact]
    public void MissingAdventurePointsForFerryCanBeRestoredWithItems()
    {
        EnterField();
        GrowTo(20);
        OnServer!.Character.Money = 150;
        OnServer.Character.Dp = 2;
        OnServer.Character.DpTime = Server.Now;
        OnServer.Bag.Add(Server.Tables.itemData.Find(Plum)!, 3);
        OnServer.ShowStatus();
        GELM.Transport.TransportWindowController.Create().UpdateContent(null, null, MainTowerTransportRequest.NoItem, null);
        Until(() => Scenes.FindComponents<GELM.Transport.TransportListCell>().Count > 1, "the destinations", seconds: 5);
        Dialog<FrameWindow>();
        Click(Scenes.FindComponents<GELM.Transport.TransportListCell>().Single(cell => cell.fieldElement.field_no == Kiln));
        Choose<Button>("OK");
        Choose<Button>("Yes");
        Until(() => Net.channelFieldNo == Kiln && IsPlaying, "the Hollow Kiln");
        Assert.Equal(12, AdventurePoints.Of(OnServer!.Character, Server).points);
    }

    Guest Invite(string name)
    {
        var guest = new Guest(Server, name, (condition, what) => Until(condition, what));
        Prepare(Server.Characters.Find(guest.No)!);
        return guest;
    }

    void JoinParty(Guest leader)
    {
        leader.Send(new PartyInviteAskRequest(Own.playerNo, "Come along!"));
        Until(() => FriendManager.m_inst!.GetApplyList(FriendManager.ApplyKind.Party).Count == 1, "a question", seconds: 5);
        CommonApi.AnswerPartyInviteStart(_ => { }, leader.No, true);
        Until(() => PartyManager.inst!.IsPartyMember(leader.No), "a party", seconds: 15);
    }

    void Prepare(Character character)
    {
        character.Level = 14;
        foreach (var quest in Enumerable.Range(1, 12))
            character.DoneQuests[quest] = new(2026, 1, 1);
        Server.Characters.Save(character);
    }

    QuestRoom FallInTheRoom()
    {
        Visit("Cole", hasMenu: false);
        Choose<QuestCellView>("Weather for four");
        Choose<Button>("Take it on");
        Choose<Button>("Yes");
        Until(() => Net.channelFieldNo == Loom && IsPlaying, "the room");
        var room = Room!;
        room.Start();
        PagedMessageWindow.DestroyWindow();
        Fall();
        Click(Dialog<GELM.HomePointReturnDialog>().returnButton);
        AnswerYes();
        Until(() => Net.channelFieldNo == Town && IsPlaying, "where one wakes up");
        return room;
    }

    void Go(int field)
    {
        Travel.Send(OnServer!, Places.At(Server, field, 0));
        Until(() => Net.channelFieldNo == field && IsPlaying, $"field {field}");
    }

    void Defeat()
    {
        var monster = OnServer!.Field.Monsters[0];
        Wounds.Strike(OnServer, monster, monster.Hp);
        Step();
    }
}
