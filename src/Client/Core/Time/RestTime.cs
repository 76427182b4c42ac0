/// <summary>A countdown based on the device's clock.</summary>
public sealed class RestTime
{
    DateTimeOffset m_finish_time;

    public TimeSpan rest_time => m_finish_time > Clock.LocalTime ? m_finish_time - Clock.LocalTime : TimeSpan.Zero;

    public void SetRestTime(TimeSpan rest) => m_finish_time = Clock.LocalTime + rest;

    /// <summary>
    /// Sets the countdown to the difference between an end time and the current time. Both come from the same clock, which may differ from
    /// the device's.
    /// </summary>
    public void SetRestTime(DateTime finish, DateTime now) => SetRestTime(finish - now);
}
