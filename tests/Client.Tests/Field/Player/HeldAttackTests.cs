/*
 * Checks what happens while the attack button is held: whom the character follows, when it attacks
 * and what stops it. The constructor gives the character a bow whose basic attack is the skill
 * BLOW, and Attacker places monsters that count as having attacked the player. The tests press V,
 * tap monsters or steer through a scripted auto-play, let time pass and examine the attack
 * requests. Reading these with Heard also uses them up, so a call whose result is ignored discards
 * the earlier attacks.
 */
using Morvik.AutoGuide;

/// <summary>Holding the attack button makes the character walk to a monster that is out of reach, and attack it there.</summary>
public sealed class HeldAttackTests : PlayerTest
{
    const byte Bow = 3;
    const float Reach = 5;

    static readonly GlobalResources Tables = GlobalResources.instance;

    public HeldAttackTests()
    {
        // The tables form a chain: the weapon category names skill item 1, and that names BLOW.
        // They have to be filled before SetDefaultSkill looks up the attack for the bow.
        Tables.skillData.Fill(new SkillElement
        {
            skill_no = 1, skill_id = "BLOW", skill_type = SkillElement.SKILL_TYPE_NORMAL, invoke_time = 0.3f, stiffen_time = 0.1f,
            adjustment_target = SkillElement.ADJUSTMENT_TARGET_ENEMY, adjustment_type = SkillElement.ADJUSTMENT_TYPE_RANGED, adjustment_length = Reach,
        });
        Tables.skillItemData.Fill(new SkillItemElement { skill_item_no = 1, trigger = SkillItemElement.SkillTrigger.ATTACK, charge0_normal_skill_id = "BLOW", charge0_jumpping_skill_id = "BLOW" });
        Tables.weaponCategoryData.Fill(new WeaponCategoryElement { weaponCategoryNo = Bow, defaultSkillItemNo = 1 });
        own.SetDefaultSkill(Bow, 0, 0);
        ShortCutManager.m_inst!.shortcutControllers[0].ShortCutSet(ShortcutKind.Attack, new());
    }

    static float DistanceTo(FieldPlayerController foe) => Vector3.Distance(own.Transform.Position, foe.Transform.Position);

    static FieldPlayerController Attacker(Vector3 at)
    {
        var foe = SceneManager.mobManager.AddNewMob(FirstMonster, 0, at);
        foe.teamType = GameConstants.TeamType.Mob;
        own.foes.NoteAttack(foe);
        return foe;
    }

    [Fact]
    public void HoldingAttackFollowsEnemyUntilButtonIsReleased()
    {
        // The monster is 16 away and the reach is 5, so the character has to walk before it can
        // hit.
        var foe = Attacker(new(0, 0, 16));
        Input.SetKey(KeyCode.V, true);
        Play(4);
        Assert.InRange(DistanceTo(foe), 1, Reach);
        Assert.Contains(Heard<InvokeSkillRequestPacket>(), blow => blow.targetPostSelected);
        // The monster jumps to the other side, so the character is on its way again when the
        // button is released. Half a second later it must stand completely still.
        foe.SetPositionImmediate(new(0, 0, -14), default);
        Play(0.5);
        Input.SetKey(KeyCode.V, false);
        Play(0.5);
        var place = own.Transform.Position;
        Play(1);
        Assert.Equal(place, own.Transform.Position);
    }

    // A bow reaches farther than the distance at which the camera lets go of a target.
    [Fact]
    public void HeldAttackHitsMonsterThatPlayerTapped()
    {
        // With a reach of 14, the tapped monster, about 10.7 away, can be hit without walking. The
        // other one is only about 3.6 away and would be the obvious target if the tap were
        // forgotten.
        Tables.skillData.Find("BLOW")!.adjustment_length = 14;
        Attacker(new(2, 0, 3));
        var meant = Attacker(new(-2, 0, 10.5f));
        Play(Frame);
        var point = Camera.Main!.WorldToScreen(meant.GetCenter());
        own.TapPanel(new(point.X, point.Y));
        Play(1);
        Heard<InvokeSkillRequestPacket>();
        Input.SetKey(KeyCode.V, true);
        Play(3);
        Input.SetKey(KeyCode.V, false);
        var blows = Heard<InvokeSkillRequestPacket>();
        Assert.NotEmpty(blows);
        Assert.All(blows, blow => Assert.InRange(Vector3.Distance(blow.outTarget, meant.Transform.Position), 0, 2));
    }

    // Some conversations do not protect the player from damage, so the game goes on meanwhile.
    [Fact]
    public void PlayerDoesNotFollowTappedMonsterDuringConversation()
    {
        UIManager.inst.CreateMainUI();
        UIManager.MainUIVisible = true;
        // The character stands close enough to talk, and receive_damage keeps the game running
        // during the conversation.
        SceneManager.npcManager.AddNewNPCStart(_ => { }, new() { npcNo = 1, position = new(2, 0, 0), tall = 1.6f, message1 = "Hold this.", receive_damage = true });
        var foe = Attacker(new(0, 0, 16));
        Play(Frame);
        var point = Camera.Main!.WorldToScreen(foe.GetCenter());
        own.TapPanel(new(point.X, point.Y));
        // The character is already walking towards the tapped monster when the F key opens the
        // conversation, so the conversation has to interrupt the pursuit.
        Play(0.2);
        Hold(KeyCode.F, Frame);
        var place = own.Transform.Position;
        Play(2);
        Assert.NotNull(Scenes.FindComponent<PagedMessageWindow>());
        Assert.InRange(Vector3.Distance(place, own.Transform.Position), 0, 0.1f);
    }

