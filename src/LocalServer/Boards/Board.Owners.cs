using static DungeonElement;

namespace LocalServer;

// Owners of places on a board. When one is deleted, the next one moves up and gets the prize for that place.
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

    /// <summary>The board for what is played alone, as a party, for a guild or for an alliance.</summary>
    public Board Of(JoinGroupType kind, Teams teams) => kind switch
    {
        JoinGroupType.Guild => OfGuilds(),
        JoinGroupType.Alliance => OfAlliances(),
        JoinGroupType.Party => OfTeams(teams),
        _ => OfCharacters(),
    };

    // The score of a guild or alliance that joins another one counts for that one.
    void PassOn(long guest, long host)
    {
        if (Find(guest) is { IsPaid: false, Value: var score })
            Offer(host, score);
    }
}
