using System.Collections;
using System.Globalization;

// Every connection begins with the proof of whose account this is.
public partial class NetManager
{
    /// <summary>No server let the account in.</summary>
    public const int AuthFailed = 4097;

    const int AuthSucceeded = (int)ServerApiResult.GAMEAPIRESULT_OK;
    const double authTryTimeIgnoreDuration = 60;
    const float authTimeOutWaitTime = 10;

    double? lastAuthTryTime;

    /// <summary>Connects to a title server of the current group, and asks the player to try again until that has worked.</summary>
    public TaskHandle StartAuth() => StartAuth(null);

    public TaskHandle StartAuth(Action<int>? dest) => StartAuth(dest, null, isNoDialog: false);

    public TaskHandle StartAuth(Action<int>? dest, HostAndPort candidacyHost) => StartAuth(dest, [candidacyHost], isNoDialog: false);

    /// <summary>Calls back with 16 once there is a connection. Without dialogs it tries once and also reports what went wrong.</summary>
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
            // The region's code may be that of a success, but there is no connection.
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

    /// <summary>The message for the player. A server that cannot be reached counts as closed, but its notice may be missing.</summary>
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
