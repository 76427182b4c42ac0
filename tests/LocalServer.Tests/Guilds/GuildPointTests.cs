using static ServerApiResult;

namespace LocalServer;

public sealed class GuildPointTests : GuildTest
{
    const int Wool = 4010021;
    const int Seats = 101, Tales = 201;

    [Fact]
    public void GuildDonationConvertsAllOfferedItemsOrNone()
    {
        Join("Suli");
        var rowan = PlayerOf("Rowan");
        rowan.Bag.Add(Server.Tables.itemData.Find(Wool)!, 10);
        var wool = Server.Items.In((int)InventoryType.BAG, rowan.Character).Find(item => item.No == Wool)!;
        Assert.Equal(GAMEAPIRESULT_INVENTRY_STACK_TOO_LOW, Pay((wool.Uid, 11)));
        Assert.Equal(GAMEAPIRESULT_INVAILD_PARAMETER, Pay((wool.Uid, 6), (wool.Uid, 6)));
        Assert.Equal(GAMEAPIRESULT_ITEM_NOTFOUND_UID, Pay((wool.Uid, 5), (wool.Uid + 1000, 1)));
        Assert.Equal(0, Looms.Points);
        Assert.Equal(GAMEAPIRESULT_OK, Pay((wool.Uid, 4)));
        Assert.Equal((12, 12), (Looms.Points, Looms.Master.Paid));
        Hears("Suli", "notify_gp_change 12");
        Assert.Equal(6, Server.Items.Find(rowan.Character, wool.Uid)!.Count);

        ServerApiResult Pay(params (long uid, int count)[] things) =>
            Ask<GuildPaymentListRespons>("Rowan",
                new GuildPaymentListRequest([.. things.Select(thing => new GuildPaymentListRequest.ListInfo { uid = thing.uid, count = thing.count })]));
    }

    [Fact]
    public void GuildSkillBonusesApplyOnlyToMembers()
    {
        Join("Suli");
        Assert.Equal(GAMEAPIRESULT_TOO_LOW_AMOUNT, Learn("Rowan", Seats));
        Looms.Points = 2000;
        Assert.Equal(GAMEAPIRESULT_PARTY_PERMISSION_ERROR, Learn("Suli", Seats));
        Assert.Equal(GAMEAPIRESULT_INVAILD_PARAMETER, Learn("Rowan", Seats + 1));
        var room = Guilds.RoomIn(Looms);
        Assert.Equal(GAMEAPIRESULT_OK, Learn("Rowan", Seats));
        Assert.Equal(room + 3, Guilds.RoomIn(Looms));

        Assert.Equal(GAMEAPIRESULT_OK, Learn("Rowan", Tales));
        Assert.Equal(GAMEAPIRESULT_INVAILD_PARAMETER, Use(7));
        var points = Looms.Points;
        var exp = PlayerOf("Suli").Bonuses.addExpRate;
        Looms.Points = 29;
        Assert.Equal(GAMEAPIRESULT_TOO_LOW_AMOUNT, Use(3600));
        Looms.Points = points;
        Assert.Equal(GAMEAPIRESULT_OK, Use(3600));
        Of("Suli").Wait<CommandPacket>(news => news.all_args == $"notify_guild_skill {Tales}");
        // Activating a guild skill that is already active costs nothing.
        Assert.Equal(GAMEAPIRESULT_INVAILD_STATE, Use(3600));
        Assert.Equal(GAMEAPIRESULT_INVAILD_PARAMETER, Learn("Rowan", Tales));
        Assert.Equal(points - 30, Looms.Points);
        Assert.Equal(exp + 0.02f, PlayerOf("Suli").Bonuses.addExpRate, 4);
        Assert.Equal(exp, PlayerOf("Bram").Bonuses.addExpRate, 4);
        Assert.InRange(Assert.Single(Of("Suli").Ask<GuildSkillListResponse>(new GuildSkillListRequest()).infoS!).rest_ms, 3590000, 3600000);

        // When a guild learns the next level of an active guild skill, the effect continues. Members who leave the guild lose the effect.
        Looms.Level = 20;
        Looms.Points = 50000;
        var tales = Server.Tables.guildSkillData.Find(Tales)!;
        Assert.Equal(GAMEAPIRESULT_OK, Learn("Rowan", Server.Tables.guildSkillData.Find(tales.effect_kind, tales.effect_level + 1)!.skill_no));
        Assert.InRange(PlayerOf("Suli").Bonuses.addExpRate, exp + 0.021f, 1);
        Assert.Equal(GAMEAPIRESULT_OK, Ask<GuildMemberRemoveRespons>("Rowan", new GuildMemberRemoveRequest(0, No("Suli"), "")));
        Assert.Equal(exp, PlayerOf("Suli").Bonuses.addExpRate, 4);

        ServerApiResult Learn(string name, int skill) => Ask<LerningGuildSkillRespons>(name, new LerningGuildSkillRequest(skill));
        ServerApiResult Use(int seconds) => Ask<GuildSkillUseResponse>("Rowan", new GuildSkillUseRequest(Tales, seconds));
    }

