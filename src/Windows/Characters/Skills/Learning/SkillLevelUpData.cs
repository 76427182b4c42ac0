/*
 * Sets the demands of a skill level against what a character has. One constructor takes the
 * figures directly, which allows planned values; the other reads them from PlayerStatus, has
 * SkillMenuMethod build the item and skill lists, and passes everything on to the first. Figures
 * and lists are fixed from then on, while the required quest is looked up again at each check.
 * GetPreconditionFailedResult combines the single checks into flags.
 */
using static InventoryListResponsePacket;
using static SkillMenuMethod;

/// <summary>Conditions and price of a skill level, compared with the current or planned state of a character.</summary>
public sealed class SkillLevelUpData
{
    /// <summary>
    /// Each reason has its own bit, so several fit into one value: JobExp and SkillPoint together
    /// are 1 + 4 = 5.
    /// </summary>
    [Flags]
    public enum PreconditionFailedResult
    {
        None = 0, JobExp = 1, LearnLevel = 2, SkillPoint = 4, ItemPossessionNum = 8, PreconditionSkill = 16, PreconditionQuest = 32, ExclusiveSkill = 64,
    }

    /// <param name="isLevelUp">Whether the player learns the level now and has to pay for it.</param>
    public SkillLevelUpData(bool isLevelUp, SkillItemElement skillItemElement, long jobExp, int skillPoint, int playerLevel, int jobNo,
        List<(ItemElement, ItemPossessionNum)>? itemPossessionNumList,
        List<(SkillItemElement, bool)>? preconditionSkillLearnList, List<(SkillItemElement, bool)>? exclusiveSkillLearnList)
    {
        this.isLevelUp = isLevelUp;
        selectSkill = skillItemElement;
        currentJobNo = jobNo;
        // If the level is not being learned now, experience and points cost 0, so these two checks
        // pass with any balance from 0 up. The other conditions still apply.
        costJobExp = isLevelUp ? skillItemElement.costPoint : 0;
        costSkillPoint = isLevelUp ? skillItemElement.costSkillPoint : 0;
        currentJobExp = jobExp;
        currentSkillPoint = skillPoint;
        currentPlayerLevel = playerLevel;
        limitPlayerLevel = skillItemElement.limitLv;
        preconditionQuestNo = skillItemElement.clear_quest_no;
        // A missing list becomes an empty one, which counts as met: no item to pay, no skill to
        // learn first and none that excludes this one.
        this.itemPossessionNumList = itemPossessionNumList ?? [];
        this.preconditionSkillLearnList = preconditionSkillLearnList ?? [];
        this.exclusiveSkillLearnList = exclusiveSkillLearnList ?? [];
    }

    public SkillLevelUpData(bool isLevelUp, SkillItemElement skillItemElement, PlayerStatus playerStatus, int jobNo,
        IReadOnlyList<Bag>? bagItems, IReadOnlyList<Bag>? garageItems, LearnSkillDatas learnSkillDatas)
        : this(isLevelUp, skillItemElement, playerStatus.jobExperience, playerStatus.skillPoint, playerStatus.level, jobNo,
            GetItemPossessionNumList(skillItemElement, bagItems, garageItems),
            GetPreconditionSkillLearnList(skillItemElement, learnSkillDatas), GetExclusiveSkillLearnList(skillItemElement, learnSkillDatas))
    {
    }

    public SkillItemElement selectSkill { get; }
    public bool isLevelUp { get; }
    public int costJobExp { get; }
    public long currentJobExp { get; }
    public int costSkillPoint { get; }
    public int currentSkillPoint { get; }
    public int limitPlayerLevel { get; }
    public int currentPlayerLevel { get; }
    /// <summary>
    /// Only carried along for callers; no check in this class uses it.
    /// </summary>
    public int currentJobNo { get; }
    public int preconditionQuestNo { get; }
    public List<(ItemElement item, ItemPossessionNum count)> itemPossessionNumList { get; }

    // Skills that must be learned first, and skills that exclude this one, each with whether it is learned.
    public List<(SkillItemElement skill, bool isLearn)> preconditionSkillLearnList { get; }
    public List<(SkillItemElement skill, bool isLearn)> exclusiveSkillLearnList { get; }

    public bool IsEnoughJobExp() => currentJobExp >= costJobExp;
    public bool IsEnoughLearnLevel() => currentPlayerLevel >= limitPlayerLevel;
    public bool IsEnoughSkillPoint() => currentSkillPoint >= costSkillPoint;
    /// <summary>
    /// Each item must be covered by itself; a surplus of one does not make up for another.
    /// </summary>
    public bool IsEnoughItemPossessionNum() => itemPossessionNumList.TrueForAll(cost => cost.count.possession >= cost.count.need);
    public bool IsLearnedPreconditionSkill() => preconditionSkillLearnList.TrueForAll(before => before.isLearn);
    /// <summary>
    /// 0 means that no quest is required.
    /// </summary>
    public bool IsClearedPreconditionQuest() => preconditionQuestNo == 0 || LearnSkillDatas.IsClearQuest(preconditionQuestNo);
    /// <summary>
    /// True is the bad case here, unlike in the checks above: one learned skill from the list is
    /// enough to rule this one out.
    /// </summary>
    public bool IsLearnedExclusiveSkill() => exclusiveSkillLearnList.Exists(other => other.isLearn);

    /// <summary>Reasons why the character cannot learn the level: only the first one, or all of them.</summary>
    public PreconditionFailedResult GetPreconditionFailedResult(bool isCheckAll, bool isPreview)
    {
        // A preview reports nothing as missing, whatever the character has.
        if (isPreview)
            return PreconditionFailedResult.None;
        // The order matters: if only one reason is wanted, the first in this array is given. All
        // checks run in either mode.
        var failed = new[]
        {
            IsEnoughJobExp() ? default : PreconditionFailedResult.JobExp,
            IsEnoughLearnLevel() ? default : PreconditionFailedResult.LearnLevel,
            IsEnoughSkillPoint() ? default : PreconditionFailedResult.SkillPoint,
            IsEnoughItemPossessionNum() ? default : PreconditionFailedResult.ItemPossessionNum,
            IsLearnedPreconditionSkill() ? default : PreconditionFailedResult.PreconditionSkill,
            IsClearedPreconditionQuest() ? default : PreconditionFailedResult.PreconditionQuest,
            IsLearnedExclusiveSkill() ? PreconditionFailedResult.ExclusiveSkill : default,
        };
        // With too low a level and too few points, checking all gives 2 + 4 = 6, and otherwise
        // only LearnLevel. If nothing failed, both ways give None, since Find returns the default
        // value when it finds no match.
        return isCheckAll ? failed.Aggregate((all, one) => all | one) : Array.Find(failed, one => one != default);
    }
}
