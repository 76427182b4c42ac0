/*
 * Checks how characters and monsters move between the positions reported for them: running,
 * jumping, dodging, knockback and obstacles. The constructor places another player at x = 5. Each
 * test then gives orders through the Set methods or StartBlowed and advances the game clock with
 * Run, Until or single steps, where the frame length stands for the frame rate. Positions and
 * times are sampled once per frame, so many assertions allow a small tolerance.
 */
using static FieldPlayerController;

public sealed class MovementTests : FieldTest
{
    const float Gap = CommonUtilBase.GroundGap;

    readonly FieldPlayerController _other;

    public MovementTests()
    {
        _other = SceneManager.opcManager.AddNewOPC(new() { inSeatNumber = 5, inPlayerNo = 5, teamType = GameConstants.TeamType.Pc }, new(5, 0, 0), default, false);
        Run(0.1);
    }

    /// <summary>
    /// The end lies half a frame early so that rounding in the clock cannot add a frame: 0.1
    /// seconds at 60 frames per second end after 5.5 frames, which gives exactly 6 steps.
    /// </summary>
    static void Run(double seconds, double frame = 1 / 60.0)
    {
        for (var end = Clock.Now + seconds - frame / 2; Clock.Now < end;)
            GameLoop.Step(frame);
    }

    /// <summary>Runs frames until a condition holds, and returns the seconds that it took.</summary>
    static double Until(Func<bool> isSo, double frame = 1 / 60.0)
    {
        var start = Clock.Now;
        while (!isSo())
        {
            // Fails after 20 seconds of game time instead of looping forever when the condition is
            // never met.
            Assert.True(Clock.Now < start + 20);
            GameLoop.Step(frame);
        }
        return Clock.Now - start;
    }

    [Theory]
    [InlineData(144)]
    [InlineData(60)]
    [InlineData(20)]
    public void JumpHeightIsEqualAtEveryFrameRate(int rate)
    {
        _other.SetJumpFrom(_other.Transform.Position, 3, 0);
        var top = 0f;
        var x = _other.Transform.Position.X;
        // The jump begins in a later frame, so this wait is kept out of the measured flight time.
        Until(() => _other.isJumping, 1.0 / rate);
        var flight = Until(() =>
        {
            // The condition also records the height, as Until calls it before every frame.
            top = Math.Max(top, _other.Transform.Position.Y);
            return !_other.isJumping;
        }, 1.0 / rate);
        // The character is held Gap above the ground, so this is added to the height of the jump.
        Assert.Equal(2.149f + Gap, top, 0.002f);
        Assert.Equal(0.9, flight, 0.12);
        // The 3 given to SetJumpFrom is the forward speed, so 0.9 seconds in the air cover about
        // 2.7 units.
        Assert.Equal(x + 3 * flight, _other.Transform.Position.X, 0.4);
        Assert.True(_other.isLandingWaiting);
        Assert.Equal(0.2, Until(() => !_other.isLandingWaiting, 1.0 / rate), 0.06);
    }

    [Fact]
    public void CharacterSnapsToReportedPositionWhenVeryNearOrFar()
    {
        // The target is 0.24 from x = 5, near enough to be taken over at once without a direction
        // of movement. The next one is almost 15 away and is reached in one frame as well.
        _other.SetMoveTo(new(5.24f, 0, 0), new(0, 90, 0));
        GameLoop.Step();
        Assert.Equal((5.24f, Vector3.Zero), (_other.Transform.Position.X, _other.moveDirection));
        _other.SetMoveTo(new(20, 0, 0), default);
        GameLoop.Step();
        Assert.Equal(20, _other.Transform.Position.X, 0.1);
    }

