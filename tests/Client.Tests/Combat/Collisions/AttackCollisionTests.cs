/*
 * Checks where, when and how often attack areas hit, judged by the hit reports that the client
 * sends to the server. A test defines an area and its placement, puts enemies on the field, then
 * either generates the collisions directly or starts the whole skill, and steps the clock. Sent
 * reports accumulate, so a test that attacks more than once clears them in between. Several tests
 * repeat the same attack with very different frame lengths, because the number of hits must not
 * depend on them.
 */
using static AttackCollisionElement;
using static AttackCollisionGroupElement;

public sealed class AttackCollisionTests : FightTest
{
    /// <summary>Lets the player use a skill, and returns the hits that the client reports.</summary>
    List<HitAttackRequestPacket> Strike(AttackCollisionElement area, AttackCollisionGroupElement place, Vector3? target = null, float attackSpeed = 0)
    {
        Know(Skill(), area, place);
        own.SetServerStatus_attackSpeed(attackSpeed);
        GameLoop.Step(Frame);
        own.skillContoroler.StartSkillState(Skill(), SkillControler.SkillState.Appears, default, false, default);
        GameLoop.Step(Frame);
        // Empties the manager first, so that the hits come from the collisions generated next with
        // the chosen target and speed.
        own.attackCollisionManager.Dispose();
        CommonApi.GenerateSkillAttackCollisions(own, Skill(), Clock.Now, null, target is not null, target ?? default, own.attackSpeed);
        // Hits that would fall after this time are not part of the result.
        Play(0.53);
        return [.. Sent<HitAttackRequestPacket>()];
    }

    // Each row holds the position of the hitbox at the moment when it hits. The enemy stands at that position.
    [Theory]
    [InlineData(BASE_POSITION_OWN, POSITION_TYPE_COORDINATES, 0, 0.9f, 1, 0, 0.9f, 1)]
    [InlineData(BASE_POSITION_OWN, POSITION_TYPE_VECTOR_LENGTH, 0, 90, 3, 0, 0, 3)]
    [InlineData(BASE_POSITION_OWN, POSITION_TYPE_VECTOR_LENGTH, 0, 0, 3, 3, 0, 0)]
    [InlineData(BASE_POSITION_TARGET, POSITION_TYPE_COORDINATES, 0, 0.5f, 0, 4, 0.5f, 4)]
    [InlineData(BASE_POSITION_TARGET_CREATEPOS, POSITION_TYPE_COORDINATES, 1, 0, 0, 5, 0, 4)]
    [InlineData(BASE_POSITION_FIELD, POSITION_TYPE_COORDINATES, -6, 1, 2, -6, 1, 2)]
    public void AttackAreaIsPlacedAsDefined(byte basePosition, byte type, float x, float y, float z, float atX, float atY, float atZ)
    {
        Enemy(new(atX, 0, atZ));
        var place = Place();
        place.base_position = basePosition;
        place.position_type = type;
        place.position_x = x;
        place.position_y = y;
        place.position_z = z;
        var hit = Assert.Single(Strike(Area(), place, target: new Vector3(4, 0, 4)));
        Assert.Equal((1, 7, new SeatNo(FirstMonster)), (hit.skill_no, hit.hitAreaNo, hit.out_defenderSeatNumber));
        Assert.InRange(Vector3.Distance(new(atX, atY, atZ), hit.hit_pos), 0, 0.15f);
    }

    [Fact]
    public void ProjectileFliesToTargetButNeverBackwards()
    {
        var ball = Area();
        var place = Place();
        ball.occur_type = OCCUR_TYPE_BALL;
        ball.judgement_exist_time = 1;
        ball.shape_radius = 0.3f;
        place.move_type = MOVEMENT_TYPE_STRAIGHT;
        place.move_speed = 20;
        place.position_z = 0;
        // This enemy stands diagonally, so a ball that flew straight ahead would miss it.
        Enemy(new(3, 0, 3));
        Assert.Single(Strike(ball, place, target: new Vector3(3, 0, 3)));
        server.Received.Clear();
        // The target now lies behind the player. The ball must fly ahead and hit this enemy; the
        // first one is still at (3, 0, 3) and must not be hit.
        Enemy(new(0, 0, 4), FirstMonster + 1);
        Assert.Equal(FirstMonster + 1, (int)Assert.Single(Strike(ball, place, target: new Vector3(-1, 0, -5))).out_defenderSeatNumber);
    }

