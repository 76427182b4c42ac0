public sealed class FieldEntranceElement : ITableRecord
{
    public int field_no;
    public byte field_entrance_no;
    public float position_x, position_y, position_z;
    public float angle;

    public Vector3 position => new(position_x, position_y, position_z);

    public void Fields(RecordCodec c)
    {
        c.I32(ref field_no, "Fields");
        c.U8(ref field_entrance_no);
        c.F32(ref position_x);
        c.F32(ref position_y);
        c.F32(ref position_z);
        c.F32(ref angle);
    }
}
