/*
 * Checks the plan in which a player gathers skills to learn or to give up before anything is sent.
 * GetLevelUpResultInfo and GetLevelDownResultInfo only work out what a choice involves and whether
 * it is possible; RegistSkills then applies the result and changes the remaining job experience.
 * Plan builds such a plan from small tables, with the already learned skills supplied by the
 * server.
 */
using static SkillTreeRegistData;

/// <summary>
/// Players select the skills to learn before they pay for all of them. In these tests, skills 11, 12 and 13 are levels 1 to 3 of one skill,
/// and skill 21 requires its level 2. They cost 100, 200, 300 and 50 job experience.
/// </summary>
public sealed class SkillPlanTests : FieldTest
{
    const int Job = 10, Wool = 7;

    static readonly GlobalResources Tables = GlobalResources.instance;

    public SkillPlanTests()
    {
        Tables.jobData.Fill(new JobElement { id = 1 }, new JobElement { id = Job, jobRank = 5 });
        Tables.itemData.Fill(new ItemElement { itemNo = Wool });
        Tables.skillTreeNodeList.Fill(Node(11), Node(21));
        // Skill 12 also costs 5 wool, of which Plan provides 6, so it can be paid for once but not
        // twice. Skill 13 needs character level 9.
        Tables.skillItemData.Fill(Skill(11, 1, 100), Skill(12, 2, 200, 11, wool: 5), Skill(13, 3, 300, 12, limitLv: 9), Skill(21, 1, 50, 12));
    }

    /// <summary>
    /// The tables are shared through GlobalResources.instance, so rows left here would be visible
    /// to later tests.
    /// </summary>
    public override void Dispose()
    {
        Tables.jobData.Clear();
        Tables.itemData.Clear();
        Tables.skillTreeNodeList.Clear();
        Tables.skillItemData.Clear();
        base.Dispose();
    }

    /// <summary>
    /// Bulk selection adds missing requirements: skill 21 brings 11 and 12 along and costs 100 +
    /// 200 + 50 = 350, which leaves 650. With 310, only 10 would remain for the last step, so the
    /// whole selection fails and nothing is spent. Without bulk, skill 12 fails because 11 is
    /// missing.
    /// </summary>
    [Theory]
    [InlineData(21, true, 1000, 9, "11 12 21", null, 650)]
    [InlineData(13, true, 1000, 9, "11 12 13", null, 400)]
    [InlineData(13, true, 1000, 8, "11 12 13", SkillLevelUpData.PreconditionFailedResult.LearnLevel, 1000)]
    [InlineData(21, true, 310, 9, "11 12 21", SkillLevelUpData.PreconditionFailedResult.JobExp, 310)]
    [InlineData(12, false, 1000, 9, "12", SkillLevelUpData.PreconditionFailedResult.PreconditionSkill, 1000)]
    public void SelectingSkillLevelIncludesRequiredSkills(int skill, bool isBulk, int jobExp, short level, string learned, SkillLevelUpData.PreconditionFailedResult? fault, int left)
    {
        var plan = Plan(jobExp, level, []);
        var result = plan.GetLevelUpResultInfo(Find(skill), isBulk, isPreview: false);
        Assert.Equal(learned, Text(result.levelUpDataList.Select(data => data.selectSkill)));
        Assert.Equal(fault, result.failedLevelUpData?.GetPreconditionFailedResult(false, false));
        if (fault is null)
        {
            plan.RegistSkills(null, result);
            Assert.Equal(learned, Text(plan.GetRegistSkillItemElements()));
        }
        Assert.Equal(left, plan.GetCurrentJobExp());
    }

