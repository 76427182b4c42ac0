using System.Globalization;

namespace LocalServer;

/// <summary>
/// Prize draws of the paid shop, for coins, for tickets, and once a day for free. Their chances are the same as those shown on the web
/// pages.
/// </summary>
public sealed partial class ShopDraws : Feature
{
    const string NotOnSale = "20001", TooFewCoins = "20002", TooFewTickets = "20004", NoneLeftToday = "20006", NothingLeft = "20007", LimitReached = "20008";
    const string ByCoins = "gacha_purchase", ByTickets = "gacha_point_use", ForNothing = "gacha_daily_free";

    /// <summary>
    /// Minimum level at which the shop announces offers to a player. New players see special offers for beginners for some days.
    /// </summary>
    internal const int FirstLevel = 10;
    const int BeginnerDays = 7;

    public ShopDraws(Server server) : base(server)
    {
        OnAccountWeb("gacha", (account, request) => WebAnswer.Json(OnSale(account)
            .Where(draw => request["gacha_category_code"] != "free" || draw.isFree)
            .Select(draw => new { gacha_id = draw.id, name = NameOf(draw).In(request.Language), free_remaining = FreeToday(draw, RecordOf(account, draw)) })));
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
                purchase_code = code, gacha_id = Find(account, request)?.id ?? 0, revolving = prizes.Count,
                coin_remaining = account.GivenCoins + account.BoughtCoins, gacha_ticket_remaining = account.Tickets,
                obtain_product = prizes.Select(prize => new { product_id = prize.item, game_id = prize.item, rare = (int)prize.rare }),
            });
        });
    }

    /// <summary>Possible prizes of a draw. For a box, each single piece is listed.</summary>
    public List<ShopDrawPrizeElement> Prizes(ShopDrawElement draw)
    {
        var prizes = Server.Tables.shopDrawPrizeData.Find(draw.prizes);
        return draw.isBox ? [.. prizes.SelectMany(prize => Enumerable.Repeat(prize, prize.share))] : prizes;
    }

    (string code, List<ShopDrawPrizeElement> prizes) Draw(Account account, WebRequest request)
    {
        if (Find(account, request) is not { } draw || SetsFor(account, draw).FirstOrDefault(set => $"{set.id}" == request["set_id"]) is not { draws: > 0 } set
            || request["revolving_type_code"] != (draw.isFree ? ForNothing : draw.byTicket ? ByTickets : ByCoins))
            return (NotOnSale, []);
        var record = RecordOf(account, draw);
        if (draw.dailyLimit > 0 && record.TimesToday + set.draws > draw.dailyLimit)
            return (draw.isFree ? NoneLeftToday : LimitReached, []);
        if (draw.limit > 0 && record.Times + set.draws > draw.limit || Server.Get<Letters>().HasTooManyParcels(account))
            return (LimitReached, []);
        var prizes = Prizes(draw);
        if (draw.isBox && prizes.Count - record.Taken.Count < set.draws)
            return (NothingLeft, []);

        List<ShopDrawPrizeElement> drawn = [];
        var isPaid = Server.Database.TryTransact(() =>
        {
            if (!Server.Get<Purse>().Pay(account, draw.PriceOf(set, record.Times), draw.byTicket ? CoinExpenseType.TicketOnly : CoinExpenseType.Both))
                return false;
            for (var n = 0; n < set.draws; n++)
                drawn.Add(Take(draw, record, prizes));
            record.Times += set.draws;
            record.TimesToday += set.draws;
            Server.Get<Letters>().Deliver(account, drawn.Select(prize => (Server.Tables.itemData.Find(prize.item)!, 1)));
            Server.Accounts.Save(account);
            return true;
        });
        return isPaid ? (PurchaseCode.Ok, drawn) : (draw.byTicket ? TooFewTickets : TooFewCoins, []);
    }

    ShopDrawPrizeElement Take(ShopDrawElement draw, DrawRecord record, List<ShopDrawPrizeElement> prizes)
    {
        if (draw.isBox)
        {
            var left = Enumerable.Range(1, prizes.Count).Except(record.Taken).ToArray();
            var piece = left[Server.Random.Next(left.Length)];
            record.Taken.Add(piece);
            return prizes[piece - 1];
        }
        var luck = Server.Random.Next(prizes.Sum(prize => prize.share));
        return prizes.First(prize => (luck -= prize.share) < 0);
    }

    IEnumerable<ShopDrawElement> OnSale(Account account)
    {
        BeginFirstWeek(account);
        var isBeginner = account.BeganShopping != default && Server.EventTime.Today < account.BeganShopping.AddDays(BeginnerDays);
        return Server.Tables.shopDrawData.values.Where(draw => !draw.isForBeginners || isBeginner);
    }

    // The week of offers for beginners starts when the player first opens the shop, so that nobody misses them.
    void BeginFirstWeek(Account account)
    {
        if (account.BeganShopping != default || !IsOldEnough(account))
            return;
        account.BeganShopping = Server.EventTime.Today;
        Server.Accounts.Save(account);
    }

    bool IsOldEnough(Account account) => Server.Characters.Of(account).Exists(character => character.Level >= FirstLevel);

    DrawRecord RecordOf(Account account, ShopDrawElement draw)
    {
        if (!account.Draws.TryGetValue(draw.id, out var record))
        {
            record = new();
            account.Draws[draw.id] = record;
        }
        if (record.Day < Server.EventTime.Today)
        {
            record.Day = Server.EventTime.Today;
            record.TimesToday = 0;
            // An empty box is refilled on the next day, because nothing could be drawn from it otherwise.
            if (draw.isBox && record.Taken.Count >= Prizes(draw).Count)
                record.Taken.Clear();
        }
        return record;
    }

    // Offers for one or several draws at once. Those with more draws than there are prizes left in the box are omitted.
    IEnumerable<ShopDrawElement.Set> SetsFor(Account account, ShopDrawElement draw)
    {
        var left = draw.isBox ? Prizes(draw).Count - RecordOf(account, draw).Taken.Count : int.MaxValue;
        return draw.sets.Where(set => set.draws > 0 && (set.draws == 1 || set.draws <= left));
    }

    ShopDrawElement? Find(Account account, WebRequest request) =>
        int.TryParse(request["gacha_id"], CultureInfo.InvariantCulture, out var id) ? OnSale(account).FirstOrDefault(draw => draw.id == id) : null;
}
