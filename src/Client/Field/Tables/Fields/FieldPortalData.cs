public sealed class FieldPortalData : DataParseAllListAbstract<int, FieldPortalElement>
{
    public override bool Create(byte[]? bytes) =>
        Create("FieldPortals", bytes, reader => reader.ReadInt(), ReadElement, portal => portal.field_no);

    public List<FieldPortalElement> FindFieldIDList(int fieldNo) => FindInternal(fieldNo);
    public FieldPortalElement? FindFromPortalId(int portal_id) => FindInternal(portal => portal.portal_id == portal_id);
}
