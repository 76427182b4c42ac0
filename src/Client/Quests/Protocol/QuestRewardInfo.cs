/// <summary>Rewards that the player has received for a quest.</summary>
public struct QuestRewardInfo
{
    public int add_exp, add_jexp, add_money;
    public bool item1_get, item2_get, item3_get;
    public long reward1_unique, reward2_unique, reward3_unique;

    /// <summary>One flag per reward item: true if the item went to the bag, false if it went to the storage.</summary>
    public bool item1_send_bag, item2_send_bag, item3_send_bag;
    public QuestCampaignReward addCampaignReward;

    internal void Body(Codec c)
    {
        c.I32(ref add_exp);
        c.I32(ref add_jexp);
        c.I32(ref add_money);
        c.Bool(ref item1_get);
        c.Bool(ref item2_get);
        c.Bool(ref item3_get);
        c.I64(ref reward1_unique);
        c.I64(ref reward2_unique);
        c.I64(ref reward3_unique);
        c.Bool(ref item1_send_bag);
        c.Bool(ref item2_send_bag);
        c.Bool(ref item3_send_bag);
        c.I32(ref addCampaignReward.exp);
        c.I32(ref addCampaignReward.jexp);
        c.I32(ref addCampaignReward.money);
    }
}
