using System.Collections;
using static InventoryListResponsePacket;
using static JobStrageRespons;

// Updates the skills on the shortcut bar when the character learns or forgets them.
public partial class ShortCutManager
{
    const byte NoMaster = 2;

    /// <summary>Marks the skills on the shortcut bar that the character can use. If the server does not respond, nothing changes.</summary>
    public IEnumerator ShortcutSkillLearningCheck(Bag[]? bags = null, EquipListResponsePacket? equipResponse = null)
    {
        LerningSkillLoadResponsePacket? known = null;
        JobStrageInfo[]? jobs = null;
        yield return CommonApi.LerningSkillLoadList(reply => known = reply, false, false);
        yield return CommonApi.GetJobStrageList(list => jobs = list);
        yield return FetchEquipList();
        if (known is not null && jobs is not null && Tables.jobData.FindByJobID(PlayerController.inst.playerStatus.featureNo) is { } job)
        {
            foreach (var data in skillIncludeShortcuts.SelectMany(group => group.skills).Where(data => data is { skillInfo: not null, skill.ignoreLearned: false }))
                Check(data.skill, known, jobs, job);
        }
        ResetForceNotUseSkill();
        ShortCutButtonUpdate(m_EqListPacket, bags ?? m_ItemList);
    }

    static void Check(SkillInstance skill, LerningSkillLoadResponsePacket known, JobStrageInfo[] jobs, JobElement job)
    {
        skill.isLearned = false;
        if (Tables.skillItemData.Find(skill.SkillItemNo) is not { } item)
            return;
        if (known.skillitem_noS.Contains(item.skill_item_no))
            skill.isLearned = IsOpen(item, jobs, job);
        else if (known.slot_skillitem_noS.Contains(item.skill_item_no) || known.featureRing_skillitem_noS.Contains(item.skill_item_no)
            || Array.Exists(known.item_learning_skill_infos ?? [], hired => hired.skillitem_no == item.skill_item_no))
        {
            skill.isLearned = true;
            skill.isIgnoreWeaponCheck = true;
        }
        else
            skill.isLearned = known.reincarnation_bonus_skillitem_noS.Contains(item.skill_item_no) && !job.isRank4;
    }

    // A skill that was learned in another job can be used if the current job allows it.
    static bool IsOpen(SkillItemElement item, JobStrageInfo[] jobs, JobElement job)
    {
        var status = PlayerController.inst.playerStatus;
        if (NodeOf(item, job) is not { } node || Tables.jobData.FindByJobID(node.jobNo) is not { } learnedAs || status.level < item.limitLv)
            return false;
        var isMastered = item.isMasterRegist != NoMaster
            && Array.Exists(jobs, stored => stored.is_skill_complete && stored.master_skillitem_no == item.skill_item_no);
        var isAllowed = true;
        if (node.jobNo != job.id && isMastered)
            isAllowed = job is { jobRank: >= 2, isRank4: false };
        else if (node.jobNo != job.id)
            isAllowed = Tables.jobData.FindUsableJobs(job.id).Contains(learnedAs);
        return isAllowed && (item.clear_quest_no == 0 || GameSystem.inst.questData.CheckQuestClear(item.clear_quest_no))
            && status.reincarnationCount >= item.limit_reincarnation_count_min;
    }

    // Finds a skill in the skill tree of a job, or otherwise in that of any other job, because later jobs continue the skill trees of the
    // jobs on which they build.
    static SkillTreeNodeElement? NodeOf(SkillItemElement skill, JobElement? job = null) => Tables.skillItemData.GetLevelOneSkill(skill) is { } first
        ? Tables.skillTreeNodeList.Find(job?.id ?? 0).Find(node => node.skillItemNo == first.skill_item_no) ?? Tables.skillTreeNodeList.FindBySkillItemNo(first.skill_item_no)
        : null;

    /// <summary>Replaces the skills on the shortcut bar by the levels that the character has learned.</summary>
    public IEnumerator ShortcutSkillSyncLevel()
    {
        if (isTempShortcut)
            yield break;
        LerningSkillLoadResponsePacket? known = null;
        yield return CommonApi.LerningSkillLoadList(reply => known = reply, false, false);
        foreach (var no in known?.skillitem_noS ?? [])
        {
            if (Tables.skillItemData.Find(no) is { } skill && NodeOf(skill) is not null)
                yield return ReplaceSameTreeNodeSkill(skill, isLearned: true);
        }
    }

    /// <summary>Replaces all other levels of a skill on the shortcut bar by this one.</summary>
    public IEnumerator ReplaceSameTreeNodeSkill(SkillItemElement selectSkill, bool isLearned)
    {
        if (isTempShortcut)
            yield break;
        var series = Tables.skillItemData.FindSkillSeriesItems(selectSkill);
        foreach (var group in skillCheckShortcuts)
        {
            var places = group.GetIndexs_NodeSkillItemElementList(series);
            if (places.Count == 0 || CreateSkill(selectSkill.skill_item_no, group.GetRegistedSkillInstance, SkillCoolingCheck) is not { } data)
                continue;
            data.skill.isLearned = isLearned;
            foreach (var (page, slot) in places)
                group.ShortcutSet(page, slot, data, save: true);
        }
    }

    /// <summary>
    /// Updates the skills on the shortcut bar to the levels that the character has learned. Forgotten skills stay in their slots until they
    /// are learned again.
    /// </summary>
    public IEnumerator FollowLearning()
    {
        yield return ShortcutSkillSyncLevel();
        yield return ShortcutSkillLearningCheck();
        yield return SaveCurrentShortcut_NormalShortcut();
    }

    public void RemoveAllSkill() => RemoveMatchSkill(_ => true);

    /// <summary>Removes all skills from the shortcut bar that match the predicate.</summary>
    public void RemoveMatchSkill(Predicate<SkillItemElement> predicate)
    {
        foreach (var group in skillCheckShortcuts)
        {
            foreach (var (page, slot) in group.Find(data => data is SkillShortcutData { skill.skillitem: { } skill } && predicate(skill)))
                group.ShortcutReset(page, slot);
        }
        ShortCutButtonUpdate();
        if (!isTempShortcut)
            SaveCurrentShortcut_NormalShortcut();
    }
}
