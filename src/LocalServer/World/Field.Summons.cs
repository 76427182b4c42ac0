namespace LocalServer;

// Some come who have no home in the tables.
public sealed partial class Field
{
    /// <summary>Brings somebody to life at a place, who may be stronger than his kind. None comes when there are too many.</summary>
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
