namespace auth;

/// <summary>The pages of the account servers on which a player ties an account to a telephone number.</summary>
public sealed class SMSAuth : Component
{
    public enum AuthMethodType
    {
        Register,
        Calling,
        Release,
    }

    public enum SMSAuthResultCode
    {
        ClosedByWeb,
        ClosedByUser,
        SameAuthKey,
        AuthKeyFormatError,
        WebPageError,
        GetPasscodeError,
        CallingSuccess,
    }

    /// <summary>Opens a page. The callback runs once, when it is closed.</summary>
    public void OpenAccountWebview(string uuid, string authToken, AuthMethodType methodType, Action<SMSAuthResultCode> callback)
    {
        var page = Object.Add<AuthWebViewObject>();
        page.OnReceivedErrorEvent += _ =>
        {
            page.Remove();
            callback(SMSAuthResultCode.WebPageError);
        };
        page.PostURL($"https://{GameConstants.accountServerHost}/sms/prepare/", string.Join('&',
            HttpUtil.FormField("uuid", uuid),
            HttpUtil.FormField("legacy_token", authToken),
            HttpUtil.FormField("method_type_code", methodType.ToString().ToLowerInvariant())));
    }
}
