namespace LocalServer;

/// <summary>The pages that the game opens with its player signed in. Features bring pages of their own.</summary>
public sealed class PlayerPages : Feature
{
    /// <summary>Players who have not seen the news of this day are shown them on the title. Change it with their text.</summary>
    const string NewsDate = "2026/12/24";

    const int FirstQuest = 1;

    static readonly Words
        News = new(Page("News from the islands", """
            <h2>The great loom moves again</h2>
            <p>By its light the quarters wake up. From level 11 on, Treadle takes you down below the square, where cellar doors have numbers
            and the best things wait longest. From level 17 on, Wicker's basket carries you to Crosswind, where kites duel and so do people.</p>
            <h2>Ships at the Quay</h2>
            <p>Barter holds the string between those who make things and those who want them. You will find him from level 16 on.</p>
            <h2>The fountain runs again</h2>
            <p>Low Loom is open to travellers. Odile stands by the fountain and knows what there is to do.</p>
            <h2>Out of town</h2>
            <p>Dewbell Rise begins right behind the arch. Once you are at home there, you will find the Ember Steps, and at their end the Hollow Kiln.
            Something large sleeps in it.</p>
            """), Page("島々からのお知らせ", """
            <h2>大きな織機がまた動いています</h2>
            <p>その光で、眠っていた街が目を覚ましました。レベル11からは、トレドルが広場の下へ案内します。番号の付いた扉の奥で、良い物ほど長く待っています。
            レベル17からは、ウィッカーの気球でよこ風へ。凧も人も、そこで腕を競います。</p>
            <h2>埠頭に船が着きました</h2>
            <p>作る人と欲しい人の間で糸を持っているのがバーターです。レベル16から会えます。</p>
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

    /// <summary>The day of the latest news; none for newcomers, who have enough to read.</summary>
    public static string? NewsFor(Account account, Server server) =>
        server.Characters.Of(account).Any(character => character.DoneQuests.ContainsKey(FirstQuest)) ? NewsDate : null;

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
