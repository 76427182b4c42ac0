using System.Diagnostics;
using System.Diagnostics.CodeAnalysis;
using System.Runtime.InteropServices;
using LocalServer;
using Stopwatch = System.Diagnostics.Stopwatch;

namespace Morvik;

/// <summary>
/// The local server as a process of its own, so that its world survives a crash of the client and goes on while others play in it. If it
/// ends unexpectedly, it is started again on the same port.
/// </summary>
sealed class LocalServerProcess : IDisposable
{
    /// <summary>Longest wait for the first answer; a cold disk or a busy machine may need most of it.</summary>
    static readonly TimeSpan Patience = TimeSpan.FromMinutes(2);

    /// <summary>Number of short runs in a row after which the server is not started again.</summary>
    const int MostShortRuns = 3;
    static readonly TimeSpan ShortRun = TimeSpan.FromSeconds(30);

    /// <summary>Wait before a new start of the server: a signal that ends game and server together may reach the game a little later.</summary>
    static readonly TimeSpan SignalDelay = TimeSpan.FromSeconds(0.3);

    readonly ProcessStartInfo _start;
    readonly PosixSignalRegistration[] _signals;
    readonly long _begun = Stopwatch.GetTimestamp();
    readonly Lock _gate = new();
    Process _process;
    long _started;
    int _shortRuns;
    volatile bool _isSettled;
    bool _isOver;

    /// <summary>Starts the server.</summary>
    public LocalServerProcess(int port, string content, string data, TimeSpan ahead)
    {
        _start = Programs.Named("LocalServer", ["--port", $"{port}", "--content", content, "--data", data, "--ahead", $"{ahead:c}"]);
        // The server ends when this pipe closes, which also happens if the game is killed.
        _start.RedirectStandardInput = true;
        _start.RedirectStandardOutput = true;
        _start.RedirectStandardError = true;
        // Paths and names may hold letters of any language.
        _start.StandardOutputEncoding = System.Text.Encoding.UTF8;
        _start.StandardErrorEncoding = System.Text.Encoding.UTF8;
        _start.CreateNoWindow = true;
        _signals = [.. new[] { PosixSignal.SIGINT, PosixSignal.SIGTERM, PosixSignal.SIGHUP, PosixSignal.SIGQUIT }
            .Select(signal => PosixSignalRegistration.Create(signal, _ => End()))];
        lock (_gate)
            Start();
    }

    /// <summary>Whether the server has answered, or the time to wait for it is over.</summary>
    public bool IsSettled => _isSettled || Stopwatch.GetElapsedTime(_begun) > Patience;

    /// <summary>Address of the server; null if it did not start.</summary>
    public Uri? Address { get; private set; }

    /// <summary>Reason why the server did not start, with a way out.</summary>
    public string Trouble { get; private set; } = "The local server does not answer. What it said last stands in logs/local-server.log.";

    /// <summary>News for the player from a server that runs all the same.</summary>
    public string? News { get; private set; }

    public void Dispose()
    {
        End();
        foreach (var signal in _signals)
            signal.Dispose();
        _process.StandardInput.Close();
        _process.Dispose();
    }

    // From now on the server is not started again, since the game ends.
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
        _process.Start();
        _process.BeginOutputReadLine();
        _process.BeginErrorReadLine();
    }

    void Hear(string? line)
    {
        // The last line is null when the server ends. A signal may be ending the game as well, so this is no sign of trouble.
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

    // Only warnings and errors are repeated here; the server writes its whole log into a file.
    static void Keep(string? line)
    {
        if (line is not null)
            Log.Warning("server", line);
    }

    void StartAgain()
    {
        System.Threading.Thread.Sleep(SignalDelay);
        lock (_gate)
        {
            if (_isOver)
                return;
            // The server's last lines may still be on their way.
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
            _process.Dispose();
            Start();
        }
    }
}
