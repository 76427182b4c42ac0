/// <summary>An accepted quest and its progress.</summary>
public struct QuestAcceptInfo
{
    public int questId;
    public int defeatCount1, defeatCount2, defeatCount3;

    /// <summary>Time in UTC by which the quest must be finished; the default date (year 1) if there is no limit.</summary>
    public DateTime endDate;

    /// <summary>Whether the quest is fulfilled and can be reported.</summary>
    public bool isWaitReport;
    public int worldCollectCount1, worldCollectCount2, worldCollectCount3;
    public bool isWorldCollectClear;
    public bool isReserveAccept;
    public int raidProgress;
}
