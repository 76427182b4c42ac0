/// <summary>A quest that was accepted, and how far it is.</summary>
public struct QuestAcceptInfo
{
    public int questId;
    public int defeatCount1, defeatCount2, defeatCount3;

    /// <summary>When it runs out, in universal time; the zero date when it does not.</summary>
    public DateTime endDate;

    /// <summary>It is done and waits to be reported.</summary>
    public bool isWaitReport;
    public int worldCollectCount1, worldCollectCount2, worldCollectCount3;
    public bool isWorldCollectClear;
    public bool isReserveAccept;
    public int raidProgress;
}
