/// <summary>A countdown on the device's clock.</summary>
public sealed class RestTime
{
    DateTimeOffset m_finish_time;

    public TimeSpan rest_time => m_finish_time > Clock.LocalTime ? m_finish_time - Clock.LocalTime : TimeSpan.Zero;

    public void SetRestTime(TimeSpan rest) => m_finish_time = Clock.LocalTime + rest;

    /// <summary>Takes the end and the present moment of another clock.</summary>
    public void SetRestTime(DateTime finish, DateTime now) => SetRestTime(finish - now);
}
