/// <summary>
/// Loads the guide line's steps from their table and looks them up by chapter or by the quest in
/// their completion condition.
/// </summary>
public sealed class GuideLineData : DataAbstract<GuideLineElement>
{
    public override bool Create(byte[]? bytes) => Create("GuideLine", bytes, ReadElement);

    /// <summary>Appends the steps of a chapter to a queue, in their order.</summary>
    public void GetElementToQueue(Queue<GuideLineElement> queue, int groupdId)
    {
        foreach (var step in elements)
        {
            if (step.groupdId == groupdId)
                queue.Enqueue(step);
        }
    }

    public List<GuideLineElement> FindByGroupId(int groupdId) => FindAllInternal(step => step.groupdId == groupdId);
    /// <summary>
    /// Checking isQuestTarget matters because an AchieveClear step keeps achievement IDs in the
    /// same list, where an equal number would match the wrong step.
    /// </summary>
    public List<GuideLineElement> FindAllTargetQuest(int questId) => FindAllInternal(step => step.isQuestTarget && step.CheckConditionId(questId));
    public GuideLineElement? FindTargetQuest(int questId) => FindInternal(step => step.isQuestTarget && step.CheckConditionId(questId));
}
