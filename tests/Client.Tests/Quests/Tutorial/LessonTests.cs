using System.Collections;
using Morvik.Context.PlayerPrefsService;
using Morvik.AutoGuide.ActionNode;
using static TutorialActionElement;

public class LessonTests : HudTest
{
    static TutorialFlowManager Lessons => game.tutorialFlowManager;
    static UIGuideModalFinger Finger => UIGuideModalFinger.share;
    Button Menu => Part<Button>("Open");
    Button Self => screen.mainMenuPanel.categoryMenu.Object.FindDeep("Self")!.FindDeep("Opener")!.Get<Button>()!;

    public LessonTests() => own.playerStatus.statusPoint = 3;

    [Fact]
    public void TutorialAllowsOnlyHighlightedButtonWhichStillWorks()
    {
        var presses = new List<string>();
        Menu.OnClick.Add(() => presses.Add("menu"));
        Self.OnClick.Add(() => presses.Add("self"));
        Finger.SetFocus(screen.Object, Self, () => presses.Add($"lesson, finger {UIGuideModalFinger.isShowGuide}"), UIUtil.DockType.Center);
        Settle();
        Assert.False(Menu.IsActive);
        Click(Self);
        Settle();
        Assert.Equal(["lesson, finger False", "self"], presses);
        Click(Self);
        Click(Menu);
        Assert.Equal(["lesson, finger False", "self", "self", "menu"], presses);
    }

    [Fact]
    public void ButtonAddedDuringTutorialWorksAfterwards()
    {
        Finger.SetFocus(screen.Object, Self, null, UIUtil.DockType.Center);
        Settle();
        MenuIconExec.AddIcon(MenuIconDatas.IconKind.Mail);
        Finger.SetUnFocus();
        Settle();
        Assert.True(screen.menuIconPanel.iconList[0].Object.Get<Button>()!.IsActive);
    }

    [Fact]
    public void TutorialPointerDisappearsWithDisabledControl()
    {
        Finger.SetFocus(screen.Object, Self, null, UIUtil.DockType.Center);
        Settle();
        Self.Interactable = false;
        Step();
        Assert.False(UIGuideModalFinger.isShowGuide);
        Assert.True(Menu.IsActive);
    }

    [Theory]
    [InlineData(1280, 720, false)]
    [InlineData(1920, 1080, true)]
    [InlineData(2340, 1080, true)]
    public void TutorialPointerTouchesItsTarget(int width, int height, bool isTouch)
    {
        Screen.Main.Resize(width, height);
        UIManager.usesTouchLayout = isTouch;
        UIManager.inst.CreateMainUI();
        UIManager.MainUIVisible = true;
        Settle();
        var main = UIManager.inst.mainUI!;
        var button = main.gameObject!.FindDeep("Open")!.Get<Button>()!;
        foreach (var target in (Component[])[button, .. main.skillTouchButtons.Where(button => button.Object.ActiveInHierarchy)])
        {
            Finger.SetFocus(main.gameObject, target, null, UIUtil.DockType.Center);
            Settle();
            var tip = Finger.Object.FindDeep("guideTransform")!.Transform.Position;
            var area = target.Object.Rect;
            var place = ScreenSpace.FromWorld(tip, Ui.uiCamera);
            Assert.True(ScreenSpace.TryGetLocal(area, place, Ui.uiCamera, out var local) && area.Area.Contains(local),
                $"{target.Object.Name}: {local} is not in {area.Area}");
        }
    }

    [Theory]
    [InlineData("folded row")]
    [InlineData("menu above the row")]
    [InlineData("map above the menu")]
    public void TutorialUncoversButtonAtWhichItPoints(string cover)
    {
        var lesson = StatusPoints;
        if (cover == "map above the menu")
        {
            screen.minimap.enableLargeMap = true;
            screen.SwitchLargeMap();
        }
        else
        {
            lesson = Lesson(2);
            lesson.action = TutorialActionElement.Action.Create(ActionType.ShopBoxReceive, []);
            Click(cover == "folded row" ? screen.shortcutMenuPanel.drawerControl.button! : Part<Button>(Part<Component>("Others"), "Opener"));
        }
        Settle();
        Begin(lesson);
        if (Finger.focusTarget == Self)
        {
            Click(Self);
            Settle();
        }
        Assert.Same(Finger.focusTarget, EventSystem.Current!.FindHit(Center(Finger.focusTarget!))?.Object.GetAbove<Selectable>());
    }

