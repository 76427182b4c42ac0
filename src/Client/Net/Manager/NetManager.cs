/// <summary>
/// The game's only connection to the game server, which exists from the start of the game. It sends requests, passes messages on and
/// notices when the connection is lost.
/// </summary>
public sealed partial class NetManager : Component
{
    public static NetManager inst { get; private set; } = null!;

    public SocketWrapper? socketWapper;

    public TcpSocketWrapper? tcpSocketWapper => socketWapper as TcpSocketWrapper;

    public bool isAuthLogin => socketWapper is not null;

    public bool isLogin => isAuthLogin && isLogined;

    /// <summary>Scene object of the player's character; null outside a map.</summary>
    public static SceneObject? MyPlayer => Scenes.Find("MyPlayer");

    /// <summary>Ends the connection and all requests that wait for a response.</summary>
    public void CloseSocket()
    {
        CommonApi.taskBlockGroup.ClearBlock();
        ClearResponsePacket();
        socketWapper?.closeSocket();
        socketWapper = null;
    }

    protected override void OnCreate() => inst = this;

    protected override void OnEnable() => GameLoop.Add(Phase.Network, RunFrame);

    protected override void OnDisable() => GameLoop.Remove(Phase.Network, RunFrame);

    protected override void OnDestroy()
    {
        CloseSocket();
        if (inst == this)
            inst = null!;
    }

    void RunFrame()
    {
        if (isLostConnectionInField || isLostConnectionInLoginWorking)
        {
            StartReloginWithConfirmation();
            return;
        }
        if (isLost && !isLoginWorking)
        {
            Log.Warning("net", "The connection to the server is lost.");
            CloseSocket();
        }
        if (socketWapper is { } socket)
            ExecuteReceivePacket(socket);
        UpdateHeartBeat();
        UpdateDamageAnnul();
        UpdateProgress();
        DropExpiredCharaInfo();
        CheckStartAsyncProcess();
    }
}
