using GELM.Dungeon;
using Morvik.AutoGuide;
using Morvik.Context.PlayerPrefsService;

/// <summary>A dungeon can be played several times in a row, either by auto-play or by collecting its rewards without playing.</summary>
public sealed class RepeatedDungeonJourneyTests : BagJourney
{
    const int Cellar = 2101, Delve = 2101, FirstFloor = 30300, Wash = 2102, FirstOfTheWash = 30320;
    const int Plum = 1010060, WayThread = 6021021, Bubble = 6021002;

    // Starts on a Thursday, because dungeons cost only half as many adventure points on Mondays.
    protected override DateTime Beginning => new(2027, 1, 7, 12, 0, 0);

    DungeonRoom Room => Server.Get<Rooms>().Open.OfType<DungeonRoom>().Last(room => !room.IsOver);

    [Fact]
    public void QuickClearRunsAreLimitedByAdventurePointsAndItems()
    {
        GoToDelve();
        OnServer!.Character.DungeonTimes[Wash] = 60_000;
        Give(WayThread, 9);
        Give(Plum, 1);

        Visit("A damp door", hasMenu: false);
        Choose<RoomListCell>("The Great Wash");
        Choose<Button>("Send for it");
        // A hundred adventure points pay for five runs. The plum, which restores points for a sixth run, can be eaten only after some
        // points have been spent.
        var question = Dialog<CountInputDialog>();
        question.countInput.nowCount = 9;
        Assert.Equal(6, question.countInput.nowCount);
        Assert.Contains("Way thread x 6", question.messageText.Value.Replace('\u00a0', ' '));
        Click(question.yesButton);
        Until(() => Messages.Exists(text => text.Contains("Lasting bubble x 12")), "what came up", seconds: 10);
        Assert.Equal((12, 3, 0), (Count(Bubble), Count(WayThread), Count(Plum)));
        Assert.DoesNotContain(Logged, line => line.Level >= LogLevel.Error);
    }

    [Fact]
    public void TutorialGuidesPlayerThroughDungeonQuickClear()
    {
        const int lesson = 2202;
        GoToDelve();
        CharacterConfig.TutorialFinish(lesson, isFinish: false);
        Give(WayThread, 1);
        OnServer!.Character.DungeonTimes[Cellar] = 60_000;
        Deeds.Note(OnServer, AchieveType.ChallengeDungeonClear, Cellar);
        Pass(2);
        Visit("Delve", hasMenu: false);
        Until(() => GameSystem.inst.tutorialFlowManager.currentTutorialTask is DungeonSkipTutorialTask, "the lesson", seconds: 5);
        FollowTheHand();
        Assert.Equal(0, Count(WayThread));
        Assert.True(CharacterConfig.TutorialFinish(lesson));
        Assert.Null(Scenes.FindComponent<DungeonListWindow>());
        Assert.DoesNotContain(Logged, line => line.Level >= LogLevel.Error);
    }

    [Fact]
    public void QuickClearLessonEndsIfPlayerCannotPay()
    {
        const int lesson = 2202;
        GoToDelve();
        CharacterConfig.TutorialFinish(lesson, isFinish: false);
        OnServer!.Character.DungeonTimes[Cellar] = 60_000;
        Deeds.Note(OnServer, AchieveType.ChallengeDungeonClear, Cellar);
        Pass(2);
        Visit("Delve", hasMenu: false);
        Until(() => GameSystem.inst.tutorialFlowManager.currentTutorialTask is null, "the end of the lesson", seconds: 5);
        Assert.False(GELM.UIGuideModalFinger.isShowGuide || CharacterConfig.TutorialFinish(lesson));
        Choose<RoomListCell>("The Button Cellar");
    }

    [Fact]
    public void AutoPlayFightsInDungeonInsteadOfLeaving()
    {
        GoToDelve();
        Visit("Delve", hasMenu: false);
        Choose<RoomListCell>("The Button Cellar");
        Own.autoGuideController.Begin(AutoGuidePlayerController.AutoType.GuideAndQuest);
        Click(Window<RoomDetailContentView>().firstControl!);
        AnswerYes();
        Until(() => Net.channelFieldNo == FirstFloor && IsPlaying, "the cellar");
        Until(() => Own.autoGuideController.CheckIsRunning(AutoGuidePlayerController.AutoType.Hunt), "the hunt", seconds: 90);
        Assert.Equal(FirstFloor, Net.channelFieldNo);
    }

