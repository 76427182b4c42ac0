namespace Engine.Tests.Storage;

public class SecretFileTests : EngineTest
{
    const int Games = 8;

    readonly string _folder = Directory.CreateTempSubdirectory("secrets").FullName;

    public SecretFileTests() => UserFolders.Use(_folder);

    public override void Dispose()
    {
        base.Dispose();
        Directory.Delete(_folder, recursive: true);
    }

    [Fact]
    public void GamesThatStartAtSameTimeShareOneSecret()
    {
        var secrets = new byte[Games][];
        var errors = new Exception?[Games];
        using var start = new Barrier(Games);
        Thread[] games = [.. Enumerable.Range(0, Games).Select(game => new Thread(() =>
        {
            start.SignalAndWait();
            errors[game] = Record.Exception(() => secrets[game] = new SecretFile("account").ReadOrCreate(() => [(byte)game]));
        }))];
        foreach (var game in games)
            game.Start();
        foreach (var game in games)
            game.Join();
        Assert.All(errors, Assert.Null);
        var kept = new SecretFile("account").Read();
        Assert.All(secrets, secret => Assert.Equal(kept, secret));
    }

    [Fact]
    public void SecretIsStoredEvenIfFolderAllowsNoLock()
    {
        Directory.CreateDirectory(Path.Combine(UserFolders.Keys, "secrets.lock"));
        var secret = new SecretFile("account");
        Assert.Equal([1], secret.ReadOrCreate(() => [1]));
        Assert.Equal([1], secret.ReadOrCreate(() => [2]));
    }

    [Fact]
    public void KeyStaysInPlaceIfGameStartsInAnotherFolder()
    {
        Assert.SkipWhen(OperatingSystem.IsWindows(), "Windows has no such variables");
        var (home, config) = (Environment.GetEnvironmentVariable("HOME"), Environment.GetEnvironmentVariable("XDG_CONFIG_HOME"));
        Environment.SetEnvironmentVariable("HOME", _folder);
        // Some systems read variables from a file in which $HOME has no meaning.
        Environment.SetEnvironmentVariable("XDG_CONFIG_HOME", "$HOME/.config");
        try
        {
            UserFolders.Use(null);
            Assert.Equal(Path.Combine(_folder, ".config", "Morvik"), UserFolders.Keys);
        }
        finally
        {
            Environment.SetEnvironmentVariable("HOME", home);
            Environment.SetEnvironmentVariable("XDG_CONFIG_HOME", config);
        }
    }
}
