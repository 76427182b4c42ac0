using System.Text.Json;

/// <summary>A product that the paid shop sells for coins.</summary>
public sealed class ProductData
{
    // Added to the sort index of sold-out products, so that they come after all others.
    const int SoldOut = 10000;

    public int sortIndex;
    public int product_id;
    public string name = "";
    public int game_product_id;

    /// <summary>ID of the item that the product contains.</summary>
    public int game_id;

    /// <summary>IDs of all items in a pack; empty if the product is a single item.</summary>
    public int[] pack_game_ids = [];
    public string category = "", sub_category = "", sub_category_img_url = "", sub_category_explain = "";
    public int sub_category_view_num;
    public string product_type = "", explain1 = "";
    public bool pickup_flg;
    public DateTime? purchase_end_date, sale_limit_date;
    public int price;

    /// <summary>Number of pieces of the item in one purchase.</summary>
    public int stack;

    /// <summary>
    /// How often the player can buy the product in total, and how often they have bought it. A limit below 1 means no limit.
    /// </summary>
    public int purchase_limit, purchase_number;
    public string icon_img_url = "", ribbon_img_url = "", detail_img_url = "";
    public int coin_expense_type_id;

    public bool hasPurchesLimit => purchase_limit > 0;
    public bool isOverPurches => hasPurchesLimit && purchase_number >= purchase_limit;

    /// <summary>How often the player can still buy the product.</summary>
    public int purchasesLeft => hasPurchesLimit ? Math.Max(purchase_limit - purchase_number, 0) : int.MaxValue;
    public int sortPriority => isOverPurches ? sortIndex + SoldOut : sortIndex;
    public CoinExpenseType coin_expense_type => (CoinExpenseType)coin_expense_type_id;
    public bool canFreeCoin => price >= 1 && coin_expense_type is (CoinExpenseType.Both or CoinExpenseType.FreeOnly);

    /// <summary>Wearable items of the product for its preview. The costume comes first.</summary>
    public ItemElement[] outfit => [.. pack_game_ids.DefaultIfEmpty(game_id).Select(id => GlobalResources.instance.itemData.Find(id)).OfType<ItemElement>()
        .Where(item => item is { isAvatar: true, isPrev: true })];

    public void SetData(JsonElement json, int index)
    {
        sortIndex = index;
        product_id = json.Int("product_id");
        game_product_id = json.Int("game_product_id");
        game_id = json.Int("game_id");
        pack_game_ids = json.Array("pack_game_ids", id => id.GetInt32());
        name = json.ProductName(game_id);
        category = json.Text("category");
        sub_category = json.Text("sub_category");
        sub_category_img_url = json.Text("sub_category_img_url");
        sub_category_explain = json.Text("sub_category_explain");
        sub_category_view_num = json.Int("sub_category_view_num");
        product_type = json.Text("product_type");
        explain1 = json.Text("explain1");
        pickup_flg = json.Flag("pickup_flg");
        purchase_end_date = json.EndDate();
        sale_limit_date = json.SaleLimit();
        price = json.Int("price");
        stack = json.Int("stack");
        purchase_limit = json.Int("purchase_limit");
        purchase_number = json.Int("purchase_number");
        icon_img_url = json.Raw("icon_img_url");
        ribbon_img_url = json.Raw("ribbon_img_url");
        detail_img_url = json.Raw("detail_img_url");
        coin_expense_type_id = json.Int("coin_expense_type_id");
    }
}
