using System.ComponentModel;
using System.Diagnostics;
using System.Diagnostics.CodeAnalysis;
using System.Runtime.InteropServices;
using LocalServer;
using Stopwatch = System.Diagnostics.Stopwatch;

namespace Morvik;

/// <summary>
/// Runs the local server as a separate process, so that its world survives a crash of the client, and other players can continue to play in
/// it. If the server ends unexpectedly, it is restarted on the same port.
/// </summary>
sealed class LocalServerProcess : IDisposable
{
    /// <summary>Longest wait for the server's first response. A slow disk or a busy machine may need most of this time.</summary>
    static readonly TimeSpan Patience = TimeSpan.FromMinutes(2);

    /// <summary>Number of consecutive short runs after which the server is not restarted.</summary>
    const int MostShortRuns = 3;
    static readonly TimeSpan ShortRun = TimeSpan.FromSeconds(30);

    /// <summary>
    /// Delay before the server is restarted. A signal that ends both game and server may reach the game a little later than the server.
    /// </summary>
    static readonly TimeSpan SignalDelay = TimeSpan.FromSeconds(0.3);

    readonly ProcessStartInfo _start;
    readonly int _port;
    readonly PosixSignalRegistration[] _signals;
    readonly long _begun = Stopwatch.GetTimestamp();
    readonly Lock _gate = new();
    Process _process;
    long _started;
    int _shortRuns;
    volatile bool _isSettled;
    bool _isOver;

    /// <summary>Starts the server.</summary>
    /// <exception cref="DeviceException">The machine does not let the server start.</exception>
    public LocalServerProcess(int port, string content, string data, TimeSpan ahead)
    {
        _port = port;
        _start = Programs.Named("LocalServer", ["--port", $"{port}", "--content", content, "--data", data, "--ahead", $"{ahead:c}"]);
        // The server ends when this pipe is closed. This also happens if the game is killed.
        _start.RedirectStandardInput = true;
        _start.RedirectStandardOutput = true;
        _start.RedirectStandardError = true;
        // Uses UTF-8, because paths and names may contain letters of any language.
        _start.StandardOutputEncoding = System.Text.Encoding.UTF8;
        _start.StandardErrorEncoding = System.Text.Encoding.UTF8;
        _start.CreateNoWindow = true;
        _signals = [.. new[] { PosixSignal.SIGINT, PosixSignal.SIGTERM, PosixSignal.SIGHUP, PosixSignal.SIGQUIT }
            .Select(signal => PosixSignalRegistration.Create(signal, _ => End()))];
        lock (_gate)
            Start();
    }

    /// <summary>Whether the server has responded, or the longest wait for its response is over.</summary>
    public bool IsSettled => _isSettled || Stopwatch.GetElapsedTime(_begun) > Patience;

    /// <summary>Address of the server; null if it did not start.</summary>
    public Uri? Address { get; private set; }

    /// <summary>Reason why the server did not start, with advice for the player.</summary>
    public string Trouble { get; private set; } = "The local server does not answer. What it said last stands in logs/local-server.log.";

    /// <summary>Message for the player from a server that is running despite a problem.</summary>
    public string? News { get; private set; }

    public void Dispose()
    {
        End();
        foreach (var signal in _signals)
            signal.Dispose();
        _process.StandardInput.Close();
        _process.Dispose();
    }

    // Prevents the server from being restarted, because the game is ending.
    void End()
    {
        lock (_gate)
            _isOver = true;
    }

    [MemberNotNull(nameof(_process))]
    void Start()
    {
        _started = Stopwatch.GetTimestamp();
        _process = new() { StartInfo = _start, EnableRaisingEvents = true };
        _process.OutputDataReceived += (_, line) => Hear(line.Data);
        _process.ErrorDataReceived += (_, line) => Keep(line.Data);
        _process.Exited += (_, _) => StartAgain();
        try
        {
            _process.Start();
        }
        catch (Win32Exception e)
        {
            throw new DeviceException("The game's own server cannot be started. If a virus scanner has blocked or removed it, allow it there, and get the "
                + $"whole game again. {e.Message}");
        }
        _process.BeginOutputReadLine();
        _process.BeginErrorReadLine();
    }

    void Hear(string? line)
    {
        // The last line is null when the server ends. This alone is no sign of an error, because the game may be ending as well.
        if (line is null)
            return;
        if (line.StartsWith(ServerNews.Told, StringComparison.Ordinal))
        {
            line = line[ServerNews.Told.Length..];
            News = News is null ? line : $"{News}\n\n{line}";
            Log.Warning("server", line);
            return;
        }
        if (line.StartsWith(ServerNews.Refused, StringComparison.Ordinal))
            Trouble = line[ServerNews.Refused.Length..];
        else if (line.StartsWith(ServerNews.Listening, StringComparison.Ordinal))
            Address ??= new(line[ServerNews.Listening.Length..]);
        _isSettled = true;
    }

    // Repeats only warnings and errors here, because the server writes its complete log to a file. Each line begins with its topic.
    static void Keep(string? line)
    {
        const string OwnTopic = "server: ";
        if (line is not null)
            Log.Warning("server", line.StartsWith(OwnTopic, StringComparison.Ordinal) ? line[OwnTopic.Length..] : line);
    }

    void StartAgain()
    {
        System.Threading.Thread.Sleep(SignalDelay);
        lock (_gate)
        {
            if (_isOver)
                return;
            // Waits for the process to end, because the last lines of its output may still be missing.
            _process.WaitForExit();
            if (Address is null)
            {
                _isSettled = true;
                return;
            }
            _shortRuns = Stopwatch.GetElapsedTime(_started) < ShortRun ? _shortRuns + 1 : 0;
            if (_shortRuns == MostShortRuns)
            {
                Log.Error("server", "The local server ends again and again. Why stands in logs/local-server.log.");
                return;
            }
            Log.Warning("server", $"The local server ended with {_process.ExitCode} and is started again.");
            // If this game has joined a server with another port than the chosen one, the world has to stay there. With port 0, the server
            // continues at its former address.
            if (Address.Port != _port)
                _start.ArgumentList[_start.ArgumentList.IndexOf("--port") + 1] = "0";
            var former = _process;
            try
            {
                Start();
                former.Dispose();
            }
            catch (DeviceException e)
            {
                // The game goes on, because another one may open the world again.
                _process = former;
                Log.Error("server", e.Message);
            }
        }
    }
}
