/// <summary>Table of the kinds of furniture that a guild's workshop can make.</summary>
public sealed class GuildRoomHouseCategoryData : DataParseAllDicAbstract<int, GuildRoomHouseCategoryElement>
{
    public override bool Create(byte[]? bytes) => Create("GuildRoomHouseCategory", bytes, reader => reader.ReadInt(), ReadElement, category => category.category);

    public GuildRoomHouseCategoryElement? Find(int category) => FindInternal(category);
}

public sealed class GuildRoomHouseCategoryElement : ITableRecord
{
    public int category;

    /// <summary>Item that the player needs to order this kind of furniture; 0 for none.</summary>
    public int key_item_id;

    /// <summary>Lowest level of the guild's hall at which this kind of furniture can be made.</summary>
    public int need_level;

    /// <summary>
    /// Start and end of the period in which this kind is offered; null for no limit. The end is the first moment of the last day.
    /// </summary>
    public DateTime? start_date, end_date;

    /// <summary>Wood and stone needed for one piece of furniture.</summary>
    public int material_wood, material_stone;
    public string name = "";

    public void Fields(RecordCodec c)
    {
        c.I32(ref category);
        c.I32(ref key_item_id, "Items");
        c.I32(ref need_level);
        start_date = DataAbstract.ParseDay(c.Str8(nameof(start_date)), DataAbstract.UnlimitStartDate);
        end_date = DataAbstract.ParseDay(c.Str8(nameof(end_date)), DataAbstract.UnlimitEndDate);
        c.I32(ref material_wood);
        c.I32(ref material_stone);
        c.Str8(ref name, category, column: 1);
    }
}
