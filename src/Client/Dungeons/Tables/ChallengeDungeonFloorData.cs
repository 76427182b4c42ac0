/// <summary>Table of the floors of all dungeons.</summary>
public sealed class ChallengeDungeonFloorData : DataParseRecordListAbstract<int, ChallengeDungeonFloorElement>
{
    /// <summary>Special floor IDs: the room with the rewards, and the exit.</summary>
    public const int REWARD_FLOOR_NO = 999, EXIT_FLOOR_NO = 998;

    public override bool Create(byte[]? bytes) => Create(null, bytes, reader => reader.ReadInt(), ReadElement, floor => floor.dungeon_id);

    public ChallengeDungeonFloorElement? Find(int d_id, int f_id) => FindInternal(d_id).Find(floor => floor.floor_id == f_id);

    /// <summary>Floors of a dungeon, from the first to the last.</summary>
    public ChallengeDungeonFloorElement[] Find(int d_id) =>
        [.. FindInternal(d_id).Where(floor => floor.floor_id != REWARD_FLOOR_NO).OrderBy(floor => floor.floor_id)];
}

public sealed class ChallengeDungeonFloorElement : ITableRecord
{
    public int dungeon_id, floor_id;
    public int field_no;

    /// <summary>IDs of the maps whose monsters appear on the floor; only the first one is used.</summary>
    public int[] mobFieldNos { get; } = new int[4];

    /// <summary>Floors to which this floor's portals lead, and when the portals open.</summary>
    public DestFloor[] dest_floors { get; } = new DestFloor[3];
    public int level;
    public int limit_time;

    /// <summary>Whether players clear the dungeon by leaving through this floor's portal.</summary>
    public bool asClearPortal;

    public record struct DestFloor
    {
        public int floor_id;

        /// <summary>Seconds from the start of the floor until the portal opens.</summary>
        public int enable_sec;
    }

    public void Fields(RecordCodec c)
    {
        c.I32(ref dungeon_id, "ChallengeDungeon");
        c.I32(ref floor_id);
        c.I32(ref field_no, "Fields");
        c.Each(mobFieldNos, (c, ref field) => c.I32(ref field, "Fields"));
        c.Each(dest_floors, (c, ref floor) =>
        {
            c.I32(ref floor.floor_id);
            c.I32(ref floor.enable_sec);
        });
        c.Skip(4);
        c.I16(ref level);
        c.I32(ref limit_time);
        c.Bool(ref asClearPortal);
    }
}
