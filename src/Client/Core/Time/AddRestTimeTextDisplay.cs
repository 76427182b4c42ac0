/// <summary>Adds a line with the remaining time to a label. The line disappears when the time is up.</summary>
public sealed class AddRestTimeTextDisplay : Component
{
    readonly RestTime m_rest_time = new();
    string m_base_name = "";
    Text? m_label;
    Action? m_callback;

    public Action? callback { set => m_callback = value; }

    public void SetRestTime(TimeSpan rest) => m_rest_time.SetRestTime(rest);

    protected override void OnCreate()
    {
        m_label = Object.GetBelow<Text>();
        // Keeps the text without the time, so that each update builds on it and the lines do not
        // pile up. Text that others give the label later is overwritten.
        m_base_name = m_label?.Value ?? "";
    }

    protected override void OnUpdate()
    {
        var rest = m_rest_time.rest_time;
        if (rest > TimeSpan.Zero)
        {
            Show($"{m_base_name}\n{CommonApi.GetRestTimeText(rest, is_date_indication: false)}");
            return;
        }
        // Restores the label and removes the component before the callback runs.
        Show(m_base_name);
        Remove();
        m_callback?.Invoke();
    }

    void Show(string text)
    {
        // The label may be missing or already destroyed; the countdown and the callback still work
        // then.
        if (m_label.Exists())
            m_label.Value = text;
    }
}
