using Bag = InventoryListResponsePacket.Bag;

public sealed partial class LeavingDungeonData
{
    /// <summary>One of the dungeons, with how it stands between it and the player.</summary>
    public sealed class Contents(LeavingSystemElement element)
    {
        /// <summary>What is missing.</summary>
        [Flags]
        public enum FailedResult { None = 0, DP = 1, Item = 2, Acheive = 4, Quest = 8 }

        /// <summary>A run that has begun and was not ended.</summary>
        public sealed record ExecData(int remainingTime);

        public LeavingSystemElement element { get; } = element;
        public ItemElement? admissionItem { get; } = GlobalResources.instance.itemData.Find(element.admissionItemNo);
        public AchievementElement? consumedAcheive { get; } = GlobalResources.instance.achievementData.Find(element.consumedAcheiveID);
        public QuestElement? consumedQuest { get; } = GlobalResources.instance.questData.Find(element.consumedQuestID);

        public bool isRelease { get; init; }
        public ExecData? execData { get; init; }
        public bool isExecDungeon => execData is not null;
        public FailedResult failedResult { get; set; }

        public static FailedResult Check(LeavingSystemElement element, int dp, IEnumerable<Bag> bag, IEnumerable<AchieveClearInfo> deeds, Func<int, bool> isQuestDone)
        {
            var result = FailedResult.None;
            if (dp < element.consumptionDP)
                result |= FailedResult.DP;
            if (element.admissionItemNo != 0
                && bag.Where(item => !item.locked && item.itemNo == element.admissionItemNo).Sum(item => item.itemCount) < element.admissionItemNeedNum)
                result |= FailedResult.Item;
            if (element.consumedAcheiveID != 0 && !deeds.Any(deed => deed.achive_no == element.consumedAcheiveID))
                result |= FailedResult.Acheive;
            if (element.consumedQuestID != 0 && !isQuestDone(element.consumedQuestID))
                result |= FailedResult.Quest;
            return result;
        }
    }
}
