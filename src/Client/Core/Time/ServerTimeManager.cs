using System.Collections;

/// <summary>Keeps track of the server's time. It requests the time regularly, and counts on by itself between the requests.</summary>
public sealed class ServerTimeManager : Component
{
    const double GET_SEVERTIME_INTERVAL = 50;
    const double MostWait = 10;

    /// <summary>
    /// Maximum difference in seconds between the time that has passed on the device's clock since the last frame and the measured length of
    /// the frame. If it is larger, the computer was asleep or its clock was changed, so the server's time is requested again.
    /// </summary>
    const double Leap = 5;

    DateTimeOffset lastDate = Clock.LocalTime;
    double intervalTimer;
    double emulationTimer;
    TaskHandle? serverRquestCR;

    /// <summary>The time that the server sent last, which may be nearly a minute old.</summary>
    public DateTime SeverTime { get; private set; } = Clock.LocalTime.LocalDateTime;

    /// <summary>The current server time, for everything that begins or ends at a certain time.</summary>
    public DateTime EmulationTime => SeverTime.AddSeconds(emulationTimer);

    bool isReqest => serverRquestCR is { IsDone: false };

    /// <summary>Requests the server's time. If a request is already running, its coroutine is returned.</summary>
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
            // Estimates the age of the response: the server has sent it about halfway through the waiting time.
            emulationTimer = (emulationTimer - startedAt) * 0.5;
        });
        try
        {
            // Limits the wait for the response, because the start of the game waits for this request.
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
