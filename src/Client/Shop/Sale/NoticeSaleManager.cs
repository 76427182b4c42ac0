using System.Collections;

/// <summary>The draws on sale, as far as towns have to know them.</summary>
public sealed class NoticeSaleManager
{
    string revisionInfo = "";

    public List<GachaDetailInfo> allGachaInfoList { get; private set; } = [];
    public NoticeSaleIcon? saleIcon { get; set; }

    public static DateTime Now => SceneManager.serverTimeManager.EmulationTime;

    /// <summary>Fetches them when anything else is on sale than before.</summary>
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

    /// <summary>When the last sale for beginners ends that still runs. Those without an end are no reason to hurry.</summary>
    public DateTime? GetBeginnerCategoryLimitTime() => allGachaInfoList
        .Where(gacha => PaidShopUtil.GetGachaCategory(gacha) == PaidShopCategory.Beginner && gacha.purchase_end_date > Now)
        .Max(gacha => gacha.purchase_end_date);
}
