/*
 * Sends a player through dungeons of several floors and checks client and server against each
 * other on the way. Enter makes a room through the client's API and goes in, Clear strikes the
 * monsters down on the server, and GoThrough walks the client to a portal until the next field has
 * loaded. These helpers wait for the state they need, so a test can call them in the order of the
 * floors. The room is looked up on the server and exists only after Enter has made it.
 */
using GELM.Dungeon;

/// <summary>A player goes through a dungeon floor by floor, from the NPC who offers it to the way back.</summary>
public sealed class DungeonJourneyTests : FieldJourney
{
    /// <summary>
    /// Delve and Cellar share the number 2101 but belong to different tables: the first is looked
    /// up among the NPCs, the second among the dungeon floors.
    /// </summary>
    const int Underloom = 10003, Delve = 2101, Cellar = 2101, First = 30300, Hard = 30302, Last = 30303, Treasure = 30304;

    // Starts on a Thursday, because dungeons cost only half as many adventure points on Mondays.
    protected override DateTime Beginning => new(2027, 1, 7, 12, 0, 0);

    /// <summary>
    /// Single throws unless exactly one dungeon room is open, so this can be read only between the
    /// making of the room and its closing.
    /// </summary>
    DungeonRoom Room => Server.Get<Rooms>().Open.OfType<DungeonRoom>().Single();
    /// <summary>
    /// Without a panel this is an empty string, so the waits on its beginning or end go on instead
    /// of failing on null.
    /// </summary>
    static string Count => Scenes.FindComponents<CountPanel>().Select(panel => panel._countLabel.Value).LastOrDefault() ?? "";

    [Fact]
    public void DungeonIsClearedFloorByFloorAndReturnsPlayerToEntrance()
    {
        EnterField();
        Prepare(OnServer!.Character);
        GoToDelve();
        // Remembered because the last portal must bring the player back to this spot.
        var before = Own.Transform.Position;
        Enter(Cellar);
        Assert.Equal((First, 90), (Net.channelFieldNo, AdventurePoints.Of(OnServer!.Character, Server).points));
        // A player who is alone in the dungeon can read the text to its end, although the fight has already begun.
        Until(() => OnServer.Field.Monsters.Count > 0, "monsters", seconds: 10);
        Pass(1);
        // After a second of fighting the text must still be open, and it hides the main screen
        // until it is closed.
        Assert.Equal((true, false), (PagedMessageWindow.IsCreated(), UIManager.MainUIVisible));
        PagedMessageWindow.DestroyWindow();
        Until(() => UIManager.MainUIVisible, "the main screen", seconds: 1);
        Own.autoGuideController.StopNodeForced();
        Until(() => Count.EndsWith(OnServer.Field.MonstersLeft.ToString()), "how many are left", seconds: 10);

        var easy = Portal(2);
        var hard = Portal(3);
        Assert.NotEqual(easy.overheadPanel!.Object.GetBelow<Text>()!.Color, hard.overheadPanel!.Object.GetBelow<Text>()!.Color);
        // These three seconds let the first message disappear. With the 57 of the loop they make
        // up the minute for which the harder portal stays shut.
        Pass(3);
        // The portal to the harder floor opens only after a minute. Meanwhile, the message that the fight begins must not be shown again.
        for (var end = Clock.Now + 57; Clock.Now < end; Step())
            Assert.DoesNotContain(Scenes.FindComponents<Text>(), text => text.Value == StringTable.FightBegins);
        GoThrough(hard, Hard);
        Assert.Equal(Room.Copy.Owner, OnServer!.Character.Copy);
        Clear();
        GoThrough(Portal(5), Treasure);
        Clear();
        Until(() => CDgnController.m_inst!.GetState() == PvController.PvState.End, "the end", seconds: 5);
        // The minute spent waiting for the portal is part of the run, so the clock must show one
        // minute and some seconds. The next check expects the same in milliseconds.
        Until(() => Count.StartsWith("01:"), "how long it took", seconds: 10);
        Assert.InRange(OnServer!.Character.DungeonTimes[Cellar], 60_000, 120_000);
        GoThrough(Portal(998), Underloom);
        // The way back need not end on the very same point; 1.5 units of difference are allowed.
        Assert.True(Vector3.Distance(before, Own.Transform.Position) < 1.5f);
        Assert.DoesNotContain(Logged, line => line.Level >= LogLevel.Error);
    }

