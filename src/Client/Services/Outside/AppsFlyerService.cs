/// <summary>Tells the makers' advertisers what became of a player whom they brought. Desktop clients are not advertised.</summary>
public sealed class AppsFlyerService : Component
{
    public void SendPurchase(double price, string contentType, string contentId, string currency)
    {
    }

    public void SendAchieve(AchievementElement achievementElement)
    {
    }
}
