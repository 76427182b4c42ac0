/// <summary>The headings under which a guild's hall makes furniture.</summary>
public sealed class GuildRoomHouseCategoryData : DataParseAllDicAbstract<int, GuildRoomHouseCategoryElement>
{
    public override bool Create(byte[]? bytes) => Create("GuildRoomHouseCategory", bytes, reader => reader.ReadInt(), ReadElement, category => category.category);

    public GuildRoomHouseCategoryElement? Find(int category) => FindInternal(category);
}

public sealed class GuildRoomHouseCategoryElement : ITableRecord
{
    public int category;

    /// <summary>Without this thing it cannot be chosen; 0 for none.</summary>
    public int key_item_id;

    /// <summary>Of the hall.</summary>
    public int need_level;

    /// <summary>None for an open end. The last day ends when it begins.</summary>
    public DateTime? start_date, end_date;

    /// <summary>What one piece takes.</summary>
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
