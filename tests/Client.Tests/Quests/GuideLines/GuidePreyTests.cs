public sealed class GuidePreyTests : GuideLineTest
{
    const int Here = 2, Elsewhere = 3;

    [Fact]
    public void QuestGuideLeadsToNearestMonsterStillNeeded()
    {
        Tables.fieldMonsterData.Fill(Home(Here, Bell, 20), Home(Here, Bell, 60), Home(Here, Ram, 40), Home(Elsewhere, Ram, 5));
        var quest = Have(Defeat(1, 1));
        quest.element.targetMobs[1] = new(Ram, 1);
        SceneManager.mobManager.AddNewMob(FirstMonster, 0, new(0, 0, 3)).monster = Tables.monsterData.Find(Ram);
        var bell = SceneManager.mobManager.AddNewMob(FirstMonster + 1, 0, new(0, 0, 2));
        bell.monster = Tables.monsterData.Find(Bell);

        Assert.Equal(2, GuidePrey.Find(quest, Here)!.Nearest(Vector3.Zero).Z);
        quest.UpdateDefeatDiff(Bell, 1);
        var rams = GuidePrey.Find(quest, Here)!;
        Assert.Equal(3, rams.Nearest(Vector3.Zero).Z);
        SceneManager.mobManager.Reset();
        GameLoop.Step();
        Assert.Equal(40, rams.Nearest(Vector3.Zero).Z);

        quest.element.defeatFieldNo = Elsewhere;
        Assert.Equal(Elsewhere, GuidePrey.Find(quest, Here)!.fieldNo);
        quest.UpdateDefeatDiff(Ram, 1);
        Assert.Null(GuidePrey.Find(quest, Here));
    }

    [Theory]
    [InlineData(10, new[] { Ram })]
    [InlineData(50, new[] { Bell, Ram })]
    public void QuestGuidePrefersMonstersThatOftenDropItem(float share, int[] expected)
    {
        Tables.fieldMonsterData.Fill(Home(Here, Bell, 20), Home(Here, Ram, 60), Home(Elsewhere, Bell, 20));
        Tables.monsterDropData.Fill(Drop(Bell, share), Drop(Ram, 80));
        var quest = Have(Collect(1, 6));
        Assert.Equal(expected, GuidePrey.Find(quest, Here)!.Kinds);
        // A monster that rarely drops the item is still chosen if it is the only suitable one on the map, or the only one that is weak
        // enough.
        Assert.Equal([Bell], GuidePrey.Find(quest, Here, kind => kind == Bell)!.Kinds);
        Assert.Equal([Bell], GuidePrey.Find(quest, Elsewhere)!.Kinds);

        static MonsterDropElement Drop(int monster, float rate) =>
            new() { monsterNo = monster, itemNo = Dew, dropType = MonsterDropElement.DropType.Normal, dropRate = rate };
    }

    [Fact]
    public void TrainingGuideAvoidsDungeonsAndMonstersThatSpawnAlone()
    {
        var ruler = Home(Here, Ram, 20);
        var herd = Home(Elsewhere, Bell, 20);
        ruler.dungeonSpownCount = 1;
        herd.dungeonSpownCount = 6;
        Tables.fieldMonsterData.Fill(Home(FieldElement.FirstPrivateNo + 1, Ram, 20), ruler, herd);
        Assert.Equal(Elsewhere, GuidePrey.FindHerd(Here, _ => true)!.fieldNo);
        Assert.Null(GuidePrey.FindHerd(Here, kind => kind == Ram));
    }

    [Theory]
    [InlineData(false, Ram)]
    [InlineData(true, Bell)]
    public void CautiousTrainingChoosesMonstersWithMostExperiencePerHit(bool isCareful, int expected)
    {
        Tables.monsterData.Fill(new MonsterElement { monster_no = Ram, level_no = 8, status_mhp = 900, status_exp = 170 },
            new() { monster_no = Bell, level_no = 6, status_mhp = 260, status_exp = 88 });
        var (rams, bells) = (Home(Here, Ram, 20), Home(Here, Bell, 30));
        rams.dungeonSpownCount = bells.dungeonSpownCount = 6;
        Tables.fieldMonsterData.Fill(rams, bells);
        Assert.Equal([expected], GuidePrey.FindHerd(Here, _ => true, isCareful)!.Kinds);
    }

    static FieldMonsterElement Home(int field, int monster, float z) =>
        new() { field_no = field, monster_no = monster, respawn_begin = new(-5, 0, z - 1), respawn_end = new(5, 0, z + 1) };
}
