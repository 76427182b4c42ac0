/*
 * Holds the web server's data about a single product. SetData fills it from one JSON object,
 * reading each value by its key through the ShopJson helpers, so a missing or wrongly typed value
 * falls back to a default instead of stopping the read. Calling it again overwrites the fields
 * that it reads and leaves the others alone.
 */
using System.Text.Json;

/// <summary>All data of a product in the shop.</summary>
public sealed class ProductDetailData
{
    public int product_id;
    public string name = "";
    public int game_product_id, game_id;
    public string category = "", sub_category = "", product_type = "";
    public string explain1 = "", explain2 = "", explain3 = "", explain4 = "";
    public bool new_flg, campaign_flg, popular_flg;
    public int price, stack;
    public string game_product_unit_code = "", game_product_name = "";
    public int refine;
    public string grade = "";
    public int slot;
    public string product_obtain_code = "";
    public int coin;
    public DateTime? sale_limit_date;
    public string icon_img_url = "";

    // The web server's response about a single product does not contain these values.
    public bool recommend_flg;
    /// <summary>
    /// SetData does not touch these, so they stay 0 until other code sets them. In ProductData, a
    /// limit of 0 means no limit.
    /// </summary>
    public int purchase_limit, purchase_number;

    /// <summary>
    /// The argument must be a JSON object, because looking up a property in any other kind of value
    /// throws.
    /// </summary>
    public void SetData(JsonElement json)
    {
        product_id = json.Int("product_id");
        // There is no fallback to the item's own name here, unlike in ProductData, which uses
        // ProductName.
        name = json.Text("product_name");
        game_product_id = json.Int("game_product_id");
        game_id = json.Int("game_id");
        category = json.Text("category");
        sub_category = json.Text("sub_category");
        product_type = json.Text("product_type");
        explain1 = json.Text("explain1");
        explain2 = json.Text("explain2");
        explain3 = json.Text("explain3");
        explain4 = json.Text("explain4");
        new_flg = json.Flag("new_flg");
        campaign_flg = json.Flag("campaign_flg");
        popular_flg = json.Flag("popular_flg");
        // Int cuts off fractions, so 12.9 would become 12.
        price = json.Int("price");
        stack = json.Int("stack");
        game_product_unit_code = json.Text("game_product_unit_code");
        game_product_name = json.Text("game_product_name");
        refine = json.Int("refine");
        grade = json.Text("grade");
        slot = json.Int("slot");
        product_obtain_code = json.Text("product_obtain_code");
        coin = json.Int("coin");
        // Dates in this response contain slashes, unlike the dates in responses with lists of products.
        sale_limit_date = json.SaleLimit("yyyy/MM/dd HH:mm:ss");
        icon_img_url = json.Raw("icon_img_url");
    }
}
