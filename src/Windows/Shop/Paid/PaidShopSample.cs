using System.Runtime.CompilerServices;
using PaidShop;

/// <summary>Sample data for the windows of the paid shop.</summary>
static class PaidShopSample
{
    static readonly GemData Coins = new() { gem = 640, freeGem = 140, ticket = 2 };

    static readonly GachaDetailInfo Trunk = new()
    {
        gacha_id = 3702, name = "The dressing-up trunk", explain1 = "Costumes and extras, and nothing that makes you stronger.", category = (int)GachaCategory.Avatar,
        pickup_flg = true, probability_url = "/shop/chances/3702/", revolving_limit = 99999, sales_period_revolving_limit = 99999, daily_revolving_limit = 99999,
        gacha_set = [new() { stack = 10, price = 270, is_coin_available = true, coin_expense_type_id = 1 }, new() { stack = 1, price = 30, is_coin_available = true, coin_expense_type_id = 1 }],
    };

    [ModuleInitializer]
    internal static void Register()
    {
        WindowPreview.AddSample<WebItemDirectBuyWindow>(window =>
        {
            window.SetGemInfo(Coins);
            window.SetInfos(new() { [Product(6037001, 5, "Comfort")] = 1, [Product(6037004, 40, "Comfort")] = 2 }, Coins);
        });
        WindowPreview.AddSample<PaidShopWindow>(window =>
        {
            window.frameArea.SetGemValue(Coins.freeGem, Coins.paidGem, Coins.ticket);
            window.frameArea.SetLoadingState(false);
            window.SetInfo(window.Object.Add<PaidShopImageManager>(), [Trunk],
                [Product(6037104, 560, "Costumes"), .. new[] { 6037111, 6037112, 6037113, 6037114 }.Select(no => Product(no, 360, "Costumes")),
                    .. new[] { 6037201, 6037202, 6037203 }.Select(no => Product(no, 90, "For your home", 3))], null, null);
            window.SwitchPage(PaidShopCategory.Shop, immediate: true);
        });
        WindowPreview.AddSample("GELM/PaidShop/DetailWindow", () =>
        {
            var window = PaidShopWindow.Create();
            window.frameArea.SetLoadingState(false);
            PaidShopDetailWindow.Create(window.detailArea).SetProductInfo(window.Object.Add<PaidShopImageManager>(), Product(6037201, 90, "For your home"));
            return window;
        });
    }

    static ProductData Product(int no, int price, string section, int place = 1) => new()
    {
        product_id = no, game_id = no, name = GlobalResources.instance.itemData.Find(no)?.fullName ?? "", price = price, stack = 1, coin_expense_type_id = 1,
        sub_category = section, sub_category_view_num = place, sub_category_explain = "Worn over your gear. They change nothing but how you look.", pickup_flg = no == 6037104,
        purchase_end_date = no == 6037104 ? new(2027, 2, 27) : null,
    };
}
