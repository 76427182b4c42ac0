namespace Engine;

/// <summary>The part of a request that runs on background threads. The game reads the results only when the request has ended.</summary>
sealed class HttpTransfer
{
    const int MostRedirects = 5;

    // Servers on this machine are reached without the system's proxy, because a proxy on another machine could not find them.
    static readonly HttpClient Local = Create(useProxy: false), Outside = Create(useProxy: true);

    readonly CancellationTokenSource _abort = new();
    readonly Dictionary<string, string> _sent;
    readonly long _mostBytes;
    volatile bool _isDone;
    double _progress;

    public HttpTransfer(string method, string url, byte[]? body, Dictionary<string, string> headers, long mostBytes, Action ended)
    {
        _sent = new(headers);
        _mostBytes = mostBytes;
        Task.Run(async () =>
        {
            try
            {
                await Run(new HttpMethod(method), new Uri(url), body);
            }
            catch (Exception e)
            {
                Status = 0;
                Body = [];
                Error = Describe(e);
            }
            _isDone = true;
            ended();
        });
    }

    public bool IsDone => _isDone;
    public double Progress => _isDone ? 1 : Volatile.Read(ref _progress);
    public int Status { get; private set; }
    public string? Error { get; private set; }
    public byte[] Body { get; private set; } = [];

    public void Abort() => _abort.Cancel();

    static HttpClient Create(bool useProxy) => new(new SocketsHttpHandler
    {
        UseProxy = useProxy,
        UseCookies = false,
        AllowAutoRedirect = false,
        ConnectTimeout = TimeSpan.FromSeconds(15),
        // Closes idle connections early. Servers close them after 15 seconds or more, and a request that is sent at that moment would fail.
        PooledConnectionIdleTimeout = TimeSpan.FromSeconds(10),
        AutomaticDecompression = System.Net.DecompressionMethods.All,
    })
    { Timeout = Timeout.InfiniteTimeSpan };

    async Task Run(HttpMethod method, Uri address, byte[]? body)
    {
        using var answer = await Follow(method, address, body);
        Body = await Read(answer.Content);
        Status = (int)answer.StatusCode;
        Error = Status >= 400 ? $"{Status} {answer.ReasonPhrase}".TrimEnd() : null;
    }

    // Follows redirects itself, so that each new address must obey the rule for unencrypted connections, and form data is never sent to
    // another host.
    async Task<HttpResponseMessage> Follow(HttpMethod method, Uri address, byte[]? body)
    {
        for (var hops = 0; ; hops++)
        {
            address = HttpHosts.Resolve(address);
            using var message = new HttpRequestMessage(method, address);
            if (body is not null)
                message.Content = new ByteArrayContent(body);
            foreach (var (name, value) in _sent)
            {
                if (!message.Headers.TryAddWithoutValidation(name, value))
                    (message.Content ??= new ByteArrayContent([])).Headers.TryAddWithoutValidation(name, value);
            }

            var answer = await (address.IsLoopback ? Local : Outside).SendAsync(message, HttpCompletionOption.ResponseHeadersRead, _abort.Token);
            if (method != HttpMethod.Get || hops == MostRedirects || (int)answer.StatusCode / 100 != 3 || answer.Headers.Location is not { } next)
                return answer;
            address = new Uri(address, next);
            answer.Dispose();
        }
    }

    async Task<byte[]> Read(HttpContent content)
    {
        var whole = content.Headers.ContentLength;
        using var stream = await content.ReadAsStreamAsync(_abort.Token);
        // Reads large bundles directly into their final array. The array is not cleared first, because every byte is overwritten.
        var all = GC.AllocateUninitializedArray<byte>((int)Math.Min(whole ?? 64 << 10, 64 << 20));
        var length = 0;
        for (int count; (count = await stream.ReadAsync(all.AsMemory(length), _abort.Token)) > 0;)
        {
            length += count;
            if (length > _mostBytes)
                throw new IOException($"The answer has more than {_mostBytes} bytes");
            // If the length is unknown, the progress approaches 1 more and more slowly, so that each received part still counts as
            // progress.
            Volatile.Write(ref _progress, whole > 0 ? (double)length / whole.Value : length / (length + 1e6));
            if (length == all.Length && length != whole)
                Array.Resize(ref all, length * 2);
        }
        if (whole > length)
            throw new IOException("The answer ended too early");
        Array.Resize(ref all, length);
        return all;
    }

    static string Describe(Exception e) => e is OperationCanceledException ? "Aborted" : e.GetBaseException().Message;
}
