namespace LocalServer;

/// <summary>Gives those who fight together one number for a board: the same players are the same team, in whichever order they come.</summary>
public sealed class Teams(Server server, string table)
{
    readonly NumberedRecords<BattleTeam> _teams = new(server.Database, table);

    public Character[] MembersOf(long no) => [.. (_teams.Find(no)?.Members ?? []).Select(server.Characters.Find).OfType<Character>()];

    /// <summary>The teams of which nobody is left without a character.</summary>
    public long[] OnlyWith(Character character) => [.. _teams.All
        .Where(team => team.Members.Contains(character.No) && MembersOf(team.No).All(member => member == character)).Select(team => team.No)];

    /// <param name="members">Who belongs to it.</param>
    /// <param name="boards">Teams of which none of these knows any more are forgotten.</param>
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

/// <summary>Players who fought together as a party.</summary>
public sealed class BattleTeam : NumberedRecord
{
    public int[] Members = [];
}
