/// <summary>
/// Checks the timed and server-set states of another player's character: speed buffs, hiding,
/// invincibility, hit pauses and death. The constructor adds that character and initialises its
/// server status, and every test starts from it. A test sets a state, moves the game clock with
/// GameLoop.Step and reads the result, so the step lengths decide which side of an expiry is
/// checked.
/// </summary>
public sealed class StatusTests : FieldTest
{
    readonly FieldPlayerController _other;

    public StatusTests()
    {
        _other = SceneManager.opcManager.AddNewOPC(new() { inSeatNumber = 5, inPlayerNo = 5 }, default, default, false);
        _other.InitServerStatus();
    }

    [Fact]
    public void ExpiringSpeedBuffDoesNotChangeSpeedSetByServer()
    {
        _other.SetAttackSpeedBuf(0.3f, 1);
        _other.SetSpeedBuf(0.5f, 1);
        GameLoop.Step();
        Assert.Equal((1.3f, 1.5f * _other.ConstantData.runSpeed), (_other.attackSpeed, _other.runSpeed));
        // The server value arrives while the one-second buff still runs. After 1.1 seconds only 1
        // + 0.5 may remain, so the expiring 0.3 must not take the server's part with it.
        _other.SetServerStatus_attackSpeed(0.5f);
        GameLoop.Step(1.1);
        Assert.Equal((1.5f, _other.ConstantData.runSpeed), (_other.attackSpeed, _other.runSpeed));
        // A large value must end at a rate of exactly 0, not below it.
        _other.SetServerStatus_coolSpeed(3);
        GameLoop.Step();
        Assert.Equal(0, _other.coolTimeRate);
    }

    [Fact]
    public void InvisibilityEffectHidesAndSlowsCharacterUntilItsEnd()
    {
        _other.avatarObject!.Add(new MeshRenderer());
        _other.SetHideTime(walkRate: -0.5f, time: 1);
        GameLoop.Step();
        GameLoop.Step();
        Assert.Equal((true, false, _other.ConstantData.runSpeed / 2), (_other.isHiding, _other.avatarObject.Get<Renderer>()!.Enabled, _other.runSpeed));
        GameLoop.Step(1);
        GameLoop.Step();
        Assert.Equal((false, true), (_other.isHiding, _other.avatarObject.Get<Renderer>()!.Enabled));
    }

    /// <summary>
    /// After 0.1 of the first second, 0.9 remains. An unforced 0.5 keeps that 0.9, an unforced 2
    /// replaces it, and a forced 0.5 or 0 wins although it is shorter.
    /// </summary>
    [Theory]
    [InlineData(0.5f, false, 0.9)]
    [InlineData(0.5f, true, 0.4)]
    [InlineData(2, false, 1.9)]
    [InlineData(0, true, 0)]
    public void NewInvincibilityShortensCurrentOneOnlyWhenForced(float seconds, bool force, double left)
    {
        _other.InvincibleStart(1, false);
        GameLoop.Step(0.1);
        _other.InvincibleStart(seconds, force);
        var expected = force ? seconds : Math.Max(seconds, 0.9);
        Assert.InRange(expected - left, -0.01, 0.11);
        if (left > 0)
        {
            GameLoop.Step(left - 0.05);
            Assert.True(_other.invincible);
        }
        GameLoop.Step(0.2);
        Assert.False(_other.invincible);
    }

    [Fact]
    public void AnimationResumesItsSpeedAfterHitPause()
    {
        var motion = _other.charAnim!.Add(new("swing", 1, WrapMode.Loop, []));
        motion.Speed = 1.5f;
        _other.OccurHitStop(0.2f);
        // The second pause starts while the speed is already 0, so the speed to restore must still
        // be 1.5.
        _other.OccurHitStop(0.3f);
        Assert.Equal(0, motion.Speed);
        GameLoop.Step(0.4);
        Assert.Equal((1.5f, false), (motion.Speed, _other.isHitStoping));
    }

    [Fact]
    public void DeadCharacterStaysOnMapUntilRevived()
    {
        _other.Kill();
        GameLoop.Step(5.5);
        Assert.Equal((true, true), (_other.isDead, _other.remTime > Clock.Now + 1));
        _other.Revive(50);
        GameLoop.Step(2);
        Assert.Equal((false, true, 50), (_other.isDead, _other.IsAlive(), _other.stHpRate));
    }
}
