public sealed class PetsData : DataParseRecordDicAbstract<int, PetsElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class PetsElement;
