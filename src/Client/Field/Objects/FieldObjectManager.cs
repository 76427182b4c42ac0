using System.Collections;

/// <summary>The things that stand in a field for some time, or after some quest. There are none yet.</summary>
public sealed partial class FieldObjectManager
{
    readonly Dictionary<int, bool> m_quest_clear_states = [];

    public IEnumerator ResetFieldObjects(int map_no)
    {
        yield break;
    }

    public void SetQuestState(int quest_id, bool is_cleard) => m_quest_clear_states[quest_id] = is_cleard;

    public void ClearQuestCache() => m_quest_clear_states.Clear();

    public void Update()
    {
    }
}
