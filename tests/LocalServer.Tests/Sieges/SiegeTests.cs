using static GameConstants;
using static ServerApiResult;

namespace LocalServer;

/// <summary>
/// Two alliances fight for a fort on the evening of a siege. Rowan leads the guild Looms, Suli the Kites; Ilka joins the Looms too late to
/// fight.
/// </summary>
public sealed class SiegeTests : GuildTest
{
    const int Camp = 10005, SeamFort = 30500, SeamFortInPeace = 30505, Rope = 6030001, TenHandshakes = 2812;

    static readonly DateTimeOffset Saturday = new(2027, 1, 2, 20, 0, 0, TimeSpan.Zero);

    public SiegeTests()
    {
        Found("Suli", "Kites");
        foreach (var name in (string[])["Rowan", "Suli"])
            Assert.Equal(GAMEAPIRESULT_OK, Ask<SiegeMakeAllianceResponse>(name, new SiegeMakeAllianceRequest()));
        foreach (var name in (string[])["Rowan", "Suli", "Ilka"])
            PlayerOf(name).Character.Level = 30;
        running.Now = Saturday.AddMinutes(30);
    }

    SiegeFortSimpleInfo Fort => Of("Rowan").Ask<FortInfoListResponse>(new FortInfoListRequest()).infoS![0];

    [Fact]
    public void DestroyingFortCoreCapturesFortAndItsReward()
    {
        var battle = GoToFight("Rowan");
        Assert.True(GoIn("Suli"));
        Assert.Equal((Fort.owner_guild_name, true), ("", Fort.battle_exist));
        // All alliances are enemies of each other, and the guards of the fort are enemies of all.
        Assert.True(PlayerOf("Rowan").MayHurt(PlayerOf("Suli")));
        Assert.All(battle.Field.Monsters, guard => Assert.False(guard.IsFriendOf(PlayerOf("Rowan"))));

        var core = Core(battle);
        Assert.False(PlayerOf("Rowan").MayHurt(core));
        Fell("Rowan", GatesOf(battle));
        Assert.True(PlayerOf("Rowan").MayHurt(core));
        Fell("Rowan", [core]);
        Assert.Contains("Looms", Of("Suli").Wait<CommandPacket>(news => news.all_args.StartsWith("notify_fort_owner_change")).all_args);
        Assert.Equal("Looms", Fort.owner_guild_name);
        Assert.Equal(GAMEAPIRESULT_BAD_TIMING, Ask<SiegeRecuitFlgOnOffResponse>("Rowan", new SiegeRecuitFlgOnOffRequest()));

        // A fort that has just been captured is closed for a minute or two. Then the Kites attack it, and the Looms defend it.
        BackToCamp("Rowan");
        BackToCamp("Suli");
        Pass(11);
        Assert.Equal(1, PlayerOf("Rowan").Character.Slain[TenHandshakes]);
        Assert.False(GoIn("Suli"));
        running.Now += TimeSpan.FromMinutes(2);
        Assert.True(GoIn("Suli"));
        Assert.True(GoIn("Rowan"));
        Assert.Equal((TeamType.Mob, TeamType.Pc), (PlayerOf("Rowan").Side, PlayerOf("Suli").Side));

        // The result of the siege is determined even if the server was not running at its end.
        running.Kill();
        running.Now = Saturday.AddMinutes(190);
        Array.ForEach(["Rowan", "Suli"], Return);
        Pass(4);
        BackToCamp("Rowan");
        BackToCamp("Suli");
        Assert.False(GoIn("Suli", SeamFortInPeace));
        Assert.True(GoIn("Rowan", SeamFortInPeace));
        PlayerOf("Rowan").Warp(Server.Tables.npcData.Find(3004)!.position);
        var fort = Of("Rowan").Ask<FortInfoDetailResponse>(new FortInfoDetailRequest()).info!.Value;
        Assert.Equal((1, true), (fort.continiou_deffence_count, fort.exist_item));
        Assert.Equal($"16 {Rope},2", Of("Rowan").Ask("GainFortRewardList", 0));
        Assert.NotEqual("16", Of("Rowan").Ask("GainFortRewardList", 0).Split(' ')[0]);
        var ropes = Server.Items.In((int)InventoryType.BAG, PlayerOf("Rowan").Character).Single(item => item.No == Rope);
        Assert.Equal(2, ropes.Count);
        Assert.Equal(GAMEAPIRESULT_OK, Ask<GuildPaymentListRespons>("Rowan", new GuildPaymentListRequest([new() { uid = ropes.Uid, count = 2 }])));
        Assert.Equal(600, Looms.Points);
    }

