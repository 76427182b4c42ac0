namespace LocalServer;

/// <summary>Web requests of the client for general game data. Those about an account require its token.</summary>
public sealed class GameWebApi : Feature
{
    public GameWebApi(Server server) : base(server)
    {
        OnWeb("torvane/gamemaintenance", _ => WebAnswer.Json(new { is_game_maintenance = false }));
        OnWeb("torvane/reviewinformation", _ => WebAnswer.Json(new { is_under_review = false, review_version = "" }));
        OnWeb("torvane/openbrowser", _ => WebAnswer.Json(new { is_open_browser = false, open_browser_parameter = "", ban = false, contact_code = "" }));
        OnWeb("torvane/displaytitle", _ => WebAnswer.Json(new { is_display_title = true }));
        OnAccountWeb("utility/shop_information_update", (account, _) => WebAnswer.Json(new { update_dt = PlayerPages.NewsFor(account, server) }));
        // Clients cache the shop's offers until this text changes. It contains the date, because some offers return daily.
        OnWeb("version", _ => WebAnswer.Text($"{GameVersion.Text} {server.EventTime.Today:O} {server.Get<ShopGoods>().Revision}"));
        OnWeb("torvane/shopmaintenance", _ => WebAnswer.Json(new { is_shop_maintenance = false }));
    }
}
