/// <summary>Table of the quests that unlock a new job. Players can complete them immediately by using items.</summary>
public sealed class ForceJobChangeQuestData : DataAbstract<ForceJobChangeQuestElement>
{
    public override bool Create(byte[]? bytes) => Create(null, bytes, ReadElement);

    public ForceJobChangeQuestElement? Find(int fromJobNo, int forJobNo) => FindInternal(quest => quest.Matches(fromJobNo, forJobNo));
    public List<ForceJobChangeQuestElement> FindAll(int fromJobNo, int forJobNo) => FindAllInternal(quest => quest.Matches(fromJobNo, forJobNo));
}

public sealed class ForceJobChangeQuestElement : ITableRecord
{
    /// <summary>ID of the job that the character must currently have; below 1 for any.</summary>
    public int fromJobNo;
    public int forJobNo;
    public List<int> questIds = [];

    public void Fields(RecordCodec c)
    {
        c.I32(ref fromJobNo, "Features");
        c.I32(ref forJobNo, "Features");
        questIds = QuestElement.Numbers(c.Str16(nameof(questIds)), StringSplitOptions.RemoveEmptyEntries);
    }

    internal bool Matches(int from, int to) => forJobNo == to && (fromJobNo < 1 || fromJobNo == from);
}
