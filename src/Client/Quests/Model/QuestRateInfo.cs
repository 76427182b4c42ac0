namespace GELM.Quest;

/// <summary>How many quests of a kind are done.</summary>
public sealed class QuestRateInfo
{
    public int clearedNum, totalNum;
}
