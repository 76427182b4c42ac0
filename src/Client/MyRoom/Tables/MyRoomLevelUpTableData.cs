/// <summary>Table of the housing levels that players can reach, with the benefits of each level.</summary>
public sealed class MyRoomLevelUpTableData : DataParseAllDicAbstract<int, MyRoomLevelUpTableElement>
{
    public override bool Create(byte[]? bytes) => Create(null, bytes, reader => reader.ReadInt(), ReadElement, level => level.level);

    public MyRoomLevelUpTableElement? Find(int level) => FindInternal(level);

    /// <summary>Maximum number of friends on the list of visitors.</summary>
    public int GetFriendCount(int level) => Find(level)?.friend_count ?? 0;
}

public sealed class MyRoomLevelUpTableElement : ITableRecord
{
    public int level;

    /// <summary>Total experience needed for the level.</summary>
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
