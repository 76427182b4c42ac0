namespace LocalServer;

/// <summary>An average player gets on well in the first hour, by the server's own rules and the tables of the game.</summary>
public sealed class FirstHourTests(ITestOutputHelper output)
{
    public static TheoryData<string> Callings => [.. Calling.All.Select(calling => calling.Name)];

    [Theory]
    [MemberData(nameof(Callings))]
    public void LevelTenTakesAboutAnHour(string calling)
    {
        using var running = new RunningServer(isGame: true);
        using var player = new Traveller(running, Calling.All.Single(other => other.Name == calling));
        player.Play(untilLevel: 10, longest: 90);
        player.Diary.Entries.ForEach(entry => output.WriteLine($"{entry}"));
        Assert.Equal(10, player.Level);
        Assert.InRange(player.Minutes, 38, 90);
        Assert.Empty(player.Diary.Dull);
    }
}
