namespace GELM.Quest;

/// <summary>Numbers of finished and existing quests of a kind.</summary>
public sealed class QuestRateInfo
{
    public int clearedNum, totalNum;
}
