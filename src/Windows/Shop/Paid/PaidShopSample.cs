using System.Runtime.CompilerServices;
using GELM;

/// <summary>What the windows of the paid shop show while one looks at them alone.</summary>
static class PaidShopSample
{
    [ModuleInitializer]
    internal static void Register() => WindowPreview.AddSample<WebItemDirectBuyWindow>(window =>
    {
        var coins = new GemData { gem = 140, freeGem = 40 };
        window.SetGemInfo(coins);
        window.SetInfos(new()
        {
            [new() { game_id = 6037001, name = "Second morning", price = 5, coin_expense_type_id = 1 }] = 1,
            [new() { game_id = 6037004, name = "Velvet pocket", price = 40, coin_expense_type_id = 1 }] = 2,
        }, coins);
    });
}