    /// <summary>
    /// untilStop is the time from the last movement report to the report of the stop. Varying it
    /// catches the character at different distances from the point it is heading for.
    /// </summary>
    [Theory]
    [InlineData(0, 0.1)]
    [InlineData(0, 0.45)]
    [InlineData(0.4f, 0.25)]
    [InlineData(0.4f, 0.25, 0.3f)]
    public void MovingPlayerIsShownAtActualPositionAndStopsWithoutOvershoot(float haste, double untilStop, float slope = 0)
    {
        // The ground starts at x = 300 and rises evenly over 60 units, so its height at x is (x -
        // 300) * slope, the same as in Place.
        new MapGround { Name = "hill", Heights = new(new(300, 0), 60, 2, [0, 60 * slope, 0, 60 * slope]) }.AddColliders(new SceneObject("hill"));
        own.Transform.Position = Place(305);
        _other.SetMoveImmediate(Place(305), default);
        _other.SetPassib_moveSpeed(haste);
        Run(0.1);
        Assert.Equal(GameConstants.playerRunSpeedBase * (1 + haste), _other.runSpeed, 0.01f);
        var x = 305f;
        // Makes the first frame of Walk send a report at once.
        var reported = double.NegativeInfinity;
        // Reports name a point ahead of the player, 2 units in the first one and 1 in those that
        // follow.
        var lead = 2;
        var farthest = -1f;
        Vector3 Place(float at) => new(at, (at - 300) * slope, 5);

        void Walk(double seconds)
        {
            for (var end = Clock.Now + seconds; Clock.Now < end;)
            {
                if (Clock.Now - reported > NetManager.moveSendInterval)
                {
                    _other.SetMoveTo(Place(x) + new Vector3(lead, 0, 0), new(0, 90, 0));
                    reported = Clock.Now;
                    lead = 1;
                }
                GameLoop.Step(1 / 60.0);
                x += _other.runSpeed / 60;
                // x is where the player really is. The shown character may trail it by 1.6 units
                // at most and lead it by 0.4.
                Assert.InRange(x - _other.Transform.Position.X, -0.4f, 1.6f);
            }
        }

        Walk(3);
        // Keeps walking until the last report is old enough; a report sent meanwhile starts the
        // time again.
        while (Clock.Now - reported < untilStop)
            Walk(1 / 60.0);
        _other.SetMoveTo(Place(x), new(0, 90, 0));
        for (var i = 0; i < 60; i++)
        {
            GameLoop.Step(1 / 60.0);
            farthest = Math.Max(farthest, _other.Transform.Position.X - x);
        }
        Assert.Equal(x, _other.Transform.Position.X, 0.01f);
        // After the stop the character may pass the final position by no more than 0.1.
        Assert.InRange(farthest, -1, 0.1f);
    }

    [Fact]
    public void DodgeIsShortAndMakesPlayerInvincible()
    {
        _other.SetRollingFrom(_other.Transform.Position, new(0, 90, 0));
        Until(() => _other.isStepping);
        // The first Until measures the dodge. The second starts when the dodge ends, so stepTime
        // is added to get the whole invincible time of 0.68 seconds.
        Assert.Equal((stepTime, 0.68), (Until(() => !_other.isStepping), Until(() => !_other.invincible) + stepTime), (a, b) =>
            Math.Abs(a.Item1 - b.Item1) < 0.04 && Math.Abs(a.Item2 - b.Item2) < 0.06);
        Assert.Equal(5 + stepTime * stepSpeed, _other.Transform.Position.X, 0.3);
    }

    /// <summary>
    /// A shorter push also takes less time. At 1 frame per second a single frame outlasts the whole
    /// knockback, and the distance must still be exact.
    /// </summary>
    [Theory]
    [InlineData(5, 0.7, 60)]
    [InlineData(1, 0.354, 60)]
    [InlineData(5, 0.7, 144)]
    [InlineData(5, 0.7, 8)]
    [InlineData(5, 0.7, 1)]
    public void KnockbackMatchesSpecifiedDistanceAtEveryFrameRate(float distance, double seconds, int rate)
    {
        _other.StartBlowed(Vector3.UnitX, distance);
        var farthest = 0f;
        Assert.Equal(seconds, Until(() =>
        {
            farthest = Math.Max(farthest, _other.Transform.Position.X - 5);
            return !_other.blowedEnable;
        }, 1.0 / rate), 0.03 + 1.0 / rate);
        Assert.Equal(distance, farthest, 0.01);
    }

    [Fact]
    public void OnlyEnemyPlayersBlockMovement()
    {
        var enemy = SceneManager.opcManager.AddNewOPC(new() { inSeatNumber = 6, inPlayerNo = 6, teamType = (GameConstants.TeamType)2 }, new(8, 0, 0), default, false);
        _other.SetMoveTo(new(11, 0, 0), default);
        Run(2);
        // The enemy stands at x = 8, between start and target, and stops the character 0.4 to 1.5
        // units before it.
        Assert.InRange(_other.Transform.Position.X, 6.5f, 7.6f);
        Assert.InRange(_other.moveCancelTime, 0.5f, 2);
        // With the enemy now on the same team, the earlier order carries on to x = 11 without a
        // new SetMoveTo.
        enemy.teamType = GameConstants.TeamType.Pc;
        Run(2);
        Assert.Equal(11, _other.Transform.Position.X, 0.01f);
    }

