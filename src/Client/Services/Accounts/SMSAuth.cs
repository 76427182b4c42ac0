using System.Collections;
using System.Text.RegularExpressions;
using Morvik.Context;
using PaidShop;

namespace auth;

/// <summary>Opens the web pages on which players transfer an account to another device or to this one.</summary>
public sealed partial class SMSAuth : Component
{
    const string SMSAuthURI = "sms/prepare/";

    string m_AuthKey = "";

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

    [GeneratedRegex(@"\A([a-zA-Z0-9]{111}|[a-zA-Z0-9]{109})\z")]
    static partial Regex Passcode { get; }

    /// <summary>Opens a web page. The callback runs once, when the player has finished there.</summary>
    public void OpenAccountWebview(string uuid, string authToken, AuthMethodType methodType, Action<SMSAuthResultCode> callback) =>
        StartTask(Show(string.Join('&',
            HttpUtil.FormField("country_code", Services.zovAuthService.countryCode),
            HttpUtil.FormField("auth_title_code", ZovAuthService.authTitle),
            HttpUtil.FormField("uuid", uuid),
            HttpUtil.FormField("legacy_token", authToken),
            HttpUtil.FormField("method_type_code", methodType.ToString().ToLowerInvariant()),
            HttpUtil.FormField("current_login_code", "device")), callback));

    IEnumerator Show(string form, Action<SMSAuthResultCode> callback)
    {
        var link = (string?)null;
        var result = SMSAuthResultCode.ClosedByUser;
        var window = PaidShopWebViewWindow.Open($"https://{GameConstants.accountServerHost}/{SMSAuthURI}", form, CanvasManager.Layer.Dialog);
        var view = window.GetWebViewWindow().WebViewObject!;
        view.onAccountLink = url =>
        {
            link = url;
            window.CloseWebView();
        };
        view.onError = () =>
        {
            result = SMSAuthResultCode.WebPageError;
            window.CloseWebView();
        };
        yield return Until.Gone(window);
        if (link is not null)
            yield return OverwritePasscode(Parameter(link, "at"), Parameter(link, "platform_code"), code => result = code);
        callback(result);
    }

    /// <summary>
    /// Transfers an account, which is identified by a passcode, to this device. Fails if the passcode has an invalid format.
    /// </summary>
    public IEnumerator OverwritePasscode(string passcode, string platformCode, Action<SMSAuthResultCode> callback)
    {
        if (passcode.Length == 0)
            callback(SMSAuthResultCode.ClosedByWeb);
        else if (!Passcode.IsMatch(passcode))
            callback(SMSAuthResultCode.AuthKeyFormatError);
        else if (passcode == m_AuthKey)
            callback(SMSAuthResultCode.SameAuthKey);
        else
            yield return Services.zovAuthService.OverwritePasscode(passcode, platformCode, isTaken =>
            {
                if (isTaken)
                    m_AuthKey = passcode;
                callback(isTaken ? SMSAuthResultCode.CallingSuccess : SMSAuthResultCode.GetPasscodeError);
            });
    }

    public static string Parameter(string url, string key) => url[(url.IndexOf(':') + 1)..].TrimStart('/').Split('&')
        .Where(field => field.StartsWith(key + "=", StringComparison.Ordinal))
        .Select(field => field[(key.Length + 1)..]).FirstOrDefault("");
}
