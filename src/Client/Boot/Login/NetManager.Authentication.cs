using System.Collections;
using System.Globalization;

// Authenticates the account at the beginning of every connection.
public partial class NetManager
{
    /// <summary>Error code for an authentication in which no server has accepted the account.</summary>
    public const int AuthFailed = 4097;

    const int AuthSucceeded = (int)ServerApiResult.GAMEAPIRESULT_OK;
    const double authTryTimeIgnoreDuration = 60;
    const float authTimeOutWaitTime = 10;

    double? lastAuthTryTime;

    /// <summary>Connects to a title server of the current group. If that fails, the player can try again until it works.</summary>
    public TaskHandle StartAuth() => StartAuth(null);

    public TaskHandle StartAuth(Action<int>? dest) => StartAuth(dest, null, isNoDialog: false);

    public TaskHandle StartAuth(Action<int>? dest, HostAndPort candidacyHost) => StartAuth(dest, [candidacyHost], isNoDialog: false);

    /// <summary>
    /// Connects to a server and calls back with 16 on success. If dialogs are switched off, there is only one attempt, and the callback
    /// also receives error codes.
    /// </summary>
    public TaskHandle StartAuth(Action<int>? dest, HostAndPort[]? candidacyHosts, bool isNoDialog)
    {
        candidacyHosts ??= ServerInfo.currentServerInfo?.serverMappingInfoList.GetTitleServerHostArray(true) ?? [];
        return StartTask(isNoDialog ? StartAuthInternalNoDialog(dest, candidacyHosts) : StartAuthInternal(dest, candidacyHosts));
    }

    public void EndAuth() => CloseSocket();

    IEnumerator StartAuthInternalNoDialog(Action<int>? dest, HostAndPort[] candidacyHosts)
    {
        yield return Morvik.CommonUtil.CheckMentenans(_ => { });
        if (Clock.Now - lastAuthTryTime < authTryTimeIgnoreDuration)
        {
            // The error code comes from the region's settings and may equal the code for success by mistake. Success must not be reported
            // without a connection.
            var code = MorvikSetting.Instance.GetDataOnPlatform()?.NeoAuthLoginOverloadErrorCode ?? AuthFailed;
            dest?.Invoke(code == AuthSucceeded ? AuthFailed : code);
            yield break;
        }
        if (socketWapper is { Connected: true })
        {
            dest?.Invoke(AuthSucceeded);
            yield break;
        }
        CloseSocket();

        var result = AuthFailed;
        lastAuthTryTime = Clock.Now;
        try
        {
            yield return CommonApi.AuthLoginTask((reply, connection) => result = Take(reply, connection),
                AccountInfo.inst, candidacyHosts, authTimeOutWaitTime, this);
        }
        finally
        {
            lastAuthTryTime = null;
        }
        dest?.Invoke(result);
    }

    IEnumerator StartAuthInternal(Action<int>? dest, HostAndPort[] candidacyHosts)
    {
        while (true)
        {
            var code = AuthFailed;
            yield return StartAuthInternalNoDialog(result => code = result, candidacyHosts);
            if (code == AuthSucceeded)
            {
                dest?.Invoke(code);
                yield break;
            }
            if (code == AuthResponse.RESULT_NOT_ENOUGH_VERSION)
                yield return InitGameSystem.AppUpate();
            yield return CommonApiBase.MessageBoxTask(null, "", TextOfAuthFailure(code), StringTable.RetryUI1);
            if (CommonApi.isLastAuthGm && code == AuthResponse.RESULT_MAINTENANCE)
            {
                dest?.Invoke(code);
                yield break;
            }
        }
    }

    /// <summary>
    /// Message for the player about a failed authentication. An unreachable server is assumed to be closed for maintenance, even if there
    /// is no maintenance notice.
    /// </summary>
    public static string TextOfAuthFailure(int code) => code switch
    {
        AuthResponse.RESULT_MAINTENANCE => Services.mentenansSettingService.setting.mentenansInfo.text is { Length: > 0 } text ? text : StringTable.SystemUI1,
        < 0 or AuthFailed => StringTable.SystemUI1,
        _ => StringTable.SystemUI3,
    };

    int Take(AuthResponse reply, TcpSocketWrapper? connection)
    {
        if (connection is null)
            return reply.inResult is AuthResponse.RESULT_MAINTENANCE or AuthResponse.RESULT_NOT_ENOUGH_VERSION ? reply.inResult : AuthFailed;
        socketWapper = connection;
        hostAndPort = connection.ConnectToHost;
        banLv = reply.inBanLevelNo;
        dispBanLv = reply.banLevel;
        isBanAccountMove = reply.isBanAccountMove;
        isInspection = reply.isInspection;
        banLostHour = reply.banLostHour;
        banTradeLostHour = reply.banTradeLostHour;
        banStartTime = reply.banStartTime;
        if (DateTime.TryParse(reply.accountCreateTime, CultureInfo.InvariantCulture, DateTimeStyles.None, out var created))
            firstBootDateTime = created;
        termAgreeTime = reply.tosAgreeTime;
        return reply.inResult;
    }
}
