/// <summary>
/// Loads no monster status; Create returns false without reading.
/// </summary>
public sealed class FieldMonsterStatusData : DataParseRecordDicAbstract<int, FieldMonsterStatusElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class FieldMonsterStatusElement;
