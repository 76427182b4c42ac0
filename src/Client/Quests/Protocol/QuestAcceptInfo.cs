/// <summary>An accepted quest and its progress.</summary>
public struct QuestAcceptInfo
{
    public int questId;
    public int defeatCount1, defeatCount2, defeatCount3;

    /// <summary>End of the accepted quest in UTC; the zero date if it has none.</summary>
    public DateTime endDate;

    /// <summary>Whether the quest is fulfilled and waits for its report.</summary>
    public bool isWaitReport;
    public int worldCollectCount1, worldCollectCount2, worldCollectCount3;
    public bool isWorldCollectClear;
    public bool isReserveAccept;
    public int raidProgress;
}
