/// <summary>Conditions under which a person of the field is shown or hidden.</summary>
public enum NPCConditionType : byte
{
    NON,
    QUEST_ACCEPT,
    QUEST_PROGRESS_HUNDRED,
    QUEST_CLEAR,
    ACHIEVE_ACCEPT,
}
