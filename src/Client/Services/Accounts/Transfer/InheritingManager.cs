using System.Collections;
using Morvik.Context;
using static auth.SMSAuth;

/// <summary>Lets players transfer accounts from another device to this one, or from this one to another.</summary>
public static class InheritingManager
{
    /// <summary>Asks new players whether they have an account already. Calls back with true if one was transferred.</summary>
    public static IEnumerator Execute(Action<bool> callback)
    {
        while (true)
        {
            var hasAccount = false;
            yield return InheritingMainWindow.Create(answer => hasAccount = answer);
            var result = SMSAuthResultCode.ClosedByUser;
            if (hasAccount)
                yield return StartCallingSmsAuth(code => result = code);
            if (hasAccount && result != SMSAuthResultCode.CallingSuccess)
                continue;
            callback(hasAccount);
            yield break;
        }
    }

    /// <summary>
    /// Lets the player transfer an account to or from this device. Calls back with true if another account has been transferred to this
    /// device.
    /// </summary>
    public static IEnumerator ExecuteSms(Action<bool> callback)
    {
        var type = SelectSmsAuthWindow.SmsAuthType.Unknown;
        yield return SelectSmsAuthWindow.Create(chosen => type = chosen);
        var result = SMSAuthResultCode.ClosedByUser;
        if (type == SelectSmsAuthWindow.SmsAuthType.Register)
            yield return ZovAuthService.RegisterAccount(code => result = code);
        else if (type == SelectSmsAuthWindow.SmsAuthType.Calling)
            yield return StartCallingSmsAuth(code => result = code);
        callback(result == SMSAuthResultCode.CallingSuccess);
    }

    static IEnumerator StartCallingSmsAuth(Action<SMSAuthResultCode> callback)
    {
        var result = SMSAuthResultCode.ClosedByUser;
        yield return ZovAuthService.CallingAccount(code => result = code);
        if (result is SMSAuthResultCode.AuthKeyFormatError or SMSAuthResultCode.WebPageError or SMSAuthResultCode.GetPasscodeError)
            yield return OkDialog.Create(null, "", $"{StringTable.LoginUI_Error}(code:109)", StringTable.CloseUI1,
                DialogBase.BackgroundType.Invisible, CanvasManager.Layer.Alert);
        callback(result);
    }
}
