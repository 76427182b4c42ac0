namespace LocalServer;

/// <summary>The pages that the game opens with its player signed in. A world of one's own has news, but nothing for sale.</summary>
public sealed class PlayerPages : Feature
{
    static readonly WebAnswer
        News = Page("News from the islands", """
            <h2>The fountain runs again</h2>
            <p>Low Loom is open to travellers. Odile stands by the fountain and knows what there is to do.</p>
            <h2>Out of town</h2>
            <p>Dewbell Rise begins right behind the gate. Whoever is at home there finds the Ember Steps, and at their end the Hollow Kiln. Something large sleeps in it.</p>
            """),
        Closed = Page("Nothing here", """
            <p>This world runs on your own computer. Nothing is sold in it, and there is nobody to write to. All that you need can be found on the islands.</p>
            """);

    public PlayerPages(Server server) : base(server)
    {
        OnAccountWeb("shop/login", (_, request) => PageOf(request));
        OnAccountWeb("shop/login_wv", (_, request) => PageOf(request));
    }

    static WebAnswer PageOf(WebRequest request) => request["redirect_page"].Trim('/') switch
    {
        "shop_information" => News,
        "shop_contact" => HelpPages.Contents(request.Language),
        var page when page.StartsWith(HelpPages.Folder, StringComparison.Ordinal) => HelpPages.Find(page, request.Language),
        _ => Closed,
    };

    static WebAnswer Page(string title, string text) => WebAnswer.Page($"""
        <!DOCTYPE html>
        <html><head><title>{title}</title></head>
        <body><h1>{title}</h1>{text}</body></html>
        """);
}