    // On a slow line, it may take minutes to load a fort for the first time. The client sends nothing meanwhile. Nobody can fight there without being
    // seen.
    [Fact]
    public void PlayerMayTakeMinutesToLoadFortButCannotFightMeanwhile()
    {
        GoToFight("Rowan");
        BackToCamp("Suli");
        Of("Suli").Send(new CommandRequestPacket("mapchange", SeamFort));
        Of("Suli").Wait<MobfieldChangeResponsePacket>();
        Of("Suli").Ask<MobfieldInResponse>(new MobfieldInRequest(true, false, 1, 0, 0));
        var suli = PlayerOf("Suli");
        Pass(180);
        Assert.Equal((SeamFort, false), (suli.Character.Field, suli.HasLeft));
        Assert.False(suli.Invoke(Server.Skills.Find(1)!, Server.Time));
    }

    [Theory]
    [InlineData(60, 1)]
    [InlineData(310, 2)]
    public void DestroyedFortGateIsRestoredFiveMinutesAfterAttackersLeave(int seconds, int gates)
    {
        var battle = GoToFight("Rowan");
        Fell("Rowan", GatesOf(battle)[..1]);
        var fallen = PlayerOf("Rowan");
        Wounds.Strike(battle.Field.Monsters[0], fallen, fallen.MaxHp);
        Assert.Equal(GAMEAPIRESULT_OK, Of("Rowan").Ask<MobfieldDeadReturnResponse>(new MobfieldDeadReturnRequest(true)).result);
        Pass(seconds);
        Return("Rowan");
        Assert.Equal(gates, GatesOf(GoToFight("Rowan")).Length);
    }

    [Fact]
    public void SuccessfulFortDefenceCountsOnceDespiteWrongSystemClock()
    {
        var sieges = Server.Get<Sieges>();
        var guild = Guilds.Of(No("Rowan"))!;
        sieges.Take(Server.Tables.siegeFortsData.Find(1)!, Server.Get<Alliances>().Of(guild)!, guild);
        var evening = running.Now;
        var told = 0;
        foreach (var (day, hours, defences) in ((int, int, int)[])[(0, 4, 1), (0, 0, 1), (0, 4, 1), (0, -8, 1), (0, 0, 1), (0, 4, 1), (35, 0, 1), (0, 0, 1), (0, 4, 1), (7, 0, 1), (7, 4, 2)])
        {
            running.Now = evening.AddDays(day).AddHours(hours);
            Pass(4);
            Assert.Equal((day, hours, defences), (day, hours, sieges.Find(1)!.Defences));
            // The owners are told of each successful defence, wherever they are.
            if (defences != told)
                Assert.NotNull(Of("Rowan").Take<CommandPacket>(IsNews));
            Assert.Null(Of("Rowan").Take<CommandPacket>(IsNews));
            Assert.Null(Of("Suli").Take<CommandPacket>(IsNews));
            told = defences;
        }

        static bool IsNews(CommandPacket command) => command.all_args.StartsWith("notify_fort_held");
    }

    [Fact]
    public void FortOwnersCanRepairGatesAndReviveGuardian()
    {
        var sieges = Server.Get<Sieges>();
        var guild = Guilds.Of(No("Rowan"))!;
        guild.Guardians.Add(new() { Uid = 7, Monster = 901, IsAppointed = true });
        guild.Points = 1000;
        sieges.Take(Server.Tables.siegeFortsData.Find(1)!, Server.Get<Alliances>().Of(guild)!, guild);
        running.Now += TimeSpan.FromMinutes(2);
        var battle = GoToFight("Rowan");
        GoIn("Suli");
        var guardian = battle.Field.Monsters.Single(monster => monster.Kind.monster_no == 901);
        Fell("Suli", [guardian, .. GatesOf(battle)]);
        int[] places = [Of("Rowan").Wait<CommandPacket>(news => news.command == "ShowFortObj").Arguments.Int(0), 4];
        Assert.Equal([8, 4], places);
        Assert.Null(Of("Suli").Take<CommandPacket>(news => news.command == "ShowFortObj"));

        PlayerOf("Rowan").Warp(new(0, 0, 19));
        PlayerOf("Suli").Warp(new(0, 0, 19));
        Assert.Equal($"{(int)GAMEAPIRESULT_BAD_TIMING}", Of("Rowan").Ask("RepareFortObj", 4));
        Pass(11);
        Assert.Equal($"{(int)GAMEAPIRESULT_INVAILD_STATE}", Of("Suli").Ask("RepareFortObj", 4));
        Assert.Equal("16", Of("Rowan").Ask("RepareFortObj", 4));
        Assert.Equal(2, GatesOf(battle).Length);
        Assert.False(PlayerOf("Suli").MayHurt(Core(battle)));
        Assert.NotNull(Of("Suli").Take<CommandPacket>(news => news.all_args.StartsWith("notify_fort_gates_mended")));
        Assert.Equal(GAMEAPIRESULT_OK, Ask<GuildGuardianRebirthResponse>("Rowan", new GuildGuardianRebirthRequest(7, 8)));
        Assert.Equal(700, guild.Points);
        Assert.Contains(battle.Field.Monsters, monster => monster.Kind.monster_no == 901);

        // Players who die in a fort are revived in the camp.
        Wounds.Strike(PlayerOf("Rowan"), PlayerOf("Suli"), PlayerOf("Suli").MaxHp);
        Assert.Equal(GAMEAPIRESULT_OK, Of("Suli").Ask<MobfieldDeadReturnResponse>(new MobfieldDeadReturnRequest(true)).result);
        Of("Suli").Enter();
        Assert.Equal(Camp, PlayerOf("Suli").Field.No);
    }

