using System.Net;
using System.Net.Sockets;
using System.Text;

/// <summary>
/// A web server on this machine. Each page is a function that answers requests. If it returns null, the client gets no answer at all.
/// </summary>
public sealed class WebServer : IDisposable
{
    readonly TcpListener _listener = new(IPAddress.Loopback, 0);
    readonly Dictionary<string, Func<string, (int Status, byte[] Body)?>> _pages = [];
    readonly List<TcpClient> _silent = [];

    public WebServer()
    {
        _listener.Start();
        Task.Run(Serve);
    }

    public string Host => _listener.LocalEndpoint.ToString()!;

    /// <summary>
    /// Received requests, each as the path, a space and the form data. New requests replace the list instead of changing it, so that tests
    /// can read it safely.
    /// </summary>
    public List<string> Requests { get; private set; } = [];

    /// <summary>Number of clients that are still waiting for an answer that this server deliberately never sends.</summary>
    public int Silent
    {
        get
        {
            lock (_silent)
                return _silent.Count(client => !(client.Client.Poll(0, SelectMode.SelectRead) && client.Available == 0));
        }
    }

    public WebServer Page(string path, string text, int status = 200) => Page(path, _ => (status, Encoding.UTF8.GetBytes(text)));

    public WebServer Page(string path, Func<string, (int Status, byte[] Body)?> answer)
    {
        _pages[path] = answer;
        return this;
    }

    public void Dispose()
    {
        _listener.Stop();
        lock (_silent)
            _silent.ForEach(client => client.Dispose());
    }

    async Task Serve()
    {
        try
        {
            while (true)
            {
                var client = await _listener.AcceptTcpClientAsync();
                try
                {
                    await Answer(client);
                }
                catch (IOException)
                {
                    // The client closed the connection before it got this answer. The server goes on with the next request.
                    client.Dispose();
                }
            }
        }
        catch (Exception e) when (e is SocketException or ObjectDisposedException)
        {
            // The listener was closed at the end of the test.
        }
    }

    async Task Answer(TcpClient client)
    {
        var reader = new StreamReader(client.GetStream(), Encoding.Latin1);
        var path = (await reader.ReadLineAsync() ?? throw new EndOfStreamException()).Split(' ')[1];
        var length = 0;
        while (await reader.ReadLineAsync() is { Length: > 0 } header)
        {
            if (header.StartsWith("Content-Length:", StringComparison.OrdinalIgnoreCase))
                length = int.Parse(header.Split(':')[1]);
        }
        var form = new char[length];
        if (length > 0)
            await reader.ReadBlockAsync(form);

        Requests = [.. Requests, $"{path} {new string(form)}".TrimEnd()];
        var answer = _pages.TryGetValue(path.Split('?')[0], out var page) ? page(new string(form)) : (404, []);
        if (answer is not { } known)
        {
            lock (_silent)
                _silent.Add(client);
            return;
        }
        using (client)
        {
            var head = $"HTTP/1.1 {known.Status} Reply\r\nContent-Length: {known.Body.Length}\r\nConnection: close\r\n\r\n";
            await client.GetStream().WriteAsync(Encoding.ASCII.GetBytes(head));
            await client.GetStream().WriteAsync(known.Body);
        }
    }
}
