public sealed class FieldMonsterElement : ITableRecord
{
    public int field_no;
    public int monster_no;
    public int mobstatus_no;

    /// <summary>Two opposite corners of the area in which the monsters appear.</summary>
    public Vector3 respawn_begin, respawn_end;

    public int group_no;
    public float weight;
    public int dungeonSpownCount;

    /// <summary>Whether the monster appears only when another monster summons it, or together with others.</summary>
    public bool isCalled => dungeonSpownCount < 0;

    public void Fields(RecordCodec c)
    {
        c.I32(ref field_no, "Fields");
        c.I32(ref monster_no, "Monsters");
        c.Skip(2);
        c.I32(ref mobstatus_no, "FieldMonsterStatus");
        c.Skip(2);
        c.Vector(ref respawn_begin);
        c.Vector(ref respawn_end);
        c.I32(ref group_no);
        c.F32(ref weight);
        c.Skip(2);
        c.I32(ref dungeonSpownCount);
    }
}