    [Fact]
    public void GuardiansOfAlliedGuildsAreRevivedSeparately()
    {
        var sieges = Server.Get<Sieges>();
        var alliance = Server.Get<Alliances>().Of(Looms)!;
        Found("Bram", "Ropes");
        alliance.Guilds.Add(new() { No = Guilds.Of(No("Bram"))!.Id, Joined = running.Now });
        foreach (var guild in Server.Get<Alliances>().GuildsOf(alliance))
            guild.Guardians.Add(new() { Uid = 1, Monster = 901, IsAppointed = true });
        Looms.Points = 5000;
        sieges.Take(Server.Tables.siegeFortsData.Find(1)!, alliance, Looms);
        running.Now += TimeSpan.FromMinutes(2);
        var battle = GoToFight("Rowan");
        GoIn("Suli");
        Fell("Suli", GuardiansOf(battle));
        PlayerOf("Rowan").Warp(new(0, 0, 19));
        Pass(11);
        for (var called = 1; called <= 2; called++)
        {
            Assert.Equal(GAMEAPIRESULT_OK, Ask<GuildGuardianRebirthResponse>("Rowan", new GuildGuardianRebirthRequest(1, 8)));
            Assert.Equal(called, GuardiansOf(battle).Length);
        }
        Assert.Equal(GAMEAPIRESULT_BAD_TIMING, Ask<GuildGuardianRebirthResponse>("Rowan", new GuildGuardianRebirthRequest(1, 8)));
    }

    /// <summary>In a fort, the cooldown between two cups of tea is 8 seconds. In other fights between players it is 40 seconds.</summary>
    [Fact]
    public void PotionCooldownIsEightSecondsInForts()
    {
        GoToFight("Rowan");
        var rowan = PlayerOf("Rowan");
        rowan.Bag.Add(Server.Tables.itemData.Find(1010027)!, 2);
        rowan.Hurt(rowan.Hp / 2, Server.Time);
        Assert.Equal(InventoryUseResponsePacket.Result.OK, Drink());
        Pass(7);
        Assert.Equal(InventoryUseResponsePacket.Result.NG, Drink());
        Pass(1.5);
        Assert.Equal(InventoryUseResponsePacket.Result.OK, Drink());

        InventoryUseResponsePacket.Result Drink() =>
            Of("Rowan").Ask<InventoryUseResponsePacket>(new InventoryUseRequestPacket(rowan.Bag.Free(1010027)[0].Uid, false, 0)).inResult;
    }

    [Fact]
    public void NewGuildMembersAndLatePlayersCannotEnterFort()
    {
        Join("Ilka");
        BackToCamp("Ilka");
        Assert.False(GoIn("Ilka"));
        running.Now = Saturday.AddMinutes(178);
        BackToCamp("Rowan");
        Assert.False(GoIn("Rowan"));
        running.Now = Saturday.AddMinutes(176);
        Assert.True(GoIn("Rowan"));
    }

    [Fact]
    public void FortGoesToAllianceThatDealsFinalBlow()
    {
        var battle = GoToFight("Rowan");
        Assert.True(GoIn("Suli"));
        Fell("Rowan", GatesOf(battle));
        var core = Core(battle);
        Wounds.Strike(PlayerOf("Rowan"), core, core.Hp - 1);
        Fell("Suli", [core]);
        Assert.Equal("Kites", Fort.owner_guild_name);
    }

