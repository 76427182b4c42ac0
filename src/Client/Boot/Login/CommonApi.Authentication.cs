using System.Collections;
using Morvik.Context;

public partial class CommonApi
{
    const int AuthAttempts = 4;
    const double AuthRetryPause = 1;

    /// <summary>Whether the account that was authenticated last belongs to the game's staff.</summary>
    public static bool isLastAuthGm { get; private set; }

    /// <summary>
    /// Connects to the first host that answers, and authenticates the account there. Calls back with the last response (a substitute if
    /// there was none) and, on success, with the connection, which the caller must close.
    /// </summary>
    public static IEnumerator AuthLoginTask(Action<AuthResponse, TcpSocketWrapper?>? dst, AccountInfo accinfo, HostAndPort[] trying_hostS,
        float eachTimeout, Component corutineHolder)
    {
        isLastAuthGm = false;
        AuthResponse? answer = null;
        TcpSocketWrapper? socket = null;
        try
        {
            for (var host = 0; answer is null && host < trying_hostS.Length; host++)
            {
                for (var left = AuthAttempts; left > 0 && accinfo.unique_id.Length > 0; left--)
                {
                    answer = null;
                    socket?.closeSocket();
                    socket = new();
                    yield return socket.connectTask(trying_hostS[host].host ?? "", trying_hostS[host].port);
                    if (socket.Connected)
                        yield return corutineHolder.StartTask(socket.exchangePaketTask<AuthResponse>((reply, _) => answer = reply,
                            new AuthRequest(accinfo, ServerInfo.currentServerInfo?.proxyWebSiteCode), eachTimeout));
                    else
                        yield return new RealSeconds(AuthRetryPause);

                    if (answer is { inResult: AuthResponse.RESULT_INVTOKEN } && left > 1)
                        yield return ZovAuthService.RefreshToken(_ => { });
                    else if (answer is not (null or { inResult: AuthResponse.RESULT_BADTIMING }))
                        break;
                }
            }
            answer ??= new() { inResult = AuthResponse.RESULT_MAINTENANCE };
            isLastAuthGm = answer.gmFlag;
            if (!IsAuthenticated(answer))
            {
                socket?.closeSocket();
                socket = null;
            }
            var handedOver = socket;
            socket = null;
            dst?.Invoke(answer, handedOver);
        }
        finally
        {
            socket?.closeSocket();
        }
    }

    /// <summary>Whether the server has accepted the account. Staff accounts are also accepted during maintenance.</summary>
    static bool IsAuthenticated(AuthResponse? answer) => answer is
        { inResult: (byte)ServerApiResult.GAMEAPIRESULT_OK } or { inResult: AuthResponse.RESULT_MAINTENANCE, gmFlag: true };
}
