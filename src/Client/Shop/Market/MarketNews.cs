using System.Runtime.CompilerServices;

/// <summary>Notifies sellers that one of their offers on the market was bought.</summary>
static class MarketNews
{
    [ModuleInitializer]
    internal static void Register() => NetManager.AddNotification("notify_market_sold", args =>
        NetManager.ShowNews(string.Format(StringTable.SoldOnMarket, GlobalResources.instance.itemData.Find(args.Int(0))?.fullName)));
}
