using static GameConstants;

namespace LocalServer;

// What a kind of room may decide otherwise.
public partial class Room
{
    /// <summary>Whether somebody may see it in the list and take a place, if there is one.</summary>
    public virtual bool Welcomes(Character character) => Terms.IsFor(character) && Terms.Wishes.Fit(character, Server) && (Leader is not { } leader || Terms.Wishes.Style switch
    {
        RecruitStyle.Party => Server.Get<Parties>().AreTogether(leader, character),
        RecruitStyle.Guild => Server.Get<Guilds>().Of(leader)?.Has(character) is true,
        RecruitStyle.Friend => leader.Friends.Contains(character.No),
        RecruitStyle.Alliance => Server.Get<Alliances>().AreAllied(leader, character),
        RecruitStyle.Single => false,
        _ => true,
    });

    /// <summary>Whether clients hear of it as a room. Some know in other ways what happens there.</summary>
    public virtual bool IsTold => true;

    /// <summary>Whether all keep on what they wear, beside costumes.</summary>
    public virtual bool KeepsEquipment => Terms.KeepsEquipment;

    /// <summary>Whether it is in the list for which somebody asks.</summary>
    public virtual bool IsListed(Character asker, PvpListRequest request)
    {
        if (request.is_inspection)
            return Terms.Wishes.CanBeWatched && !IsOver;
        return Has(asker) || IsWaiting && !IsFull && Welcomes(asker);
    }

    /// <summary>Whether somebody may start it now: its leader, and the others once it has been full for a while.</summary>
    public virtual bool MayStart(Character character) => IsWaiting && IsEnough && Has(character) && (character == Leader
        || _fullSince is { } since && Server.Time - since >= Server.Tables.constData.instanceRoomMaxStartButtonWaitTime);

    /// <summary>Whether somebody who goes out while it is played may come back.</summary>
    protected virtual bool KeepsPlaces => true;

    /// <summary>Whether a place is kept for somebody who goes elsewhere first, or loses his line there.</summary>
    protected virtual bool WaitsForTravellers => true;

    /// <summary>Whether it waits a while for those who went out, also when nobody keeps a place in it.</summary>
    protected virtual bool OutlastsAbsence => false;

    /// <summary>Whether whoever goes now had nothing for his price.</summary>
    protected virtual bool IsUnused => IsWaiting;

    /// <summary>Whether it counts who felled somebody, and that he fell.</summary>
    protected virtual bool Counts(Player fallen) => true;

    /// <summary>Whether damage done to a target is added up.</summary>
    protected virtual bool CountsBlowsAt(Actor target) => true;

    /// <summary>Whether somebody is let in. Without a place one is a spectator.</summary>
    protected virtual bool Admits(Character character) => Has(character)
        // Somebody with a place may have changed his clothes since.
        ? !Terms.KeepsEquipment || IsInside(character) || Terms.IsFor(character)
        : MayWatch(character);

    /// <summary>On whose side somebody plays: where the fewest are.</summary>
    protected virtual TeamType SideFor(Character character) =>
        (TeamType)Enumerable.Range((int)TeamType.Pc, Terms.Sides).MinBy(side => _seats.Count(seat => (int)seat.Side == side));

    /// <summary>Whether somebody may find himself on another side when it begins, so that all have as many players.</summary>
    protected virtual bool MaySidesChange => true;

    /// <summary>The sides of which clients are told: those on which somebody is.</summary>
    protected virtual IEnumerable<TeamType> Sides => _seats.Select(seat => seat.Side).Distinct().Order();

    /// <summary>Whether somebody without a place may look on.</summary>
    protected virtual bool MayWatch(Character character) => Terms.Wishes.CanBeWatched && !IsOver && Knows(character);

    /// <summary>At which entrance of a floor somebody arrives: each side has its own, where the field has several.</summary>
    protected virtual int EntranceOf(Character character, Copy floor) => Terms.Sides > 1 ? (int)SideOf(character) : 0;

    /// <summary>It begins. Monsters are there when they are called.</summary>
    protected virtual void OnStart()
    {
    }

    /// <summary>Ten times a second while it is played.</summary>
    protected virtual void OnTick()
    {
    }

    protected virtual void OnTimeUp() => Stop();

    /// <summary>It is gone, and all who were still inside are on their way.</summary>
    protected virtual void OnClose()
    {
    }

    /// <summary>Somebody is there and takes news: for the first time, on another floor, or after he was away.</summary>
    public virtual void OnArrive(Player player)
    {
    }

    /// <summary>The line of somebody is broken, and he may come back.</summary>
    protected virtual void OnLost(Seat seat) => TellCompanions(seat, "notify_companion_lost");

    /// <summary>Somebody goes out while it is played, or wakes up elsewhere after a fall.</summary>
    protected virtual void OnGoOut(Seat seat) => TellCompanions(seat, "notify_companion_left");

    /// <summary>Whether somebody is told that another one is lost or has gone: those on his side are.</summary>
    protected virtual bool Misses(Player player, Seat seat) => player.Side == seat.Side;

    /// <summary>Somebody has lost his place, or given it back.</summary>
    protected virtual void OnLeave(Seat seat)
    {
    }

    /// <summary>A monster has fallen, mostly to a player.</summary>
    protected virtual void OnDeath(Monster monster, Player? by)
    {
    }

    /// <summary>A player has fallen.</summary>
    protected virtual void OnFall(Player player, Actor by)
    {
    }

    /// <summary>Adds what only this kind tells of a room.</summary>
    protected virtual void Describe(Character asker, ref PvpRoomDetailInfo info)
    {
    }

    /// <summary>The same for one of its sides.</summary>
    protected virtual void Describe(ref PvpRoomTeamInfo info)
    {
    }

    /// <summary>The same for somebody who has a place.</summary>
    protected virtual void Describe(ref PvpRoomPalyerInfo info)
    {
    }

    /// <summary>The same for a line of the list.</summary>
    protected virtual void Describe(ref PvpRoomInfo info)
    {
    }

    /// <summary>Whether its maker lets his guild pay. Then nobody begins without him.</summary>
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
