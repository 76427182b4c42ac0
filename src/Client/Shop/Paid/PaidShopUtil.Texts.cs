using System.Globalization;
using static StringTable;
using static StringTable.TableData;

// Texts about products and prize draws.
public static partial class PaidShopUtil
{
    /// <summary>Marker for a line break in texts of the shop.</summary>
    public const string replace_string = "(br)";

    static readonly TableData[] CategoryNames = [PaidShopUI1, PaidShopUI2, PaidShopUI3, PaidShopUI4, PaidShopUI5, PaidShopUI6, PaidShopUI7];

    public static string EnterReplace(string text) => text.Replace(replace_string, "\n");

    public static string GetCategoryName(int category) => category switch
    {
        >= 0 when category < CategoryNames.Length => GetStringTable(CategoryNames[category]),
        > 29 => GetStringTable(string.Create(CultureInfo.InvariantCulture, $"PaidShopUI_Category{category}")),
        _ => "",
    };

    /// <summary>Returns the address of the web page that explains a category of prize draws.</summary>
    public static string GetHelpUrl(int category) => MorvikSetting.Instance.GetDataOnPlatform() is not { } pages ? "" : (PaidShopCategory)category switch
    {
        PaidShopCategory.Beginner => pages.ACShopHelpUrlBeginner,
        PaidShopCategory.EquipGacha => pages.ACShopHelpUrlEquip,
        PaidShopCategory.ItemGacha => pages.ACShopHelpUrlItem,
        PaidShopCategory.AvatarGacha => pages.ACShopHelpUrlAvatar,
        PaidShopCategory.Other => pages.ACShopHelpUrlOther,
        PaidShopCategory.Shop => pages.ACShopHelpUrlShop,
        _ => pages.ACShopHelpUrlPickup,
    };

    /// <summary>Returns a text with the end of an offer. If the offer has two end dates, the earlier one counts.</summary>
    public static string? GetLimitString(DateTime? endDate, DateTime? saleLimit) =>
        endDate is { } end && (saleLimit is null || end <= saleLimit) ? GetLimitString(end, isShowTime: false)
        : saleLimit is { } limit ? GetLimitString(limit, isShowTime: true)
        : null;

    /// <summary>Returns a text with the end of an offer. On the last day it shows the time, or only that the offer ends today.</summary>
    public static string GetLimitString(DateTime moment, bool isShowTime) =>
        moment.Date != SceneManager.serverTimeManager.EmulationTime.Date
            ? GetStringTable(PaidShopUI18, moment.ToString("yy", CultureInfo.InvariantCulture), moment.Month, moment.Day)
        : isShowTime ? GetStringTable(PaidShopUI19, moment.Hour, moment.Minute)
        : GetStringTable(ACShopItemBuyUI19);

    public static List<string> GetTagString(GachaDetailInfo gacha)
    {
        var tags = new List<string>();
        if (GetLimitString(gacha.purchase_end_date, gacha.sale_limit_date) is { Length: > 0 } limit)
            tags.Add(limit);
        if (gacha is { box_flg: true, gacha_prize: { } prizes })
            tags.Add(GetStringTable(PaidShopUI20, prizes.Count(prize => prize.stack >= 1), prizes.Length));
        if (gacha.gacha_set.Length > 0 && Array.TrueForAll(gacha.gacha_set, set => set.coin_expense_type == CoinExpenseType.PaidOnly))
            tags.Add(GetStringTable(PaidShopUI22));
        return tags;
    }

    public static List<string> GetTagString(ProductData product)
    {
        var tags = new List<string>();
        if (GetLimitString(product.purchase_end_date, product.sale_limit_date) is { Length: > 0 } limit)
            tags.Add(limit);
        if (product.product_type == PACK_ITEM_TYPE_CODE)
            tags.Add(GetStringTable(PaidShopUI23));
        if (product.hasPurchesLimit)
            tags.Add(GetStringTable(PaidShopUI21, product.purchase_number, product.purchase_limit));
        if (product.coin_expense_type == CoinExpenseType.PaidOnly)
            tags.Add(GetStringTable(PaidShopUI22));
        return tags;
    }

    /// <summary>Converts times of the shop from Japanese time to the time zone for the player's language.</summary>
    public static DateTime GetDispTime(DateTime time) => languageType switch
    {
        LanguageType.Japanese => time,
        LanguageType.Chinese or LanguageType.Taiwanese => time.AddHours(-1),
        _ => time.AddHours(-9),
    };
}
