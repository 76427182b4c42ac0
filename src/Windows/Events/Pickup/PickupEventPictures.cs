using System.Collections;
using System.Globalization;
using static StringTable;
using static StringTable.TableData;

/// <summary>Titles, dates and banners of events, for all windows that show them.</summary>
static class PickupEventPictures
{
    const float Timeout = 30;
    const int Tries = 6;

    public static string TitleOf(PickupEventElement row) => row.title.Length > 0 ? row.title : GetStringTable(PickupEventUI4);

    public static string TermOf(PickupEventElement row) =>
        row.startDate is null && row.endDate is null ? "" : GetStringTable(SoloRankingPeriodNotify, row.startDate, row.endDate);

    public static string DateOf(DateTime? date) => date?.ToString("yyyy/MM/dd HH:mm", CultureInfo.InvariantCulture) ?? "";

    /// <summary>Address of a banner. Unless the table gives a full address, banners lie with the game's other downloads.</summary>
    public static string AddressOf(PickupEventElement row) =>
        Uri.TryCreate(row.bannerImageURL, UriKind.Absolute, out _) ? row.bannerImageURL : GameConstants.WebResURL + row.bannerImageURL;

    /// <summary>Downloads a banner. Calls back only if that succeeds.</summary>
    public static IEnumerator Load(string url, Action<Engine.Sprite> onLoad)
    {
        Texture? texture = null;
        yield return WWWUtil.LoadWWW((string? error, Texture? picture) => texture = string.IsNullOrEmpty(error) ? picture : null, url, null, null, Timeout, Tries);
        if (UIUtil.GenerateSprite(texture) is { } banner)
            onLoad(banner);
    }
}
