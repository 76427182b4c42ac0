/// <summary>Table of the maps on which healing items have no effect.</summary>
public sealed class RecoveryInvalidFieldData : DataParseAllDicAbstract<int, RecoveryInvalidFieldElement>
{
    public override bool Create(byte[]? bytes) => Create(null, bytes, reader => reader.ReadInt(), ReadElement, field => field.fieldNo);

    /// <summary>
    /// The presence of a row is the whole information: null means that the map isn't listed and
    /// healing items work there.
    /// </summary>
    public RecoveryInvalidFieldElement? Find(int fieldNo) => FindInternal(fieldNo);
}

public sealed class RecoveryInvalidFieldElement : ITableRecord
{
    public int fieldNo;

    /// <summary>
    /// The map's ID is both the only column and the table's key.
    /// </summary>
    public void Fields(RecordCodec c) => c.I32(ref fieldNo, "Fields");

    public override string ToString() => $"fieldNo:{fieldNo}";
}
