/// <summary>The draws of the paid shop. What they may bring stands in ShopDrawPrizes. Only servers load both.</summary>
public sealed class ShopDrawData : DataParseRecordDicAbstract<int, ShopDrawElement>
{
    public override bool Create(byte[]? bytes) => Create("ShopDraws", bytes, reader => reader.ReadInt(), ReadElement, draw => draw.id);
}

public sealed class ShopDrawElement : ITableRecord
{
    /// <summary>So many draws at once, for a price in coins or tickets; none for 0 draws.</summary>
    public struct Set
    {
        /// <summary>By it clients name it.</summary>
        public int id;
        public short draws;
        public int price;
    }

    public int id;

    /// <summary>The page on which it stands.</summary>
    public GachaCategory category;
    public string name = "", text = "";
    public readonly Set[] sets = new Set[2];

    /// <summary>It takes tickets, and no coins.</summary>
    public bool byTicket;

    /// <summary>How much more each time costs than the last.</summary>
    public int rise;

    /// <summary>How often an account can draw in all and each day; 0 means always.</summary>
    public short limit, dailyLimit;

    /// <summary>It holds a certain number of each prize, for each account.</summary>
    public bool isBox;

    /// <summary>It also stands on the first page.</summary>
    public bool pickup;

    /// <summary>The draw whose prizes and picture it shares; 0 when it has its own.</summary>
    public int sameAs;

    public int prizes => sameAs > 0 ? sameAs : id;
    public bool isFree => category == GachaCategory.Free;

    /// <summary>It is there for some days from the moment on at which a player is old enough for the shop.</summary>
    public bool isForBeginners => category == GachaCategory.BeginnerAvatar;

    /// <summary>What a set costs whoever has drawn so many times.</summary>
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
