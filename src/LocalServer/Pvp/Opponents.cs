namespace LocalServer;

/// <summary>
/// Whom somebody has met today in battles that count. Nobody rises in the lists by beating a friend all day long. Cups count for themselves: two friends
/// who have had their evening in the league can still fight for one.
/// </summary>
public static class Opponents
{
    const int MostTimes = 3;

    /// <summary>Whether a battle against them would count: it does if one of them has not been met too often.</summary>
    public static bool Count(Character character, IEnumerable<Character> opponents, Server server, bool isCup = false) =>
        character.LastBattle != server.EventTime.Today || opponents.Any(other => MetBy(character, isCup).GetValueOrDefault(other.No) < MostTimes);

    /// <summary>Notes a battle, and tells whether it still counted.</summary>
    public static bool Meet(Character character, IReadOnlyCollection<Character> opponents, Server server, bool isCup = false)
    {
        var counts = Count(character, opponents, server, isCup);
        if (character.LastBattle != server.EventTime.Today)
        {
            character.LastBattle = server.EventTime.Today;
            character.Met = [];
            character.MetInCups = [];
        }
        var met = MetBy(character, isCup);
        foreach (var other in opponents)
            met[other.No] = met.GetValueOrDefault(other.No) + 1;
        server.Characters.Save(character);
        return counts;
    }

    static Dictionary<int, int> MetBy(Character character, bool isCup) => isCup ? character.MetInCups : character.Met;
}
