/// <summary>A countdown based on the device's clock.</summary>
public sealed class RestTime
{
    DateTimeOffset m_finish_time;

    public TimeSpan rest_time => m_finish_time > Clock.LocalTime ? m_finish_time - Clock.LocalTime : TimeSpan.Zero;

    public void SetRestTime(TimeSpan rest) => m_finish_time = Clock.LocalTime + rest;

    /// <summary>Sets the countdown from an end time and the current time, both from another clock.</summary>
    public void SetRestTime(DateTime finish, DateTime now) => SetRestTime(finish - now);
}
