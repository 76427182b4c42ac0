/*
 * Plays conversations between the player and NPCs and checks who has control, when the NPC's
 * service runs and what is shown. The constructor puts one NPC of the invented type Worker in
 * front of the player. A tap or the talk key opens the talk window, and its background button
 * dismisses the text, after which the service starts. That service is whatever the static _work
 * returns, so a test sets _work before the conversation gets that far. IsPlaying from the base
 * class then tells whether control is back with the player.
 */
using System.Collections;
using Morvik.AutoGuide.ActionNode;

public sealed class NpcTalkTests : NpcTest
{
    /// <summary>A type of NPC for which the game has no service, so that the test can define one.</summary>
    const NPCType Worker = (NPCType)200;

    /// <summary>
    /// Static like the registration that reads it, so it keeps its value from one test to the next.
    /// </summary>
    static Func<IEnumerator> _work = null!;
    static bool _isWorking;

    /// <summary>
    /// The service is registered once for the whole class, but the lambda reads _work on each call,
    /// so a test can still replace the work afterwards.
    /// </summary>
    static NpcTalkTests() => NpcServices.Add(Worker, (_, _) => _work());

    readonly NPCController _npc;

    public NpcTalkTests() => _npc = Add(new()
    {
        npcNo = 7, npcType = Worker, name = "Tilda", position = new(0, 0, 3), tall = 1.6f, message1 = "Hold this thread.",
        textType = NPCElement.NpcTextType.CountUp,
    });

    static IEnumerator Work()
    {
        _isWorking = true;
        try
        {
            // The wait outlasts the playing time of the tests that use it. _isWorking can
            // therefore only return to false when the enumerator is disposed, which runs the
            // finally block.
            yield return new Seconds(100);
        }
        finally
        {
            _isWorking = false;
        }
    }

