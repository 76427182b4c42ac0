using Config.Window;
using GELM;
using GELM.Quest;
using Morvik.AutoGuide;
using Morvik.AutoGuide.ActionNode;
using static Morvik.AutoGuide.AutoGuidePlayerController;

/// <summary>Auto-play hunts, travels and does quests by itself until the player takes over.</summary>
public sealed class AutoPlayJourneyTests : HuntJourney
{
    const int Bells = 1, Dew = 2, Costume = 201, Companion = 61, FarLight = 71;
    const int Skyarcher = 3, Bow = 2010031;
    const int Town = 10001, Steps = 10102, Kiln = 10103, Ledge = 10104, Quay = 10002, HasSeenTheQuay = 601;

    // Logs in with a character that has completed some quests and has accepted others.
    void EnterAfter(IEnumerable<int> done, int level, params int[] begun)
    {
        var character = Server.Characters.Find(Chosen.PlayerNo)!;
        foreach (var quest in done)
            character.DoneQuests[quest] = new(2026, 1, 1);
        foreach (var quest in begun)
            character.Quests[quest] = new int[3];
        character.Level = level;
        Server.Characters.Save(character);
        EnterField();
    }

    [Fact]
    public void AutoPlayContinuesHuntingAfterManualMovementUntilStopped()
    {
        EnterField();
        WalkToMeadow();
        Settle();
        Press(KeyCode.Tab, 0.1);
        Dialog<ConfigDialog>().OnBackKey();
        Until(() => Own.autoGuideController.CheckIsRunning(AutoType.Hunt), "a hunt", seconds: 5);
        Until(() => Own.playerStatus.experience > 0, "the end of a fight", seconds: 40);
        Assert.Equal((byte)AutoType.Hunt, OnServer!.AutoState);

        // The player's own movements have priority, and auto-play continues after them.
        Until(() => !Own.isAnyAction, "a free moment");
        var before = Own.Transform.Position;
        var experience = Own.playerStatus.experience;
        Press(KeyCode.S, 1);
        Assert.True(Vector3.Distance(before, Own.Transform.Position) > 2);
        Until(() => Own.playerStatus.experience > experience, "another fight", seconds: 40);

        Press(KeyCode.Tab, 0.1);
        Assert.False(Own.autoGuideController.IsRunning);
        Until(() => OnServer!.AutoState == 0, "news for others", seconds: 2);
    }

    [Fact]
    public void AutoPlayWaitsAtQuestNpcWhilePlayerIsActive()
    {
        const int threads = 141, pot = 2, lunch = 3;
        EnterField();
        GrowTo(5);
        var character = OnServer!.Character;
        foreach (var quest in (int[])[Bells, pot])
            character.DoneQuests[quest] = Server.EventTime.Today;
        character.Quests[threads] = new int[3];
        character.Quests[lunch] = new int[3];
        GameSystem.inst.questData.UpdateQuestInfoListAsync();
        Until(() => GameSystem.inst.questData.SetTrackingQuest(threads), "the quest", seconds: 5);
        Own.autoGuideController.Begin(AutoType.GuideAndQuest);
        Until(() => IsHandingOver, "Liselot", seconds: 60);
        for (var i = 0; i < 40; i++)
        {
            Input.MoveMouse(new(300 + i, 300));
            Pass(1);
        }
        Assert.True(IsHandingOver);
        var idle = Clock.Now;
        Until(() => !IsHandingOver, "the way on", seconds: 20);
        Assert.InRange(Clock.Now - idle, 10, 20);
        GameSystem.inst.questData.SetTrackingQuest(lunch);
        Assert.Contains("Liselot", Scenes.FindComponent<ProgressPanel>()!.questPage.messageText.Value);

        // Players who select the same quest again want auto-play to lead them to its NPC again.
        GameSystem.inst.questData.SetTrackingQuest(threads);
        Own.autoGuideController.TryAgain(GameSystem.inst.questData.trackingQuestInfo!);
        Until(() => IsHandingOver, "Liselot again", seconds: 60);
        Assert.Equal(threads, GameSystem.inst.questData.trackingQuestId);
    }

    [Fact]
    public void AutoPlayLeadsToNextNpcAfterQuestConversation()
    {
        const int neighbours = 16;
        EnterField();
        GrowTo(5);
        OnServer!.Character.Quests[neighbours] = new int[3];
        GameSystem.inst.questData.UpdateQuestInfoListAsync();
        Until(() => GameSystem.inst.questData.SetTrackingQuest(neighbours), "the quest", seconds: 5);
        Own.autoGuideController.Begin(AutoType.GuideAndQuest);
        Until(() => IsHandingOver, "Marigold", seconds: 60);
        Press(KeyCode.F, 0.1);
        ReadOn(() => Scenes.FindComponent<MenuWindowBase>() is not null);
        Leave();
        var next = GlobalResources.instance.npcData.FindAll(Town).Find(person => person.name == "Brannock")!.position;
        Until(() => Vector3.Distance(Own.Transform.Position, next) < 4, "Brannock", seconds: 15);
        Assert.DoesNotContain(InformTextWindow.instance.Object.GetAllBelow<Text>(), line => line.Value.Contains("Marigold"));
    }

