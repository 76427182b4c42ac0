using System.Globalization;
using System.Text;

namespace Engine;

/// <summary>A request to a web server. It runs in the background, and the game can check its progress in each frame.</summary>
public sealed class HttpRequest(string method, string url, byte[]? body = null) : IWebRequest, IWait, IDisposable
{
    static readonly List<HttpRequest> Watched = [];
    static int _running;

    // Tells servers the player's language, so that they can respond with text in this language.
    readonly Dictionary<string, string> _headers = new(StringComparer.OrdinalIgnoreCase) { ["Accept-Language"] = CultureInfo.CurrentCulture.Name };
    HttpTransfer? _transfer;
    double _lastProgress, _lastGrowth;
    long _startFrame;
    bool _isDisposed;

    /// <summary>Number of requests that are in progress, for tests that run frames faster than the network responds.</summary>
    public static int Running => Volatile.Read(ref _running);

    public string Url { get; } = url;

    /// <summary>Seconds without any progress after which the request fails; 0 for no limit.</summary>
    public double Timeout { get; set; }

    /// <summary>Limit for the size of the response in bytes; a longer one is an error.</summary>
    public long MostBytes { get; set; } = 256 << 20;

    /// <summary>Whether the request failed because no data arrived for too long.</summary>
    public bool IsTimedOut { get; private set; }

    /// <summary>
    /// Whether the request has ended, with a response or an error. This becomes true in the next frame at the earliest, so that the game runs
    /// the same way on fast and slow machines.
    /// </summary>
    public bool IsDone => IsTimedOut || _transfer is { IsDone: true } && Clock.Frame != _startFrame;

    /// <summary>Received share of the response, 0 to 1.</summary>
    public float Progress => (float)(_transfer?.Progress ?? 0);

    /// <summary>HTTP status of the response; 0 if there is none.</summary>
    public int Status => Answer?.Status ?? 0;

    /// <summary>Whether the server answered with an error.</summary>
    public bool IsHttpError => Status >= 400;

    /// <summary>
    /// Error message; null after a success. If the server returned an error, the message begins with its status, such as "404 Not Found".
    /// </summary>
    public string? Error => IsTimedOut ? $"No answer within {Timeout:0.#} seconds" : Answer?.Error;

    /// <summary>Body of the response.</summary>
    public byte[] Data => Answer?.Body ?? [];

    /// <summary>Body of the response, read as UTF-8 text.</summary>
    public string Text => Encoding.UTF8.GetString(Data.AsSpan(Data.AsSpan().StartsWith(Encoding.UTF8.Preamble) ? Encoding.UTF8.Preamble.Length : 0));

    HttpTransfer? Answer => _transfer is { IsDone: true } ? _transfer : null;

    /// <summary>Creates a GET request.</summary>
    public static HttpRequest Get(string url) => new("GET", url);

    /// <summary>Creates a POST request with this body.</summary>
    public static HttpRequest Post(string url, byte[] body) => new("POST", url, body);

    /// <summary>Sets a header before the request is sent.</summary>
    public void SetHeader(string name, string value) => _headers[name] = value;

    /// <summary>Sends the request; a second call does nothing.</summary>
    public HttpRequest Send()
    {
        if (_transfer is not null || _isDisposed)
            return this;
        _lastGrowth = Clock.Real;
        _startFrame = Clock.Frame;
        Interlocked.Increment(ref _running);
        _transfer = new HttpTransfer(method, Url, body, _headers, MostBytes, ended: () => Interlocked.Decrement(ref _running));
        Watched.Add(this);
        return this;
    }

    /// <summary>Ends the request, even if it is still running. Response data that was read before stays valid.</summary>
    public void Dispose()
    {
        _isDisposed = true;
        _transfer?.Abort();
    }

    /// <summary>Cancels requests that have made no progress for too long. Called once a frame.</summary>
    internal static void StepAll() => Watched.RemoveAll(request => !request.Step());

    internal static void Reset() => Watched.Clear();

    // Cancels the request if it has made no progress for too long. Returns false once it has ended and needs no more checks.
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