    [Fact]
    public void RepeatedDungeonRunsContinueUntilPlayerLeavesEarly()
    {
        GoToDelve();
        Visit("Delve", hasMenu: false);
        Choose<RoomListCell>("The Button Cellar");
        // If the player answers "No", no run starts.
        Choose<Button>("Several rounds");
        Answer(rounds: 3, isSure: false);
        Until(() => !DungeonAutoPlayConfig.isPlay, "no rounds", seconds: 1);
        Choose<Button>("Several rounds");
        Answer(rounds: 3);
        Until(() => Net.channelFieldNo == FirstFloor && IsPlaying, "the first round");
        var first = Room;
        // Attacks a monster, because players who leave before the first attack get their adventure points back.
        Wounds.Strike(OnServer!, OnServer!.Field.Monsters[0], 1);
        ComeOut();
        Until(() => Net.channelFieldNo == FirstFloor && IsPlaying && Room != first, "the second round", seconds: 60);
        Assert.Equal((80, 1), (AdventurePoints.Of(OnServer!.Character, Server).points, DungeonAutoPlayConfig.replayCount));

        // Leaving the dungeon in any other way than through the last portal ends the series of runs.
        Room.Leave(OnServer.Character);
        Travel.SendBack(OnServer);
        Until(() => Net.channelFieldNo != FirstFloor && IsPlaying, "the way back");
        Pass(8);
        Assert.Equal((0, false), (DungeonAutoPlayConfig.replayCount, Net.channelFieldNo == FirstFloor));
        Assert.DoesNotContain(Logged, line => line.Level >= LogLevel.Error);
    }

    [Theory]
    [InlineData(false, false)]
    [InlineData(false, true)]
    [InlineData(true, false)]
    public void PartyMemberFollowsLeaderIntoNextDungeonRunOrSeesReason(bool isRefused, bool isLineLost)
    {
        GoToDelve();
        var suli = Invite("Suli");
        Server.Characters.Find(suli.No)!.Level = 20;
        OpenTheWash(suli, isFirst: true);
        Visit("A damp door", hasMenu: false);
        Choose<FrameCategoryView>("Join others");
        Pass(1);
        Choose<RoomListCell>("The Great Wash");
        Choose<Button>("Several rounds");
        Answer(rounds: 3);
        Until(() => Net.channelFieldNo == FirstOfTheWash && IsPlaying, "the first round");

        // The list of events, which opens by itself once a day, must not delay the next round.
        Set("PickupShowTriggerAchieveNo", "0");
        ComeOut();
        if (isLineLost)
        {
            Until(() => Scenes.FindComponents<WindowDialog>().Exists(notice => notice.messageText.Value == "Looking for the next room"), "the search", seconds: 20);
            OnServer!.Session.End();
            Until(() => !IsPlaying, "the lost line");
        }
        Room.Leave(Server.Characters.Find(suli.No)!);
        Travel.SendBack(Server.World.Find(suli.No)!);
        suli.ComeBack();
        OpenTheWash(suli, isFirst: false, isRefused ? "1234" : "");
        if (isRefused)
        {
            Until(() => Messages.Contains("You could not get in. It may have begun, be over or full, or another of your characters has a place in a room."),
                "the reason", seconds: 60);
            Until(() => !DungeonAutoPlayConfig.isPlay, "the end of the rounds", seconds: 5);
        }
        else
        {
            Until(() => Net.channelFieldNo == FirstOfTheWash && IsPlaying, "the next round", seconds: 60);
            Assert.Equal((2, 1), (Room.Members.Count(), DungeonAutoPlayConfig.replayCount));
        }
        Assert.True(PickupEventListExec.IsElapsedDisplayableTime(SceneManager.serverTimeManager.EmulationTime));
        Assert.DoesNotContain(Logged, line => line.Level >= LogLevel.Error);
    }

    void OpenTheWash(Guest leader, bool isFirst, string password = "")
    {
        var wish = new PvpMakeRoomRequest
        {
            mode = PvpRoomMode.Challenge, mission_no = Wash, comment = META.MakeRoomComment(RecruitStyle.AnyOne, true, 2, isFirst), password = password, waitTime_sec = 120,
        };
        Assert.Equal(MapApiResult.PACKET_RES_OK, leader.Ask<PvpMakeRoomResponsePacket>(wish).result_as_mapapi);
        leader.Ask<MobfieldChangeResponsePacket>(new CommandRequestPacket("mapchange", 2_100_000_000 + Room.Copy.No));
        leader.ComeBack();
    }

    void Answer(int rounds, bool isSure = true)
    {
        var question = Dialog<CountInputDialog>();
        question.countInput.nowCount = rounds;
        Click(question.yesButton);
        var confirmation = Dialog<YesNoDialog>();
        Click(isSure ? confirmation.yesButton : confirmation.noButton);
    }

    // Leaves the dungeon as if it had been cleared and the character had gone through its last portal.
    void ComeOut()
    {
        Room.Leave(OnServer!.Character);
        DungeonAutoPlayConfig.validReplay = true;
        Travel.SendBack(OnServer);
        Until(() => Net.channelFieldNo < FirstFloor, "the way out");
    }

    void GoToDelve()
    {
        EnterField();
        GrowTo(20);
        var delve = Server.Tables.npcData.Find(Delve)!;
        Travel.Send(OnServer!, new Place(delve.fieldNo, 0, delve.position - 3 * Vector3.UnitZ, 0));
        Until(() => Net.channelFieldNo == delve.fieldNo && IsPlaying, "the Underloom");
    }
}
