/// <summary>What a guild's hall can make.</summary>
public sealed class GuildRoomHouseRecipeData : DataParseAllDicAbstract<int, GuildRoomHouseRecipeElement>
{
    public override bool Create(byte[]? bytes) => Create(null, bytes, reader => reader.ReadInt(), ReadElement, recipe => recipe.id);

    public GuildRoomHouseRecipeElement? Find(int id) => FindInternal(id);

    /// <summary>What may come out for so many guild points, whatever the level of the hall.</summary>
    public List<GuildRoomHouseRecipeElement> GetMadePossibleList(int category, int gp) =>
        FindAllInternal(recipe => recipe.category == category && recipe.gp_min <= gp && gp <= recipe.gp_max);

    /// <summary>How many guild points can be given under a heading; false when the level is too low for all of it.</summary>
    public bool GetGPRange(int category, int level, out int gp_min, out int gp_max)
    {
        var recipes = FindAllInternal(recipe => recipe.category == category && recipe.need_level <= level);
        gp_min = recipes.Count > 0 ? recipes.Min(recipe => recipe.gp_min) : 0;
        gp_max = recipes.Count > 0 ? recipes.Max(recipe => recipe.gp_max) : 0;
        return recipes.Count > 0;
    }
}

public sealed class GuildRoomHouseRecipeElement : TableSetMember, ITableRecord
{
    public int id, category;

    /// <summary>Of the hall.</summary>
    public int need_level;

    /// <summary>From how many guild points to how many it may come out.</summary>
    public int gp_min, gp_max;
    public int create_item;

    /// <summary>In hours.</summary>
    public float create_time;

    /// <summary>What the hall learns by it.</summary>
    public int exp;

    /// <summary>The piece that the item stands for.</summary>
    public int create_furniture_id => tables.itemData.Find(create_item)?.generalValue1 ?? 0;

    public void Fields(RecordCodec c)
    {
        c.I32(ref id);
        c.I32(ref category, "GuildRoomHouseCategory");
        c.I32(ref need_level);
        c.I32(ref gp_min);
        c.I32(ref gp_max);
        c.I32(ref create_item, "Items");
        c.F32(ref create_time);
        c.I32(ref exp);
    }
}