    [Fact]
    public void AutoPlayTurnsToTheNpcWhomThePlayerShouldAddress()
    {
        EnterField();
        // Odile stands just as near, in the direction in which the character arrives.
        var pip = GlobalResources.instance.npcData.FindAll(Town).Find(person => person.name == "Pip")!;
        var away = Vector3.Transform(Vector3.UnitZ, Angles.Yaw(pip.directionY));
        Own.Transform.Position = pip.position + away * 2;
        Own.FaceTo(Own.Transform.Position + away);
        Assert.Equal("Odile", Own.FindTalkPartner()?.NpcElement.name);
        GlobalParameter.Set(ParameterType.DestinationNPCNo, pip.npcNo);
        Own.autoGuideController.StartNode(new HandOverActionNode());
        Settle();
        Assert.Equal("Pip", Own.FindTalkPartner()?.NpcElement.name);
    }

    [Fact]
    public void AutoPlayTravelsOnlyAfterPlayerHasLeftMenuButtons()
    {
        EnterField();
        WalkToMeadow();
        UIManager.inst.SetMainUIMenuSelectMode(true);
        Own.autoGuideController.StartNode(new ReturnHomeActionNode());
        Pass(2);
        Assert.Null(Scenes.FindComponent<CountDownOkDialog>());
        UIManager.inst.SetMainUIMenuSelectMode(false);
        Until(() => Scenes.FindComponent<CountDownOkDialog>() is not null, "the countdown", seconds: 2);
    }

    static bool IsHandingOver => Own.autoGuideController.MainNode?.CurrentActionNode is HandOverActionNode;

    [Fact]
    public void AutoPlayArcherAttacksFromBowRange()
    {
        var character = Server.Characters.Find(Chosen.PlayerNo)!;
        character.Job = Skyarcher;
        character.Jobs[Skyarcher] = new() { IsOpen = true };
        character.Level = 5;
        Server.Characters.Save(character);
        EnterField();
        var bow = Server.Tables.itemData.Find(Bow)!;
        OnServer!.Bag.Add(bow, 1);
        Assert.Null(Equipping.PutOn(OnServer.Character, EquipListResponsePacket.EquipParts.Right, OnServer.Bag.Free(Bow)[0].Uid, Server));
        Equipping.Show(OnServer);
        WalkToMeadow();
        Settle();
        var far = SceneManager.mobManager.spownMonsterList.Where(monster => DistanceTo(monster) > 16).MinBy(DistanceTo)!;
        var fight = new AttackTargetActionNode { isSwapTargetMonter = false };
        fight.SendParameter(far);
        Own.autoGuideController.StartNode(fight);
        Until(() => Own.skillContoroler.isAttacking(), "the first arrow", seconds: 20);
        Assert.InRange(DistanceTo(far), 7, 16);
    }

    [Fact]
    public void AutoPlayHealerHealsWoundedPartyMemberEvenIfNoEnemiesAreNear()
    {
        const int threadmage = 4, staff = 2010041, warmHands = 225;
        var character = Server.Characters.Find(Chosen.PlayerNo)!;
        character.Job = threadmage;
        character.Jobs[threadmage] = new() { IsOpen = true };
        character.Skills.Add(warmHands);
        // All monsters on the ledge are too strong for this character.
        EnterAfter([], level: 9);
        OnServer!.Bag.Add(Server.Tables.itemData.Find(staff)!, 1);
        Assert.Null(Equipping.PutOn(OnServer.Character, EquipListResponsePacket.EquipParts.Right, OnServer.Bag.Free(staff)[0].Uid, Server));
        Equipping.Show(OnServer);
        Travel.Send(OnServer, Places.At(Server, Ledge, 1));
        Until(() => Net.channelFieldNo == Ledge && IsPlaying, "the ledge");
        Settle();
        var bar = ShortCutManager.m_inst!;
        bar.StartTask(bar.TakeUp(GlobalResources.instance.skillItemData.Find(warmHands)!, 0));
        var suli = Invite("Suli");
        FormParty(suli);
        var friend = Seen(suli);
        Own.autoGuideController.Begin(AutoType.Hunt);
        Until(() =>
        {
            friend.stHpRate = 20;
            return bar.normalShortcut.GetRegistedSkillInstance(warmHands) is { RemainCoolTime: > 0 };
        }, "warm hands", seconds: 10);
    }

