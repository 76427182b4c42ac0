/// <summary>
/// Declares an int-keyed list table with fieldless records; Create ignores its input and returns
/// false.
/// </summary>
public sealed class QuestDirectClearData : DataParseAllListAbstract<int, QuestDirectClearElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class QuestDirectClearElement;
