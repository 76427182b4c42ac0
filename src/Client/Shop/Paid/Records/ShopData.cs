/// <summary>The draws on sale, as they are kept on the device.</summary>
public sealed class ShopData
{
    /// <summary>The state of the shop's goods and pictures to which they belong.</summary>
    public string dataRevision = "", imageRevision = "";
    public List<GachaDetailInfo> gachaList = [];

    public void UpdateByPurchaseEndDate(DateTime now) => gachaList.RemoveAll(gacha => gacha.purchase_end_date <= now);
}
