/*
 * Moves the player by the game's different means of travel and checks where the character ends up.
 * WalkTo and GoThroughPortal cover ways on foot, while TakeQuickWay works through the quick travel
 * windows. Arrival on another map means that the client has the new field number and is playing
 * again; within a map, positions are compared with Distance, which ignores height. Several tests
 * finish with AssertNoErrors, because a broken transition may show up in the log alone.
 */
using GELM;
using GELM.Transport;

/// <summary>Portals, ferries, quick travel, a change of channels and death bring players to the right positions.</summary>
public sealed class WaysJourneyTests : FieldJourney
{
    const int Town = 10001, Meadow = 10101, Feather = 101010017;

    /// <summary>
    /// The heights can stay 0 because Distance leaves them out. Even the platform, 2 to 4 units
    /// above the foot of the stairs, counts as reached.
    /// </summary>
    static readonly Vector3 WestShore = new(5, 0, 35.5f), EastShore = new(24.2f, 0, 35.5f), StairFoot = new(27.5f, 0, 30.5f), Platform = new(27.5f, 0, 37.5f);

    static Vector3 Place => Own.Transform.Position;
    /// <summary>
    /// False as well when there is no event camera in the scene.
    /// </summary>
    static bool IsEventing => Scenes.FindComponent<EventCameraComponent>() is { isEventing: true };

    [Fact]
    public void RaftCarriesPlayerAndLookoutTriggersScriptedEvent()
    {
        EnterField();
        GoThroughPortal(Meadow);
        WalkTo(WestShore);
        var raft = Scenes.Find("raft")!.Transform;
        Until(() => Distance(raft.Position, WestShore) < 2.5f, "the raft at its west end", seconds: 31);
        // Walks to where the raft is at this moment. The vector is a copy, so the goal does not
        // move along with the raft.
        WalkTo(raft.Position);
        // WalkTo has cleared the goal, so from here the raft alone has to carry the player from
        // about X = 5 past X = 20.
        Until(() => Place.X > 20, "the other shore", seconds: 31);
        Assert.InRange(Distance(raft.Position, Place), 0, 1);
        // Unlike the check above, this one includes the height, and it compares the server's
        // position with the client's.
        Assert.InRange(Vector3.Distance(OnServer!.Position, Place), 0, 2.5f);
        WalkTo(EastShore);

        WalkTo(StairFoot);
        var ground = Place.Y;
        // The event puts the interface camera above the others. The order is remembered to check
        // that it is restored afterwards.
        var order = CanvasManager.instance.uiCamera.Order;
        // Sets the goal without WalkTo, which would return on the platform, when the beginning of
        // the event might have been missed.
        Own.goal = Platform;
        Until(() => IsEventing, "the kites", seconds: 5);
        Assert.True(CanvasManager.instance.uiCamera.Order > Camera.All.Where(camera => camera != CanvasManager.instance.uiCamera).Max(camera => camera.Order));
        WalkTo(Platform);
        Assert.InRange(Place.Y - ground, 2, 4);
        Until(() => !IsEventing, "the end of the event", seconds: 8);
        Assert.Equal(order, CanvasManager.instance.uiCamera.Order);
        WalkTo(StairFoot);
        Assert.InRange(Place.Y - ground, -0.5f, 0.5f);
        Assert.False(IsEventing, "The event must not repeat on the way down.");
        GoThroughPortal(Town);
        AssertNoErrors();
    }

    [Fact]
    public void DancingPlayerOnMovingRaftKeepsSamePositionOnServer()
    {
        const int dance = 5;
        EnterField();
        GoThroughPortal(Meadow);
        WalkTo(WestShore);
        var raft = Scenes.Find("raft")!.Transform;
        Until(() => Distance(raft.Position, WestShore) < 2.5f, "the raft at its west end", seconds: 31);
        WalkTo(raft.Position);
        Own.RequestEmotion(GlobalResources.instance.emotionData.Find(dance)!);
        Until(() => Own.isLoopEmotioning, "a dance", seconds: 5);
        // Keeps the largest distance seen during the crossing, so a brief drift counts too: 0.4,
        // 1.9 and 0.7 give 1.9.
        var gap = 0f;
        Until(() =>
        {
            gap = Math.Max(gap, Distance(OnServer!.Position, Place));
            return Place.X > 20;
        }, "the other shore", seconds: 31);
        Assert.True(Own.isLoopEmotioning);
        Assert.InRange(gap, 0, 2.5f);
    }

