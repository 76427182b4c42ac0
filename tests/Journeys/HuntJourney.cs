/// <summary>Base class for end-to-end tests in which the player fights monsters.</summary>
public abstract class HuntJourney : FieldJourney
{
    protected const int Dewbell = 1, Meadow = 10101;
    const float Reach = 2.5f;

    protected void WalkToMeadow() => GoThroughPortal(Meadow);

    protected void Fight(int kind) => Overcome(Approach(kind));

    /// <summary>Fights until a monster is defeated, and follows the monster if it moves away.</summary>
    protected void Overcome(FieldPlayerController enemy)
    {
        for (var end = Clock.Now + 60; !IsOver();)
        {
            Until(() =>
            {
                Own.goal = enemy.Transform.Position;
                return IsOver() || DistanceTo(enemy) < Reach;
            }, "a monster that walks away", seconds: 20);
            LookAt(enemy);
            Input.SetKey(KeyCode.V, true);
            Until(() => IsOver() || DistanceTo(enemy) > 3, "the end of a fight", seconds: 20);
            Input.SetKey(KeyCode.V, false);
            Assert.True(Clock.Now < end, $"{enemy.monster?.monster_jname} cannot be overcome.");
        }

        bool IsOver() => !enemy.Exists() || enemy.isDead;
    }

    /// <summary>Goes to the nearest monster of a kind, and turns the camera towards the monster.</summary>
    protected FieldPlayerController Approach(int kind)
    {
        FieldPlayerController? found = null;
        var home = GlobalResources.instance.fieldMonsterData.Find(Meadow).Find(monster => monster.monster_no == kind)!;
        Until(() =>
        {
            found = SceneManager.mobManager.spownMonsterList.Where(monster => monster is { isDead: false, monster: { } row } && row.monster_no == kind)
                .MinBy(DistanceTo);
            Own.goal = found?.Transform.Position ?? Vector3.Lerp(home.respawn_begin, home.respawn_end, 0.5f);
            return found is not null && DistanceTo(found) < Reach;
        }, $"monster {kind}");
        LookAt(found!);
        return found!;
    }

    static void LookAt(FieldPlayerController enemy)
    {
        Own.goal = null;
        var way = enemy.Transform.Position - Own.Transform.Position;
        Own.playerCamera.Reposition(Angles.ToRotation(new(20, float.RadiansToDegrees(MathF.Atan2(way.X, way.Z)), 0)));
    }

    protected static float DistanceTo(FieldPlayerController enemy) => Vector3.Distance(enemy.Transform.Position, Own.Transform.Position);
}
