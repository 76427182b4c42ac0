/// <summary>
/// Checks that a gate blocks the player's own character only when it belongs to the other team. A
/// gate is a monster whose row leads through collision_id to a shape and through msh_name to a
/// cached model, so the constructor fills both tables and the cache before a test sends packets.
/// </summary>
public sealed class ObstacleTests : PlayerTest
{
    const int Gate = 7;

    public ObstacleTests()
    {
        GlobalResources.instance.monsterData.Fill(new MonsterElement { monster_no = Gate, msh_name = "gate", collision_id = 1 });
        GlobalResources.instance.objectCollisionData.Fill(new ObjectCollisionElement { id = 1, shape = new(3, 5, 3) });
        SceneManager.mobManager.AddMonsterCache("gate", new("gate"));
        GameLoop.Step();
    }

    public override void Dispose()
    {
        GlobalResources.instance.objectCollisionData.Clear();
        base.Dispose();
    }

    [Theory]
    [InlineData(GameConstants.TeamType.Mob, true)]
    [InlineData(GameConstants.TeamType.Pc, false)]
    public void GateBlocksOnlyOpposingTeam(GameConstants.TeamType side, bool stops)
    {
        Push(new MoveLightResponsePacket { inSeatNumber = FirstMonster, inPos = new(0, 0, 5) },
            new MobInfoResponsePacket { inSeatNumber = FirstMonster, inMonsterNumber = Gate, hp_rate_100 = 100, teamType = side });
        Play(0.5);
        Hold(KeyCode.W, 2.5);
        Assert.Equal(stops, own.Transform.Position.Z < 5);
        // The gate is 3 deep around z = 5 and so begins at 3.5, which is about where the character
        // has to stop.
        if (stops)
            Assert.InRange(own.Transform.Position.Z, 2.5f, 3.6f);
    }
}
