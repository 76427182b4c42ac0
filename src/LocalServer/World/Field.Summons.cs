namespace LocalServer;

// Summoned monsters. Unlike other monsters, they have no area in the tables where they live.
public sealed partial class Field
{
    /// <summary>
    /// Summons a monster at a position. Its values may differ from the tables. Returns null if there are too many monsters.
    /// </summary>
    public Monster? Summon(MonsterElement kind, Vector3 place, float yaw)
    {
        if (FreeMonsterSeat() is not { } seat)
            return null;
        var home = new FieldMonsterElement { monster_no = kind.monster_no, respawn_begin = place, respawn_end = place, dungeonSpownCount = 1 };
        var monster = new Monster(this, seat, kind, home, OnGround(place), yaw);
        _actors.Add(seat, monster);
        _monsters.Add(monster);
        return monster;
    }
}
