/*
 * Holds the list entry of a prize draw, which SetData fills from one JSON object of a response.
 */
using System.Text.Json;

/// <summary>Short version of a prize draw's data, for lists.</summary>
public sealed class GachaInfo
{
    public int gacha_id;
    public string name = "", category = "";
    public bool new_flag, campaign_flag, recommend_flag, popular_flag;
    public int gacha_icon_id1;
    public string explain1 = "";
    public int gacha_ticket, coin;
    public GachaSet[] gacha_set = [];

    /// <summary>Number of free draws that the player can still make.</summary>
    public int free_remaining;
    public byte category_no;

    /// <summary>
    /// Assigns every field, so an instance can be filled again without keeping old values.
    /// </summary>
    public void SetData(JsonElement json)
    {
        gacha_id = json.Int("gacha_id");
        name = json.Text("name");
        category = json.Text("category");
        // The four flags end in "flg" in the JSON but in "flag" here.
        new_flag = json.Flag("new_flg");
        campaign_flag = json.Flag("campaign_flg");
        recommend_flag = json.Flag("recommend_flg");
        popular_flag = json.Flag("popular_flg");
        gacha_icon_id1 = json.Int("gacha_icon_id1");
        explain1 = json.Text("explain1");
        gacha_ticket = json.Int("gacha_ticket");
        coin = json.Int("coin");
        gacha_set = json.Sets();
        free_remaining = json.Int("free_remaining");
        // Not read from the JSON; a caller that needs another value must set it after this call.
        category_no = 0;
    }
}
