/// <summary>
/// Reports the purchases and deeds of players to the advertising partners who brought them. It does nothing on desktops, for which there
/// are no advertisements.
/// </summary>
public sealed class AppsFlyerService : Component
{
    public void SendPurchase(double price, string contentType, string contentId, string currency)
    {
    }

    public void SendAchieve(AchievementElement achievementElement)
    {
    }
}