    [Fact]
    public void OnlyOneGuildStyleCanBeActiveAtATime()
    {
        const int market = 2, coats = 4;
        Join("Suli");
        Looms.Points = 1000;
        Assert.Equal(GAMEAPIRESULT_PARTY_PERMISSION_ERROR, Live("Suli", market, 1));
        Assert.Equal(GAMEAPIRESULT_INVAILD_PARAMETER, Live("Rowan", market, 8));
        // The guild style "coats", a set of bonuses for the members, is locked until the guild has had another style.
        Assert.Equal(GAMEAPIRESULT_INVAILD_PARAMETER, Live("Rowan", coats, 1));
        Assert.Equal(GAMEAPIRESULT_OK, Live("Rowan", market, 7));
        Assert.Equal(GAMEAPIRESULT_INVAILD_STATE, Live("Rowan", market, 7));
        Assert.Equal(650, Looms.Points);
        Assert.Equal(0.05f, PlayerOf("Suli").Bonuses.addSellBonusRate, 4);
        Assert.Equal(0, PlayerOf("Bram").Bonuses.addSellBonusRate);
        Assert.Equal("2 2 50 40", Of("Suli").Ask("GuildStyleUseCheck", (int)GuildStyleElement.EffectType.MERCHANT));
        Assert.Equal("0 0 0 0", Of("Suli").Ask("GuildStyleUseCheck", (int)GuildStyleElement.EffectType.INQUIRY));

        ServerApiResult Live(string name, int style, int days) => Ask<GuildStyleUseResponse>(name, new GuildStyleUseRequest(style, days));
    }

    [Fact]
    public void GuildLevelUpNeedsMembersPointsAndSkills()
    {
        Looms.Points = 300;
        Assert.Equal(GAMEAPIRESULT_NOT_CLEAR_GUILD_LVUP, Of("Rowan").Ask<GuildLevelUpCheckResponse>(new GuildLevelUpCheckRequest()).result);
        Join("Suli");
        Assert.Equal("16", Of("Rowan").Ask("GuildLevelUp"));
        Assert.Equal((2, 0), (Looms.Level, Looms.Points));
        Assert.Equal("293", Of("Rowan").Ask("GuildLevelUp"));

        // From level 3 on, a guild also needs a learned guild skill to reach the next level.
        Join("Bram");
        Looms.Level = 3;
        Looms.Points = 2000;
        Assert.Equal("293", Of("Rowan").Ask("GuildLevelUp"));
        Looms.Skills[GuildSkillElement.SkillKind.MHP_UP] = 2;
        Assert.Equal("16", Of("Rowan").Ask("GuildLevelUp"));
    }
}
