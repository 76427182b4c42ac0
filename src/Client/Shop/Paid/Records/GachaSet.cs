using System.Text.Json;

/// <summary>A set of draws that can be made at once, with its price.</summary>
public sealed class GachaSet
{
    public int set_id;

    /// <summary>Price in coins, or in tickets if the prize draw is paid with tickets.</summary>
    public int price;
    public int price_gacha_point;

    /// <summary>Number of draws in the set.</summary>
    public int stack;
    public bool is_purchase_available, is_coin_available, is_ticket_available;
    public int coin_expense_type_id;

    public CoinExpenseType coin_expense_type => is_ticket_available ? CoinExpenseType.TicketOnly : (CoinExpenseType)coin_expense_type_id;
    public bool canFreeCoin => price >= 1 && coin_expense_type is (CoinExpenseType.Both or CoinExpenseType.FreeOnly);

    public static GachaSet Read(JsonElement json)
    {
        var set = new GachaSet();
        set.SetData(json);
        return set;
    }

    public void SetData(JsonElement json)
    {
        set_id = json.Int("set_id");
        price = json.Int("price");
        price_gacha_point = json.Int("price_gacha_point");
        stack = json.Int("stack");
        is_purchase_available = json.Flag("is_purchase_available");
        is_coin_available = json.Flag("is_coin_available");
        is_ticket_available = json.Flag("is_ticket_available");
        coin_expense_type_id = json.Int("coin_expense_type_id");
    }
}
