/// <summary>
/// Declares an int-keyed record table whose Create reads nothing and returns false.
/// </summary>
public sealed class SlotBuffData : DataParseRecordDicAbstract<int, SlotBuffElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class SlotBuffElement;
