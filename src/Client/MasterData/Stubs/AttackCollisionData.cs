/// <summary>
/// Create ignores the bytes and returns false; elements carry no data.
/// </summary>
public sealed class AttackCollisionData : DataParseRecordDicAbstract<long, AttackCollisionElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class AttackCollisionElement;
