/// <summary>What the paid shop sells for coins. Only servers load it.</summary>
public sealed class ShopProductData : DataParseRecordDicAbstract<int, ShopProductElement>
{
    public override bool Create(byte[]? bytes) => Create("ShopProducts", bytes, reader => reader.ReadInt(), ReadElement, product => product.id);

    public ShopProductElement? Find(int id) => FindInternal(id);
}

public sealed class ShopProductElement : ITableRecord
{
    /// <summary>The headings under which the shop lists its goods, in their order.</summary>
    public enum Section : byte { Looks, Extras, Homes, Gestures, Comfort, Courses }

    public int id;

    /// <summary>The thing; 0 for the page of courses.</summary>
    public int item;

    /// <summary>How many of it one purchase brings.</summary>
    public short stack;
    public int price;
    public CoinExpenseType coins;
    public Section section;

    /// <summary>Where else it is offered than in the shop.</summary>
    public ProductSituationCodeType situation;

    /// <summary>How often an account can buy it each month; 0 means always.</summary>
    public short limit;

    /// <summary>When it is on sale; 0 means always.</summary>
    public int schedule;

    /// <summary>It also stands on the first page.</summary>
    public bool pickup;

    /// <summary>It never lies in a bag: the account has it, and uses it up before anybody plays.</summary>
    public bool isOfAccount => situation == ProductSituationCodeType.character_select;

    public void Fields(RecordCodec c)
    {
        c.I32(ref id);
        c.I32(ref item, "Items");
        c.I16(ref stack);
        c.I32(ref price);
        c.U8(ref coins);
        c.U8(ref section);
        c.U8(ref situation);
        c.I16(ref limit);
        c.I32(ref schedule, "ScheduleSetting");
        c.Bool(ref pickup);
    }
}
