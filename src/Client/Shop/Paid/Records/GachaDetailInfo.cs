using System.Text.Json;
using System.Xml.Serialization;

/// <summary>All data of a prize draw in the shop. The data is saved on the device by a serializer, which needs writable fields.</summary>
public sealed partial class GachaDetailInfo
{
    // Added to the sort index of sold-out prize draws, so that they come after all others.
    const int SoldOut = 10000;

    public int sortIndex;
    public int gacha_id;
    public string name = "";

    /// <summary>Category of the prize draw, as a value of <see cref="GachaCategory"/>.</summary>
    public int category;
    public string sub_category = "", sub_category_img_url = "", sub_category_explain = "";
    public int sub_category_view_num;
    public bool pickup_flg;
    public string explain1 = "";

    /// <summary>Number of free draws that the player can still make.</summary>
    public int free_remaining;
    public GachaSet[] gacha_set = [];
    public GachaPrize[]? gacha_prize;
    public int gacha_prize_count;
    public DateTime? purchase_end_date, sale_limit_date;

    /// <summary>Whether the prize draw has a fixed number of each prize, so that prizes can run out.</summary>
    public bool box_flg;
    public string probability_url = "", ribbon_img_url = "", icon_img_url = "", banner_img_url = "";
    public bool switch_prices;

    /// <summary>Additional data of prize draws that are paid with items; null for those that are paid with coins.</summary>
    [XmlIgnore] public PaidShopGameGachaElementPack? inGameGachaElement;

    public int sortPriority => isOverRevoling ? sortIndex + SoldOut : sortIndex;
    public bool isRareExist => gacha_prize?.Any(prize => prize.rare is GachaPrize.RarityR or GachaPrize.RaritySR) ?? false;

    public void SetData(JsonElement json, int index)
    {
        sortIndex = index;
        gacha_id = json.Int("gacha_id");
        name = json.Text("name");
        category = json.Int("category_id");
        sub_category = json.Text("sub_category");
        sub_category_img_url = json.Text("sub_category_img_url");
        sub_category_explain = json.Text("sub_category_explain");
        sub_category_view_num = json.Int("sub_category_view_num");
        pickup_flg = json.Flag("pickup_flg");
        explain1 = json.Text("explain1");
        free_remaining = json.Int("free_remaining");
        gacha_set = json.Sets();
        gacha_prize = json.TryGetProperty("gacha_prize", out _) ? json.Array("gacha_prize", GachaPrize.Read) : null;
        gacha_prize_count = json.Int("gacha_prize_count");
        purchase_end_date = json.EndDate();
        sale_limit_date = json.SaleLimit();
        box_flg = json.Flag("box_flg");
        probability_url = json.Raw("probability_url");
        ribbon_img_url = json.Raw("ribbon_img_url");
        icon_img_url = json.Raw("icon_img_url");
        banner_img_url = json.Raw("banner_img_url");
        switch_prices = json.Int("switch_prices") == 1;
        SetLimits(json);
    }

    public void SetData(PaidShopGameGachaElementPack pack)
    {
        inGameGachaElement = pack;
        var gacha = pack.gachaElement;
        var shown = pack.paidShopElement;
        gacha_id = gacha.id;
        name = gacha.name;
        explain1 = shown.description;
        icon_img_url = shown.iconImage;
        ribbon_img_url = shown.ribbonImage;
        banner_img_url = shown.detailImage;
        probability_url = shown.probabilityUrl;
        SetUnlimited();
        var single = new GachaSet { stack = 1, is_purchase_available = true, price = gacha.cost_amount };
        var several = new GachaSet { stack = gacha.set_count, is_purchase_available = true, price = gacha.set_cost_amount };
        gacha_set = gacha.set_count == 0 ? [single] : gacha.set_cost_amount == 1 ? [several] : [several, single];
        sub_category = "";
        sub_category_explain = "";
        sub_category_img_url = "";
        sub_category_view_num = 0;
        gacha_prize = null;
        pickup_flg = false;
        box_flg = false;
        switch_prices = false;
    }
}
