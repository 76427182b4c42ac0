/// <summary>
/// Checks that a skill which leads to another one by itself still starts its own cooldown. PARCEL
/// names LEAP as its follow-up and has a cooldown of 9 seconds, while LEAP sets none. After two
/// seconds both must have been sent in order, with about 9 - 2 = 7 seconds left on PARCEL. Dispose
/// empties the skill table, which is shared through a static.
/// </summary>
public sealed class FollowingSkillTests : PlayerTest
{
    static readonly GlobalResources Tables = GlobalResources.instance;

    [Fact]
    public void AutomaticFollowUpSkillKeepsCooldownOfFirstSkill()
    {
        Tables.skillData.Fill(
            new SkillElement
            {
                skill_no = 1, skill_id = "PARCEL", skill_type = SkillElement.SKILL_TYPE_NORMAL, invoke_time = 0.3f, cool_time = 9,
                derivation_type = SkillElement.DERIVATION_TYPE_COMBINATION, derivation_skill_id = "LEAP",
            },
            new SkillElement { skill_no = 2, skill_id = "LEAP", skill_type = SkillElement.SKILL_TYPE_NORMAL, invoke_time = 0.3f });
        var parcel = new SkillInstance(new SkillItemElement { skill_item_no = 1, charge0_normal_skill_id = "PARCEL" });
        Assert.True(own.StartSkill(parcel, 0));
        Play(2);
        Assert.Equal([1, 2], Heard<InvokeSkillRequestPacket>().Select(use => use.outSkillNo));
        Assert.InRange(parcel.RemainCoolTime, 6, 8);
    }

    public override void Dispose()
    {
        Tables.skillData.Clear();
        base.Dispose();
    }
}
