/// <summary>Table of the housing levels with their benefits.</summary>
public sealed class MyRoomLevelUpTableData : DataParseAllDicAbstract<int, MyRoomLevelUpTableElement>
{
    public override bool Create(byte[]? bytes) => Create(null, bytes, reader => reader.ReadInt(), ReadElement, level => level.level);

    public MyRoomLevelUpTableElement? Find(int level) => FindInternal(level);

    /// <summary>Number of friends who can be on the list of visitors.</summary>
    public int GetFriendCount(int level) => Find(level)?.friend_count ?? 0;
}

public sealed class MyRoomLevelUpTableElement : ITableRecord
{
    public int level;

    /// <summary>Total experience that the level requires.</summary>
    public int exp;
    public int create_slot_count, friend_count;

    public void Fields(RecordCodec c)
    {
        c.I32(ref level);
        c.I32(ref exp);
        c.I32(ref create_slot_count);
        c.I32(ref friend_count);
    }
}
