using System.Diagnostics;
using System.Net;
using System.Net.Sockets;

/// <summary>The local server in a separate process, which can be killed and restarted with the same ports and data.</summary>
public sealed class ServerProcess : IDisposable
{
    readonly string _data = Directory.CreateTempSubdirectory("server").FullName;
    readonly string _content;
    readonly int _port;
    Process _process;

    public ServerProcess(string content)
    {
        _content = content;
        _port = TwoFreePorts();
        _process = Start();
    }

    public Uri Address { get; private set; } = null!;

    public void Kill()
    {
        _process.Kill();
        _process.WaitForExit();
    }

    public void StartAgain()
    {
        _process.Dispose();
        _process = Start();
    }

    public void Dispose()
    {
        Kill();
        _process.Dispose();
        Directory.Delete(_data, recursive: true);
    }

    Process Start()
    {
        var started = Process.Start(new ProcessStartInfo(Environment.GetEnvironmentVariable("DOTNET_HOST_PATH") ?? "dotnet")
        {
            ArgumentList = { Path.Combine(AppContext.BaseDirectory, "LocalServer.dll"), "--port", $"{_port}", "--content", _content, "--data", _data },
            RedirectStandardInput = true,
            RedirectStandardOutput = true,
            // The server also has to start on systems whose language is set to something invalid.
            Environment = { ["LC_ALL"] = "UTF-8" },
        })!;
        var line = started.StandardOutput.ReadLine();
        Assert.StartsWith(LocalServer.ServerNews.Listening, line);
        Address = new(line![LocalServer.ServerNews.Listening.Length..]);
        return started;
    }

    // Finds two free ports below the range from which the system chooses ports, so that no other program takes them while the server is
    // stopped.
    public static int TwoFreePorts()
    {
        while (true)
        {
            var port = Random.Shared.Next(22_000, 32_000);
            using var first = new TcpListener(IPAddress.Loopback, port);
            using var second = new TcpListener(IPAddress.Loopback, port + 1);
            try
            {
                first.Start();
                second.Start();
                return port;
            }
            catch (SocketException)
            {
                // One of the two ports is in use, so the loop tries the next ones.
            }
        }
    }
}