    [Fact]
    public void FormerFortOwnersAreNotifiedOfItsLoss()
    {
        foreach (var guild in (Guild[])[Looms, Guilds.Of(No("Suli"))!])
            Server.Get<Sieges>().Take(Server.Tables.siegeFortsData.Find(1)!, Server.Get<Alliances>().Of(guild)!, guild);
        Of("Rowan").Wait<CommandPacket>(news => news.all_args == "notify_fort_lost 1 Kites");
        Assert.Null(Of("Suli").Take<CommandPacket>(news => news.all_args.StartsWith("notify_fort_lost")));
    }

    [Fact]
    public void FortDungeonOpensOnlyToMembersWhoCapturedFort()
    {
        const int backDoor = 2131;
        Server.Get<Sieges>().Take(Server.Tables.siegeFortsData.Find(1)!, Server.Get<Alliances>().Of(Looms)!, Looms);
        running.Now += TimeSpan.FromMinutes(2);
        Join("Ilka");
        foreach (var name in (string[])["Rowan", "Suli", "Ilka"])
        {
            BackToCamp(name);
            PlayerOf(name).Warp(Server.Tables.npcData.Find(backDoor)!.position);
        }
        Assert.Equal([GAMEAPIRESULT_FAIL, GAMEAPIRESULT_FAIL, GAMEAPIRESULT_OK], new[] { "Suli", "Ilka", "Rowan" }.Select(Make));
        // Members who joined the guild too late cannot enter the dungeon behind the fort's back door, not even as guests of another member.
        var room = Server.Get<Rooms>().Open.OfType<DungeonRoom>().Single().Copy.No;
        Assert.Equal(GAMEAPIRESULT_INVAILD_STATE, Of("Ilka").Ask<PvpReserveResponsePacket>(new PvpReserveRequest(room)).result);
        Looms.Find(No("Ilka"))!.Joined -= TimeSpan.FromDays(1);
        Assert.Equal(GAMEAPIRESULT_OK, Of("Ilka").Ask<PvpReserveResponsePacket>(new PvpReserveRequest(room)).result);

        ServerApiResult Make(string name) => Of(name).Ask<PvpMakeRoomResponsePacket>(
            new PvpMakeRoomRequest { mode = PvpRoomMode.Challenge, mission_no = backDoor, comment = "0", waitTime_sec = 600 }).result;
    }