    [Fact]
    public void TutorialPointsAgainAfterPlayerHasWrittenInChat()
    {
        Begin(StatusPoints);
        game.remark_window.OpenWindow();
        Settle();
        Assert.False(UIGuideModalFinger.isShowGuide);
        Scenes.FindComponent<ChatInputDialog>()!.OnBackKey();
        Step(120);
        Assert.Same(Self, Finger.focusTarget);
        // The keys and the pad select buttons again, and do not control the character.
        Assert.False(screen.controlPadEnable);
    }

    [Theory]
    [InlineData("back key")]
    [InlineData("press beside it")]
    [InlineData("walking on")]
    public void PlayerCanLeaveTutorialAtAnyTime(string how)
    {
        Begin(StatusPoints);
        Assert.True(SceneManager.invalidGamePlay);
        Assert.Same(Self, Finger.focusTarget);
        if (how == "back key")
            Tap(KeyCode.Escape);
        else if (how == "press beside it")
        {
            // The first click only skips the tutorial's text. The hand that points at the button appears afterwards.
            Click(new Vector2(900, 500));
            Assert.True(UIGuideModalFinger.isShowGuide);
            Step(60);
            Click(new Vector2(900, 500));
        }
        else
            Tap(KeyCode.W);
        Settle();
        Assert.Null(Lessons.currentTutorialTask);
        Assert.False(SceneManager.invalidGamePlay || UIGuideModalFinger.isShowGuide);
        Assert.True(screen.controlPadEnable);
        Assert.Null(Scenes.FindComponent<YesNoDialog>());
        Assert.False(CharacterConfig.TutorialFinish(StatusPoints.id));
    }

    [Fact]
    public void FingerOnMovementStickEndsTutorialAndMovesPlayer()
    {
        UIManager.usesTouchLayout = true;
        UIManager.inst.CreateMainUI();
        UIManager.MainUIVisible = true;
        Settle();
        Begin(StatusPoints);
        Click(new Vector2(900, 500));
        Assert.True(UIGuideModalFinger.isShowGuide);
        Step(60);
        var stick = Center(UIManager.inst.mainUI!.gameObject!.GetBelow<TouchStick>()!);
        Input.SetFinger(0, TouchPhase.Began, stick);
        Step();
        Input.SetFinger(0, TouchPhase.Moved, stick + new Vector2(0, 80));
        Step(2);
        Assert.Null(Lessons.currentTutorialTask);
        Assert.NotEqual(Vector2.Zero, TouchButtonManager.GetAnalogData((int)TouchButtonManager.StyckTipe.Styck0));
        Input.SetFinger(0, TouchPhase.Ended, stick);
        Step(2);
        Assert.Equal(Vector2.Zero, TouchButtonManager.GetAnalogData((int)TouchButtonManager.StyckTipe.Styck0));
    }

    [Fact]
    public void BackKeyClosesWindowWhoseBackButtonTutorialPointsAt()
    {
        var window = SampleWindow.Open();
        Settle();
        Finger.SetFocus(window.frameWindow.Object, window.frameWindow.backButton, null, UIUtil.DockType.Center);
        Settle();
        Tap(KeyCode.Escape);
        Settle();
        Assert.False(window.Exists());
    }