    [Fact]
    public void FortDungeonOpensOnlyToFortOwnersAndContinuesAfterBoss()
    {
        const int backDoor = 2131, hall = 30520, savings = 30521, talkedToDelve = 2101, deepThread = 6021001;
        EnterField();
        var guild = Found(OnServer!);
        // Dates the membership back to 1970, so that it counts as an old one. The same is done
        // below for the guild in its alliance.
        guild.Master.Joined = DateTimeOffset.UnixEpoch;
        GrowTo(30);
        OnServer!.Character.Achievements = [talkedToDelve];
        CommonApi.SiegeMakeAlliance(_ => { });
        // The client founds the alliance, and the server's side of it is read only after the
        // answer has arrived.
        Until(() => Own.alliNo > 0, "an alliance", seconds: 5);
        Server.Get<Alliances>().Of(guild)!.Guilds[0].Joined = DateTimeOffset.UnixEpoch;
        var door = Server.Tables.npcData.Find(backDoor)!;
        Travel.Send(OnServer, new Place(door.fieldNo, 0, door.position + new Vector3(-3, 0, 0), 90));
        Until(() => Net.channelFieldNo == door.fieldNo && IsPlaying, "the camp");
        Visit(door.name, hasMenu: false);
        // Gives the list time to appear. Otherwise the next check would pass merely because
        // nothing had been drawn yet.
        Settle();
        Assert.DoesNotContain(Scenes.FindComponents<RoomListCell>(), UIUtil.IsVisible);
        Leave();

        Server.Get<Sieges>().Take(Server.Tables.siegeFortsData.Find(2)!, Server.Get<Alliances>().Of(guild)!, guild);
        // The fort changes hands on the server. The client must have heard of it before the NPC is
        // visited again.
        Until(() => GameSystem.inst.siegeFortDatas.myAlliInfo is not null, "the news", seconds: 10);
        Visit(door.name, hasMenu: false);
        Choose<RoomListCell>("The Back Door");
        Click(Window<RoomDetailContentView>().firstControl!);
        AnswerYes();
        Until(() => Net.channelFieldNo == hall && IsPlaying, "the hall");
        PagedMessageWindow.DestroyWindow();
        Own.autoGuideController.StopNodeForced();
        Until(() => OnServer is { Field.Monsters.Count: > 0 }, "the ruler", seconds: 20);
        // While the ruler lives there must be no portal. The one to floor 2 appears after Clear.
        Assert.Empty(SceneManager.portalManager.Portal);
        Clear();
        Until(() => SceneManager.portalManager.Portal is [{ ToFloorId: 2 }], "the way on", seconds: 5);
        GoThrough(Portal(2), savings);
        Clear();
        Until(() => Server.Items.In((int)InventoryType.BAG, OnServer!.Character).Any(item => item is { No: deepThread, Count: 4 }), "what the Cellar pays", seconds: 10);
        GoThrough(Portal(998), door.fieldNo);
        Assert.DoesNotContain(Logged, line => line.Level >= LogLevel.Error);
    }

    [Fact]
    public void AutoPlayLeadsThroughWholeDungeonAndOut()
    {
        EnterField();
        Prepare(OnServer!.Character);
        GoToDelve();
        Enter(Cellar);
        PagedMessageWindow.DestroyWindow();
        // The character is strong enough for all monsters except the boss.
        OnServer!.Character.Level = 100;
        // Makes the new level count in the fight. It was raised after the entry, so the player
        // went in at level 20.
        OnServer.ShowStatus();
        Until(() => Net.channelFieldNo == Last && IsPlaying, "the last floor", seconds: 400);
        // A wound on the ruler proves that auto-play has reached and attacked it. Clear then
        // finishes the fight that the character could not win alone.
        Until(() => OnServer!.Field.Monsters is [var ruler] && ruler.Wounds.Count > 0, "the fight", seconds: 60);
        Clear();
        // Nothing in the test walks to the exit: auto-play must find it and then switch itself
        // off.
        Until(() => Net.channelFieldNo == Underloom && IsPlaying && !PlayerController.isAutoPlaying, "the way out", seconds: 60);
        Assert.DoesNotContain(Logged, line => line.Level >= LogLevel.Error);
    }

