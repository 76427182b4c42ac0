namespace LocalServer;

/// <summary>
/// Opponents that a character has met today in battles that count. Battles against the same opponent count only a few times a day, so that
/// nobody can gain points by beating a friend again and again. Tournaments are counted separately, so that friends who have met in the
/// league can still fight in a tournament.
/// </summary>
public static class Opponents
{
    const int MostTimes = 3;

    /// <summary>
    /// Whether a battle against these opponents would count. At least one of them must not have been met too often today.
    /// </summary>
    public static bool Count(Character character, IEnumerable<Character> opponents, Server server, bool isCup = false) =>
        character.LastBattle != server.EventTime.Today || opponents.Any(other => MetBy(character, isCup).GetValueOrDefault(other.No) < MostTimes);

    /// <summary>Records a battle, and returns whether it still counts.</summary>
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
