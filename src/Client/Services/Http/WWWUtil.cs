using System.Collections;
using System.Globalization;
using System.Text;
using Morvik.Context;

/// <summary>Sends web requests and downloads files. Failed requests are repeated.</summary>
public static class WWWUtil
{
    const double RetryWait = 3;
    const double SettingFileTimeout = 30;

    /// <summary>
    /// Callback for the progress of the current download, from 0 to 1. The loading window registers itself here to show its progress bar.
    /// </summary>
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

    /// <summary>
    /// Sends a POST request if there are both data and headers, otherwise a GET request. The callback receives null as the error on
    /// success.
    /// </summary>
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

    /// <summary>Waits until a request has ended, or until no data has arrived for the given number of seconds.</summary>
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

    /// <summary>
    /// Downloads a text in up to three attempts. The callback receives the text, the error and the HTTP status of the last attempt.
    /// </summary>
    public static IEnumerator HttpRequestWithRetryTask(Action<string?, string?, string?> callback, string url, Dictionary<string, string>? headers)
    {
        var (host, path) = GetHostPathByFullPath(url) ?? ("", "");
        return HttpRequestTask(callback, url.StartsWith("https://", StringComparison.Ordinal), host, path, null, headers, 2, SettingFileTimeout);
    }

    /// <summary>Sends a form; without a form, downloads a text. A failed request is repeated until no retries are left.</summary>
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

    // Requests to the game's web API. Their forms identify the player's account.

    /// <summary>
    /// Form fields with which each request begins. Further fields are appended with "&amp;" and <see cref="HttpUtil.FormField"/>.
    /// </summary>
    public static string GetWebAPIRequestParamBase() => string.Join('&',
        HttpUtil.FormField("dravono_id", AccountInfo.inst.unique_id),
        HttpUtil.FormField("dravono_token", AccountInfo.inst.token),
        HttpUtil.FormField("platform_code", GameConstants.WebAPIPlatformCode),
        HttpUtil.FormField("distribution_code", GameConstants.WebAPIDistributionCode));

    /// <summary>Sends a form to the web API. If the token has expired, it is renewed once and the form is sent again.</summary>
    public static IEnumerator WebAPIRequestTask(Action<string?, string?, string?> callback, string host, string uri, string? postParam,
        int retryCnt = 0, double timeoutTime = 15)
    {
        if (!HasAccount(postParam))
        {
            callback(null, "Invalid DravonoID or Token.", null);
            yield break;
        }
        var isRefreshed = false;
        // Sends two languages: the web shop uses the first one for its texts, and the second one for the time zone of its dates.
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

    /// <summary>
    /// Renews the token in a form that was rejected because its token had expired. The callback is only called if there is a new token.
    /// </summary>
    public static IEnumerator RenewToken(Action<string> callback, string? postParam)
    {
        if (Field(postParam, "dravono_token") is not { } expired)
            yield break;
        // Requests a new token only if no other request has done so in the meantime.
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
