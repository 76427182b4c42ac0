namespace LocalServer;

public sealed partial class Character
{
    public int MinutesPlayed;
}

/// <summary>Counts how long players are in the game, and in which maps.</summary>
public sealed class PlayTime : Feature
{
    const int MinutesOfHour = 60, MinuteInMilliseconds = 60_000;

    int _lastMinute;

    public PlayTime(Server server) : base(server) => server.World.Due += Count;

    void Count()
    {
        var minute = (int)(Server.Time / 60);
        if (minute == _lastMinute)
            return;
        _lastMinute = minute;
        foreach (var player in Server.World.Players.ToArray())
        {
            player.Character.MinutesPlayed++;
            Server.Characters.SaveSoon(player.Character);
            Server.Get<Rankings>().Count(player.Character, TotalRankingElement.RankingType.SpecificFieldLoginTime, player.Field.No, MinuteInMilliseconds);
            if (player.Character.MinutesPlayed % MinutesOfHour == 0)
                Deeds.Look(player);
        }
    }
}
