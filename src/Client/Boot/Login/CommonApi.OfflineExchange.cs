using System.Collections;

// Requests to the server while no character is on a map. Each request uses a separate, short connection.
public partial class CommonApi
{
    const float OfflineAuthTimeOut = 10;
    const float OldAuthTimeOut = 30;
    const double ShopConsumePause = 5;

    static readonly double lsatUserShopProductTime = Clock.Now;

    /// <summary>Sends a request and calls back with the response, or with null if there was no connection.</summary>
    public static IEnumerator OfflineConnectTask<T>(Action<T?> dst, AccountInfo accinfo, RequestPacket request) where T : ResponsePacket =>
        MorvikSetting.Instance.GetDataOnPlatform() is { IgnoreNeoAuthLogin: true }
            ? OldOfflineConnectTask(dst, accinfo, request)
            : NeoOfflineConnectTask(dst, accinfo, request);

    public static IEnumerator NeoOfflineConnectTask<T>(Action<T?> dst, AccountInfo accinfo, RequestPacket request) where T : ResponsePacket
    {
        TcpSocketWrapper? socket = null;
        T? answer = null;
        try
        {
            yield return AuthLoginTask((_, connection) => socket = connection, accinfo, TitleHosts(), OfflineAuthTimeOut, GameSystem.inst);
            if (socket is not null)
                yield return socket.exchangePaketTask<T>((reply, _) => answer = reply, request, (float)request.patience);
        }
        finally
        {
            socket?.closeSocket();
        }
        dst(answer);
    }

    /// <summary>Tries the hosts in turn until one answers the authentication, and sends the request to that host.</summary>
    public static IEnumerator OldOfflineConnectTask<T>(Action<T?> dst, AccountInfo info, RequestPacket request) where T : ResponsePacket
    {
        T? answer = null;
        foreach (var host in TitleHosts())
        {
            AuthResponse? auth = null;
            var socket = new TcpSocketWrapper();
            try
            {
                yield return socket.connectTask(host.host ?? "", host.port);
                if (!socket.Connected)
                    continue;
                yield return socket.exchangePaketTask<AuthResponse>((reply, _) => auth = reply,
                    new AuthRequest(info, ServerInfo.currentServerInfo?.proxyWebSiteCode), OldAuthTimeOut);
                if (IsAuthenticated(auth))
                    yield return socket.exchangePaketTask<T>((reply, _) => answer = reply, request, (float)request.patience);
            }
            finally
            {
                socket.closeSocket();
            }
            if (auth is not null)
                break;
        }
        dst(answer);
    }

    /// <summary>Reports a step of the start-up to the server, over a connection that is opened for this purpose.</summary>
    public static IEnumerator KpiCallTask(Action dst, KpiEventRequest.KpiType kpi_type, HostAndPort? connectTo = null)
    {
        yield return NetManager.inst.StartAuth(_ => { }, connectTo is { } host ? [host] : null, isNoDialog: true);
        yield return KpiCallTaskNoAuth(kpi_type);
        NetManager.inst.EndAuth();
        dst();
    }

    public static IEnumerator KpiCallTask(KpiEventRequest.KpiType kpi_type) => KpiCallTask(() => { }, kpi_type);

    /// <summary>Gives a character a product that was bought while no character was on a map.</summary>
    public static IEnumerator ShopProductConsumeAtTitleStartByGameProductId(Action<ServerApiResult> dst, AccountInfo info, int game_product_id, int target_character_no)
    {
        yield return new Until(() => Clock.Now - lsatUserShopProductTime >= ShopConsumePause);
        yield return OfflineConnectTask<ShopProductConsumeResponse>(reply => dst(reply?.result ?? ServerApiResult.GAMEAPIRESULT_HTTP_FAIL),
            info, new ShopProductConsumeRequest(0, target_character_no, false, game_product_id));
    }

    static HostAndPort[] TitleHosts() => ServerInfo.currentServerInfo?.serverMappingInfoList.GetTitleServerHostArray(true) ?? [];
}
