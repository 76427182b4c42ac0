/*
 * Runs the skill state machine of the player's character through whole skills and checks what
 * follows from it: the order and length of phases, mana spent, targets, movement and packets sent.
 * Each test adjusts a skill, usually registers it with Know, starts it through StartSkill or
 * StartSkillState and then steps the game loop, because phases advance only as game time passes.
 * Results are read from the controller's state, the character's position and the packets gathered
 * by Sent. The order matters: data and speeds are set before the skill starts.
 */
using Morvik.AutoGuide.ActionNode;
using static SkillControler;
using static SkillControler.SkillState;

public sealed class SkillControlerTests : FightTest
{
    static SkillControler Skills => own.skillContoroler;

    // Each phase of a skill begins when the previous one has ended. Attack speed shortens all phases except the casting time.
    [Theory]
    [InlineData(0, 0, 0.5, 1.1, 1.3)]
    [InlineData(1, 0, 0.5, 0.8, 0.9)]
    [InlineData(0, 1, 0.25, 0.85, 1.05)]
    [InlineData(-1, 0, 0.5, 6.5, 8.5)]
    public void SkillPhasesFollowInOrderAndScaleWithSpeed(float attackSpeed, float castSpeed, double effect, double rest, double end)
    {
        var skill = Skill();
        skill.spellcasting_time = 0.5f;
        skill.consume_skill_point = 30;
        Know(skill, Area());
        // Speeds work as a divisor of 1 + speed. At attack speed 1 the 0.6 s and 0.2 s phases
        // after casting shrink to 0.3 and 0.1, and at cast speed 1 the 0.5 s cast takes 0.25. At
        // attack speed -1 those phases last 6 and 2 s, ten times as long, so the divisor does not
        // reach zero.
        own.SetServerStatus_attackSpeed(attackSpeed);
        own.SetServerStatus_castSpeed(castSpeed);
        GameLoop.Step(Frame);

        var start = Clock.Now;
        var seen = new List<(SkillState state, double time)>();
        Skills.StartSkill(skill, ChainType.None, default);
        // The limit of 20 s ends the loop if the skill hangs; the slowest row needs 8.5 s.
        while (Skills.isAttacking() && Clock.Now < start + 20)
        {
            // The state is read after the step, so the closing SkillReady is recorded before the
            // loop condition sees that the attack is over.
            GameLoop.Step(Frame);
            if (seen.Count == 0 || seen[^1].state != Skills.skillState)
                seen.Add((Skills.skillState, Clock.Now - start));
        }
        Assert.Equal([Casting, Appears, DelayAfterCast, SkillReady], seen.Select(step => step.state));
        // Skip(1) drops Casting, which has no expected start time. The upper tolerance is wider
        // because a phase changes only on a frame, so delays add up over the phases.
        foreach (var (expected, actual) in new[] { effect, rest, end }.Zip(seen.Skip(1)))
            Assert.InRange(actual.time, expected - Frame, expected + 4 * Frame);
        Assert.Equal(70, own.playerStatus.sp);
        // Asking for the common packet type returns both kinds in sending order: the cast request
        // comes first, the invoke request after it.
        Assert.Equal([typeof(CastSpellRequestPacket), typeof(InvokeSkillRequestPacket)], Sent<SkillUseRequestPacket>().Select(request => request.GetType()));
    }

    [Fact]
    public void MovementOrderDuringAttackIsCarriedOutAfterwards()
    {
        var skill = Skill();
        skill.spellcasting_time = 2;
        Know(skill, Area());
        Skills.StartSkill(skill, ChainType.None, default);
        GameLoop.Step(Frame);
        // The goal is set one frame into a 2 s cast, so the order arrives while the attack is
        // running. The 6 s that follow cover the rest of the skill and the walk.
        own.goal = new(0, 0, 6);
        for (var end = Clock.Now + 6; Clock.Now < end;)
            GameLoop.Step(Frame);
        Assert.InRange(own.Transform.Position.Z, 5.5f, 6.5f);
    }

    [Fact]
    public void SkillIsNotUsedWithoutEnoughMana()
    {
        var skill = Skill();
        // The cost is one point more than the 100 the character has, the smallest amount that must
        // be refused.
        skill.consume_skill_point = 101;
        Know(skill, Area());
        Skills.StartSkill(skill, ChainType.None, default);
        GameLoop.Step(Frame);
        Assert.False(Skills.isAttacking());
        Assert.Equal(100, own.playerStatus.sp);
        Assert.Empty(Sent<InvokeSkillRequestPacket>());
    }

