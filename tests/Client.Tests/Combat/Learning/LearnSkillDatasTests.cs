/// <summary>
/// Checks which skills a job offers, which of them count as learned, and how long skills with
/// limited time can still be used. A test answers the load request with learned and slotted skills,
/// runs the update as a task and reads the lists, which are grouped by job number or by a negative
/// number for other sources. The job, skill tree and skill tables are global, so they are filled
/// for each test and cleared afterwards.
/// </summary>
public sealed class LearnSkillDatasTests : FieldTest
{
    const int Novice = 1, Fighter = 10, Knight = 20, Paladin = 30, Hero = 40;

    static readonly GlobalResources Tables = GlobalResources.instance;

    readonly LearnSkillDatas _skills = new();

    /// <summary>Skills 11, 12 and 13 are levels 1 to 3 of one skill, and skill 21 requires its level 2.</summary>
    public LearnSkillDatasTests()
    {
        Tables.jobData.Fill(Job(Novice, 0, 0), Job(Fighter, 1, Novice), Job(Knight, 2, Fighter), Job(Paladin, 3, Knight), Job(Hero, 4, Paladin));
        // Node 99 names a skill without a table entry, which must be left out of the lists.
        Tables.skillTreeNodeList.Fill(Node(11), Node(21), Node(99));
        Tables.skillItemData.Fill(
            Skill(11, 1), Skill(12, 2, 11), Skill(13, 3, 12), Skill(21, 1, needs: 12), Skill(31, 1),
            new() { skill_item_no = 1, trigger = SkillItemElement.SkillTrigger.ATTACK });
    }

    public override void Dispose()
    {
        Tables.jobData.Clear();
        Tables.skillTreeNodeList.Clear();
        Tables.skillItemData.Clear();
        base.Dispose();
    }

    /// <summary>
    /// The list runs from the current job back to the first one. The rank 4 job skips 30, 20 and 10
    /// but keeps job 1.
    /// </summary>
    [Theory]
    [InlineData(Novice, "1 -2 -3")]
    [InlineData(Fighter, "10 1 -2 -3")]
    [InlineData(Paladin, "30 20 10 -1 1 -2 -3")]
    [InlineData(Hero, "40 1 -2 -3")]
    public void JobIncludesSkillsOfItsFormerJobs(int job, string sources) =>
        Assert.Equal(sources, string.Join(' ', LearnSkillDatas.GetJobNos(job)));

    /// <summary>
    /// Each node of the tree shows one entry, the highest learned level, or its first level if none
    /// is learned. Skill 21 appears once level 2 is known, so knowing 12 offers it and knowing only
    /// 11 does not. The order of the learned numbers does not matter.
    /// </summary>
    [Theory]
    [InlineData(new int[0], "11-")]
    [InlineData(new[] { 11 }, "11+")]
    [InlineData(new[] { 12 }, "12+ 21-")]
    [InlineData(new[] { 21, 13, 11 }, "13+ 21+")]
    public void JobOffersLearnedSkillsAndNextAvailableOnes(int[] learned, string offered)
    {
        // Slotted skills are listed under -2; 98 has no table entry and is dropped.
        Load(new() { skillitem_noS = learned, slot_skillitem_noS = [31, 98] }, Fighter);
        Assert.Equal(Fighter, _skills.lastUpdateJobNo);
        Assert.Equal(offered, Text(Fighter));
        // The normal attack counts as learned although the server did not list it.
        Assert.Equal("1+", Text(Novice));
        Assert.Equal("31+", Text(-2));
    }

    // A skill that can be switched on has a limited duration. The remaining time runs down while the skill is on, and recovers twice as
    // fast while it is off.
    [Theory]
    [InlineData(true, 3000, 3000)]
    [InlineData(false, 3000, 8400)]
    [InlineData(false, 8000, 0)]
    public void TimeLimitedSkillRunsOutWhileActiveAndRecoversWhileInactive(bool isOn, int charged, double rest)
    {
        Load(new() { skillitem_noS = [11, 31], charge_infoS = [new() { skillitem_no = 31, charged_milliseconds = 1000 * charged, enable = isOn }] }, Fighter);
        var refresh = Assert.Single(_skills.refreshSkillDataList);
        // Allows a difference of one second, because loading itself takes some game time.
        Assert.Equal((isOn, rest), (refresh.IsUsing(), refresh.GetRefreshSkillRestTimeSec()), (a, b) => a.Item1 == b.Item1 && Math.Abs(a.Item2 - b.Item2) < 1);
        GameLoop.Step(60);
        // The rest is not held at zero: in the last row it goes from 0 to about -60.
        Assert.Equal(rest - 60, refresh.GetRefreshSkillRestTimeSec(), 1.0);
    }

    void Load(LerningSkillLoadResponsePacket reply, int job)
    {
        server.Answer<LerningSkillLoadRequest>(_ => reply);
        net.StartTask(_skills.Update(job));
        // The update waits for the server's answer, so the lists are filled only after these
        // steps.
        Step(30);
    }

    /// <summary>
    /// A plus marks a learned skill and a minus one that is only offered.
    /// </summary>
    string Text(int source) => string.Join(' ', _skills.datas[source].Select(info => $"{info.element.skill_item_no}{(info.isLearn ? '+' : '-')}"));

    static JobElement Job(int id, int rank, int former) => new() { id = id, jobRank = rank, formerJobId = former };
    static SkillTreeNodeElement Node(int skill) => new() { jobNo = Fighter, skillItemNo = skill };

    /// <summary>
    /// The first precondition slot holds either the previous level or a different required skill.
    /// The display flag tells the two apart, and needs wins if both are given.
    /// </summary>
    static SkillItemElement Skill(int no, int level, int lower = 0, int needs = 0) => new()
    {
        skill_item_no = no, skill_level = level, precondition_skill_item_no = [needs > 0 ? needs : lower, 0, 0, 0, 0], condition_display = (byte)(needs > 0 ? 1 : 0),
        trigger = SkillItemElement.SkillTrigger.ACTIVE,
    };
}