    [Fact]
    public void DeselectedSkillRefundsItsCost()
    {
        var plan = Plan(1000, 9, []);
        plan.RegistSkills(null, plan.GetLevelUpResultInfo(Find(21), true, false));
        // Skill 21 builds on 12, so 12 cannot be given up alone. In bulk both go, and only the 100
        // for skill 11 stays spent.
        Assert.Equal(LevelDownResultInfo.FailedResult.PreconditionSkill, plan.GetLevelDownResultInfo(Find(12), isBulk: false, isPreview: false).failedResult);
        plan.RegistSkills(null, plan.GetLevelDownResultInfo(Find(12), isBulk: true, isPreview: false));
        Assert.Equal(("11", 900), (Text(plan.GetRegistSkillItemElements()), plan.GetCurrentJobExp()));
        plan.RegistSkills(null, plan.GetLevelDownResultInfo(Find(11), isBulk: true, isPreview: false));
        Assert.Equal((0, 1000), (plan.GetRegistInfoCount(), plan.GetCurrentJobExp()));
        // No skill is selected any more, so all of the wool that skills cost is available again.
        Assert.Null(plan.GetLevelUpResultInfo(Find(12), true, false).failedLevelUpData);
    }

    // Skills that are already stored on the server can only be forgotten all at once. Those that the player wants to keep are then learned
    // and paid for again.
    [Theory]
    [InlineData(50, LevelDownResultInfo.FailedResult.SkillResetItem, 0, "")]
    [InlineData(3, LevelDownResultInfo.FailedResult.None, 250, "11")]
    public void LoweringLearnedSkillRequiresResetOfAllSkills(short level, LevelDownResultInfo.FailedResult fault, int left, string learned)
    {
        var plan = Plan(0, level, [12, 21]);
        // Giving up 12 takes 21 with it. At level 50 this fails for lack of a reset item. At level
        // 3 it needs none: the reset returns 100 + 200 + 50 = 350, and learning 11 again costs
        // 100, which leaves 250.
        var result = plan.GetLevelDownResultInfo(Find(12), isBulk: true, isPreview: false);
        Assert.Equal(fault, result.failedResult);
        if (fault == LevelDownResultInfo.FailedResult.None)
            plan.RegistSkills(null, result);
        Assert.Equal((left, learned, learned.Length > 0), (plan.GetCurrentJobExp(), Text(plan.GetRegistSkillItemElements()), plan.IsUseSkillReset()));
        if (fault != LevelDownResultInfo.FailedResult.None)
            return;
        // Skills 12 and 21 use up the 250 again. The plan now equals what the server has stored,
        // so no entries and no reset remain.
        plan.RegistSkills(null, plan.GetLevelUpResultInfo(Find(21), true, false));
        Assert.Equal((0, 0, false), (plan.GetRegistInfoCount(), plan.GetCurrentJobExp(), plan.IsUseSkillReset()));
    }

    SkillTreeRegistData Plan(int jobExp, short level, int[] learned)
    {
        server.Answer<LerningSkillLoadRequest>(_ => new LerningSkillLoadResponsePacket { skillitem_noS = learned });
        var skills = new LearnSkillDatas();
        net.StartTask(skills.Update(Job));
        // The learned skills arrive through a task, which has to finish before Init reads them.
        Step(30);
        var plan = new SkillTreeRegistData(Job);
        // The wool is split over two lists, 2 and 4. Neither covers the 5 for skill 12, so the
        // plan has to add them up.
        plan.Init(new() { jobExperience = jobExp, level = level, featureNo = Job },
            [new() { itemNo = Wool, itemCount = 2 }], [new() { itemNo = Wool, itemCount = 4 }], skills);
        return plan;
    }

    static SkillItemElement Find(int no) => Tables.skillItemData.Find(no)!;
    static string Text(IEnumerable<SkillItemElement> skills) => string.Join(' ', skills.Select(skill => skill.skill_item_no));
    static SkillTreeNodeElement Node(int skill) => new() { jobNo = Job, skillItemNo = skill };

    /// <summary>
    /// The requirement list has five places, and 0 marks an unused one.
    /// </summary>
    static SkillItemElement Skill(int no, int level, int cost, int needs = 0, short limitLv = 0, int wool = 0) => new()
    {
        skill_item_no = no, skill_level = level, costPoint = cost, precondition_skill_item_no = [needs, 0, 0, 0, 0], limitLv = limitLv,
        costItemID = wool > 0 ? Wool : 0, costItemNum = wool, trigger = SkillItemElement.SkillTrigger.ACTIVE,
    };
}
