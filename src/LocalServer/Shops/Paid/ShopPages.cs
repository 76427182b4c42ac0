using System.Globalization;
using System.Net;
using SystemExtension.GameNumber;

namespace LocalServer;

/// <summary>Web pages that sell coins and subscriptions. The game opens them with its player signed in.</summary>
public sealed class ShopPages(Server server) : Feature(server)
{
    const string Start = "shop", Coins = "payment/coin", CoursePage = "payment/course";

    // Web parameters that prove the player's identity. Every link passes them on to the next page.
    static readonly string[] Proofs = ["dravono_id", "dravono_token", "platform_code", "distribution_code"];

    /// <summary>Finds a page of the shop; null if the address belongs to another feature.</summary>
    public WebAnswer? Find(string page, Account account, WebRequest request) => page switch
    {
        Start => Page(request, Texts.Shop, Balance(account, request), Text(request, Texts.ShopAbout),
            Way(request, Coins, Texts.ShopBuyCoins), Way(request, CoursePage, Texts.ShopSeePlans)),
        Coins => Page(request, Texts.ShopCoins, Balance(account, request), Text(request, Texts.ShopPlayMoney),
            string.Concat(Products(isCourse: false).Select(product => Row(request, product, Button(request, product))))),
        CoursePage => Page(request, Texts.ShopPlans, Text(request, Texts.ShopPlansLast), Text(request, Texts.ShopPlayMoney),
            string.Concat(Products(isCourse: true).Select(product => Course(account, request, product))), Together(account, request)),
        _ => Server.Get<ShopDraws>().Chances(page, request.Language) is { } chances ? Page(request, Texts.ShopChances, chances) : null,
    };

    IEnumerable<ShopStoreElement> Products(bool isCourse) => Server.Tables.shopStoreData.values.Where(product => product.isCourse == isCourse);

    string Course(Account account, WebRequest request, ShopStoreElement course)
    {
        var perks = $"<p>{Perks(PayingCourseInfo.TypeOf(course.key), request)}</p>";
        if (!Server.Get<Courses>().Holds(account, course.key))
            return Row(request, course, Button(request, course), perks);
        var end = Server.EventTime.Of(account.Courses[course.key]).ToString("yyyy/MM/dd", CultureInfo.InvariantCulture);
        return Row(request, course, Text(request, Texts.ShopPlanEnds(end)), perks);
    }

    // Generates the list of benefits from the game's constants, so that the pages never promise anything else.
    string Perks(int courses, WebRequest request)
    {
        (int amount, Func<object, Words> words)[] perks =
        [
            (PayingCourseInfo.GetBagFrameAddValue(courses, Server.Tables), Texts.ShopPlanPlaces),
            (PayingCourseInfo.GetBagLimitWeightAddValue(courses, Server.Tables), Texts.ShopPlanWeight),
            (PayingCourseInfo.GetBagItemStackAddValue(courses, Server.Tables), Texts.ShopPlanStack),
            (PayingCourseInfo.GetGarageItemStackAddValue(courses, Server.Tables), Texts.ShopPlanStored),
        ];
        return string.Join("<br>", perks.Where(perk => perk.amount > 0).Select(perk => perk.words(perk.amount).In(request.Language)));
    }

    string Together(Account account, WebRequest request)
    {
        var courses = Products(isCourse: true).Select(product => PayingCourseInfo.TypeOf(product.key)).ToArray();
        var more = PayingCourseInfo.GetBagFrameAddValue(courses.Sum(), Server.Tables) - courses.Sum(course => PayingCourseInfo.GetBagFrameAddValue(course, Server.Tables));
        return $"<h2>{Texts.ShopAllPlans.In(request.Language)}</h2>" + Text(request, Texts.ShopAllPlansBring(more))
            + (PayingCourseInfo.IsCouseType_All_(Server.Get<Courses>().Of(account)) ? Text(request, Texts.ShopHasAllPlans) : "");
    }

    // The pictures are in the folder with the other downloads, and are named after the products.
    string Row(WebRequest request, ShopStoreElement product, string way, string about = "") => $"""
        <div class="row"><div><img src="/{ContentFiles.Path}win1/shop/{product.key}.webp" width="360"></div>
        <div><h2>{NameOf(product).In(request.Language)}</h2>{about}</div><div>{way}</div></div>
        """;

    /// <summary>Name of a store product, in the player's languages.</summary>
    public Words NameOf(ShopStoreElement product) => Server.Names.Of("ShopStore", product.id, 1, product.name);

    // The client reads the product ID from the part of the link before the last colon.
    static string Button(WebRequest request, ShopStoreElement product) => $"""
        <p><a class="button" href="{PageLinks.Payment}://{product.productId}:1">{Texts.ShopBuyFor(product.price.DigitText()).In(request.Language)}</a></p>
        """;

    static string Balance(Account account, WebRequest request) =>
        Text(request, Texts.ShopBalance((account.GivenCoins + account.BoughtCoins).DigitText(), account.BoughtCoins.DigitText()));

    static string Text(WebRequest request, Words text) => $"<p>{text.In(request.Language)}</p>";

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
