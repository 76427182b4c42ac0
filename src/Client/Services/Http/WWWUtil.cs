using System.Collections;
using System.Globalization;
using System.Text;
using Morvik.Context;

/// <summary>Downloads that are tried several times.</summary>
public static class WWWUtil
{
    const double RetryWait = 3;
    const double SettingFileTimeout = 30;

    /// <summary>Shows how far the current download is; the loading window puts its bar in here.</summary>
    public static Action<float> ShowProgress = _ => { };

    public static IEnumerator LoadWWW(
        Action<string?, byte[]?> callback, string url, byte[]? postData, Dictionary<string, string>? headers, double timeOut, int tryCount) =>
        LoadWWW((string? error, HttpRequest? answer) => callback(error, answer?.Data), url, postData, headers, timeOut, tryCount);

    public static IEnumerator LoadWWW(
        Action<string?, string?> callback, string url, byte[]? postData, Dictionary<string, string>? headers, double timeOut, int tryCount) =>
        LoadWWW((string? error, HttpRequest? answer) => callback(error, answer?.Text), url, postData, headers, timeOut, tryCount);

    public static IEnumerator LoadWWW(
        Action<string?, Texture?> callback, string url, byte[]? postData, Dictionary<string, string>? headers, double timeOut, int tryCount) =>
        LoadWWW((string? error, HttpRequest? answer) => callback(error, answer is null ? null : Picture.Read(answer.Data, url)),
            url, postData, headers, timeOut, tryCount);

    /// <summary>Posts when there are both data and headers, else gets. The error is none after a success.</summary>
    public static IEnumerator LoadWWW(
        Action<string?, HttpRequest?> callback, string url, byte[]? postData, Dictionary<string, string>? headers, double timeOut, int tryCount)
    {
        for (var failures = 0; ;)
        {
            using var request = postData is not null && headers is not null ? HttpRequest.Post(url, postData) : HttpRequest.Get(url);
            foreach (var (name, value) in headers ?? [])
                request.SetHeader(name, value);

            var isTimeout = false;
            yield return IsDoneOrTimeoutWWW(request.Send(), timeOut, timedOut => isTimeout = timedOut, true);
            if (request.Error is null)
            {
                callback(null, request);
                yield break;
            }
            if (++failures >= tryCount)
            {
                callback(isTimeout ? "TimeoutWWW" : request.Error.Trim(), null);
                yield break;
            }
            yield return new RealSeconds(RetryWait);
        }
    }

    /// <summary>Waits for a request until nothing came for so many seconds.</summary>
    public static IEnumerator IsDoneOrTimeoutWWW(HttpRequest operation, double timeout, Action<bool> dstIsTimeout, bool progress)
    {
        operation.Timeout = timeout;
        while (!operation.IsDone)
        {
            if (progress)
                ShowProgress(operation.Progress);
            yield return null;
        }
        dstIsTimeout(operation.IsTimedOut);
    }

    public static (string Host, string Path)? GetHostPathByFullPath(string? url)
    {
        if (string.IsNullOrEmpty(url))
            return null;
        var start = url.IndexOf("://", StringComparison.Ordinal) is var scheme and >= 0 ? scheme + 3 : 0;
        var slash = url.IndexOf('/', start);
        return slash < 0 ? (url[start..], "") : (url[start..slash], url[slash..]);
    }

    /// <summary>Fetches a text, in three attempts at most. The callback gets the text, the error and the status of the last one.</summary>
    public static IEnumerator HttpRequestWithRetryTask(Action<string?, string?, string?> callback, string url, Dictionary<string, string>? headers)
    {
        var (host, path) = GetHostPathByFullPath(url) ?? ("", "");
        return HttpRequestTask(callback, url.StartsWith("https://", StringComparison.Ordinal), host, path, null, headers, 2, SettingFileTimeout);
    }

    /// <summary>Sends a form, or gets a text when there is none, again after each failure until the retries are used up.</summary>
    public static IEnumerator HttpRequestTask(Action<string?, string?, string?> callback, bool useHttps, string host, string uri,
        string? postParam, Dictionary<string, string>? headers, int retryCountMax, double timeoutTime)
    {
        var url = $"{(useHttps ? "https" : "http")}://{host}{uri}";
        for (var retries = 0; ; retries++)
        {
            using var request = postParam is null ? HttpRequest.Get(url) : HttpRequest.Post(url, Encoding.ASCII.GetBytes(postParam));
            if (postParam is not null)
                request.SetHeader("Content-type", "application/x-www-form-urlencoded");
            foreach (var (name, value) in headers ?? [])
                request.SetHeader(name, value);
            request.Timeout = timeoutTime;
            yield return request.Send();

            var error = request.IsTimedOut ? $"Timeout: {url}"
                : request.Error is not null ? $"Error uri:{url} info:{request.Error} responseCode:{request.Status}"
                : null;
            var isLast = retries >= retryCountMax || request.IsTimedOut && MorvikSetting.Instance.GetDataOnPlatform() is { IgnoreWebApiOnTimeout: true };
            if (error is null || isLast)
            {
                callback(error is null ? request.Text : null, error, request.IsTimedOut ? null : request.Status.ToString(CultureInfo.InvariantCulture));
                yield break;
            }
            yield return new RealSeconds(1);
        }
    }

    // The game's web API: forms that carry the player's account.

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
        // The shop has words for the one, and hours for the other.
        var languages = new Dictionary<string, string>
        {
            ["Accept-Language"] = $"{CultureInfo.CurrentCulture.Name}, {ZovAuthService.ToLanguageTypeForZovAuth(StringTable.languageType)}",
        };
        for (var retries = 0; ; retries++)
        {
            string? text = null, error = null, status = null;
            yield return HttpRequestTask((t, e, s) => (text, error, status) = (t, e, s), true, host, uri, postParam, languages, 0, timeoutTime);

            if (status == "401" && !isRefreshed)
            {
                isRefreshed = true;
                string? renewed = null;
                yield return RenewToken(form => renewed = form, postParam);
                if (renewed is not null)
                {
                    postParam = renewed;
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

    /// <summary>Renews the token in a form that was refused for it. Calls back with the form if there is another one.</summary>
    public static IEnumerator RenewToken(Action<string> callback, string? postParam)
    {
        if (Field(postParam, "dravono_token") is not { } expired)
            yield break;
        // Another request may have renewed it meanwhile.
        if (expired == CurrentToken)
            yield return ZovAuthService.RefreshToken(_ => { });
        if (expired != CurrentToken)
            callback(postParam!.Replace("dravono_token=" + expired, "dravono_token=" + CurrentToken));
    }

    static string CurrentToken => Uri.EscapeDataString(AccountInfo.inst.token);

    static bool HasAccount(string? form) =>
        Field(form, "dravono_id") is null or { Length: 10 or 11 } && Field(form, "dravono_token") is not "";

    static string? Field(string? form, string name) =>
        form?.Split('&').FirstOrDefault(field => field.StartsWith(name + "=", StringComparison.Ordinal))?[(name.Length + 1)..];
}
