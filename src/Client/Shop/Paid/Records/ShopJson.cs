using System.Globalization;
using System.Text.Json;

/// <summary>How the shop's answers are read. What is missing, or of another kind, is as the caller says.</summary>
static class ShopJson
{
    public static int Int(this JsonElement json, string name, int usual = 0) =>
        json.TryGetProperty(name, out var value) && value.ValueKind == JsonValueKind.Number ? (int)value.GetDouble() : usual;

    public static bool Flag(this JsonElement json, string name) => json.TryGetProperty(name, out var value) && value.ValueKind == JsonValueKind.True;

    /// <summary>A text as it came: an address, a code or a date.</summary>
    public static string Raw(this JsonElement json, string name) =>
        json.TryGetProperty(name, out var value) && value.ValueKind == JsonValueKind.String ? value.GetString()! : "";

    /// <summary>A text that players read.</summary>
    public static string Text(this JsonElement json, string name) => CommonApiBase.GetWebAPIResponseText(json.Raw(name));

    /// <summary>The number of an item, which some answers write as a text.</summary>
    public static int GameId(this JsonElement json) =>
        int.TryParse(json.Raw("game_id"), NumberStyles.Integer, CultureInfo.InvariantCulture, out var id) ? id : json.Int("game_id");

    /// <summary>What the shop calls something. Mere things have no other name than in the game.</summary>
    public static string ProductName(this JsonElement json, int itemNo) =>
        json.Text("product_name") is { Length: > 0 } name ? name : GlobalResources.instance.itemData.Find(itemNo)?.fullName ?? "";

    /// <summary>Whatever has an end can be had until the last minute of that day.</summary>
    public static DateTime? EndDate(this JsonElement json) =>
        DateTime.TryParse(json.Raw("purchase_end_date"), CultureInfo.InvariantCulture, out var date) ? date.AddHours(23).AddMinutes(59) : null;

    public static DateTime? SaleLimit(this JsonElement json, string layout = "yyyy-MM-dd HH:mm:ss") =>
        DateTime.TryParseExact(json.Raw("sale_limit_date"), layout, CultureInfo.InvariantCulture, DateTimeStyles.None, out var date)
            ? PaidShopUtil.GetDispTime(date)
            : null;

    public static T[] Array<T>(this JsonElement json, string name, Func<JsonElement, T> read) =>
        json.TryGetProperty(name, out var value) && value.ValueKind == JsonValueKind.Array ? [.. value.EnumerateArray().Select(read)] : [];

    /// <summary>The ways to pay a draw, the largest first.</summary>
    public static GachaSet[] Sets(this JsonElement json) => [.. json.Array("gacha_set", GachaSet.Read).OrderByDescending(set => set.stack)];
}
