using System.Globalization;
using System.Net;

namespace LocalServer;

// What the shop and its pages tell of draws.
public sealed partial class ShopDraws
{
    /// <summary>The page that shows how likely each prize is.</summary>
    public const string ChancesPage = "shop/chances/";

    static readonly Words[] rarities = [new("Often", "よく出る"), new("Now and then", "ときどき"), new("Rare", "まれ")];

    /// <summary>What may come, with its chances; none for a draw that is not there.</summary>
    public string? Chances(string page, string language)
    {
        if (Server.Tables.gameGachasData.values.FirstOrDefault(gacha => page == $"{ChancesPage}{gacha.id}") is { } gacha)
            return List(Server.Tables.gameGachaPrizeData.Find(gacha.box_id, Server.EventTime.Now).Select(prize => (prize.item, prize.share, prize.rare)), isBox: false, language);
        return Array.Find(ShopDraw.All, draw => page == $"{ChancesPage}{draw.Id}") is { } draw
            ? $"<p>{draw.Text.In(language)}</p>" + List(Server.Tables.shopDrawPrizeData.Find(draw.Prizes).Select(prize => (prize.item, prize.share, prize.rare)), draw.IsBox, language)
            : null;
    }

    string List(IEnumerable<(int item, short share, byte rare)> prizes, bool isBox, string language)
    {
        double all = prizes.Sum(prize => prize.share);
        var text = "";
        foreach (var kind in prizes.GroupBy(prize => prize.rare).OrderByDescending(kind => kind.Key))
        {
            text += $"<h2>{rarities[kind.Key].In(language)}</h2><ul>" + string.Concat(kind.Select(prize =>
                $"<li>{WebUtility.HtmlEncode(Server.Names.Of(prize.item, language))}: {(isBox ? Count(prize.share) : Percent(prize.share / all))}</li>")) + "</ul>";
        }
        return text;

        static string Percent(double share) => (share * 100).ToString("0.##", CultureInfo.InvariantCulture) + "%";
        string Count(int count) => new Words($"{count} in the cart", $"{count}点").In(language);
    }

    object Show(Account account, WebRequest request, ShopDraw draw)
    {
        var record = RecordOf(account, draw);
        var isTrunk = draw.Category == GachaCategory.Avatar;
        return new
        {
            gacha_id = draw.Id, name = draw.Name.In(request.Language), explain1 = draw.Text.In(request.Language), category_id = (int)draw.Category,
            sub_category = "", sub_category_view_num = 0, pickup_flg = draw.IsPickup,
            free_remaining = FreeToday(draw, record), gacha_set = Sets(account, draw), gacha_prize_count = Prizes(draw).Count, box_flg = draw.IsBox,
            purchase_end_date = draw.IsForBeginners ? account.BeganShopping.AddDays(BeginnerDays - 1) : (DateOnly?)null,
            probability_url = $"/{ChancesPage}{draw.Id}/", icon_img_url = $"{(isTrunk ? 3702 : draw.Id)}.webp", banner_img_url = $"{(isTrunk ? 3702 : draw.Id)}.webp",
            switch_prices = draw.HasRisingPrice ? 1 : 0, revolving_limit = MostOf(draw), user_revolving = record.Times,
        };
    }

    object Status(Account account, ShopDraw draw)
    {
        var record = RecordOf(account, draw);
        return new
        {
            gacha_id = draw.Id, is_purchase_available = true, gacha_set = Sets(account, draw), free_remaining = FreeToday(draw, record),
            acquired_gacha_prize = record.Taken.Select(piece => new { prize_id = piece }), total_revolving = record.Times, user_revolving = record.Times,
            user_daily_revolving = record.TimesToday,
        };
    }

    IEnumerable<object> Sets(Account account, ShopDraw draw) => SetsFor(account, draw).Select(set =>
    {
        var price = set.PriceAfter(RecordOf(account, draw).Times);
        return new
        {
            set_id = set.Id, stack = set.Draws, price, price_gacha_point = set.IsForTickets ? price : 0, is_purchase_available = true,
            is_coin_available = !set.IsForTickets, is_ticket_available = set.IsForTickets, coin_expense_type_id = (int)CoinExpenseType.Both,
        };
    });

    // A box is at its end when it is empty.
    int? MostOf(ShopDraw draw) => draw.IsBox ? Prizes(draw).Count : draw.Most > 0 ? draw.Most : null;

    static int FreeToday(ShopDraw draw, DrawRecord record) => draw.IsFree ? Math.Max(1 - record.TimesToday, 0) : 0;
}
