/// <summary>
/// Declares an int-keyed table with fieldless records; Create ignores its input and returns false.
/// </summary>
public sealed class RescueableQuestData : DataParseAllDicAbstract<int, RescueableQuestElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class RescueableQuestElement;
