using GELM.Dungeon;
using GELM.Quest;
using GELM.Siege;
using static PvController;

// Tasks of the simulated player (errands) in rooms with fights against other players, fights against monsters, or races against time.
public sealed partial class EverydayLife
{
    const int FullyGrown = 30;

    (string name, Action run)[] InRooms =>
    [
        ("goes into a dungeon", () => Delve("Delve")),
        ("goes through a damp door", () => Delve("A damp door")),
        ("fights against time", () => Delve("Tempo")),
        ("holds the lamp", () => Delve("Bolster")),
        ("opens a cupboard that shivers", () => Delve("A cupboard that shivers")),
        ("joins a friend who waits in a dungeon", JoinInDungeon),
        ("calls the Admiral", CallAdmiral),
        ("goes into the room of the season", SeeSeason),
        ("plays at Tombola's", PlayDrum),
        ("fights in the league", FightInLeague),
        ("enters a cup", EnterCup),
        ("opens a room for duels", OpenDuel),
        ("fights against all", FightAll),
        ("fights for a fort", FightForFort),
        .. WithRivals,
        .. InRunningBattles,
    ];

    /// <summary>Enters one of the rooms that an NPC offers, and fights there.</summary>
    void Delve(string keeper)
    {
        BeReady();
        Call(keeper);
        Settle();
        // If the player opened a room earlier, the NPC offers that room before the list.
        if (Scenes.FindComponent<YesNoDialog>() is null)
        {
            var room = Pick(Scenes.FindComponents<RoomListCell>().FindAll(cell => cell.Object.ActiveInHierarchy));
            Note(room.Object.GetBelow<Text>()!.Value);
            var list = room.Object.GetAbove<ScrollView>()!;
            Until(() =>
            {
                var way = PlaceOf(room).Y - PlaceOf(list).Y;
                Input.MoveMouse(PlaceOf(list));
                Input.TurnWheel(new(0, MathF.Abs(way) < 300 ? 0 : MathF.Sign(way)));
                Settle();
                return MathF.Abs(way) < 300;
            }, "its place in the list", seconds: 10);
            Click(room);
            var told = Messages.Count;
            Click(Window<RoomDetailContentView>().firstControl!);
            Pass(1);
            // Gives up if the room cannot be entered, because some rooms need an alliance or are open only on other days.
            if (Messages.Count > told || Scenes.FindComponent<YesNoDialog>() is null)
                return;
        }
        AnswerYes();
        Pass(1);
        // Some dungeons change with the day, which may end while the player answers.
        if (Messages is [.., var last] && last == StringTable.GetStringTable(StringTable.TableData.IntegrateRoomError6))
            return;
        FightOn("the first floor");
    }

    /// <summary>Is about to open a room for a dungeon where a companion waits already, and may join instead.</summary>
    void JoinInDungeon()
    {
        const int wash = 2102;
        BeReady();
        FormParty();
        var friend = MeetRival();
        foreach (var one in new[] { Mine, Server.Characters.Find(friend.No)! })
            Server.Get<Rooms>().Of(one)?.Leave(one);
        friend.Ask<PvpMakeRoomResponsePacket>(new PvpMakeRoomRequest
        {
            mode = PvpRoomMode.Challenge, mission_no = wash, comment = GELM.Dungeon.META.MakeRoomComment(RecruitStyle.AnyOne, false, 0, false), waitTime_sec = 300,
        });
        Call("A damp door");
        Choose<RoomListCell>("The Great Wash");
        var page = Window<RoomDetailContentView>();
        page.recruitStyleDropdown.Value = page.recruitStyleDropdown.Options.ToList().IndexOf("Everybody");
        Click(page.firstControl!);
        AnswerYes();
        Settle();
        Press(Pick(["Yes", "No"]));
        FightOn("the first floor");
    }

    void BeReady()
    {
        GrowTo(Math.Max(Mine.Level, FullyGrown));
        Mine.Dp = null;
    }

    /// <summary>Confirms that the player gives up a reserved seat in another room, if the game asks for that.</summary>
    void GiveUpPlace()
    {
        Settle();
        if (Scenes.FindComponent<YesNoDialog>()?.messageText.Value.EndsWith(StringTable.GoOnAllTheSame, StringComparison.Ordinal) is true)
            AnswerYes();
    }

