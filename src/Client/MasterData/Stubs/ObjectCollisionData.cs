public sealed class ObjectCollisionData : DataParseAllDicAbstract<int, ObjectCollisionElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class ObjectCollisionElement;
