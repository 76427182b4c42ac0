/// <summary>Finds the campaigns that run now. There are none yet.</summary>
public static class RoutineCampaignUtil
{
    public static RoutineCampaignElement? FindActiveCampaignById(int id) => null;
    public static RoutineCampaignElement? FindActiveCampaign(QuestElement quest) => FindActiveCampaignById(quest.campaignId);
}
