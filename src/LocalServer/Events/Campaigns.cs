namespace LocalServer;

/// <summary>What the campaigns of the days of the week add and take off.</summary>
static class Campaigns
{
    /// <summary>The campaign of a quest or a dungeon, if it runs now.</summary>
    public static RoutineCampaignElement? Find(Server server, int no) =>
        server.Tables.routineCampaignData.Find(no) is { } campaign
        && campaign.IsActive(server.EventTime.Now, server.Tables.constData.routineCampaignWeekChangeTime) ? campaign : null;

    /// <summary>What comes on top of a value.</summary>
    public static int Added(int value, float ratio) => (int)(RoutineCampaignElement.GetValue((long)value, ratio) - value);

    /// <summary>A price in DP, as it is now.</summary>
    public static int DpOf(Server server, int campaignNo, int dp) =>
        (int)RoutineCampaignElement.GetValue((long)dp, Find(server, campaignNo)?.dpMagnification ?? 1);
}
