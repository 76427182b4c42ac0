using static GameConstants;
using static SiegeObjectElement;

namespace LocalServer;

/// <summary>
/// The battle for a fort. It starts when the first player enters, and lasts until the siege is over, the core is destroyed, or everybody
/// has left. The owners fight on the same team as the guards. Every other alliance is a team of its own.
/// </summary>
public sealed partial class FortBattle(Server server, SiegeFortsElement kind, int seconds) : Room(server, PvpRoomMode.Pvp, new()
{
    Field = kind.fort_field_no[0], Places = 100, Duration = seconds, PatienceLater = 60,
})
{
    /// <summary>ID of the entrance for the fort's owners. All other players enter at entrance 0.</summary>
    public const int OwnersEntrance = 1;

    /// <summary>Seconds for which players can read the result. Clients leave earlier on their own.</summary>
    const double TimeForNews = 10;

    readonly Dictionary<int, TeamType> _sides = [];
    readonly HashSet<Character> _fighters = [];

    /// <summary>Alliance for which each player has entered, by character ID.</summary>
    readonly Dictionary<int, Alliance?> _came = [];
    Monster? _core;

    /// <summary>Notification of the result; empty before the end.</summary>
    string _result = "";

    public Field Field => Copy.Field;
    Alliance? Owners => Server.Get<Sieges>().OwnersOf(kind.fort_no);

    // Defeated players, and players who have left, can return through the camp. The battle stays open for a while even if nobody is inside,
    // so that defeated guards do not come back.
    protected override bool KeepsPlaces => false;
    protected override bool OutlastsAbsence => true;

    // On a slow line, it takes minutes to load a fort for the first time.
    protected override bool MissesLoading => false;

    public override bool IsTold => false;

    public override bool IsListed(Character asker, PvpListRequest request) => false;

    protected override TeamType SideFor(Character character)
    {
        var alliance = _came[character.No] = Server.Get<Alliances>().Of(character);
        if (alliance is null || alliance == Owners)
            return TeamType.Mob;
        return _sides.TryGetValue(alliance.Id, out var side) ? side : _sides[alliance.Id] = (TeamType)(_sides.Count + 1);
    }

    /// <summary>Whether a character no longer belongs to the alliance for which it has entered.</summary>
    public bool IsStranger(Character character) =>
        Server.Get<Alliances>().Of(character) is var alliance && (alliance is null || alliance != _came.GetValueOrDefault(character.No));

    protected override int EntranceOf(Character character, Copy floor) => SideOf(character) == TeamType.Mob ? OwnersEntrance : 0;

    protected override void OnStart()
    {
        foreach (var thing in Server.Tables.siegeObjectData.FindAll(Field.No))
        {
            if (thing.var_name is GateDef or Gardian)
                Raise(thing);
        }
        CallGuardians();
        SetUpCore();
    }

    void SetUpCore()
    {
        Raise(Server.Tables.siegeObjectData.FindAll(Field.No).Find(thing => thing.var_name == CORE)
            ?? throw new InvalidDataException($"The fort {kind.fort_no} has no core: SiegeObjects needs one in field {Field.No}."));
        _core = _standing.First(entry => entry.Value.var_name == CORE).Key;
        Shelter();
    }

    public override void OnArrive(Player player)
    {
        ShowFallen(player);
        if (_result.Length > 0)
            Announce(player);
    }

    // With so many players in a battle, the others are not notified when one leaves or loses the connection.
    protected override void OnLost(Seat seat)
    {
    }

    protected override void OnGoOut(Seat seat)
    {
    }

    // Players who leave still count as fighters, because defeated players wait in the camp and may stay there until the end.
    protected override void OnLeave(Seat seat) => CountFighter(seat);

    void CountFighter(Seat seat)
    {
        if (seat is { Damage: > 0 } or { Healing: > 0 })
            _fighters.Add(seat.Character);
    }

    // Guards near the core attack the player who has dealt the most damage to the core.
    protected override void OnTick()
    {
        if (_core is null)
            return;
        var attacker = _core.Wounds.Where(wound => wound.Key.Field == Field && wound.Key.IsAlive).OrderByDescending(wound => wound.Value)
            .Select(wound => wound.Key).FirstOrDefault();
        foreach (var guard in _standing.Keys.Where(guard => guard.CanWalk && Vector3.Distance(guard.Position, _core.Position) < Reach))
            guard.Goal = attacker;
    }

    protected override void OnDeath(Monster monster, Player? by)
    {
        if (!_standing.Remove(monster, out var thing))
            return;
        if (monster == _core)
            Conquer(monster, by);
        else if (thing.portalNo > 0)
            Lose(thing);
    }

    protected override void OnTimeUp() => End("notify_siege_finish");

    // The fort goes to the alliance of the player who dealt the final blow. If that player has no alliance, it goes to the alliance of the
    // player who dealt the most damage. If none of the attackers has an alliance any more, the core is restored.
    void Conquer(Monster broken, Player? last)
    {
        var guild = broken.Wounds.OrderByDescending(wound => wound.Key == last).ThenByDescending(wound => wound.Value)
            .Select(wound => Server.Get<Guilds>().Of(wound.Key.Character)).FirstOrDefault(guild => Server.Get<Alliances>().Of(guild) is not null);
        if (guild is null)
        {
            SetUpCore();
            return;
        }
        Server.Get<Sieges>().Take(kind, Server.Get<Alliances>().Of(guild)!, guild);
        End("notify_fort_owner_change");
    }

    void End(string result)
    {
        _result = result;
        foreach (var player in Players.Where(player => player.IsReady))
            Announce(player);
        Finish(TimeForNews);
    }

    protected override void OnClose()
    {
        foreach (var seat in Seats)
            CountFighter(seat);
        foreach (var fighter in _fighters)
            Reward(fighter, Deeds.NoteContest);
    }

    // The clients read only the fort and the name of the guild that holds it.
    void Announce(Player player) => Server.Presence.Notify(player.Character.No, _result, kind.fort_no, Owners?.Id ?? 0,
        Server.Get<Sieges>().HolderOf(kind.fort_no)?.Name ?? "");
}
