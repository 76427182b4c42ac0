using System.Diagnostics;

namespace Morvik;

/// <summary>The local server as a program of its own: what happens to the client does not happen to the world.</summary>
sealed class LocalServerProcess : IDisposable
{
    const string Ready = "Listening on ";
    static readonly TimeSpan Patience = TimeSpan.FromSeconds(20);

    readonly Process _process;

    /// <summary>Starts it and waits until it answers.</summary>
    public LocalServerProcess(int port, string content, string data)
    {
        var start = new ProcessStartInfo(Environment.GetEnvironmentVariable("DOTNET_HOST_PATH") ?? "dotnet")
        {
            ArgumentList = { Path.Combine(AppContext.BaseDirectory, "LocalServer.dll"), "--port", $"{port}", "--content", content, "--data", data },
            // It ends when this pipe closes, so that it never outlives a client that was killed.
            RedirectStandardInput = true,
            RedirectStandardOutput = true,
        };
        _process = Process.Start(start)!;

        var address = new TaskCompletionSource<Uri?>();
        _process.OutputDataReceived += (_, line) =>
        {
            if (line.Data is null)
                address.TrySetResult(null);
            else if (line.Data.StartsWith(Ready, StringComparison.Ordinal) && Uri.TryCreate(line.Data[Ready.Length..], UriKind.Absolute, out var uri))
                address.TrySetResult(uri);
        };
        _process.BeginOutputReadLine();
        Address = address.Task.Wait(Patience) ? address.Task.Result : null;
        if (Address is null)
            Log.Warning("server", "The local server did not start; nothing can be played without another one.");
    }

    /// <summary>Where it answers; none when it did not start.</summary>
    public Uri? Address { get; }

    public void Dispose()
    {
        _process.StandardInput.Close();
        if (!_process.WaitForExit(5000))
            _process.Kill(entireProcessTree: true);
        _process.Dispose();
    }
}
