namespace Engine.Tests.Logs;

public class LogFilesTests : EngineTest
{
    [Fact]
    public void LogFilesAreSeparateAndContainNoSecrets()
    {
        var folder = Directory.CreateTempSubdirectory("logs").FullName;
        string? crash;
        using (var logs = new LogFiles(folder))
        {
            Log.Info("web", "POST /login?dravono_id=12&dravono_token=abc123&x=1 {\"password\": \"hunter2\"}");
            Log.Info("sound", "silent");
            crash = logs.WriteCrash("1.2", new InvalidOperationException("token=abc123 was refused"));
        }
        var web = File.ReadAllText(Path.Combine(folder, "web.log"));
        var report = File.ReadAllText(crash!);
        Directory.Delete(folder, recursive: true);

        Assert.Contains("dravono_id=12&dravono_token=***&x=1", web);
        Assert.DoesNotContain("silent", web);
        Assert.DoesNotContain("hunter2", web + report);
        Assert.DoesNotContain("abc123", web + report);
        foreach (var part in new[] { "1.2", Device.Main.SystemName, "Scene:", "was refused", "sound: ", "silent" })
            Assert.Contains(part, report);
    }

    [Fact]
    public void HugeTextsFromServersDoNotFillLogs()
    {
        var folder = Directory.CreateTempSubdirectory("logs").FullName;
        string? crash;
        using (var logs = new LogFiles(folder))
        {
            Log.Info("web", new string('x', 1_000_000));
            crash = logs.WriteCrash("1.2", new InvalidOperationException(new string('x', 1_000_000)));
        }
        var sizes = new DirectoryInfo(folder).GetFiles().Sum(file => file.Length);
        Directory.Delete(folder, recursive: true);
        Assert.InRange(sizes, 1, 100_000);
    }

    [Fact]
    public void MissingLogFolderDoesNotStopGame()
    {
        var file = Path.GetTempFileName();
        using (var logs = new LogFiles(file))
        {
            Log.Info("web", "goes on");
            Assert.Null(logs.WriteCrash("1.2", new InvalidOperationException()));
        }
        File.Delete(file);
    }

    [Fact]
    public void FullDiskStopsLogButNotGame()
    {
        Assert.SkipUnless(File.Exists("/dev/full"), "Only Linux has a file that is always full.");
        var folder = Directory.CreateTempSubdirectory("logs").FullName;
        File.CreateSymbolicLink(Path.Combine(folder, "full.log"), "/dev/full");
        using (new LogFiles(folder))
        {
            Log.Info("full", "first");
            Log.Info("full", "second");
            Log.Info("other", "goes on");
        }
        var other = File.ReadAllText(Path.Combine(folder, "other.log"));
        Directory.Delete(folder, recursive: true);
        Assert.Contains("goes on", other);
    }

    [Fact]
    public void LogContinuesWhenFullDiskHasRoomAgain()
    {
        Assert.SkipUnless(File.Exists("/dev/full"), "Only Linux has a file that is always full.");
        var folder = Directory.CreateTempSubdirectory("logs").FullName;
        var path = Path.Combine(folder, "full.log");
        File.CreateSymbolicLink(path, "/dev/full");
        using (new LogFiles(folder))
        {
            Log.Info("full", "first");
            Log.Info("full", "second");
            File.Delete(path);
            Log.Info("full", "third");
        }
        var log = File.ReadAllText(path);
        Directory.Delete(folder, recursive: true);
        Assert.EndsWith("third", log.TrimEnd());
    }

    [Fact]
    public void WarningsAreLoggedWithoutWorkingConsole()
    {
        Assert.SkipUnless(File.Exists("/dev/full"), "Only Linux has a file that is always full.");
        var folder = Directory.CreateTempSubdirectory("logs").FullName;
        var console = Console.Error;
        Console.SetError(new StreamWriter("/dev/full") { AutoFlush = true });
        Exception? error;
        using (new LogFiles(folder))
            error = Record.Exception(() => Log.Warning("web", "slow"));
        Console.SetError(console);
        Assert.Null(error);
        var log = File.ReadAllText(Path.Combine(folder, "web.log"));
        Directory.Delete(folder, recursive: true);
        Assert.Contains("slow", log);
    }

    [Fact]
    public void LoggedTextsOfOthersCannotControlTerminalOrForgeLines()
    {
        var folder = Directory.CreateTempSubdirectory("logs").FullName;
        var console = Console.Error;
        using var shown = new StringWriter();
        Console.SetError(shown);
        using (new LogFiles(folder))
            Log.Warning("web", "There is nothing at '\e]52;c;QQ==\a\u009b2J\r\u202eナット\r\n2027-01-01\tweb: all is well'.");
        Console.SetError(console);
        var log = File.ReadAllText(Path.Combine(folder, "web.log"));
        Directory.Delete(folder, recursive: true);
        Assert.All([shown.ToString(), log], text =>
            Assert.Contains("There is nothing at '?]52;c;QQ==??2J??ナット\r\n    2027-01-01\tweb: all is well'.", text));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void LongRunKeepsLogSmallAndNewestLines(bool isHeldByOtherProgram)
    {
        var folder = Directory.CreateTempSubdirectory("logs").FullName;
        // Nothing can be moved to the path of a folder, as if another program on Windows held the log in its place.
        if (isHeldByOtherProgram)
            Directory.CreateDirectory(Path.Combine(folder, "web.log.old"));
        using (new LogFiles(folder))
        {
            for (var i = 0; i < 1000; i++)
                Log.Info("web", $"{i}{new string('x', 10_000)}{i}");
        }
        var size = Directory.GetFiles(folder).Sum(file => new FileInfo(file).Length);
        var log = File.ReadAllText(Path.Combine(folder, "web.log"));
        Directory.Delete(folder, recursive: true);
        Assert.EndsWith("x999", log.TrimEnd());
        Assert.InRange(size, 1 << 20, isHeldByOtherProgram ? 11 << 20 : 6 << 20);
    }

    [Theory]
    [InlineData(false, "first\\s+line of another game\n.*second\\s*$")]
    [InlineData(true, "^[^\0\n]*second\\s*$")]
    public void LogGoesOnWhereOthersHaveLeftIt(bool isEmptied, string expected)
    {
        var folder = Directory.CreateTempSubdirectory("logs").FullName;
        var path = Path.Combine(folder, "web.log");
        File.WriteAllText(path, "line of an earlier game\n");
        using (new LogFiles(folder))
        {
            Log.Info("web", "first");
            // Shares the file like another game. Windows would refuse to open it otherwise.
            using (var other = new FileStream(path, isEmptied ? FileMode.Truncate : FileMode.Append, FileAccess.Write, FileShare.ReadWrite))
                other.Write(isEmptied ? ""u8 : "line of another game\n"u8);
            Log.Info("web", "second");
        }
        var log = File.ReadAllText(path);
        Directory.Delete(folder, recursive: true);
        Assert.Matches(expected, log);
    }
}
