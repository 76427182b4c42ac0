namespace LocalServer;

/// <summary>Campaigns that change rewards and the prices in adventure points (DP) on certain weekdays.</summary>
static class Campaigns
{
    /// <summary>Returns the campaign of a quest or a dungeon if it is active now.</summary>
    public static RoutineCampaignElement? Find(Server server, int no) =>
        server.Tables.routineCampaignData.Find(no) is { } campaign
        && campaign.IsActive(server.EventTime.Now, server.Tables.constData.routineCampaignWeekChangeTime) ? campaign : null;

    /// <summary>Amount by which a campaign increases a value.</summary>
    public static int Added(int value, float ratio) => (int)(RoutineCampaignElement.GetValue((long)value, ratio) - value);

    /// <summary>Current price in adventure points (DP), including an active campaign.</summary>
    public static int DpOf(Server server, int campaignNo, int dp) =>
        (int)RoutineCampaignElement.GetValue((long)dp, Find(server, campaignNo)?.dpMagnification ?? 1);
}
