/// <summary>Table of the forts for which alliances fight.</summary>
public sealed class SiegeFortsData : DataParseAllDicAbstract<int, SiegeFortsElement>
{
    public override bool Create(byte[]? bytes) =>
        Create("SiegeForts", bytes, reader => reader.ReadInt(), ReadElement, fort => fort.fort_no);

    public SiegeFortsElement? Find(int fort_no) => FindInternal(fort_no);

    public SiegeFortsElement? FindFromFieldNo(int fieldNo, bool searchAttackFort, bool searchReleaseFort) => fieldNo < 1 ? null
        : FindInternal(fort => searchAttackFort && fort.fort_field_no.Contains(fieldNo)
            || searchReleaseFort && fort.released_field_no.Contains(fieldNo));

    public SiegeFortsElement? FindFromAttackFortFieldNo(int fieldNo) => FindFromFieldNo(fieldNo, true, false);
    public SiegeFortsElement? FindFromReleaseFortFieldNo(int fieldNo) => FindFromFieldNo(fieldNo, false, true);

    /// <summary>Whether some forts are only for advanced alliances.</summary>
    public bool hasAdvanceTower => FindInternal(fort => fort.fortsType == SiegeFortsElement.FortsType.Advance) is not null;

    public bool IsFortField(int fieldNo) => FindFromFieldNo(fieldNo, true, true) is not null;
}