    [Fact]
    public void AutoPlayFightsEvenIfPartyLeaderIsUnreachable()
    {
        EnterField();
        WalkToMeadow();
        Settle();
        var suli = Invite("Suli");
        suli.Send(new PartyInviteAskRequest(Own.playerNo, ""));
        Until(() => FriendManager.m_inst!.GetApplyList(FriendManager.ApplyKind.Party).Count == 1, "a question", seconds: 5);
        CommonApi.AnswerPartyInviteStart(_ => { }, suli.No, true);
        Until(() => PartyManager.inst!.IsPartyMember(suli.No), "a party", seconds: 15);
        suli.Send(new AutoHuntChangeStatusRequest((byte)AutoType.Hunt));
        var leader = Seen(suli);
        Until(() => leader.autoEnabled, "a leader", seconds: 5);
        var perch = Own.Transform.Position + new Vector3(0, 12, 10);
        Own.autoGuideController.Begin(AutoType.Hunt);
        Until(() =>
        {
            leader.Transform.Position = perch;
            return Own.playerStatus.experience > 0;
        }, "the end of a fight", seconds: 40);
    }

    [Fact]
    public void AutoPlayReturnsToHuntingMapAfterPlayerDeath()
    {
        EnterField();
        WalkToMeadow();
        Settle();
        Own.autoGuideController.Begin(AutoType.Hunt);
        Until(() => Own.playerStatus.experience > 0, "the end of a fight", seconds: 40);
        Fall();
        Click(Dialog<HomePointReturnDialog>().returnButton);
        AnswerYes();
        Until(() => Net.channelFieldNo != Meadow && IsPlaying, "home", seconds: 20);
        var experience = Own.playerStatus.experience;
        Until(() => Net.channelFieldNo == Meadow && Own.playerStatus.experience > experience, "another fight", seconds: 90);
    }

    [Fact]
    public void AutoPlayReturnsToHuntingMapAfterSecondDeathOnTheWay()
    {
        EnterField();
        GrowTo(14);
        Travel.Send(OnServer!, Places.At(Server, Kiln, 0));
        Until(() => Net.channelFieldNo == Kiln && IsPlaying, "the kiln");
        Settle();
        Own.autoGuideController.Begin(AutoType.Hunt);
        FallAndGoHome();
        Until(() => Net.channelFieldNo == Steps && IsPlaying, "the way back", seconds: 90);
        FallAndGoHome();
        Until(() => Own.autoGuideController.CheckIsRunning(AutoType.Hunt), "the hunt", seconds: 90);
        Assert.Equal(Kiln, Net.channelFieldNo);

        void FallAndGoHome()
        {
            Pass(1);
            Fall();
            Click(Dialog<HomePointReturnDialog>().returnButton);
            AnswerYes();
            Until(() => Net.channelFieldNo == Town && IsPlaying, "home", seconds: 20);
        }
    }

    [Fact]
    public void AutoPlayCompletesQuestAndContinuesWithNextOne()
    {
        EnterField();
        Settle();
        Own.autoGuideController.BeginWithSetting(AutoType.GuideAndQuest);
        Until(() => GameSystem.inst.questData.CheckQuestClear(Bells), "a quest that is done");
        var reward = GlobalResources.instance.questData.Find(Bells)!.rewardMoneyRange.minValue;
        Until(() => InformTextWindow.instance.Object.GetAllBelow<Text>().Exists(line => line.Object.ActiveInHierarchy && line.Value.Contains($"{reward:#,0}")),
            "word of what it brought", seconds: 10);
        Until(() => GameSystem.inst.questData.trackingQuestId == Dew, "the next quest", seconds: 20);
        Assert.True(Own.autoGuideController.IsRunning);
        Assert.DoesNotContain(Logged, line => line.Level >= LogLevel.Error);
    }

    [Fact]
    public void AutoPlayCompletesQuestThatRequiresVisitingPlace()
    {
        EnterAfter(Enumerable.Range(1, 12).Append(Costume), level: 20, FarLight);
        Travel.Send(OnServer!, Places.At(Server, Ledge, 1));
        Until(() => Net.channelFieldNo == Ledge && IsPlaying, "the ledge");
        Settle();
        var quests = GameSystem.inst.questData;
        quests.SetTrackingQuest(quests.FindQuestInfo(FarLight));
        Own.autoGuideController.BeginWithSetting(AutoType.GuideAndQuest);
        Until(() => Net.channelFieldNo == Quay, "the ferry", seconds: 60);
        Until(() => quests.CheckQuestClear(FarLight), "somebody who hears of it", seconds: 60);
    }

