using System.Globalization;
using System.Text.Json;

/// <summary>Reads values from the shop's responses. If a value is missing or has a wrong type, a default value is returned.</summary>
static class ShopJson
{
    public static int Int(this JsonElement json, string name, int usual = 0) =>
        json.TryGetProperty(name, out var value) && value.ValueKind == JsonValueKind.Number ? (int)value.GetDouble() : usual;

    public static bool Flag(this JsonElement json, string name) => json.TryGetProperty(name, out var value) && value.ValueKind == JsonValueKind.True;

    /// <summary>Reads a text that players do not see, such as an address, a code or a date.</summary>
    public static string Raw(this JsonElement json, string name) =>
        json.TryGetProperty(name, out var value) && value.ValueKind == JsonValueKind.String ? value.GetString()! : "";

    /// <summary>Reads a text that players see.</summary>
    public static string Text(this JsonElement json, string name) => CommonApiBase.GetWebAPIResponseText(json.Raw(name));

    /// <summary>Reads the ID of an item. Some responses contain it as a text.</summary>
    public static int GameId(this JsonElement json) =>
        int.TryParse(json.Raw("game_id"), NumberStyles.Integer, CultureInfo.InvariantCulture, out var id) ? id : json.Int("game_id");

    /// <summary>Reads the name of a product. If the response contains none, the name of the item is returned.</summary>
    public static string ProductName(this JsonElement json, int itemNo) =>
        json.Text("product_name") is { Length: > 0 } name ? name : GlobalResources.instance.itemData.Find(itemNo)?.fullName ?? "";

    /// <summary>Reads the last day of an offer. The offer ends with the last minute of that day.</summary>
    public static DateTime? EndDate(this JsonElement json) =>
        DateTime.TryParse(json.Raw("purchase_end_date"), CultureInfo.InvariantCulture, out var date) ? date.AddHours(23).AddMinutes(59) : null;

    public static DateTime? SaleLimit(this JsonElement json, string layout = "yyyy-MM-dd HH:mm:ss") =>
        DateTime.TryParseExact(json.Raw("sale_limit_date"), layout, CultureInfo.InvariantCulture, DateTimeStyles.None, out var date)
            ? PaidShopUtil.GetDispTime(date)
            : null;

    public static T[] Array<T>(this JsonElement json, string name, Func<JsonElement, T> read) =>
        json.TryGetProperty(name, out var value) && value.ValueKind == JsonValueKind.Array ? [.. value.EnumerateArray().Select(read)] : [];

    /// <summary>Reads the sets of draws that a prize draw offers, the largest set first.</summary>
    public static GachaSet[] Sets(this JsonElement json) => [.. json.Array("gacha_set", GachaSet.Read).OrderByDescending(set => set.stack)];
}
