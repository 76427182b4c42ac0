using System.Collections;
using System.Globalization;
using System.Text.Json;

public partial class CommonUtil
{
    /// <summary>Uploads a picture of the player's own character. Calls back with null on success, otherwise with an error text.</summary>
    public static IEnumerator ShopImageUpload(Action<string?> dst, int charaNo, byte[] imageBytes, string imageName) =>
        Upload(dst, "/ImageUpload/post/", worldTag => Field("character_no", charaNo) + Picture(imageName, imageBytes) + Field("world_tag", worldTag));

    /// <summary>Uploads a picture of a guild. Calls back with null on success, otherwise with an error text.</summary>
    public static IEnumerator GuildImageUpload(Action<string?> dst, int charaNo, int guildNo, byte[] imageBytes, string imageName) =>
        Upload(dst, "/ImageUpload/post_at_guild/", worldTag =>
            Field("character_no", charaNo) + Field("guild_no", guildNo) + Field("world_tag", worldTag) + Picture(imageName, imageBytes));

    /// <summary>Requests the item that belongs to a product of the store.</summary>
    public static IEnumerator GetItemElementByGameProductId(Action<ItemElement?> obj, int product_id)
    {
        var itemNo = 0;
        yield return WWWUtil.WebAPIRequestTask(
            (text, error, _) => HttpUtil.ReadJson(error is null ? text : null, json =>
            {
                var id = json.GetProperty("game_id");
                if (id.ValueKind != JsonValueKind.String)
                    itemNo = (int)id.GetDouble();
                else if (int.TryParse(id.GetString(), NumberStyles.Integer, CultureInfo.InvariantCulture, out var no))
                    itemNo = no;
            }),
            GameConstants.WebAPIHttpHost, "/product/detail/", WWWUtil.GetWebAPIRequestParamBase() + Field("product_id", product_id));
        obj(GlobalResources.instance.itemData.Find(itemNo));
    }

    static string Picture(string name, byte[] bytes) => Field("image_name", name) + Field("attachment", Convert.ToBase64String(bytes));

    static IEnumerator Upload(Action<string?> dst, string path, Func<string, string> fields)
    {
        var worldTag = "";
        yield return CommonApi.GetWorldTagStringStart(tag => worldTag = tag);

        // Services return different texts on success, so only an explicit "false" counts as a failure.
        var isStored = false;
        yield return WWWUtil.WebAPIRequestTask(
            (text, error, _) =>
            {
                isStored = error is null && text is not null;
                HttpUtil.ReadJson(error is null ? text : null,
                    json => isStored = !(json.TryGetProperty("result", out var result)
                        && result.ValueKind == JsonValueKind.False));
            },
            GameConstants.WebAPIHttpHost, path, WWWUtil.GetWebAPIRequestParamBase() + fields(worldTag), timeoutTime: 5);
        dst(isStored ? null : "Err");
    }
}
