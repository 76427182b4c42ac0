/// <summary>
/// Base class for fight tests. The player's character stands at the origin of a meadow, faces along +z and knows a few skills. The test
/// server only records requests.
/// </summary>
public abstract class FightTest : FieldTest
{
    /// <summary>
    /// Length of one game step in seconds, at 60 steps per second.
    /// </summary>
    protected const double Frame = 1 / 60.0;
    protected const float Damage = 1;

    protected static readonly GlobalResources Tables = GlobalResources.instance;

    protected FightTest()
    {
        SceneManager.inst.currentField = new();
        GameLoop.Step(Frame);
        own.playerCamera.Enabled = true;
        own.playerCamera.ResetRotation();
        // Gives the character a full supply of 100 SP for using skills.
        own.playerStatus.maxSp = 100;
        own.playerStatus.sp = 100;
        GameLoop.Step(Frame);
    }

    public override void Dispose()
    {
        // The tables belong to a shared instance and would otherwise carry these skills into later
        // tests. Derived classes that fill further tables clear them and then call this method.
        Tables.skillData.Clear();
        Tables.attackCollisionData.Clear();
        Tables.attackCollisionGroupData.Clear();
        base.Dispose();
    }

    /// <summary>A hitbox that hits enemies one metre in front of the character.</summary>
    protected static AttackCollisionElement Area() => new()
    {
        hit_area_no = 7, shape_type = AttackCollisionElement.SHAPE_TYPE_SPHERE, shape_radius = 1, judgement_exist_time = 0.1f,
        hit_target = AttackCollisionElement.HIT_TARGET_MASK_ENEMY, occur_type = AttackCollisionElement.OCCUR_TYPE_NORMAL,
        damage_monster_coefficient = Damage, damage_player_coefficient = Damage, multistage_damage_count = 1,
    };

    /// <summary>
    /// The numbers link the records: group 5 is the one named by Skill, and area 7 is the one made
    /// by Area. The hitbox takes effect 0.2 second after the start, at a height of 0.9 and one
    /// metre ahead.
    /// </summary>
    protected static AttackCollisionGroupElement Place() => new()
    {
        hit_group_no = 5, hit_area_no = 7, hit_start_time = 0.2f, base_position = AttackCollisionGroupElement.BASE_POSITION_OWN,
        position_type = AttackCollisionGroupElement.POSITION_TYPE_COORDINATES, position_y = 0.9f, position_z = 1,
        direction_type = AttackCollisionGroupElement.DIRECTION_TYPE_SPECIFIED, move_type = AttackCollisionGroupElement.MOVEMENT_TYPE_STOP,
    };

    /// <summary>
    /// Only the first of ten group slots is used. Like Area and Place, this returns a new object on
    /// each call, so a test can change it before passing it to Know.
    /// </summary>
    protected static SkillElement Skill() => new()
    {
        skill_no = 1, skill_id = "BLOW", skill_type = SkillElement.SKILL_TYPE_NORMAL, invoke_time = 0.6f, stiffen_time = 0.2f,
        adjustment_target = SkillElement.ADJUSTMENT_TARGET_ENEMY, adjustment_length = 5, hit_group_no = [5, 0, 0, 0, 0, 0, 0, 0, 0, 0],
    };

    /// <summary>
    /// The records must refer to each other by matching numbers, as those of Skill, Area and Place
    /// do.
    /// </summary>
    protected static void Know(SkillElement skill, AttackCollisionElement area, params AttackCollisionGroupElement[] places)
    {
        Tables.skillData.Fill(skill);
        Tables.attackCollisionData.Fill(area);
        Tables.attackCollisionGroupData.Fill(places);
    }

    /// <summary>
    /// Each enemy needs a seat of its own, so a test with several must pass different numbers.
    /// </summary>
    protected static FieldPlayerController Enemy(Vector3 at, int seat = FirstMonster)
    {
        var enemy = SceneManager.mobManager.AddNewMob(seat, 0, at);
        enemy.teamType = GameConstants.TeamType.Mob;
        // Set again after creation so that the enemy stands exactly at the given point.
        enemy.Transform.Position = at;
        return enemy;
    }

    protected static void Play(double seconds)
    {
        // Ending half a frame early absorbs rounding errors in the clock: 0.4 second gives 24
        // steps and never a 25th.
        for (var end = Clock.Now + seconds - Frame / 2; Clock.Now < end;)
            GameLoop.Step(Frame);
    }

    /// <summary>
    /// Filters the requests anew whenever it is enumerated, and includes those sent before the
    /// latest Play.
    /// </summary>
    protected IEnumerable<T> Sent<T>() => server.Received.OfType<T>();
}
