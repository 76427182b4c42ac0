using static ServerApiResult;

namespace LocalServer;

/// <summary>Advanced jobs learn skills from a skill tree. The tests use the job Dawnblade.</summary>
public sealed class LearningTests : TownTest
{
    const int Dawnblade = 42, Stormblade = 22, LooseEnd = 101010105, EmberHeart = 4010041, Patience = 1424;
    const int FirstLight = 4202, Noon = 4203, Dusk = 4204, Sunwheel = 4211, Daybreak = 4221, DarkerDaybreak = 4222, Song = 4251, SecondDawn = 4261, WarmSkin = 4271;
    const int OpenHand = 4281, ClosedHand = 4291, KiteShot = 311;

    Character Rowan => Player.Character;

    public LearningTests()
    {
        Rowan.Job = Dawnblade;
        Rowan.Level = 28;
        Rowan.JobExp = 5000;
    }

    // Each row holds the skills learned before, the level, the job experience, the skill to learn, and the result.
    [Theory]
    [InlineData("", 28, 500, FirstLight, GAMEAPIRESULT_OK)]
    [InlineData("", 28, 499, FirstLight, GAMEAPIRESULT_BUFFEX_TOO_LOW_JEXP)]
    [InlineData("", 17, 500, FirstLight, GAMEAPIRESULT_TOO_LOW_LV)]
    [InlineData("", 28, 5000, Noon, GAMEAPIRESULT_INVAILD_STATE)]
    [InlineData("4202", 28, 5000, FirstLight, GAMEAPIRESULT_INVAILD_STATE)]
    [InlineData("4202 4203", 28, 5000, Dusk, GAMEAPIRESULT_INVAILD_STATE)]
    [InlineData("4251 4261 4281", 28, 5000, ClosedHand, GAMEAPIRESULT_INVAILD_STATE)]
    [InlineData("4211", 28, 5000, Daybreak, GAMEAPIRESULT_TOO_LOW_COSTITEM)]
    [InlineData("4211 4221", 28, 5000, DarkerDaybreak, GAMEAPIRESULT_INVAILD_STATE)]
    [InlineData("4251", 28, 5000, WarmSkin, GAMEAPIRESULT_INVAILD_STATE)]
    [InlineData("", 28, 5000, KiteShot, GAMEAPIRESULT_INVAILD_PARAMETER)]
    public void LearningSkillNeedsLevelExperienceItemsAndEarlierSkills(string known, int level, int jobExp, int skill, ServerApiResult result)
    {
        Rowan.Level = level;
        Rowan.JobExp = jobExp;
        Rowan.Skills.AddRange(known.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(int.Parse));
        var before = Rowan.Skills.Count;
        Assert.Equal(result, Learn(skill));
        Assert.Equal(result == GAMEAPIRESULT_OK, Rowan.Skills.Count > before);
        Assert.Equal(result == GAMEAPIRESULT_OK ? jobExp - 500 : jobExp, Rowan.JobExp);
    }

    [Fact]
    public void AllLevelsOfSkillShareOneCooldown()
    {
        var skills = Server.Skills;
        var now = Server.Time;
        Assert.True(Player.Invoke(skills.Find(Noon)!, now));
        Assert.False(Player.Invoke(skills.Find(FirstLight)!, now + 2));
        Assert.True(Player.Invoke(skills.Find(Sunwheel)!, now + 2));
        Assert.True(Player.Invoke(skills.Find(FirstLight)!, now + 5));
    }

