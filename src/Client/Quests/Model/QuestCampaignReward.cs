/// <summary>What a running campaign pays on top of a quest's own reward.</summary>
public struct QuestCampaignReward
{
    public int exp;
    public int jexp;
    public int money;
}
