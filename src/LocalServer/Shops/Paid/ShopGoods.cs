using System.Globalization;
using static ProductSituationCodeType;
using static ServerApiResult;
using Section = ShopProductElement.Section;

namespace LocalServer;

/// <summary>
/// Products that the paid shop sells for coins: costumes, furniture, gestures and conveniences, but nothing that makes a character
/// stronger.
/// </summary>
public sealed class ShopGoods : Feature
{
    const string NotOnSale = "20001", LimitReached = "20002", TooFewCoins = "20003";

    /// <summary>Maximum number of pieces in one purchase.</summary>
    const int Most = 99;

    const string DateAndTime = "yyyy-MM-dd HH:mm:ss";

    public ShopGoods(Server server) : base(server)
    {
        OnAccountWeb("product", (account, request) => List(account, request, OnSale.Where(product => !product.isOfAccount)));
        OnAccountWeb("product/situation", (account, request) => List(account, request, OnSale.Where(product =>
            product.situation != NOT_SITUATION && PaidShopUtil.GetSituationCode(product.situation) == request["situation_code"])));
        OnAccountWeb("product/detail", (account, request) => Find(request) is { } product ? WebAnswer.Json(Show(account, request, product)) : WebAnswer.NotFound);
        OnAccountWeb("product/purchase", (account, request) => WebAnswer.Json(new { product_obtain_code = Sell(account, request) }));
        server.Presence.Arrived += TellOfSeason;
        OnCommand("ConfirｍSale", (session, _) =>
        {
            if (session.Account is { } account)
            {
                account.SeenSeason = Season;
                server.Accounts.Save(account);
            }
            return null;
        });
        On<ShopProductConsumeRequest>((session, request) => session.Send(new ShopProductConsumeResponse { result = UsePass(session.Account!, request.game_product_id) }));
    }

    /// <summary>Hash of all current products, which changes whenever the products change.</summary>
    public string Revision => CommonUtilBase.GetMd5String(string.Join(' ', OnSale.Select(product => $"{product.id}:{product.item}:{product.price}:{product.limit}")));

    /// <summary>
    /// Products that can be bought now. If a product is reduced, its offer at the normal price is omitted, so that nobody buys that by
    /// mistake.
    /// </summary>
    public IEnumerable<ShopProductElement> OnSale
    {
        get
        {
            ShopProductElement[] held = [.. Server.Tables.shopProductData.values.Where(product => Server.EventTime.Holds(product.schedule))];
            return held.Where(product => !Array.Exists(held, other => other.IsCheaper(product)));
        }
    }

    /// <summary>Number of character slots of an account.</summary>
    public static int PlacesOf(Account account) => CharacterDesk.FreePlaces + account.MorePlaces;

    // ID of the current season. Products that end during the day are ignored, because they belong to short sales and not to seasons.
    int Season => OnSale.Where(product => Server.EventTime.EndToday(product.schedule) is null).Max(product => product.schedule);

    void TellOfSeason(Player player)
    {
        if (player.IsBeginning && player.Character.Level >= ShopDraws.FirstLevel && Server.Accounts.Of(player.Character).SeenSeason != Season)
            Server.Presence.Notify(player.Character.No, "notify_newsale");
    }

    string Sell(Account account, WebRequest request)
    {
        if (Find(request) is not { item: > 0 } product || !int.TryParse(request["purchase_number"], CultureInfo.InvariantCulture, out var number) || number is < 1 or > Most)
            return NotOnSale;
        if (HasPass(account, product))
            return PurchaseCode.Ok;
        if (number > LeftFor(account, product) || Server.Get<Letters>().HasTooManyParcels(account))
            return LimitReached;
        return Server.Database.TryTransact(() =>
        {
            if (!Server.Get<Purse>().Pay(account, product.price * number, product.coins))
                return false;
            account.Purchases[product.id] = account.Purchases.GetValueOrDefault(product.id) + number;
            if (product.isOfAccount)
                account.Passes[product.id] = account.Passes.GetValueOrDefault(product.id) + number;
            else
                Server.Get<Letters>().Deliver(account, product.things.Select(thing => (Server.Tables.itemData.Find(thing.item)!, thing.count * number)));
            Server.Accounts.Save(account);
            return true;
        }) ? PurchaseCode.Ok : TooFewCoins;
    }

    int LeftFor(Account account, ShopProductElement product)
    {
        if (product.isOfAccount)
            return MostPlaces - PlacesOf(account);
        return product.limit > 0 ? product.limit - BoughtOf(account, product) : Most;
    }

