public sealed class PlayerMovementTests : PlayerTest
{
    [Fact]
    public void ReportedPositionIsAheadWhileWalkingAndExactWhenStopped()
    {
        Hold(KeyCode.W, 2);
        var heard = Heard<MoveDetailRequestPacket>();
        Assert.InRange(heard.Length, 4, 5);
        Assert.InRange(own.Transform.Position.Z, 9, 10.5f);
        // The first reported position is twice as far ahead of the character as later ones, because the server learns late that the
        // character has started to walk.
        Assert.InRange(heard[0].pos.Z, 2, 2.3f);
        Assert.InRange(heard[^1].pos.Z, own.Transform.Position.Z - 2, own.Transform.Position.Z + 1);

        Play(9);
        Assert.Equal(own.Transform.Position, Assert.Single(Heard<MoveDetailRequestPacket>()).pos);
        Play(2);
        Assert.Single(Heard<MoveDetailRequestPacket>());
    }

    [Fact]
    public void MonstersSlowPlayerButNeverTrapPlayer()
    {
        for (var i = 0; i < 4; i++)
        {
            var at = Vector3.Transform(new(0, 0, 0.6f), Quaternion.CreateFromAxisAngle(Vector3.UnitY, i * MathF.Tau / 4));
            SceneManager.mobManager.AddNewMob(FirstMonster + i, 0, at).teamType = GameConstants.TeamType.Mob;
        }
        Hold(KeyCode.W, 0.15);
        Assert.InRange(own.Transform.Position.Length(), 0, 0.1f);
        Hold(KeyCode.W, 1);
        Assert.InRange(own.Transform.Position.Z, 2, 6);
    }

    [Theory]
    [InlineData(0, 0.3f, 0.3f, true)]
    [InlineData(0.2f, 2, 2, true)]
    [InlineData(0, 12, 1, false)]
    public void PlayerSlidesPastSmallObstacles(float x, float width, float depth, bool isPassed)
    {
        Wall(x, 2 + depth / 2, width, depth);
        Hold(KeyCode.W, 2.5);
        Assert.Equal(isPassed, own.Transform.Position.Z > 6);
        Assert.InRange(MathF.Abs(own.Transform.Position.X), 0, 2);
    }

    [Fact]
    public void PlayerCannotJumpAgainBeforeLanding()
    {
        Input.SetKey(KeyCode.W, true);
        Hold(KeyCode.Space, 0.1);
        Assert.Single(Heard<JumpRequestPacket>());
        Hold(KeyCode.Space, 0.1);
        Assert.Empty(Heard<JumpRequestPacket>());
        var highest = 0f;
        for (var frame = 0; frame < 60 && own.isJumping; frame++)
        {
            Play(Frame);
            highest = Math.Max(highest, own.Transform.Position.Y);
        }
        Assert.InRange(highest, 2, 2.4f);
        Assert.False(own.isJumping);
        Play(0.5);
        Assert.InRange(own.moveDirection.Z, 4, 6);
    }

    [Fact]
    public void DodgeHasCooldown()
    {
        Hold(KeyCode.E, 0.1);
        var roll = Assert.Single(Heard<RollingRequestPacket>());
        Assert.Equal(0, Angles.Difference(0, roll.outRotation.Y), 0.1f);
        Play(0.9);
        Assert.InRange(own.Transform.Position.Z, 3, 4.5f);
        Hold(KeyCode.E, 0.1);
        Assert.Empty(Heard<RollingRequestPacket>());
        Play(1);
        Hold(KeyCode.E, 0.1);
        Assert.Single(Heard<RollingRequestPacket>());
    }

    [Fact]
    public void PlayerStopsWhileGameplayIsBlocked()
    {
        Input.SetKey(KeyCode.W, true);
        Play(0.5);
        SceneManager.invalidGamePlay = true;
        Play(0.5);
        var place = own.Transform.Position;
        Play(0.5);
        Assert.Equal(place, own.Transform.Position);
        SceneManager.invalidGamePlay = false;
        Play(0.5);
        Assert.True(own.Transform.Position.Z > place.Z + 1);
    }

    [Fact]
    public void PortalBlocksInputOnlyUntilServerResponseOrTimeout()
    {
        var portal = SceneManager.portalManager.AddNewPortal(1, 10101, 0, new(0, 0, 2));
        Input.SetKey(KeyCode.W, true);
        Play(1);
        Assert.Equal(portal.Transform.Position, Assert.Single(Heard<PortalTouchRequestPacket>()).pos);
        Assert.True(SceneManager.invalidGamePlay);
        Play(10.5);
        Assert.False(SceneManager.invalidGamePlay);
        Assert.True(own.Transform.Position.Z > 3);
    }

    [Fact]
    public void PlayerReturningToPortalTooSoonPassesAfterCooldown()
    {
        var portal = SceneManager.portalManager.AddNewPortal(1, 10101, 0, new(0, 0, 2));
        Hold(KeyCode.W, 1);
        own.SetPositionImmediate(new(0, 0, 8), default);
        Play(0.5);
        Assert.Single(Heard<PortalTouchRequestPacket>());
        own.goal = portal.Transform.Position;
        Play(3);
        Assert.Empty(Heard<PortalTouchRequestPacket>());
        Play(2);
        Assert.Single(Heard<PortalTouchRequestPacket>());
    }

    // If the reception is a normal map, the position before the last raid is in the reception itself.
    [Theory]
    [InlineData(10101, true)]
    [InlineData(10106, false)]
    public void ExitOfRaidReceptionLeadsBackToSavedPositionOutside(int savedField, bool leadsBack)
    {
        GlobalResources.instance.constData.Fill(["UserRaidReceptionFieldNo", "10105"], ["UserRaidMaxNum", "1"]);
        net.channelFieldNo = savedField;
        UserRaidUtil.SaveReceptionBackInfo();
        net.channelFieldNo = 10105;
        SceneManager.portalManager.AddNewPortal(1, FieldSpecialElement.SystemFieldLoby.fieldId, 0, new(0, 0, 2));
        Hold(KeyCode.W, 1);
        Assert.Equal(leadsBack, Heard<CommandRequestPacket>().Any(request => request.command == "mapchange"));
    }

    [Fact]
    public void JumpingIntoPortalActivatesPortal()
    {
        SceneManager.portalManager.AddNewPortal(1, 10101, 0, new(0, 0, 5));
        Hold(KeyCode.W, 0.1);
        own.StartJump(Vector3.UnitZ);
        Play(2);
        Assert.Single(Heard<PortalTouchRequestPacket>());
    }
}
