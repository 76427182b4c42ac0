/*
 * Checks how status effects start, run out and restrict the player. A server message holds the
 * remaining time of every effect; setting it starts, refreshes or ends effects, and
 * UpdateCondition then counts the times down. The tests read the outcome from the running effects,
 * the blocked actions and skills, the adjusted movement input and the screen. The condition
 * manager belongs to the shared player object, so each test sets the effects it relies on.
 */
using Condition;
using FieldPlayerControllerInfo;
using static Condition.ConditionRestrictType;
using Kind = ConditionIconElement.Target;

public class ConditionTests : FieldTest
{
    const int Blow = 1;

    static FieldPlayerConditionManager Conditions => own.m_condition_manager;

    /// <summary>
    /// Names appear in the order of the enum values, not in the order in which the effects started,
    /// so expected strings must follow the enum.
    /// </summary>
    static string Running => string.Join(' ', Enum.GetValues<Kind>().Where(kind => Conditions.FindCondition(kind) is not null));

    [Fact]
    public void StatusEffectsStartRefreshAndEndWithServerMessages()
    {
        Conditions.SetCondition(new() { stun_restTime = 3, poison_restTime = 1 });
        var stun = Conditions.FindCondition(Kind.Stun);
        Conditions.SetCondition(new() { stun_restTime = 5, poison_restTime = 1 });
        // The second message raised the stun from 3 to 5, so 1 is left after 4, while the poison
        // has run out. Without the refresh both would be gone.
        Conditions.UpdateCondition(4);
        Assert.Equal("Stun", Running);
        // A refresh must keep the running effect object instead of replacing it.
        Assert.Same(stun, Conditions.FindCondition(Kind.Stun));
        Conditions.SetCondition(default);
        Assert.Equal("", Running);
    }

    /// <summary>
    /// The first set of actions must be blocked one by one, and the second must stay free. All
    /// evidently leaves out Mount, since a stunned player is still allowed that.
    /// </summary>
    [Theory]
    [InlineData("stun_restTime", All, Mount)]
    [InlineData("sleep_restTime", All, Mount)]
    [InlineData("petrify_restTime", All, Mount)]
    [InlineData("stop_restTime", Jump | ConditionRestrictType.Step | Dash | Move, Skill | Item | Emotion | Attack)]
    [InlineData("detain_restTime", Skill | Emotion | Jump | ConditionRestrictType.Step | Dash | Move, Item | Attack)]
    [InlineData("silence_restTime", Skill, Move | Attack)]
    [InlineData("restrictDash_restTime", Dash, Move | ConditionRestrictType.Step)]
    [InlineData("poison_restTime", None, All)]
    public void StatusEffectsBlockCertainActions(string kind, ConditionRestrictType from, ConditionRestrictType notFrom)
    {
        // Held as a boxed object, because SetValue on a struct variable would change only a copy.
        object info = new ConditionInfo();
        typeof(ConditionInfo).GetField(kind)!.SetValue(info, 2f);
        Conditions.SetCondition((ConditionInfo)info);
        // Tests single actions only. For poison the set is None, so nothing is checked here and
        // the next assertion carries the row.
        Assert.All(Enum.GetValues<ConditionRestrictType>().Where(one => one is not (None or All) && from.HasFlag(one)),
            one => Assert.True(Conditions.IsRestrictAction(one)));
        Assert.False(Conditions.IsRestrictAction(notFrom));
        Assert.Equal(kind != "petrify_restTime", Conditions.IsAnimationEnable());
    }

    // Each row holds a harmful condition such as being stunned, the skill in use (a spell or the normal attack), the only skill that the
    // condition blocks, and whether the condition interrupts the skill in use.
    [Theory]
    [InlineData("silence_restTime", 7, 0, true)]
    [InlineData("stun_restTime", 7, 0, true)]
    [InlineData("stun_restTime", Blow, 0, true)]
    [InlineData("silence_restTime", Blow, 0, false)]
    [InlineData("poison_restTime", 7, 0, false)]
    [InlineData("poison_restTime", 7, 7, true)]
    [InlineData("poison_restTime", 7, 8, false)]
    public void StatusEffectInterruptsSkillsThatAreBlocked(string kind, int skill, int sealedSkill, bool isEnded)
    {
        GlobalResources.instance.skillItemData.Fill(new SkillItemElement { skill_item_no = Blow });
        // Makes Blow the normal attack of weapon category 3, which is how a blow is told apart
        // from a spell. Silence interrupts skill 7 but not Blow.
        GlobalResources.instance.weaponCategoryData.Fill(new WeaponCategoryElement { weaponCategoryNo = 3, defaultSkillItemNo = Blow });
        own.SetDefaultSkill(3, 0, 0);
        own.skillContoroler.SetUsingSkillItemNo(skill);
        // The casting time of 3 keeps the skill in progress during the short update, so only the
        // effect can end it.
        own.skillContoroler.StartSkill(new() { skill_id = "SPELL", spellcasting_time = 3 }, SkillControler.ChainType.None, default);
        // The skill number doubles as the remaining time: 7 or 8 gives an active block, and 0 an
        // entry that has already run out.
        object info = new ConditionInfo { restrictSkills = [new() { skillItemNo = sealedSkill, restTime = sealedSkill }] };
        typeof(ConditionInfo).GetField(kind)!.SetValue(info, 2f);
        Conditions.SetCondition((ConditionInfo)info);
        Conditions.UpdateCondition(0.1f);
        Assert.Equal(isEnded, !own.skillContoroler.isAttacking());
    }

