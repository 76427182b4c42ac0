/// <summary>Table with the materials, price and conditions of each refinement level. Each level is unlocked on a certain date.</summary>
public sealed class ItemRefineRecipesData : DataParseAllDicAbstract<int, ItemRefineRecipesElement>
{
    public override bool Create(byte[]? bytes) => Create(null, bytes, reader => reader.ReadInt(), ReadElement, recipe => recipe.lv);

    public int GetMaxLv(DateTime now) => FindAllInternal(recipe => recipe.startPeriod <= now).Select(recipe => recipe.lv).DefaultIfEmpty().Max();

    /// <summary>Recipe for a refinement level; null if the level is not unlocked yet.</summary>
    public ItemRefineRecipesElement? Find(int lv, DateTime now) => FindInternal(lv) is { } recipe && recipe.startPeriod <= now ? recipe : null;
}

public sealed class ItemRefineRecipesElement : ITableRecord
{
    const int Rows = 5;

    /// <summary>Refinement level that the recipe leads to.</summary>
    public int lv;

    /// <summary>Required rank and required upgrade level of the equipment.</summary>
    public int baseRank, baseLv;
    public long goldCost;

    /// <summary>Chance of success in percent.</summary>
    public float successRate;
    public DateTime startPeriod;

    public MaterialInfo[] materialInfos { get; } = new MaterialInfo[Rows];

    public record struct MaterialInfo
    {
        public int itemNo, count;

        /// <summary>Required upgrade level of the material.</summary>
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
