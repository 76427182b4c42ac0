using static DungeonElement;

namespace LocalServer;

// Owners of the ranks on a leaderboard, such as characters or guilds. When an owner is deleted, the next one moves up and receives the
// prize for that rank.
public partial class Board
{
    public Board OfCharacters()
    {
        _server.Get<CharacterDesk>().Deleting += character => Remove(character.No);
        return this;
    }

    public Board OfGuilds()
    {
        _server.Get<Guilds>().Merging += (guest, host) => PassOn(guest.No, host.No);
        _server.Get<Guilds>().Ending += guild => Remove(guild.No);
        return this;
    }

    public Board OfAlliances()
    {
        _server.Get<Alliances>().Merging += (guest, host) => PassOn(guest.No, host.No);
        _server.Get<Alliances>().Ending += alliance => Remove(alliance.No);
        return this;
    }

    public Board OfTeams(Teams teams)
    {
        _server.Get<CharacterDesk>().Deleting += character =>
        {
            foreach (var team in teams.OnlyWith(character))
                Remove(team);
        };
        return this;
    }

    /// <summary>Returns the leaderboard for solo players, parties, guilds or alliances.</summary>
    public Board Of(JoinGroupType kind, Teams teams) => kind switch
    {
        JoinGroupType.Guild => OfGuilds(),
        JoinGroupType.Alliance => OfAlliances(),
        JoinGroupType.Party => OfTeams(teams),
        _ => OfCharacters(),
    };

    // When a guild or alliance joins another one, the remaining one keeps the higher of the two scores.
    void PassOn(long guest, long host)
    {
        if (Find(guest) is { IsPaid: false, Value: var score })
            Offer(host, score);
    }
}
