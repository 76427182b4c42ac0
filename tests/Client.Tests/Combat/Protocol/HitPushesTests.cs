/// <summary>
/// Checks what hit messages do to the health, death and removal of the player, monsters and other
/// players. Messages are pushed as if they came from the server, and the game is stepped where an
/// effect takes time. The percentage in a message decides whether the target is dead, while the
/// player's exact health follows from the damage.
/// </summary>
public class HitPushesTests : FieldTest
{
    void Hit(int damage, byte percent)
    {
        // Every hit starts from 300 of 1000 health. Damage 500 with 1 percent left gives 1, not
        // 10: 300 - 500 is raised to 1 because the player lives. Healing by 900 is capped at 1000.
        own.SetHpRate(300, 1000);
        Push(new HitSkillResponsePacket { inHitSeatNumber = OwnSeat, inDamage = damage, inHitHpPercent = percent });
    }

    [Theory]
    [InlineData(100, 20, 200)]
    [InlineData(500, 1, 1)]
    [InlineData(-50, 35, 350)]
    [InlineData(-900, 100, 1000)]
    public void PlayerWithRemainingHealthStaysAlive(int damage, byte percent, int left)
    {
        Hit(damage, percent);
        Assert.Equal((left, false), (own.playerStatus.hp, own.isDead));
    }

    [Fact]
    public void DeadPlayerGetsOnlyOneRevivalDialog()
    {
        Hit(500, 0);
        // The second deadly hit must not open another dialog.
        Hit(500, 0);
        Step(3);
        Assert.Equal((0, true), (own.playerStatus.hp, own.isDead));
        Assert.Single(Scenes.FindComponents<HomePointReturnControl>());
    }

    [Fact]
    public void DeadMonsterDisappears()
    {
        var monster = SceneManager.mobManager.AddNewMob(FirstMonster, 0, default);
        Push(new HitSkillResponsePacket { inHitSeatNumber = FirstMonster, inDamage = 5, inHitHpPercent = 40 });
        Assert.Equal((40, false, true), (monster.stHpRate, monster.isDead, monster.isInBarShowTime));
        // The percentage is left out and thus 0, which means death.
        Push(new HitSkillResponsePacket { inHitSeatNumber = FirstMonster, inDamage = 5 });
        Assert.True(monster.isDead);
        GameLoop.Step(7);
        Assert.Empty(SceneManager.mobManager.spownMonsterList);
    }

    [Fact]
    public void DeadPlayersStayOnMapUntilRevived()
    {
        const int Friend = 5, Stranger = 6;
        FieldPlayerController Enter(int seat, byte percent) => SceneManager.opcManager.AddNewOPC(
            new() { inSeatNumber = seat, inPlayerNo = 1000 + seat, inCharaName = "Ada", teamType = GameConstants.TeamType.Pc, hp_rate_100 = percent },
            default, default, false);
        var friend = Enter(Friend, 80);
        Push(new HitSkillResponsePacket { inHitSeatNumber = Friend, inDamage = 5 });
        // Twelve seconds are well beyond the seven after which a dead monster is gone, and move
        // messages keep arriving for the dead player meanwhile.
        for (var seconds = 0; seconds < 12; seconds++)
        {
            GameLoop.Step(1);
            NetManager.inst.MoveCharacter(Friend, default(Vector3), null);
        }
        Assert.Same(friend, SceneManager.opcManager.GetOPCBySeatId(Friend));
        Assert.True(friend.isDead);
        // A player who enters with 0 percent is dead from the start, without any hit.
        Assert.True(Enter(Stranger, 0).isDead);
        Push(new CommandPacket("revive", Friend, 50));
        Assert.Equal((false, 50), (friend.isDead, friend.stHpRate));
    }
}
