namespace LocalServer;

/// <summary>Campaigns that change rewards and DP prices on certain days of the week.</summary>
static class Campaigns
{
    /// <summary>The campaign of a quest or a dungeon, if it runs now.</summary>
    public static RoutineCampaignElement? Find(Server server, int no) =>
        server.Tables.routineCampaignData.Find(no) is { } campaign
        && campaign.IsActive(server.EventTime.Now, server.Tables.constData.routineCampaignWeekChangeTime) ? campaign : null;

    /// <summary>Amount that a campaign adds to a value.</summary>
    public static int Added(int value, float ratio) => (int)(RoutineCampaignElement.GetValue((long)value, ratio) - value);

    /// <summary>Current price in DP, with the campaign that runs now.</summary>
    public static int DpOf(Server server, int campaignNo, int dp) =>
        (int)RoutineCampaignElement.GetValue((long)dp, Find(server, campaignNo)?.dpMagnification ?? 1);
}
