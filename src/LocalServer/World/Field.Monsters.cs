namespace LocalServer;

// Monsters come to life in their areas, and again some time after their death.
public sealed partial class Field
{
    const int MostMonsters = 500;

    /// <summary>Clients show for some seconds how a monster dies.</summary>
    const double BodyTime = 6;

    const double TimeToNext = 14;

    /// <summary>Whoever stands so much higher than others of its area stands on a rock.</summary>
    const float Ledge = 3;

    readonly Queue<(double end, Monster monster)> bodies = [];
    readonly Queue<(double time, FieldMonsterElement home)> awaited = [];
    int lastMonster;

    /// <summary>Takes a dead monster away. Whoever saw it goes on seeing the body for a while.</summary>
    public void Bury(Monster monster, double now)
    {
        actors.Remove(monster.Seat);
        monsters.Remove(monster);
        bodies.Enqueue((now + BodyTime, monster));
        awaited.Enqueue((now + TimeToNext, monster.Home));
    }

    void Renew(double now)
    {
        while (bodies.TryPeek(out var body) && body.end <= now)
            Forget(bodies.Dequeue().monster);
        while (awaited.TryPeek(out var next) && next.time <= now)
            Spawn(awaited.Dequeue().home);
    }

    void Populate(FieldMonsterElement home)
    {
        for (var left = Math.Max(home.dungeonSpownCount, 1); left > 0 && Spawn(home); left--)
        {
        }
    }

    bool Spawn(FieldMonsterElement home)
    {
        if (Server.Tables.monsterData.Find(home.monster_no) is not { } kind || FreeMonsterSeat() is not { } seat)
            return false;
        var monster = new Monster(this, seat, kind, home, AnywhereIn(home), yaw: 360 * Server.Random.NextSingle());
        actors.Add(seat, monster);
        monsters.Add(monster);
        return true;
    }

    /// <summary>A place in the area of a monster, but not on the rocks in it.</summary>
    public Vector3 AnywhereIn(FieldMonsterElement home)
    {
        var (from, to) = (home.respawn_begin, home.respawn_end);
        Span<Vector3> places = stackalloc Vector3[7];
        foreach (ref var place in places)
            place = OnGround(from + (to - from) * new Vector3(Server.Random.NextSingle(), 0.5f, Server.Random.NextSingle()));
        var first = places[0];
        places.Sort(static (a, b) => a.Y.CompareTo(b.Y));
        var usual = places[places.Length / 2];
        return MathF.Abs(first.Y - usual.Y) < Ledge ? first : usual;
    }

    // Seats are used in turn, because clients still show a dead monster for a while.
    SeatNo? FreeMonsterSeat()
    {
        for (var tries = 0; tries < MostMonsters; tries++)
        {
            lastMonster = lastMonster + 1 < FirstMonster + MostMonsters ? lastMonster + 1 : FirstMonster;
            if (!actors.ContainsKey(lastMonster))
                return lastMonster;
        }
        return null;
    }
}
