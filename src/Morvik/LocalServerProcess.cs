using System.Diagnostics;
using System.Diagnostics.CodeAnalysis;
using System.Runtime.InteropServices;
using LocalServer;
using Stopwatch = System.Diagnostics.Stopwatch;

namespace Morvik;

/// <summary>
/// The local server as a program of its own: what happens to the client does not happen to the world. It goes on while others
/// play there. One that ends by itself is started again, and answers where it did before.
/// </summary>
sealed class LocalServerProcess : IDisposable
{
    /// <summary>A cold disk, or a machine with much else to do, may need most of it.</summary>
    static readonly TimeSpan Patience = TimeSpan.FromMinutes(2);

    /// <summary>After this many short runs in a row the next one would end, too.</summary>
    const int MostShortRuns = 3;
    static readonly TimeSpan ShortRun = TimeSpan.FromSeconds(30);

    /// <summary>A signal that ends game and server together may reach the game a little later.</summary>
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

    /// <summary>Starts it beside the game.</summary>
    public LocalServerProcess(int port, string content, string data, TimeSpan ahead)
    {
        _start = Programs.Named("LocalServer", ["--port", $"{port}", "--content", content, "--data", data, "--ahead", $"{ahead:c}"]);
        // When this pipe closes it knows that this game has ended, or was killed.
        _start.RedirectStandardInput = true;
        _start.RedirectStandardOutput = true;
        _start.RedirectStandardError = true;
        // Paths and names are told as they are written.
        _start.StandardOutputEncoding = System.Text.Encoding.UTF8;
        _start.StandardErrorEncoding = System.Text.Encoding.UTF8;
        _start.CreateNoWindow = true;
        _signals = [.. new[] { PosixSignal.SIGINT, PosixSignal.SIGTERM, PosixSignal.SIGHUP, PosixSignal.SIGQUIT }
            .Select(signal => PosixSignalRegistration.Create(signal, _ => End()))];
        lock (_gate)
            Start();
    }

    /// <summary>Whether it answers, or will not.</summary>
    public bool IsSettled => _isSettled || Stopwatch.GetElapsedTime(_begun) > Patience;

    /// <summary>Where it answers; none when it did not start.</summary>
    public Uri? Address { get; private set; }

    /// <summary>Why it did not start, and what helps.</summary>
    public string Trouble { get; private set; } = "The local server does not answer. What it said last stands in logs/local-server.log.";

    /// <summary>What the player should know although all goes on.</summary>
    public string? News { get; private set; }

    public void Dispose()
    {
        End();
        foreach (var signal in _signals)
            signal.Dispose();
        _process.StandardInput.Close();
        _process.Dispose();
    }

    // The game ends, and needs no other server.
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
        // It has ended, perhaps by a signal that ends the game as well.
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

    // Its whole log is in a file of its own.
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
            // What it said last is still on its way.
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
