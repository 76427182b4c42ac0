// What a running campaign pays on top of a quest's own reward.
public struct QuestCampaignReward
{
    public int exp;
    public int jexp;
    public int money;
}
