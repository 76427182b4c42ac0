using static InventoryListResponsePacket;
using static LearnSkillDatas;

public partial class SkillTreeRegistData
{
    public enum SkillResetType { CanNot, Free, HaveItem }

    /// <summary>Resources that a character can spend on skills.</summary>
    public sealed class Status(int jobExp, int skillPoint, int totalSkillPoint, List<Bag> bagItemList, List<Bag> garageItemList)
    {
        public int jobExp { get; set; } = jobExp;
        public int skillPoint { get; set; } = skillPoint;
        public int totalSkillPoint { get; } = totalSkillPoint;
        public List<Bag> bagItemList { get; } = bagItemList;
        public List<Bag> garageItemList { get; } = garageItemList;

        public Status Clone() => new(jobExp, skillPoint, totalSkillPoint, [.. bagItemList], [.. garageItemList]);
    }

    /// <summary>One change of the plan: the state of a skill before and after it.</summary>
    public sealed record RegistInfo(LearnInfo preLearnInfo, LearnInfo nextLearnInfo)
    {
        public enum LevelKind { None, Up, Down }

        public LevelKind levelKind { get; } = GetLevelKind(preLearnInfo, nextLearnInfo);

        static LevelKind GetLevelKind(LearnInfo before, LearnInfo after) =>
            !before.isLearn || before.element.skill_level < after.element.skill_level ? LevelKind.Up
            : !after.isLearn || after.element.skill_level < before.element.skill_level ? LevelKind.Down
            : LevelKind.None;
    }

    /// <summary>Result of a test whether a level can be learned, together with all levels that it requires.</summary>
    public sealed class LevelUpResultInfo(SkillItemElement nextSkillItemElement)
    {
        public enum FailedResult { None, Learn }

        public SkillItemElement nextSkillItemElement { get; } = nextSkillItemElement;
        public FailedResult failedResult => failedLevelUpData is null ? FailedResult.None : FailedResult.Learn;

        /// <summary>One entry for each level, in the order of learning.</summary>
        public List<SkillLevelUpData> levelUpDataList { get; } = [];
        public SkillLevelUpData? nextSkillLevelUpData { get; set; }

        /// <summary>The first level that cannot be learned; null if all can.</summary>
        public SkillLevelUpData? failedLevelUpData { get; set; }

        public AllLearnInfo GetAllLearnInfo() => new(levelUpDataList, levelUpDataList.IndexOf(nextSkillLevelUpData!), levelUpDataList.IndexOf(failedLevelUpData!));
    }

    /// <summary>Result of a test whether a level can be given up, together with all skills that are lost with it.</summary>
    public sealed class LevelDownResultInfo(SkillItemElement targetSkillItemElement)
    {
        public enum FailedResult { None, Learn, DifferentJob, SkillResetItem, PreconditionSkill }

        public SkillItemElement targetSkillItemElement { get; } = targetSkillItemElement;
        public FailedResult failedResult { get; set; }
        public List<TransitionData> transitionDataList { get; } = [];
        public SkillLevelUpData? failedLevelUpData { get; set; }

        /// <summary>Resources that remain after a reset, when all other skills have been learned again.</summary>
        public Status? overwriteStatus { get; set; }

        public AllLearnInfo GetAllLearnInfo()
        {
            var again = transitionDataList.FindAll(step => step.nextSkillLevelUpData is not null);
            return new([.. again.Select(step => step.nextSkillLevelUpData!)], again.FindIndex(step => step.preSkillItemElement == targetSkillItemElement),
                again.FindIndex(step => step.nextSkillLevelUpData == failedLevelUpData));
        }
    }

    /// <summary>One step of giving up a skill: one level down. Below the first level the skill is no longer learned.</summary>
    public sealed class TransitionData(SkillItemElement preSkillItemElement, SkillItemElement? nextSkillItemElement)
    {
        public SkillItemElement preSkillItemElement { get; } = preSkillItemElement;
        public SkillItemElement? nextSkillItemElement { get; } = nextSkillItemElement;

        /// <summary>Conditions for learning the lower level again after the reset.</summary>
        public SkillLevelUpData? nextSkillLevelUpData { get; set; }
    }

    /// <summary>All levels of a change, with the index of the chosen level and of the first that fails; -1 for none.</summary>
    public sealed record AllLearnInfo(List<SkillLevelUpData> skillLevelUpDataList, int targetIndex, int failedStartIndex);

    /// <summary>Skills that can stay if a certain level is given up, and those that cannot.</summary>
    public sealed record BulkLevelDownData(List<SkillItemElement> allElementList, List<HarmData> harmDataList);

    /// <summary>A skill that cannot stay as it is, and the lower level that it can keep; null for none.</summary>
    public sealed record HarmData(SkillItemElement currentElement, SkillItemElement? nextElement);
}