    [Fact]
    public void PlayerWhoseTimeIsUpReadsSoOutsideTheDungeon()
    {
        EnterField();
        Prepare(OnServer!.Character);
        GoToDelve();
        Enter(Cellar);
        // This is the row of the server's own table, so the change reaches the floor on which the
        // player already stands.
        var floor = Server.Tables.challeDungeonFloorData.Find(Cellar).Single(floor => floor.field_no == First);
        var usual = floor.limit_time;
        floor.limit_time = 0;
        try
        {
            Until(() => Net.channelFieldNo == Underloom && IsPlaying, "the way out");
        }
        finally
        {
            // Restored even if the wait fails, because the row belongs to the table and not to
            // this one room.
            floor.limit_time = usual;
        }
        var reason = StringTable.GetStringTable(StringTable.TableData.ChallengeDungeonMenuUI14);
        Until(() => InformTextWindow.instance.Object.GetAllBelow<Text>(withInactive: false).Exists(line => line.Value == reason), "the reason", seconds: 5);
    }

    void Enter(int dungeon)
    {
        // Starts as a failure, so a request that ends without calling back cannot pass for a
        // success.
        var result = MapApiResult.PACKET_RES_NG;
        var made = Morvik.ServerAPI.CreateChallengeRoom(answer => result = answer.result_as_mapapi, dungeon, 0, 0, "", 1, 900, 120, false, 0, 0, 0, 0);
        Until(() => made.IsDone, "a room", seconds: 5);
        Assert.Equal(MapApiResult.PACKET_RES_OK, result);
        CommonApi.PvpEnterMap(Room.Copy.No);
        // Fields of the dungeon have numbers from 30300 up, while the Underloom is 10003, so this
        // cannot be true before the player has moved.
        Until(() => Net.channelFieldNo >= First && IsPlaying, "the first floor");
    }

    void Clear()
    {
        // On arrival the floor may still be empty, which would look like a cleared one. The
        // pattern also copes with OnServer being null.
        Until(() => OnServer is { Field.Monsters.Count: > 0 }, "monsters", seconds: 10);
        while (OnServer!.Field.Monsters.Count > 0)
        {
            var monster = OnServer.Field.Monsters[0];
            // A blow worth all remaining health kills regardless of the character's strength. Step
            // then lets the game go on before the list is read again.
            Wounds.Strike(OnServer, monster, monster.Hp);
            Step();
        }
    }

    /// <summary>
    /// Throws if no portal or more than one leads to that floor, so the portal must already stand
    /// there.
    /// </summary>
    static ChallengeDungeonPortalController Portal(int floor) =>
        SceneManager.portalManager.Portal.OfType<ChallengeDungeonPortalController>().Single(portal => portal.ToFloorId == floor);

    void GoThrough(PortalController portal, int field)
    {
        var place = portal.Transform.Position;
        Until(() =>
        {
            // Sets the goal again whenever the character has none, so a portal that is still shut
            // on arrival is tried until it opens. Nothing is set while a field loads.
            if (Net.channelFieldNo != field && IsPlaying)
                Own.goal ??= place;
            return Net.channelFieldNo == field && IsPlaying;
        }, $"field {field}");
    }

    void Prepare(Character character)
    {
        character.Level = 20;
        Server.Characters.Save(character);
    }

    void GoToDelve()
    {
        var delve = Server.Tables.npcData.Find(Delve)!;
        Travel.Send(OnServer!, new Place(delve.fieldNo, 0, delve.position - 2 * Vector3.UnitZ, 0));
        Until(() => Net.channelFieldNo == delve.fieldNo && IsPlaying, "the Underloom");
    }
}
