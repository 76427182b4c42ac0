public sealed class MountData : DataParseAllDicAbstract<int, MountElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class MountElement;
