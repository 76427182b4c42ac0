using System.Collections;
using System.Globalization;
using static StringTable;
using static StringTable.TableData;

/// <summary>How an event is called and shown, wherever it is.</summary>
static class PickupEventPictures
{
    const float Timeout = 30;
    const int Tries = 6;

    public static string TitleOf(PickupEventElement row) => row.title.Length > 0 ? row.title : GetStringTable(PickupEventUI4);

    public static string TermOf(PickupEventElement row) =>
        row.startDate is null && row.endDate is null ? "" : GetStringTable(SoloRankingPeriodNotify, row.startDate, row.endDate);

    public static string DateOf(DateTime? date) => date?.ToString("yyyy/MM/dd HH:mm", CultureInfo.InvariantCulture) ?? "";

    /// <summary>Where a banner lies: with the other downloads, unless the row names another place.</summary>
    public static string AddressOf(PickupEventElement row) =>
        Uri.TryCreate(row.bannerImageURL, UriKind.Absolute, out _) ? row.bannerImageURL : GameConstants.WebResURL + row.bannerImageURL;

    /// <summary>Fetches a banner. Calls back only when it came.</summary>
    public static IEnumerator Load(string url, Action<Engine.Sprite> onLoad)
    {
        Texture? texture = null;
        yield return WWWUtil.LoadWWW((string? error, Texture? picture) => texture = string.IsNullOrEmpty(error) ? picture : null, url, null, null, Timeout, Tries);
        if (UIUtil.GenerateSprite(texture) is { } banner)
            onLoad(banner);
    }
}
