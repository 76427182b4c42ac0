public sealed class StatusTests : FieldTest
{
    readonly FieldPlayerController other;

    public StatusTests()
    {
        other = SceneManager.opcManager.AddNewOPC(new() { inSeatNumber = 5, inPlayerNo = 5 }, default, default, false);
        other.InitServerStatus();
    }

    [Fact]
    public void WhatTheServerSetsWinsOverABuffThatRunsOut()
    {
        other.SetAttackSpeedBuf(0.3f, 1);
        other.SetSpeedBuf(0.5f, 1);
        GameLoop.Step();
        Assert.Equal((1.3f, 1.5f * other.ConstantData.runSpeed), (other.attackSpeed, other.runSpeed));
        other.SetServerStatus_attackSpeed(0.5f);
        GameLoop.Step(1.1);
        Assert.Equal((1.5f, other.ConstantData.runSpeed), (other.attackSpeed, other.runSpeed));
        other.SetServerStatus_coolSpeed(3);
        GameLoop.Step();
        Assert.Equal(0, other.coolTimeRate);
    }

    [Fact]
    public void WhoHidesIsNotSeenAndWalksSlowly()
    {
        other.avatarObject!.Add(new MeshRenderer());
        other.SetHideTime(walkRate: -0.5f, time: 1);
        GameLoop.Step();
        GameLoop.Step();
        Assert.Equal((true, false, other.ConstantData.runSpeed / 2), (other.isHiding, other.avatarObject.Get<Renderer>()!.Enabled, other.runSpeed));
        GameLoop.Step(1);
        GameLoop.Step();
        Assert.Equal((false, true), (other.isHiding, other.avatarObject.Get<Renderer>()!.Enabled));
    }

    [Theory]
    [InlineData(0.5f, false, 0.9)]
    [InlineData(0.5f, true, 0.4)]
    [InlineData(2, false, 1.9)]
    [InlineData(0, true, 0)]
    public void InvincibilityIsOnlyShortenedByForce(float seconds, bool force, double left)
    {
        other.InvincibleStart(1, false);
        GameLoop.Step(0.1);
        other.InvincibleStart(seconds, force);
        var expected = force ? seconds : Math.Max(seconds, 0.9);
        Assert.InRange(expected - left, -0.01, 0.11);
        if (left > 0)
        {
            GameLoop.Step(left - 0.05);
            Assert.True(other.invincible);
        }
        GameLoop.Step(0.2);
        Assert.False(other.invincible);
    }

    [Fact]
    public void AFrozenMotionGoesOnAtItsOwnSpeed()
    {
        var motion = other.charAnim!.Add(new("swing", 1, WrapMode.Loop, []));
        motion.Speed = 1.5f;
        other.OccurHitStop(0.2f);
        other.OccurHitStop(0.3f);
        Assert.Equal(0, motion.Speed);
        GameLoop.Step(0.4);
        Assert.Equal((1.5f, false), (motion.Speed, other.isHitStoping));
    }

    [Fact]
    public void TheFallenLieThereAndTheRevivedLive()
    {
        other.Kill();
        GameLoop.Step(5.5);
        Assert.Equal((true, true), (other.isDead, other.remTime > Clock.Now + 1));
        other.Revive(50);
        GameLoop.Step(2);
        Assert.Equal((false, true, 50), (other.isDead, other.IsAlive(), other.stHpRate));
    }
}