    [Fact]
    public void RevivedPlayerDoesNotAttackMonsterTappedBeforeDeath()
    {
        var foe = Attacker(new(0, 0, 3));
        Play(Frame);
        var point = Camera.Main!.WorldToScreen(foe.GetCenter());
        own.TapPanel(new(point.X, point.Y));
        Play(1);
        Assert.NotEmpty(Heard<InvokeSkillRequestPacket>());
        own.Kill();
        Play(1);
        own.Revival();
        // Discards attacks from before the revival, so the last check sees only new ones. The
        // monster is still in reach, so a remembered tap would show up as an attack.
        Heard<InvokeSkillRequestPacket>();
        Play(2);
        Assert.Empty(Heard<InvokeSkillRequestPacket>());
    }

    sealed class Hunter : AutoGuidePlayerController
    {
        /// <summary>
        /// While waiting, auto-play is still running but gives no input, which lets the held button
        /// attack repeatedly again.
        /// </summary>
        public bool IsWaiting { get; set; }
        public override bool IsRunning => true;
        public override bool HasSimulateInput => !IsWaiting;
        public override SkillInstance? SimulateInputSkill => null;
    }

    [Theory]
    [InlineData(AutoGuidePlayerController.AutoType.Hunt)]
    [InlineData(AutoGuidePlayerController.AutoType.GuideAndQuest)]
    public void HeldAttackDoesNotReplaceAttacksOfAutoPlay(AutoGuidePlayerController.AutoType type)
    {
        var hunter = own.Object.Add<Hunter>();
        typeof(PlayerController).GetProperty(nameof(own.autoGuideController))!.SetValue(own, hunter);
        typeof(AutoGuidePlayerController).GetProperty(nameof(hunter.CurrentAutoType))!.SetValue(hunter, type);
        Attacker(new(0, 0, 4));
        Input.SetKey(KeyCode.V, true);
        Play(3);
        // Pressing the button gives one attack, but holding it for three seconds adds none while
        // auto-play is steering.
        Assert.Single(Heard<InvokeSkillRequestPacket>());
        // Walking by hand takes control from auto-play, so the button, still held, attacks again.
        Hold(KeyCode.W, 1);
        Assert.NotEmpty(Heard<InvokeSkillRequestPacket>());
        hunter.IsWaiting = true;
        Play(3);
        Assert.True(Heard<InvokeSkillRequestPacket>().Count() > 1);
        Input.SetKey(KeyCode.V, false);
    }

    [Fact]
    public void HeldAttackMovesAroundWallBeforeAttacking()
    {
        var foe = Attacker(new(0, 0, 4));
        Wall(0, 2, 3, 0.4f);
        Input.SetKey(KeyCode.V, true);
        Play(0.5);
        // Drops attacks from the first half second, so the check below needs one that came later,
        // on the way around the wall or after it.
        Heard<InvokeSkillRequestPacket>();
        Play(3);
        Input.SetKey(KeyCode.V, false);
        Assert.False(own.foes.IsBehindWall(foe));
        Assert.NotEmpty(Heard<InvokeSkillRequestPacket>());
    }

    // Landing after a jump cuts an attack short. The next attack still waits until the first one would have ended, because the server
    // refuses earlier ones.
    [Fact]
    public void AttackInterruptedByLandingStillDelaysNextAttack()
    {
        // An attack now lasts 0.8 seconds plus 0.1 of stiffness. The next one may therefore come
        // after 0.9 seconds at the earliest, even though the landing cuts the first short.
        Tables.skillData.Find("BLOW")!.invoke_time = 0.8f;
        Attacker(new(0, 0, 4));
        Hold(KeyCode.Space, 0.1);
        Play(0.6);
        Input.SetKey(KeyCode.V, true);
        Assert.True(own.isJumping);
        var first = Next();
        Assert.InRange(Next() - first, 0.9, 1.2);

        // Plays frame by frame until an attack is heard, and returns the time. The loop's
        // condition uses that attack up, so the next call waits for a new one; after three seconds
        // it gives up, and the measured gap is then too long to pass.
        double Next()
        {
            for (var end = Clock.Now + 3; Heard<InvokeSkillRequestPacket>().Length == 0 && Clock.Now < end;)
                Play(Frame);
            return Clock.Now;
        }
    }

    /// <summary>
    /// The tables are shared by all tests through a static, so the entries added here must not stay
    /// behind.
    /// </summary>
    public override void Dispose()
    {
        Tables.skillData.Clear();
        Tables.skillItemData.Clear();
        Tables.weaponCategoryData.Clear();
        base.Dispose();
    }
}
