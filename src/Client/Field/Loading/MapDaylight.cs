/// <summary>Moves the sun of a map by the server's time, so that everybody sees the same evening.</summary>
public sealed class MapDaylight : Component
{
    /// <summary>Length of a day in the game, in real hours.</summary>
    public const double DayLength = 2;

    /// <summary>Seconds between two steps of the light. They are too small to be seen.</summary>
    const double Pause = 1;

    /// <summary>
    /// Level from which on the player has nights, beginning with the next field. New players see the islands by day first.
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
