using static InventoryListResponsePacket;
using static LearnSkillDatas;

public partial class SkillTreeRegistData
{
    public enum SkillResetType { CanNot, Free, HaveItem }

    /// <summary>What a character has to learn with.</summary>
    public sealed class Status(int jobExp, int skillPoint, int totalSkillPoint, List<Bag> bagItemList, List<Bag> garageItemList)
    {
        public int jobExp { get; set; } = jobExp;
        public int skillPoint { get; set; } = skillPoint;
        public int totalSkillPoint { get; } = totalSkillPoint;
        public List<Bag> bagItemList { get; } = bagItemList;
        public List<Bag> garageItemList { get; } = garageItemList;

        public Status Clone() => new(jobExp, skillPoint, totalSkillPoint, [.. bagItemList], [.. garageItemList]);
    }

    /// <summary>One change of the plan: a skill before and after it.</summary>
    public sealed record RegistInfo(LearnInfo preLearnInfo, LearnInfo nextLearnInfo)
    {
        public enum LevelKind { None, Up, Down }

        public LevelKind levelKind { get; } = GetLevelKind(preLearnInfo, nextLearnInfo);

        static LevelKind GetLevelKind(LearnInfo before, LearnInfo after) =>
            !before.isLearn || before.element.skill_level < after.element.skill_level ? LevelKind.Up
            : !after.isLearn || after.element.skill_level < before.element.skill_level ? LevelKind.Down
            : LevelKind.None;
    }

    /// <summary>What learning a level would mean, with all that has to be learned before.</summary>
    public sealed class LevelUpResultInfo(SkillItemElement nextSkillItemElement)
    {
        public enum FailedResult { None, Learn }

        public SkillItemElement nextSkillItemElement { get; } = nextSkillItemElement;
        public FailedResult failedResult => failedLevelUpData is null ? FailedResult.None : FailedResult.Learn;

        /// <summary>A record for each level, in the order of learning.</summary>
        public List<SkillLevelUpData> levelUpDataList { get; } = [];
        public SkillLevelUpData? nextSkillLevelUpData { get; set; }

        /// <summary>The first that cannot be learned.</summary>
        public SkillLevelUpData? failedLevelUpData { get; set; }

        public AllLearnInfo GetAllLearnInfo() => new(levelUpDataList, levelUpDataList.IndexOf(nextSkillLevelUpData!), levelUpDataList.IndexOf(failedLevelUpData!));
    }

    /// <summary>What giving a level up would mean, and for which other skills.</summary>
    public sealed class LevelDownResultInfo(SkillItemElement targetSkillItemElement)
    {
        public enum FailedResult { None, Learn, DifferentJob, SkillResetItem, PreconditionSkill }

        public SkillItemElement targetSkillItemElement { get; } = targetSkillItemElement;
        public FailedResult failedResult { get; set; }
        public List<TransitionData> transitionDataList { get; } = [];
        public SkillLevelUpData? failedLevelUpData { get; set; }

        /// <summary>What is left after a reset, once all the rest is learned again.</summary>
        public Status? overwriteStatus { get; set; }

        public AllLearnInfo GetAllLearnInfo()
        {
            var again = transitionDataList.FindAll(step => step.nextSkillLevelUpData is not null);
            return new([.. again.Select(step => step.nextSkillLevelUpData!)], again.FindIndex(step => step.preSkillItemElement == targetSkillItemElement),
                again.FindIndex(step => step.nextSkillLevelUpData == failedLevelUpData));
        }
    }

    /// <summary>One level less; below the first there is none.</summary>
    public sealed class TransitionData(SkillItemElement preSkillItemElement, SkillItemElement? nextSkillItemElement)
    {
        public SkillItemElement preSkillItemElement { get; } = preSkillItemElement;
        public SkillItemElement? nextSkillItemElement { get; } = nextSkillItemElement;

        /// <summary>What learning that level again asks for.</summary>
        public SkillLevelUpData? nextSkillLevelUpData { get; set; }
    }

    /// <summary>The levels of a change as a list; -1 where there is no such entry.</summary>
    public sealed record AllLearnInfo(List<SkillLevelUpData> skillLevelUpDataList, int targetIndex, int failedStartIndex);

    /// <summary>What stays learned without a level, and what does not.</summary>
    public sealed record BulkLevelDownData(List<SkillItemElement> allElementList, List<HarmData> harmDataList);

    /// <summary>A skill that cannot stay as it is, and the level to which it falls, if any.</summary>
    public sealed record HarmData(SkillItemElement currentElement, SkillItemElement? nextElement);
}
