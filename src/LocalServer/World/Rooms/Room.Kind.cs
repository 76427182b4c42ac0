using static GameConstants;

namespace LocalServer;

// Everything that a kind of room can change.
public partial class Room
{
    /// <summary>Whether a character sees the room in the list, and may take a free place.</summary>
    public virtual bool Welcomes(Character character) => Terms.IsFor(character) && Terms.Wishes.Fit(character, Server) && (Leader is not { } leader || Terms.Wishes.Style switch
    {
        RecruitStyle.Party => Server.Get<Parties>().AreTogether(leader, character),
        RecruitStyle.Guild => Server.Get<Guilds>().Of(leader)?.Has(character) is true,
        RecruitStyle.Friend => leader.Friends.Contains(character.No),
        RecruitStyle.Alliance => Server.Get<Alliances>().AreAllied(leader, character),
        RecruitStyle.Single => false,
        _ => true,
    });

    /// <summary>Whether clients are told of the room. Some kinds have messages of their own instead.</summary>
    public virtual bool IsTold => true;

    /// <summary>Whether players cannot change their gear inside. Costumes are always free.</summary>
    public virtual bool KeepsEquipment => Terms.KeepsEquipment;

    /// <summary>Whether the room belongs in the list that a player asks for.</summary>
    public virtual bool IsListed(Character asker, PvpListRequest request)
    {
        if (request.is_inspection)
            return Terms.Wishes.CanBeWatched && !IsOver;
        return Has(asker) || IsWaiting && !IsFull && Welcomes(asker);
    }

    /// <summary>Whether a character may start the room: the leader, and all others once it has been full for a while.</summary>
    public virtual bool MayStart(Character character) => IsWaiting && IsEnough && Has(character) && (character == Leader
        || _fullSince is { } since && Server.Time - since >= Server.Tables.constData.instanceRoomMaxStartButtonWaitTime);

    /// <summary>Whether players who leave during the game may come back.</summary>
    protected virtual bool KeepsPlaces => true;

    /// <summary>Whether a place is kept for a player who first goes elsewhere, or loses the connection there.</summary>
    protected virtual bool WaitsForTravellers => true;

    /// <summary>Whether the room stays open for a while after everybody has left, even if nobody has a place any more.</summary>
    protected virtual bool OutlastsAbsence => false;

    /// <summary>Whether a player who leaves now gets the price back, having had nothing for it.</summary>
    protected virtual bool IsUnused => IsWaiting;

    /// <summary>Whether the defeat of a player counts, for the victor and for the fallen.</summary>
    protected virtual bool Counts(Player fallen) => true;

    /// <summary>Whether damage to a target is counted.</summary>
    protected virtual bool CountsBlowsAt(Actor target) => true;

    /// <summary>Whether a character may enter. Those without a place are spectators.</summary>
    protected virtual bool Admits(Character character) => Has(character)
        // Players with a place may have changed their gear since, so it is checked again.
        ? !Terms.KeepsEquipment || IsInside(character) || Terms.IsFor(character)
        : MayWatch(character);

    /// <summary>Side for a new player: the one with the fewest players.</summary>
    protected virtual TeamType SideFor(Character character) =>
        (TeamType)Enumerable.Range((int)TeamType.Pc, Terms.Sides).MinBy(side => _seats.Count(seat => (int)seat.Side == side));

    /// <summary>Whether players may be moved to another side at the start, so that all sides are of the same size.</summary>
    protected virtual bool MaySidesChange => true;

    /// <summary>Sides that are described to clients: those with players.</summary>
    protected virtual IEnumerable<TeamType> Sides => _seats.Select(seat => seat.Side).Distinct().Order();

    /// <summary>Whether a character without a place may watch.</summary>
    protected virtual bool MayWatch(Character character) => Terms.Wishes.CanBeWatched && !IsOver && Knows(character);

    /// <summary>Number of the entrance at which a character arrives. Each side has its own, if the field has several.</summary>
    protected virtual int EntranceOf(Character character, Copy floor) => Terms.Sides > 1 ? (int)SideOf(character) : 0;

    /// <summary>Called at the start. Monsters only appear if this method calls them.</summary>
    protected virtual void OnStart()
    {
    }

    /// <summary>Called ten times a second during the game.</summary>
    protected virtual void OnTick()
    {
    }

    protected virtual void OnTimeUp() => Stop();

    /// <summary>Called after the room has closed. Players who were still inside are on their way out.</summary>
    protected virtual void OnClose()
    {
    }

    /// <summary>Called when a player has arrived and can receive news: for the first time, on another floor, or after an absence.</summary>
    public virtual void OnArrive(Player player)
    {
    }

    /// <summary>Called when a player has lost the connection, but may still come back.</summary>
    protected virtual void OnLost(Seat seat) => TellCompanions(seat, "notify_companion_lost");

    /// <summary>Called when a player leaves during the game, or wakes up elsewhere after a fall.</summary>
    protected virtual void OnGoOut(Seat seat) => TellCompanions(seat, "notify_companion_left");

    /// <summary>Whether a player is told that another one has left or lost the connection. By default those on the same side are.</summary>
    protected virtual bool Misses(Player player, Seat seat) => player.Side == seat.Side;

    /// <summary>Called when a character has lost its place or given it up.</summary>
    protected virtual void OnLeave(Seat seat)
    {
    }

    /// <summary>Called when a monster was defeated; the player is null if nobody did it.</summary>
    protected virtual void OnDeath(Monster monster, Player? by)
    {
    }

    /// <summary>Called when a player has fallen.</summary>
    protected virtual void OnFall(Player player, Actor by)
    {
    }

    /// <summary>Adds information of this kind of room to the description that players read.</summary>
    protected virtual void Describe(Character asker, ref PvpRoomDetailInfo info)
    {
    }

    /// <summary>Adds information of this kind of room to the description of a side.</summary>
    protected virtual void Describe(ref PvpRoomTeamInfo info)
    {
    }

    /// <summary>Adds information of this kind of room to the description of a player.</summary>
    protected virtual void Describe(ref PvpRoomPalyerInfo info)
    {
    }

    /// <summary>Adds information of this kind of room to its entry in the list.</summary>
    protected virtual void Describe(ref PvpRoomInfo info)
    {
    }

    /// <summary>Whether the guild of the room's maker pays for it. The room then cannot begin without the maker.</summary>
    bool IsPaidByGuild => Terms.PriceOfMaker is { GuildPoints: > 0 };

    bool IsEnough
    {
        get
        {
            var inside = _seats.FindAll(seat => IsInside(seat.Character));
            return inside.Count >= Terms.LeastPlayers && (Terms.Sides == 1 || inside.Exists(seat => seat.Side != inside[0].Side))
                && (!IsPaidByGuild || inside.Exists(seat => seat.Character == Terms.Maker));
        }
    }
}
