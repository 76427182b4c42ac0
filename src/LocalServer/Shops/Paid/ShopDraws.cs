using System.Globalization;
using System.Net;

namespace LocalServer;

/// <summary>Lets players draw for coins, for tickets and once a day for nothing. The chances are those that its pages show.</summary>
public sealed class ShopDraws : Feature
{
    const string NotOnSale = "20001", TooFewCoins = "20002", TooFewTickets = "20004", NoneLeftToday = "20006", NothingLeft = "20007", LimitReached = "20008";
    const string ByCoins = "gacha_purchase", ByTickets = "gacha_point_use", ForNothing = "gacha_daily_free";

    /// <summary>The level from which on the shop speaks to a player by itself. It favours him for some days then.</summary>
    internal const int FirstLevel = 10;
    const int BeginnerDays = 7;

    public ShopDraws(Server server) : base(server)
    {
        OnAccountWeb("gacha", (account, request) => WebAnswer.Json(OnSale(account)
            .Where(draw => request["gacha_category_code"] != "free" || draw.IsFree)
            .Select(draw => new { gacha_id = draw.Id, name = draw.Name.In(request.Language), free_remaining = FreeToday(draw, RecordOf(account, draw)) })));
        OnAccountWeb("gacha/detail_list_light", (account, request) => WebAnswer.Json(OnSale(account).Select(draw => Show(account, request, draw))));
        OnAccountWeb("gacha/prize_list", (account, request) => Find(account, request) is { } draw
            ? WebAnswer.Json(Prizes(draw).Select((prize, index) => new
            {
                product_id = prize.item, game_id = prize.item, prize_id = index + 1, rare = (int)prize.rare, product_type_id = 1,
            }))
            : WebAnswer.NotFound);
        OnAccountWeb("gacha/sale_status", (account, request) => Find(account, request) is { } draw ? WebAnswer.Json(Status(account, draw)) : WebAnswer.NotFound);
        OnAccountWeb("gacha/purchase", (account, request) =>
        {
            var (code, prizes) = Draw(account, request);
            return WebAnswer.Json(new
            {
                purchase_code = code, gacha_id = Find(account, request)?.Id ?? 0, revolving = prizes.Count,
                coin_remaining = account.GivenCoins + account.BoughtCoins, gacha_ticket_remaining = account.Tickets,
                obtain_product = prizes.Select(prize => new { product_id = prize.item, game_id = prize.item, rare = (int)prize.rare }),
            });
        });
    }

    /// <summary>What may be drawn. A box names each of its pieces.</summary>
    public List<ShopDrawPrizeElement> Prizes(ShopDraw draw)
    {
        var prizes = Server.Tables.shopDrawPrizeData.Find(draw.Prizes);
        return draw.IsBox ? [.. prizes.SelectMany(prize => Enumerable.Repeat(prize, prize.share))] : prizes;
    }

    (string code, List<ShopDrawPrizeElement> prizes) Draw(Account account, WebRequest request)
    {
        if (Find(account, request) is not { } draw || SetsFor(account, draw).FirstOrDefault(set => $"{set.Id}" == request["set_id"]) is not { } set
            || request["revolving_type_code"] != (draw.IsFree ? ForNothing : set.IsForTickets ? ByTickets : ByCoins))
            return (NotOnSale, []);
        var record = RecordOf(account, draw);
        if (draw.IsFree && record.TimesToday > 0)
            return (NoneLeftToday, []);
        if (draw.Most > 0 && record.Times + set.Draws > draw.Most)
            return (LimitReached, []);
        var prizes = Prizes(draw);
        if (draw.IsBox && prizes.Count - record.Taken.Count < set.Draws)
            return (NothingLeft, []);

        List<ShopDrawPrizeElement> drawn = [];
        var isPaid = Server.Database.Try(() =>
        {
            if (!Server.Get<Purse>().Pay(account, set.PriceAfter(record.Times), set.IsForTickets ? CoinExpenseType.TicketOnly : CoinExpenseType.Both))
                return false;
            for (var n = 0; n < set.Draws; n++)
                drawn.Add(Take(draw, record, prizes));
            record.Times += set.Draws;
            record.TimesToday += set.Draws;
            Server.Get<Letters>().Deliver(account, drawn.Select(prize => (Server.Tables.itemData.Find(prize.item)!, 1)));
            Server.Accounts.Save(account);
            return true;
        });
        return isPaid ? (PurchaseCode.Ok, drawn) : (set.IsForTickets ? TooFewTickets : TooFewCoins, []);
    }

    ShopDrawPrizeElement Take(ShopDraw draw, DrawRecord record, List<ShopDrawPrizeElement> prizes)
    {
        if (draw.IsBox)
        {
            var left = Enumerable.Range(1, prizes.Count).Except(record.Taken).ToArray();
            var piece = left[Server.Random.Next(left.Length)];
            record.Taken.Add(piece);
            return prizes[piece - 1];
        }
        var luck = Server.Random.Next(prizes.Sum(prize => prize.share));
        return prizes.First(prize => (luck -= prize.share) < 0);
    }

    IEnumerable<ShopDraw> OnSale(Account account) => ShopDraw.All.Where(draw => !draw.IsForBeginners || IsBeginner(account));

    // The week begins when the player first looks, so that nobody misses it by being away.
    bool IsBeginner(Account account)
    {
        var today = Server.EventTime.Today;
        if (account.BeganShopping == default && IsOldEnough(account))
        {
            account.BeganShopping = today;
            Server.Accounts.Save(account);
        }
        return account.BeganShopping != default && today < account.BeganShopping.AddDays(BeginnerDays);
    }

    bool IsOldEnough(Account account) => Server.Characters.Of(account).Exists(character => character.Level >= FirstLevel);

    DrawRecord RecordOf(Account account, ShopDraw draw)
    {
        if (!account.Draws.TryGetValue(draw.Id, out var record))
        {
            record = new();
            account.Draws[draw.Id] = record;
        }
        if (record.Day != Server.EventTime.Today)
        {
            record.Day = Server.EventTime.Today;
            record.TimesToday = 0;
        }
        return record;
    }

    // With room for only three more, no set of five is offered.
    IEnumerable<ShopDraw.Set> SetsFor(Account account, ShopDraw draw) =>
        draw.IsBox ? draw.Sets.Where(set => set.Draws == 1 || set.Draws <= Prizes(draw).Count - RecordOf(account, draw).Taken.Count) : draw.Sets;

    ShopDraw? Find(Account account, WebRequest request) =>
        int.TryParse(request["gacha_id"], CultureInfo.InvariantCulture, out var id) ? OnSale(account).FirstOrDefault(draw => draw.Id == id) : null;

    // What the shop and its pages tell of draws.

    /// <summary>The page that shows how likely each prize is.</summary>
    public const string ChancesPage = "shop/chances/";

    // It stands beside what else is there for a short time, which has headings.
    static readonly Words FirstWeek = new("Your first week", "最初の1週間");

    static readonly Words[] Rarities = [new("Often", "よく出る"), new("Now and then", "ときどき"), new("Rare", "まれ")];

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
            text += $"<h2>{Rarities[kind.Key].In(language)}</h2><ul>" + string.Concat(kind.Select(prize =>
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
            sub_category = draw.IsForBeginners ? FirstWeek.In(request.Language) : "", sub_category_view_num = 0, pickup_flg = draw.IsPickup,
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
