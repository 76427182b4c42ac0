using System.Globalization;
using System.Net;

namespace LocalServer;

// Descriptions of prize draws for the shop and its web pages.
public partial class ShopDraws
{
    /// <summary>Path of the web page that shows the chances of all prizes.</summary>
    public const string ChancesPage = "shop/chances/";

    static readonly Words[] Rarities = [Texts.ShopOften, Texts.ShopNowAndThen, Texts.ShopRare];

    /// <summary>Lists the prizes of a prize draw with their chances; null if there is no such draw.</summary>
    public string? Chances(string page, string language)
    {
        if (Server.Tables.gameGachasData.values.FirstOrDefault(gacha => page == $"{ChancesPage}{gacha.id}") is { } gacha)
            return List(Server.Tables.gameGachaPrizeData.Find(gacha.box_id, Server.EventTime.Now).Select(prize => (prize.item, prize.share, prize.rare)), isBox: false, language);
        return Server.Tables.shopDrawData.values.FirstOrDefault(draw => page == $"{ChancesPage}{draw.id}") is { } draw
            ? $"<p>{TextOf(draw).In(language)}</p>" + List(Server.Tables.shopDrawPrizeData.Find(draw.prizes).Select(prize => (prize.item, prize.share, prize.rare)), draw.isBox, language)
            : null;
    }

    string List(IEnumerable<(int item, short share, byte rare)> prizes, bool isBox, string language)
    {
        double all = prizes.Sum(prize => prize.share);
        var text = "";
        foreach (var kind in prizes.GroupBy(prize => prize.rare).OrderByDescending(kind => kind.Key))
        {
            text += $"<h2>{Rarities[kind.Key].In(language)}</h2><ul>" + string.Concat(kind.Select(prize =>
                $"<li>{WebUtility.HtmlEncode(Server.Names.Of(prize.item, language))}: {(isBox ? Count(prize.share) : Percent(prize.share / all))}</li>")) + "</ul>";
        }
        return text;

        static string Percent(double share) => (share * 100).ToString("0.##", CultureInfo.InvariantCulture) + "%";
        string Count(int count) => Texts.ShopInTheBox(count).In(language);
    }

    object Show(Account account, WebRequest request, ShopDrawElement draw)
    {
        var record = RecordOf(account, draw);
        return new
        {
            gacha_id = draw.id, name = NameOf(draw).In(request.Language), explain1 = TextOf(draw).In(request.Language), category_id = (int)draw.category,
            sub_category = draw.isForBeginners ? Texts.ShopFirstWeek.In(request.Language) : "", sub_category_view_num = 0, pickup_flg = draw.pickup,
            free_remaining = FreeToday(draw, record), gacha_set = Sets(account, draw), gacha_prize_count = Prizes(draw).Count, box_flg = draw.isBox,
            purchase_end_date = draw.isForBeginners ? account.BeganShopping.AddDays(BeginnerDays - 1) : (DateOnly?)null,
            probability_url = $"/{ChancesPage}{draw.id}/", icon_img_url = $"{draw.prizes}.webp", banner_img_url = $"w{draw.prizes}.webp",
            switch_prices = draw.rise > 0 ? 1 : 0, revolving_limit = MostOf(draw), user_revolving = DrawnOf(draw, record),
            daily_revolving_limit = draw is { isFree: false, dailyLimit: > 0 } ? draw.dailyLimit : (int?)null, user_daily_revolving = record.TimesToday,
        };
    }

    object Status(Account account, ShopDrawElement draw)
    {
        var record = RecordOf(account, draw);
        return new
        {
            gacha_id = draw.id, is_purchase_available = true, gacha_set = Sets(account, draw), free_remaining = FreeToday(draw, record),
            acquired_gacha_prize = record.Taken.Select(piece => new { prize_id = piece }), total_revolving = record.Times, user_revolving = DrawnOf(draw, record),
            user_daily_revolving = record.TimesToday,
        };
    }

    IEnumerable<object> Sets(Account account, ShopDrawElement draw) => SetsFor(account, draw).Select(set =>
    {
        var price = draw.PriceOf(set, RecordOf(account, draw).Times);
        return new
        {
            set_id = set.id, stack = set.draws, price, price_gacha_point = draw.byTicket ? price : 0, is_purchase_available = true,
            is_coin_available = !draw.byTicket, is_ticket_available = draw.byTicket, coin_expense_type_id = (int)CoinExpenseType.Both,
        };
    });

    Words NameOf(ShopDrawElement draw) => Server.Names.Of("ShopDraws", draw.id, 1, draw.name);

    Words TextOf(ShopDrawElement draw) => Server.Names.Of("ShopDraws", draw.id, 2, draw.text);

    // A prize draw from a box ends when all prizes in the box are drawn.
    int? MostOf(ShopDrawElement draw) => draw.isBox ? Prizes(draw).Count : draw.limit > 0 ? draw.limit : null;

    // Number of prizes that the account has drawn. For a box, only those drawn since it was last refilled count.
    static int DrawnOf(ShopDrawElement draw, DrawRecord record) => draw.isBox ? record.Taken.Count : record.Times;

    static int FreeToday(ShopDrawElement draw, DrawRecord record) => draw.isFree ? Math.Max(draw.dailyLimit - record.TimesToday, 0) : 0;
}
