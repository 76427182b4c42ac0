using System.Text.Json;

/// <summary>A possible prize of a prize draw.</summary>
public sealed class GachaPrize
{
    public const int RarityN = 0, RarityR = 1, RaritySR = 2;

    public int product_id;
    public string? product_name;
    public int game_id;
    public string explain1 = "";
    public int prize_id;

    /// <summary>How often this prize can still be won, if the prize draw has a fixed number of each prize.</summary>
    public int stack = 1;
    public int product_type_id = 1;
    public int rare;

    public static GachaPrize Read(JsonElement json)
    {
        var prize = new GachaPrize();
        prize.SetData(json);
        return prize;
    }

    public void SetData(JsonElement json)
    {
        product_id = json.Int("product_id");
        game_id = json.GameId();
        product_name = json.ProductName(game_id);
        explain1 = json.Text("explain1");
        prize_id = json.Int("prize_id");
        product_type_id = json.Int("product_type_id", usual: 1);
        rare = json.Int("rare");
    }

    public void SetData(GameGachaListLineupResponse.LineupData prize)
    {
        game_id = prize.item_no;
        product_id = prize.item_no;
        rare = prize.rare;
        product_name = GlobalResources.instance.itemData.Find(prize.item_no)?.fullName;
    }
}
