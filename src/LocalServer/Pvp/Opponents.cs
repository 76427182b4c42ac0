namespace LocalServer;

/// <summary>Whom somebody has met today in battles that count. Nobody rises in the lists by beating a friend all day long.</summary>
public static class Opponents
{
    const int MostTimes = 3;

    /// <summary>Whether a battle against them would count: it does if one of them has not been met too often.</summary>
    public static bool Count(Character character, IEnumerable<Character> opponents, Server server) =>
        character.LastBattle != server.EventTime.Today || opponents.Any(other => character.Met.GetValueOrDefault(other.No) < MostTimes);

    /// <summary>Notes a battle, and tells whether it still counted.</summary>
    public static bool Meet(Character character, IReadOnlyCollection<Character> opponents, Server server)
    {
        var counts = Count(character, opponents, server);
        if (character.LastBattle != server.EventTime.Today)
        {
            character.LastBattle = server.EventTime.Today;
            character.Met = [];
        }
        foreach (var other in opponents)
            character.Met[other.No] = character.Met.GetValueOrDefault(other.No) + 1;
        server.Characters.Save(character);
        return counts;
    }
}
