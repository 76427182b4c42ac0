namespace LocalServer;

/// <summary>Results of many duels between two job lines in one of the arenas.</summary>
public sealed record Duels(double Wins, double Shortest, double Usual, double Longest, double HardestBlow)
{
    const double MostTime = 300;

    /// <summary>Number of job lines.</summary>
    public static int Lines => JobBalanceTests.Lines.Length;

    /// <param name="field">ID of the arena's map.</param>
    /// <param name="one">Job line, level and job of the first fighter.</param>
    /// <param name="other">Job line, level and job of the second fighter.</param>
    /// <param name="fights">Number of duels.</param>
    public static Duels Fight(int field, Strength one, Strength other, int fights)
    {
        using var running = new RunningServer(isGame: true);
        var chance = new Random(5);
        var room = new Room(running.Server, PvpRoomMode.Pvp, new() { Field = field, Places = 2, Sides = 2, Wait = 1000, Duration = int.MaxValue });
        using var first = new Duellist(running, one, seed: 1);
        using var second = new Duellist(running, other, seed: 2);
        foreach (var duellist in new[] { first, second })
        {
            room.Take(duellist.Player.Character);
            duellist.Enter(room);
        }
        room.Start();
        var wins = 0;
        var times = new List<double>();
        for (var fight = 0; fight < fights; fight++)
        {
            foreach (var (duellist, entrance) in new[] { (first, 1), (second, 2) })
            {
                duellist.Rest();
                duellist.Player.Warp(Places.At(running.Server, field, entrance).Position);
            }
            var start = running.Server.Time;
            while (first.Player.IsAlive && second.Player.IsAlive && running.Server.Time - start < MostTime)
            {
                running.Server.Step(0.1);
                // Chooses at random who acts first, so that neither fighter has an advantage.
                var (quicker, slower) = chance.Next(2) == 0 ? (first, second) : (second, first);
                quicker.Act(slower.Player);
                slower.Act(quicker.Player);
                if ((int)((running.Server.Time - start) * 10) % 50 == 0)
                {
                    first.Hear();
                    second.Hear();
                }
            }
            wins += second.Player.IsAlive ? 0 : 1;
            times.Add(running.Server.Time - start);
        }
        times.Sort();
        return new((double)wins / fights, times[fights / 10], times[fights / 2], times[fights * 9 / 10], Math.Max(first.HardestBlow, second.HardestBlow));
    }
}
