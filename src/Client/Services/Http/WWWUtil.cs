using System.Collections;

/// <summary>Downloads that are tried several times.</summary>
public static partial class WWWUtil
{
    const double RetryWait = 3;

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
}
