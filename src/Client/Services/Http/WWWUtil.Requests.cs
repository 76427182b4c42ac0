/*
 * Fetches texts and sends forms, with repeated attempts. HttpRequestWithRetryTask splits a full
 * URL into host and path and hands them to HttpRequestTask, which joins them again and loops until
 * an attempt succeeds or no further one is allowed. Each attempt builds its own request, and the
 * callback runs once, after the last attempt.
 */
using System.Collections;
using System.Globalization;
using System.Text;

public static partial class WWWUtil
{
    const double SettingFileTimeout = 30;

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
            // A limit of 2 allows three attempts, with retries at 0, 1 and 2. A timeout ends the
            // loop at once if the platform's setting ignores timeouts.
            var isLast = retries >= retryCountMax || request.IsTimedOut && MorvikSetting.Instance.GetDataOnPlatform() is { IgnoreWebApiOnTimeout: true };
            if (error is null || isLast)
            {
                // The status is passed on after a failure too, so that a caller can recognise a
                // 401. After a timeout it is null.
                callback(error is null ? request.Text : null, error, request.IsTimedOut ? null : request.Status.ToString(CultureInfo.InvariantCulture));
                yield break;
            }
            yield return new RealSeconds(1);
        }
    }
}
