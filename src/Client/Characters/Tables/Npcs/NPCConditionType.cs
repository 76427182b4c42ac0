/// <summary>Conditions under which an NPC is shown or hidden.</summary>
public enum NPCConditionType : byte
{
    NON,
    QUEST_ACCEPT,
    QUEST_PROGRESS_HUNDRED,
    QUEST_CLEAR,
    ACHIEVE_ACCEPT,
}
