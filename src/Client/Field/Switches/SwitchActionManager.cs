/// <summary>What the switches of a field have begun, one action each.</summary>
public sealed class SwitchActionManager
{
    readonly Dictionary<int, ISwitchAction> m_actions = [];

    public bool IsPlayingAction(int id) => m_actions.TryGetValue(id, out var action) && action.IsPlaying;

    /// <summary>Keeps what has begun; what ran under the same number ends.</summary>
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

    /// <summary>Forgets an action that has ended, unless another one has taken its number.</summary>
    public void RemoveAction(int id, ISwitchAction action)
    {
        if (m_actions.GetValueOrDefault(id) == action)
            m_actions.Remove(id);
    }
}
