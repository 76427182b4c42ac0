using static ItemElement;

namespace LocalServer;

/// <summary>The first hour of an average player, by the server's own rules and the tables of the game.</summary>
public sealed class FirstHourTests(ITestOutputHelper output)
{
    static readonly Calling Blade = new(NewItemSubKind.SWORD, 2, Fighter.Sword, (201, 1.3, 9), new(0, 2, 0, 0, 1));
    static readonly Calling Skyarcher = new(NewItemSubKind.TWO_HAND_BOW, 3, new(9, (21, 1.1)), (211, 1.2, 7), new(0, 2, 0, 0, 1));
    static readonly Calling Threadmage = new(NewItemSubKind.CANE, 4, new(8, (31, 1.05)), (221, 1.7, 8), new(0, 0, 2, 0, 1));

    public static TheoryData<string> Callings => ["Blade", "Skyarcher", "Threadmage"];

    [Theory]
    [MemberData(nameof(Callings))]
    public void LevelTenTakesAboutAnHour(string calling)
    {
        using var running = new RunningServer(isGame: true);
        using var player = new Newcomer(running, calling, calling switch { "Blade" => Blade, "Skyarcher" => Skyarcher, _ => Threadmage });
        player.Play(untilLevel: 10, longest: 90);
        foreach (var (minutes, what) in player.Diary)
            output.WriteLine($"{minutes,5:0.0} {what}");
        output.WriteLine($"earned {player.Earned}, spent {player.Spent} ({player.SpentOnTea} on tea), fell {player.Deaths} times, wears {player.Outfit}");
        Assert.Equal(10, player.Level);
        Assert.InRange(player.Minutes, 38, 90);
        Assert.InRange(player.SpentOnTea, 1, player.Earned / 3);
        // There is always something new soon.
        Assert.InRange(player.Diary.Zip(player.Diary.Skip(1), (before, next) => next.minutes - before.minutes).Max(), 0, 18);
    }
}
