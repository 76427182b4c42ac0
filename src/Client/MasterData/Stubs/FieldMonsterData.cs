/// <summary>
/// Create returns false whatever the bytes hold, so no monsters load.
/// </summary>
public sealed class FieldMonsterData : DataParseRecordListAbstract<int, FieldMonsterElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class FieldMonsterElement;
