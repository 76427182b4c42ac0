using System.Net;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Hosting.Server;
using Microsoft.AspNetCore.Hosting.Server.Features;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Http.Features;
using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.Hosting;

namespace LocalServer;

/// <summary>Answers web requests from this machine: requests for files directly, all others through <see cref="WebCalls"/>.</summary>
public sealed class WebServer : IDisposable
{
    /// <summary>
    /// Greatest length of a form: of one with a picture, and of any other. The largest picture of a client takes up 94 kB there: 128 x 128 pixels
    /// of noise.
    /// </summary>
    const int MostBytes = 1 << 17, MostBytesWithoutPicture = 1 << 14;

    readonly WebApplication _app;
    readonly ContentFiles _files;
    readonly WebCalls _calls;

    public WebServer(int port, ContentFiles files, WebCalls calls)
    {
        _files = files;
        _calls = calls;
        // The default builder would read settings from the current folder and watch everything below it, which may be the whole disk.
        var builder = WebApplication.CreateEmptyBuilder(new());
        builder.Services.AddSingleton<IHostLifetime, NoLifetime>();
        builder.WebHost.UseKestrelCore().ConfigureKestrel(kestrel =>
        {
            kestrel.Listen(IPAddress.Loopback, port);
            kestrel.Limits.MaxRequestBodySize = MostBytes;
            // Closes silent connections soon, so that they do not keep other clients out.
            kestrel.Limits.MaxConcurrentConnections = 1000;
            kestrel.Limits.KeepAliveTimeout = TimeSpan.FromSeconds(15);
            kestrel.Limits.RequestHeadersTimeout = TimeSpan.FromSeconds(15);
        });
        _app = builder.Build();
        _app.Run(Handle);
        _app.StartAsync().GetAwaiter().GetResult();
        Address = new(_app.Services.GetRequiredService<IServer>().Features.Get<IServerAddressesFeature>()!.Addresses.First());
    }

    public Uri Address { get; }

    public void Dispose()
    {
        using var hurry = new System.Threading.CancellationTokenSource(TimeSpan.FromSeconds(1));
        _app.StopAsync(hurry.Token).GetAwaiter().GetResult();
        ((IDisposable)_app).Dispose();
    }

    async Task Handle(HttpContext context)
    {
        var path = (context.Request.Path.Value ?? "").Trim('/');
        if (IsBrowser(context.Request.Headers) && !IsHelp(path))
        {
            context.Response.StatusCode = 403;
            return;
        }
        if (HttpMethods.IsGet(context.Request.Method) && _files.Find(path) is { } file)
        {
            context.Response.ContentLength = new FileInfo(file).Length;
            await context.Response.SendFileAsync(file);
            return;
        }
        // Anybody can send a form, and pages repeat what it contains, so only forms with pictures may be long.
        if (!path.StartsWith("ImageUpload/", StringComparison.Ordinal))
            context.Features.GetRequiredFeature<IHttpMaxRequestBodySizeFeature>().MaxRequestBodySize = MostBytesWithoutPicture;
        Dictionary<string, string> values;
        try
        {
            values = await Values(context);
        }
        catch (Exception e) when (e is InvalidDataException or IOException or NotSupportedException)
        {
            // The submitted form is too large, incomplete, or contains invalid characters.
            context.Response.StatusCode = e is BadHttpRequestException refused ? refused.StatusCode : 400;
            return;
        }
        var answer = await _calls.Ask(new(path, values) { Language = context.Request.Headers.AcceptLanguage.ToString() });
        context.Response.StatusCode = answer.Status;
        context.Response.ContentType = answer.Type;
        context.Response.ContentLength = answer.Body.Length;
        await context.Response.Body.WriteAsync(answer.Body);
    }

    // Browsers only get help. Otherwise, any page on the internet could act in the player's name. So could a page of a world that the player has
    // visited at this address: browsers take it for one of this server, and its owner knows the player's key. The game sends neither of these
    // headers. Browsers always send the first one, which pages can empty, and nearly always the second one, which pages cannot change.
    static bool IsBrowser(IHeaderDictionary headers) => headers.ContainsKey("User-Agent") || headers.ContainsKey("Sec-Fetch-Site");

    // Help pages, and the one about transfer codes, which the game opens in the player's browser.
    static bool IsHelp(string path) => path.StartsWith(HelpPages.Folder, StringComparison.Ordinal) || path.Split('/') is ["sms", _, "index.html"];

    static async Task<Dictionary<string, string>> Values(HttpContext context)
    {
        var request = context.Request;
        var values = request.Query.ToDictionary(pair => pair.Key, pair => pair.Value.ToString());
        if (request.HasFormContentType)
        {
            foreach (var (name, value) in await request.ReadFormAsync())
                values[name] = value.ToString();
        }
        return values;
    }

    /// <summary>
    /// Replaces the default host lifetime. It would handle the signals that end the process, but these have to end the whole game server.
    /// </summary>
    sealed class NoLifetime : IHostLifetime
    {
        public Task WaitForStartAsync(System.Threading.CancellationToken cancellationToken) => Task.CompletedTask;
        public Task StopAsync(System.Threading.CancellationToken cancellationToken) => Task.CompletedTask;
    }
}
