/// <summary>A journey of a player who goes after monsters.</summary>
public abstract class HuntJourney : FieldJourney
{
    protected const int Dewbell = 1;
    const int Meadow = 10101;

    protected void WalkToMeadow() => GoThroughPortal(Meadow);

    protected void Fight(int kind)
    {
        for (var (isOver, end) = (false, Clock.Now + 60); !isOver;)
        {
            // Monsters that graze walk on; then one goes after them.
            var enemy = Approach(kind);
            Input.SetKey(KeyCode.V, true);
            Until(() => (isOver = enemy.isDead || !enemy.Exists()) || Vector3.Distance(enemy.Transform.Position, Own.Transform.Position) > 3, "the end of a fight", seconds: 20);
            Input.SetKey(KeyCode.V, false);
            Assert.True(Clock.Now < end, $"Monster {kind} cannot be overcome.");
        }
    }

    /// <summary>Goes to the nearest monster of a kind, with a look at it.</summary>
    protected FieldPlayerController Approach(int kind)
    {
        FieldPlayerController? found = null;
        var home = GlobalResources.instance.fieldMonsterData.Find(Meadow).Find(monster => monster.monster_no == kind)!;
        Until(() =>
        {
            found = SceneManager.mobManager.spownMonsterList.Where(monster => monster is { isDead: false, monster: { } row } && row.monster_no == kind)
                .MinBy(monster => Vector3.Distance(monster.Transform.Position, Own.Transform.Position));
            Own.goal = found?.Transform.Position ?? Vector3.Lerp(home.respawn_begin, home.respawn_end, 0.5f);
            return found is not null && Vector3.Distance(found.Transform.Position, Own.Transform.Position) < 2.5f;
        }, $"monster {kind}");
        Own.goal = null;
        var way = found!.Transform.Position - Own.Transform.Position;
        Own.playerCamera.Reposition(Angles.ToRotation(new(20, float.RadiansToDegrees(MathF.Atan2(way.X, way.Z)), 0)));
        return found;
    }
}
