namespace LocalServer;

/// <summary>Web pages that the event calendar links to.</summary>
static class SeasonPages
{
    const string Folder = "events/";

    static readonly Dictionary<string, (Words Title, Words Text)> Seasons = new()
    {
        ["kite-wind"] = (Texts.KiteWind, Texts.KiteWindAbout),
        ["long-light"] = (Texts.LongLight, Texts.LongLightAbout),
        ["lantern-tide"] = (Texts.LanternTide, Texts.LanternTideAbout),
        ["first-frost"] = (Texts.FirstFrost, Texts.FirstFrostAbout),
    };

    /// <summary>Finds a page linked from the event calendar; null if the address belongs to another feature.</summary>
    public static WebAnswer? Find(string page, string language)
    {
        if (!page.StartsWith(Folder, StringComparison.Ordinal) || !Seasons.TryGetValue(page[Folder.Length..], out var season))
            return null;
        var title = season.Title.In(language);
        return WebAnswer.Page($"<!DOCTYPE html>\n<title>{title}</title>\n<h1>{title}</h1>\n<p>{season.Text.In(language)}</p>\n<p>{Texts.SeasonGoods.In(language)}</p>");
    }
}
