/// <summary>
/// Table of the items that players can get for recycling points. Each row is limited to a period and to certain languages.
/// </summary>
public sealed class RecycleShopData : DataAbstract<RecycleShopElement>
{
    public override bool Create(byte[]? bytes) => Create(null, bytes, ReadElement);

    /// <summary>Returns the items that are on offer at this time, in the order of the table.</summary>
    public List<RecycleShopElement> FindAll(DateTime date) => FindAllInternal(row => row.CheckBuy(date) && row.isPermitLocal);

    public RecycleShopElement? Find(int productID) => FindInternal(row => row.productID == productID);
}

/// <summary>An item that players can get for recycling points.</summary>
public sealed class RecycleShopElement : ITableRecord
{
    public int productID, itemID, needPoint;

    /// <summary>Start and end of the offer. A date in year 1 means no limit.</summary>
    public DateTime startDateTime, endDateTime;
    public bool isSale;
    public string permitLangCSV = "";

    public int sortPriority => productID;
    public bool isLimitedTime => endDateTime.Year > 2;
    public bool isPermitLocal => CommonUtilBase.CheckPermitLocale(permitLangCSV);

    public bool CheckBuy(DateTime time) => startDateTime < time && (!isLimitedTime || time < endDateTime);

    public void Fields(RecordCodec c)
    {
        c.I32(ref productID);
        c.I32(ref itemID, "Items");
        c.I32(ref needPoint);
        startDateTime = DataAbstract.ParseDateTime(c.Str8(nameof(startDateTime)), DateTime.MinValue);
        endDateTime = DataAbstract.ParseDateTime(c.Str8(nameof(endDateTime)), DateTime.MinValue);
        c.Bool(ref isSale);
        c.Str8(ref permitLangCSV);
    }

    public override string ToString() => FormattableString.Invariant(
        $"productID : {productID} itemID :{itemID} needPoint : {needPoint} startDateTime : {startDateTime} endDateTime : {endDateTime} isSale: {isSale}");
}
