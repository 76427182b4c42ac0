using System.Diagnostics;

/// <summary>Two games on the same data, each with its own server process.</summary>
public sealed class SharedWorldTests : IDisposable
{
    readonly string data = Directory.CreateTempSubdirectory("world").FullName;
    readonly List<Process> processes = [];

    [Fact]
    public void TheSecondJoinsTheFirstAndGoesOnWhenThatOneIsKilled()
    {
        var first = Start();
        var address = Line(first);
        var second = Start();
        Assert.Equal(address, Line(second));
        first.Kill();
        first.WaitForExit();
        Assert.Equal(address, Line(second));

        // Whoever joined and leaves takes nothing with him.
        var third = Start();
        Assert.Equal(address, Line(third));
        third.StandardInput.Close();
        Assert.True(third.WaitForExit(10_000));
        Assert.False(second.HasExited);
    }

    [Fact]
    public void AfterACrashTheWorldIsWhereItWas()
    {
        var first = Start();
        var address = Line(first);
        first.Kill();
        first.WaitForExit();
        Assert.Equal(address, Line(Start()));
    }

    public void Dispose()
    {
        foreach (var process in processes)
        {
            process.Kill();
            process.WaitForExit();
            process.Dispose();
        }
        Directory.Delete(data, recursive: true);
    }

    Process Start()
    {
        processes.Add(Process.Start(new ProcessStartInfo(Environment.GetEnvironmentVariable("DOTNET_HOST_PATH") ?? "dotnet")
        {
            ArgumentList = { Path.Combine(AppContext.BaseDirectory, "LocalServer.dll"), "--port", "0", "--content", Journey.Built, "--data", data },
            RedirectStandardInput = true,
            RedirectStandardOutput = true,
        })!);
        return processes[^1];
    }

    static string Line(Process process)
    {
        var line = process.StandardOutput.ReadLineAsync().WaitAsync(TimeSpan.FromSeconds(30)).Result;
        Assert.StartsWith(LocalServer.ServerNews.Listening, line);
        return line!;
    }
}
