/// <summary>Additional rewards of a quest during a campaign.</summary>
public struct QuestCampaignReward
{
    public int exp;
    public int jexp;
    public int money;
}
