/// <summary>Materials, price and conditions for each level of refining. Each level has a date from which on it is open.</summary>
public sealed class ItemRefineRecipesData : DataParseAllDicAbstract<int, ItemRefineRecipesElement>
{
    public override bool Create(byte[]? bytes) => Create(null, bytes, reader => reader.ReadInt(), ReadElement, recipe => recipe.lv);

    public int GetMaxLv(DateTime now) => FindAllInternal(recipe => recipe.startPeriod <= now).Select(recipe => recipe.lv).DefaultIfEmpty().Max();

    /// <summary>Recipe for a level of refining; null if the level is not open yet.</summary>
    public ItemRefineRecipesElement? Find(int lv, DateTime now) => FindInternal(lv) is { } recipe && recipe.startPeriod <= now ? recipe : null;
}

public sealed class ItemRefineRecipesElement : ITableRecord
{
    const int Rows = 5;

    /// <summary>Level of refining that the recipe leads to.</summary>
    public int lv;

    /// <summary>Rank and upgrade level that the equipment needs.</summary>
    public int baseRank, baseLv;
    public long goldCost;

    /// <summary>Chance of success in percent.</summary>
    public float successRate;
    public DateTime startPeriod;

    public MaterialInfo[] materialInfos { get; } = new MaterialInfo[Rows];

    public record struct MaterialInfo
    {
        public int itemNo, count;

        /// <summary>Upgrade level that the material needs.</summary>
        public int upgrade;

        public readonly bool isUsed => itemNo > 0 && count > 0;
    }

    public void Fields(RecordCodec c)
    {
        c.I32(ref lv);
        c.I32(ref baseRank);
        c.I32(ref baseLv);
        c.I64(ref goldCost);
        c.F32(ref successRate);
        c.Each(materialInfos, (c, ref material) =>
        {
            c.I32(ref material.itemNo, "Items");
            c.I32(ref material.count);
            c.I32(ref material.upgrade);
        }, "materials");
        if (c.buildVersion > 0 && c.Str8(nameof(startPeriod)) is { Length: > 0 } date)
            startPeriod = DataAbstract.ParseDateTime(date, DataAbstract.UnlimitStartDate);
    }
}