    [Fact]
    public void GamepadEndsPauseDuringTutorial()
    {
        var window = SampleWindow.Open();
        Ui.isButtonMode = true;
        Settle();
        Finger.SetFocus(window.frameWindow.Object, window.frameWindow.backButton, null, UIUtil.DockType.Center);
        Settle();
        UIManager.visibleForPause = false;
        Settle();
        Tap(PadButton.South);
        Settle();
        Assert.True(UIManager.visibleForPause && window.Exists());
        Assert.Same(window.frameWindow.backButton.Object, EventSystem.Current!.Selected);
    }

    [Fact]
    public void TutorialWaitsForNotificationsWithoutBlockingPlayer()
    {
        InformTextWindow.ShowText("Received a parcel");
        Step(2);
        Begin(StatusPoints);
        Tap(KeyCode.W);
        Assert.Equal((false, StatusPoints), (SceneManager.invalidGamePlay, Lessons.currentTutorialTask?.actionElement));
        Step(7 * 60);
        Assert.True(Lessons.HasThePlayer);
    }

    [Fact]
    public void ClickingOtherButtonEndsTutorialAndActivatesButton()
    {
        var presses = 0;
        Menu.OnClick.Add(() => presses++);
        Begin(StatusPoints);
        Step(60);
        Click(Center(Menu));
        Settle();
        Assert.Equal((1, null), (presses, Lessons.currentTutorialTask));
    }

    [Fact]
    public void ClickingOtherMenuEntryEndsTutorialAndActivatesEntry()
    {
        var presses = 0;
        Begin(StatusPoints);
        Click(Self);
        Settle();
        Assert.True(UIGuideModalFinger.isShowGuide);
        Step(60);
        var entries = screen.mainMenuPanel.categoryMenu.currentCategory.contentPanel.GetAllBelow<MainMenuButton>();
        var other = entries.Find(entry => entry.button != Finger.focusTarget)!;
        other.button.OnClick.Add(() => presses++);
        Click(Center(other));
        Settle();
        Assert.Equal((1, null), (presses, Lessons.currentTutorialTask));
    }

    [Fact]
    public void GamepadActivatesButtonHighlightedByTutorial()
    {
        Begin(StatusPoints);
        Assert.Same(Self, Finger.focusTarget);
        Tap(PadButton.South);
        Settle();
        Assert.True(screen.mainMenuPanel.categoryMenu.isOpenCategory);
        Tap(PadButton.East);
        Step(60);
        Assert.Equal((null, false), (Lessons.currentTutorialTask, screen.mainMenuPanel.categoryMenu.isOpenCategory));
    }

    [Fact]
    public void CancelledTutorialDelaysNextOne()
    {
        var second = Lesson(2);
        Begin(StatusPoints);
        Lessons.StartTutorial(second);
        Tap(KeyCode.Escape);
        GameLoop.Step(60);
        Assert.Null(Lessons.currentTutorialTask);
        GameLoop.Step(60);
        Step();
        Assert.Same(second, Lessons.currentTutorialTask?.actionElement);
    }

    [Theory]
    [InlineData(1, 31)]
    [InlineData(4, 181)]
    public void BeginnersGetNextTutorialSooner(short level, int seconds)
    {
        own.playerStatus.level = level;
        var second = AfterQuest(2);
        Begin(StatusPoints);
        Lessons.StartTutorial(second);
        Lessons.EndTutorial();
        GameLoop.Step(seconds - 2);
        Settle();
        Assert.Null(Lessons.currentTutorialTask);
        GameLoop.Step(2);
        Settle();
        Assert.Same(second, Lessons.currentTutorialTask?.actionElement);
    }