    [Fact]
    public void MapCanBeLeftDuringScriptedEvent()
    {
        EnterField();
        GoThroughPortal(Meadow);
        var order = CanvasManager.instance.uiCamera.Order;
        // Starts the event directly, without the walk to the platform, so that it is surely
        // running when the map changes.
        Scenes.FindComponent<EventComponentManager>()!.EventStart();
        Until(() => IsEventing, "the event", seconds: 2);
        CommonApi.MapChange(Town);
        Until(() => Net.channelFieldNo == Town && IsPlaying, "the town");
        // The event was cut off before its regular end, yet the camera's order must be restored.
        Assert.Equal(order, CanvasManager.instance.uiCamera.Order);
        Until(() => UIUtil.IsVisible(UIManager.inst.overheadRoot), "the names above heads", seconds: 2);
        Press(KeyCode.S, 1);
        AssertNoErrors();
    }

    [Fact]
    public void WalkingPastPortalDoesNotChangeMap()
    {
        EnterField();
        Approach("Halden");
        var yard = new Vector3(-9, 0, 13.5f);
        Own.goal = yard;
        // Waits until the client itself gives up the goal, then checks the place. A map change on
        // the way would leave the player somewhere else.
        Until(() => Own.goal is null, "the end of the way", seconds: 20);
        Assert.InRange(Distance(yard, Place), 0, 1);
    }

    [Fact]
    public void DeadPlayerRevivesWithItemOrReturnsToTown()
    {
        EnterField();
        GoThroughPortal(Meadow);
        // Adds a single feather, which the first revival uses up. The second fall therefore leads
        // to the other choices in the dialog.
        OnServer!.Bag.Add(Server.Tables.itemData.Find(Feather)!, 1);
        Fall();
        Dialog<HomePointReturnDialog>();
        Pass(1.5);
        Press(KeyCode.Return, 0.1);
        Until(() => Scenes.FindComponent<TargetItemSelectController>().Exists() && Scenes.FindComponent<ItemCell>().Exists(), "the feathers", seconds: 5);
        Settle();
        // In the list of destinations, the Enter key first moves from the row to its button.
        Press(KeyCode.Return, 0.1);
        Pass(0.4);
        Press(KeyCode.Return, 0.1);
        // Client and server must both regard the player as alive.
        Until(() => !Own.isDead && OnServer!.IsAlive, "life", seconds: 5);
        Until(() => IsPlaying && UIManager.MainUIVisible && Scenes.FindComponent<HomePointReturnDialog>() is null, "play", seconds: 5);
        Press(KeyCode.W, 1);

        Fall();
        // Opens the purchase and goes back from it, because the dialog must then be visible again
        // and still usable.
        Click(Dialog<HomePointReturnDialog>().itemBuyButton);
        Choose<Button>("Back");
        Until(() => UIUtil.IsVisible(Scenes.FindComponent<HomePointReturnDialog>()), "the question again", seconds: 5);
        Click(Dialog<HomePointReturnDialog>().returnButton);
        AnswerYes();
        Until(() => Net.channelFieldNo == Town && IsPlaying && !Own.isDead, "home");
        AssertNoErrors();
    }

    [Fact]
    public void PlayerCanWalkOnFromEveryTownEntrance()
    {
        EnterField();
        // One unit beside Odile, so that the goal is not the spot on which she stands.
        var square = SceneManager.npcManager.Find(npc => npc.playerName == "Odile")!.Transform.Position - Vector3.UnitZ;
        foreach (var entrance in Server.Tables.fieldEntranceData.FindMapNoList(Town))
        {
            // Places the character slightly above an entrance, where new players arrive. It must not land on an obstacle from which it
            // cannot walk on.
            OnServer!.Warp(entrance.position + 2 * Vector3.UnitY);
            Until(() => Distance(Place, entrance.position) < 0.5f, $"entrance {entrance.field_entrance_no}", seconds: 2);
            // The check above ignores height and may pass in mid-air. This second lets the
            // character land before it walks.
            Pass(1);
            Own.goal = square;
            Until(() => Distance(Place, square) < 0.6f, $"the way from entrance {entrance.field_entrance_no}", seconds: 15);
        }
    }

