/// <summary>
/// Reports to advertising partners what players do whom an advertisement has brought. It does nothing on desktops, for which there are no
/// advertisements.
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