    [Fact]
    public void ConfusionReversesMovementAndStopEffectPreventsMovement()
    {
        Conditions.SetCondition(new() { confuse_restTime = 2 });
        Assert.Equal(new Vector2(-1, 0.5f), Conditions.AdjustInput(1, -0.5f));
        Conditions.SetCondition(new() { confuse_restTime = 2, stop_restTime = 1 });
        // Stopping takes precedence over confusion: the result is zero, not the reversed input.
        Assert.Equal(Vector2.Zero, Conditions.AdjustInput(1, -0.5f));
        Conditions.UpdateCondition(3);
        Assert.Equal(Vector2.UnitX, Conditions.AdjustInput(1, 0));
    }

    [Fact]
    public void BlockedSkillsBecomeAvailableSeparately()
    {
        Conditions.SetCondition(new() { restrictSkills = [new() { skillItemNo = 7, restTime = 1 }, new() { skillItemNo = 8, restTime = 3 }] });
        Assert.Equal((true, true, false), (Conditions.IsRestrictSkill(7), Conditions.IsRestrictSkill(8), Conditions.IsRestrictSkill(9)));
        // Each skill has its own time: after 2, skill 7 is free and skill 8 has 1 left.
        Conditions.UpdateCondition(2);
        Assert.Equal((false, true), (Conditions.IsRestrictSkill(7), Conditions.IsRestrictSkill(8)));
        // A new message replaces the whole list, so skill 8 becomes free although its time had not
        // run out.
        Conditions.SetCondition(new() { restrictSkills = [new() { skillItemNo = 9, restTime = 1 }] });
        Assert.Equal((false, true), (Conditions.IsRestrictSkill(8), Conditions.IsRestrictSkill(9)));
        Conditions.UpdateCondition(2);
        Assert.Equal("", Running);
    }

    [Fact]
    public void OnlyReducedWeaponOrArmorValuesCountAsBrokenEquipment()
    {
        // Only the negative weapon rate counts as broken; the positive armor rate is an
        // improvement and shows no icon here.
        Conditions.SetBuf(new() { armorRate_restTime = 5, armorRate_val = 0.2f, weaponRate_restTime = 5, weaponRate_val = -0.2f, regene_restTime = 5 });
        Assert.Equal("BreakWeapon Regene", Running);
    }

    [Fact]
    public void GutsEffectUsesLongerOfItsTwoRemainingTimes()
    {
        // The other remaining time stays 0, so the effect would end at once if the shorter of the
        // two decided. After 1 there is still 1 left.
        Conditions.SetCondition(new() { gutsRun_restTime = 2 });
        Conditions.UpdateCondition(1);
        Assert.Equal("Guts", Running);
    }

    [Fact]
    public void MainScreenShowsOwnStatusEffectsUntilTheyEnd()
    {
        var shown = new List<string>();
        GameSystem.inst.statusEffectData.onAddStatusEffect.Add(entry => shown.Add($"+{entry.id}"));
        GameSystem.inst.statusEffectData.onRemoveStatusEffect.Add(entry => shown.Add($"-{entry.id}"));
        Conditions.SetCondition(new() { sleep_restTime = 1 });
        // A refresh must not add the entry a second time.
        Conditions.SetCondition(new() { sleep_restTime = 2 });
        var other = SceneManager.mobManager.AddNewMob(FirstMonster, 0, default);
        // Effects of other characters must not appear on the player's own display.
        other.m_condition_manager.SetCondition(new() { stun_restTime = 1 });
        Assert.Equal(["+3"], shown);
        own.m_condition_manager.StartNormal();
        Assert.Equal(["+3", "-3"], shown);
    }

    [Fact]
    public void BlindnessLimitsViewUntilEffectEnds()
    {
        Conditions.SetCondition(new() { blind_restTime = 1 });
        var panel = Assert.Single(Scenes.FindComponents<ScreenEffectPanel>());
        var image = Part<RawImage>(panel, "Cover");
        Step(5);
        var narrow = image.Material!.Get("_HoleTex_ST").Y;
        Step(50);
        // The Y component is a texture scale, and a smaller value draws the hole larger, so the
        // view widens over time.
        Assert.True(image.Material!.Get("_HoleTex_ST").Y < narrow);
        Conditions.SetCondition(default);
        Step(40);
        // Inactive panels are searched too, so the panel must be gone and not just hidden.
        Assert.Empty(Scenes.FindComponents<ScreenEffectPanel>(withInactive: true));
    }
}