    [Fact]
    public void CancelledTutorialIsRepeatedOnceAndAgainAfterLogin()
    {
        server.Answer<PingRequestPacket>(_ => new PingResponsePacket());
        var table = GlobalResources.instance.tutorialActionData;
        table.Fill(Lesson(1), Lesson(2));
        table.Find(2)!.trigger = Trigger.Create(TriggerType.QuestReport, ["2"]);
        var lesson = table.Find(1)!;
        lesson.action = StatusPoints.action;
        lesson.trigger = Trigger.Create(TriggerType.TutorialEnd, ["2"]);
        CharacterConfig.TutorialFinish(2, isFinish: true);
        Lessons.NotifyFieldIn();
        Leave();
        PassMinutes(8);
        Assert.Null(Lessons.currentTutorialTask);
        PassMinutes(3);
        Leave();
        Lessons.NotifyFieldIn();
        PassMinutes(30);
        Assert.Null(Lessons.currentTutorialTask);
        Lessons.Reset();
        Lessons.NotifyFieldIn();
        Leave();

        void Leave()
        {
            Step(60);
            Assert.Same(lesson, Lessons.currentTutorialTask?.actionElement);
            Tap(KeyCode.Escape);
            Assert.Null(Lessons.currentTutorialTask);
        }

        void PassMinutes(int minutes)
        {
            for (var second = 0; second < minutes * 60; second++)
                GameLoop.Step(1);
        }
    }

    [Fact]
    public void TutorialStartsOnlyWhenItsTaskIsPossible()
    {
        var lesson = AfterQuest(1);
        own.playerStatus.statusPoint = 0;
        Begin(lesson);
        Step(90);
        Assert.Null(Lessons.currentTutorialTask);
        own.playerStatus.statusPoint = 1;
        Step(90);
        Assert.Same(lesson, Lessons.currentTutorialTask?.actionElement);
    }

    [Fact]
    public void TutorialWaitsUntilGameplayIsUnblocked()
    {
        SceneManager.invalidGamePlay = true;
        Begin(StatusPoints);
        Assert.False(UIGuideModalFinger.isShowGuide);
        SceneManager.invalidGamePlay = false;
        Settle();
        Assert.True(UIGuideModalFinger.isShowGuide);
        Lessons.AbortTutorial();
        Assert.False(SceneManager.invalidGamePlay);
    }

    [Fact]
    public void TutorialWaitsWhilePlayerIsAttacked()
    {
        own.playerStatus.maxHp = 100;
        own.playerStatus.hp = 100;
        Begin(StatusPoints);
        own.playerStatus.hp = 80;
        Settle();
        Assert.False(SceneManager.invalidGamePlay);
        GameLoop.Step(3);
        Assert.Null(Lessons.currentTutorialTask);
        for (var second = 0; second < 8; second++)
            GameLoop.Step(1);
        Assert.Same(StatusPoints, Lessons.currentTutorialTask?.actionElement);
    }

    [Fact]
    public void LessonMenuClosesWhenCharacterDies()
    {
        Begin(StatusPoints);
        Click(Self);
        Settle();
        Assert.True(screen.mainMenuPanel.categoryMenu.isOpenCategory);
        own.Kill();
        Settle();
        Assert.Equal((false, null), (screen.mainMenuPanel.categoryMenu.isOpenCategory, Lessons.currentTutorialTask));
    }

    [Fact]
    public void DialogInterruptsTutorialUntilAnswered()
    {
        Begin(StatusPoints);
        Assert.True(UIGuideModalFinger.isShowGuide);
        var question = YesNoDialog.Create(_ => { }, "Will you come along?", DialogBase.BackgroundType.Tint);
        Settle();
        Assert.Equal((false, null), (UIGuideModalFinger.isShowGuide, Lessons.currentTutorialTask));
        question.OnBackKey();
        GameLoop.Step(1);
        GameLoop.Step(7);
        Settle();
        Assert.Same(Self, Finger.focusTarget);
    }

    [Theory]
    [InlineData(1, 0)]
    // Tall monsters notice the player from farther away.
    [InlineData(4, 11)]
    public void TutorialWaitsUntilNoMonstersAreNearby(float tall, float distance)
    {
        var foe = SceneManager.mobManager.AddNewMob(FirstMonster, 0, own.Transform.Position + new Vector3(0, 0, distance));
        foe.monster = new() { tall = tall };
        Begin(StatusPoints);
        Assert.False(SceneManager.invalidGamePlay);
        foe.Kill();
        Step();
        Assert.False(SceneManager.invalidGamePlay);
        GameLoop.Step(4);
        Settle();
        Assert.Same(Self, Finger.focusTarget);
    }

