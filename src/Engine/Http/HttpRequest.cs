using System.Globalization;
using System.Text;

namespace Engine;

/// <summary>One request to a web server. It runs beside the game; each frame may look how far it is.</summary>
public sealed class HttpRequest(string method, string url, byte[]? body = null) : IWebRequest, IWait, IDisposable
{
    static readonly List<HttpRequest> Watched = [];
    static int _running;

    // A server that answers with words can choose those that the player reads.
    readonly Dictionary<string, string> _headers = new(StringComparer.OrdinalIgnoreCase) { ["Accept-Language"] = CultureInfo.CurrentCulture.Name };
    HttpTransfer? _transfer;
    double _lastProgress, _lastGrowth;
    bool _isDisposed;

    /// <summary>Number of requests in transit, for tests that step frames faster than the network answers.</summary>
    public static int Running => Volatile.Read(ref _running);

    public string Url { get; } = url;

    /// <summary>Seconds without any progress after which the request fails; 0 waits for ever.</summary>
    public double Timeout { get; set; }

    /// <summary>Bytes that the answer may have; a longer one is an error.</summary>
    public long MostBytes { get; set; } = 256 << 20;

    /// <summary>Whether the request failed because nothing came for too long.</summary>
    public bool IsTimedOut { get; private set; }

    /// <summary>Whether there is an answer or an error.</summary>
    public bool IsDone => IsTimedOut || _transfer is { IsDone: true };

    /// <summary>Grows from 0 to 1 while the answer comes in.</summary>
    public float Progress => (float)(_transfer?.Progress ?? 0);

    /// <summary>The status of the answer; 0 without one.</summary>
    public int Status => Answer?.Status ?? 0;

    /// <summary>Whether the server answered with an error.</summary>
    public bool IsHttpError => Status >= 400;

    /// <summary>What went wrong, none after a success. A server's error begins with its status: "404 Not Found".</summary>
    public string? Error => IsTimedOut ? $"No answer within {Timeout:0.#} seconds" : Answer?.Error;

    /// <summary>The body of the answer.</summary>
    public byte[] Data => Answer?.Body ?? [];

    /// <summary>The body as UTF-8 text.</summary>
    public string Text => Encoding.UTF8.GetString(Data.AsSpan(Data.AsSpan().StartsWith(Encoding.UTF8.Preamble) ? Encoding.UTF8.Preamble.Length : 0));

    HttpTransfer? Answer => _transfer is { IsDone: true } ? _transfer : null;

    /// <summary>A request that fetches something.</summary>
    public static HttpRequest Get(string url) => new("GET", url);

    /// <summary>A request that brings a body.</summary>
    public static HttpRequest Post(string url, byte[] body) => new("POST", url, body);

    /// <summary>Sets a header before the request is sent.</summary>
    public void SetHeader(string name, string value) => _headers[name] = value;

    /// <summary>Sends it; a second call does nothing.</summary>
    public HttpRequest Send()
    {
        if (_transfer is not null || _isDisposed)
            return this;
        _lastGrowth = Clock.Real;
        Interlocked.Increment(ref _running);
        _transfer = new HttpTransfer(method, Url, body, _headers, MostBytes, ended: () => Interlocked.Decrement(ref _running));
        Watched.Add(this);
        return this;
    }

    /// <summary>Ends it, also when it still runs. What was read from it before stays valid.</summary>
    public void Dispose()
    {
        _isDisposed = true;
        _transfer?.Abort();
    }

    /// <summary>Ends the requests for which nothing came for too long. Each frame does so once.</summary>
    internal static void StepAll() => Watched.RemoveAll(request => !request.Step());

    internal static void Reset() => Watched.Clear();

    // Whether it still has to be watched.
    bool Step()
    {
        if (_isDisposed || _transfer is not { IsDone: false } running)
            return false;
        if (running.Progress > _lastProgress)
        {
            _lastProgress = running.Progress;
            _lastGrowth = Clock.Real;
        }
        IsTimedOut = Timeout > 0 && Clock.Real - _lastGrowth > Timeout;
        if (IsTimedOut)
            running.Abort();
        return !IsTimedOut;
    }
}
