namespace LocalServer;

/// <summary>Whom somebody has met today in battles that count. Nobody rises in the lists by beating a friend all day long.</summary>
public static class Opponents
{
    const int MostTimes = 3;

    /// <summary>Notes a battle, and tells whether it still counts: it does if one of the opponents has not been met too often.</summary>
    public static bool Meet(Character character, IReadOnlyCollection<Character> opponents, Server server)
    {
        if (character.LastBattle != server.EventTime.Today)
            (character.LastBattle, character.Met) = (server.EventTime.Today, []);
        var counts = opponents.Any(other => character.Met.GetValueOrDefault(other.No) < MostTimes);
        foreach (var other in opponents)
            character.Met[other.No] = character.Met.GetValueOrDefault(other.No) + 1;
        server.Characters.Save(character);
        return counts;
    }
}
