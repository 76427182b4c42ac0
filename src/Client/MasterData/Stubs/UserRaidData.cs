public sealed class UserRaidData : DataParseRecordDicAbstract<int, UserRaidElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class UserRaidElement;