    void FightOn(string where)
    {
        Until(() => Net.channelFieldNo > Home && IsPlaying, where);
        Settle();
        Press("Start", "Yes");
        for (var end = Clock.Now + 40; Clock.Now < end; Pass(1))
        {
            Talk?.OnBackGroundButton();
            if (OnServer is { Field.Monsters: [var monster, ..] } me)
                Wounds.Strike(me, monster, monster.Hp);
        }
    }

    void CallAdmiral()
    {
        const int whistle = 6022001;
        BeReady();
        GoTo(10105);
        Give(whistle, 1);
        Server.Get<Raids>().Call(Me, Tables.itemData.Find(whistle)!);
        Greet("Bittern");
        Until(() =>
        {
            Talk?.OnBackGroundButton();
            return Scenes.FindComponent<YesNoDialogWithHelpBook>() is not null;
        }, "the way to the Admiral", seconds: 30);
        Settle();
        Choose<Button>("Yes");
        FightOn("the Fog Bank");
    }

    void SeeSeason()
    {
        BeReady();
        var quest = Tables.questData.FindAll(quest => quest.type == QuestElement.Type.Event && quest.isDuringPeriod(Server.EventTime.Now))[0];
        // Stops if the quest was already accepted or completed, or if the player has not completed the quests that it requires.
        if (Mine.Quests.ContainsKey(quest.questId) || Mine.DoneQuests.ContainsKey(quest.questId) || !quest.triggerQuestIds.TrueForAll(Mine.DoneQuests.ContainsKey))
            return;
        Call("Odile");
        var shown = GlobalResources.instance.questData.Find(quest.questId)!;
        // The window opens with another tab if a quest is ready to be reported.
        Choose<QuestCellView>("Offered");
        Choose<QuestCellView>(shown.categoryName);
        Choose<QuestCellView>(shown.name);
        Choose<Button>("Take it on");
        Choose<Button>("Yes");
        FightOn("the room of the season");
    }

    void PlayDrum()
    {
        BeReady();
        Mine.ScoreRoomsOfDay = 0;
        var room = Pick(GlobalResources.instance.totalPointRankingEventRoomData.FindArrayFromEventID(Tables.totalPointRankingEventData.FindFromTime(Server.EventTime.Now)!.eventID));
        Note(room.roomName);
        if (room.key_item_no > 0)
            Give(room.key_item_no, 1);
        Call("Tombola");
        Choose<FrameCategoryView>("Rooms");
        Choose<Button>(room.roomName);
        Click(Window<TotalPointRankingCreateContentView>().okButton);
        if (room.key_item_no > 0)
            AnswerYes();
        GiveUpPlace();
        FightOn(room.roomName);
    }

    /// <summary>Brings the friend to the player and sets the friend to the player's level.</summary>
    Guest MeetRival()
    {
        var friend = Meet();
        Server.Characters.Find(friend.No)!.Level = Mine.Level;
        // The friend may still be looking for an opponent, if an errand in the league was interrupted.
        friend.Send(new LeagueEntryCancelRequest());
        return friend;
    }

    /// <summary>
    /// Removes a character from its room. The league accepts nobody who has a seat in a waiting room or has just fled from a fight.
    /// </summary>
    void LeaveFight(Character fighter)
    {
        if (Server.Get<Rooms>().Of(fighter) is not { } room || room is { IsPlaying: true, Terms.Maker: not null })
            return;
        room.Leave(fighter);
        Until(() => Server.Get<Rooms>().Of(fighter) is null, "the end of the fight before", seconds: 90);
    }

    void FightInLeague()
    {
        BeReady();
        Call("Laurel");
        var friend = MeetRival();
        LeaveFight(Mine);
        LeaveFight(Server.Characters.Find(friend.No)!);
        Choose<Button>("Practise");
        GiveUpPlace();
        Until(() => LeagueMatchDialog.instance.Exists(), "the search", seconds: 10);
        friend.Ask<LeagueEntryResponse>(new LeagueEntryRequest(LeagueUtilBase.EntryRule.RankPracticeMatch));
        friend.Wait<MobfieldChangeResponsePacket>();
        friend.ComeBack();
        Until(() => CurrentState == PvState.Playing, "the fight", seconds: 60);
        LetOneFall(friend);
        Until(() => Scenes.FindComponent<LeagueBattleResultDetail>() is not null, "the result", seconds: 30);
        Settle();
        Choose<Button>("Back to Crosswind");
        Until(() => Net.channelFieldNo == Crosswind && IsPlaying, "the way back");
    }

