using System.Collections;
using System.Text.Json;
using static ProductSituationCodeType;

// Lists of the products and prize draws on sale.
public static partial class PaidShopUtil
{
    public static IEnumerator GetGachaList(Action<GachaInfo[]?, bool> dst, string category, string type, int page) => GetList(dst, "/gacha/",
        Kind(category, type, page), (json, _) =>
        {
            var gacha = new GachaInfo();
            gacha.SetData(json);
            return gacha;
        });

    public static IEnumerator GetGachaDetailList(Action<List<GachaDetailInfo>?, bool> dst, string category, string type, int page) => GetList(
        (gachas, isHere) => TellOrRelease(dst, gachas, isHere), "/gacha/detail_list_light", Kind(category, type, page), (json, index) =>
        {
            var gacha = new GachaDetailInfo();
            gacha.SetData(json, index);
            return gacha;
        });

    public static IEnumerator GetGachaPrizeList(Action<GachaPrize[]?, bool> dst, int gachaId, int page, bool all) =>
        GetList(dst, "/gacha/prize_list", Field("gacha_id", gachaId) + Field("page", page) + Field("all_flg", all ? 1 : 0), (json, _) => GachaPrize.Read(json));

    /// <summary>
    /// Requests the possible prizes of a prize draw that is paid with items. They come from the game server, not from the web server.
    /// </summary>
    public static IEnumerator GetGameGachaPrizeList(Action<List<GachaPrize>?> dst, int gachaId)
    {
        GameGachaListLineupResponse.LineupData[]? prizes = null;
        yield return CommonApi.GameGachaListLineupStart_New(reply => prizes = reply, gachaId);
        dst(prizes?.Select(prize =>
        {
            var shown = new GachaPrize();
            shown.SetData(prize);
            return shown;
        }).ToList());
    }

    public static IEnumerator GetGachaSaleStatus(Action<GachaSaleStatus?, bool> dst, int gachaId)
    {
        var status = new GachaSaleStatus();
        var isHere = false;
        yield return GetOne(status.SetData, is_here => isHere = is_here, "/gacha/sale_status", Field("gacha_id", gachaId));
        dst(isHere ? status : null, isHere);
    }

    /// <summary>Requests all products, or only those that are offered in a certain situation of the game.</summary>
    public static IEnumerator GetProduct(Action<List<ProductData>?, bool> dst, ProductSituationCodeType situation)
    {
        var isWhole = situation == NOT_SITUATION;
        return GetList((products, isHere) => TellOrRelease(dst, products, isHere), isWhole ? "/product/" : "/product/situation/",
            isWhole ? "" : Field("situation_code", GetSituationCode(situation)), (json, index) =>
            {
                var product = new ProductData();
                product.SetData(json, index);
                return product;
            });
    }

    public static IEnumerator GetProductDetail(Action<ProductDetailData?, bool> dst, int productId)
    {
        var product = new ProductDetailData();
        var isHere = false;
        yield return GetOne(product.SetData, is_here => isHere = is_here, "/product/detail/", Field("product_id", productId));
        if (!isHere)
            CommonUtilBase.DeleteConnectDialog();
        dst(isHere ? product : null, isHere);
    }

    /// <summary>Returns the page of the shop that lists a prize draw.</summary>
    public static PaidShopCategory GetGachaCategory(GachaDetailInfo info) => (GachaCategory)info.category switch
    {
        >= GachaCategory.Category30 => (PaidShopCategory)info.category,
        GachaCategory.Free => PaidShopCategory.Pickup,
        GachaCategory.Avatar => PaidShopCategory.AvatarGacha,
        GachaCategory.Equip => PaidShopCategory.EquipGacha,
        GachaCategory.Item => PaidShopCategory.ItemGacha,
        GachaCategory.BeginnerAvatar or GachaCategory.BeginnerEquip or GachaCategory.BeginnerItem or GachaCategory.BeginnerPet
            or GachaCategory.Beginner => PaidShopCategory.Beginner,
        _ => PaidShopCategory.Other,
    };

    /// <summary>
    /// Returns the name that the web server uses for a situation in the game, such as a full bag, in which products are offered.
    /// </summary>
    public static string GetSituationCode(ProductSituationCodeType situation) => situation switch
    {
        NOT_SITUATION => "",
        model_room => "skill",
        _ => Enum.IsDefined(situation) ? situation.ToString() : "",
    };

    static string Kind(string category, string type, int page) =>
        Field("gacha_category_code", category) + Field("gacha_type_code", type) + Field("page", page);

    static void TellOrRelease<T>(Action<List<T>?, bool> dst, T[]? list, bool isHere)
    {
        if (!isHere)
            CommonUtilBase.DeleteConnectDialog();
        dst(list?.ToList(), isHere);
    }

    static IEnumerator GetList<T>(Action<T[]?, bool> dst, string path, string fields, Func<JsonElement, int, T> read)
    {
        T[]? list = null;
        yield return Ask((text, error) =>
        {
            if (error is null)
                HttpUtil.ReadJson(text, json => list = [.. json.EnumerateArray().Select(read)]);
        }, path, fields);
        dst(list, list is not null);
    }

    static IEnumerator GetOne(Action<JsonElement> read, Action<bool> dst, string path, string fields)
    {
        var isHere = false;
        yield return Ask((text, error) => isHere = error is null && HttpUtil.ReadJson(text, read), path, fields);
        dst(isHere);
    }
}
