using System.Collections;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

// Messages about the skills that can be learned, and about the conditions that are not met yet.
public static partial class NextStep
{
    /// <summary>Skills for which the character has the level, but not enough job experience.</summary>
    static readonly List<SkillItemElement> awaited = [];

    static int jobOfAwaited;

    /// <summary>
    /// Finds the skills for which the character only lacks job experience. This runs after a login and after a change of jobs.
    /// </summary>
    public static IEnumerator RecallAwaited(PlayerController player)
    {
        LerningSkillLoadResponsePacket? known = null;
        yield return CommonApi.LerningSkillLoadList(reply => known = reply, false, false);
        if (known is null)
            yield break;
        jobOfAwaited = player.jobNo;
        awaited.Clear();
        awaited.AddRange(SkillsOf(player.jobNo)
            .Select(series => series.ElementAtOrDefault(Array.FindLastIndex(series, level => known.skillitem_noS.Contains(level.skill_item_no)) + 1))
            .OfType<SkillItemElement>().Where(next => next.limitLv <= player.playerStatus.level && next.costPoint > player.playerStatus.jobExperience));
    }

    /// <summary>Tells the player when there is enough job experience for a skill that could not be learned before.</summary>
    public static void TellJobExperience(PlayerController player)
    {
        if (jobOfAwaited > 0 && player.jobNo != jobOfAwaited)
        {
            awaited.Clear();
            jobOfAwaited = player.jobNo;
            player.StartTask(RecallAwaited(player));
        }
        var ready = awaited.FindAll(skill => skill.costPoint <= player.playerStatus.jobExperience);
        if (ready.Count == 0)
            return;
        awaited.RemoveAll(ready.Contains);
        Tell(TellReady(ready));
        // Updates the list of skills for which job experience is missing, because the next level of a newly learned skill may now belong to
        // it.
        player.StartTask(RecallAwaited(player));
    }

    /// <summary>
    /// Message about the skills that a character level unlocks. Skills for which the character lacks job experience are remembered for a
    /// later message.
    /// </summary>
    static string TellSkills(int jobNo, int level, int jobExperience, out bool isReady)
    {
        var skills = SkillsOf(jobNo).SelectMany(series => series).Where(skill => skill.limitLv == level && skill.costPoint > 0).ToList();
        var ready = skills.FindAll(skill => skill.costPoint <= jobExperience);
        awaited.AddRange(skills.Except(ready));
        jobOfAwaited = jobNo;
        isReady = ready.Count > 0;
        return isReady ? TellReady(ready)
            : skills.MinBy(skill => skill.costPoint) is { } next ? string.Format(StringTable.NextSkill, next.fullName, next.costPoint) : "";
    }

    /// <summary>Whether the character has the level and the job experience for at least one of the job's skills.</summary>
    public static bool CanPayForSkill(int jobNo, int level, int jobExperience) =>
        SkillsOf(jobNo).SelectMany(series => series).Any(skill => skill.limitLv <= level && skill.costPoint > 0 && skill.costPoint <= jobExperience);

    /// <summary>Tells the player why a skill on the shortcut bar cannot be used, or that it can be learned.</summary>
    public static IEnumerator TellHowToLearn(SkillItemElement skill, PlayerController player)
    {
        var known = new LearnSkillDatas();
        Bag[] bag = [], garage = [];
        yield return known.Update(player.jobNo);
        if (known.learnSkillsFromSlot is null)
            yield break;
        yield return CommonApi.GetInventoryItemListStart(reply => bag = reply.inBag);
        yield return CommonApi.ListupGarageStart((items, _) => garage = items);
        InformTextWindow.ShowText(HowToLearn(skill, player, known, [.. bag, .. garage]), isDuplicationCheck: true);
    }

    /// <summary>
    /// Message with the first unmet requirement for learning a skill. Skills that are not in the skill tree cannot be learned, and skills
    /// that were learned for another job cannot be used.
    /// </summary>
    public static string HowToLearn(SkillItemElement skill, PlayerController player, LearnSkillDatas known, Bag[] things)
    {
        var (name, status) = (skill.fullName, player.playerStatus);
        var first = Tables.skillItemData.GetLevelOneSkill(skill) ?? skill;
        if (Tables.skillTreeNodeList.FindBySkillItemNo(first.skill_item_no) is null)
            return string.Format(StringTable.SkillIsLent, name);
        var isTaught = known.datas.Keys.Any(source => source > 0 && Tables.jobData.CanLearnAs(player.jobNo, source) && SkillsOf(source).Any(series => series.Contains(skill)));
        if (!isTaught || known.GetIsLearn(skill))
            return string.Format(StringTable.SkillIsOfOtherJob, name);
        if (skill.limitLv > status.level)
            return string.Format(StringTable.SkillWantsLevel, name, skill.limitLv);
        if (Find(skill.precondition_skill_item_no).FirstOrDefault(before => !known.GetIsLearn(before)) is { } before)
            return Missing(StringTable.GetStringTable(SkillDetailUI13, before.fullName));
        if (Find(skill.banSkillItemNos).FirstOrDefault(known.GetIsLearn) is { } other)
            return Missing(StringTable.GetStringTable(SkillDetailUI35, other.fullName));
        if (!LearnSkillDatas.IsClearQuest(skill.clear_quest_no) && Tables.questData.Find(skill.clear_quest_no) is { } quest)
            return Missing(StringTable.GetStringTable(SkillDetailUI32, quest.name));
        if (skill.costSkillPoint > status.skillPoint)
            return Missing(StringTable.GetStringTable(SkillDetailUI29));
        if (Tables.itemData.Find(skill.costItemID) is { } cost
            && things.Where(thing => thing.itemNo == cost.itemNo && !thing.locked).Sum(thing => thing.itemCount) < skill.costItemNum)
            return Missing($"{cost.fullName} x {skill.costItemNum}");
        return string.Format(skill.costPoint > status.jobExperience ? StringTable.NextSkill : StringTable.SkillCanBeLearned, name, skill.costPoint);

        string Missing(string what) => $"{name}: {what}";
        static IEnumerable<SkillItemElement> Find(IEnumerable<int> numbers) => numbers.Select(no => Tables.skillItemData.Find(no)).OfType<SkillItemElement>();
    }

    // Message about skills that can be learned now. For skills with further requirements it refers to the skill tree, which explains them.
    static string TellReady(List<SkillItemElement> skills) => string.Join('\n', skills.GroupBy(AsksForMore).OrderBy(group => group.Key)
        .Select(group => string.Format(group.Key ? StringTable.SkillIsInReach : StringTable.SkillCanBeLearned,
            StringTable.Enumerate(group.Select(skill => skill.fullName)))));

    static bool AsksForMore(SkillItemElement skill) =>
        skill.costSkillPoint > 0 || skill.costItemID > 0 || skill.clear_quest_no > 0 || skill.banSkillItemNos.Length > 0
        || Array.Exists(skill.precondition_skill_item_no, no => no > 0 && !Tables.skillItemData.CheckSameGroup(skill.skill_item_no, no, skill.representLearnJobNo));

    static IEnumerable<SkillItemElement[]> SkillsOf(int jobNo) =>
        Tables.skillTreeNodeList.Find(jobNo).Select(node => node.skillItem).OfType<SkillItemElement>().Select(Tables.skillItemData.FindSkillSeriesItems);
}
