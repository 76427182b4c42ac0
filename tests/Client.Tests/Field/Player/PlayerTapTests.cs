public sealed class PlayerTapTests : PlayerTest
{
    static Vector2 On(Vector3 place)
    {
        var point = Camera.Main!.WorldToScreen(place);
        return new(point.X, point.Y);
    }

    static void Tap(Vector3 place)
    {
        Input.MoveMouse(On(place));
        Hold(KeyCode.Mouse0, Frame);
        Play(Frame);
    }

    [Fact]
    public void TappingGroundMovesPlayerThereAroundWalls()
    {
        Wall(0, 4, 6, 0.2f);
        Tap(new(0, 0, 9));
        Play(4);
        Assert.InRange(Vector3.Distance(own.Transform.Position, new(0, 0.1f, 9)), 0, 0.5f);

        Tap(new(5, 0, 9));
        Play(0.2);
        Hold(KeyCode.S, 0.2);
        Assert.Null(own.goal);
    }

    [Fact]
    public void TapBesideOpenMenuOnlyClosesIt()
    {
        Click(Part<Button>("Opener"));
        Play(1);
        Assert.True(screen.mainMenuPanel.categoryMenu.isOpenCategory);
        Tap(new(0, 0, 9));
        Assert.Null(own.goal);
        Play(1);
        Assert.False(screen.mainMenuPanel.categoryMenu.isOpenCategory);
        Tap(new(0, 0, 9));
        Assert.NotNull(own.goal);
    }

    [Fact]
    public void ClickingSkyDoesNotMovePlayer()
    {
        new SceneObject("border") { Layer = Layers.Find("Background") }.Add(new BoxCollider { Center = new(0, 20, 12), Size = new(40, 60, 1) });
        Tap(new(0, 9, 11));
        Assert.Null(own.goal);
    }

    [Fact]
    public void LongDetourIsFoundInUnexploredArea()
    {
        Wall(0, 1.5f, 36, 0.2f);
        own.goal = new(0, 0, 6);
        Play(12);
        Assert.InRange(Vector3.Distance(own.Transform.Position, new(0, 0.1f, 6)), 0, 0.5f);
    }

    // The gaps between the posts can be seen through, but are too narrow for the character.
    [Fact]
    public void PlayerTrappedBetweenPostsJumpsOut()
    {
        foreach (var (x, z) in ((float, float)[])[(1, 1), (1, -1), (-1, 1), (-1, -1)])
            Wall(x * 0.55f, z * 0.55f, 0.2f, 0.2f);
        Play(0.2);
        own.goal = new(0, 0, 9);
        Play(8);
        Assert.InRange(Vector3.Distance(own.Transform.Position, new(0, 0.1f, 9)), 0, 0.5f);
    }

    [Fact]
    public void TappingNpcApproachesNpcAndStartsConversation()
    {
        UIManager.inst.CreateMainUI();
        UIManager.MainUIVisible = true;
        server.Answer<AchieveEventRequest>(_ => new AchieveEventResponsePacket());
        NPCController npc = null!;
        SceneManager.npcManager.AddNewNPCStart(made => npc = made!,
            new() { npcNo = 1, name = "Odile", position = new(2, 0, 8), tall = 1.6f, message1 = "Follow the threads." });
        Play(0.6);
        Tap(npc.GetCenter());
        Assert.Null(Scenes.FindComponent<PagedMessageWindow>());
        Play(3);
        Assert.NotNull(Scenes.FindComponent<PagedMessageWindow>());
        Assert.InRange(Vector3.Distance(own.Transform.Position, npc.Transform.Position), 1, 3);
        Assert.True(SceneManager.invalidGamePlay);
        Scenes.FindComponent<PagedMessageWindow>()!.Object.Destroy();
        Play(0.1);
        Assert.False(SceneManager.invalidGamePlay);
    }

    [Fact]
    public void ClickSelectsVisibleTargetNotNearbyNpc()
    {
        SceneManager.npcManager.AddNewNPCStart(_ => { }, new() { npcNo = 1, name = "Juniper", position = new(0, 0, 6), tall = 1.6f, message1 = "Kite post!" });
        var monster = SceneManager.mobManager.AddNewMob(FirstMonster, 0, new(1.2f, 0, 9));
        Play(Frame);
        Tap(monster.GetCenter());
        Assert.Same(monster, own.playerCamera.TargetCameraWork.target);
        Tap(new(-0.9f, 0, 6.5f));
        Play(3);
        Assert.InRange(Vector3.Distance(own.Transform.Position, new(-0.9f, 0.1f, 6.5f)), 0, 0.5f);
    }

    [Fact]
    public void PlayerReachesClickedPortalAroundPost()
    {
        new SceneObject("post") { Layer = Layers.Find("Ground") }.Add(new BoxCollider { Center = new(1, 1, 4), Size = new(0.6f, 6, 0.6f) });
        var portal = SceneManager.portalManager.AddPortal(new SceneObject("portal").Add<PortalController>());
        portal.Transform.Position = new(2, 0, 9);
        Tap(new(2, 5, 9));
        Play(3);
        Assert.InRange(Vector3.Distance(own.Transform.Position, portal.Transform.Position), 0, 1);
    }

    [Fact]
    public void PlayerThrownIntoPortalEntersItOnlyWithClick()
    {
        SceneManager.portalManager.AddNewPortal(1, 10101, 0, new(0, 0, 2));
        own.StartBlowed(Vector3.UnitZ, 2);
        Play(1);
        Assert.Empty(Heard<PortalTouchRequestPacket>());
        own.TapPanel(On(own.Transform.Position));
        Play(0.1);
        Assert.Single(Heard<PortalTouchRequestPacket>());
    }

    [Fact]
    public void ClickAheadIgnoresPortalBehindPlayer()
    {
        var portal = SceneManager.portalManager.AddPortal(new SceneObject("portal").Add<PortalController>());
        portal.Transform.Position = Camera.Main!.Transform.Position with { Y = 0 } + new Vector3(0, 0, 1);
        Assert.True(portal.Transform.Position.Z < own.Transform.Position.Z - 3);
        Tap(new(0, 0, 9));
        Play(3);
        Assert.InRange(Vector3.Distance(own.Transform.Position, new(0, 0.1f, 9)), 0, 0.5f);
    }

    [Fact]
    public void PlayerCanTalkToNpcDuringGesture()
    {
        UIManager.inst.CreateMainUI();
        UIManager.MainUIVisible = true;
        server.Answer<AchieveEventRequest>(_ => new AchieveEventResponsePacket());
        SceneManager.npcManager.AddNewNPCStart(_ => { }, new() { npcNo = 1, name = "Juniper", position = new(0, 0, 2), tall = 1.6f, message1 = "Kite post!" });
        Play(Frame);
        own.StartEmotion(new() { emotion_no = 3, motion1_playTime = 9 });
        Play(Frame);
        Assert.True(own.isEmotioning);
        Hold(KeyCode.F, Frame);
        Play(1);
        Assert.NotNull(Scenes.FindComponent<PagedMessageWindow>());
    }

    [Theory]
    [InlineData(1.6f, "Sorrel")]
    [InlineData(0.8f, "The flat lamp")]
    public void TalkKeyPrefersNearbyNpcUnlessObjectIsWithinReach(float distance, string meant)
    {
        SceneManager.npcManager.AddNewNPCStart(_ => { }, new() { npcNo = 1, name = "Sorrel", position = new(-2, 0, -0.5f), tall = 1.6f });
        SceneManager.npcManager.AddNewNPCStart(_ => { }, new() { npcNo = 2, name = "The flat lamp", objType = NPCElement.Thing, position = new(0, 0, distance), tall = 1.6f });
        Play(Frame);
        Assert.Equal(meant, own.GetTalkNPC()?.NpcElement.name);
    }

    [Fact]
    public void TalkKeyAttacksWhileMonsterIsNearerThanNpc()
    {
        UIManager.inst.CreateMainUI();
        UIManager.MainUIVisible = true;
        server.Answer<AchieveEventRequest>(_ => new AchieveEventResponsePacket());
        SceneManager.npcManager.AddNewNPCStart(_ => { }, new() { npcNo = 1, name = "Juniper", position = new(0, 0, 6), tall = 1.6f, message1 = "Kite post!" });
        var monster = SceneManager.mobManager.AddNewMob(FirstMonster, 0, new(1, 0, 3));
        Play(Frame);
        Hold(KeyCode.Z, Frame);
        Play(1);
        Assert.Null(Scenes.FindComponent<PagedMessageWindow>());
        monster.SetPositionImmediate(new(1, 0, 9), default);
        Hold(KeyCode.Z, Frame);
        Play(1);
        Assert.NotNull(Scenes.FindComponent<PagedMessageWindow>());
    }

    [Fact]
    public void EventStaffPlayerTalksAsAssignedNpc()
    {
        UIManager.inst.CreateMainUI();
        UIManager.MainUIVisible = true;
        server.Answer<AchieveEventRequest>(_ => new AchieveEventResponsePacket());
        GlobalResources.instance.constData.Fill(["EventStaffNpc", "7", "1"]);
        GlobalResources.instance.npcData.Fill(new NPCElement { npcNo = 1, name = "Herald", message1 = "The race begins!" });
        SceneManager.fieldPlayerManager.ClearConstCache();
        var staff = SceneManager.opcManager.AddNewOPC(new() { inSeatNumber = 5, inPlayerNo = 7, eventstaff_type = 1 }, new(2, 0, 8), default, ignoreRange: true);
        Play(0.6);
        Tap(staff.GetCenter());
        Play(3);
        Assert.NotNull(Scenes.FindComponent<PagedMessageWindow>());
        SceneManager.opcManager.Remove(staff);
        Play(0.1);
        Assert.False(SceneManager.invalidGamePlay);
        Assert.True(UIManager.MainUIVisible);
    }

    [Theory]
    [InlineData(GameConstants.TeamType.Pc, 1, "")]
    [InlineData((GameConstants.TeamType)2, 0, "Mira")]
    public void ClickOpensProfileOfAllyButTargetsOpponent(GameConstants.TeamType side, int profiles, string marked)
    {
        var shown = 0;
        PlayerProfile.open = (_, _) => shown++;
        var other = Meet(5, "Mira", new(0, 0, 8), side);
        Play(0.6);
        Tap(other.GetCenter());
        Assert.Equal((profiles, marked), (shown, own.TargetCameraWork.target?.playerName ?? ""));
    }

    [Fact]
    public void ClickTargetsOpponentBehindAlly()
    {
        PlayerProfile.open = (_, _) => Assert.Fail("A profile hides the fight.");
        var friend = Meet(5, "Suli", new(0, 0, 7), GameConstants.TeamType.Pc);
        Meet(6, "Mira", new(0, 0, 8), (GameConstants.TeamType)2);
        Play(0.6);
        Tap(friend.GetCenter());
        Assert.Equal("Mira", own.TargetCameraWork.target?.playerName);
        friend.Transform.Position = new(3, 0, 7);
        Play(0.1);
        Tap(friend.GetCenter());
    }

    [Theory]
    [InlineData(GameConstants.TeamType.Pc, "")]
    [InlineData((GameConstants.TeamType)2, "Mira")]
    public void ClickOnFloatingNameTargetsOpponentButIgnoresFriend(GameConstants.TeamType side, string marked)
    {
        PlayerProfile.open = (_, _) => Assert.Fail("The player meant the ground.");
        UIManager.inst.overheadRoot = OverheadPanel.OverheadPanelRoot.Create();
        var other = Meet(5, "Mira", new(0, 0, 8), side);
        SceneManager.opcManager.onAdd.Raise(other);
        Play(1);
        own.TapPanel(Center(other.overheadPanel!.Object.FindDeep("nameLabel")!.Get<Text>()!));
        Assert.Equal(marked, own.TargetCameraWork.target?.playerName ?? "");
    }

    [Fact]
    public void ClickAtOwnFeetIgnoresFadedFriendBeforeCamera()
    {
        PlayerProfile.open = (_, _) => Assert.Fail("The player meant the ground.");
        var friend = Meet(5, "Suli", new(0, 0, -1.5f), GameConstants.TeamType.Pc);
        Play(1);
        Assert.True(friend.isTransparent);
        own.TapPanel(On(own.Transform.Position));
        Assert.NotNull(own.goal);
    }

    [Theory]
    [InlineData(NPCElement.Person, NPCType.None, 3, true)]
    [InlineData(NPCElement.Person, NPCType.None, 9, false)]
    [InlineData(NPCElement.Thing, NPCType.Advertising, 3, true)]
    [InlineData(NPCElement.Thing, NPCType.None, 3, false)]
    public void ClickOnPlayerInFrontOfNpcStartsNpcConversation(byte kind, NPCType use, float distance, bool isTalk)
    {
        UIManager.inst.CreateMainUI();
        UIManager.MainUIVisible = true;
        var profiles = 0;
        PlayerProfile.open = (_, _) => profiles++;
        server.Answer<AchieveEventRequest>(_ => new AchieveEventResponsePacket());
        SceneManager.npcManager.AddNewNPCStart(_ => { },
            new() { npcNo = 1, name = "Toggle", npcType = use, objType = kind, position = new(0, 0, distance), tall = 1.6f, message1 = "One rope, two ends." });
        var friend = Meet(5, "Suli", new(0, 0, 2), GameConstants.TeamType.Pc);
        Play(0.6);
        Tap(friend.GetCenter());
        Play(1);
        Assert.Equal((isTalk, isTalk ? 0 : 1), (Scenes.FindComponent<PagedMessageWindow>() is not null, profiles));
    }

    [Theory]
    [InlineData(1, 0)]
    [InlineData(5, 0.4f)]
    public void PlayerInEnclosedAreaJumpsOutToReachTarget(int place, float slit)
    {
        // Builds walls around an island and around a smaller area on it. This area is either narrow, or large with a gap that is too narrow
        // to walk through.
        foreach (var half in (ReadOnlySpan<int>)[15, -15, place, -place])
        {
            Wall(half, 5, 0.2f, 2 * Math.Abs(half));
            Wall(-Math.Abs(half) / 2f, 5 + half, Math.Abs(half) - slit, 0.2f);
            Wall(Math.Abs(half) / 2f, 5 + half, Math.Abs(half) - slit, 0.2f);
        }
        own.SetPositionImmediate(new(0, 0, 12), default);
        Play(3);
        own.SetPositionImmediate(new(0, 0, 4 + place), default);
        Play(1);
        own.goal = new(0, 0, 12);
        Play(4);
        Assert.InRange(own.Transform.Position.Z, 11, 12.5f);
    }

    // What stands in a row in front of the player, each with its distance in metres, and what a click on all of them means. The player can
    // talk to NPCs and objects up to 10 metres away.
    [Theory]
    [InlineData("friend 5, monster 14", "monster")]
    [InlineData("friend 5, foe 14", "foe")]
    [InlineData("person 12, monster 14", "person")]
    [InlineData("thing 12, monster 14", "monster")]
    [InlineData("thing 12, person 14", "person")]
    [InlineData("sign 12, thing 14", "thing")]
    [InlineData("sign 12, friend 14", "friend")]
    [InlineData("portal 12, friend 14", "friend")]
    [InlineData("portal 12, sign 14", "portal")]
    [InlineData("sign 12, portal 14", "sign")]
    // In front of an NPC or an object, a friend counts only from more than four metres on.
    [InlineData("friend 11, person 14", "person")]
    [InlineData("friend 9, person 14", "friend")]
    [InlineData("friend 11, thing 14", "thing")]
    [InlineData("friend 9, thing 14", "friend")]
    // Unless the player has come to talk there.
    [InlineData("friend 4, person 9", "person")]
    [InlineData("friend 4, thing 9", "thing")]
    [InlineData("thing 9, person 12", "thing")]
    public void ClickMeansMostImportantTarget(string row, string meant)
    {
        var things = new Dictionary<string, Vector3>();
        Vector3? shown = null;
        PlayerProfile.open = (player, _) => shown = SceneManager.opcManager.GetOPCByPlayerNo(player)!.Transform.Position;
        foreach (var (name, place) in row.Split(", ").Select(entry => entry.Split(' ')).Select(entry => (entry[0], new Vector3(0, 0, int.Parse(entry[1])))))
        {
            things[name] = place;
            if (name == "monster")
                SceneManager.mobManager.AddNewMob(FirstMonster, 0, place);
            else if (name == "portal")
                SceneManager.portalManager.AddPortal(new SceneObject(name).Add<PortalController>()).Transform.Position = place;
            else if (name is "friend" or "foe")
                Meet(5 + things.Count, name, place, name == "friend" ? GameConstants.TeamType.Pc : (GameConstants.TeamType)2);
            else
                SceneManager.npcManager.AddNewNPCStart(_ => { }, new()
                {
                    npcNo = things.Count, tall = 1.6f, position = place,
                    objType = name == "person" ? NPCElement.Person : NPCElement.Thing, npcType = name == "thing" ? NPCType.Advertising : NPCType.None,
                });
        }
        Play(0.6);
        own.TapPanel(On(things.Values.MaxBy(place => place.Z) + new Vector3(0, 0.7f, 0)));
        var chosen = shown ?? own.TargetCameraWork.target?.Transform.Position ?? own.goal;
        Assert.NotNull(chosen);
        Assert.Equal(meant, things.FirstOrDefault(thing => Vector3.Distance(thing.Value, chosen.Value) < 0.5f).Key ?? $"{chosen}");
    }

    static FieldPlayerController Meet(int seat, string name, Vector3 place, GameConstants.TeamType side) => SceneManager.opcManager.AddNewOPC(
        new() { inSeatNumber = seat, inPlayerNo = seat, inCharaName = name, hp_rate_100 = 100, teamType = side }, place, default, ignoreRange: true);
}
