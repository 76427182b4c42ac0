using System.Globalization;
using System.Net;

namespace LocalServer;

/// <summary>The pages on which coins and courses are sold. The game shows them with its player signed in.</summary>
public sealed class ShopPages(Server server) : Feature(server)
{
    const string Start = "shop", Coins = "payment/coin", CoursePage = "payment/course";

    // What proves the player goes from one page to the next.
    static readonly string[] Proofs = ["dravono_id", "dravono_token", "platform_code", "distribution_code"];

    /// <summary>None for a page that belongs to somebody else.</summary>
    public WebAnswer? Find(string page, Account account, WebRequest request) => page switch
    {
        Start => Page(request, new("Shop", "ショップ"), Balance(account, request),
            Text(request, "Coins buy looks, furniture, gestures and comfort, and never strength. You also earn them: with quests, deeds and contests.",
                "コインで買えるのは、装いや家具、しぐさ、便利さだけです。強さは買えません。クエストや功績、コンテストでも手に入ります。"),
            Way(request, Coins, new("Buy coins", "コインを買う")), Way(request, CoursePage, new("See the plans", "コースを見る"))),
        Coins => Page(request, new("Coins", "コイン"), Balance(account, request), PlayMoney(request),
            string.Concat(StoreProduct.All.Where(product => !product.IsCourse).Select(product => Offer(request, product)))),
        CoursePage => Page(request, new("Plans", "コース"), Text(request,
                "A plan lasts 30 days. When it ends nothing is lost: what no longer fits stays where it is, only nothing new goes on top.",
                "コースは30日間です。終わっても何も失われません。入りきらない品はそのまま残り、新しい品が入らなくなるだけです。"), PlayMoney(request),
            string.Concat(StoreProduct.All.Where(product => product.IsCourse).Select(product => Course(account, request, product))), Together(account, request)),
        _ => Server.Get<ShopDraws>().Chances(page, request.Language) is { } chances ? Page(request, new("What may come", "出る品"), chances) : null,
    };

    string Course(Account account, WebRequest request, StoreProduct course)
    {
        var about = $"{Head(request, course)}<p>{Perks(PayingCourseInfo.TypeOf(course.Key), request)}</p>";
        if (!Server.Get<Courses>().Holds(account, course.Key))
            return about + Button(request, course);
        var end = Server.EventTime.Of(account.Courses[course.Key]).ToString("yyyy/MM/dd", CultureInfo.InvariantCulture);
        return about + Text(request, $"Yours until {end}.", $"{end}まで利用できます。");
    }

    // The constants say what courses bring, so that no page promises anything else.
    string Perks(int courses, WebRequest request)
    {
        var places = PayingCourseInfo.GetBagFrameAddValue(courses, Server.Tables);
        var weight = PayingCourseInfo.GetBagLimitWeightAddValue(courses, Server.Tables);
        var pile = PayingCourseInfo.GetBagItemStackAddValue(courses, Server.Tables);
        var stored = PayingCourseInfo.GetGarageItemStackAddValue(courses, Server.Tables);
        (int amount, Words words)[] perks =
        [
            (places, new($"{places} more places in your bag", $"バッグの枠が{places}増えます")),
            (weight, new($"Your bag can weigh {weight} more", $"バッグの重量上限が{weight}増えます")),
            (pile, new($"{pile} more in each stack in your bag", $"バッグの最大所持数が{pile}増えます")),
            (stored, new($"{stored} more in each stack in your storage", $"倉庫の最大所持数が{stored}増えます")),
        ];
        return string.Join("<br>", perks.Where(perk => perk.amount > 0).Select(perk => perk.words.In(request.Language)));
    }

    string Together(Account account, WebRequest request)
    {
        var all = StoreProduct.All.Where(product => product.IsCourse).Sum(product => PayingCourseInfo.TypeOf(product.Key));
        var more = PayingCourseInfo.GetBagFrameAddValue(all, Server.Tables)
            - StoreProduct.All.Sum(product => PayingCourseInfo.GetBagFrameAddValue(PayingCourseInfo.TypeOf(product.Key), Server.Tables));
        return $"<h2>{new Words("All three together", "3つすべて").In(request.Language)}</h2>" + Text(request,
            $"{more} more places in your bag<br>Five pages of shortcuts with seven places each<br>A fifth extra over your costume<br>The bank takes no share, and you can carry more gold",
            $"バッグの枠がさらに{more}増えます<br>ショートカットが5ページ、各7枠に<br>衣装に5つ目の小物<br>銀行の手数料なし、持てるゴールドも増えます")
            + (PayingCourseInfo.IsCouseType_All_(Server.Get<Courses>().Of(account)) ? Text(request, "You have all of this.", "すべて利用中です。") : "");
    }

    static string Offer(WebRequest request, StoreProduct product) => Head(request, product) + Button(request, product);

    // Pictures lie with the other downloads, under the names of the products.
    static string Head(WebRequest request, StoreProduct product) => $"""
        <h2>{product.Name.In(request.Language)}</h2><img src="/{ContentFiles.Path}win1/shop/{product.Key}.webp" width="360">
        """;

    // The store's part of the game reads the product before the last colon.
    static string Button(WebRequest request, StoreProduct product) => $"""
        <p><a class="button" href="{PageLinks.Payment}://{product.Id}:1">{new Words($"Buy for {StoreProduct.Amount(product.Price)}", $"{StoreProduct.Amount(product.Price)}で買う").In(request.Language)}</a></p>
        """;

    static string PlayMoney(WebRequest request) => Text(request, "All prices are play money. You have as much of it as you like.",
        "値段はすべて、おもちゃのお金です。好きなだけ使えます。");

    static string Balance(Account account, WebRequest request) => Text(request,
        $"<b>Your coins: {StoreProduct.Amount(account.GivenCoins + account.BoughtCoins)}</b>, {StoreProduct.Amount(account.BoughtCoins)} of them bought.",
        $"<b>コイン：{StoreProduct.Amount(account.GivenCoins + account.BoughtCoins)}枚</b>（うち購入分{StoreProduct.Amount(account.BoughtCoins)}枚）");

    static string Text(WebRequest request, string english, string japanese) => $"<p>{new Words(english, japanese).In(request.Language)}</p>";

    static string Way(WebRequest request, string page, Words name) => $"""
        <form method="post" action="/shop/login/">
        {string.Concat(Proofs.Select(proof => $"""<input type="hidden" name="{proof}" value="{WebUtility.HtmlEncode(request[proof])}">"""))}
        <input type="hidden" name="redirect_page" value="/{page}/"><button>{name.In(request.Language)}</button></form>
        """;

    static WebAnswer Page(WebRequest request, Words title, params string[] parts)
    {
        var name = title.In(request.Language);
        return WebAnswer.Page($"<!DOCTYPE html>\n<html><head><title>{name}</title></head>\n<body><h1>{name}</h1>{string.Concat(parts)}</body></html>");
    }
}
