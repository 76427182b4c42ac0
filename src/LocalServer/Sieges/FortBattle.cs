using static GameConstants;
using static ServerApiResult;
using static SiegeObjectElement;

namespace LocalServer;

/// <summary>
/// The fight for a fort. It begins when the first one comes and lasts until the siege is over, or until somebody breaks the core. The owners are on
/// the side of the guards; of all others, each alliance is on its own.
/// </summary>
public sealed class FortBattle(Server server, SiegeFortsElement kind, int seconds) : Room(server, PvpRoomMode.Pvp, new()
{
    Field = kind.fort_field_no[0], Places = 100, Duration = seconds, PatienceLater = 60,
})
{
    /// <summary>Where the owners of a fort come in. All others begin at 0.</summary>
    public const int OwnersEntrance = 1;

    /// <summary>Clients leave by themselves sooner.</summary>
    const double TimeForNews = 10;

    readonly Dictionary<int, TeamType> _sides = [];
    Monster? _core;

    public Field Field => Copy.Field;
    Alliance? Owners => Server.Get<Sieges>().OwnersOf(kind.fort_no);

    // Players who fall or go out come back through the camp.
    protected override bool KeepsPlaces => false;

    public override bool IsTold => false;

    public override bool IsListed(Character asker, PvpListRequest request) => false;

    protected override TeamType SideFor(Character character)
    {
        var alliance = Server.Get<Alliances>().Of(character);
        if (alliance is null || alliance == Owners)
            return TeamType.Mob;
        return _sides.TryGetValue(alliance.Id, out var side) ? side : _sides[alliance.Id] = (TeamType)(_sides.Count + 1);
    }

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
        Raise(Server.Tables.siegeObjectData.FindAll(Field.No).Find(thing => thing.var_name == CORE)!);
        _core = _standing.First(entry => entry.Value.var_name == CORE).Key;
        Shelter();
    }

    public override void OnArrive(Player player) => ShowFallen(player);

    // The guards around the core turn on players who strike it.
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

    // The last blow decides, or else the hardest ones. If none of them has an alliance any more, another core stands there.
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

    void End(string news)
    {
        Announce(news);
        foreach (var player in Players.Where(player => Find(player.Character) is { Damage: > 0 }))
            Deeds.NoteContest(player);
        Finish(TimeForNews);
    }

    // Clients read only the third word.
    void Announce(string news) => Server.Presence.Notify(Players.Select(player => player.Character.No), news, kind.fort_no, Owners?.Id ?? 0,
        Server.Get<Sieges>().HolderOf(kind.fort_no)?.Name ?? "");

    // What stands in the fort, falls, and is raised again by its owners.

    /// <summary>Seconds for which its owners have to stay at a place before what has fallen rises. Clients count them.</summary>
    const double TimeToMend = 10;

    /// <summary>How far from there they may stand.</summary>
    const float Reach = 15;

    readonly Dictionary<Monster, SiegeObjectElement> _standing = [];

    /// <summary>The guardians that were called, by the numbers of their guilds.</summary>
    readonly Dictionary<int, Monster> _guardians = [];

    /// <summary>What has fallen and can be raised, with the time at which it fell.</summary>
    readonly List<(SiegeObjectElement thing, double time)> _fallen = [];

    /// <summary>Raises what has fallen, at the place that belongs to it.</summary>
    public ServerApiResult Mend(Player player, int place)
    {
        if (WhyNot(player, place, GateDef, out var gates) is var refusal && refusal != GAMEAPIRESULT_OK)
            return refusal;
        foreach (var gate in gates)
            Raise(gate);
        Recover(gates);
        return GAMEAPIRESULT_OK;
    }

    /// <summary>Whether the guardian of a guild is there.</summary>
    public bool IsGuardedBy(Guild guild) => _guardians.TryGetValue(guild.Id, out var guardian) && _standing.ContainsKey(guardian);

    /// <summary>Calls a guardian back that has fallen, for points of the player's guild.</summary>
    public ServerApiResult Recall(Player player, long uid, int place)
    {
        if (WhyNot(player, place, GuildGardian, out var places) is var refusal && refusal != GAMEAPIRESULT_OK)
            return refusal;
        var sieges = Server.Get<Sieges>();
        if (sieges.GuardiansOf(player.Character).FirstOrDefault(entry => entry.guardian.Uid == uid && !IsGuardedBy(entry.guild)) is not { guild: not null } called)
            return GAMEAPIRESULT_INVAILD_PARAMETER;
        if (!Server.Get<Guilds>().Spend(Server.Get<Guilds>().Of(player.Character)!, sieges.PriceOf(called.guardian, player.Character)))
            return GAMEAPIRESULT_TOO_LOW_AMOUNT;
        Call(places[0], called);
        Recover([places[0]]);
        return GAMEAPIRESULT_OK;
    }

    ServerApiResult WhyNot(Player player, int place, string kindOfThing, out SiegeObjectElement[] things)
    {
        things = [];
        if (!IsPlaying || SideOf(player.Character) != TeamType.Mob || !player.IsAlive || Server.Tables.siegeObjectData.FindByID(place) is not { isEnableRegenePoint: true } point
            || point.fieldNo != Field.No || Vector3.Distance(player.Position, Field.OnGround(point.positions[0])) > Reach)
            return GAMEAPIRESULT_INVAILD_STATE;
        things = [.. _fallen.Where(entry => entry.thing.portalNo == point.portalNo && entry.thing.var_name == kindOfThing && Server.Time - entry.time >= TimeToMend)
            .Select(entry => entry.thing)];
        return things.Length > 0 ? GAMEAPIRESULT_OK : GAMEAPIRESULT_BAD_TIMING;
    }

    void Raise(SiegeObjectElement thing)
    {
        for (var i = 0; i < thing.positions.Length; i++)
        {
            if (Server.Tables.monsterData.Find(thing.MobNos[Math.Min(i, thing.MobNos.Length - 1)]) is { } kind
                && Field.Summon(kind, thing.positions[i], thing.rotates.ElementAtOrDefault(i)) is { } monster)
                _standing.Add(monster, thing);
        }
    }

    // Each of their places is for another guild.
    void CallGuardians()
    {
        if (Owners is not { } owners)
            return;
        var guardians = Server.Get<Sieges>().GuardiansOf(owners).ToArray();
        var places = Server.Tables.siegeObjectData.FindAll(Field.No).FindAll(thing => thing.var_name == GuildGardian);
        for (var i = 0; i < Math.Min(guardians.Length, places.Count); i++)
            Call(places[i], guardians[i]);
    }

    void Call(SiegeObjectElement place, (Guild guild, Guardian guardian) called)
    {
        if (Server.Tables.monsterData.Find(place.MobNos[0]) is { } match && Server.Get<GuildGuardians>().AsMonster(called.guild, called.guardian, match) is { } kind
            && Field.Summon(kind, place.positions[0], place.rotates[0]) is { } monster)
        {
            _standing.Add(monster, place);
            _guardians[called.guild.Id] = monster;
        }
    }

    void Lose(SiegeObjectElement thing)
    {
        _fallen.Add((thing, Server.Time));
        foreach (var player in Players)
            ShowFallen(player);
        Shelter();
    }

    void Recover(SiegeObjectElement[] things)
    {
        _fallen.RemoveAll(entry => things.Contains(entry.thing));
        foreach (var point in PointsFor(things.Select(thing => thing.portalNo)).Except(PointsFor(_fallen.Select(entry => entry.thing.portalNo))))
            Tell(new CommandPacket("HideFortObj", point));
        Shelter();
    }

    // The places at which something can be done are shown to the owners.
    void ShowFallen(Player player)
    {
        if (SideOf(player.Character) != TeamType.Mob)
            return;
        foreach (var point in PointsFor(_fallen.Select(entry => entry.thing.portalNo)))
            player.Session.Send(new CommandPacket("ShowFortObj", point));
    }

    int[] PointsFor(IEnumerable<int> portals) => [.. portals.Distinct().SelectMany(Server.Tables.siegeObjectData.FindByPortalNo)
        .Where(thing => thing.isEnableRegenePoint && thing.fieldNo == Field.No).Select(thing => thing.id)];

    // As long as a gate holds, nothing reaches the core.
    void Shelter()
    {
        if (_core is null)
            return;
        var isSheltered = _standing.Values.Any(thing => thing.var_name == GateDef);
        if (_core.IsSheltered != isSheltered)
            Server.Presence.Notify(Players.Select(player => player.Character.No), isSheltered ? "notify_fort_gates_mended" : "notify_fort_gates_open");
        _core.IsSheltered = isSheltered;
    }
}