    void LetOneFall(Guest friend)
    {
        Pass(_chance.Next(10));
        var loser = _chance.Next(2) == 0 ? Me : Server.World.Find(friend.No)!;
        Wounds.Strike(loser, loser, loser.Hp);
    }

    void EnterCup()
    {
        if (OpenCup() is null)
            return;
        Enter();
        PressAnything(5);
    }

    void OpenDuel()
    {
        BeReady();
        Call("Toggle");
        // If the player has already reserved a seat in a room, the NPC shows that room instead of the list of rooms.
        if (Scenes.FindComponent<PvRoomDetailWindowController>() is not null)
            Choose<Button>("Go in");
        else
        {
            Choose<FrameCategoryView>("Make a room");
            Choose<Button>("Make the room");
            GiveUpPlace();
            StayOnOwn();
            AnswerYes();
        }
        Until(() => CurrentState == PvState.Waiting && IsPlaying, "the arena");
        Pass(_chance.Next(20));
    }

    // Refuses to join party members who already wait in a room with the same rule.
    void StayOnOwn()
    {
        Settle();
        if (Scenes.FindComponent<YesNoDialog>()?.messageText.Value.EndsWith(StringTable.GetStringTable(StringTable.TableData.IntegrateRoomUI2), StringComparison.Ordinal) is true)
            Choose<Button>("No");
    }

    void FightAll()
    {
        BeReady();
        var friend = Meet();
        // Creates a battle, unless one that the game itself has announced for this evening is already waiting for players.
        if (!Server.Get<Rooms>().Open.OfType<RoyalRoom>().Any(room => room.IsWaiting))
            _ = new RoyalRoom(Server, Tables.pvPvEBattleRoyalEventData.Find(2601)!, wait: 300);
        Greet("Tumble");
        Until(() =>
        {
            Talk?.OnBackGroundButton();
            return Scenes.FindComponent<YesNoDialog>() is not null;
        }, "the way up", seconds: 30);
        AnswerYes();
        Until(() => Net.channelFieldNo > Home && IsPlaying, "the Rise");
        var room = Me.Field.Room!;
        Server.Get<Rooms>().Bring(Server.World.Find(friend.No)!, room);
        friend.ComeBack();
        room.Start();
        Until(() => PvPvEBattleRoyalController.instance?.GetState() == PvState.Playing, "the start", seconds: 90);
        LetOneFall(friend);
        // Only players who are still alive see the result, so the player may return without it.
        Until(() =>
        {
            Scenes.FindComponent<PvpCountDetailPanel>()?.OnBackKey();
            return Net.channelFieldNo == Crosswind && IsPlaying;
        }, "the way down", seconds: 60);
    }

    /// <summary>
    /// Fights for a fort during a siege, when other guilds own it. On all other days the player's alliance owns the fort, and the player
    /// opens its chest.
    /// </summary>
    void FightForFort()
    {
        // Uses the client's tables, because they contain the names that players see.
        var fort = Pick([.. GlobalResources.instance.siegeFortsData.values]);
        BeReady();
        FormGuild();
        var sieges = Server.Get<Sieges>();
        var alliances = Server.Get<Alliances>();
        while (alliances.Of(Looms) is null)
            LookForAllies();
        // Backdates the day on which the members joined, because members who joined today may not fight.
        Looms.Find(Mine.No)!.Joined = alliances.Of(Looms)!.Guilds[0].Joined = DateTimeOffset.UnixEpoch;
        if (!sieges.IsRunning && sieges.OwnersOf(fort.fort_no) != alliances.Of(Looms))
            sieges.Take(fort, alliances.Of(Looms)!, Looms);
        Call("Mallet");
        Until(() =>
        {
            Talk?.OnBackGroundButton();
            return Talk is null;
        }, "the end of a talk", seconds: 30);
        if (!sieges.IsRunning)
            Choose<FrameCategoryView>("Go to a fort");
        Until(() => Scenes.FindComponents<TowerCell>().Exists(UIUtil.IsVisible), "the forts", seconds: 10);
        Settle();
        Note(fort.fort_name);
        Click(Scenes.FindComponents<TowerCell>().Find(cell => cell.Object.GetAllBelow<Text>().Exists(text => text.Value.Contains(fort.fort_name, StringComparison.Ordinal)))!.button);
        Settle();
        // During a siege the gates may be shut: for a minute after the fort was taken, and in the last minutes.
        if (sieges.IsRunning && Scenes.FindComponent<YesNoDialog>() is null)
            return;
        AnswerYes();
        FightOn("the fort");
    }
}
