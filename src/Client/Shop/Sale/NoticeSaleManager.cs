using System.Collections;

/// <summary>Prize draws on sale. The sale icon in towns is based on them.</summary>
public sealed class NoticeSaleManager
{
    string revisionInfo = "";

    public List<GachaDetailInfo> allGachaInfoList { get; private set; } = [];
    public NoticeSaleIcon? saleIcon { get; set; }

    public static DateTime Now => SceneManager.serverTimeManager.EmulationTime;

    /// <summary>Requests the prize draws again if the products on sale have changed.</summary>
    public IEnumerator UpdateLists()
    {
        string? revision = null;
        yield return PaidShopUtil.GetShopRevision((text, _) => revision = text);
        if (revision is null || revision == revisionInfo)
            yield break;
        List<GachaDetailInfo>? gachas = null;
        yield return PaidShopUtil.GetGachaDetailList((list, _) => gachas = list, "", "", 0);
        if (gachas is not null)
        {
            allGachaInfoList = gachas;
            revisionInfo = revision;
        }
    }

    /// <summary>
    /// Latest end date of the current sales for beginners; null if there is none. Sales without an end date are ignored, because players
    /// need no reminder of them.
    /// </summary>
    public DateTime? GetBeginnerCategoryLimitTime() => allGachaInfoList
        .Where(gacha => PaidShopUtil.GetGachaCategory(gacha) == PaidShopCategory.Beginner && gacha.purchase_end_date > Now)
        .Max(gacha => gacha.purchase_end_date);
}
