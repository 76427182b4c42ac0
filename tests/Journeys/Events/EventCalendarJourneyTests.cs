using GELM.PickupEvent;
using Morvik.AutoGuide;

public sealed class EventCalendarJourneyTests : FieldJourney
{
    const int Low = 9, Grown = 24, Trigger = 602;

    // Starts on a Saturday at noon.
    protected override DateTime Beginning => new(2026, 12, 26, 12, 0, 0);

    [Fact]
    public void EventCalendarOpensOncePerDayAndLeadsToEventNpc()
    {
        EnterField();
        OnServer!.Character.Achievements = [Trigger];
        Return(Low);
        Assert.Null(Scenes.FindComponent<EventScheduleContentView>());

        // The event calendar does not open while auto-play waits for the player to do something.
        Return(Grown);
        Own.autoGuideController.Begin(AutoGuidePlayerController.AutoType.GuideAndQuest);
        Pass(1);
        Assert.True(PlayerController.isAutoPlaying);
        Own.autoGuideController.StopNode(false);
        Pass(10);
        Assert.Null(Scenes.FindComponent<EventScheduleContentView>());

        Return(Grown);
        Press(KeyCode.W, seconds: 5);
        Assert.Null(Scenes.FindComponent<EventScheduleContentView>());
        // Players who select a button of the main screen would press an event instead.
        Input.AttachPad(0);
        Tap(PadButton.Start);
        Pass(8);
        Assert.Null(Scenes.FindComponent<EventScheduleContentView>());
        Tap(PadButton.East);
        Until(() => Scenes.FindComponent<EventScheduleContentView>() is not null, "the calendar, now that one stands about", seconds: 20);
        Settle();
        var bars = Scenes.FindComponent<EventScheduleContentView>()!.Object.GetAllBelow<EventLineCell>(withInactive: false);
        // The arrow keys also lead to short events that are far beside the others.
        Assert.Equal(bars.Skip(1).Select(bar => bar._text.Value),
            bars.SkipLast(1).Select(bar => bar._button.FindNeighbour(MoveDirection.Down)?.Get<EventLineCell>()?._text.Value));
        Click(bars.First(bar => bar._text.Value == "Daily quests pay double"));
        // Auto-play would lead the player away from there.
        Own.autoGuideController.Begin(AutoGuidePlayerController.AutoType.GuideAndQuest);
        Click(Dialog<PickupEventWindow>().Object.FindDeep("_joinButton")!.Get<Button>()!);
        AnswerYes();
        var odile = Server.Tables.npcData.Find(1)!.position;
        Until(() => Vector3.Distance(Own.Transform.Position, odile) < 4 && UIManager.MainUIVisible && Scenes.FindComponent<EventScheduleContentView>() is null,
            "Odile, and nothing in front of her", seconds: 10);
        Assert.False(PlayerController.isAutoPlaying);
        Assert.Equal(1, Own.FindTalkPartner()?.NpcElement.npcNo);
        Assert.Contains(SceneManager.npcManager.FindAll(npc => npc.NpcElement.npcNo == 1), npc => RoutineCampaignUtil.GetCampaignNPCText(npc.NpcElement).Length > 0);

        Return(Grown);
        Pass(10);
        Assert.Null(Scenes.FindComponent<EventScheduleContentView>());
    }

    void Return(int level)
    {
        OnServer!.Character.Level = level;
        LogOut();
        EnterField();
    }
}
