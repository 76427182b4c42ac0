/// <summary>The floors of all dungeons.</summary>
public sealed class ChallengeDungeonFloorData : DataParseRecordListAbstract<int, ChallengeDungeonFloorElement>
{
    /// <summary>Numbers that stand for no floor: the one where rewards lie, and the way out.</summary>
    public const int REWARD_FLOOR_NO = 999, EXIT_FLOOR_NO = 998;

    public override bool Create(byte[]? bytes) => Create(null, bytes, reader => reader.ReadInt(), ReadElement, floor => floor.dungeon_id);

    public ChallengeDungeonFloorElement? Find(int d_id, int f_id) => FindInternal(d_id).Find(floor => floor.floor_id == f_id);

    /// <summary>The floors of a dungeon from the first to the last.</summary>
    public ChallengeDungeonFloorElement[] Find(int d_id) =>
        [.. FindInternal(d_id).Where(floor => floor.floor_id != REWARD_FLOOR_NO).OrderBy(floor => floor.floor_id)];
}

public sealed class ChallengeDungeonFloorElement : ITableRecord
{
    public int dungeon_id, floor_id;
    public int field_no;

    /// <summary>The fields whose monsters are met; the first counts.</summary>
    public int[] mobFieldNos { get; } = new int[4];

    /// <summary>Where its portals lead, and when they open.</summary>
    public DestFloor[] dest_floors { get; } = new DestFloor[3];
    public int level;
    public int limit_time;

    /// <summary>Going through it clears the dungeon.</summary>
    public bool asClearPortal;

    public record struct DestFloor
    {
        public int floor_id;

        /// <summary>Seconds after the floor began.</summary>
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
