using static GameConstants;

namespace LocalServer;

/// <summary>
/// A battle of several teams among monsters. Its duration is set in the tables. Defeated players are revived, except in battles royal.
/// </summary>
public class MixedRoom : Room
{
    /// <summary>Seconds within which a player can return after a lost connection; seconds for which clients show the result.</summary>
    const double Patience = 60, TimeForResult = 60;

    readonly PvPvEBattleRoyalEventElement _battle;
    readonly List<(Player player, double time)> _leaving = [];

    protected MixedRoom(Server server, PvpRoomMode mode, PvPvEBattleRoyalEventElement battle, double wait, bool canBeWatched) : base(server, mode, new()
    {
        Field = battle.fieldNo, MasterNo = battle.eventId, Rule = FieldVsRule.PvPvEBattleRoyal, Places = battle.teamNum * battle.teamMemberNum, Sides = battle.teamNum,
        LeastPlayers = battle.startMinPlayer, Wait = wait, Duration = 60 * battle.limitTimeMin, PatienceBefore = Math.Max(wait, Patience), PatienceLater = Patience,
        TimeToRise = mode == PvpRoomMode.PvPvENormal ? server.Tables.constData.pvDeathWaitSec : null, Wishes = new() { CanBeWatched = canBeWatched },
    })
    {
        _battle = battle;
        // Sends defeated players out of the room, also after the end of the battle, because the last defeated player leaves only then.
        EachTick(SendFallenHome);
    }

    public bool IsOfGuilds => _battle.mode == PvPvEBattleRoyalEventElement.Mode.Guild;

    // All players are revived before the start, because poison from the last map can defeat them.
    protected override double? SecondsToRise => IsWaiting ? Server.Tables.constData.pvDeathWaitSec : base.SecondsToRise;

    // Players who leave are out, and cannot return.
    protected override bool KeepsPlaces => false;

    /// <summary>Opens a room for a battle, which starts after the given waiting time.</summary>
    public static MixedRoom Open(Server server, PvPvEBattleRoyalEventElement battle, double wait) => battle.mode == PvPvEBattleRoyalEventElement.Mode.PvPvE
        ? new MixedRoom(server, PvpRoomMode.PvPvENormal, battle, wait, canBeWatched: false) : new RoyalRoom(server, battle, wait);

    /// <summary>Whether a character has reached the required level.</summary>
    public bool SuitsLevel(Character character) => character.Level >= _battle.leastLevel;

    /// <summary>
    /// Whether a character may take part with its guild. In guild battles, only members of the strongest guilds are admitted.
    /// </summary>
    public bool SuitsGuild(Character character) => !IsOfGuilds || Server.Get<Guilds>().Of(character) is { } guild
        && (!_battle.isEnableRankingLimit || Server.Get<Powers>().PlaceOf(guild) <= _battle.rankingLimit);

    /// <summary>
    /// Team that a character would join: that of its guild, or the one with the fewest players. Null if all teams are full.
    /// </summary>
    public TeamType? FreeSideFor(Character character, out bool isFull)
    {
        isFull = false;
        if (IsOfGuilds && Seats.FirstOrDefault(seat => Server.Get<Guilds>().Of(character)?.Has(seat.Character) is true) is { } comrade)
        {
            isFull = CountOf(comrade.Side) >= _battle.teamMemberNum;
            return isFull ? null : comrade.Side;
        }
        var side = SideFor(character);
        return CountOf(side) < (IsOfGuilds ? 1 : _battle.teamMemberNum) ? side : null;
    }

    protected override bool MaySidesChange => !IsOfGuilds;

    // Players who are out are revived when they are sent home.
    public override bool WillRaise(Player player) => base.WillRaise(player) || !player.IsAlive && _leaving.Exists(entry => entry.player == player);

    // The teams start at entrances spread evenly over the map, as far from each other as possible.
    protected override int EntranceOf(Character character, Copy floor)
    {
        var entrances = Server.Tables.fieldEntranceData.FindMapNoList(floor.Field.No).Count(entrance => entrance.field_entrance_no > 0);
        return SideOf(character) == TeamType.Empty ? 0 : 1 + ((int)SideOf(character) - 1) * entrances / Terms.Sides;
    }

    protected override void OnStart()
    {
        foreach (var seat in Seats.Where(seat => !IsInside(seat.Character)).ToArray())
            Leave(seat.Character);
        Copy.Field.Populate();
        foreach (var player in Players.Where(player => Has(player.Character)))
            BringToEntrance(player);
    }

    // Monsters respawn when all of them are defeated, so that there is always something to fight.
    protected override void OnDeath(Monster monster, Player? by)
    {
        if (Copy.Field.MonstersLeft == 0)
            Copy.Field.Populate();
    }

    // In battles royal, defeated players are sent out of the room before the battle is over.
    protected override void OnFall(Player player, Actor by)
    {
        if (Terms.TimeToRise is not null)
            return;
        Reward(player.Character, Deeds.NoteContest);
        _leaving.Add((player, Server.Time + Server.Tables.constData.pvDeathWaitSec));
    }

    // Sends out a player who returns after a lost connection but was already defeated.
    public override void OnArrive(Player player)
    {
        if (!player.IsAlive && IsWaiting)
            BringToEntrance(player);
        else if (!player.IsAlive)
            _leaving.Add((player, Server.Time));
    }

    // Other players are only told of a lost connection if the player was still in the battle.
    protected override void OnLost(Seat seat)
    {
        if (!IsOut(seat))
            TellOthers(seat, "notify_fighter_lost");
    }

    // Players who are out because of a lost connection still count as having fought. Players who left on their own do not.
    protected override void OnLeave(Seat seat)
    {
        if (IsPlaying && seat.IsMissed && !IsOut(seat))
            Reward(seat.Character, Deeds.NoteContest);
    }

    protected override void OnTimeUp()
    {
        foreach (var seat in Seats.Where(seat => !IsOut(seat)).ToArray())
            Reward(seat.Character, Deeds.NoteContest);
        Finish(TimeForResult);
    }

    bool IsOut(Seat seat) => Terms.TimeToRise is null && seat.Deaths > 0;

    int CountOf(TeamType side) => Seats.Count(seat => seat.Side == side);

    void SendFallenHome()
    {
        foreach (var (player, _) in _leaving.FindAll(entry => Server.Time >= entry.time && !entry.player.HasLeft))
        {
            Travel.Raise(player, 100);
            Travel.SendBack(player);
        }
        _leaving.RemoveAll(entry => Server.Time >= entry.time);
    }
}
