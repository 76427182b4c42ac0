/// <summary>What must have happened before somebody is shown, or hidden.</summary>
public enum NPCConditionType : byte
{
    NON,
    QUEST_ACCEPT,
    QUEST_PROGRESS_HUNDRED,
    QUEST_CLEAR,
    ACHIEVE_ACCEPT,
}
