using static LocalServer.Diary;

namespace LocalServer;

// Travel between maps: on foot, through portals, by quick travel to the home town, and by ferry if the ferry is worth its price.
public sealed partial class Traveller
{
    const double MetresPerSecond = 4.9, Boarding = 15;

    readonly HashSet<int> _visited = [Town], _sights = [];
    int _strolls;

    /// <summary>Travels to a map by the fastest available route. Returns false if there is none.</summary>
    bool GoTo(int field)
    {
        if (IsPractised && Here.No != field)
        {
            _fighter.Go(field);
            Rest(KnownWay);
        }
        while (Here.No != field)
        {
            if (NextLeg(field) is not { } leg || !leg.Begin())
                return false;
            Rest(Loading);
            if (_visited.Add(Here.No))
                Note(Kind.Place, MapName);
        }
        return true;
    }

    /// <summary>Walks to a position, and fights monsters that follow. Returns false if the character died on the way.</summary>
    bool GoTo(Vector3 place, float near = 1)
    {
        if (IsPractised)
        {
            var seconds = Flat(place - _fighter.Position) / MetresPerSecond;
            _fighter.Appear(place);
            Rest(seconds);
            return true;
        }
        for (var way = Footpath.Find(Here, _fighter.Position, place); way.Count > 0 && Flat(place - _fighter.Position) > near;)
        {
            if (_fighter.Hp <= 0)
                return false;
            if (Pursuer is { } hunter)
            {
                Fight(hunter);
                way = Footpath.Find(Here, _fighter.Position, place);
                continue;
            }
            _fighter.Walk(way[0]);
            _fighter.Step();
            if (Flat(way[0] - _fighter.Position) < 0.2f)
                way.RemoveAt(0);
        }
        return _fighter.Hp > 0;
    }

    /// <summary>Nearest object on the map that can be read or found and was not visited yet. Only one is visited at each level.</summary>
    NPCElement? NextSight => _strolls >= Level ? null : Tables.npcData.FindAll(Here.No)
        .Where(sight => sight is { objType: NPCElement.Thing, npcType: NPCType.None } && sight.IsForLevel(Level) && !_sights.Contains(sight.npcNo))
        .MinBy(sight => Flat(sight.position - _fighter.Position));

    void Stroll(NPCElement sight)
    {
        _strolls = Level;
        _ = _sights.Add(sight.npcNo);
        if (!Visit(sight.npcNo))
            return;
        Dress();
        Enjoy();
    }

    SeatNo? Pursuer => _fighter.Hunter is { } hunter && _fighter.Sees(hunter) && Here.Find(hunter) is Monster { IsAlive: true }
        && Vector3.Distance(_fighter.PlaceOf(hunter), _fighter.Position) < 4 ? hunter : null;

    Leg? NextLeg(int field)
    {
        var known = new Dictionary<int, (double seconds, Leg? first)>();
        var edge = new PriorityQueue<(Place at, double seconds, Leg? first), double>([((new(Here.No, 0, _fighter.Position, 0), 0, null), 0)]);
        while (edge.TryDequeue(out var reached, out _))
        {
            if (!known.TryAdd(reached.at.Field, (reached.seconds, reached.first)))
                continue;
            if (reached.at.Field == field)
                return reached.first;
            foreach (var leg in LegsFrom(reached.at))
                edge.Enqueue((leg.To, reached.seconds + leg.Seconds, reached.first ?? leg), reached.seconds + leg.Seconds);
        }
        return null;
    }

    IEnumerable<Leg> LegsFrom(Place from)
    {
        foreach (var portal in Tables.fieldPortalData.FindFieldIDList(from.Field)
            .Where(portal => portal.IsTime(_running.Server.EventTime.Now) && Places.IsShared(_running.Server, portal.to_field_no) && Travel.IsOpen(Player, portal.to_field_no)))
            yield return new(Places.At(_running.Server, portal.to_field_no, portal.to_spwan_no), Flat(portal.position - from.Position) / MetresPerSecond + Loading,
                () => GoTo(portal.position, 2) && Leave(new PortalTouchRequestPacket(portal.position)));
        foreach (var guide in Tables.npcData.FindAll(from.Field).Where(guide => HallOf(guide) > 0 && guide.IsForLevel(Level)))
        {
            yield return new(Places.At(_running.Server, HallOf(guide), 0), Flat(guide.position - from.Position) / MetresPerSecond + Talk + Loading,
                () => Visit(guide.npcNo) && Leave(new CommandRequestPacket("mapchange", HallOf(guide))));
        }
        yield return new(Places.HomeOf(Character, _running.Server), Loading, () => Leave(new CommandRequestPacket("mapchange", Character.HomeField)));
        foreach (var ferry in Tables.mainTowerTransportData.values.Where(ferry => ferry.shop_no == 0 && ferry.price <= Character.Money / 10 && _visited.Contains(ferry.mapId)
            && AdventurePoints.Of(Character, _running.Server).points >= ferry.cost_dp && Player.Status.inspection >= ferry.needInspection))
            yield return new(Places.At(_running.Server, ferry.mapId, 0), Boarding + Loading, () => Leave(new MainTowerTransportRequest(ferry.transportId)));
    }

    /// <summary>Map ID of the hall to which an NPC takes players; 0 for all other NPCs.</summary>
    static int HallOf(NPCElement guide) => guide.npcType switch { NPCType.QueDunTransporter => 10003, NPCType.PvTransporter => 10004, _ => 0 };

    bool Leave(RequestPacket way)
    {
        _fighter.Leave(way);
        return true;
    }

    static float Flat(Vector3 way) => new Vector2(way.X, way.Z).Length();

    /// <summary>One section of a route to another map, with its duration in seconds.</summary>
    sealed record Leg(Place To, double Seconds, Func<bool> Begin);
}
