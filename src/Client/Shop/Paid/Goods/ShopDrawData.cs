/// <summary>
/// Table of the prize draws in the paid shop. Their prizes are in the table ShopDrawPrizes. Only servers load both tables.
/// </summary>
public sealed class ShopDrawData : DataParseRecordDicAbstract<int, ShopDrawElement>
{
    public override bool Create(byte[]? bytes) => Create("ShopDraws", bytes, reader => reader.ReadInt(), ReadElement, draw => draw.id);
}

public sealed class ShopDrawElement : ITableRecord
{
    /// <summary>
    /// A set of draws that are made at once, with its price in coins or tickets. If the number of draws is 0, there is no such set.
    /// </summary>
    public struct Set
    {
        /// <summary>ID by which clients refer to the set.</summary>
        public int id;
        public short draws;
        public int price;
    }

    public int id;

    /// <summary>Page of the shop that shows the prize draw.</summary>
    public GachaCategory category;
    public string name = "", text = "";
    public readonly Set[] sets = new Set[2];

    /// <summary>Whether the prize draw costs tickets instead of coins.</summary>
    public bool byTicket;

    /// <summary>Amount by which the price rises with each draw that the player makes.</summary>
    public int rise;

    /// <summary>Maximum number of draws for an account: in total, and per day; 0 for no limit.</summary>
    public short limit, dailyLimit;

    /// <summary>Whether each account can win only a fixed number of each prize.</summary>
    public bool isBox;

    /// <summary>Whether the prize draw also appears on the first page of the shop.</summary>
    public bool pickup;

    /// <summary>ID of another prize draw whose prizes and picture this one uses; 0 if it has its own.</summary>
    public int sameAs;

    public int prizes => sameAs > 0 ? sameAs : id;
    public bool isFree => category == GachaCategory.Free;

    /// <summary>
    /// Whether the prize draw is for beginners. They can make it only in the first days after the shop is unlocked for them.
    /// </summary>
    public bool isForBeginners => category == GachaCategory.BeginnerAvatar;

    /// <summary>Price of a set, given the number of draws that the player has already made.</summary>
    public int PriceOf(Set set, int times) => set.price + rise * Math.Min(times, Math.Max(limit - 1, 0));

    public void Fields(RecordCodec c)
    {
        c.I32(ref id);
        c.U8(ref category);
        c.Str8(ref name, id, column: 1);
        c.Str16(ref text, id, column: 2);
        c.Each(sets, (c, ref set) =>
        {
            c.I16(ref set.draws);
            c.I32(ref set.price);
        });
        for (var i = 0; i < sets.Length; i++)
            sets[i].id = i + 1;
        c.Bool(ref byTicket);
        c.I32(ref rise);
        c.I16(ref limit);
        c.I16(ref dailyLimit);
        c.Bool(ref isBox);
        c.Bool(ref pickup);
        c.I32(ref sameAs, "ShopDraws");
    }
}