    [Fact]
    public void MonstersDoNotBlockMovementOfOtherPlayers()
    {
        var monster = SceneManager.mobManager.AddNewMob(FirstMonster, 0, new(8, 0, 0));
        monster.teamType = GameConstants.TeamType.Mob;
        monster.Transform.Position = new(8, 0, 0);
        _other.SetMoveTo(new(11, 0, 0), default);
        Run(2);
        Assert.Equal(11, _other.Transform.Position.X, 0.01f);
    }

    /// <summary>
    /// The player's own character stands close to the monster's straight path. A small offset to
    /// either side makes the monster start to the left or right of it.
    /// </summary>
    [Theory]
    [InlineData(0.1f)]
    [InlineData(-0.4f)]
    public void MonstersWalkAroundAStandingPlayer(float aside)
    {
        var monster = SceneManager.mobManager.AddNewMob(FirstMonster, 0, new(-2, 0, aside));
        monster.teamType = GameConstants.TeamType.Mob;
        monster.monster = new();
        monster.SetMoveImmediate(new(-2, 0, aside), default);
        monster.SetMoveTo(new(3, 0, 0), default);
        var nearest = float.MaxValue;
        for (var i = 0; i < 300; i++)
        {
            GameLoop.Step(1 / 60.0);
            nearest = Math.Min(nearest, Vector3.Distance(monster.Transform.Position, own.Transform.Position));
        }
        Assert.Equal(3, monster.Transform.Position.X, 0.01f);
        // The monster must keep some distance but pass closely, not make a wide detour.
        Assert.InRange(nearest, 0.5f, 1);
    }

    // The server lets monsters walk through small obstacles, so these must not hold monsters up for long in the client either.
    [Fact]
    public void SmallObstacleDoesNotStopMonsterForLong()
    {
        SceneManager.inst.hasMoveFloor = true;
        // The box covers x from -8.5 to -7.5 and z from -2 to 2, right across the monster's path
        // at z = 0.
        new SceneObject("cart") { Layer = Layers.Find("Ground") }.Add(new BoxCollider { Center = new(-8, 1, 0), Size = new(1, 2, 4) });
        var monster = SceneManager.mobManager.AddNewMob(FirstMonster, 0, new(-11, 0, 0));
        monster.monster = new();
        monster.SetMoveImmediate(new(-11, 0, 0), default);
        monster.SetMoveTo(new(-5, 0, 0), default);
        Run(5);
        Assert.Equal(-5, monster.Transform.Position.X, 0.01f);
    }

    [Fact]
    public void CharacterWalksUphillAndStopsAtEdgeOfGround()
    {
        // The ground rises 10 units over a length of 10, so its height is x - 300, and it ends at
        // x = 310, one unit short of the target.
        new MapGround { Name = "hill", Heights = new(new(300, 0), 10, 2, [0, 10, 0, 10]) }.AddColliders(new SceneObject("hill"));
        own.Transform.Position = new(305, 5, 5);
        _other.SetMoveImmediate(new(304, 4, 5), default);
        _other.SetMoveTo(new(311, 8, 5), default);
        Run(4);
        Assert.InRange(_other.Transform.Position.X, 309.5f, 310);
        // The height comes from the ground under the character and not from the 8 in the order.
        Assert.Equal(_other.Transform.Position.X - 300 + Gap, _other.Transform.Position.Y, 0.001f);
    }

    [Fact]
    public void CharacterModelFollowsMovementSmoothly()
    {
        _other.SetMoveTo(new(8, 0, 0), new(0, 90, 0));
        GameLoop.Step();
        var body = _other.Transform;
        var model = _other.avatarObject!.Transform;
        Run(0.2);
        // While the character runs, its model trails behind; once it has stopped, both must meet
        // exactly.
        Assert.InRange(body.Position.X - model.Position.X, 0.2f, 0.6f);
        Run(2);
        // The body floats Gap above the ground, while the model stands on it.
        Assert.Equal(body.Position - new Vector3(0, Gap, 0), model.Position);
    }
}
