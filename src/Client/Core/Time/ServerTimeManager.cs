using System.Collections;

/// <summary>Keeps the server's time: asked for now and then, counted on in between.</summary>
public sealed class ServerTimeManager : Component
{
    const double GET_SEVERTIME_INTERVAL = 50;
    const double MostWait = 10;

    /// <summary>When the date moves this many seconds away from the game's own time, the machine slept, or somebody has set its clock.</summary>
    const double Leap = 5;

    DateTimeOffset lastDate = Clock.LocalTime;
    double intervalTimer;
    double emulationTimer;
    TaskHandle? serverRquestCR;

    /// <summary>The time as it last came from the server, nearly a minute ago perhaps.</summary>
    public DateTime SeverTime { get; private set; } = Clock.LocalTime.LocalDateTime;

    /// <summary>The time as it is now, for whatever begins or ends at its hour.</summary>
    public DateTime EmulationTime => SeverTime.AddSeconds(emulationTimer);

    bool isReqest => serverRquestCR is { IsDone: false };

    /// <summary>Asks for the time. Further callers wait for the same answer.</summary>
    public TaskHandle UpdateSeverTimeChace()
    {
        if (!isReqest)
            serverRquestCR = StartTask(Request());
        return serverRquestCR!;
    }

    public void Reset()
    {
        serverRquestCR?.Stop();
        intervalTimer = 0;
    }

    protected override void OnUpdate()
    {
        emulationTimer += Clock.Delta;
        var hasLeapt = Math.Abs((Clock.LocalTime - lastDate).TotalSeconds - Clock.Delta) > Leap;
        lastDate = Clock.LocalTime;
        if (isReqest || NetManager.inst is not { isLogin: true })
            return;
        intervalTimer += Clock.Delta;
        if (intervalTimer > GET_SEVERTIME_INTERVAL || hasLeapt)
            UpdateSeverTimeChace();
    }

    IEnumerator Request()
    {
        var startedAt = emulationTimer;
        var exchange = CommonApi.GetServerTimeOnLocale(time =>
        {
            SeverTime = time;
            // The answer was on its way for half of the time.
            emulationTimer = (emulationTimer - startedAt) * 0.5;
        });
        try
        {
            // The start of the game waits for this: a server that stays silent must not hold it up.
            var deadline = new RealSeconds(MostWait);
            yield return new Until(() => exchange.IsDone || deadline.IsDone);
        }
        finally
        {
            exchange.Stop();
            intervalTimer = 0;
        }
    }
}