    [Fact]
    public void FerryChannelChangeAndQuickTravelReachTheirDestinations()
    {
        EnterField();
        // A known amount, compared after the ferry ride to show that the trip was free of charge.
        OnServer!.Character.Money = 30;
        // Gives the player all subscriptions, which are required for quick travel outside the town.
        foreach (var course in Server.Tables.shopStoreData.values.Where(product => product.isCourse))
            Server.Accounts.Of(OnServer.Character).Courses[course.key] = Server.Now.AddDays(1);
        TransportWindowController.Create().UpdateContent(null, null, MainTowerTransportRequest.NoItem, null);
        Until(() => Scenes.FindComponents<TransportListCell>().Count > 1, "the destinations", seconds: 5);
        Dialog<FrameWindow>();
        Click(Scenes.FindComponents<TransportListCell>().Single(cell => cell.fieldElement.field_no == Meadow));
        AnswerYes();
        Until(() => Net.channelFieldNo == Meadow && IsPlaying, "the meadow");
        Assert.Equal(30, OnServer!.Character.Money);

        var channel = Net.channelNo;
        MainMenuExec.CreateUIManager(MainMenuExec.UIManagerKind.CHANNEL);
        Assert.False(UIManager.MainUIVisible);
        var window = Dialog<ChannelSelectWindow>();
        // Takes the first visible channel that is not the current one, so at least two channels
        // must be on offer.
        Click(window.Object.GetAllBelow<ChannelSelectBar>(withInactive: false).First(bar => bar.mobFieldInfo.channel != channel));
        Click(window.Object.FindDeep("okButton")!.Get<Button>()!);
        Until(() => Net.channelNo != channel && IsPlaying && UIManager.MainUIVisible, "another channel");
        Assert.Equal((Meadow, Net.channelNo), (OnServer!.Field.No, OnServer.Field.Channel));
        // The next login begins on this channel.
        Assert.Equal(Net.channelNo, CommonApi.LoadLastLoginChannel(Own.playerNo, 0));

        TakeQuickWay("Adventure");
        Until(() => Net.channelFieldNo == Town && IsPlaying, "the town");
        Assert.True(UIManager.MainUIVisible);

        // Assumes that the first shop NPC in the manager's list is also the first entry under
        // Shops. Reordering either of them breaks the check.
        var keeper = SceneManager.npcManager.FindAll(npc => npc.NpcElement.npcType == NPCType.Shop)[0].Transform.Position;
        TakeQuickWay("Shops");
        Until(() => Distance(Place, keeper) < 3 && UIManager.MainUIVisible, "the shop", seconds: 2);
        AssertNoErrors();
    }

    [Fact]
    public void LockedQuickTravelDestinationLeadsToNpcWhoUnlocksIt()
    {
        EnterField();
        GrowTo(11);
        // At this level the destination is still locked, so accepting the question must lead to
        // Treadle instead of another map.
        TakeQuickWay("Adventure", "The Underloom");
        var treadle = SceneManager.npcManager.Find(npc => npc.playerName == "Treadle")!.Transform.Position;
        Until(() => Distance(Place, treadle) < 3 && UIManager.MainUIVisible, "Treadle", seconds: 5);
    }

    [Fact]
    public void QuickTravelReachesNpcBesideTownEntrance()
    {
        EnterField();
        GrowTo(10);
        var garland = SceneManager.npcManager.Find(npc => npc.playerName == "Garland")!.Transform.Position;
        Settle();
        Click(Scenes.FindComponent<ConvenienceIcon>()!);
        Choose<ConvenienceWindowCell>("Guild");
        Choose<ConvenienceWindowCell>("Garland, guilds");
        AnswerYes();
        Until(() => Distance(Place, garland) < 2.5f && UIManager.MainUIVisible, "Garland", seconds: 5);
    }

    /// <summary>Uses the quick travel destination with a given name, or the first one in its category.</summary>
    void TakeQuickWay(string category, string? name = null)
    {
        Settle();
        Click(Scenes.FindComponent<ConvenienceIcon>()!);
        Click(Dialog<ConvenienceView>().Object.GetAllBelow<ConvenienceWindowCell>(withInactive: false).First(cell => cell.titleText.Value == category));
        // The category opens a second view while the first one stays, so a count of two means that
        // the list of destinations is there.
        Until(() => Scenes.FindComponents<ConvenienceView>().Count == 2, "the category", seconds: 2);
        Settle();
        // Without a name, the first visible cell matches. An unknown name makes First throw.
        Click(Scenes.FindComponent<ConvenienceListController>()!.Object.GetAllBelow<ConvenienceWindowCell>(withInactive: false)
            .First(cell => name is null || cell.titleText.Value == name));
        AnswerYes();
    }

    void WalkTo(Vector3 place)
    {
        Until(() =>
        {
            // Starts walking again if a monster's attack has stopped the character.
            Own.goal ??= place;
            return Distance(Place, place) < 0.6f;
        }, $"{place}", seconds: 30);
        // Arrival counts from 0.6 units away, when the goal may still be set. Clearing it stops
        // the character from walking on during the next step.
        Own.goal = null;
    }

    /// <summary>
    /// Looks at everything logged so far, so it belongs at the end of a test.
    /// </summary>
    void AssertNoErrors() => Assert.DoesNotContain(Logged, line => line.Level >= LogLevel.Error);

    /// <summary>
    /// Measures on the ground, by X and Z: from (5, 0, 35.5) to (8, 3, 39.5) the differences 3 and
    /// 4 give 5, and the height of 3 does not count.
    /// </summary>
    static float Distance(Vector3 from, Vector3 to) => new Vector2(to.X - from.X, to.Z - from.Z).Length();
}
