/// <summary>Table of the categories in exchange shops.</summary>
public sealed class ItemExchangeCategoryData : DataParseAllListAbstract<int, ItemExchangeCategoryElement>
{
    /// <summary>
    /// Records are grouped by shop number and not by their own id, because one shop can have
    /// several categories.
    /// </summary>
    public override bool Create(byte[]? bytes) => Create("ItemExchangeCategory", bytes, ReadShop, ReadElement, category => category.shop_no);

    public List<ItemExchangeCategoryElement> FindAll(int shop_no) => FindInternal(shop_no);
    /// <summary>
    /// The id is not the key of the table, so this searches with a condition.
    /// </summary>
    public ItemExchangeCategoryElement? FindByCategoryNo(int categoryNo) => FindInternal(category => category.id == categoryNo);

    /// <summary>
    /// Reads the key from the raw record by skipping the id and both strings. The skips must match
    /// the order and types in Fields, or the wrong bytes become the shop number.
    /// </summary>
    static int ReadShop(BinaryStreamReader reader)
    {
        reader.Skip(sizeof(int));
        reader.SkipShortString();
        reader.SkipShortString();
        return reader.ReadInt();
    }
}

public sealed class ItemExchangeCategoryElement : ITableRecord
{
    public int id;

    /// <summary>Title of the whole shop.</summary>
    public string ui_title_name = "";
    public string category_name = "";
    public int shop_no;

    public void Fields(RecordCodec c)
    {
        c.I32(ref id);
        c.Str8(ref ui_title_name, id, column: 1);
        c.Str8(ref category_name, id, column: 2);
        c.I32(ref shop_no);
    }
}