    // Of two monsters, normal skills target the nearer one. Skills that come down from above target the one straight ahead.
    [Theory]
    [InlineData(SkillElement.SKILL_TYPE_NORMAL, 0, 0, 3, 0, 0, 4, 1)]
    [InlineData(SkillElement.SKILL_TYPE_NORMAL, 0, 0, -2, 0, 0, 4, 2)]
    [InlineData(SkillElement.SKILL_TYPE_NORMAL, 3, 0, 1, 0, 0, 4, 2)]
    [InlineData(SkillElement.SKILL_TYPE_NORMAL, 0, 5, 2, 0, 0, 4, 2)]
    [InlineData(SkillElement.SKILL_TYPE_NORMAL, 0, 0, 6, 0, 0, 7, 0)]
    [InlineData(SkillElement.SKILL_TYPE_HOVER, 1.5f, 0, 2, 0, 0, 4, 2)]
    public void SkillTargetsNearestEnemyAhead(byte type, float x, float y, float z, float x2, float y2, float z2, int expected)
    {
        var skill = Skill();
        skill.skill_type = type;
        skill.adjustment_type = SkillElement.ADJUSTMENT_TYPE_RANGED;
        Know(skill, Area());
        // In the rows, expected is the 1-based number of the chosen monster and 0 means none. The
        // first monster loses when it is behind (z -2), too far aside (x 3) or too high (y 5), and
        // at z 6 and 7 both are out of reach. The hover row picks the monster at z 4 although the
        // one at (1.5, 0, 2) is nearer.
        var enemies = new[] { Enemy(new(x, y, z)), Enemy(new(x2, y2, z2), FirstMonster + 1) };
        Skills.StartSkill(skill, ChainType.None, default);
        GameLoop.Step(Frame);
        // Single also holds for the row without a target: the skill is still invoked, only with
        // targetPostSelected false.
        var target = Sent<InvokeSkillRequestPacket>().Single();
        Assert.Equal(expected > 0, target.targetPostSelected);
        if (expected > 0)
            Assert.Equal(enemies[expected - 1].Transform.Position, target.outTarget);
    }

    [Fact]
    public void MeleeAttackMovesPlayerToTarget()
    {
        var skill = Skill();
        skill.adjustment_type = SkillElement.ADJUSTMENT_TYPE_MELEE;
        Know(skill, Area(), Place());
        Enemy(new(0, 0, 4.5f));
        Skills.StartSkill(skill, ChainType.None, default);
        // Waits at most 60 frames for the approach to end, since the Appears phase begins only
        // after it.
        for (var i = 0; i < 60 && !Skills.CheckSkillState(Appears); i++)
            GameLoop.Step(Frame);
        // The player stops 2 to 3 units short of the monster at z 4.5 instead of on top of it.
        Assert.InRange(own.Transform.Position.Z, 1.5f, 2.5f);
        Play(0.4);
        Assert.Single(Sent<HitAttackRequestPacket>());
    }

    [Theory]
    [InlineData(Casting, 0.5)]
    [InlineData(Appears, 0.6)]
    public void OtherCharactersPlayOnlySkillPhaseSentByServer(SkillState step, double seconds)
    {
        var skill = Skill();
        skill.spellcasting_time = 0.5f;
        Know(skill, Area());
        var skills = Enemy(new(0, 0, 3)).skillContoroler;
        // Without a skill the call returns false and starts nothing, so the same controller can be
        // used for the next call.
        Assert.False(skills.StartSkillState(null, step, default, false, default));
        Assert.True(skills.StartSkillState(skill, step, default, false, default));
        var start = Clock.Now;
        while (skills.isAttacking() && Clock.Now < start + 5)
        {
            // The state must stay at the given step until the attack ends. A cast therefore lasts
            // its 0.5 s and does not go on to Appears, as it would for the player's own skill.
            Assert.True(skills.CheckSkillState(step));
            GameLoop.Step(Frame);
            skills.Update();
        }
        Assert.InRange(Clock.Now - start, seconds, seconds + 3 * Frame);
        Assert.Empty(Sent<SkillUseRequestPacket>());
    }

