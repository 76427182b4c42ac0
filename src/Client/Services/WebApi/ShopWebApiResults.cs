using System.Text.Json;

public sealed class ReviewInformationResult : WebAPIResultAbstract
{
    public bool is_under_review { get; set; }
    public string? review_version { get; set; }

    protected override void Parse(JsonElement json)
    {
        is_under_review = json.GetProperty("is_under_review").GetBoolean();
        review_version = json.GetProperty("review_version").GetString();
    }
}

public sealed class CheckGameMaintenanceResult : WebAPIResultAbstract
{
    public bool is_game_maintenance { get; set; }

    protected override void Parse(JsonElement json) => is_game_maintenance = json.GetProperty("is_game_maintenance").GetBoolean();
}

public sealed class CheckOpenBrowserResult : WebAPIResultAbstract
{
    public bool is_open_browser { get; set; }
    public string? open_browser_parameter { get; set; }
    public bool ban { get; set; }
    public string? contact_code { get; set; }

    protected override void Parse(JsonElement json)
    {
        is_open_browser = json.GetProperty("is_open_browser").GetBoolean();
        open_browser_parameter = json.GetProperty("open_browser_parameter").GetString();
        ban = json.GetProperty("ban").GetBoolean();
        contact_code = json.GetProperty("contact_code").GetString();
    }
}

public sealed class DisplayTitleResult : WebAPIResultAbstract
{
    public bool is_display_title { get; set; }

    protected override void Parse(JsonElement json) => is_display_title = json.GetProperty("is_display_title").GetBoolean();
}

public sealed class BrowserLoginParameterResult : WebAPIResultAbstract
{
    public string? browser_login_parameter { get; set; }

    protected override void Parse(JsonElement json) => browser_login_parameter = json.GetProperty("browser_login_parameter").GetString();
}