    [Fact]
    public void ResettingSkillsRefundsExperienceButNotItems()
    {
        Rowan.Achievements = [.. Rowan.Achievements, Patience];
        Give(EmberHeart, 6);
        Assert.All([Sunwheel, Daybreak, DarkerDaybreak], skill => Assert.Equal(GAMEAPIRESULT_OK, Learn(skill)));
        Assert.Equal((1, 5000 - 600 - 1000 - 1800), (Count(EmberHeart), Rowan.JobExp));
        Assert.Equal((0, 1), Points());

        // At this level, forgetting skills costs an item.
        Assert.Equal(GAMEAPIRESULT_INVAILD_STATE, Peer.Ask<LerningSkillResetResponsePacket>(new LerningSkillResetRequest(0)).result);
        var thing = Give(LooseEnd, 2);
        Assert.Equal(InventoryUseResponsePacket.Result.NG, Forget(thing, Stormblade));
        Assert.Equal(InventoryUseResponsePacket.Result.OK, Forget(thing, Dawnblade));
        Assert.Equal((1, 1, 5000, 0), (Count(LooseEnd), Count(EmberHeart), Rowan.JobExp, Rowan.Skills.Count));
        Assert.Equal((1, 1), Points());
        Assert.Equal(InventoryUseResponsePacket.Result.NG_MAX_EXPAND, Forget(thing, 0));
        Assert.Equal(1, Count(LooseEnd));
        Crash();
        Assert.Equal((5000, 0), (Rowan.JobExp, Rowan.Skills.Count));
    }

    [Fact]
    public void SkillWithLimitedTimeRunsOutOnlyOutsideTowns()
    {
        Assert.Equal(GAMEAPIRESULT_INVAILD_PARAMETER, Switch(WarmSkin, isOn: true));
        Rowan.Skills.AddRange([Song, SecondDawn, WarmSkin, OpenHand]);
        Player.Recalculate();
        Assert.Equal(0.12f, Player.Bonuses.addDefRate, 3);
        Assert.Equal(GAMEAPIRESULT_OK, Switch(WarmSkin, isOn: true));
        Assert.Equal(0.37f, Player.Bonuses.addDefRate, 3);
        var whole = Charge().charged_milliseconds;
        Wait(60);
        Assert.Equal((true, whole), (Charge().enable, Charge().charged_milliseconds));

        Rowan.Field = Fighter.Field;
        Server.Characters.Save(Rowan);
        Crash();
        Rowan.Lasting!.Breath = 30;
        Wait(15);
        Assert.InRange(Charge().charged_milliseconds, 10_000, 20_000);
        Wait(30);
        Assert.Equal((false, 0.12f), (Charge().enable, MathF.Round(Player.Bonuses.addDefRate, 3)));
        Assert.Equal(GAMEAPIRESULT_INVAILD_STATE, Switch(WarmSkin, isOn: true));
        running.Now += TimeSpan.FromHours(1);
        Assert.Equal(GAMEAPIRESULT_OK, Switch(WarmSkin, isOn: true));

        // An active skill ends when the character changes to a job that cannot use it.
        Rowan.Job = Stormblade;
        Wait(6);
        Assert.Equal((false, 0f), (Charge().enable, Player.Bonuses.addDefRate));
    }

    [Fact]
    public void PartySeesWhichSongSkillIsActive()
    {
        Rowan.Skills.Add(Song);
        Assert.Empty(Helping());
        var song = Server.Skills.Facts("SONG_1")!;
        Player.Use(song, Player.Position, Server.Time);
        Peer.Send(new HitDefenseRequestPacket(song.No, song.Skill.hit_group_no[0], Player.Seat, 0, Player.Position, default));
        Assert.Equal([Song], Helping());
        Wait(20);
        Assert.Empty(Helping());

        int[] Helping() => Peer.Ask<PartyGetBonusInfoResponse>(new PartyGetBonusInfoRequest()).partyBuffSkillItemS!;
    }

    ServerApiResult Learn(int skill) => Peer.Ask<LerningSkillLernResponsePacket>(new LerningSkillLernRequest(skill)).result;

    ServerApiResult Switch(int skill, bool isOn) => Peer.Ask<LerningSkillUseResponse>(new LerningSkillUseRequest(skill, isOn)).result;

    InventoryUseResponsePacket.Result Forget(long thing, int job) => Peer.Ask<InventoryUseResponsePacket>(new InventoryUseRequestPacket(thing, false, job)).inResult;

    LerningSkillLoadResponsePacket.ChargeInfo Charge() => Assert.Single(Peer.Ask<LerningSkillLoadResponsePacket>(new LerningSkillLoadRequest(true, true)).charge_infoS!);

    (int left, int all) Points()
    {
        Player.Recalculate();
        return (Player.Status.skill_point, Player.Status.max_skill_point);
    }

    void Wait(double seconds)
    {
        for (var left = seconds; left > 0; left -= 0.5)
            Server.Step(0.5);
    }
}
