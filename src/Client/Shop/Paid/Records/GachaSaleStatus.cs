using System.Text.Json;

/// <summary>Current state of a prize draw for the player.</summary>
public sealed class GachaSaleStatus
{
    public int gacha_id;
    public bool is_purchase_available;
    public DateTime? purchase_end_date;
    public GachaSet[] gacha_set = [];

    /// <summary>IDs of the prizes that the player has already won from a prize box.</summary>
    public int[]? acquired_gacha_prize;

    /// <summary>IDs of all prizes in a prize box, and how often each of them is in the box.</summary>
    public int[]? gacha_prize, gacha_prize_stock;
    public int free_remaining;
    public int total_revolving, user_revolving, user_sales_period_revolving, user_daily_revolving;

    public void SetData(JsonElement json)
    {
        gacha_id = json.Int("gacha_id");
        is_purchase_available = json.Flag("is_purchase_available");
        purchase_end_date = json.EndDate();
        gacha_set = json.Sets();
        if (json.Array("acquired_gacha_prize", prize => prize.Int("prize_id")) is { Length: > 0 } acquired)
            acquired_gacha_prize = acquired;
        if (json.Array("gacha_prize_stock", prize => (no: prize.Int("prize_id"), stock: prize.Int("stock"))) is { Length: > 0 } stocks)
        {
            gacha_prize = Array.ConvertAll(stocks, prize => prize.no);
            gacha_prize_stock = Array.ConvertAll(stocks, prize => prize.stock);
        }
        free_remaining = json.Int("free_remaining");
        total_revolving = json.Int("total_revolving");
        user_revolving = json.Int("user_revolving");
        user_sales_period_revolving = json.Int("user_sales_period_revolving");
        user_daily_revolving = json.Int("user_daily_revolving");
    }
}
