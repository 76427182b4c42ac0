using GELM.Siege;

/// <summary>
/// A guild captures a fort in the last minutes of a siege and keeps it, and a player collects the items in the fort's chest.
/// </summary>
public sealed class SiegeJourneyTests : FieldJourney
{
    const int Crosswind = 10004, Camp = 10005, SeamFort = 30500, SeamFortInPeace = 30505, Rope = 6030001;

    protected override DateTime Beginning => new(2027, 1, 2, 22, 54, 0);

    static FieldPlayerController? GreatPeg => SceneManager.mobManager.spownMonsterList.Find(monster => monster.Exists() && monster.monster?.monster_no == 3001);

    [Fact]
    public void GuildCapturesFortKeepsItAndCollectsItemsFromItsChest()
    {
        EnterField();
        GrowTo(30);
        var guild = Ally();
        Travel.Send(OnServer!, Places.At(Server, Crosswind, 0));
        Until(() => Net.channelFieldNo == Crosswind && IsPlaying, "Crosswind");

        Tap(Approach("Bastion"));
        AnswerYes();
        Until(() => Net.channelFieldNo == Camp && IsPlaying, "the camp");
        GoToFort();
        Until(() => TowerAttackController.m_inst is { IsAttackGuild: true } battle && battle.GetState() == PvController.PvState.Playing, "the battle", seconds: 10);
        Until(() => Scenes.FindComponent<TowerAttackCountPanel>() is not null, "the time that is left", seconds: 5);
        Assert.Equal("Its guards", Scenes.FindComponent<TowerAttackCountPanel>()!._nameText.Value);

        var battleField = OnServer!.Field;
        foreach (var kind in (int[])[3002, 3001])
        {
            Until(() => GreatPeg is { } peg && TowerAttackController.m_inst!.WhySheltered(peg).Length > 0 == (kind == 3002), "the great peg to wait for the gates", seconds: 5);
            foreach (var thing in battleField.Monsters.Where(monster => monster.Kind.monster_no == kind).ToArray())
                Wounds.Strike(OnServer, thing, thing.Hp);
        }
        Until(() => Net.channelFieldNo == Camp && IsPlaying, "the way back");
        Until(() => Clock.LocalTime.Hour == 23, "the end of the siege", seconds: 400);
        // Within a minute the client requests the server's time again, and notices that the siege is over.
        Pass(60);

        Visit("Mallet", hasMenu: false);
        ReadOn(() => Scenes.FindComponent<RuleContentView>() is not null);
        Choose<FrameCategoryView>("Go to a fort");
        Until(() => Scenes.FindComponents<TowerCell>().Count == 2, "the forts", seconds: 5);
        Settle();
        Click(Scenes.FindComponents<TowerCell>()[0].button);
        AnswerYes();
        Until(() => Net.channelFieldNo == SeamFortInPeace && IsPlaying, "the own fort");
        Assert.True(UIManager.existExitButton);
        Tap(Approach("The chest of Seam Fort"));
        Until(() => Scenes.FindComponent<OccupiedTowerItemBoxDialog>() is { messageText.Value: "Guy rope x2" }, "ropes", seconds: 10);
        var ropes = Server.Items.In((int)InventoryType.BAG, OnServer!.Character).Single(item => item.No == Rope);
        Assert.Equal(2, ropes.Count);
        Scenes.FindComponent<OccupiedTowerItemBoxDialog>()!.OnBackKey();

        // Players can give the ropes from the chest to their guild, which gets points for them.
        ShopWindowManager.Create_GuildPoint();
        Until(() => Scenes.FindComponents<ItemCell>().Exists(cell => UIUtil.IsVisible(cell) && cell.Item.itemNo == Rope), "the ropes among the gifts", seconds: 10);
        CommonApi.PaymentListGuildStart(_ => { }, [new() { uid = ropes.Uid, count = 2 }]);
        Until(() => guild.Points == 600, "what they are worth", seconds: 5);
        Assert.DoesNotContain(Logged, line => line.Level >= LogLevel.Error);
    }