    [Fact]
    public void TutorialWaitsWhileWindowIsOpening()
    {
        var window = new SceneObject("window");
        game.nowWindowManager = window;
        Begin(StatusPoints);
        Assert.False(SceneManager.invalidGamePlay);
        window.Destroy();
        Settle();
        Assert.Same(Self, Finger.focusTarget);
    }

    [Fact]
    public void TutorialWaitsUntilPlayerDismounts()
    {
        SceneManager.inst.currentField = new() { mount_available = true };
        own.UseMount();
        Begin(StatusPoints);
        Assert.True(own.isMountAction);
        Assert.False(SceneManager.invalidGamePlay);
        own.ResetMount();
        Settle();
        Assert.Same(Self, Finger.focusTarget);
    }

    sealed class RunningRoom : DungeonControllerSuperClass
    {
        public RunningRoom() => Turn(PvController.PvState.Playing);
        public void Turn(PvController.PvState next) => state = next;
        public override RoomType roomType => RoomType.Challenge;
        protected override IEnumerator Init(PvpRoomDetailInfo detail) => throw new NotSupportedException();

        protected override void OnStart()
        {
        }
    }

    [Fact]
    public void TutorialWaitsDuringTimedRoom()
    {
        var room = new SceneObject("room").Add<RunningRoom>();
        Begin(StatusPoints);
        GameLoop.Step(4);
        Settle();
        Assert.False(SceneManager.invalidGamePlay);
        room.Object.Destroy();
        Step();
        GameLoop.Step(4);
        Settle();
        Assert.Same(Self, Finger.focusTarget);
    }

    [Fact]
    public void ParcelTutorialWaitsUntilPlayerLeavesRoom()
    {
        var room = new SceneObject("room").Add<RunningRoom>();
        room.Turn(PvController.PvState.Waiting);
        var lesson = AfterQuest(1);
        lesson.action = TutorialActionElement.Action.Create(ActionType.ShopBoxReceive, []);
        Begin(lesson);
        Assert.Null(Lessons.currentTutorialTask);
        room.Object.Destroy();
        UIManager.pvpPanelActive = false;
        PassPeace();
        Settle();
        Assert.Same(screen.shortcutMenuPanel.GetShortCutButton((int)ShortcutMenuPanel.Category.ShopBox)!.button, Finger.focusTarget);
    }

    [Fact]
    public void RunningTutorialEndsWhenRoomStarts()
    {
        var room = new SceneObject("room").Add<RunningRoom>();
        room.Turn(PvController.PvState.Waiting);
        Begin(StatusPoints);
        Assert.Same(Self, Finger.focusTarget);
        room.Turn(PvController.PvState.Playing);
        Settle();
        Assert.Equal((false, false), (SceneManager.invalidGamePlay, UIGuideModalFinger.isShowGuide));
    }

    [Fact]
    public void TutorialMessageIsPostponedDuringRoomBattle()
    {
        StringTable.SetStringTable(StringTable.TableData.TutorialMessage7, "Go home");
        var words = Lesson(1);
        words.action = TutorialActionElement.Action.Create(ActionType.WordingsTalk, [nameof(StringTable.TableData.TutorialMessage7)]);
        var room = new SceneObject("room").Add<RunningRoom>();
        room.Turn(PvController.PvState.Waiting);
        Begin(words);
        Assert.True(PagedMessageWindow.IsCreated());
        room.Turn(PvController.PvState.Playing);
        Settle();
        Assert.Equal((false, false, true), (PagedMessageWindow.IsCreated(), SceneManager.invalidGamePlay, UIManager.MainUIVisible));
        room.Object.Destroy();
        for (var i = 0; i < 8; i++)
            GameLoop.Step(1);
        Assert.True(PagedMessageWindow.IsCreated());
    }

