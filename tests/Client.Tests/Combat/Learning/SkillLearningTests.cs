/*
 * Checks which free skills AutoLearnSkillMasterToZeroCost requests for a job and which it reports
 * as learned. The constructor fills the shared tables and sets the player to level 10. The test
 * then installs two server answers, one listing the known skills and one judging each learning
 * request, before it starts the task. Both the requests received and the list handed to the
 * callback are compared in order.
 */
using Rules = Morvik.CommonUtil;

public sealed class SkillLearningTests : WindowTest
{
    const int Knight = 2, Sage = 3;

    readonly FakeServer _server;

    /// <summary>
    /// Skills 11, 12 and 13 are levels 1 to 3 of one skill, and only level 3 costs something. Skills 21 and 22 require each other. The
    /// server refuses skill 31 and those that build on it.
    /// </summary>
    public SkillLearningTests()
    {
        _server = new();
        new SceneObject("MyPlayer").Add<PlayerController>().playerStatus.level = 10;
        var tables = GlobalResources.instance;
        tables.jobData.Fill(new JobElement { id = Knight, jobRank = 1 }, new JobElement { id = Sage, jobRank = 5 });
        tables.skillTreeNodeList.Fill(Node(11), Node(21), Node(31), Node(41));
        // Skill 41 needs level 11 and the player has level 10, so it is never expected among the
        // requests.
        tables.skillItemData.Fill(
            Skill(11, 1), Skill(12, 2, 11), Skill(13, 3, 12, cost: 1), Skill(21, 1, 0, 22), Skill(22, 1, 0, 21), Skill(31, 1), Skill(32, 2, 31), Skill(41, 1, limit: 11));
    }

    public override void Dispose()
    {
        GlobalResources.instance.jobData.Clear();
        GlobalResources.instance.skillTreeNodeList.Clear();
        GlobalResources.instance.skillItemData.Clear();
        base.Dispose();
    }

    [Theory]
    [InlineData(Knight, "", "11 12 22 21 31 32", "12 22 21")]
    [InlineData(Knight, "12", "22 21 31 32", "22 21")]
    [InlineData(Sage, "", "", null)]
    public void FreeSkillsAreLearnedAutomatically(int job, string known, string asked, string? learned)
    {
        _server.Answer<LerningSkillLoadRequest>(_ => new LerningSkillLoadResponsePacket
        {
            skillitem_noS = [.. known.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(int.Parse)],
        });
        // Refusing 31 does not stop the task: 32 is still requested, and neither appears in the
        // result.
        _server.Answer<LerningSkillLernRequest>(request =>
            new LerningSkillLernResponsePacket { result = request.skillitem_no is 31 or 32 ? default : ServerApiResult.GAMEAPIRESULT_OK });
        // Stays null unless the callback delivers a list, which is how the Sage row differs from
        // an empty result.
        List<SkillItemElement>? result = null;
        NetManager.inst.StartTask(Rules.AutoLearnSkillMasterToZeroCost(skills => result = skills, job));
        Step(60);
        // With nothing known, 11 comes before 12, and 22 before 21 although each requires the
        // other. The result then names 12 but not 11, as only the highest new level of a skill is
        // reported.
        Assert.Equal(asked, string.Join(' ', _server.Received.OfType<LerningSkillLernRequest>().Select(request => request.skillitem_no)));
        Assert.Equal(learned, result is null ? null : string.Join(' ', result.Select(skill => skill.skill_item_no)));
    }

    /// <summary>
    /// Every node belongs to the Knight, so the Sage has no skill tree here.
    /// </summary>
    static SkillTreeNodeElement Node(int skill) => new() { jobNo = Knight, skillItemNo = skill };

    /// <summary>
    /// Slot 0 of the preconditions holds the lower level of the same skill and slot 1 another
    /// required skill; 0 means none.
    /// </summary>
    static SkillItemElement Skill(int no, int level, int lower = 0, int before = 0, int cost = 0, int limit = 0) =>
        new() { skill_item_no = no, skill_level = level, precondition_skill_item_no = [lower, before, 0, 0, 0], costPoint = cost, limitLv = limit };
}
