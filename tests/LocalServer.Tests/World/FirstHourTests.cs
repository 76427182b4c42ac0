namespace LocalServer;

/// <summary>An average player makes good progress in the first hour, according to the server's rules and the game's tables.</summary>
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
