using static Config.ControlConfig;

public sealed class PlayerCameraTests : CameraTest
{
    const float FullTurn = 0.21f;

    [Fact]
    public void CameraFollowsPlayerSmoothly()
    {
        Assert.Equal((23f, 0f), (MathF.Round(Look.pitch, 2), Look.yaw));
        var behind = eye.Position;
        Assert.Equal(13, Vector3.Distance(behind, new(0.3f, 1.8f, 0)), 0.01);

        own.Transform.Position += new Vector3(0, 0, 10);
        Play(Frame);
        Assert.Equal(2, eye.Position.Z - behind.Z, 0.01);
        Play(2);
        Assert.Equal(10, eye.Position.Z - behind.Z, 0.01);
    }

    [Theory]
    // With this control setting, only the longer direction of a drag counts, and the camera keeps turning as long as the finger is held.
    [InlineData(CameraControlType.Type1, 0.3f, 0.1f, 23, 72)]
    [InlineData(CameraControlType.Type1, 0.1f, -0.3f, 45, 0)]
    [InlineData(CameraControlType.Type1, 0.1f, 0.3f, -10, 0)]
    // With these control settings, the camera turns by the speed of the drag.
    [InlineData(CameraControlType.Type2, 0.004f, 0, 23, 3)]
    [InlineData(CameraControlType.Type3, 0.3f, 0.3f, 30, 130)]
    public void DraggingTurnsCameraAccordingToSetting(CameraControlType type, float x, float y, float pitch, float yaw)
    {
        control.cameraControlType = type;
        Play(type == CameraControlType.Type1 && yaw == 0 ? 1 : 0.2, new(x, y));
        Assert.Equal((pitch, yaw), (MathF.Round(Look.pitch), MathF.Round(Look.yaw)));
    }

    [Fact]
    public void CameraTurnsOnlySlightlyDuringHitch()
    {
        follower.setSkillMode(new(5, 0, 0), default);
        GameLoop.Step(1);
        Assert.InRange(Look.yaw, 10, 75);

        follower.ResetRotation();
        TouchButtonManager.SetAnalogData((int)TouchButtonManager.StyckTipe.Styck1, new(FullTurn, 0));
        GameLoop.Step(1);
        Assert.InRange(Look.yaw, 10, 75);
    }

    [Fact]
    public void CameraZoomRespectsSettingAndMapLimits()
    {
        Play(0.1, zoom: -5);
        Assert.Equal(13, follower.Distance);
        Play(0.1, zoom: 5);
        Assert.Equal(3, follower.Distance);

        follower.isFixedCameraMode = true;
        follower.SetFixedCameraData(8, 30, 40, 8, 8);
        Play(0.1, new(0, FullTurn), zoom: 2);
        Assert.Equal((8f, 30f), (follower.Distance, MathF.Round(Look.pitch)));
        follower.SetFixedCameraData(8, 30, 40, 6, 9);
        Play(0.2, zoom: 2);
        Assert.Equal(6, follower.Distance);
    }

    [Fact]
    public void CameraDistanceIsRestoredAfterMapWithFixedCamera()
    {
        GlobalResources.instance.fixedCameraSettingsData.Fill(new FixedCameraSettingsElement { mapId = 1, distance = 13, distanceMin = 9, distanceMax = 17 });
        Play(0.1, zoom: 5);
        follower.CheckFixedCameraMode(1);
        // Simulates a skill that moves the camera, after which the map's camera setting is applied a second time.
        follower.CheckFixedCameraMode(1);
        Assert.Equal(13, follower.Distance);
        follower.CheckFixedCameraMode(2);
        Assert.Equal(3, follower.Distance);
    }

    [Fact]
    public void CameraReturnsBehindPlayerUnlessTurnedManually()
    {
        own.Transform.WorldAngles = new(0, 120, 0);
        follower.MoveForward();
        Play(1);
        Assert.Equal(120, Look.yaw, 1.01);

        own.Transform.WorldAngles = default;
        follower.MoveForward();
        Play(Frame, new(FullTurn, 0));
        var turned = Look.yaw;
        Play(1);
        Assert.Equal(turned, Look.yaw, 0.01);
    }

    [Theory]
    // If the NPC stands in front of the player, its face is visible already and the camera stays as it is. Otherwise the camera turns to
    // look past the player's shoulder.
    [InlineData(20, 0)]
    [InlineData(170, 135)]
    [InlineData(-90, -55)]
    public void CameraShowsFaceOfNpcInConversation(float side, float yaw)
    {
        var way = float.DegreesToRadians(side);
        follower.Face(new Vector3(MathF.Sin(way), 0, MathF.Cos(way)) * 2);
        Play(2);
        Assert.Equal(yaw, Look.yaw, 1.01);
    }

    [Theory]
    // The camera moves closer to stay in front of a wall, but not into the player's back or above the player's head. The remaining part of
    // the wall fades out.
    [InlineData(-7, 1, 6, 7.5f)]
    [InlineData(-1.5f, 4, 4.9f, 5.1f)]
    // A thin wall close behind the player fades out, so the camera stays where it is.
    [InlineData(-1, 2, 12, 13)]
    public void CameraMovesCloserInFrontOfWalls(float front, float depth, float nearest, float farthest)
    {
        Wall(new(0, 2, front - depth / 2), new(20, 20, depth));
        Play(1);
        Assert.InRange(follower.SeenDistance, nearest, farthest);
        Assert.Equal((13f, 23f), (follower.Distance, MathF.Round(Look.pitch)));

        Scenes.Find("wall")!.DestroyNow();
        Play(0.1);
        Assert.InRange(follower.SeenDistance, nearest, 13);
        Play(1);
        Assert.Equal(13, follower.SeenDistance, 0.1f);
    }

