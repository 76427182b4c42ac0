public sealed class FieldStatusData : DataParseRecordDicAbstract<int, FieldStatusElement>
{
    public override bool Create(byte[]? bytes) =>
        Create(null, bytes, reader => reader.ReadInt(), ReadElement, status => status.field_id);

    public FieldStatusElement? Find(int field_id) => FindInternal(field_id);
}
