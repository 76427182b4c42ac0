/// <summary>
/// A player starts a raid (a fight of many players against a huge monster) with a whistle, wins it, is paid in feathers, and returns to
/// where the character stood before.
/// </summary>
public sealed class RaidJourneyTests : FieldJourney
{
    const int Shoals = 10105, FogBank = 30340, Whistle = 6022001, Feather = 6022002;

    RaidRoom Room => Server.Get<Rooms>().Open.OfType<RaidRoom>().Single();

    [Fact]
    public void SummonedRaidBossGivesRewardAndPlayerReturnsAfterwards()
    {
        GoToTheShoals();
        var before = Own.Transform.Position;
        Ask("Bittern", () => Messages.Exists(text => text.StartsWith("Nothing has answered")));
        OnServer!.Bag.Add(Server.Tables.itemData.Find(Whistle)!, 1);
        Assert.Equal(InventoryUseResponsePacket.Result.OK, Server.Get<Raids>().Call(OnServer, Server.Tables.itemData.Find(Whistle)!));
        Ask("Bittern", () => Scenes.FindComponent<YesNoDialogWithHelpBook>() is not null);
        Settle();
        Choose<Button>("Yes");
        Until(() => Net.channelFieldNo == FogBank && IsPlaying, "the Fog Bank");
        Until(() => OnServer is { Field.Monsters.Count: > 0 }, "the Admiral", seconds: 15);
        Assert.InRange(GameSystem.inst.dungeonController!.GetCountTime(), 1700, 1800);
        Win();
        Until(() => SceneManager.npcManager.FindAll(npc => npc.NpcElement.name == "Salver").Count == 1, "Salver", seconds: 10);
        Ask("Salver", () => Messages.Exists(text => text.Contains("Fog feather x 8")));
        Assert.Equal(8, OnServer!.Bag.Free(Feather).Sum(pile => pile.Count));
        GoThroughPortal(Shoals);
        Assert.True(Vector3.Distance(before, Own.Transform.Position) < 12);
        Assert.DoesNotContain(Logged, line => line.Level >= LogLevel.Error);
    }

    [Fact]
    public void OtherPlayersCanJoinRaidThroughPortal()
    {
        GoToTheShoals();
        var suli = Invite("Suli");
        var caller = Server.Characters.Find(suli.No)!;
        caller.Level = 25;
        Assert.Equal(InventoryUseResponsePacket.Result.OK, Server.Get<Raids>().Call(Server.World.Find(suli.No)!, Server.Tables.itemData.Find(Whistle)!));
        Assert.Equal(MapApiResult.PACKET_RES_OK, suli.Ask<PvpMakeRoomResponsePacket>(new PvpMakeRoomRequest
        {
            mode = PvpRoomMode.UserRaid, mission_no = caller.RaidCall!.Uid, waitTime_sec = 30,
        }).result_as_mapapi);
        Until(() => SceneManager.portalManager.Portal.Exists(portal => portal.m_UserRaidUID > 0), "the way to the raid", seconds: 10);
        var portal = SceneManager.portalManager.Portal.Find(portal => portal.m_UserRaidUID > 0)!.Transform.Position;
        Until(() =>
        {
            if (Scenes.FindComponent<YesNoDialogWithFrame>() is null)
                Own.goal ??= portal;
            return Scenes.FindComponent<YesNoDialogWithFrame>() is not null;
        }, "the question");
        Settle();
        Choose<Button>("Yes");
        Until(() => Net.channelFieldNo == FogBank && IsPlaying, "the Fog Bank");
        Assert.Equal(2, Room.Members.Count());
        Assert.DoesNotContain(StringTable.UserRaidIsOver, Messages);

        // Deletes the saved position from which the character came, as if the player had switched to another machine.
        Net.lastEnteredInfo.ResetLastState();
        Until(() => OnServer is { Field.Monsters.Count: > 0 }, "the Admiral", seconds: 60);
        Win();
        Until(() => SceneManager.portalManager.Portal.Exists(portal => portal.m_toFieldNo == Net.homeFieldNo), "the way home", seconds: 10);
        GoThroughPortal(Net.homeFieldNo);
        Assert.DoesNotContain(Logged, line => line.Level >= LogLevel.Error);
    }

    [Fact]
    public void PlayerCanReenterRaidAndGetsUncollectedRewardOnLeaving()
    {
        GoToTheShoals();
        Server.Get<Raids>().Call(OnServer!, Server.Tables.itemData.Find(Whistle)!);
        Ask("Bittern", () => Scenes.FindComponent<YesNoDialogWithHelpBook>() is not null);
        Settle();
        Choose<Button>("Yes");
        Until(() => Net.channelFieldNo == FogBank && IsPlaying, "the Fog Bank");
        Until(() => OnServer is { Field.Monsters.Count: > 0 }, "the Admiral", seconds: 15);
        Travel.SendBack(OnServer!);
        Until(() => Net.channelFieldNo == Shoals && IsPlaying, "the Shoals again");
        Ask("Bittern", () => Scenes.FindComponent<YesNoDialogWithHelpBook>() is not null);
        Settle();
        Choose<Button>("Yes");
        Until(() => Net.channelFieldNo == FogBank && IsPlaying, "the Fog Bank again");
        Win();
        // After reconnecting, the player sees again how long the exit stays open.
        Pass(100);
        OnServer!.Session.End();
        Until(() => !IsPlaying, "the lost line");
        Until(() => IsPlaying, "the Fog Bank once more");
        Pass(3);
        Assert.InRange(GameSystem.inst.dungeonController!.GetCountTime(), 400, 500);
        var exp = OnServer!.Character.Exp;
        GoThroughPortal(Shoals);
        Until(() => OnServer is { IsReady: true } && OnServer.Character.RaidRewards.Count == 0, "the share", seconds: 5);
        Assert.NotEqual(exp, OnServer!.Character.Exp);
    }

    void Ask(string name, Func<bool> isOver)
    {
        Until(() => IsFree, "a free moment");
        var person = Approach(name);
        Settle();
        Tap(person);
        ReadOn(isOver);
    }

    void Win()
    {
        var boss = OnServer!.Field.Monsters.Single(monster => monster.Leader is null);
        Wounds.Strike(OnServer, boss, boss.Hp);
    }

    void GoToTheShoals()
    {
        EnterField();
        GrowTo(25);
        var bittern = Server.Tables.npcData.FindAll(Shoals).First(npc => npc.npcType == NPCType.UserRaidReception);
        Travel.Send(OnServer!, new Place(Shoals, 0, bittern.position + 3 * Vector3.UnitX, 0));
        Until(() => Net.channelFieldNo == Shoals && IsPlaying, "the Shoals");
    }
}