    // A cloth behind the character must not move the camera. It has no thickness, so the ray that searches for its back may hit its front
    // again.
    [Fact]
    public void ClothBehindPlayerDoesNotMoveCamera()
    {
        var cloth = new SceneObject("cloth") { Layer = Layers.Find("Ground") };
        cloth.Add<MeshCollider>().Set([new(-9, -9, 0), new(9, -9, 0), new(0, 18, 0)], [0, 1, 2, 0, 2, 1]);
        own.Transform.Position = new(37.3f, 0, 41.7f);
        Play(1);
        for (var i = 0; i < 50; i++)
        {
            cloth.Transform.Position = own.Transform.Position - new Vector3(0, 0, 1 + i * 0.06f);
            Play(Frame);
            Assert.Equal(13, follower.SeenDistance, 0.1f);
        }
    }

    [Fact]
    public void RockDirectlyBehindPlayerIsLoweredInsteadOfBlockingCamera()
    {
        // Creates a ridge of rock that is one metre thick and begins one metre behind the player.
        var rock = Rock((x, z) => z is -2 or -1);
        Play(1);
        Assert.InRange(follower.SeenDistance, 4.9f, 13);
        Assert.Equal(1, Camera.Main!.Opening);

        rock.DestroyNow();
        Play(2);
        Assert.Equal(0, Camera.Main.Opening);
    }

    [Theory]
    [InlineData(3, 1)]
    [InlineData(7, 0)]
    public void CliffCoveringMuchOfViewIsLowered(int from, float opening)
    {
        Rock((x, z) => x >= from);
        Play(1);
        Assert.Equal((opening, 13), (Camera.Main!.Opening, MathF.Round(follower.SeenDistance)));
    }

    // Creates flat land with rock at the positions that the function selects.
    static SceneObject Rock(Func<int, int, bool> isThere)
    {
        var heights = Enumerable.Range(0, 41 * 41).Select(i => isThere(i % 41 - 20, i / 41 - 20) ? 15f : -0.1f).ToArray();
        var rock = new SceneObject("rock") { Layer = Layers.Find("Ground") };
        rock.Add(new GroundCollider { Heights = new(new(-20, -20), 1, 41, heights) });
        return rock;
    }

    [Theory]
    [InlineData(-3, false, false)]
    [InlineData(-9.5f, false, true)]
    // A player who runs away would otherwise be led back to the enemy, also after a stop.
    [InlineData(-9.5f, true, false)]
    public void CameraTurnsToAttackedEnemyOnlyIfNotVisibleAndPlayerStays(float z, bool isFleeing, bool turns)
    {
        var enemy = Enemy(0);
        enemy.SetPositionImmediate(new(0.5f, 0, z), default);
        own.attackCollisionManager.onHitEvent.Raise(enemy);
        own.SetServerStatus_moveSpeed(0);
        Play(2, walk: new(0, isFleeing ? 1 : 0));
        Play(1);
        Assert.Equal(turns, MathF.Abs(Angles.Difference(Look.yaw, 0)) > 90);
    }

    [Theory]
    [InlineData(0, -1.2f, true)]
    [InlineData(0.3f, -1.4f, true)]
    [InlineData(0, 1.2f, false)]
    [InlineData(2.5f, -1.2f, false)]
    public void MonstersHidingPlayerBecomeTransparent(float x, float z, bool hides)
    {
        var monster = SceneManager.mobManager.AddNewMob(FirstMonster, 0, new(x, 0, z));
        Play(1);
        Assert.Equal(hides, monster.isTransparent);
    }

    [Fact]
    public void CameraMovesAroundEnemyThatHidesPlayer()
    {
        var monster = SceneManager.mobManager.AddNewMob(FirstMonster, 0, new(0, 0, -1.2f));
        own.attackCollisionManager.onHitEvent.Raise(monster);
        Play(3);
        Assert.False(monster.isTransparent);
    }

    [Fact]
    public void CameraIgnoresNarrowPostsButNotGround()
    {
        Wall(new(0.3f, 2, -5), new(0.4f, 20, 0.4f));
        Play(1);
        Assert.InRange(eye.Position.Z, -12.1f, -11.8f);

        Play(1, new(0, FullTurn));
        Assert.Equal(-10, Look.pitch, 0.01);
        Assert.InRange(eye.Position.Y, 0.1f, 0.5f);
    }

    [Fact]
    public void CameraKeepsAttackedEnemyInView()
    {
        var first = Enemy(5);
        var second = Enemy(-5);
        own.attackCollisionManager.onHitEvent.Raise(first);
        own.attackCollisionManager.onHitEvent.Raise(second);
        Play(1);
        Assert.Same(first, follower.TargetCameraWork.target);
        Assert.InRange(Look.yaw, 75, 105);

        Play(Frame, new(0.02f, 0));
        Assert.Null(follower.TargetCameraWork.target);
        own.attackCollisionManager.onHitEvent.Raise(second);
        Play(9);
        own.attackCollisionManager.onHitEvent.Raise(second);
        Play(9);
        Assert.Same(second, follower.TargetCameraWork.target);
        Play(1.1);
        Assert.Null(follower.TargetCameraWork.target);

        control.battleStyle = BattleStyleType.Free;
        own.attackCollisionManager.onHitEvent.Raise(first);
        Assert.Null(follower.TargetCameraWork.target);
    }

    static FieldPlayerController Enemy(float x)
    {
        var enemy = new SceneObject("enemy").Add<FieldPlayerController>();
        enemy.SetPositionImmediate(new(x, 0, 0), default);
        return enemy;
    }
}
