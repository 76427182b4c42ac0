public sealed class QuestData : DataParseRecordDicAbstract<int, QuestElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class QuestElement;
