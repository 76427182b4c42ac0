/// <summary>Table of the draws in the paid shop. Their prizes are in ShopDrawPrizes. Only servers load both tables.</summary>
public sealed class ShopDrawData : DataParseRecordDicAbstract<int, ShopDrawElement>
{
    public override bool Create(byte[]? bytes) => Create("ShopDraws", bytes, reader => reader.ReadInt(), ReadElement, draw => draw.id);
}

public sealed class ShopDrawElement : ITableRecord
{
    /// <summary>A number of draws made at once, with a price in coins or tickets. With 0 draws, the set does not exist.</summary>
    public struct Set
    {
        /// <summary>Number by which clients refer to the set.</summary>
        public int id;
        public short draws;
        public int price;
    }

    public int id;

    /// <summary>Page of the shop that shows the draw.</summary>
    public GachaCategory category;
    public string name = "", text = "";
    public readonly Set[] sets = new Set[2];

    /// <summary>Whether the draw costs tickets instead of coins.</summary>
    public bool byTicket;

    /// <summary>Amount by which the price rises with each draw.</summary>
    public int rise;

    /// <summary>Number of draws that an account can make in total and each day; 0 for no limit.</summary>
    public short limit, dailyLimit;

    /// <summary>Whether the draw has a fixed number of each prize for each account.</summary>
    public bool isBox;

    /// <summary>Whether the draw also appears on the first page.</summary>
    public bool pickup;

    /// <summary>Draw whose prizes and picture are used for this one as well; 0 for its own.</summary>
    public int sameAs;

    public int prizes => sameAs > 0 ? sameAs : id;
    public bool isFree => category == GachaCategory.Free;

    /// <summary>Whether the draw is offered only for some days, from the time at which the shop opens to the player.</summary>
    public bool isForBeginners => category == GachaCategory.BeginnerAvatar;

    /// <summary>Price of a set after this many earlier draws.</summary>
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
