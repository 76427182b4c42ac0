namespace LocalServer;

// Spawning of monsters. They appear in their areas, and respawn some time after they were defeated.
public sealed partial class Field
{
    const int MostMonsters = 500;

    /// <summary>Seconds for which clients show the body of a defeated monster.</summary>
    const double BodyTime = 6;

    const double TimeToNext = 14;

    /// <summary>
    /// Seconds until a defeated boss respawns. Until then the players have the area to themselves. With less, going from channel to channel
    /// for bosses would bring more gold than auto-hunt.
    /// </summary>
    const double TimeToNextRuler = 90;

    readonly Queue<(double end, Monster monster)> _bodies = [];
    readonly PriorityQueue<FieldMonsterElement, double> _awaited = new();
    int _lastMonster;

    /// <summary>
    /// Number of monsters that players still have to defeat. Summoned helpers do not count, because they disappear together with the
    /// monster that summoned them.
    /// </summary>
    public int MonstersLeft => _monsters.Count(monster => !monster.IsCalled);

    /// <summary>Removes a defeated monster. Players who saw it still see its body for a while.</summary>
    public void Bury(Monster monster, double now)
    {
        _actors.Remove(monster.Seat);
        _monsters.Remove(monster);
        _bodies.Enqueue((now + BodyTime, monster));
        if (monster.IsCalled || Channel == Private)
            return;
        var next = now + (monster.LivesAlone ? TimeToNextRuler : TimeToNext);
        _awaited.Enqueue(monster.Home, next);
        if (monster.Kind.isRuler)
            Miss(monster, next);
    }

    /// <summary>Removes a monster without showing a body.</summary>
    public void Dismiss(Monster monster)
    {
        _actors.Remove(monster.Seat);
        _monsters.Remove(monster);
        Forget(monster);
    }

    void Renew(double now)
    {
        while (_bodies.TryPeek(out var body) && body.end <= now)
            Forget(_bodies.Dequeue().monster);
        while (_awaited.TryPeek(out _, out var time) && time <= now)
            Spawn(_awaited.Dequeue());
        TellWhoIsMissing(now);
    }

    /// <summary>Spawns all monsters of the map.</summary>
    public void Populate()
    {
        foreach (var home in Server.Tables.fieldMonsterData.Find(No))
        {
            for (var left = Math.Max(home.dungeonSpownCount, 1); left > 0 && Spawn(home) is not null; left--)
            {
            }
        }
    }

    /// <summary>
    /// Spawns a single monster from the map's list. The number is its index; after the last monster, the list starts again.
    /// </summary>
    public void Populate(int turn)
    {
        if (Server.Tables.fieldMonsterData.Find(No) is { Count: > 0 } homes)
            Spawn(homes[turn % homes.Count]);
    }

    Monster? Spawn(FieldMonsterElement home) => Spawn(home.monster_no, home, AnywhereIn(home));

    /// <summary>Spawns a monster, unless there are too many. A helper belongs to the area of the monster that summoned it.</summary>
    public Monster? Spawn(int no, FieldMonsterElement home, Vector3 place, Monster? leader = null, int level = 0, float? yaw = null)
    {
        if (Server.Tables.monsterData.Find(no) is not { } kind || FreeMonsterSeat() is not { } seat)
            return null;
        var monster = new Monster(this, seat, kind, home, place, yaw ?? 360 * Server.Random.NextSingle()) { Leader = leader, Level = level };
        _actors.Add(seat, monster);
        _monsters.Add(monster);
        return monster;
    }

    /// <summary>
    /// Returns a random position in a monster's area that can be reached and is not blocked by an object. If possible, it is away from
    /// other monsters.
    /// </summary>
    public Vector3 AnywhereIn(FieldMonsterElement home)
    {
        const int tries = 20;
        const float beside = 2.5f;
        var from = home.respawn_begin;
        var to = home.respawn_end;
        var found = from;
        for (var i = 0; i < tries; i++)
        {
            var place = OnGround(from + (to - from) * new Vector3(Server.Random.NextSingle(), 0.5f, Server.Random.NextSingle()));
            if (!IsFree(place))
                continue;
            found = place;
            if (!_monsters.Exists(other => Vector3.DistanceSquared(other.Position, place) < beside * beside))
                break;
        }
        return found;
    }

    // The IDs of monsters within the map (seat numbers) are used in turn, because clients still show the body of a defeated monster under
    // its ID for a while.
    SeatNo? FreeMonsterSeat()
    {
        for (var tries = 0; tries < MostMonsters; tries++)
        {
            _lastMonster = _lastMonster + 1 < FirstMonster + MostMonsters ? _lastMonster + 1 : FirstMonster;
            if (!_actors.ContainsKey(_lastMonster))
                return _lastMonster;
        }
        return null;
    }
}
