/// <summary>
/// The one connection to the game server, there from start-up on: it sends, hands out what arrives and watches the line.
/// </summary>
public sealed partial class NetManager : Component
{
    public static NetManager inst { get; private set; } = null!;

    public SocketWrapper? socketWapper;

    public TcpSocketWrapper? tcpSocketWapper => socketWapper as TcpSocketWrapper;

    public bool isAuthLogin => socketWapper is not null;

    public bool isLogin => isAuthLogin && isLogined;

    /// <summary>The object of the own player, while it is in a field.</summary>
    public static SceneObject? MyPlayer => Scenes.Find("MyPlayer");

    /// <summary>Ends the connection, and with it every exchange that waits on it.</summary>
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
