using System.Collections;
using auth;
using com.dravono.auth;

namespace Morvik.Context;

/// <summary>Access to the player's account. Operations that are not available on a desktop fail at once.</summary>
public static class ZovAuthService
{
    public const string authTitle = "morvik";

    /// <summary>Whether the account is linked to a telephone number.</summary>
    public static bool isSmsLinked { get; private set; }

    public static string dravonoID => Services.zovAuthService.dravonoID;
    public static string dravonoToken => Services.zovAuthService.dravonoToken;
    public static bool isAnswered => Services.zovAuthService.isAnswered;
    public static bool isFull => Services.zovAuthService.isFull;
    public static AuthenticationFrom authForm => Services.zovAuthService.authFrom;

    public static bool isSuccess(AuthResultCode code) => AuthenticationState.isSuccess(code);

    /// <summary>Signs the player in. The callback receives the result, and true if the account is not the same as last time.</summary>
    public static TaskHandle Login(Action<AuthResultCode, bool> callback)
    {
        return Start(Steps());

        IEnumerator Steps()
        {
            var result = AuthResultCode.UNKNOWN;
            var isChange = false;
            yield return Services.zovAuthService.Login((code, change) => (result, isChange) = (code, change));
            if (isSuccess(result))
                yield return CheckSmsLinked();
            callback(result, isChange);
        }
    }

    /// <summary>
    /// Renews the token for the web API and the game servers. If the device's key now belongs to another account, for example because a guest has
    /// reached another host's world, the player is told, and the game closes.
    /// </summary>
    public static TaskHandle RefreshToken(Action<bool> callback)
    {
        return Start(Steps());

        IEnumerator Steps()
        {
            var isValid = false;
            yield return Services.zovAuthService.RefreshToken(isRenewed => isValid = isRenewed);
            if (isValid && dravonoID != AccountInfo.inst.unique_id)
            {
                yield return DialogUtil.ApplicationCloseDialog();
                yield return new Until(() => false);
            }
            if (isValid)
                AccountInfo.SetDravonoToken(dravonoToken);
            callback(isValid);
        }
    }

    public static TaskHandle CheckToken(Action<bool> callback) => Start(Services.zovAuthService.CheckToken(callback));

    /// <summary>
    /// Checks whether the account is linked to a telephone number. If the server's response cannot be read, the stored value stays
    /// unchanged.
    /// </summary>
    public static TaskHandle CheckSmsLinked() => Start(dravonoToken.Length == 0 ? Nothing() : Services.httpService.SendGetRequest(
        answer => HttpUtil.ReadJson(answer, json => isSmsLinked = json.GetProperty("relation").GetBoolean()),
        $"https://{GameConstants.accountServerHost}/get/relation/uuid?" + string.Join('&',
            HttpUtil.FormField("auth_title_code", authTitle),
            HttpUtil.FormField("legacy_token", dravonoToken),
            HttpUtil.FormField("uuid", dravonoID))));

    public static TaskHandle GoogleSignIn(Action<AuthResultCode, bool> callback) =>
        Start(Unavailable("The sign-in of a phone's platform", () => callback(AuthResultCode.ERROR_CANT_FIND_GOOGLE_ACCOUNT, false)));

    public static TaskHandle AccountMigration(SMSAuth.AuthMethodType methodType, Action<bool>? migrationresultCallback) =>
        Start(Unavailable($"Account transfer ({methodType})", () => migrationresultCallback?.Invoke(false)));

    /// <summary>Loads the account that is linked to a telephone number.</summary>
    public static TaskHandle CallingAccount(Action<SMSAuth.SMSAuthResultCode>? callback) => OpenPage(SMSAuth.AuthMethodType.Calling, callback);

    /// <summary>Links the account to a telephone number.</summary>
    public static TaskHandle RegisterAccount(Action<SMSAuth.SMSAuthResultCode>? callback) => OpenPage(SMSAuth.AuthMethodType.Register, callback);

    public static void OpenFaqWebPage() =>
        Device.Main.OpenAddress($"https://{GameConstants.accountServerHost}/sms/{ToLanguageTypeForZovAuth(StringTable.uiLanguageType)}/index.html");

    /// <summary>Language code that the account servers and the file with the maintenance notices use.</summary>
    public static string ToLanguageTypeForZovAuth(LanguageType languageType) => languageType switch
    {
        LanguageType.Japanese => "ja",
        LanguageType.Korean => "ko",
        LanguageType.Chinese => "zh-CN",
        LanguageType.Taiwanese => "zh-TW",
        LanguageType.Thai => "th",
        LanguageType.French => "fr",
        LanguageType.German => "de",
        LanguageType.Portuguese => "pt",
        LanguageType.Russian => "ru",
        LanguageType.Spanish => "es",
        LanguageType.Hindi => "hi",
        LanguageType.Bengali => "bn",
        LanguageType.Arabic => "ar",
        LanguageType.Indonesian => "id",
        LanguageType.Vietnamese => "vi",
        _ => "en",
    };

    static TaskHandle OpenPage(SMSAuth.AuthMethodType method, Action<SMSAuth.SMSAuthResultCode>? callback)
    {
        return Start(Steps());

        IEnumerator Steps()
        {
            SMSAuth.SMSAuthResultCode? result = null;
            // Renews the token, which may have expired if the title screen was open for a long time.
            yield return RefreshToken(_ => { });
            Services.zovSmsAuthService.OpenAccountWebview(dravonoID, dravonoToken, method, code => result = code);
            yield return new Until(() => result is not null);
            yield return CheckSmsLinked();
            callback?.Invoke(result!.Value);
        }
    }

    static TaskHandle Start(IEnumerator steps) => Services.zovAuthService.StartTask(steps);

    static IEnumerator Nothing()
    {
        yield break;
    }

    static IEnumerator Unavailable(string what, Action answer)
    {
        Log.Info("account", $"{what} is not available on a desktop.");
        answer();
        yield break;
    }
}