    // The arguments are the lengths of the frames, in seconds, which repeat.
    [Theory]
    [InlineData(1 / 144.0)]
    [InlineData(1 / 60.0)]
    [InlineData(0.1)]
    [InlineData(0.24, 0.02, 0.13)]
    [InlineData(1.0)]
    public void ProjectileHitsFirstEnemyInItsWayAtEveryFrameRate(params double[] frames)
    {
        var arrow = Area();
        var place = Place();
        arrow.occur_type = OCCUR_TYPE_BALL;
        // At speed 28 the arrow covers 28 × 0.6 = 16.8 in its lifetime. With the radii added it
        // still hits from 17 away, but not from 21.
        arrow.judgement_exist_time = 0.6f;
        arrow.shape_radius = 0.5f;
        arrow.hit_target_vanish = true;
        place.move_type = MOVEMENT_TYPE_STRAIGHT;
        place.move_speed = 28;
        Know(Skill(), arrow, place);
        Clock.TargetFrameRate = (int)Math.Round(1 / frames[0]);
        // The arrow comes from negative z, so this enemy stands behind the one at the origin. In a
        // frame of one second the arrow passes both, and the nearer one must be chosen.
        Enemy(new(0, 0, 1.8f), FirstMonster + 1);
        Enemy(default);
        foreach (var distance in (float[])[2, 3.7f, 5.1f, 7, 9.3f, 12, 14.4f, 17, 21])
        {
            server.Received.Clear();
            // This overload takes an explicit start point, so the distance can change without
            // moving the player.
            CommonApi.GenerateSkillAttackCollisions(own.attackCollisionManager, 0, own.teamType, own.seatId, own, Skill(), Clock.Now, null, false, default, 1,
                new Vector3(0, 0, -distance), default(Vector3));
            var end = Clock.Now + 1;
            for (var i = 0; Clock.Now < end; i++)
                GameLoop.Step(frames[i % frames.Length]);
            // The distance is on both sides only so that a failure shows it. SingleOrDefault
            // throws if the arrow reports a second hit.
            Assert.Equal((distance, distance < 18 ? FirstMonster : 0), (distance, (int?)Sent<HitAttackRequestPacket>().SingleOrDefault()?.out_defenderSeatNumber ?? 0));
        }
    }

    /// <summary>
    /// A frame of one second can skip the whole time in which the blow is active, and the hit must
    /// still be reported once.
    /// </summary>
    [Theory]
    [InlineData(0.35)]
    [InlineData(1)]
    public void ShortBlowHitsOnceInLongFrame(double frame)
    {
        Know(Skill(), Area(), Place());
        Enemy(new(0, 0, 1));
        own.skillContoroler.StartSkill(Skill(), SkillControler.ChainType.None, default);
        for (var end = Clock.Now + 2; Clock.Now < end;)
            GameLoop.Step(frame);
        Assert.Single(Sent<HitAttackRequestPacket>());
    }

    // A melee attack only hits until its skill ends, after 0.6 seconds.
    [Theory]
    [InlineData(OCCUR_TYPE_LAND, 5, 0.2f)]
    [InlineData(OCCUR_TYPE_NORMAL, 2, 0.3f)]
    public void AttackAreaRepeatsHitsEquallyOftenAtEveryFrameRate(byte type, byte most, float interval)
    {
        var area = Area();
        area.occur_type = type;
        area.multistage_damage_count = most;
        area.multistage_damage_interval = interval;
        area.judgement_exist_time = 0.95f;
        Know(Skill(), area, Place());
        Enemy(new(0, 0, 1));
        foreach (var frame in (double[])[1 / 60.0, 0.1, 0.125, 1])
        {
            server.Received.Clear();
            own.skillContoroler.StartSkill(Skill(), SkillControler.ChainType.None, default);
            for (var end = Clock.Now + 3; Clock.Now < end;)
                GameLoop.Step(frame);
            Assert.Equal((frame, most), (frame, Sent<HitAttackRequestPacket>().Count()));
        }
    }

