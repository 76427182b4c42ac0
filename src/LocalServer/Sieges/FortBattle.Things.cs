using static GameConstants;
using static ServerApiResult;
using static SiegeObjectElement;

namespace LocalServer;

// Gates, guards and other objects of a fort. Attackers destroy them, and the owners can restore them.
public partial class FortBattle
{
    /// <summary>Seconds that owners have to stay at an object's marker to restore the object. Clients count them.</summary>
    const double TimeToMend = 10;

    /// <summary>Maximum distance in metres from an object's marker at which the owners can restore the object.</summary>
    const float Reach = 15;

    readonly Dictionary<Monster, SiegeObjectElement> _standing = [];

    /// <summary>Guild guardians that were summoned into the fort, by guild ID.</summary>
    readonly Dictionary<int, Monster> _guardians = [];

    /// <summary>Destroyed objects that can be restored, and when they were destroyed.</summary>
    readonly List<(SiegeObjectElement thing, double time)> _fallen = [];

    /// <summary>Restores the destroyed objects that belong to a marker.</summary>
    public ServerApiResult Mend(Player player, int place)
    {
        var refusal = WhyNot(player, place, GateDef, out var gates);
        if (refusal != GAMEAPIRESULT_OK)
            return refusal;
        foreach (var gate in gates)
            Raise(gate);
        Recover(gates);
        return GAMEAPIRESULT_OK;
    }

    /// <summary>Whether a guild's guardian is in the fort and alive.</summary>
    public bool IsGuardedBy(Guild guild) => _guardians.TryGetValue(guild.Id, out var guardian) && _standing.ContainsKey(guardian);

    /// <summary>Summons a defeated guardian again. This costs points of the player's guild.</summary>
    public ServerApiResult Recall(Player player, long uid, int place)
    {
        var refusal = WhyNot(player, place, GuildGardian, out var places);
        if (refusal != GAMEAPIRESULT_OK)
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
        if (!IsPlaying || SideOf(player.Character) != TeamType.Mob || player is not { IsReady: true, IsAlive: true }
            || Server.Tables.siegeObjectData.FindByID(place) is not { isEnableRegenePoint: true } point || point.fieldNo != Field.No
            || Vector3.Distance(player.Position, Field.OnGround(point.positions[0])) > Reach)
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

    // Summons the guardians of the fort's owners. The guardian of each guild has a position of its own.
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

    // Shows the owners markers where destroyed objects can be restored.
    void ShowFallen(Player player)
    {
        if (SideOf(player.Character) != TeamType.Mob)
            return;
        foreach (var point in PointsFor(_fallen.Select(entry => entry.thing.portalNo)))
            player.Session.Send(new CommandPacket("ShowFortObj", point));
    }

    int[] PointsFor(IEnumerable<int> portals) => [.. portals.Distinct().SelectMany(Server.Tables.siegeObjectData.FindByPortalNo)
        .Where(thing => thing.isEnableRegenePoint && thing.fieldNo == Field.No).Select(thing => thing.id)];

    // Makes the core invulnerable as long as any gate is intact.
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
