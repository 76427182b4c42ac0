using System.Collections;
using System.Security.Cryptography;
using System.Text;
using Morvik.Context.PlayerPrefsService;

namespace com.dravono.auth;

/// <summary>
/// The account of this device. A secret that only the device knows stands for it at the account server, which makes an
/// account at the first sight of one and hands out tokens that expire. So nobody is asked for a name or password.
/// </summary>
public sealed class DravonoAuth : Component
{
    /// <summary>What the account server is asked; each takes a form.</summary>
    public const string LoginPath = "account/login", CheckPath = "account/check", PasscodePath = "account/passcode";

    static readonly SecretFile Kept = new("account");

    public string dravonoID { get; private set; } = "";
    public string dravonoToken { get; private set; } = "";
    public string countryCode => Device.Main.Locale.Split('-') is [_, .., var country] ? country : "";

    /// <summary>Whether the account server said anything when it was last asked.</summary>
    public bool isAnswered { get; private set; }

    /// <summary>Whether it had no room to keep a new account, or the sign-in.</summary>
    public bool isFull { get; private set; }

    public AuthenticationFrom authFrom => dravonoID.Length > 0 ? AuthenticationFrom.Mobile : AuthenticationFrom.None;

    /// <summary>Signs in. The callback gets the result and whether another account plays now.</summary>
    public IEnumerator Login(Action<AuthResultCode, bool> callback)
    {
        var lastDravonoID = dravonoID;
        var result = AuthResultCode.UNKNOWN;
        yield return Services.httpService.SendPostRequest(answer => result = Read(answer), "https", GameConstants.accountServerHost, LoginPath,
            new() { ["secret"] = Secret() });
        callback(result, dravonoID != lastDravonoID);
    }

    /// <summary>Gets a new token for the same account.</summary>
    public IEnumerator RefreshToken(Action<bool> callback) => Login((result, _) => callback(AuthenticationState.isSuccess(result)));

    /// <summary>Asks whether the token is still good.</summary>
    public IEnumerator CheckToken(Action<bool> callback) =>
        Services.httpService.SendPostRequest(answer => callback(answer is { Error: null }), "https", GameConstants.accountServerHost, CheckPath,
            new() { ["dravono_id"] = dravonoID, ["dravono_token"] = dravonoToken });

    /// <summary>Gives the device the account that a passcode stands for. The device's own secret opens it from then on.</summary>
    public IEnumerator OverwritePasscode(string passcode, string platform, Action<bool> callback)
    {
        var isTaken = false;
        yield return Services.httpService.SendPostRequest(answer => isTaken = AuthenticationState.isSuccess(Read(answer)), "https",
            GameConstants.accountServerHost, PasscodePath, new() { ["secret"] = Secret(), ["passcode"] = passcode, ["platform_code"] = platform });
        callback(isTaken);
    }

    static string Secret() => Kept.Read() is { } kept ? Encoding.ASCII.GetString(kept) : MakeSecret();

    // Saved before it is first sent: if the answer gets lost, the account can still be opened.
    static string MakeSecret()
    {
        ApplicationConfig.hasLostAccountKey = ApplicationConfig.lastAuthZovId.Length > 0;
        var secret = RandomNumberGenerator.GetHexString(64, lowercase: true);
        Kept.Write(Encoding.ASCII.GetBytes(secret));
        return secret;
    }

    AuthResultCode Read(HttpRequest? answer)
    {
        var isNew = false;
        isAnswered = answer is { Status: > 0 };
        isFull = answer is { Status: (int)System.Net.HttpStatusCode.InsufficientStorage };
        var isRead = HttpUtil.ReadJson(answer, account =>
        {
            isNew = account.GetProperty("is_new").GetBoolean();
            dravonoID = account.GetProperty("dravono_id").GetString()!;
            dravonoToken = account.GetProperty("dravono_token").GetString()!;
        });
        return !isRead ? AuthResultCode.UNKNOWN : isNew ? AuthResultCode.SUCCESS_NEW : AuthResultCode.SUCCESS;
    }
}
