using System.Collections;
using Morvik.Context;

// The game's web API: forms that carry the player's account.
public static partial class WWWUtil
{
    /// <summary>The fields that every form begins with. Append others as "&amp;" and <see cref="HttpUtil.FormField"/>.</summary>
    public static string GetWebAPIRequestParamBase() => string.Join('&',
        HttpUtil.FormField("dravono_id", AccountInfo.inst.unique_id),
        HttpUtil.FormField("dravono_token", AccountInfo.inst.token),
        HttpUtil.FormField("platform_code", GameConstants.WebAPIPlatformCode),
        HttpUtil.FormField("distribution_code", GameConstants.WebAPIDistributionCode));

    /// <summary>Sends a form to the web API. A token that has expired is renewed once, and the form sent again with the new one.</summary>
    public static IEnumerator WebAPIRequestTask(Action<string?, string?, string?> callback, string host, string uri, string? postParam,
        int retryCnt = 0, double timeoutTime = 15)
    {
        if (!HasAccount(postParam))
        {
            callback(null, "Invalid DravonoID or Token.", null);
            yield break;
        }
        var isRefreshed = false;
        for (var retries = 0; ; retries++)
        {
            string? text = null, error = null, status = null;
            yield return HttpRequestTask((t, e, s) => (text, error, status) = (t, e, s), true, host, uri, postParam, null, 0, timeoutTime);

            if (status == "401" && !isRefreshed && Field(postParam, "dravono_token") is { } expired)
            {
                isRefreshed = true;
                // Another request may have renewed it meanwhile.
                if (expired == CurrentToken)
                    yield return ZovAuthService.RefreshToken(_ => { });
                if (expired != CurrentToken)
                {
                    postParam = postParam!.Replace("dravono_token=" + expired, "dravono_token=" + CurrentToken);
                    continue;
                }
            }
            if (error is null || status == "401" || retries >= retryCnt)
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
