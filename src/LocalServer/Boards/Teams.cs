namespace LocalServer;

/// <summary>
/// Gives IDs to the teams of players who fight together, for leaderboards. The same players always form the same team, whatever their
/// order.
/// </summary>
public sealed class Teams(Server server, string table)
{
    readonly NumberedRecords<BattleTeam> _teams = new(server.Database, table);

    public Character[] MembersOf(long no) => [.. (_teams.Find(no)?.Members ?? []).Select(server.Characters.Find).OfType<Character>()];

    /// <summary>IDs of the teams in which this character is the only member who has not been deleted.</summary>
    public long[] OnlyWith(Character character) => [.. _teams.All
        .Where(team => team.Members.Contains(character.No) && MembersOf(team.No).All(member => member == character)).Select(team => team.No)];

    /// <param name="members">Members of the team.</param>
    /// <param name="boards">Leaderboards on which teams are ranked. Teams that are on none of them are deleted.</param>
    public long NoOf(Character[] members, IEnumerable<Board> boards)
    {
        int[] numbers = [.. members.Select(member => member.No).Order()];
        if (_teams.All.FirstOrDefault(team => team.Members.SequenceEqual(numbers)) is { } known)
            return known.No;
        var listed = boards.SelectMany(board => board.Owners).ToHashSet();
        foreach (var old in _teams.All.Where(team => !listed.Contains(team.No)).ToArray())
            _teams.Remove(old);
        var team = new BattleTeam { Members = numbers };
        _teams.Add(team);
        return team.No;
    }
}

/// <summary>A team of players who fought together as a party.</summary>
public sealed class BattleTeam : NumberedRecord
{
    public int[] Members = [];
}
