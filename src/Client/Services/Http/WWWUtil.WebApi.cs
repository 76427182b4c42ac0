using System.Collections;
using Morvik.Context;

// The game's web API: forms that carry the player's account.
public static partial class WWWUtil
{
    const double WebApiTimeout = 15;

    /// <summary>The fields that every form begins with. Append others as "&amp;" and <see cref="HttpUtil.FormField"/>.</summary>
    public static string GetWebAPIRequestParamBase() => string.Join('&',
        HttpUtil.FormField("dravono_id", AccountInfo.inst.unique_id),
        HttpUtil.FormField("dravono_token", AccountInfo.inst.token),
        HttpUtil.FormField("platform_code", GameConstants.WebAPIPlatformCode),
        HttpUtil.FormField("distribution_code", GameConstants.WebAPIDistributionCode));

    public static IEnumerator WebAPIRequestTask(Action<string?, string?, string?> callback, string host, string uri, string? postParam, Component parent) =>
        WebAPIRequestTask(callback, host, uri, postParam, parent, 0, WebApiTimeout);

    /// <summary>Sends a form to the web API. A token that has expired is renewed once, and the form sent again with the new one.</summary>
    public static IEnumerator WebAPIRequestTask(Action<string?, string?, string?> callback, string host, string uri, string? postParam,
        Component parent, int retryCnt, double timeoutTime)
    {
        if (!HasAccount(postParam))
        {
            callback(null, "Invalid DravonoID or Token.", null);
            yield break;
        }
        var isRefreshed = false;
        for (var retries = 0; ; retries++)
        {
            var (text, error, status) = ((string?)null, (string?)$"Error: {host}{uri}: aborted", (string?)null);
            yield return parent.StartTask(HttpRequestTask((t, e, s) => (text, error, status) = (t, e, s), true, host, uri, postParam, null, 0, timeoutTime));

            var isSentAgain = error != null && retries < retryCnt;
            if (status == "401")
            {
                // Another request may have renewed the token meanwhile.
                isSentAgain = false;
                var expired = Field(postParam, "dravono_token");
                if (!isRefreshed && expired != null)
                {
                    isRefreshed = true;
                    if (expired == CurrentToken)
                        yield return ZovAuthService.RefreshToken(_ => { });
                    isSentAgain = expired != CurrentToken;
                    postParam = postParam!.Replace(expired, CurrentToken);
                }
            }
            if (!isSentAgain)
            {
                callback(text, error, status);
                yield break;
            }
            yield return new RealSeconds(1);
        }
    }

    static string CurrentToken => Uri.EscapeDataString(AccountInfo.inst.token);

    static bool HasAccount(string? form) =>
        Field(form, "dravono_id") is null or { Length: 10 or 11 } && Field(form, "dravono_token") is not "";

    static string? Field(string? form, string name) =>
        form?.Split('&').FirstOrDefault(field => field.StartsWith(name + "=", StringComparison.Ordinal))?[(name.Length + 1)..];
}
