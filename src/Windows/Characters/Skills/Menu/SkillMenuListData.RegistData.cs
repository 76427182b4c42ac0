public partial class SkillMenuListData
{
    /// <summary>
    /// Equal values mean that the boost was switched back, which IsChangeSkillBoost does not count
    /// as a change.
    /// </summary>
    public sealed record SkillBoostContents(SKILLBOOST_STATE origin, SKILLBOOST_STATE current);

    /// <summary>Whether a skill that works by itself was switched on, and whether it shall be.</summary>
    public sealed record PlanningContents(int skillItemNo, bool origin, bool current)
    {
        public bool isChange => current != origin;
    }

    /// <summary>What there is to tell the server; the count is that of the kinds.</summary>
    public readonly record struct ProcessState(ProcessState.Type type, int count)
    {
        /// <summary>
        /// Each kind has its own bit, so GetProcessState can join them with OR.
        /// </summary>
        [Flags]
        public enum Type { None = 0, SkillLearn = 1, SkillBoost = 2, UsePlanning = 4 }
    }

    public sealed class RegistData(int jobNo)
    {
        public SkillTreeRegistData skillRegistData { get; } = new(jobNo);
        public SkillBoostContents? skillBoostContents { get; set; }
        /// <summary>
        /// ChangePlanning replaces the entry of a skill instead of adding a second one. An entry
        /// stays after the player switches back, so test isChange, not Count.
        /// </summary>
        public List<PlanningContents> planningContentsList { get; } = [];

        public void Init(PlayerController playerController, SkillMenuDataController dataController)
        {
            // On a reset this has to follow the fetch, which replaces the bag and garage arrays
            // passed here.
            skillRegistData.Init(playerController.playerStatus, dataController.bagItems, dataController.garageItems, dataController.learnSkillDatas);
            skillBoostContents = null;
            planningContentsList.Clear();
        }

        /// <summary>Drops switches that the server has moved meanwhile.</summary>
        public void Update(PlayerController playerController, SkillMenuDataController dataController)
        {
            if (skillBoostContents is { } boost && boost.origin != playerController.skillBoostState)
                skillBoostContents = null;
            // A skill without refresh data gives null, which equals neither true nor false, so its
            // entry is dropped as well.
            planningContentsList.RemoveAll(change => dataController.learnSkillDatas.GetRefreshSkillData(change.skillItemNo)?.IsUsing() != change.origin);
        }

        public bool IsChangeSkillBoost() => skillBoostContents is { } boost && boost.current != boost.origin;
        public bool IsChangePlanning(int skillItemNo) => planningContentsList.Exists(change => change.skillItemNo == skillItemNo && change.isChange);
        public bool IsChangeAnyPlanning() => planningContentsList.Exists(change => change.isChange);

        public ProcessState GetProcessState()
        {
            ProcessState.Type[] kinds =
            [
                IsChangeSkillBoost() ? ProcessState.Type.SkillBoost : default,
                IsChangeAnyPlanning() ? ProcessState.Type.UsePlanning : default,
                skillRegistData.GetRegistInfoCount() > 0 ? ProcessState.Type.SkillLearn : default,
            ];
            // Three changed passives and a changed boost, with nothing to learn, give type 2 | 4 =
            // 6 and count 2. With no changes the result is None and 0, and the menu can be left
            // without a question.
            return new(kinds.Aggregate((all, kind) => all | kind), kinds.Count(kind => kind != default));
        }
    }
}
