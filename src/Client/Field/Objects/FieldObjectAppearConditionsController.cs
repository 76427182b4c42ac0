/// <summary>An object that is already loaded, but appears on the map only at a certain time or state of a quest.</summary>
public sealed class FieldObjectAppearConditionsController(FieldObjectElement element)
{
    bool m_time, m_quest_state = element.quest_id == 0;

    public FieldObjectElement element { get; } = element;
    public FieldObjectController? controller { get; set; }

    public bool is_clear_conditions => m_time && m_quest_state;

    /// <summary>Updates the state of a quest. Returns whether the object may still appear.</summary>
    public bool SetQuestState(int quest_id, bool is_cleard)
    {
        if (element.IsClearQuestStateCondition(quest_id, is_cleard) is not { } isMet)
            return true;
        m_quest_state = isMet;
        return element.quest_id == 0 || element.quest_state switch { 0 => !is_cleard, 1 => true, _ => false };
    }

    /// <summary>Updates the current time. Returns whether the object may still appear.</summary>
    public bool SetNowTime(DateTime now_time) => m_time = element.IsCelarTimeCondition(now_time);
}
