namespace LocalServer;

/// <summary>What the client asks the web about the game. What belongs to an account needs its token.</summary>
public sealed class GameWebApi : Feature
{
    public GameWebApi(Server server) : base(server)
    {
        OnWeb("torvane/gamemaintenance", _ => WebAnswer.Json(new { is_game_maintenance = false }));
        OnWeb("torvane/reviewinformation", _ => WebAnswer.Json(new { is_under_review = false, review_version = "" }));
        OnWeb("torvane/openbrowser", _ => WebAnswer.Json(new { is_open_browser = false, open_browser_parameter = "", ban = false, contact_code = "" }));
        OnWeb("torvane/displaytitle", _ => WebAnswer.Json(new { is_display_title = true }));
        OnAccountWeb("utility/shop_information_update", (account, _) => WebAnswer.Json(new { update_dt = PlayerPages.NewsFor(account, server) }));
        // Clients keep what is on sale until this changes. Some of it can be had anew each day.
        OnWeb("version", _ => WebAnswer.Text($"{GameVersion.Text} {server.EventTime.Today:O} {server.Get<ShopGoods>().Revision}"));
        OnWeb("torvane/shopmaintenance", _ => WebAnswer.Json(new { is_shop_maintenance = false }));
    }
}