    [Fact]
    public void NpcTurnsToPlayerAndTalksBeforeServing()
    {
        var isDone = false;
        _work = () =>
        {
            isDone = true;
            return Enumerable.Empty<object>().GetEnumerator();
        };
        // An odd starting angle makes both turns visible: towards the player now, and back to 40
        // degrees once the service is over.
        _npc.Transform.Rotation = Angles.Yaw(40);
        _npc.ExecNPCTap();
        // The second tap must not start another conversation. The single AchieveEventRequest
        // further down proves that.
        _npc.ExecNPCTap();
        Play(1);
        Assert.False(IsPlaying);
        // For unit vectors the dot product is the cosine of the angle between them, so 0.999
        // allows about 2.6 degrees of deviation.
        Assert.InRange(Vector3.Dot(_npc.Transform.Forward, -Vector3.UnitZ), 0.999f, 1.001f);
        Assert.Equal((false, "Hold this thread."), (isDone, Part<Text>(Talk!, "messageText").Value));

        Talk!.OnBackGroundButton();
        Play(1);
        Assert.True(isDone && IsPlaying);
        Assert.Equal(7, Assert.Single(Heard<AchieveEventRequest>()).param);
        Assert.InRange(Angles.ToDegrees(_npc.Transform.Rotation).Y, 39.9f, 40.1f);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void NpcOpensBrowserForPlayerButNotForAutoPlay(bool isForceTalk)
    {
        using var page = new BinaryStreamWriter();
        page.Write(9);
        page.Write("https://a.example/", isLongLen: false);
        GlobalResources.instance.npcUrlData.Create(TableFile.Write([page.ToBytes()]));
        var machine = new TestMachine();
        Device.Main = machine;
        // Shop number 9 selects the table row written above, which holds the address.
        Add(new() { npcNo = 8, npcType = NPCType.LaunchBrowser, shopNos = { 9 } }).ExecNPCTap(isForceTalk);
        Play(1);
        Assert.Equal(isForceTalk ? 1 : 0, machine.Opened.Count);
    }

    [Fact]
    public void NpcInFortIgnoresAttackers()
    {
        // Shows that the NPC is within reach beforehand, so the null below comes from the tower
        // attack and not from the distance.
        Assert.Same(_npc, own.GetTalkNPC());
        GameSystem.inst.dungeonController = new SceneObject("siege").Add<TowerAttackController>();
        Assert.Null(own.GetTalkNPC());
        _npc.ExecNPCTap();
        Play(0.2);
        Assert.True(IsPlaying && UIManager.MainUIVisible);
    }

    /// <summary>
    /// The data is static and has no test instance, so each action receives the running test as its
    /// argument.
    /// </summary>
    public static TheoryData<string, Action<NpcTalkTests>> Ends => new()
    {
        { "the player dies", _ => own.Kill() },
        { "the player is carried away", _ => own.SetMoveImmediate(new(0, 0, 60), default) },
        { "the person goes", test => Npcs.DestroyNPC(test._npc) },
        { "the connection is lost", test => test.server.Hang() },
    };

    [Theory]
    [MemberData(nameof(Ends), DisableDiscoveryEnumeration = true)]
    public void InterruptedNpcConversationReturnsControlToPlayer(string reason, Action<NpcTalkTests> end)
    {
        _work = Work;
        _npc.ExecNPCTap();
        Play(0.2);
        Talk!.OnBackGroundButton();
        Play(0.2);
        // Without this check, a service that never started would also pass the final assertion.
        Assert.True(_isWorking);
        end(this);
        Play(0.3);
        Assert.True(!_isWorking && IsPlaying, reason);
    }

    // After logging out, the character is put far away, which ends the conversation.
    [Fact]
    public void LogoutDuringConversationKeepsMainScreenHidden()
    {
        _work = Work;
        _npc.ExecNPCTap();
        Play(0.2);
        Talk!.OnBackGroundButton();
        Play(0.2);
        // The login flag has to fall before the move. While logged in, the same move gives control
        // back and shows the main screen, as the "carried away" case above expects.
        NetManager.inst.isLogined = false;
        own.SetMoveImmediate(new(0, 0, 60), default);
        Play(0.3);
        Assert.False(_isWorking || UIManager.MainUIVisible);
    }

    [Theory]
    [InlineData(0, "Hold this thread.")]
    [InlineData(0.5, "Mind the step.")]
    public void TalkKeyMeansNpcWhoseNameIsStillShown(double later, string heard)
    {
        // Gives Tilda's name time to appear before Pip arrives at z = 2, in front of her. A key
        // press right after that still means Tilda; half a second later it means Pip.
        Play(0.5);
        Add(new() { npcNo = 8, name = "Pip", position = new(0, 0, 2), tall = 1.6f, message1 = "Mind the step.", textType = NPCElement.NpcTextType.CountUp });
        Play(later);
        Hold(KeyCode.F, Frame);
        Play(0.5);
        Assert.Equal(heard, Part<Text>(Talk!, "messageText").Value);
    }

    [Fact]
    public void WaitingTutorialDoesNotBlockNpcConversation()
    {
        _work = Work;
        SceneManager.invalidGamePlay = true;
        game.tutorialFlowManager.StartTutorial(new()
        {
            id = 1, action = TutorialActionElement.Action.Create(TutorialActionElement.ActionType.WordingsTalk, []),
            trigger = TutorialActionElement.Trigger.Create(TutorialActionElement.TriggerType.FieldIn, ["10101"]),
        });
        // Cleared before the tap, so that a blocked conversation would point to the pending
        // tutorial and not to this flag.
        SceneManager.invalidGamePlay = false;
        _npc.ExecNPCTap();
        Play(0.2);
        Talk!.OnBackGroundButton();
        Play(0.5);
        Assert.True(_isWorking);
    }

    [Fact]
    public void NpcRemarksInChatOmitPictureAndSoundTags()
    {
        own.playerName = "Wren";
        // Each <next> starts a new chat line, <pcname> becomes the player's name, and <Name/Odile>
        // replaces Juniper as the speaker of the text after it.
        CommonApi.SayInPassing("<model=npc;angle=0,60,0>My lunch!<next><Image/basket><Sound/LID>Still warm, <pcname>!<next><Name/Odile>Told you.", "Juniper");
        Assert.Equal(["Juniper: My lunch!", "Juniper: Still warm, Wren!", "Odile: Told you."], game.chatDatas.allLogDatas.Select(line => $"{line.name}: {line.message}"));
    }

    /// <summary>
    /// While auto-play is running, players do not hear an NPC whom they only pass. They do hear an NPC to whom they walk themselves, even
    /// if auto-play is waiting at that moment.
    /// </summary>
    [Theory]
    [InlineData(false, false)]
    [InlineData(true, true)]
    public void AutoPlayAllowsOnlyNpcConversationsStartedByPlayer(bool isByKey, bool isHeard)
    {
        GlobalResources.instance.constData.Fill(["EnableAutoPlayQuest", "true"]);
        _work = Work;
        // A node of 99 seconds keeps auto-play running, and waiting, for the whole test.
        own.autoGuideController.StartNode(new WaitForSecondsActionNode { Duration = 99 });
        if (isByKey)
            Hold(KeyCode.F, Frame);
        else
            _npc.ExecNPCTap();
        Play(0.5);
        Assert.Equal(isHeard, Talk is not null);
    }

    [Fact]
    public void AutoPlayTalksOnlyAfterPlayerHasLeftMenuButtons()
    {
        UIManager.inst.SetMainUIMenuSelectMode(true);
        var talk = new ClickNPCActionNode();
        talk.SendParameter(_npc.NpcElement);
        own.autoGuideController.StartNode(talk);
        // Six seconds in menu mode must neither finish the node nor make auto-play give up; half a
        // second without that mode is then enough.
        Play(6);
        Assert.True(own.autoGuideController.IsRunning);
        UIManager.inst.SetMainUIMenuSelectMode(false);
        Play(0.5);
        Assert.True(talk.isFinish);
    }

    [Fact]
    public void PlayerDyingDuringNpcConversationReceivesNoService()
    {
        _work = Work;
        _npc.ExecNPCTap();
        Play(0.2);
        // The text has not been dismissed yet, so here the service must not start at all, and the
        // talk window must close.
        own.Kill();
        Play(0.3);
        Assert.Equal((false, true, null), (_isWorking, IsPlaying, Talk));
    }

    [Fact]
    public void ErrorInNpcServiceReturnsControlToPlayer()
    {
        // Throws when the service is requested, before there is an enumerator to run.
        _work = () => throw new InvalidOperationException("out of thread");
        _npc.ExecNPCTap();
        Play(0.2);
        Talk!.OnBackGroundButton();
        Play(0.2);
        Assert.True(IsPlaying);
        // A second conversation must open, which shows that the failed one left nothing behind
        // that blocks it.
        _npc.ExecNPCTap();
        Play(0.2);
        Assert.NotNull(Talk);
    }
}
