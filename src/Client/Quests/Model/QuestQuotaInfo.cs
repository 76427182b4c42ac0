namespace GELM.Quest;

/// <summary>What the cleared quests of a group bring together.</summary>
public sealed class QuestQuotaInfo
{
    public int groupNo;
    public int clearCount;
    public List<QuestQuotaProgressInfo> progressInfoList { get; } = [];

    public int maxClearCount => progressInfoList.Select(progress => progress.quotaElement.clearCount).DefaultIfEmpty().Max();
}

/// <summary>A reward for so many quests.</summary>
public sealed class QuestQuotaProgressInfo(AchieveQuotaElement quotaElement, bool isClear, bool isGained)
{
    public AchieveQuotaElement quotaElement { get; } = quotaElement;
    public bool isClear { get; } = isClear;
    public bool isGained { get; set; } = isGained;
}
