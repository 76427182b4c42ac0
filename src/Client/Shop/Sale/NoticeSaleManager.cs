using System.Collections;

/// <summary>Draws on sale, for the sale icon in towns.</summary>
public sealed class NoticeSaleManager
{
    string revisionInfo = "";

    public List<GachaDetailInfo> allGachaInfoList { get; private set; } = [];
    public NoticeSaleIcon? saleIcon { get; set; }

    public static DateTime Now => SceneManager.serverTimeManager.EmulationTime;

    /// <summary>Loads the draws again if the products on sale have changed.</summary>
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
    /// End of the last sale for beginners; null if none is running. Sales without an end do not count, as there is no hurry.
    /// </summary>
    public DateTime? GetBeginnerCategoryLimitTime() => allGachaInfoList
        .Where(gacha => PaidShopUtil.GetGachaCategory(gacha) == PaidShopCategory.Beginner && gacha.purchase_end_date > Now)
        .Max(gacha => gacha.purchase_end_date);
}
