/// <summary>
/// Declares an int-keyed list table with fieldless records; Create ignores its input and returns
/// false.
/// </summary>
public sealed class MultiSetBoxData : DataParseRecordListAbstract<int, MultiSetBoxElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class MultiSetBoxElement;
