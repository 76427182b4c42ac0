public sealed class FieldData : DataParseRecordDicAbstract<int, FieldElement>
{
    public override bool Create(byte[]? bytes) =>
        Create("Fields", bytes, reader => reader.ReadInt(), ReadElement, field => field.field_no);

    public FieldElement? Find(int field_no) => FindInternal(field_no);
    public List<FieldElement> FindAll(Predicate<FieldElement> match) => FindAllInternal(match);
    public bool IsInternationalSpecialMap(int field_no) => Find(field_no)?.is_international_special_map ?? false;
}
