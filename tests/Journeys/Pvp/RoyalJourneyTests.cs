using static PvController;

/// <summary>A player takes part in a battle royal (all against all), from the dialogue with the NPC Tumble to the way back.</summary>
public sealed class RoyalJourneyTests : FieldJourney
{
    const int Crosswind = 10004, Tumble = 2602, Rise = 30440, Solo = 2601;

    [Fact]
    public void BattleRoyalReturnsWinnerAndLetsLateArrivalWatch()
    {
        EnterField();
        GrowTo(29);
        Travel.Send(OnServer!, new Place(Crosswind, 0, Server.Tables.npcData.Find(Tumble)!.position + new Vector3(-2, 0, 1), 0));
        Until(() => Net.channelFieldNo == Crosswind && IsPlaying, "Crosswind");
        var suli = Invite("Suli");
        TalkToTumble<OkDialog>();
        Until(() => Scenes.FindComponents<Text>().Exists(text => text.Value.Contains("18:30")), "when there is a way up", seconds: 5);
        Press(KeyCode.Escape, 0.1);

        var room = new RoyalRoom(Server, Server.Tables.pvPvEBattleRoyalEventData.Find(Solo)!, wait: 40);
        TalkToTumble<YesNoDialog>();
        AnswerYes();
        Until(() => Net.channelFieldNo == Rise && IsPlaying, "the Rise");
        Assert.DoesNotContain(StringTable.GetStringTable(StringTable.TableData.PvPvEBattleRoyalError1), Messages);
        Server.Get<Rooms>().Bring(Server.World.Find(suli.No)!, room);
        suli.ComeBack();
        Until(() => PvPvEBattleRoyalController.instance!.GetState() == PvState.Playing, "the start", seconds: 60);
        Until(() => Scenes.FindComponents<PvPvEBattleRoyalCountPanel>().Count == 1, "how many still stand", seconds: 10);
        Assert.True(Own.IsFoeOf(Others.Single()));

        var other = Server.World.Find(suli.No)!;
        Wounds.Strike(OnServer!, other, other.Hp);
        Click(Window<PvpCountDetailPanel>().Object.FindDeep("closeButton")!.Get<Button>()!);
        Until(() => Net.channelFieldNo == Crosswind && IsPlaying, "the way down");

        // Other players have already registered for the next battle.
        var others = new[] { Invite("Bram"), Invite("Ilka") };
        var next = new RoyalRoom(Server, Server.Tables.pvPvEBattleRoyalEventData.Find(Solo)!, wait: 1);
        foreach (var guest in others)
        {
            Server.Get<Rooms>().Bring(Server.World.Find(guest.No)!, next);
            guest.ComeBack();
        }
        Until(() => next.IsPlaying, "their start", seconds: 10);
        TalkToTumble<YesNoDialog>();
        AnswerYes();
        Until(() => Net.channelFieldNo == Rise && IsPlaying, "the Rise");
        Assert.True(PvPvEBattleRoyalController.instance!.isWatching);
        Until(() => Scenes.FindComponents<PvpCountBar>().Exists(bar => UIUtil.IsVisible(bar)), "how many still stand", seconds: 15);
        var last = Server.World.Find(others[0].No)!;
        Wounds.Strike(last, last, last.Hp);
        Click(Window<PvpCountDetailPanel>().Object.FindDeep("closeButton")!.Get<Button>()!);
        Until(() => Net.channelFieldNo == Crosswind && IsPlaying, "the way back");
        Assert.DoesNotContain(Logged, line => line.Level >= LogLevel.Error);
    }

    [Theory]
    [InlineData("You are out, at No. 3", "Suli", "Bram")]
    [InlineData("It is over, and you are No. 2", "Suli")]
    public void BattleRoyalDeathWithoutAttackerShowsOnlyOwnRank(string told, params string[] others)
    {
        EnterField();
        GrowTo(29);
        var guests = Array.ConvertAll(others, other => Invite(other));
        var room = new RoyalRoom(Server, Server.Tables.pvPvEBattleRoyalEventData.Find(Solo)!, wait: 20);
        foreach (var guest in guests)
        {
            Server.Get<Rooms>().Bring(Server.World.Find(guest.No)!, room);
            guest.ComeBack();
        }
        Server.Get<Rooms>().Bring(OnServer!, room);
        Until(() => Net.channelFieldNo == Rise && IsPlaying, "the Rise");
        Until(() => PvPvEBattleRoyalController.instance!.GetState() == PvState.Playing, "the start", seconds: 60);
        Until(() =>
        {
            Array.ForEach(guests, guest => guest.StayOn());
            return !TweenMessageManager.IsBusy;
        }, "a moment without notices", seconds: 60);
        Wounds.Strike(OnServer!, OnServer!, OnServer!.Hp);
        Until(() =>
        {
            Assert.DoesNotContain(Scenes.FindComponents<Text>(), text => text.Value.StartsWith("You beat"));
            return Scenes.FindComponents<Text>().Exists(text => text.Value.StartsWith(told));
        }, "the place", seconds: 15);
    }

    // The NPC Tumble opens no window; everything is decided by dialogs during the conversation.
    void TalkToTumble<T>() where T : Component
    {
        Until(() => IsFree, "a free moment");
        var tumble = Approach("Tumble");
        Settle();
        Tap(tumble);
        ReadOn(() => Scenes.FindComponent<T>() is not null);
    }
}
