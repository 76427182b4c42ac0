/// <summary>Table of the products that the paid shop sells for coins. Only servers load it.</summary>
public sealed class ShopProductData : DataParseRecordDicAbstract<int, ShopProductElement>
{
    public override bool Create(byte[]? bytes) => Create("ShopProducts", bytes, reader => reader.ReadInt(), ReadElement, product => product.id);

    public ShopProductElement? Find(int id) => FindInternal(id);
}

public sealed class ShopProductElement : ITableRecord
{
    /// <summary>Headings in the shop's list of products, in their order.</summary>
    public enum Section : byte { Looks, Extras, Homes, Gestures, Comfort, Courses }

    public struct Thing
    {
        public int item;
        public short count;
    }

    public int id;

    /// <summary>ID of the item that is sold; 0 for the link to the page that sells subscriptions.</summary>
    public int item;

    /// <summary>Number of pieces of the item in one purchase.</summary>
    public short stack;
    public int price;
    public CoinExpenseType coins;
    public Section section;

    /// <summary>Situation in the game, such as a full bag, in which the product is also offered.</summary>
    public ProductSituationCodeType situation;

    /// <summary>Number of times that an account can buy the product each month; 0 for no limit.</summary>
    public short limit;

    /// <summary>ID of the schedule on which the product is sold; 0 if it is always sold.</summary>
    public int schedule;

    /// <summary>Whether the product also appears on the shop's first page, and whether it is marked with a ribbon there.</summary>
    public bool pickup, ribbon;

    /// <summary>Additional items, if the product is a pack of several items.</summary>
    public readonly Thing[] more = new Thing[3];
    public string name = "";

    public bool isPack => more[0].item > 0;

    /// <summary>All items that the player gets with one purchase.</summary>
    public IEnumerable<Thing> things => [new() { item = item, count = stack }, .. more.Where(thing => thing.item > 0)];

    /// <summary>
    /// Whether this product sells the same item as the given product, but cheaper. The shop then need not show the given one.
    /// </summary>
    public bool IsCheaper(ShopProductElement other) => item > 0 && limit == 0 && price < other.price && !isPack && !other.isPack
        && (item, stack, coins, situation) == (other.item, other.stack, other.coins, other.situation);

    /// <summary>
    /// Whether the product is for the account instead of a character's bag. It is used on the character selection screen.
    /// </summary>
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
