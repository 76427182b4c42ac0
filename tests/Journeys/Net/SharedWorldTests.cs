using System.Diagnostics;

/// <summary>Two games share the same data. Each game has its own server process.</summary>
public sealed class SharedWorldTests : IDisposable
{
    /// <summary>Milliseconds that a process may take to start or end on a busy machine.</summary>
    const int Patience = 60_000;

    readonly string _data = Directory.CreateTempSubdirectory("world").FullName;
    readonly List<Process> _processes = [];

    [Fact]
    public void SecondGameSharesServerAndTakesOverIfFirstIsKilled()
    {
        var first = Start();
        var address = Line(first);
        var second = Start();
        Assert.Equal(address, Line(second));
        first.Kill();
        first.WaitForExit();
        Assert.Equal(address, Line(second));

        // A third game joins and ends. The game world must go on for the others.
        var third = Start();
        Assert.Equal(address, Line(third));
        third.StandardInput.Close();
        Assert.True(third.WaitForExit(Patience));
        Assert.False(second.HasExited);
    }

    [Fact]
    public void RestartedServerUsesSameAddressAfterCrash()
    {
        var first = Start();
        var address = Line(first);
        first.Kill();
        first.WaitForExit();
        Assert.Equal(address, Line(Start()));
    }

    [Fact]
    public void ServerRunsUntilShortlyAfterLastPlayerLeaves()
    {
        var first = Start();
        var address = Line(first);
        var line = Connect();
        first.StandardInput.Close();
        Assert.False(first.WaitForExit(7000));
        // A game that starts now connects to the server that is already running.
        var second = Start();
        Assert.Equal(address, Line(second));
        line.Close();
        Assert.False(first.WaitForExit(7000));
        second.StandardInput.Close();
        Assert.True(first.WaitForExit(Patience));
    }

    [Fact]
    public void WorldMovesToChosenPortWhenEverybodyHasLeft()
    {
        var port = ServerProcess.TwoFreePorts();
        var first = Start();
        var address = Line(first);

        // The first game is still open, and would not find the world at another port. The player of the second game is told so.
        var second = Start("--port", $"{port}");
        Assert.StartsWith(ServerNews.Told, Read(second));
        Assert.Equal(address, Line(second));
        second.StandardInput.Close();
        Assert.True(second.WaitForExit(Patience));

        // A friend who changes maps disconnects for a moment.
        var line = Connect();
        first.StandardInput.Close();
        line.Close();
        Assert.False(first.WaitForExit(2000));
        Assert.Equal($"{ServerNews.Listening}http://127.0.0.1:{port}/", Line(Start("--port", $"{port}")));
    }

    [Fact]
    public void NewerServerReplacesOlderServerThatHasNoPlayers()
    {
        var first = Start();
        var address = Line(first);
        var second = Start("--ahead", "1.00:00");
        Assert.Equal(address, Line(second));
        Assert.True(first.WaitForExit(Patience));
        Assert.False(second.HasExited);
    }

    [Fact]
    public void OnlyOneOfTwoNewerServersReplacesOlderOne()
    {
        var address = Line(Start());
        Process[] newer = [Start("--ahead", "1.00:00"), Start("--ahead", "1.00:00")];
        Assert.All(newer, process => Assert.Equal(address, Line(process)));
        Assert.DoesNotContain(newer, process => process.WaitForExit(2000));
    }

    [Fact]
    public void NewerServerWithOtherPortKeepsAddressForOpenGame()
    {
        var first = Start();
        var address = Line(first);
        var second = Start("--ahead", "1.00:00", "--port", $"{ServerProcess.TwoFreePorts()}");
        Assert.StartsWith(ServerNews.Told, Read(second));
        Assert.Equal(address, Line(second));
        Assert.True(first.WaitForExit(Patience));
        Assert.Equal(address, Line(second));
    }

    public void Dispose()
    {
        foreach (var process in _processes)
        {
            process.Kill();
            process.WaitForExit();
            process.Dispose();
        }
        Directory.Delete(_data, recursive: true);
    }

    Process Start(params string[] more)
    {
        // Only the first server gets ports, which no other program takes while it is stopped. All others use the address of the world.
        var port = _processes.Count == 0 ? ServerProcess.TwoFreePorts() : 0;
        string[] options = [Path.Combine(AppContext.BaseDirectory, "LocalServer.dll"), "--port", $"{port}", "--content", Journey.Built, "--data", _data, .. more];
        _processes.Add(Process.Start(new ProcessStartInfo(Environment.GetEnvironmentVariable("DOTNET_HOST_PATH") ?? "dotnet", options)
        {
            RedirectStandardInput = true,
            RedirectStandardOutput = true,
        })!);
        return _processes[^1];
    }

    TcpLink Connect()
    {
        var line = new TcpLink("127.0.0.1", WorldLock.PlaceOf(Path.Combine(_data, "server"))!.GamePort);
        Assert.True(SpinWait.SpinUntil(() =>
        {
            line.Step();
            return line.Connected;
        }, Patience));
        return line;
    }

    static string Line(Process process)
    {
        var line = Read(process);
        Assert.StartsWith(ServerNews.Listening, line);
        return line;
    }

    static string Read(Process process) => process.StandardOutput.ReadLineAsync().WaitAsync(TimeSpan.FromMilliseconds(Patience)).Result!;
}
