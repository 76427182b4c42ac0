using System.Collections;
using System.Security.Cryptography;
using System.Text;
using Morvik.Context.PlayerPrefsService;

namespace com.dravono.auth;

/// <summary>
/// Signs in the account of this device. Instead of a name and password, the device sends a secret key that only this device knows. The
/// account server creates an account for each new key, and issues tokens that expire.
/// </summary>
public sealed class DravonoAuth : Component
{
    /// <summary>Paths on the account server. Each request sends a form.</summary>
    public const string LoginPath = "account/login", CheckPath = "account/check", PasscodePath = "account/passcode";

    static readonly SecretFile Kept = new("account");

    public string dravonoID { get; private set; } = "";
    public string dravonoToken { get; private set; } = "";
    public string countryCode => Device.Main.Locale.Split('-') is [_, .., var country] ? country : "";

    /// <summary>Whether the account server replied to the last request.</summary>
    public bool isAnswered { get; private set; }

    /// <summary>Whether the account server had no space left to store the account or the login.</summary>
    public bool isFull { get; private set; }

    public AuthenticationFrom authFrom => dravonoID.Length > 0 ? AuthenticationFrom.Mobile : AuthenticationFrom.None;

    /// <summary>Signs in. The callback receives the result, and true if the account is not the same as last time.</summary>
    public IEnumerator Login(Action<AuthResultCode, bool> callback)
    {
        var lastDravonoID = dravonoID;
        var result = AuthResultCode.UNKNOWN;
        yield return Services.httpService.SendPostRequest(answer => result = Read(answer), "https", GameConstants.accountServerHost, LoginPath,
            new() { ["secret"] = Secret() });
        callback(result, dravonoID != lastDravonoID);
    }

    /// <summary>Requests a new token for the same account.</summary>
    public IEnumerator RefreshToken(Action<bool> callback) => Login((result, _) => callback(AuthenticationState.isSuccess(result)));

    /// <summary>Asks the account server whether the token is still valid.</summary>
    public IEnumerator CheckToken(Action<bool> callback) =>
        Services.httpService.SendPostRequest(answer => callback(answer is { Error: null }), "https", GameConstants.accountServerHost, CheckPath,
            new() { ["dravono_id"] = dravonoID, ["dravono_token"] = dravonoToken });

    /// <summary>
    /// Transfers an account, which is identified by a passcode, to this device. From then on, the account is opened with this device's
    /// secret key.
    /// </summary>
    public IEnumerator OverwritePasscode(string passcode, string platform, Action<bool> callback)
    {
        var isTaken = false;
        yield return Services.httpService.SendPostRequest(answer => isTaken = AuthenticationState.isSuccess(Read(answer)), "https",
            GameConstants.accountServerHost, PasscodePath, new() { ["secret"] = Secret(), ["passcode"] = passcode, ["platform_code"] = platform });
        callback(isTaken);
    }

    // A new secret key is saved before it is first sent, so that the new account can be opened even if the response is lost.
    static string Secret() => Encoding.ASCII.GetString(Kept.ReadOrCreate(MakeSecret));

    static byte[] MakeSecret()
    {
        ApplicationConfig.hasLostAccountKey = ApplicationConfig.lastAuthZovId.Length > 0;
        return Encoding.ASCII.GetBytes(RandomNumberGenerator.GetHexString(64, lowercase: true));
    }

    AuthResultCode Read(HttpRequest? answer)
    {
        var isNew = false;
        isAnswered = answer is { Status: > 0 };
        isFull = answer is { Status: (int)System.Net.HttpStatusCode.InsufficientStorage };
        // The owner of a visited world also chooses the port to which the game sends ID and token. So they must not contain anything that another
        // program there could take for a command. The ID is part of the keys of settings as well, and must not lead to those of other characters.
        var isRead = HttpUtil.ReadJson(answer, account =>
        {
            isNew = account.GetProperty("is_new").GetBoolean();
            var (id, token) = (account.GetProperty("dravono_id").GetString() ?? "", account.GetProperty("dravono_token").GetString() ?? "");
            if (HttpHosts.Visited is not null && (id.Length is not (10 or 11) || !(id + token).All(char.IsAsciiLetterOrDigit)))
                throw new InvalidOperationException("The account's ID or token is invalid.");
            (dravonoID, dravonoToken) = (id, token);
        });
        return !isRead ? AuthResultCode.UNKNOWN : isNew ? AuthResultCode.SUCCESS_NEW : AuthResultCode.SUCCESS;
    }
}
