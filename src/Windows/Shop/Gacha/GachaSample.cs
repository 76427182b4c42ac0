using System.Runtime.CompilerServices;
using PaidShop;

/// <summary>Sample data for the window preview: prize draws of the shop.</summary>
static class GachaSample
{
    static readonly int[] prizes = [6037122, 6037125, 6037121, 6037126, 6037112, 6037124, 6037115, 6037123, 6037114, 6037113];

    static readonly GemData Coins = new() { gem = 640, freeGem = 140, ticket = 2 };
    static readonly PaidShop.GachaDirection.DispData whole = new(continueOk: true, gemOk: true, ticketOk: true, skipMovie: false, skipOpen: false);

    [ModuleInitializer]
    internal static void Register()
    {
        WindowPreview.AddSample("GELM/GachaDirection/DirectionGridPanel", () =>
        {
            var grid = GachaDirectionGrid.Create("The dressing-up trunk", whole, Coins);
            grid.SetInfo(Draw());
            return grid;
        });
        // Sample data for the window preview: the whole presentation of a prize draw. The film is left out, because films come from a
        // server.
        WindowPreview.AddSample("GELM/GachaDirection/DirectionSkipPanel", () =>
        {
            var window = PaidShopWindow.Create();
            PaidShop.GachaDirection.Create(Coins, window).StartDirection(Draw(), whole with { skipMovie = true });
            return window;
        });
        WindowPreview.AddSample("GELM/ShopLineupWindow/ShopLineupWindow", () =>
        {
            var window = ShopLineupWindow.Create(() => { });
            window.Object.Active = true;
            window.StartTask(window.OpenTask(new()
            {
                name = "The removal cart", box_flg = true, gacha_prize = [.. new[] { 6037201, 6037204, 6037204, 6037202, 6037207, 6037208, 6037208, 6037113, 6037206 }.Select((no, place) =>
                    new GachaPrize { product_id = no, game_id = no, product_name = GlobalResources.instance.itemData.Find(no)?.fullName, stack = place % 2 })],
            }));
            return window;
        });
        WindowPreview.AddSample("GELM/GachaResultWindow/GachaResultWindow", () =>
        {
            var window = GachaResultWindow.Create();
            window.SetItemInfo(GlobalResources.instance.itemData.Find(6037104)!);
            window.Object.Active = true;
            window.StartTask(window.OpenTask());
            return window;
        });
    }

    static GachaPurchaseInfo Draw() => new()
    {
        name = "The dressing-up trunk", gacha_prize = [.. prizes.Select((no, place) => new GachaProductObtain
        {
            game_id = no, product_name = GlobalResources.instance.itemData.Find(no)?.fullName, rare = place / 4, dispRare = place / 4,
        })],
    };
}
