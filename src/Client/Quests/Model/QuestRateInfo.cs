namespace GELM.Quest;

/// <summary>Number of completed quests and total number of quests of one type.</summary>
public sealed class QuestRateInfo
{
    public int clearedNum, totalNum;
}