    /// <summary>
    /// Spheres ignore the length of 4: an enemy at 1.9 is already out of reach. The cylinder
    /// reaches 4.5 because the enemy's own body extends towards it.
    /// </summary>
    [Theory]
    [InlineData(SHAPE_TYPE_SPHERE, 1.2f, true)]
    [InlineData(SHAPE_TYPE_SPHERE, 1.9f, false)]
    [InlineData(SHAPE_TYPE_CYLINDER, 4.5f, true)]
    [InlineData(SHAPE_TYPE_CYLINDER, 6, false)]
    [InlineData(SHAPE_TYPE_CONE, 3.5f, true)]
    [InlineData(SHAPE_TYPE_CYLINDER_2, 0.5f, false)]
    public void AttackShapesReachTheirDefinedLength(byte shape, float ahead, bool isHit)
    {
        var area = Area();
        area.shape_type = shape;
        area.shape_length = 4;
        area.shape_center_angle = 40;
        var place = Place();
        place.position_z = 0;
        Enemy(new(0, 0, ahead));
        Assert.Equal(isHit, Strike(area, place).Count > 0);
    }

    /// <summary>
    /// Both the count and the lifetime of 0.3 limit the hits. Interval 0.1 allows hits at 0, 0.1
    /// and 0.2; interval 0.2 allows only two, even with a limit of 9. A limit of 0 still gives one
    /// hit, and attack speed 1 changes nothing.
    /// </summary>
    [Theory]
    [InlineData(0, 3, 0.1f, 3)]
    [InlineData(0, 9, 0.2f, 2)]
    [InlineData(1, 9, 0.2f, 2)]
    [InlineData(0, 1, 0, 1)]
    [InlineData(0, 0, 0, 1)]
    public void AttackAreaRepeatsHitsUpToItsLimit(float attackSpeed, byte most, float interval, int hits)
    {
        var area = Area();
        area.multistage_damage_count = most;
        area.multistage_damage_interval = interval;
        area.judgement_exist_time = 0.3f;
        Enemy(new(0, 0, 1));
        Assert.Equal(hits, Strike(area, Place(), attackSpeed: attackSpeed).Count);
    }

    [Theory]
    [InlineData(false, 2)]
    [InlineData(true, 1)]
    public void DisappearingAttackAreaHitsOnlyOneEnemy(bool vanishes, int hits)
    {
        var area = Area();
        area.hit_target_vanish = vanishes;
        Enemy(new(0, 0, 1));
        Enemy(new(0.3f, 0, 1), FirstMonster + 1);
        Assert.Equal(hits, Strike(area, Place()).Count);
        // The area must be removed at the end of its time, whether or not a hit made it vanish.
        Assert.Empty(own.attackCollisionManager.collisionGroupList);
    }

    [Fact]
    public void InterruptedAttackCausesNoHits()
    {
        Know(Skill(), Area(), Place());
        Enemy(new(0, 0, 1));
        own.skillContoroler.StartSkill(Skill(), SkillControler.ChainType.None, default);
        Play(0.1);
        // The stop must also discard the hit that was still to come.
        own.StopSkill(true);
        Play(0.3);
        Assert.Empty(Sent<HitAttackRequestPacket>());
    }

    [Fact]
    public void TargetInvincibleAtImpactIsNotHitLaterBySameAttack()
    {
        var target = Enemy(new(0, 0, 1));
        // Strike steps two frames before it creates the area, so the invincibility of 0.3 ends
        // while the area, which lasts equally long, still exists. The blocked impact must use up
        // this target's hit.
        target.InvincibleStart(0.3f, force: true);
        var area = Area();
        area.judgement_exist_time = 0.3f;
        Assert.Empty(Strike(area, Place()));
        Assert.False(target.isHitStoping);
    }
}
