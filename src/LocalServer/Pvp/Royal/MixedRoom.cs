using static GameConstants;

namespace LocalServer;

/// <summary>A battle of several sides among monsters, for the time given in the tables. Players who fall are out.</summary>
public class MixedRoom : Room
{
    /// <summary>Seconds for which a lost connection is forgiven, and for which clients show a result.</summary>
    const double Patience = 60, TimeForResult = 60;

    readonly PvPvEBattleRoyalEventElement _battle;
    readonly List<(Player player, double time)> _leaving = [];

    protected MixedRoom(Server server, PvpRoomMode mode, PvPvEBattleRoyalEventElement battle, double wait, bool canBeWatched) : base(server, mode, new()
    {
        Field = battle.fieldNo, MasterNo = battle.eventId, Rule = FieldVsRule.PvPvEBattleRoyal, Places = battle.teamNum * battle.teamMemberNum, Sides = battle.teamNum,
        LeastPlayers = battle.startMinPlayer, Wait = wait, Duration = 60 * battle.limitTimeMin, PatienceBefore = Math.Max(wait, Patience), PatienceLater = Patience,
        Wishes = new() { CanBeWatched = canBeWatched },
    })
    {
        _battle = battle;
        // This also runs after the end, since the last player to fall is sent home then.
        EachTick(SendFallenHome);
    }

    public bool IsOfGuilds => _battle.mode == PvPvEBattleRoyalEventElement.Mode.Guild;

    // Players who leave are out, and cannot come back.
    protected override bool KeepsPlaces => false;

    /// <summary>Opens a room for a battle, which begins after the given wait.</summary>
    public static MixedRoom Open(Server server, PvPvEBattleRoyalEventElement battle, double wait) => battle.mode == PvPvEBattleRoyalEventElement.Mode.PvPvE
        ? new MixedRoom(server, PvpRoomMode.PvPvENormal, battle, wait, canBeWatched: false) : new RoyalRoom(server, battle, wait);

    /// <summary>Whether a character has the level that the battle needs.</summary>
    public bool SuitsLevel(Character character) => character.Level >= _battle.leastLevel;

    /// <summary>
    /// Whether a character may fight for a guild. In battles of guilds, only members of the strongest guilds are admitted.
    /// </summary>
    public bool SuitsGuild(Character character) => !IsOfGuilds || Server.Get<Guilds>().Of(character) is { } guild
        && (!_battle.isEnableRankingLimit || Server.Get<Powers>().PlaceOf(guild) <= _battle.rankingLimit);

    /// <summary>
    /// Side on which a character would play: that of its guild, or the one with the fewest players. Null if there is no room.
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

    // Sides are spread evenly over the entrances of the field, as far from each other as possible.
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

    // Monsters appear again when all are defeated, so that there is always something to fight.
    protected override void OnDeath(Monster monster, Player? by)
    {
        if (Copy.Field.MonstersLeft == 0)
            Copy.Field.Populate();
    }

    // Fallen players are sent home before the battle is over.
    protected override void OnFall(Player player, Actor by)
    {
        Reward(player.Character, Deeds.NoteContest);
        _leaving.Add((player, Server.Time + Server.Tables.constData.pvDeathWaitSec));
    }

    // A player who lost the connection after falling is sent home on returning.
    public override void OnArrive(Player player)
    {
        if (!player.IsAlive)
            _leaving.Add((player, Server.Time));
    }

    // The others are only told of a lost connection if the player was still in the battle.
    protected override void OnLost(Seat seat)
    {
        if (seat.Deaths == 0)
            TellOthers(seat, "notify_fighter_lost");
    }

    // Players who are out because of a lost connection still count as having fought, unlike those who leave.
    protected override void OnLeave(Seat seat)
    {
        if (IsPlaying && seat is { Deaths: 0, IsMissed: true })
            Reward(seat.Character, Deeds.NoteContest);
    }

    protected override void OnTimeUp()
    {
        foreach (var seat in Seats.Where(seat => seat.Deaths == 0).ToArray())
            Reward(seat.Character, Deeds.NoteContest);
        Finish(TimeForResult);
    }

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
