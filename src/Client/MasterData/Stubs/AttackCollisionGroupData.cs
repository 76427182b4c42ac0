/// <summary>
/// Create reads nothing and returns false, even for null bytes.
/// </summary>
public sealed class AttackCollisionGroupData : DataParseRecordListAbstract<long, AttackCollisionGroupElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class AttackCollisionGroupElement;