    [Fact]
    public void TutorialIsPostponedDuringUnattendedAutoPlay()
    {
        server.Answer<PingRequestPacket>(_ => new PingResponsePacket());
        own.autoGuideController.StartNode(new WaitForSecondsActionNode { Duration = 999 });
        Begin(StatusPoints);
        Assert.True(SceneManager.invalidGamePlay);
        for (var second = 0; second < 25; second++)
            GameLoop.Step(1);
        Assert.False(SceneManager.invalidGamePlay);
        Assert.True(PlayerController.isAutoPlaying);
        Begin(Lesson(2));
        Assert.Null(Lessons.currentTutorialTask);

        // A tutorial that the player ignored is shown again as soon as the player presses a key, or when the player needs it.
        Tap(KeyCode.M);
        GameLoop.Step(7);
        Settle();
        Assert.Same(StatusPoints, Lessons.currentTutorialTask?.actionElement);
        for (var second = 0; second < 25; second++)
            GameLoop.Step(1);
        Assert.Null(Lessons.currentTutorialTask);
        GlobalResources.instance.tutorialActionData.Fill(Lesson(3));
        GlobalResources.instance.tutorialActionData.Find(3)!.action = StatusPoints.action;
        Lessons.TeachNow(ActionType.StatusUp);
        Assert.Equal(3, Lessons.currentTutorialTask?.actionElement.id);
        Lessons.EndTutorial();
        PassPeace();
        Assert.Equal(2, Lessons.currentTutorialTask?.actionElement.id);
    }

