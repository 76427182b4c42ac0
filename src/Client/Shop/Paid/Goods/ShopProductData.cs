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

    public struct Thing
    {
        public int item;
        public short count;
    }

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

    /// <summary>It also stands on the first page; there it may wear a ribbon.</summary>
    public bool pickup, ribbon;

    /// <summary>What a pack holds besides its first thing, and what it is called.</summary>
    public readonly Thing[] more = new Thing[3];
    public string name = "";

    public bool isPack => more[0].item > 0;

    /// <summary>All that one purchase brings.</summary>
    public IEnumerable<Thing> things => [new() { item = item, count = stack }, .. more.Where(thing => thing.item > 0)];

    /// <summary>Whether it brings just what another one does, in the same places and for less.</summary>
    public bool IsCheaper(ShopProductElement other) => item > 0 && limit == 0 && price < other.price && !isPack && !other.isPack
        && (item, stack, coins, situation) == (other.item, other.stack, other.coins, other.situation);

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
        c.Bool(ref ribbon);
        c.Str8(ref name, id, column: 1);
        c.Each(more, (c, ref thing) =>
        {
            c.I32(ref thing.item, "Items");
            c.I16(ref thing.count);
        });
    }
}