    /// <summary>
    /// Auto-play finds the route to another map: on foot through Dewbell Rise, directly to the town, or to the town and from there by a
    /// free ferry.
    /// </summary>
    [Theory]
    [InlineData(Companion, Meadow)]
    [InlineData(2101, Town)]
    [InlineData(3401, Town, Quay)]
    public void AutoPlayChoosesSuitableRouteToQuestOnAnotherMap(int errand, params int[] way)
    {
        var character = Server.Characters.Find(Chosen.PlayerNo)!;
        character.DoneQuests[Bells] = new(2026, 1, 1);
        character.Achievements = [HasSeenTheQuay];
        character.Level = 16;
        character.Quests[errand] = new int[3];
        Server.Characters.Save(character);
        EnterField();
        Travel.Send(OnServer!, Places.At(Server, Steps, 0));
        Until(() => Net.channelFieldNo == Steps && IsPlaying, "the steps");
        Settle();
        GameSystem.inst.questData.SetTrackingQuest(GameSystem.inst.questData.FindQuestInfo(errand));
        Own.autoGuideController.Begin(AutoType.GuideAndQuest);
        var last = Steps;
        foreach (var next in way)
        {
            Until(() => Net.channelFieldNo != last, "another field", seconds: 90);
            Assert.Equal(next, last = Net.channelFieldNo);
        }
    }

    /// <summary>Auto-play reaches a map without a portal by talking to the NPC in town who takes players there.</summary>
    [Theory]
    [InlineData(2103, 12, 10003)]
    [InlineData(2501, 20, 10004)]
    public void AutoPlayReachesMapWithoutPortalThroughNpc(int errand, int level, int hall)
    {
        EnterAfter([Bells], level, errand);
        Travel.Send(OnServer!, Places.At(Server, Meadow, 0));
        Until(() => Net.channelFieldNo == Meadow && IsPlaying, "the meadow");
        Settle();
        GameSystem.inst.questData.SetTrackingQuest(GameSystem.inst.questData.FindQuestInfo(errand));
        Own.autoGuideController.Begin(AutoType.GuideAndQuest);
        Until(() => Net.channelFieldNo == hall && IsPlaying, "the hall", seconds: 90);
    }

    /// <summary>Auto-play finds the way out of a house or a guild hall, which have no portals.</summary>
    [Theory]
    [InlineData("own")]
    [InlineData("friend")]
    [InlineData("guild")]
    public void AutoPlayFindsWayOutOfHomeAndGuildHall(string whose)
    {
        const int Home = 30101, Hall = 30201;
        EnterAfter(Enumerable.Range(1, 12).Append(Costume), level: 12);
        if (whose == "guild")
        {
            var guild = Found(OnServer!);
            guild.Level = 2;
            guild.Points = 3000;
            CommonApi.GuildRoomOpenStart();
            Until(() => guild.House is not null, "a hall", seconds: 5);
            Settle();
            CommonApi.GuildRoomEntry();
        }
        else
        {
            var character = OnServer!.Character;
            var owner = whose == "own" ? character : Server.Characters.Find(Invite("Suli", inTown: true).No)!;
            owner.MyRoom = new() { Type = 1, Types = [1], Guests = [character.No] };
            if (owner != character)
            {
                owner.Friends.Add(character.No);
                character.Friends.Add(owner.No);
            }
            CommonApi.MapChangeCharactorRoom(owner.No);
        }
        Until(() => Net.channelFieldNo is Home or Hall && IsPlaying, "the room", seconds: 60);
        Settle();
        Own.autoGuideController.Begin(AutoType.GuideAndQuest);
        Until(() => Net.channelFieldNo is not (Home or Hall) && IsPlaying, "the way out", seconds: 60);
        Pass(5);
        Assert.True(Own.autoGuideController.IsRunning);
    }

    [Fact]
    public void AutoPlayFinishesFightButDelaysQuestWhileWindowIsOpen()
    {
        EnterField();
        WalkToMeadow();
        Settle();
        // The quest's goal has been reached, but the player has just attacked a monster. Auto-play has to finish this fight first.
        OnServer!.Character.Quests[Bells] = [3, 0, 0];
        GameSystem.inst.questData.UpdateQuestInfoListAsync();
        Approach(Dewbell);
        Press(KeyCode.V, 0.1);
        MainMenuExec.CreateUIManager(MainMenuExec.UIManagerKind.STATUS);
        Own.autoGuideController.Begin(AutoType.GuideAndQuest);
        Until(() => Own.playerStatus.experience > 0, "the end of the fight", seconds: 60);
        Pass(60);
        Assert.True(Own.autoGuideController.IsRunning);
        Leave();
        Until(() => GameSystem.inst.questData.CheckQuestClear(Bells), "somebody who hears of it", seconds: 90);
    }

