/// <summary>
/// The main screen suggests the player's next step, such as learning a new skill. In these tests, the character has reached the level for a
/// skill that costs 60 job experience.
/// </summary>
public sealed class NextStepTests : HudTest
{
    const int Job = 1;

    /// <summary>
    /// These tables are shared by the whole process, so whatever a test fills here must be cleared
    /// in Dispose.
    /// </summary>
    static readonly GlobalResources Tables = GlobalResources.instance;

    /// <summary>
    /// Runs before each test, since xUnit creates a new instance for every case. The short
    /// templates make each message recognisable by its wording and show which argument went where;
    /// NextSkill has no space before "at", so expected texts read "Sparkat 90".
    /// </summary>
    public NextStepTests()
    {
        Tables.skillTreeNodeList.Fill(new SkillTreeNodeElement { jobNo = Job, skillItemNo = 11 });
        Tables.skillItemData.Fill(new SkillItemElement { skill_item_no = 11, japanese_name = "Spark", limitLv = 2, costPoint = 60 });
        StringTable.LevelReached = "{0}:{1}";
        StringTable.SkillCanBeLearned = "learn {0}";
        StringTable.NextSkill = "{0}at {1}";
    }

    /// <summary>
    /// Clears every table that any test here fills, including those only some of them use, so that
    /// no rows reach later tests. The base class is disposed last.
    /// </summary>
    public override void Dispose()
    {
        Tables.skillTreeNodeList.Clear();
        Tables.skillItemData.Clear();
        Tables.jobData.Clear();
        Tables.secondFeatureSettingData.Clear();
        Tables.fieldData.Clear();
        Tables.fieldPortalData.Clear();
        base.Dispose();
    }