    [Fact]
    public void LessonContinuesDuringAutoPlayWhilePlayerFollowsIt()
    {
        server.Answer<PingRequestPacket>(_ => new PingResponsePacket());
        own.autoGuideController.StartNode(new WaitForSecondsActionNode { Duration = 999 });
        Begin(StatusPoints);
        for (var second = 0; second < 15; second++)
            GameLoop.Step(1);
        Click(Self);
        for (var second = 0; second < 15; second++)
            GameLoop.Step(1);
        Assert.Same(StatusPoints, Lessons.currentTutorialTask?.actionElement);
        Assert.True(UIGuideModalFinger.isShowGuide);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void LessonWaitsUntilPlayerClosesMenu(bool isByPad)
    {
        Press(PadButton.Start, KeyCode.F1);
        Self.Select();
        Press(PadButton.South, KeyCode.Return);
        Assert.True(screen.mainMenuPanel.categoryMenu.isOpenCategory);
        Begin(StatusPoints);
        Step(60);
        Assert.Equal((true, false), (screen.mainMenuPanel.categoryMenu.isOpenCategory, SceneManager.invalidGamePlay));

        Press(PadButton.East, KeyCode.Escape);
        Step(60);
        Press(PadButton.East, KeyCode.Escape);
        Step(60);
        Assert.Same(Self, Finger.focusTarget);

        void Press(PadButton button, KeyCode key)
        {
            if (isByPad)
                Tap(button);
            else
                Tap(key);
            Settle();
        }
    }

    [Fact]
    public void ConversationTextReplacesLessonThatWasNotShownYet()
    {
        StringTable.SetStringTable(StringTable.TableData.TutorialMessage8, "Choose a dish");
        var words = Lesson(2);
        words.action = TutorialActionElement.Action.Create(ActionType.WordingsTalk, [nameof(StringTable.TableData.TutorialMessage8)]);
        words.trigger = Trigger.Create(TriggerType.NpcTalk, ["5"]);
        SceneManager.invalidGamePlay = true;
        Begin(StatusPoints);
        Begin(words);
        Assert.True(PagedMessageWindow.IsCreated());
        PagedMessageWindow.DestroyWindow();
        SceneManager.invalidGamePlay = false;
        Settle();
        PassPeace();
        Assert.Same(StatusPoints, Lessons.currentTutorialTask?.actionElement);
    }

    [Fact]
    public void PendingTutorialWaitsAndFinishedOneIsNotRepeated()
    {
        var second = Lesson(2);
        Begin(StatusPoints);
        Lessons.StartTutorial(second);
        Assert.Same(StatusPoints, Lessons.currentTutorialTask!.actionElement);
        Lessons.MarkFinishedTutorial();
        Lessons.currentTutorialTask.SetStep(TutorialTaskAbstract.BaseStep.EndTutorial);
        Settle();
        // The next tutorial starts only after a pause.
        Assert.Null(Lessons.currentTutorialTask);
        PassPeace();
        Assert.Same(second, Lessons.currentTutorialTask?.actionElement);
        Lessons.AbortTutorial();
        Lessons.StartTutorial(StatusPoints);
        Assert.Null(Lessons.currentTutorialTask);
    }

    [Fact]
    public void StatusPointTutorialIsSkippedIfUnnecessary()
    {
        var table = GlobalResources.instance.tutorialActionData;
        table.Fill(Lesson(1), Lesson(2));
        var words = table.Find(1)!;
        var lesson = table.Find(2)!;
        words.action = TutorialActionElement.Action.Create(ActionType.WordingsTalk, []);
        lesson.action = StatusPoints.action;
        lesson.trigger = Trigger.Create(TriggerType.TutorialEnd, ["1"]);
        own.playerStatus.statusPoint = 0;
        SceneManager.invalidGamePlay = true;
        Begin(words);
        Assert.Null(Lessons.currentTutorialTask);
        own.playerStatus.statusPoint = 1;
        Lessons.StartTutorial(words);
        Assert.Same(words, Lessons.currentTutorialTask?.actionElement);
        Lessons.AbortTutorial();
        // Players who have found out by themselves how to spend status points do not get this tutorial at the next level either.
        Lessons.MarkLearned(ActionType.StatusUp);
        Lessons.StartTutorial(words);
        Assert.Null(Lessons.currentTutorialTask);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AlreadyKnownTutorialMessageIsSkipped(bool isFoundOut)
    {
        StringTable.SetStringTable(StringTable.TableData.TutorialMessage7, "Go home");
        var table = GlobalResources.instance.tutorialActionData;
        table.Fill(Lesson(1));
        var words = table.Find(1)!;
        words.action = TutorialActionElement.Action.Create(ActionType.WordingsTalk, [nameof(StringTable.TableData.TutorialMessage7)]);
        // The tutorial waits until the main screen is visible.
        UIManager.MainUIVisible = false;
        Begin(words);
        if (isFoundOut)
            Lessons.MarkKnown(StringTable.TableData.TutorialMessage7);
        UIManager.MainUIVisible = true;
        Settle();
        Assert.Equal(isFoundOut, Lessons.currentTutorialTask is null);
        Assert.Equal(!isFoundOut, PagedMessageWindow.IsCreated());
    }

    [Theory]
    [InlineData(TriggerType.AreaIn, "10101,1,2.5,3,4", "10101 <1, 2.5, 3> 4")]
    [InlineData(TriggerType.AreaIn, "10101,1,2,3", "10101 <0, 0, 0> 0")]
    [InlineData(TriggerType.NpcAreaIn, "5", "0 0")]
    [InlineData((TriggerType)9, "5", "None")]
    public void TutorialTriggerReadsItsParameters(TriggerType type, string parameters, string read) =>
        Assert.Equal(read, Trigger.Create(type, parameters.Split(',')) switch
        {
            AreaInTrigger area => $"{area.fieldNo} {area.centerPosition} {area.areaRadius}",
            NpcAreaInTrigger npc => $"{npc.npcNo} {npc.areaRadius}",
            var other => $"{other.triggerType}",
        });

    [Theory]
    [InlineData(false, "Hold V, then rest.")]
    [InlineData(true, "Hold the sword, then rest.")]
    public void TutorialTextNamesKeysOrTouchControls(bool isTouch, string read)
    {
        UIManager.usesTouchLayout = isTouch;
        Assert.Equal(read, TutorialUtil.ForDevice("Hold <keys=[Fire1]><touch=the sword>, then rest."));
    }

    [Fact]
    public void TutorialTextMatchesGamepadInUse()
    {
        const string text = "<keys=Drag the mouse><pad=Tilt the stick>, <keys=hold [Fire1]>.";
        Assert.Equal("Drag the mouse, hold V.", TutorialUtil.ForDevice(text));
        Tap(PadButton.North);
        Assert.Equal("Tilt the stick, hold Y.", TutorialUtil.ForDevice(text));
    }

    [Fact]
    public void QuestTutorialAfterNpcConversationReturnsControlToPlayer()
    {
        var quests = Lesson(2);
        quests.action = TutorialActionElement.Action.Create(ActionType.QuestAccept, []);
        Begin(StatusPoints);
        Lessons.StartTutorial(quests);
        Lessons.EndTutorial();
        Settle();
        Assert.Equal((null, false), (Lessons.currentTutorialTask, SceneManager.invalidGamePlay));
    }

    [Fact]
    public void ClosingTutorialTextReturnsControlToPlayer()
    {
        Begin(StatusPoints);
        game.StartTask(TutorialUtil.TalkTextMessage("Hello"));
        Step(2);
        Lessons.AbortTutorial();
        PagedMessageWindow.DestroyWindow();
        Settle();
        Assert.Equal((false, true), (SceneManager.invalidGamePlay, UIManager.MainUIVisible));
    }

    static TutorialActionElement StatusPoints { get; } = Lesson(1);

    static TutorialActionElement Lesson(int id) => new() { id = id, action = TutorialActionElement.Action.Create(ActionType.StatusUp, []) };

    static TutorialActionElement AfterQuest(int id) => new()
    {
        id = id, action = StatusPoints.action, trigger = Trigger.Create(TriggerType.QuestReport, [$"{id}"]),
    };

    static void Begin(TutorialActionElement lesson)
    {
        Lessons.StartTutorial(lesson);
        Settle();
    }

    [Fact]
    public void WaitingTutorialsStartInTableOrder()
    {
        var table = GlobalResources.instance.tutorialActionData;
        table.Fill(Lesson(1), Lesson(2), Lesson(3));
        foreach (var lesson in table.elements)
            lesson.action = StatusPoints.action;
        Begin(table.elements[0]);
        Lessons.StartTutorial(table.elements[2]);
        Lessons.StartTutorial(table.elements[1]);
        Lessons.EndTutorial();
        PassPeace();
        Assert.Same(table.elements[1], Lessons.currentTutorialTask?.actionElement);
    }

    [Fact]
    public void LocationTutorialAppearsOnlyOnItsMap()
    {
        var lesson = Lesson(1);
        lesson.action = StatusPoints.action;
        lesson.trigger = Trigger.Create(TriggerType.AreaIn, ["10101", "0", "0", "0", "5"]);
        SceneManager.inst.currentField = new() { field_no = 10001 };
        Begin(lesson);
        Assert.Null(Lessons.currentTutorialTask);
        SceneManager.inst.currentField = new() { field_no = 10101 };
        Begin(lesson);
        Assert.Same(lesson, Lessons.currentTutorialTask?.actionElement);
    }

    static void PassPeace()
    {
        for (var second = 0; second < 91 && Lessons.currentTutorialTask is null; second++)
            GameLoop.Step(1);
    }

    [Fact]
    public void ClosingWindowBehindTutorialTextKeepsPlayerBlocked()
    {
        game.StartTask(TutorialUtil.TalkTextMessage("Hello"));
        Step(2);
        SceneManager.invalidGamePlay = false;
        UIManager.MainUIVisible = true;
        Step(2);
        Assert.Equal((true, false), (SceneManager.invalidGamePlay, UIManager.MainUIVisible));
        PagedMessageWindow.DestroyWindow();
        Settle();
        Assert.Equal((false, true), (SceneManager.invalidGamePlay, UIManager.MainUIVisible));
    }
}
