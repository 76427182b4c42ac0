/// <summary>Table of areas in which a script runs repeatedly. The game does not load this table.</summary>
public sealed class FieldScriptData : DataParseRecordListAbstract<int, FieldScriptElement>
{
    public override bool Create(byte[]? bytes) => Create("Fields", bytes, reader =>
    {
        reader.ReadInt();
        return reader.ReadInt();
    }, ReadElement, area => area.fieldNo);

    public List<FieldScriptElement> Find(int fieldNo) => FindInternal(fieldNo);
}

public sealed class FieldScriptElement : ITableRecord
{
    public int id, fieldNo;
    public Vector3 areaOrigin;
    public float areaRadius, areaHeight;
    public int interval;
    public string script = "";
    public byte shapeType;

    public void Fields(RecordCodec c)
    {
        c.I32(ref id);
        c.I32(ref fieldNo, "Fields");
        c.Vector(ref areaOrigin);
        c.F32(ref areaRadius);
        c.I32(ref interval);
        c.Str8(ref script);
        c.U8(ref shapeType);
        c.F32(ref areaHeight);
    }
}
