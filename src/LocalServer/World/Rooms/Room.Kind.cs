using static GameConstants;

namespace LocalServer;

// Properties and events that each kind of room, such as a dungeon or a duel, can override.
public partial class Room
{
    /// <summary>Whether a character sees the room in the list, and may join it.</summary>
    public virtual bool Welcomes(Character character) => Terms.IsFor(character) && WishesFor(character).Fit(character, Server)
        // Battles stay open to blocked players, because players could avoid strong opponents by blocking them. Rooms created by the server are
        // for everybody.
        && (Terms is { Sides: > 1 } or { Maker: null } || !HasBlocked(character))
        && (Leader is not { } leader || Terms.Wishes.Style switch
        {
            RecruitStyle.Party => Server.Get<Parties>().AreTogether(leader, character),
            RecruitStyle.Guild => Server.Get<Guilds>().Of(leader)?.Has(character) is true,
            RecruitStyle.Friend => leader.Friends.Contains(character.No),
            RecruitStyle.Alliance => Server.Get<Alliances>().AreAllied(leader, character),
            RecruitStyle.Single => false,
            _ => true,
        });

    /// <summary>Whether somebody who has joined the room has blocked a character. Does not apply to members of the leader's party.</summary>
    protected bool HasBlocked(Character character) => Members.Any(member => member.BlackList.Contains(character.No))
        && !Server.Get<Parties>().AreTogether(Leader!, character);

    /// <summary>Whether clients receive the general messages about the room. Some kinds of room have their own messages instead.</summary>
    public virtual bool IsTold => true;

    /// <summary>Whether players cannot change their gear inside the room. Costumes can always be changed.</summary>
    public virtual bool KeepsEquipment => Terms.KeepsEquipment;

    /// <summary>Whether the room appears in the list that a player has requested.</summary>
    public virtual bool IsListed(Character asker, PvpListRequest request)
    {
        if (request.is_inspection)
            return Terms.Wishes.CanBeWatched && !IsOver;
        return Has(asker) || IsWaiting && !IsFull && Welcomes(asker);
    }

    /// <summary>
    /// Whether a character may start the room. The leader may do so at any time, all others once the room has been full for a while.
    /// </summary>
    public virtual bool MayStart(Character character) => IsWaiting && IsEnough && Has(character) && (character == Leader
        || _fullSince is { } since && Server.Time - since >= Server.Tables.constData.instanceRoomMaxStartButtonWaitTime);

    /// <summary>Seconds after which a player who is defeated now is revived; null if players are not revived in the room.</summary>
    protected virtual double? SecondsToRise => Terms.TimeToRise;

    /// <summary>Whether players who leave during the game may return.</summary>
    protected virtual bool KeepsPlaces => true;

    /// <summary>
    /// Whether a player who has joined but not entered yet may go elsewhere, or lose the connection there, without losing the seat.
    /// </summary>
    protected virtual bool WaitsForTravellers => true;

    /// <summary>
    /// Whether players who are still loading count as missing during the game. Opponents neither see nor hit them, so somebody could win a battle by
    /// never arriving.
    /// </summary>
    protected virtual bool MissesLoading => Copy.Field.IsAmongFoes;

    /// <summary>Whether the room stays open for a while after all players have left it for good.</summary>
    protected virtual bool OutlastsAbsence => false;

    /// <summary>Whether a player who leaves now gets a refund, because the game has not really begun.</summary>
    protected virtual bool IsUnused => IsWaiting;

    /// <summary>Whether the defeat of a player counts, both for the winner and for the defeated player.</summary>
    protected virtual bool Counts(Player fallen) => true;

    /// <summary>Whether damage to a target counts for the result.</summary>
    protected virtual bool CountsBlowsAt(Actor target) => true;

    /// <summary>Whether a character may enter. Characters who have not joined the room enter as spectators.</summary>
    protected virtual bool Admits(Character character) => Has(character)
        // Players may have changed their gear after joining the room, so the gear requirements are checked again.
        ? !Terms.KeepsEquipment || IsInside(character) || Terms.IsFor(character)
        : MayWatch(character);

    /// <summary>Chooses the team for a new player: the one with the fewest players.</summary>
    protected virtual TeamType SideFor(Character character) =>
        (TeamType)Enumerable.Range((int)TeamType.Pc, Terms.Sides).MinBy(side => _seats.Count(seat => (int)seat.Side == side));

    /// <summary>Whether players may be moved to another team at the start, so that all teams are of the same size.</summary>
    protected virtual bool MaySidesChange => true;

    /// <summary>Teams that are described to clients: those with players.</summary>
    protected virtual IEnumerable<TeamType> Sides => _seats.Select(seat => seat.Side).Distinct().Order();

    /// <summary>
    /// Seats whose results count for a team. What players have won for it stays, even if they are out, leave or lose the connection.
    /// </summary>
    protected virtual IEnumerable<Seat> ScoringFor(TeamType side) => Fighters.Where(seat => seat.Side == side);

    /// <summary>Whether a character who has not joined the room may watch.</summary>
    protected virtual bool MayWatch(Character character) => Terms.Wishes.CanBeWatched && !IsOver && Knows(character);

    /// <summary>ID of the entrance at which a character arrives. Each team has its own entrance, if the map has several.</summary>
    protected virtual int EntranceOf(Character character, Copy floor) => Terms.Sides > 1 ? (int)SideOf(character) : 0;

    /// <summary>Called at the start. Overriding methods have to spawn the monsters themselves.</summary>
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

    /// <summary>
    /// Called when a player has arrived and can receive messages: for the first time, on another floor, or after an absence.
    /// </summary>
    public virtual void OnArrive(Player player)
    {
    }

    /// <summary>Called when a player has lost the connection, but may still return.</summary>
    protected virtual void OnLost(Seat seat) => TellCompanions(seat, "notify_companion_lost");

    /// <summary>Called when a player leaves during the game, or returns to town after dying.</summary>
    protected virtual void OnGoOut(Seat seat) => TellCompanions(seat, "notify_companion_left");

    /// <summary>
    /// Whether a player is told that another player has left or lost the connection. By default only members of the same team are told.
    /// </summary>
    protected virtual bool Misses(Player player, Seat seat) => player.Side == seat.Side;

    /// <summary>Called when a character has left the room for good, or has been away for too long.</summary>
    protected virtual void OnLeave(Seat seat)
    {
    }

    /// <summary>Called when a monster was defeated; the player is null if no player defeated it.</summary>
    protected virtual void OnDeath(Monster monster, Player? by)
    {
    }

    /// <summary>Called when a player was defeated.</summary>
    protected virtual void OnFall(Player player, Actor by)
    {
    }

    /// <summary>Adds details that are specific to this kind of room to the description that players read.</summary>
    protected virtual void Describe(Character asker, ref PvpRoomDetailInfo info)
    {
    }

    /// <summary>Adds details that are specific to this kind of room to the description of a team.</summary>
    protected virtual void Describe(ref PvpRoomTeamInfo info)
    {
    }

    /// <summary>Adds details that are specific to this kind of room to the description of a player.</summary>
    protected virtual void Describe(ref PvpRoomPalyerInfo info)
    {
    }

    /// <summary>Adds details that are specific to this kind of room to its entry in the list of rooms.</summary>
    protected virtual void Describe(ref PvpRoomInfo info)
    {
    }

    /// <summary>Whether the guild of the player who opened the room pays for it. The room then cannot start without that player.</summary>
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