    [Fact]
    public void AutoPlayReportsCompletedQuestToNpcOnTheWay()
    {
        EnterField();
        GrowTo(6);
        var character = OnServer!.Character;
        character.Quests[Bells] = [3, 0, 0];
        character.Quests[9] = new int[3];
        GameSystem.inst.questData.UpdateQuestInfoListAsync();
        Until(() => GameSystem.inst.questData.SetTrackingQuest(9), "another quest", seconds: 5);
        Own.autoGuideController.Begin(AutoType.GuideAndQuest);
        Until(() => GameSystem.inst.questData.CheckQuestClear(Bells), "Odile, who hears of it", seconds: 60);
        Assert.Equal(Town, Net.channelFieldNo);
        Assert.Equal(9, GameSystem.inst.questData.trackingQuestId);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AutoPlayNeverStartsMultiplayerQuestByItself(bool isTakenOn)
    {
        const int looseEnd = 23, everyDay = 2, opensEveryDay = 8;
        var character = Server.Characters.Find(Chosen.PlayerNo)!;
        foreach (var quest in Enumerable.Range(2, 14))
            character.DoneQuests[quest] = Server.EventTime.Today;
        character.Achievements = [opensEveryDay];
        character.Level = 14;
        character.Quests[Bells] = [3, 0, 0];
        if (isTakenOn)
            character.Quests[looseEnd] = new int[3];
        Server.Characters.Save(character);
        EnterField();
        Settle();
        // The next step of this quest chapter is a quest for several players. Auto-play must not start it by itself.
        Assert.True(isTakenOn || GameSystem.inst.guideLineManager.ChangeActiveGroup(everyDay));
        Assert.True(GameSystem.inst.questData.SetTrackingQuest(Bells));
        Own.autoGuideController.Begin(AutoType.GuideAndQuest);
        Until(() => GameSystem.inst.questData.CheckQuestClear(Bells), "Odile, who hears of it", seconds: 60);
        Until(() => Net.channelFieldNo != Town && IsPlaying, "something else to do", seconds: 120);
        Assert.Null(GameSystem.inst.dungeonController);
        Assert.Equal(isTakenOn, GameSystem.inst.questData.CheckQuestAccept(looseEnd));
    }

    [Fact]
    public void AutoPlayGoesToQuestGiverIfRequiredItemsAreAlreadyInBag()
    {
        const int wool = 4010021, twill = 142;
        EnterAfter(Enumerable.Range(1, 7).Append(twill), level: 8);
        OnServer!.Bag.Add(Server.Tables.itemData.Find(wool)!, 6);
        Travel.Send(OnServer, Places.At(Server, Meadow, 0));
        Until(() => Net.channelFieldNo == Meadow && IsPlaying, "the meadow");
        Settle();
        Assert.True(GameSystem.inst.questData.FindQuestInfo(Costume)!.isWaitReport);
        Own.autoGuideController.Begin(AutoType.GuideAndQuest);
        // Auto-play must go to this town, because Juniper, who gives the quest for wool, stands here.
        Until(() => Net.channelFieldNo == Town, "the way to whoever asks for it", seconds: 25);
    }

    [Fact]
    public void AutoPlayGainsLevelsEvenIfItemsForLaterQuestAreInBag()
    {
        const int sender = 7, kiteTail = 4010071;
        var character = Server.Characters.Find(Chosen.PlayerNo)!;
        foreach (var quest in Server.Tables.questData.values.Where(quest => quest.questId != sender))
            character.DoneQuests[quest.questId] = DateOnly.FromDateTime(Server.Now.DateTime);
        character.Level = 4;
        Server.Characters.Save(character);
        EnterField();
        OnServer!.Bag.Add(Server.Tables.itemData.Find(kiteTail)!, 4);
        GameSystem.inst.questData.UpdateQuestInfoListAsync();
        Settle();
        Own.autoGuideController.Begin(AutoType.GuideAndQuest);
        Until(() => Own.playerStatus.experience > 0, "the end of a fight", seconds: 90);
    }

    [Fact]
    public void AutoPlayReportsFullBagAndContinuesIfQuestRewardDoesNotFit()
    {
        EnterField();
        GrowTo(3);
        Fill(InventoryType.BAG);
        Fill(InventoryType.GARAGE);
        OnServer!.Character.Quests[Bells] = [3, 0, 0];
        GameSystem.inst.questData.UpdateQuestInfoListAsync();
        Until(() => GameSystem.inst.questData.SetTrackingQuest(Bells), "the quest", seconds: 5);
        Own.autoGuideController.Begin(AutoType.GuideAndQuest);
        var reason = META.GetErrorText(ServerApiResult.GAMEAPIRESULT_INVENTRY_STACK_OVERFLOW);
        Until(() => InformTextWindow.instance.Object.GetAllBelow<Text>().Exists(line => line.Object.ActiveInHierarchy && line.Value == reason), "the reason", seconds: 60);
        Until(() => Net.channelFieldNo == Meadow && IsPlaying, "something else to do", seconds: 120);
        Assert.True(Own.autoGuideController.IsRunning);
    }

    [Fact]
    public void ExpiredQuestDoesNotInterruptUnattendedAutoPlay()
    {
        EnterField();
        GrowTo(6);
        var now = Server.EventTime.Now;
        var over = Server.Tables.questData.FindAll(quest => quest.endDate < now && quest.endDate > now.AddDays(-10)).First();
        OnServer!.Character.Quests[over.questId] = new int[3];
        OnServer.Character.Quests[Bells] = [3, 0, 0];
        GameSystem.inst.questData.UpdateQuestInfoListAsync();
        Until(() => GameSystem.inst.questData.SetTrackingQuest(Bells), "the quest", seconds: 5);
        Own.autoGuideController.Begin(AutoType.GuideAndQuest);
        Until(() => !GameSystem.inst.questData.CheckQuestAccept(over.questId), "the end of it", seconds: 60);
        Until(() => GameSystem.inst.questData.CheckQuestClear(Bells), "somebody who hears of the other one", seconds: 30);
        // No message may have appeared. Tests close messages immediately, but a player who is away could not.
        Assert.Empty(Messages);
    }

    [Fact]
    public void AutoPlayCollectsQuestItemsAgainIfPlayerLosesThem()
    {
        const int dew = 4010011;
        EnterAfter([Bells, 3, 4, 5, 6], level: 6, Dew);
        OnServer!.Bag.Add(Server.Tables.itemData.Find(dew)!, 6);
        var quests = GameSystem.inst.questData;
        quests.UpdateQuestInfoListAsync();
        Until(() => quests.CheckQuestConditionClear(Dew) && quests.SetTrackingQuest(Dew), "the quest", seconds: 5);
        Settle();
        Own.autoGuideController.Begin(AutoType.GuideAndQuest);
        Pass(1);
        foreach (var pile in OnServer.Bag.Free(dew))
            OnServer.Bag.Take(pile, pile.Count);
        quests.UpdateCollectCount(dew, 0);
        Until(() => Net.channelFieldNo == Meadow && IsPlaying, "the way to more of it", seconds: 90);
    }

    [Fact]
    public void AutoPlayDoesNotHuntMonstersForExpiredQuest()
    {
        EnterField();
        GrowTo(12);
        var now = Server.EventTime.Now;
        var over = Server.Tables.questData.FindAll(quest => quest is { isTargetDefeat: true, endDate: { } end } && end < now && end > now.AddDays(-14)).First();
        var accepted = OnServer!.Character.Quests;
        accepted[over.questId] = new int[3];
        var quests = GameSystem.inst.questData;
        quests.UpdateQuestInfoListAsync();
        Until(() => quests.SetTrackingQuest(over.questId), "the quest", seconds: 5);
        Own.autoGuideController.Begin(AutoType.GuideAndQuest);
        Until(() => !quests.CheckQuestAccept(over.questId) || accepted.GetValueOrDefault(over.questId)?.Sum() > 0, "the end of it", seconds: 240);
        Assert.False(quests.CheckQuestAccept(over.questId));
        // The NPC who announces that the quest has expired may offer other quests. This must not stop auto-play.
        Pass(40);
        Assert.True(Own.autoGuideController.IsRunning);
    }

    [Fact]
    public void AutoPlayLeadsToNewlyUnlockedMapBeforeOlderQuest()
    {
        const int Neighbours = 16, Underloom = 2101;
        EnterAfter(Enumerable.Range(1, 12).Append(Costume), level: 11, Neighbours);
        Settle();
        Own.autoGuideController.Begin(AutoType.GuideAndQuest);

        // The screen shows the quest to which auto-play is leading, even after the player takes over on the way.
        Until(() => LeadsTo(Underloom), "the way to whoever knows the place", seconds: 40);
        Own.autoGuideController.StopNode(false);
        Assert.True(LeadsTo(Underloom));
        Own.autoGuideController.Begin(AutoType.GuideAndQuest);
        Until(() => Net.channelFieldNo == 10003 && IsPlaying, "the Underloom", seconds: 60);
        Assert.Equal(Underloom, GameSystem.inst.questData.trackingQuestId);

        // An unfinished quest stays on the screen, even after auto-play has been stopped.
        Until(() => GameSystem.inst.questData.trackingQuestId == 0, "the end of its patience", seconds: 60);
        Own.autoGuideController.StopNode(false);
        Assert.Equal(Underloom, GameSystem.inst.questData.trackingQuestId);

        static bool LeadsTo(int quest) => GameSystem.inst.guideLineManager.leadingGuideLine?.CheckConditionId(quest) == true;
    }

    [Fact]
    public void AutoPlayBuysPotionsInTimeForAtMostHalfOfMoney()
    {
        const int Tea = 1010027, HoneyedTea = 1010028, Gold = 400, LastCups = 2;
        var character = Server.Characters.Find(Chosen.PlayerNo)!;
        character.Money = Gold;
        Server.Characters.Save(character);
        EnterField();
        var cups = Assert.Single(OnServer!.Bag.Free(Tea));
        OnServer.Bag.Take(cups, cups.Count - LastCups);
        // This tea must not be counted, because auto-play drinks only tea that is on the shortcut bar.
        OnServer.Bag.Add(Server.Tables.itemData.Find(HoneyedTea)!, 9);
        WalkToMeadow();
        Own.autoGuideController.Begin(AutoType.GuideAndQuest);
        Until(() => OnServer?.Bag.Free(Tea).Sum(tea => tea.Count) > LastCups, "more tea", seconds: 120);
        Assert.InRange(OnServer!.Character.Money, Gold / 2, Gold - 1);
        Until(() => Net.channelFieldNo == Meadow && IsPlaying, "the way back to the bells", seconds: 60);
    }

    [Fact]
    public void AutoPlayBuysTeaOnlyOnceIfOwnTeaIsLocked()
    {
        const int Tea = 1010027, Gold = 400;
        var character = Server.Characters.Find(Chosen.PlayerNo)!;
        character.Money = Gold;
        Server.Characters.Save(character);
        EnterField();
        var kept = Assert.Single(OnServer!.Bag.Free(Tea));
        kept.IsLocked = true;
        Server.Items.Save(kept);
        WalkToMeadow();
        Own.autoGuideController.Begin(AutoType.GuideAndQuest);
        Until(() => OnServer?.Bag.Free(Tea).Count > 0, "tea to drink", seconds: 120);
        var left = OnServer!.Character.Money;
        Assert.InRange(left, Gold / 2, Gold - 1);
        Pass(60);
        // Finds the character by its ID, because it may be on its way back to the bells and then is on no map.
        Assert.True(Server.Characters.Find(Chosen.PlayerNo)!.Money >= left);
    }

    [Fact]
    public void EachAutoPlayHuntWarnsOfPotionsMissingOnShortcutBar()
    {
        const int Tea = 1010027, HoneyedTea = 1010028;
        EnterField();
        var cups = Assert.Single(OnServer!.Bag.Free(Tea));
        OnServer.Bag.Take(cups, cups.Count);
        OnServer.Bag.Add(Server.Tables.itemData.Find(HoneyedTea)!, 9);
        WalkToMeadow();
        for (var hunt = 0; hunt < 2; hunt++)
        {
            InformTextWindow.ClearAllText();
            Own.autoGuideController.Begin(AutoType.Hunt);
            Until(() => InformTextWindow.instance.Object.GetAllBelow<Text>(withInactive: false).Exists(line => line.Value == StringTable.TeaIsOnlyInBag), "a word", seconds: 40);
            Own.autoGuideController.StopNode(false);
            Pass(1);
        }
        // Even a wounded character leaves this tea in the bag, because the player has not allowed auto-play to use it.
        Own.autoGuideController.Begin(AutoType.Hunt);
        OnServer!.Hurt(OnServer.Hp * 3 / 4, Server.Time);
        Pass(10);
        Assert.Equal(9, OnServer.Bag.Free(HoneyedTea).Sum(tea => tea.Count));
    }

    [Fact]
    public void AutoPlayBuysHealthAndManaPotionsForAtMostHalfOfMoney()
    {
        const int Tea = 1010027, Lemonade = 1010029, Gold = 1000;
        var character = Server.Characters.Find(Chosen.PlayerNo)!;
        character.Money = Gold;
        Server.Characters.Save(character);
        EnterField();
        SceneManager.inst.autoPlayConfig.isUsePotionInBag = true;
        var cups = Assert.Single(OnServer!.Bag.Free(Tea));
        OnServer.Bag.Take(cups, cups.Count);
        Own.autoGuideController.Begin(AutoType.GuideAndQuest);
        Until(() => OnServer?.Bag.Free(Lemonade).Count > 0, "lemonade", seconds: 120);
        Assert.NotEmpty(OnServer!.Bag.Free(Tea));
        Assert.InRange(OnServer.Character.Money, Gold / 2, Gold - 1);
    }

    [Fact]
    public void AutoPlayBuysPotionsAtNearestShop()
    {
        const int Tea = 1010027, HoneyedTea = 1010028, Quay = 10002, Shoals = 10105;
        var character = Server.Characters.Find(Chosen.PlayerNo)!;
        character.Money = 10_000;
        Server.Characters.Save(character);
        EnterField();
        GrowTo(20);
        SceneManager.inst.autoPlayConfig.isUsePotionInBag = true;
        var cups = Assert.Single(OnServer!.Bag.Free(Tea));
        OnServer.Bag.Take(cups, cups.Count);
        Travel.Send(OnServer, Places.At(Server, Shoals, entrance: 0));
        Until(() => Net.channelFieldNo == Shoals && IsPlaying, "the shoals");
        Own.autoGuideController.Begin(AutoType.GuideAndQuest);
        Until(() => OnServer?.Bag.Free(Tea).Concat(OnServer.Bag.Free(HoneyedTea)).Any() == true, "tea", seconds: 300);
        Assert.Equal(Quay, Net.channelFieldNo);
    }

    [Fact]
    public void AutoPlayHuntsForNextLevelWhenNoQuestsAreLeft()
    {
        var character = Server.Characters.Find(Chosen.PlayerNo)!;
        foreach (var quest in Server.Tables.questData.values)
            character.DoneQuests[quest.questId] = DateOnly.FromDateTime(Server.Now.DateTime);
        character.Level = 3;
        Server.Characters.Save(character);
        EnterField();
        Settle();
        Own.autoGuideController.Begin(AutoType.GuideAndQuest);
        Until(() => Own.playerStatus.level > 3, "another level", seconds: 400);
        Pass(10);
        Assert.True(Own.autoGuideController.CheckIsRunning(AutoType.GuideAndQuest));
    }

    [Fact]
    public void AutoPlayNamesQuestMonsterThatIsStillTooStrong()
    {
        const int Sleepers = 9, Emberwing = 11;
        EnterField();
        GrowTo(6);
        // Only two monsters called emberwings are still missing for the quest.
        OnServer!.Character.Quests[Sleepers] = [3, 3, 0];
        Travel.Send(OnServer, Places.At(Server, Steps, entrance: 0));
        Until(() => Net.channelFieldNo == Steps && IsPlaying, "the Ember Steps");
        Until(() => GameSystem.inst.questData.SetTrackingQuest(Sleepers), "the quest", seconds: 5);
        Own.autoGuideController.Begin(AutoType.GuideAndQuest);
        var name = GlobalResources.instance.monsterData.Find(Emberwing)!.monster_jname;
        Until(() => InformTextWindow.instance.Object.GetAllBelow<Text>().Exists(line => line.Object.ActiveInHierarchy && line.Value.Contains(name)), "a word about them", seconds: 30);
    }

    [Fact]
    public void AutoPlayLeadsToNpcOfAcceptedQuestBeforeNewQuest()
    {
        const int Lunch = 3, Linnet = 71;
        EnterAfter([1, 2], level: 2, Companion);
        Settle();
        Own.autoGuideController.Begin(AutoType.GuideAndQuest);
        var place = GlobalResources.instance.npcData.Find(Linnet)!.position;
        Until(() => Vector3.Distance(Own.Transform.Position, place) < 4, "Linnet", seconds: 60);
        Assert.False(GameSystem.inst.questData.CheckQuestAccept(Lunch));
    }

    [Fact]
    public void AutoPlayLeavesPetChoiceToPlayerAndDoesAnotherQuest()
    {
        // Auto-play cannot do the only quest left in the chapter, because it asks the player to choose a pet.
        EnterAfter(Enumerable.Range(1, 12).Append(Costume), level: 10, Companion);
        Settle();
        var quests = GameSystem.inst.questData;
        quests.SetTrackingQuest(quests.FindQuestInfo(Companion));
        Own.autoGuideController.BeginWithSetting(AutoType.GuideAndQuest);
        Until(() => quests.questInfoList.Exists(quest => quest.acceptStatus == AcceptStatus.Accept && quest.element.questId != Companion), "another quest", seconds: 60);
        Settle();
        Assert.True(Own.autoGuideController.IsRunning);
        Assert.True(quests.CheckQuestAccept(Companion));
    }
}
