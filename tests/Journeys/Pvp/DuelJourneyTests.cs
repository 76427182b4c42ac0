/// <summary>Two players in different teams can see, tap and defeat each other.</summary>
public sealed class DuelJourneyTests : FieldJourney
{
    /// <summary>
    /// Blow is the number of the skill that the guests strike with. RoomNumbers plus a room's
    /// number is the target of a "mapchange" command.
    /// </summary>
    const int Town = 10001, Arena = 30003, RoomNumbers = 2_100_000_000, Blow = 1;

    [Fact]
    public void ClickAttacksDuelOpponentAndPlayerReturnsAfterResult()
    {
        var (duel, guest) = Meet();
        var opponent = Seen(guest);
        Assert.True(opponent.IsFoeOf(Own));

        Until(() => Scenes.FindComponents<Text>().Exists(text => text.Value == "Start"), "the start button", seconds: 15);
        Choose<Button>("Start");
        AnswerYes();
        Until(() => PvController.CurrentState == PvController.PvState.Playing, "the fight", seconds: 10);
        // Asked while the fight is on, with an empty text, so that what comes back has to end with
        // the warning about losing.
        Assert.EndsWith(StringTable.DuelIsLost, MenuIconExec.WithLoss(""));

        // Moves the guest to the player, because fighters begin at different entrances. Guests do not report hits against themselves, so
        // the server counts the hits itself after some time.
        var victim = Server.World.Find(guest.No)!;
        victim.Warp(OnServer!.Position + new System.Numerics.Vector3(0, 0, 2));
        // Leaves the guest a single point of health: with 500, it is hurt by 499. The next hit
        // decides the duel.
        victim.Hurt(victim.Hp - 1, Server.Time);
        Until(() => Vector3.Distance(opponent.Transform.Position, Own.Transform.Position) < 3, "the opponent", seconds: 5);
        Tap(opponent);
        var nextBlow = Clock.Now;
        var lowest = OnServer.Hp;
        // The guest strikes back about once a second while the player's attack goes on, and the
        // first blow falls as soon as the clock has moved.
        Until(() =>
        {
            if (Clock.Now > nextBlow)
            {
                nextBlow = Clock.Now + 1;
                guest.Send(new InvokeSkillRequestPacket(Blow, OnServer!.Position, victim.Position, true));
            }
            // Keeps the lowest health ever seen, because the value at the end alone would not show
            // a wound that has healed in the meantime.
            lowest = Math.Min(lowest, OnServer!.Hp);
            return duel.IsOver;
        }, "the last blow", seconds: 30);
        Assert.True(lowest < OnServer.MaxHp, "The own client reports the blows that hit it.");
        Until(() => Scenes.FindComponent<PvpCountDetailPanel>() is not null, "the result", seconds: 10);
        Pass(1);
        Choose<Button>("Close");
        Until(() => Net.channelFieldNo == Town && IsPlaying, "the way back");
        // Outside an arena there is no state of a fight at all, rather than a finished one.
        Assert.Null(PvController.CurrentState);
        Assert.DoesNotContain(Logged, line => line.Level >= LogLevel.Error);
    }

    // With a small lead, a player could otherwise wait there for the end.
    [Fact]
    public void PlayerCanBeDefeatedWhileShopIsOpen()
    {
        var (duel, guest) = Meet();
        GrowTo(10);
        // Starts the fight on the server, without the start button that the other test covers.
        duel.Start();
        Until(() => PvController.CurrentState == PvController.PvState.Playing, "the fight", seconds: 10);
        var opponent = Server.World.Find(guest.No)!;
        opponent.Warp(OnServer!.Position + Vector3.UnitZ);
        MainMenuExec.CreateUIManager(MainMenuExec.UIManagerKind.WEB_SHOP);
        // An open window is not enough: the shop has to show a page before the blow falls.
        Until(() => PaidShop.PaidShopManager.window is { currentPage: not null }, "the shop", seconds: 10);
        Pass(3);
        // Brings the player down to one point of health, so that the guest's single blow is the
        // last one.
        OnServer.Hurt(OnServer.Hp - 1, Server.Time);
        guest.Send(new InvokeSkillRequestPacket(Blow, OnServer.Position, opponent.Position, true));
        // The short limit matters: the blow has to count while the shop is open, and not only at
        // the end of the fight.
        Until(() => duel.IsOver, "the last blow", seconds: 2);
        Until(() => Scenes.FindComponent<PvpCountDetailPanel>() is not null, "the result", seconds: 10);
        Assert.True(SceneManager.invalidGamePlay, "Nobody can walk behind the result.");
        Pass(1);
        Choose<Button>("Close");
        Until(() => Net.channelFieldNo == Town && IsPlaying, "the way back");
        Assert.DoesNotContain(Logged, line => line.Level >= LogLevel.Error);
    }

    // Brings the player and a guest into an arena where the fight has not begun yet.
    (Duel duel, Guest guest) Meet()
    {
        // Client and server each have their own tables, and both have to know the arena as a
        // deathmatch before anybody enters it.
        foreach (var tables in (GlobalResources[])[GlobalResources.instance, Server.Tables])
            tables.fieldData.Find(Arena)!.field_rule = FieldVsRule.Deathmatch;
        EnterField();
        var guest = Invite("Suli");
        var duel = new Duel(Server, OnServer!.Character);
        // Both places are taken on the server before anybody travels. The player then enters
        // through the client, and the guest by command.
        duel.Take(OnServer.Character);
        duel.Take(Server.Characters.Find(guest.No)!);
        CommonApi.PvpEnterMap(duel.Copy.No);
        Until(() => Net.channelFieldNo == Arena && IsPlaying, "the arena");
        // The room is still waiting here, so each test decides for itself how the fight starts.
        Assert.Equal(PvController.PvState.Waiting, PvController.CurrentState);
        guest.Ask<MobfieldChangeResponsePacket>(new CommandRequestPacket("mapchange", RoomNumbers + duel.Copy.No));
        guest.ComeBack();
        return (duel, guest);
    }

    /// <summary>
    /// A room for exactly two players on two sides, which needs both of them. It has its own class
    /// so that the tests can end the fight at the first defeat.
    /// </summary>
    sealed class Duel(Server server, Character maker) : Room(server, PvpRoomMode.Pvp, new()
    {
        Field = Arena, Maker = maker, Rule = FieldVsRule.Deathmatch, Places = 2, LeastPlayers = 2, Sides = 2, Wait = 120, Duration = 180,
    })
    {
        // Finishes the room at the first fall, whoever it is, so neither test has to wait for the
        // duration of 180 to run out.
        protected override void OnFall(Player player, Actor by) => Finish();
    }
}
