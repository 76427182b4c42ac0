/// <summary>Prize draws on sale, in the form in which they are saved on the device.</summary>
public sealed class ShopData
{
    /// <summary>Versions of the shop's products and pictures when this data was saved.</summary>
    public string dataRevision = "", imageRevision = "";
    public List<GachaDetailInfo> gachaList = [];

    public void UpdateByPurchaseEndDate(DateTime now) => gachaList.RemoveAll(gacha => gacha.purchase_end_date <= now);
}