    int BoughtOf(Account account, ShopProductElement product)
    {
        var today = Server.EventTime.Today;
        var month = new DateOnly(today.Year, today.Month, 1);
        if (account.ShopMonth < month)
        {
            account.ShopMonth = month;
            account.Purchases.Clear();
        }
        return account.Purchases.GetValueOrDefault(product.id);
    }

    // If the connection was lost between paying for a product and using it, the next attempt is free.
    static bool HasPass(Account account, ShopProductElement product) => account.Passes.GetValueOrDefault(product.id) > 0;

    int MostPlaces => Server.Tables.constData.characterFrameMaxCount;

    // Uses a product that was paid for earlier. The only product of this kind is an additional character slot.
    ServerApiResult UsePass(Account account, int product)
    {
        if (account.Passes.GetValueOrDefault(product) < 1)
            return GAMEAPIRESULT_NO_SUCH_ITEMSTACK;
        if (PlacesOf(account) >= MostPlaces)
            return GAMEAPIRESULT_INVAILD_STATE;
        account.Passes[product]--;
        account.MorePlaces++;
        Server.Accounts.Save(account);
        return GAMEAPIRESULT_OK;
    }

    ShopProductElement? Find(WebRequest request) => int.TryParse(request["product_id"], CultureInfo.InvariantCulture, out var id)
        ? OnSale.FirstOrDefault(product => product.id == id) : null;

    WebAnswer List(Account account, WebRequest request, IEnumerable<ShopProductElement> products) =>
        WebAnswer.Json(products.Select(product => Show(account, request, product)));

    // Clients show the item's own name for most products. Only products that contain no item or several items need a name of their own.
    object Show(Account account, WebRequest request, ShopProductElement product)
    {
        var (name, about) = HeadingOf(product.section);
        var isCourse = product.section == Section.Courses;
        var end = Server.EventTime.EndToday(product.schedule);
        return new
        {
            product_id = product.id, game_product_id = product.id, game_id = product.item, price = HasPass(account, product) ? 0 : product.price, product.stack, pickup_flg = product.pickup,
            product_name = (isCourse ? name : Server.Names.Of("ShopProducts", product.id, 1, product.name)).In(request.Language),
            product_type = isCourse ? PaidShopUtil.MONTHLY_COURSE_TYPE_CODE : product.isPack ? PaidShopUtil.PACK_ITEM_TYPE_CODE : "item",
            // For subscriptions, this field contains the address of the web page and three flags: whether the page asks for the player's
            // age, changes the coins, and changes the subscriptions.
            explain1 = isCourse ? $"{PaidShopUtil.URI_COURSE_PAGE}(br)false(br)true(br)true" : product.isPack ? Contents(product, request.Language) : "",
            category = "", sub_category = name.In(request.Language), sub_category_explain = about.In(request.Language), sub_category_view_num = (int)product.section + 1,
            purchase_end_date = end is { } today ? DateOnly.FromDateTime(today) : Server.EventTime.LastDayOf(product.schedule),
            sale_limit_date = end?.AddHours(HoursAhead(request.Language)).ToString(DateAndTime, CultureInfo.InvariantCulture) ?? "",
            purchase_limit = (int)product.limit, purchase_number = BoughtOf(account, product), coin_expense_type_id = (int)product.coins,
            pack_game_ids = product.isPack ? product.things.Select(thing => thing.item) : [],
            icon_img_url = isCourse ? "courses.webp" : "", ribbon_img_url = product.ribbon ? "ribbon.webp" : "",
        };
    }

    string Contents(ShopProductElement product, string language) => string.Join("(br)", product.things.Select(thing => $"{Server.Names.Of(thing.item, language)} x {thing.count}"));

    // Returns the hours to add to the end time of a sale. Clients treat this time as Japanese time, and convert it according to the
    // language of their machine, which is the last one in the list.
    static int HoursAhead(string languages)
    {
        var own = languages[(languages.LastIndexOf(',') + 1)..].TrimStart();
        return own.StartsWith("ja", StringComparison.Ordinal) ? 0 : own.StartsWith("zh", StringComparison.Ordinal) ? 1 : 9;
    }

    static (Words name, Words about) HeadingOf(Section section) => section switch
    {
        Section.Looks => (Texts.ShopLooks, Texts.ShopLooksAbout),
        Section.Extras => (Texts.ShopExtras, Texts.ShopExtrasAbout),
        Section.Homes => (Texts.ShopHomes, Texts.ShopHomesAbout),
        Section.Gestures => (Texts.ShopGestures, Texts.ShopGesturesAbout),
        Section.Comfort => (Texts.ShopComfort, Texts.ShopComfortAbout),
        _ => (Texts.ShopPlans, Texts.ShopPlansAbout),
    };
}
