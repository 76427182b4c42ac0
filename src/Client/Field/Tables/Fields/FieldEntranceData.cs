/// <summary>Table of the entrances at which characters arrive on a map.</summary>
public sealed class FieldEntranceData : DataParseRecordListAbstract<int, FieldEntranceElement>
{
    public override bool Create(byte[]? bytes) =>
        Create(null, bytes, reader => reader.ReadInt(), ReadElement, entrance => entrance.field_no);

    public List<FieldEntranceElement> FindMapNoList(int fieldNo) => FindInternal(fieldNo);

    public FieldEntranceElement? Find(int in_field_no, int in_entrance_no) =>
        FindMapNoList(in_field_no).Find(entrance => entrance.field_entrance_no == (byte)in_entrance_no);
}
