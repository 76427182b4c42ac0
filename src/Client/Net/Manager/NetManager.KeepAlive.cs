using System.Globalization;

// While a character is on a map, the connection counts as lost if the server is silent for too long, if a ping gets no response, or if the
// game was in the background for too long.
public partial class NetManager
{
    static readonly PingRequestPacket Ping = new();

    readonly Stopwatch heartBeatStopwatch = new();
    readonly Stopwatch pingSendStopwatch = new();
    readonly Stopwatch pingStopwatch = new();
    readonly Stopwatch backgroundStopwatch = new();

    /// <summary>Response time of the latest ping in milliseconds.</summary>
    public long lastPingTime { get; private set; }

    /// <summary>Whether a character is on a map.</summary>
    public bool isLogined
    {
        get;
        set
        {
            field = value;
            if (value)
                StartHeartBeat();
            else
                StopHeartBeat();
        }
    }

    static ConstData Constants => GlobalResources.instance.constData;

    // Milliseconds that the game may spend in the background; 0 if the current map sets no limit.
    int backgroundTimeout
    {
        get
        {
            var row = Constants.backgroundTimeouts.Find(row => Number(row.value[0]) == channelFieldNo);
            return (Number(row?.value[1]) ?? 0) * 1000;
        }
    }

    public void StartHeartBeat()
    {
        heartBeatStopwatch.Restart();
        pingSendStopwatch.Restart();
    }

    public void StopHeartBeat()
    {
        heartBeatStopwatch.Reset();
        pingSendStopwatch.Reset();
        pingStopwatch.Reset();
        backgroundStopwatch.Reset();
    }

    protected override void OnPause(bool paused)
    {
        if (!isLogin)
            return;
        if (paused)
        {
            backgroundStopwatch.Restart();
            return;
        }
        backgroundStopwatch.Stop();
        heartBeatStopwatch.Reset();
        pingStopwatch.Reset();
        if (!Device.Main.CanReach(hostAndPort.host))
            StartReloginWithConfirmation();
    }

    void UpdateHeartBeat()
    {
        if (!isLogin)
            return;
        if (!pingStopwatch.IsRunning && pingSendStopwatch.ElapsedMilliseconds >= Constants.pingSendInterval)
        {
            pingSendStopwatch.Restart();
            pingStopwatch.Restart();
            SendPacket(Ping);
        }
        // Does not count a late ping response while received messages still wait to be handled, because the response may be among them.
        if (!isBehind && IsOver(pingStopwatch, Constants.pingTimeOut) || IsOver(heartBeatStopwatch, Constants.heartBeatTimeout) || WasAwayTooLong())
            StartReloginWithConfirmation();
    }

    bool WasAwayTooLong()
    {
        var away = backgroundStopwatch.ElapsedMilliseconds;
        if (away == 0 || backgroundStopwatch.IsRunning)
            return false;
        backgroundStopwatch.Reset();
        return backgroundTimeout is > 0 and var limit && away >= limit;
    }

    void PingAnswered()
    {
        if (!pingStopwatch.IsRunning)
            return;
        lastPingTime = pingStopwatch.ElapsedMilliseconds;
        pingStopwatch.Reset();
    }

    // If the limit is below 1, the time is not limited.
    static bool IsOver(Stopwatch watch, int limit) => limit >= 1 && watch.ElapsedMilliseconds > limit;

    static int? Number(string? text) =>
        int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var number) ? number : null;
}
