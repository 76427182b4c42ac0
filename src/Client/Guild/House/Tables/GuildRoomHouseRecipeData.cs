/// <summary>Table of the furniture that a guild's workshop can make.</summary>
public sealed class GuildRoomHouseRecipeData : DataParseAllDicAbstract<int, GuildRoomHouseRecipeElement>
{
    public override bool Create(byte[]? bytes) => Create(null, bytes, reader => reader.ReadInt(), ReadElement, recipe => recipe.id);

    public GuildRoomHouseRecipeElement? Find(int id) => FindInternal(id);

    /// <summary>
    /// Returns the pieces of furniture that may result if this number of guild points is spent, regardless of the hall's level.
    /// </summary>
    public List<GuildRoomHouseRecipeElement> GetMadePossibleList(int category, int gp) =>
        FindAllInternal(recipe => recipe.category == category && recipe.gp_min <= gp && gp <= recipe.gp_max);

    /// <summary>
    /// Returns the lowest and highest number of guild points that can be spent on this kind of furniture. The result is false if the hall's
    /// level is too low for all furniture of this kind.
    /// </summary>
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

    /// <summary>Lowest level of the guild's hall at which this piece of furniture can be made.</summary>
    public int need_level;

    /// <summary>Lowest and highest number of guild points with which this piece of furniture may result.</summary>
    public int gp_min, gp_max;
    public int create_item;

    /// <summary>Hours until the piece of furniture is finished.</summary>
    public float create_time;

    /// <summary>Experience that the guild's hall gains for this piece of furniture.</summary>
    public int exp;

    /// <summary>ID of the finished piece of furniture in the table of furniture. The recipe itself only names the item.</summary>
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
