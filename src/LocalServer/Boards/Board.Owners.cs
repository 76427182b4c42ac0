using static DungeonElement;

namespace LocalServer;

// Who stands on it. Whoever is gone leaves no gap: the next one has his place, and the prize for that.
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

    /// <summary>The same by what is played: alone, as a party, for a guild or an alliance.</summary>
    public Board Of(JoinGroupType kind, Teams teams) => kind switch
    {
        JoinGroupType.Guild => OfGuilds(),
        JoinGroupType.Alliance => OfAlliances(),
        JoinGroupType.Party => OfTeams(teams),
        _ => OfCharacters(),
    };

    // What it has reached goes on with it.
    void PassOn(long guest, long host)
    {
        if (Find(guest) is { IsPaid: false, Value: var score })
            Offer(host, score);
    }
}
