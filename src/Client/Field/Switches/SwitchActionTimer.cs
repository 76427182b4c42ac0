/// <summary>Ends the action of its object after some seconds. Time while the game is paused also counts.</summary>
public sealed class SwitchActionTimer : Component
{
    DateTimeOffset m_finish_time;

    public void SetRestTime(float rest_time) => m_finish_time = Clock.LocalTime.AddSeconds(rest_time);

    protected override void OnUpdate()
    {
        if (Clock.LocalTime >= m_finish_time)
            Get<ISwitchAction>()?.ClearAction();
    }
}
