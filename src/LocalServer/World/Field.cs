namespace LocalServer;

/// <summary>One channel of a field, with everybody in it.</summary>
public sealed class Field
{
    const int UsualCapacity = 50;
    const int MostMonsters = 500;

    readonly SortedDictionary<int, Actor> actors = [];
    int lastMonster;

    public Field(Server server, int no, int channel)
    {
        (Server, No, Channel, Rules) = (server, no, channel, server.Tables.fieldData.Find(no));
        Capacity = Rules is { capacity: > 0 } rules ? rules.capacity : UsualCapacity;
        lastMonster = FirstMonster - 1;
        foreach (var home in server.Tables.fieldMonsterData.Find(no))
            Populate(home);
    }

    public Server Server { get; }
    public int No { get; }
    public int Channel { get; }
    public FieldElement? Rules { get; }

    /// <summary>How many players fit in. Their seats begin at 1; those of monsters follow.</summary>
    public int Capacity { get; }

    public int FirstMonster => Capacity + 1;
    public IEnumerable<Actor> Actors => actors.Values;
    public IEnumerable<Player> Players => actors.Values.OfType<Player>();

    public Actor? Find(SeatNo seat) => actors.GetValueOrDefault(seat);

    /// <summary>Gives a seat to a character; none when the channel is full.</summary>
    public Player? Enter(Session session, Character character)
    {
        for (var seat = 1; seat <= Capacity; seat++)
            if (!actors.ContainsKey(seat))
            {
                var player = new Player(this, seat, session, character);
                actors.Add(seat, player);
                return player;
            }
        return null;
    }

    public void Remove(Actor actor)
    {
        actors.Remove(actor.Seat);
        foreach (var player in Players)
            player.Forget(actor);
    }

    /// <summary>Sends news of somebody to all others who see it.</summary>
    public void Tell(Actor about, ResponsePacket news)
    {
        foreach (var player in Players)
            if (player != about && player.Sees(about))
                player.Tell(about, news);
    }

    public void Tick()
    {
        foreach (var player in Players)
            player.Look();
    }

    /// <summary>Lets a monster come to life somewhere in its area.</summary>
    public Monster? Spawn(FieldMonsterElement home)
    {
        if (Server.Tables.monsterData.Find(home.monster_no) is not { } kind || FreeMonsterSeat() is not { } seat)
            return null;
        var place = Vector3.Lerp(home.respawn_begin, home.respawn_end, 0.5f);
        place.X = Between(home.respawn_begin.X, home.respawn_end.X);
        place.Z = Between(home.respawn_begin.Z, home.respawn_end.Z);
        var monster = new Monster(this, seat, kind, home, place, yaw: Between(0, 360));
        actors.Add(seat, monster);
        return monster;
    }

    void Populate(FieldMonsterElement home)
    {
        for (var left = Math.Max(home.dungeonSpownCount, 1); left > 0 && Spawn(home) != null; left--)
        {
        }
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

    float Between(float from, float to) => from + (to - from) * Server.Random.NextSingle();
}
