using System.Net;
using System.Text;

namespace Engine.Tests.Http;

public sealed class HttpRequestTests : EngineTest
{
    readonly HttpListener _server;
    readonly string _address;

    public HttpRequestTests()
    {
        for (var port = 21000; ; port++)
        {
            // Creates a new listener for each port that is tried, because one that failed to start cannot be used again.
            _server = new();
            _server.Prefixes.Add(_address = $"http://127.0.0.1:{port}/");
            try
            {
                _server.Start();
                break;
            }
            catch (HttpListenerException) when (port < 21100) { }
        }
        _server.BeginGetContext(Answer, null);
    }

    public override void Dispose()
    {
        base.Dispose();
        _server.Close();
    }

    static HttpRequest Run(HttpRequest request)
    {
        Assert.True(SpinWait.SpinUntil(() =>
        {
            GameLoop.Step(0);
            return request.IsDone;
        }, 10_000), $"{request.Url} never ended.");
        return request;
    }

    [Fact]
    public void PostedFormArrivesAndItsResponseIsRead()
    {
        var post = HttpRequest.Post(_address + "echo", "a=1&b=é"u8.ToArray());
        post.SetHeader("Content-Type", "application/x-www-form-urlencoded");
        Run(post.Send());
        Assert.Equal((200, "POST application/x-www-form-urlencoded a=1&b=é", null, 1f), (post.Status, post.Text, post.Error, post.Progress));
    }

    [Fact]
    public void FastResponseArrivesOnlyInNextFrame()
    {
        var request = HttpRequest.Get(_address + "echo").Send();
        Assert.True(SpinWait.SpinUntil(() => HttpRequest.Running == 0, 10_000));
        Assert.False(request.IsDone);
        GameLoop.Step();
        Assert.True(request.IsDone);
    }

    [Fact]
    public void HttpErrorTextStartsWithStatusCode()
    {
        var missing = Run(HttpRequest.Get(_address + "missing").Send());
        Assert.StartsWith("404 ", missing.Error);
        Assert.True(missing.IsHttpError);
    }

    [Fact]
    public void RequestTimesOutWhenServerDoesNotRespond()
    {
        var silent = HttpRequest.Get(_address + "silent");
        silent.Timeout = 30;
        silent.Send();
        GameLoop.Step(29);
        Assert.False(silent.IsDone);
        GameLoop.Step(2);
        Assert.True(silent is { IsDone: true, IsTimedOut: true, Status: 0 });
    }

    [Theory]
    [InlineData("http://192.0.2.1/", "https only")]
    [InlineData("http://127.0.0.1:1/", "refused")]
    [InlineData("no address", "")]
    public void FailedConnectionHasNoStatusCode(string address, string reason)
    {
        var request = Run(HttpRequest.Get(address).Send());
        Assert.Equal(0, request.Status);
        Assert.Contains(reason, request.Error!);
    }

    [Fact]
    public void RedirectsMustAlsoUseHttps()
    {
        Assert.StartsWith("GET", Run(HttpRequest.Get(_address + "moved?echo").Send()).Text);
        Assert.Contains("https only", Run(HttpRequest.Get(_address + "moved?http://192.0.2.1/").Send()).Error!);
    }

    [Fact]
    public void OnlyVisitedWorldCanBeReachedDuringVisit()
    {
        HttpHosts.Visited = new(_address);
        Assert.StartsWith("GET", Run(HttpRequest.Get(_address.Replace("http:", "https:") + "moved?echo").Send()).Text);
        foreach (var address in (string[])["http://127.0.0.1:1/", "https://192.0.2.1/", _address + "moved?http://127.0.0.1:1/"])
            Assert.Contains("visited world", Run(HttpRequest.Get(address).Send()).Error!);
    }

    void Answer(IAsyncResult result)
    {
        HttpListenerContext context;
        try
        {
            context = _server.EndGetContext(result);
            _server.BeginGetContext(Answer, null);
        }
        catch (Exception e) when (e is ObjectDisposedException or HttpListenerException or InvalidOperationException)
        {
            return;
        }
        var request = context.Request;
        var response = context.Response;
        switch (request.Url!.AbsolutePath)
        {
            case "/silent":
                return;
            case "/moved":
                response.Redirect(request.Url.Query[1..]);
                break;
            case "/echo":
                var body = new StreamReader(request.InputStream, Encoding.UTF8).ReadToEnd();
                response.OutputStream.Write(Encoding.UTF8.GetBytes($"{request.HttpMethod} {request.ContentType} {body}"));
                break;
            default:
                response.StatusCode = 404;
                break;
        }
        response.Close();
    }
}
