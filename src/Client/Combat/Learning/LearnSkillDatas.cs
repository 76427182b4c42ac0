using System.Collections;
using static GameConstants;
using static LerningSkillLoadResponsePacket;

/// <summary>Skills that the player's own character has learned or can learn, grouped by their source.</summary>
public sealed partial class LearnSkillDatas
{
    const int FirstRingRank = 7;

    /// <summary>
    /// Skills by source. The key is a job ID or the ID of another source, such as job rings (rings that let their wearer use skills of a
    /// job).
    /// </summary>
    public Dictionary<int, List<LearnInfo>> datas { get; } = [];

    public List<LerningSkillInfo> learnSkills { get; } = [];
    public int[]? learnSkillsFromSlot { get; private set; }
    public int[]? learnFeatureRingSkills { get; private set; }
    public List<ItemLearningSkillInfo> itemLearnSkills { get; } = [];

    /// <summary>ID of the job for which the skills were loaded; null while they are loading.</summary>
    public int? updatedJobNo { get; private set; }
    public bool updated => updatedJobNo is not null;
    public int lastUpdateJobNo => updatedJobNo ?? 0;

    static GlobalResources tables => GlobalResources.instance;

    /// <summary>A skill that the character can learn. It is stored at the highest level learned so far, or at the first level.</summary>
    public readonly record struct LearnInfo(bool isLearn, SkillItemElement element, bool isMasterRegist = false, bool isScriptRegist = false);

    /// <summary>Requests the learned skills from the server, and lists the skills of each source again.</summary>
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
            // Characters with an advanced job keep the learned skills of their first job, but cannot learn more of them.
            datas[no] = no > 0 && !tables.jobData.CanLearnAs(currentJobNo, no) ? infos.FindAll(info => info.isLearn) : infos;
        }
        updatedJobNo = currentJobNo;
    }

    /// <summary>IDs of the sources from which a character of this job gets skills, in display order.</summary>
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

    /// <summary>
    /// Whether a character of this job can use the skills of a source. Skills of an earlier job may be learned but unusable.
    /// </summary>
    public static bool IsOfUse(int source, int jobNo) =>
        source <= FEATURE_ID_NOVICE || Array.Exists(tables.jobData.FindUsableJobs(jobNo), job => job.id == source);

    /// <summary>
    /// Display name of a source of skills. Job rings, which let their wearer use skills of a job, have negative IDs that count downwards.
    /// </summary>
    public static string GetSourceName(int id) => id switch
    {
        FEATURE_ID_MASTER => StringTable.GetStringTable(StringTable.TableData.SkillMenuUI4),
        FEATURE_ID_RING => StringTable.GetStringTable(StringTable.TableData.SkillMenuUI7),
        FEATURE_ID_ITEM => StringTable.GetStringTable(StringTable.TableData.SkillMenuUI9),
        < FEATURE_ID_JOB_RING => tables.jobData.FindByJobID(FEATURE_ID_JOB_RING - id)?.name ?? "",
        _ => tables.jobData.GetShortName(id),
    };

    public bool GetIsLearn(int skillItemNo) => GetIsLearn(tables.skillItemData.Find(skillItemNo));

    /// <summary>Whether this level of a skill, or a higher one, has been learned.</summary>
    public bool GetIsLearn(SkillItemElement? element) => element is not null
        && (element.trigger is SkillItemElement.SkillTrigger.ATTACK or SkillItemElement.SkillTrigger.JUMP or SkillItemElement.SkillTrigger.STEP
            || learnSkills.Exists(known => tables.skillItemData.Find(known.skillitem_no) is { } skill && skill.skill_level >= element.skill_level
                && tables.skillItemData.CheckSameGroup(element.skill_item_no, skill.skill_item_no, element.representLearnJobNo)));

    /// <summary>Whether all required skills have been learned. The list of IDs ends at the first value below 1.</summary>
    public bool IsPreconditionSkill(int[] numbers) => numbers.TakeWhile(no => no > 0).All(GetIsLearn);

    public static bool IsClearQuest(int questNo) => GameSystem.inst.questData.CheckQuestClear(questNo);

    /// <summary>Highest learned level of a skill. If the character has not learned the skill, returns the given level.</summary>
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