    [Fact]
    public void NewlyAffordableSkillIsAnnouncedOnce()
    {
        var own = PlayerController.inst;
        own.playerStatus.featureNo = Job;
        own.playerStatus.jobExperience = 50;
        // At level 2 the skill's level limit is met but 50 of 60 experience is not enough, so the
        // line names the cost. It is the NextSkill text nested in LevelReached: "2:", the name,
        // "at 60". Repeating the level or telling unchanged experience adds nothing.
        NextStep.TellNewLevel(own, 2);
        NextStep.TellNewLevel(own, 2);
        NextStep.TellJobExperience(own);
        Assert.Equal([$"2:{Skill}at 60"], Lines);
        own.playerStatus.jobExperience = 60;
        // Reaching exactly 60 is enough. The second call stays silent because the skill has
        // already been announced.
        NextStep.TellJobExperience(own);
        NextStep.TellJobExperience(own);
        Assert.Equal([$"2:{Skill}at 60", $"learn {Skill}"], Lines);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void SkillWaitingForJobExperienceIsAnnouncedAfterLogin(bool isLearned)
    {
        // The server's list of learned skills decides whether skill 11 is still awaited.
        server.Answer<LerningSkillLoadRequest>(_ => new LerningSkillLoadResponsePacket { skillitem_noS = isLearned ? [11] : [] });
        var own = PlayerController.inst;
        own.playerStatus.featureNo = Job;
        own.playerStatus.level = 3;
        own.playerStatus.jobExperience = 50;
        // At level 3 with 50 experience only the cost is missing, so the skill is remembered
        // without a chat line. Settle gives the server's answer time to arrive before the
        // experience changes.
        game.StartTask(NextStep.RecallAwaited(own));
        Settle();
        own.playerStatus.jobExperience = 60;
        NextStep.TellJobExperience(own);
        Assert.Equal(isLearned ? [] : [$"learn {Skill}"], Lines);
    }

    [Fact]
    public void JobChangeAnnouncesSkillsOfNewJob()
    {
        const int next = 2;
        Tables.skillTreeNodeList.Fill(new SkillTreeNodeElement { jobNo = Job, skillItemNo = 11 }, new SkillTreeNodeElement { jobNo = next, skillItemNo = 12 });
        Tables.skillItemData.Fill(new SkillItemElement { skill_item_no = 11, japanese_name = "Spark", limitLv = 2, costPoint = 60 },
            new SkillItemElement { skill_item_no = 12, japanese_name = "Seam", limitLv = 2, costPoint = 90 });
        server.Answer<LerningSkillLoadRequest>(_ => new LerningSkillLoadResponsePacket());
        var own = PlayerController.inst;
        own.playerStatus.featureNo = Job;
        own.playerStatus.level = 3;
        game.StartTask(NextStep.RecallAwaited(own));
        Settle();
        // Skill 11 of the old job is awaited at this point. At 60 experience it would be
        // affordable, but it must not be announced after the change; at 90 skill 12 of the new job
        // is.
        own.playerStatus.featureNo = next;
        foreach (var experience in (int[])[60, 90])
        {
            own.playerStatus.jobExperience = experience;
            NextStep.TellJobExperience(own);
            // Lets any server request caused by the new job finish before the next amount is told.
            Settle();
        }
        Assert.Equal(["learn Seam"], Lines);
    }

    // Skills 11 and 12 are in the skill tree of the player's job; skill 12 requires skill 11, level 5 and 90 job experience. Skill 21
    // belongs to another job, and skill 31 to none.
    [Theory]
    [InlineData(31, 9, 99, "", "lent Spark")]
    [InlineData(21, 9, 99, "", "other Spark")]
    [InlineData(11, 9, 99, "11", "other Spark")]
    [InlineData(12, 4, 99, "11", "Spark from 5")]
    [InlineData(12, 9, 99, "", "Spark: first Spark")]
    [InlineData(12, 9, 60, "11", "Sparkat 90")]
    [InlineData(12, 9, 99, "11", "learn Spark")]
    public void UnavailableSkillShowsMissingRequirement(int no, short level, int experience, string learned, string line)
    {
        Tables.jobData.Fill(new JobElement { id = Job }, new JobElement { id = 2 });
        Tables.skillTreeNodeList.Fill(new SkillTreeNodeElement { jobNo = Job, skillItemNo = 11 }, new SkillTreeNodeElement { jobNo = Job, skillItemNo = 12 },
            new SkillTreeNodeElement { jobNo = 2, skillItemNo = 21 });
        // All four skills share one name, level limit and cost, so only the wording tells the
        // outcomes apart. Skill 12 alone requires another skill; the zeros name none.
        Tables.skillItemData.Fill([.. new[] { 11, 12, 21, 31 }.Select(skill => new SkillItemElement
        {
            skill_item_no = skill, japanese_name = "Spark", limitLv = 5, costPoint = 90, skill_level = 1, unique_flg = true,
            precondition_skill_item_no = [skill == 12 ? 11 : 0, 0, 0, 0, 0],
        })]);
        // The wording "other" also covers a skill the player already knows, as in the case where
        // 11 is both asked for and learned.
        StringTable.SkillIsLent = "lent {0}";
        StringTable.SkillIsOfOtherJob = "other {0}";
        StringTable.SkillWantsLevel = "{0} from {1}";
        StringTable.SetStringTable(StringTable.TableData.SkillDetailUI13, "first {0}");
        var own = PlayerController.inst;
        (own.playerStatus.featureNo, own.playerStatus.level, own.playerStatus.jobExperience) = (Job, level, experience);
        // The current job gets an entry with an empty list, while learned skills are kept in
        // learnSkills.
        var known = new LearnSkillDatas { datas = { [Job] = [] } };
        // An empty text means that nothing is learned; int.Parse would throw on it.
        if (learned.Length > 0)
            known.learnSkills.Add(new(int.Parse(learned)));
        // The cases show one obstacle at a time. For skill 12, level 4 is below 5, then skill 11
        // is missing, then 60 experience is below 90; with all three met the answer is that it can
        // be learned.
        Assert.Equal(line, NextStep.HowToLearn(Tables.skillItemData.Find(no)!, own, known, []));
    }

    [Fact]
    public void OnlyMapsReachableOnFootAreSuggested()
    {
        Tables.fieldData.Fill(new FieldElement { field_no = 1, appropriateLevel = 1, field_jname = "Steps" }, new FieldElement { field_no = 2, appropriateLevel = 14, field_jname = "Kiln" },
            new FieldElement { field_no = 3, appropriateLevel = 8, field_jname = "A room" }, new FieldElement { field_no = 4, appropriateLevel = 8 });
        // Kiln's portal leads to Steps, yet Kiln counts as reachable from there, so a portal joins
        // its maps both ways. The room is joined only to map 4, which has no name.
        Tables.fieldPortalData.Fill(new FieldPortalElement { field_no = 2, to_field_no = 1 }, new FieldPortalElement { field_no = 3, to_field_no = 4 });
        StringTable.NextPlace = "{0} {1}";
        StringTable.NewPlace = "{0} from {1}";
        // The room matches level 8 exactly but is passed over, and the next level up is Kiln at
        // 14. Once the player is level 14, the text names the way there instead of the level.
        Assert.Equal("14 Kiln", NextStep.Find(8, hasJob: true));
        Assert.Equal("Kiln from Steps", NextStep.Find(14, hasJob: true));
    }

    [Theory]
    [InlineData(11, "12 Kitearcher")]
    [InlineData(12, "now Kitearcher")]
    [InlineData(13, null)]
    public void NextJobIsSuggestedUntilUnlocked(int level, string? line)
    {
        Tables.jobData.Fill(new JobElement { id = 3 }, new JobElement { id = 13, formerJobId = 3, name = "Kitearcher" });
        // The unlock level 12 splits the cases: 11 names the level to reach, 12 says that the job
        // is ready, and 13 gives null, so the ready text appears at that one level only.
        Tables.secondFeatureSettingData.Fill(new SecondFeatureSettingElement { jobId = 13, unlockLevel = 12 });
        StringTable.NextJob = "{0} {1}";
        // Uses only the second argument, the job name, because both templates receive level and
        // name in the same order.
        StringTable.JobIsReady = "now {1}";
        Assert.Equal(line, NextStep.FindJob(level, 3));
    }

    [Fact]
    public void LevelUpBannerWaitsUntilMainScreenIsVisible()
    {
        StringTable.LevelBanner = "level {0}";
        UIManager.MainUIVisible = false;
        PlayerController.inst.AddEffectStock(PlayerController.EffectType.LvUp);
        // Even after settling, the effect must stay queued while the main screen is hidden.
        Settle();
        Assert.False(IsCelebrated());
        UIManager.MainUIVisible = true;
        Step(2);
        Assert.True(IsCelebrated());

        // Looks for an active text that starts like the banner template set above, so the two have
        // to be changed together.
        bool IsCelebrated() => Ui.GetLayer(CanvasManager.Layer.ConnectDialog).GetAllBelow<Text>(withInactive: false).Any(text => text.Value.StartsWith("level"));
    }

    /// <summary>
    /// Read through fullName rather than written as "Spark", so expectations follow whatever that
    /// property builds. Skill 11 must be in the table.
    /// </summary>
    static string Skill => Tables.skillItemData.Find(11)!.fullName;
    /// <summary>
    /// Evaluated lazily, so each assertion sees the log as it is then. It holds every chat message,
    /// and a line from elsewhere would break the comparisons.
    /// </summary>
    static IEnumerable<string> Lines => game.chatDatas.allLogDatas.Select(line => line.message);
}
