/// <summary>Table of maps with a fixed purpose in the game, such as the lobby.</summary>
public sealed class FieldSpecialData : DataParseImmediateListAbstract<int, FieldSpecialElement>
{
    public override bool Create(byte[]? bytes) => Create(null, bytes, ReadKeyBehindType, ReadElement, special => special.fieldId);

    public List<FieldSpecialElement> Find(int fieldNo) => FindInternal(fieldNo);
    public FieldSpecialElement? Find(int fieldspecial_type, int field_no) => Find(field_no).Find(special => special.type == fieldspecial_type);

    public FieldSpecialElement? Find(string? heightMapName) =>
        string.IsNullOrEmpty(heightMapName) ? null : FindInternal(special => special.hightMapPath == heightMapName);

    protected override void Store(int key, FieldSpecialElement element)
    {
        base.Store(key, element);
        element.FillSlot();
    }

    static int ReadKeyBehindType(BinaryStreamReader reader)
    {
        reader.ReadInt();
        return reader.ReadInt();
    }
}
