/// <summary>Running actions of the switches (invisible areas) on a map, at most one per switch.</summary>
public sealed class SwitchActionManager
{
    readonly Dictionary<int, ISwitchAction> m_actions = [];

    public bool IsPlayingAction(int id) => m_actions.TryGetValue(id, out var action) && action.IsPlaying;

    /// <summary>Stores a running action, and ends the previous one of the same switch.</summary>
    public void AddAction(int id, ISwitchAction action)
    {
        ClearAction(id);
        m_actions[id] = action;
    }

    public void ClearAction(int id)
    {
        if (m_actions.Remove(id, out var action) && action.IsPlaying)
            action.ClearAction();
    }

    /// <summary>Removes an action that has ended, unless the switch has already started another one.</summary>
    public void RemoveAction(int id, ISwitchAction action)
    {
        if (m_actions.GetValueOrDefault(id) == action)
            m_actions.Remove(id);
    }
}
