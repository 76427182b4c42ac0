/// <summary>
/// Checks how a skill button's instance turns holding time into a charge level and blocks input
/// during cooldown. Charge speed 1 halves the charge times, and level 2 counts on from level 1: 0.5
/// / 2 = 0.25, then 0.25 + 1 / 2 = 0.75. Longer holding stays at maxChargeLv, and a level without a
/// skill id yields null.
/// </summary>
public sealed class SkillInstanceTests : FightTest
{
    [Theory]
    [InlineData(0.2, 0)]
    [InlineData(0.25, 1)]
    [InlineData(0.74, 1)]
    [InlineData(0.75, 2)]
    [InlineData(9, 2)]
    public void HoldingButtonChargesSkillUpToAvailableLevels(double held, int level)
    {
        Know(Skill(), Area());
        own.SetServerStatus_chargeSpeed(1);
        GameLoop.Step(Frame);
        var skill = new SkillInstance(new SkillItemElement
        {
            skill_item_no = 4, charge0_normal_skill_id = "BLOW", charge2_normal_skill_id = "GONE", charge1_charge_time = 0.5f,
            charge2_charge_time = 1, charge3_charge_time = 1.5f,
        });
        Assert.Equal((4, 2, level), (skill.SkillItemNo, skill.maxChargeLv, skill.GetChargeLv(held)));
        Assert.Equal(1, skill.normalSkill?.skill_no);
        Assert.Null(skill.GetSkill(1, SkillInstance.ActionState.NORMAL));
    }

    [Fact]
    public void SkillIsAvailableAfterCooldown()
    {
        var skill = new SkillInstance(Skill());
        Assert.True(skill.IsReadyInput);
        skill.StartCoolTimeCount(1);
        Play(0.9);
        Assert.False(skill.IsReadyInput);
        Play(0.2);
        Assert.True(skill.IsReadyInput);
    }
}
