/// <summary>Runs an action after a delay, once or repeatedly.</summary>
public sealed class ActionTimer : Component
{
    readonly RestTime m_rest_time = new();
    TimeSpan m_interval;
    Action? m_action;
    bool m_is_once;

    /// <summary>
    /// Does not change a delay that is already running; the new value is read at the start and at
    /// each repeat.
    /// </summary>
    public TimeSpan interval { set => m_interval = value; }
    public Action? action { set => m_action = value; }
    public bool is_once { set => m_is_once = value; }

    public void SetRestTime(TimeSpan rest) => m_rest_time.SetRestTime(rest);

    /// <summary>
    /// Replaces any rest time that was set before the start.
    /// </summary>
    protected override void OnStart() => SetRestTime(m_interval);

    protected override void OnUpdate()
    {
        if (m_rest_time.rest_time > TimeSpan.Zero)
            return;
        // Sets the next delay before the action runs, so that a call to SetRestTime inside the
        // action is not overwritten.
        if (m_is_once)
            Remove();
        else
            SetRestTime(m_interval);
        m_action?.Invoke();
    }
}