    [Fact]
    public void PlayerReturningAtEndOfSiegeLearnsWhoHasTakenFort()
    {
        EnterField();
        GrowTo(30);
        Ally();
        Travel.Send(OnServer!, Places.At(Server, Camp, 0));
        Until(() => Net.channelFieldNo == Camp && IsPlaying, "the camp");
        GoToFort();
        var attacker = OnServer!;
        attacker.Session.End();
        Until(() => !Net.isLogin, "a broken line", seconds: 30);
        foreach (var kind in (int[])[3002, 3001])
        {
            foreach (var thing in attacker.Field.Monsters.Where(monster => monster.Kind.monster_no == kind).ToArray())
                Wounds.Strike(attacker, thing, thing.Hp);
        }
        Until(() => Scenes.FindComponents<Text>().Exists(text => text.Value == "Looms has taken the fort!"), "the news", seconds: 30);
        Until(() => Net.channelFieldNo == Camp && IsPlaying, "the way back", seconds: 20);
    }

    [Fact]
    public void OwnerReturningToFortCanRepairGates()
    {
        const int gate = 3002;
        EnterField();
        GrowTo(30);
        var guild = Ally();
        Server.Get<Sieges>().Take(Server.Tables.siegeFortsData.Find(1)!, Server.Get<Alliances>().Of(guild)!, guild);
        Pass(60);
        for (var visit = 1; visit <= 2; visit++)
        {
            Travel.Send(OnServer!, Places.At(Server, Camp, 0));
            Until(() => Net.channelFieldNo == Camp && IsPlaying, "the camp");
            GoToFort();
            foreach (var knot in OnServer!.Field.Monsters.Where(monster => monster.Kind.monster_no == gate).ToArray())
                Wounds.Strike(OnServer, knot, knot.Hp);
            Until(() => SceneManager.npcManager.FindAll(npc => npc.NpcElement.npcType == NPCType.ReviveObject).Count == 1, $"the repair spot on visit {visit}", seconds: 10);
        }
        Tap(Approach("A cot under a lamp"));
        Dialog<CountDownOkDialog>();
        Assert.False(SceneManager.invalidGamePlay, "Attacks must go on hitting the player.");
        Until(() => OnServer!.Field.Monsters.Any(monster => monster.Kind.monster_no == gate), "the gates", seconds: 10);
    }

    [Fact]
    public void FortOwnerIconAppearsImmediatelyAboveNearbyPlayer()
    {
        EnterField();
        var suli = Invite("Suli");
        var guild = Found(Server.World.Find(suli.No)!, "Kites");
        suli.Ask<SiegeMakeAllianceResponse>(new SiegeMakeAllianceRequest());
        Until(() => Seen(suli).alliNo > 0, "the alliance of a guest", seconds: 10);
        Server.Get<Sieges>().Take(Server.Tables.siegeFortsData.Find(2)!, Server.Get<Alliances>().Of(guild)!, guild);
        Until(() => Seen(suli).overheadPanel!.iconCtrl.ExistIcon(OverheadPanel.OverheadIconCtrl.IconType.TOWER), "the banner", seconds: 10);
    }

    // Founds a guild and an alliance whose members may fight at once.
    Guild Ally()
    {
        var guild = Found(OnServer!);
        CommonApi.SiegeMakeAlliance(_ => { });
        Until(() => Own.alliNo > 0, "an alliance", seconds: 5);
        guild.Members[0].Joined = DateTimeOffset.UnixEpoch;
        Server.Get<Alliances>().Of(guild)!.Guilds[0].Joined = DateTimeOffset.UnixEpoch;
        return guild;
    }

    void GoToFort()
    {
        Visit("Mallet", hasMenu: false);
        ReadOn(() => Scenes.FindComponents<TowerCell>().Count == 2);
        Settle();
        Click(Scenes.FindComponents<TowerCell>()[0].button);
        AnswerYes();
        Until(() => Net.channelFieldNo == SeamFort && IsPlaying, "the fort");
    }
}
