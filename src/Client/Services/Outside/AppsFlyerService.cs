/// <summary>
/// Reports purchases and achievements to the advertising partners through whom players came to the game. It does nothing on desktops, for
/// which there is no advertising.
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
