namespace LocalServer;

/// <summary>Web pages that the game opens for a signed-in player. Features add pages of their own.</summary>
public sealed class PlayerPages : Feature
{
    /// <summary>
    /// Date of the latest news. Players who have not seen this news yet are shown it on the title screen. The date has to be changed
    /// together with the text.
    /// </summary>
    const string NewsDate = "2026/12/24";

    const int FirstQuest = 1;

    static readonly Words
        News = Page(Texts.News, Story(Texts.NewsLoomTitle, Texts.NewsLoom) + Story(Texts.NewsShipsTitle, Texts.NewsShips)
            + Story(Texts.NewsFountainTitle, Texts.NewsFountain) + Story(Texts.NewsOutsideTitle, Texts.NewsOutside)),
        Closed = Page(Texts.NoPageTitle, Paragraph(Texts.NoPage));

    public PlayerPages(Server server) : base(server)
    {
        OnAccountWeb("shop/login", PageOf);
        OnAccountWeb("shop/login_wv", PageOf);
    }

    /// <summary>Date of the latest news for a player; null for new players, so that they are not shown even more text.</summary>
    public static string? NewsFor(Account account, Server server) =>
        server.Characters.Of(account).Any(character => character.DoneQuests.ContainsKey(FirstQuest)) ? NewsDate : null;

    WebAnswer PageOf(Account account, WebRequest request) => request["redirect_page"].Trim('/') switch
    {
        "shop_information" => WebAnswer.Page(News.In(request.Language)),
        "shop_contact" => HelpPages.Contents(request.Language, Server.Tables.helpBookData),
        var page when page.StartsWith(HelpPages.Folder, StringComparison.Ordinal) => HelpPages.Find(page, request.Language),
        var page => SeasonPages.Find(page, request.Language) ?? Server.Get<ShopPages>().Find(page, account, request) ?? WebAnswer.Page(Closed.In(request.Language)),
    };

    static Words Page(Words title, Words text) =>
        (Words)"<!DOCTYPE html>\n<html><head><title>" + title + "</title></head>\n<body><h1>" + title + "</h1>" + text + "</body></html>\n";

    static Words Story(Words title, Words text) => (Words)"<h2>" + title + "</h2>" + Paragraph(text);

    static Words Paragraph(Words text) => (Words)"<p>" + text + "</p>";
}
