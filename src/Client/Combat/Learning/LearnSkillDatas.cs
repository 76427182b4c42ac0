using System.Collections;
using static GameConstants;
using static LerningSkillLoadResponsePacket;

/// <summary>What the own character has learned and could learn, by where it comes from.</summary>
public sealed partial class LearnSkillDatas
{
    const int FirstRingRank = 7;

    /// <summary>The skills of a job, or of another source.</summary>
    public Dictionary<int, List<LearnInfo>> datas { get; } = [];

    public List<LerningSkillInfo> learnSkills { get; } = [];
    public int[]? learnSkillsFromSlot { get; private set; }
    public int[]? learnFeatureRingSkills { get; private set; }
    public List<ItemLearningSkillInfo> itemLearnSkills { get; } = [];

    /// <summary>For which job it was read; none while it is being read.</summary>
    public int? updatedJobNo { get; private set; }
    public bool updated => updatedJobNo is not null;
    public int lastUpdateJobNo => updatedJobNo ?? 0;

    static GlobalResources tables => GlobalResources.instance;

    /// <summary>Something that can be learned, in the highest level that the character has, or in the first.</summary>
    public readonly record struct LearnInfo(bool isLearn, SkillItemElement element, bool isMasterRegist = false, bool isScriptRegist = false);

    /// <summary>Asks the server and sorts everything anew.</summary>
    public IEnumerator Update(int currentJobNo)
    {
        updatedJobNo = null;
        datas.Clear();
        yield return GetLearnSkills();
        foreach (var no in GetJobNos(currentJobNo))
        {
            List<LearnInfo> infos = [];
            yield return no switch
            {
                FEATURE_ID_NOVICE => GetUnlockNoviceSkill(found => infos = found),
                FEATURE_ID_MASTER => GetUnlockMasterSkill(found => infos = found, currentJobNo),
                FEATURE_ID_RING => GetUnlockRingSkill(found => infos = found),
                FEATURE_ID_ITEM => GetUnlockItemLearnSkill(found => infos = found),
                < FEATURE_ID_JOB_RING => GetUnlockFeatureRingSkill(found => infos = found, FEATURE_ID_JOB_RING - no),
                _ => GetUnlockJobSkill(found => infos = found, no),
            };
            // Late jobs go on using what the first one has taught, and learn no more of it.
            datas[no] = no > 0 && !tables.jobData.CanLearnAs(currentJobNo, no) ? infos.FindAll(info => info.isLearn) : infos;
        }
        updatedJobNo = currentJobNo;
    }

    /// <summary>From where a character of a job has its skills, in the order in which they are shown.</summary>
    public static List<int> GetJobNos(int currentJobNo)
    {
        var job = tables.jobData.FindByJobID(currentJobNo);
        var rank = job?.jobRank ?? 0;
        List<int> numbers = [.. tables.jobData.FindSkillJobs(currentJobNo).Union(tables.jobData.FindUsableJobs(currentJobNo))
            .Select(job => job.id).Where(id => id != FEATURE_ID_NOVICE)];
        if (job is { jobRank: >= 2, isRank4: false })
            numbers.Add(FEATURE_ID_MASTER);
        if (rank >= FirstRingRank)
            numbers.AddRange(tables.featureRingSkillData.featureNos.Select(feature => FEATURE_ID_JOB_RING - feature));
        return [.. numbers, FEATURE_ID_NOVICE, FEATURE_ID_RING, FEATURE_ID_ITEM];
    }

    /// <summary>Whether somebody of a job can use what a source has taught. What a job on the way has taught is not forgotten, but of no use.</summary>
    public static bool IsOfUse(int source, int jobNo) =>
        source <= FEATURE_ID_NOVICE || Array.Exists(tables.jobData.FindUsableJobs(jobNo), job => job.id == source);

    /// <summary>What a source is called. Rings for a job count downwards.</summary>
    public static string GetSourceName(int id) => id switch
    {
        FEATURE_ID_MASTER => StringTable.GetStringTable(StringTable.TableData.SkillMenuUI4),
        FEATURE_ID_RING => StringTable.GetStringTable(StringTable.TableData.SkillMenuUI7),
        FEATURE_ID_ITEM => StringTable.GetStringTable(StringTable.TableData.SkillMenuUI9),
        < FEATURE_ID_JOB_RING => tables.jobData.FindByJobID(FEATURE_ID_JOB_RING - id)?.name ?? "",
        _ => tables.jobData.GetShortName(id),
    };

    public bool GetIsLearn(int skillItemNo) => GetIsLearn(tables.skillItemData.Find(skillItemNo));

    /// <summary>Whether a level is learned, or one above it.</summary>
    public bool GetIsLearn(SkillItemElement? element) => element is not null
        && (element.trigger is SkillItemElement.SkillTrigger.ATTACK or SkillItemElement.SkillTrigger.JUMP or SkillItemElement.SkillTrigger.STEP
            || learnSkills.Exists(known => tables.skillItemData.Find(known.skillitem_no) is { } skill && skill.skill_level >= element.skill_level
                && tables.skillItemData.CheckSameGroup(element.skill_item_no, skill.skill_item_no, element.representLearnJobNo)));

    /// <summary>Whether all is learned that a skill builds on. The list ends with the first number below 1.</summary>
    public bool IsPreconditionSkill(int[] numbers) => numbers.TakeWhile(no => no > 0).All(GetIsLearn);

    public static bool IsClearQuest(int questNo) => GameSystem.inst.questData.CheckQuestClear(questNo);

    /// <summary>The highest level of a skill that is learned; without any, the one that was asked for.</summary>
    public SkillItemElement GetLernMaxLevelSkill(SkillItemElement element)
    {
        var series = tables.skillItemData.FindSkillSeriesItems(element);
        foreach (var known in learnSkills)
        {
            if (Array.Find(series, level => level.skill_item_no == known.skillitem_no) is { } level && level.skill_level > element.skill_level)
                element = level;
        }
        return element;
    }

    IEnumerator GetLearnSkills()
    {
        learnSkills.Clear();
        itemLearnSkills.Clear();
        learnSkillsFromSlot = null;
        learnFeatureRingSkills = null;
        yield return CommonApi.LerningSkillLoadList(reply =>
        {
            if (reply is null)
                return;
            learnSkillsFromSlot = reply.slot_skillitem_noS;
            learnFeatureRingSkills = reply.featureRing_skillitem_noS;
            itemLearnSkills.AddRange(reply.item_learning_skill_infos!);
            learnSkills.AddRange(reply.infoS);
        }, isRequestAll: true, isRequestGage: true);
        learnSkills.AddRange([.. (learnSkillsFromSlot ?? []).Concat(learnFeatureRingSkills ?? []).Concat(itemLearnSkills.Select(skill => skill.skillitem_no))
            .Select(no => new LerningSkillInfo(no))]);
        TakeRefreshSkill();
    }
}
