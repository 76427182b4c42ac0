/// <summary>A thing that waits, already loaded, for its time and its quest.</summary>
public sealed class FieldObjectAppearConditionsController(FieldObjectElement element)
{
    bool m_time, m_quest_state = element.quest_id == 0;

    public FieldObjectElement element { get; } = element;
    public FieldObjectController? controller { get; set; }

    public bool is_clear_conditions => m_time && m_quest_state;

    /// <summary>Takes news of a quest and answers whether it is still worth waiting.</summary>
    public bool SetQuestState(int quest_id, bool is_cleard)
    {
        if (element.IsClearQuestStateCondition(quest_id, is_cleard) is not { } isMet)
            return true;
        m_quest_state = isMet;
        return element.quest_id == 0 || element.quest_state switch { 0 => !is_cleard, 1 => true, _ => false };
    }

    /// <summary>Takes the time and answers whether it is still worth waiting.</summary>
    public bool SetNowTime(DateTime now_time) => m_time = element.IsCelarTimeCondition(now_time);
}