    [Theory]
    [InlineData(0, 0.8f)]
    [InlineData(1, 0.4f)]
    public void SkillAnimationMovesPlayerByDefinedDistance(float attackSpeed, float way)
    {
        // The tables are linked by key: the skill's motion number 2 finds the skill motion row,
        // whose invoke_motion_id finds the motion that holds the movement. At speed 0 it covers 4
        // * 0.2 = 0.8. At attack speed 1 the time is halved but the speed of 4 stays, giving 0.4.
        Tables.motionData.Fill(new MotionElement { motionID = "LUNGE" });
        Tables.motionData.Find("LUNGE")!.motionMoveElements = [new() { move_start_time = 0.1f, move_move_time = 0.2f, move_speed = 4 }];
        Tables.skillMotionData.Fill(new SkillMotionElement { skill_motion_no = 2, weapon_category = SkillMotionElement.WEAPON_CATEGORY_ALL, invoke_motion_id = "LUNGE" });
        var skill = Skill();
        skill.skill_motion_nos[0] = 2;
        Know(skill, Area());
        own.SetServerStatus_attackSpeed(attackSpeed);
        GameLoop.Step(Frame);
        Skills.StartSkill(skill, ChainType.None, default);
        Play(0.6);
        Assert.InRange(own.Transform.Position.Z, way - 0.1f, way + 0.1f);
    }

    /// <summary>
    /// The motion tables are static, so the LUNGE rows would outlive the test that fills them.
    /// xUnit calls this after each case.
    /// </summary>
    public override void Dispose()
    {
        Tables.skillMotionData.Clear();
        Tables.motionData.Clear();
        base.Dispose();
    }

    [Fact]
    public void AreaSkillHitsTargetChosenByAutoPlay()
    {
        var skill = Skill();
        var place = Place();
        // The hit area is centred on the target with no forward offset, so the hit depends on
        // which target the skill was given.
        place.base_position = AttackCollisionGroupElement.BASE_POSITION_TARGET;
        place.position_z = 0;
        Know(skill, Area(), place);
        var chosen = Enemy(new(0, 0, 4));
        // Aim never finishes, so it is still the running node when the skill starts and can supply
        // its target.
        own.autoGuideController.StartNode(new Aim(chosen));
        Skills.StartSkill(skill, ChainType.None, default);
        Play(0.5);
        Assert.Equal(FirstMonster, (int)Assert.Single(Sent<HitAttackRequestPacket>()).out_defenderSeatNumber);
    }

    [Fact]
    public void ChainedSkillUsesItsOwnTargetRange()
    {
        var shot = Skill();
        shot.adjustment_type = SkillElement.ADJUSTMENT_TYPE_RANGED;
        // The monster at z 12 lies within this range of 15. The second skill keeps the default
        // range, which in the targeting test above does not even reach z 6.
        shot.adjustment_length = 15;
        var rain = Skill();
        rain.skill_no = 2;
        rain.adjustment_type = SkillElement.ADJUSTMENT_TYPE_RANGED;
        var place = Place();
        place.base_position = AttackCollisionGroupElement.BASE_POSITION_TARGET;
        place.position_z = 0;
        Know(shot, Area(), place);
        Enemy(new(0, 0, 12));
        Skills.StartSkill(shot, ChainType.None, default);
        Play(0.7);
        Assert.Single(Sent<HitAttackRequestPacket>());
        Skills.StartSkill(rain, ChainType.Chain, default);
        Play(0.7);
        // Sent keeps earlier packets, so a single hit here means that the chained skill added
        // none.
        Assert.Single(Sent<HitAttackRequestPacket>());
        Assert.Equal([true, false], Sent<InvokeSkillRequestPacket>().Select(request => request.targetPostSelected));
    }

    /// <summary>
    /// An auto play node that names a fixed target. The skill instance is created once, so each
    /// read returns the same object.
    /// </summary>
    sealed class Aim(FieldPlayerController target) : IActionNode, ISkillUsableAction
    {
        public bool isFinish => false;
        public IActionNode? nextNode { get; set; }
        public SkillInstance? simulateInputSkill { get; } = new(new SkillItemElement());
        public FieldPlayerController? simulateInputSkillTarget => target;
    }
}
