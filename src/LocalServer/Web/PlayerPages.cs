namespace LocalServer;

/// <summary>The pages that the game opens with its player signed in. Features bring pages of their own.</summary>
public sealed class PlayerPages : Feature
{
    static readonly Words
        News = new(Page("News from the islands", """
            <h2>The fountain runs again</h2>
            <p>Low Loom is open to travellers. Odile stands by the fountain and knows what there is to do.</p>
            <h2>Out of town</h2>
            <p>Dewbell Rise begins right behind the arch. Whoever is at home there finds the Ember Steps, and at their end the Hollow Kiln.
            Something large sleeps in it.</p>
            """), Page("島々からのお知らせ", """
            <h2>噴水がまた流れています</h2>
            <p>低織りは旅人を歓迎します。何をすればいいかは、噴水のそばのオディールが知っています。</p>
            <h2>町の外へ</h2>
            <p>アーチのすぐ先が露鈴の丘です。慣れてきたら残り火の石段へ。その先のうつろ窯では、何か大きなものが眠っています。</p>
            """)),
        Closed = new(Page("Nothing here", """
            <p>This world runs on your own computer, and there is nobody to write to. All that you need can be found on the islands.</p>
            """), Page("ここには何もありません", """
            <p>この世界は、あなたのコンピューターの中で動いています。お問い合わせ先はありません。必要なものは、すべて島で見つかります。</p>
            """));

    public PlayerPages(Server server) : base(server)
    {
        OnAccountWeb("shop/login", PageOf);
        OnAccountWeb("shop/login_wv", PageOf);
    }

    WebAnswer PageOf(Account account, WebRequest request) => request["redirect_page"].Trim('/') switch
    {
        "shop_information" => WebAnswer.Page(News.In(request.Language)),
        "shop_contact" => HelpPages.Contents(request.Language, Server.Tables.helpBookData),
        var page when page.StartsWith(HelpPages.Folder, StringComparison.Ordinal) => HelpPages.Find(page, request.Language),
        var page => SeasonPages.Find(page, request.Language) ?? Server.Get<ShopPages>().Find(page, account, request) ?? WebAnswer.Page(Closed.In(request.Language)),
    };

    static string Page(string title, string text) => $"""
        <!DOCTYPE html>
        <html><head><title>{title}</title></head>
        <body><h1>{title}</h1>{text}</body></html>
        """;
}
