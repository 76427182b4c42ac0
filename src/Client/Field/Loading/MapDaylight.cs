/// <summary>Moves the sun of a map by the server's time, so that all players see the same time of day.</summary>
public sealed class MapDaylight : Component
{
    /// <summary>Length of a game day, in real hours.</summary>
    public const double DayLength = 2;

    /// <summary>Seconds between two updates of the light. The changes are too small to be noticed.</summary>
    const double Pause = 1;

    /// <summary>
    /// Player level from which on nights are shown, beginning with the next map. New players first see the islands by day.
    /// </summary>
    const int FirstNight = 4;

    double nextStep;
    bool? isFirstDay;

    protected override void OnCreate() => Follow();

    protected override void OnUpdate()
    {
        if (Clock.Now >= nextStep)
            Follow();
    }

    void Follow()
    {
        nextStep = Clock.Now + Pause;
        if (PlayerController.inst.Exists() && PlayerController.inst.playerStatus.level is > 0 and var level)
            isFirstDay ??= level < FirstNight;
        if (isFirstDay == true)
        {
            SceneSettings.Daylight = Daylight.Day;
            return;
        }
        if (SceneManager.serverTimeManager.Exists())
            SceneSettings.Daylight = Daylight.At((float)(SceneManager.serverTimeManager.EmulationTime.TimeOfDay.TotalHours / DayLength % 1));
    }
}