    [Theory]
    [InlineData(false, false)]
    [InlineData(true, false)]
    [InlineData(true, true)]
    public void FortStaysWithGuildAfterMergeOrAllianceChange(bool isMerging, bool isAlly)
    {
        var sieges = Server.Get<Sieges>();
        var alliances = Server.Get<Alliances>();
        sieges.Take(Server.Tables.siegeFortsData.Find(1)!, alliances.Of(Looms)!, Looms);
        if (isMerging)
        {
            Found("Bram", "Ropes");
            running.Now += TimeSpan.FromMinutes(1);
            if (isAlly)
                alliances.Of(Looms)!.Guilds.Add(new() { No = Guilds.Of(No("Bram"))!.Id, Joined = running.Now });
            Assert.Equal(GAMEAPIRESULT_OK, Ask<GuildMergeAskResponsePacket>("Rowan", new GuildMergeAskRequestPacket(Guilds.Of(No("Bram"))!.Id)));
            // Guilds cannot merge while a siege is running.
            Assert.Equal(GAMEAPIRESULT_BAD_TIMING, Merge());
        }
        running.Now = Saturday.AddMinutes(190);
        Pass(4);
        if (isMerging)
        {
            Assert.Equal(GAMEAPIRESULT_OK, Merge());
        }
        else
        {
            Assert.Equal(GAMEAPIRESULT_OK, Ask<SiegeRecuitFlgOnOffResponse>("Suli", new SiegeRecuitFlgOnOffRequest()));
            Assert.Equal(GAMEAPIRESULT_OK, Ask<SiegeSendAppResponse>("Rowan", new SiegeSendAppRequest(alliances.Of(Guilds.Of(No("Suli")))!.Id)));
            Assert.Equal(GAMEAPIRESULT_OK, Ask<SiegeAnsAppResResponse>("Suli", new SiegeAnsAppResRequest(SiegeAnsAppResRequest.Accept, Looms.Id)));
        }
        var host = PlayerOf(isMerging ? "Bram" : "Suli").Character;
        Assert.Equal((isMerging ? "Ropes" : "Looms", alliances.Of(host)!.Id), (Fort.owner_guild_name, Fort.owner_allience_no));
        Assert.Equal((true, false), (sieges.HasTaken(PlayerOf("Rowan").Character, [1]), sieges.HasTaken(host, [1])));
        // The members of the allied guild also count as owners of the fort.
        Assert.Equal(isAlly ? [No("Rowan"), No("Bram")] : [No("Rowan")], sieges.Find(1)!.Sharers!);

        // Clients decide who may use the fort's back door, based on the owner's banner. They request the banner again when they are
        // notified that it has changed.
        Assert.Equal([true, false], new[] { "Rowan", isMerging ? "Bram" : "Suli" }.Select(IsPermitted));
        Pass(4);
        Assert.NotNull(Of("Rowan").Take<CommandPacket>(news => news.all_args.StartsWith("notify_fort_banner_change")));

        ServerApiResult Merge() => Ask<GuildMergeAnswerResponsePacket>("Bram", new GuildMergeAnswerRequestPacket(No("Rowan"), Looms.Id, true));

        bool IsPermitted(string name)
        {
            var guild = Guilds.Of(No(name))!;
            var alliance = alliances.Of(guild)!.Id;
            var forts = new SiegeFortDatas
            {
                fortInfos = Of(name).Ask<FortInfoListResponse>(new FortInfoListRequest()).infoS,
                myAlliInfo = Of(name).Ask<SiegeGetAllianceGuildResponse>(new SiegeGetAllianceGuildRequest(alliance)),
            };
            var joined = Of(name).Ask<GetCharacterProfileRespons>(new GetCharacterProfileRequest(No(name))).info.guild_join_date;
            return forts.IsPermit(guild.Id, alliance, joined, [1]);
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void LeavingGuildRemovesPlayerFromFort(bool isForAnother)
    {
        Join("Ilka");
        Looms.Find(No("Ilka"))!.Joined -= TimeSpan.FromDays(2);
        GoToFight("Rowan");
        GoToFight("Ilka");
        Assert.Equal(GAMEAPIRESULT_OK, Ask<GuildMemberRemoveRespons>("Ilka", new GuildMemberRemoveRequest(0, No("Ilka"), "")));
        if (isForAnother)
            Join("Ilka", "Suli");
        Pass(10);
        Of("Ilka").Enter();
        Assert.Equal((Camp, SeamFort), (PlayerOf("Ilka").Field.No, PlayerOf("Rowan").Field.No));
    }

    FortBattle GoToFight(string name)
    {
        BackToCamp(name);
        Assert.True(GoIn(name));
        return (FortBattle)PlayerOf(name).Field.Room!;
    }

    /// <summary>Returns to the camp, next to Mallet, the NPC who lets players into forts.</summary>
    void BackToCamp(string name)
    {
        if (PlayerOf(name).Field.No != Camp)
        {
            Travel.Send(PlayerOf(name), Places.At(Server, Camp, 0));
            Of(name).Enter();
        }
        PlayerOf(name).Warp(Server.Tables.npcData.Find(3002)!.position);
    }

    bool GoIn(string name, int field = SeamFort)
    {
        if (PlayerOf(name).Field.No != Camp)
            BackToCamp(name);
        Of(name).TakeAll();
        Of(name).Send(new CommandRequestPacket("mapchange", field));
        if (running.Wait(() => Of(name).Take<ResponsePacket>(packet => packet is MobfieldChangeResponsePacket or PortalTouchResposePacket), "an answer") is PortalTouchResposePacket)
            return false;
        Of(name).Enter();
        return PlayerOf(name).Field.No == field;
    }

    void Fell(string name, Monster[] monsters)
    {
        foreach (var monster in monsters)
            Wounds.Strike(PlayerOf(name), monster, monster.Hp);
    }

    void Pass(double seconds)
    {
        for (var i = 0; i < 10 * seconds; i++)
            Server.Step(0.1);
    }

    static Monster Core(FortBattle battle) => battle.Field.Monsters.Single(monster => monster.Kind.monster_no == 3001);

    static Monster[] GuardiansOf(FortBattle battle) => [.. battle.Field.Monsters.Where(monster => monster.Kind.monster_no == 901)];

    static Monster[] GatesOf(FortBattle battle) => [.. battle.Field.Monsters.Where(monster => monster.Kind.monster_no == 3002)];
}
