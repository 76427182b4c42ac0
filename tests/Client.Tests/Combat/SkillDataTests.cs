/*
 * Checks three lookups over the skill tables: the variant of a skill for the weapons in both
 * hands, the chain of skills derived from one another, and the target that auto play assumes for a
 * skill. Each test fills the shared tables with a few linked records, and Dispose resets them
 * after every case.
 */
using static SkillElement;

[Collection("engine")]
public sealed class SkillDataTests : IDisposable
{
    static readonly GlobalResources Tables = GlobalResources.instance;

    public void Dispose()
    {
        Tables.skillData.Create(null);
        Tables.attackCollisionData.Create(null);
        Tables.attackCollisionGroupData.Create(null);
        Tables.constData.Create(null);
    }

    [Theory]
    [InlineData("DETC_ATTACK01", 5, 3, 2)]
    [InlineData("DETC_ATTACK01", 3, 5, 1)]
    [InlineData("DETC_ATTACK02", 3, 5, 4)]
    [InlineData("SLASH", 9, 9, 5)]
    [InlineData("NONE", 0, 0, null)]
    public void SkillVariantMatchesEquippedWeapons(string id, int right, int left, int? expected)
    {
        // DETC_ATTACK01 looks at the right hand and DETC_ATTACK02 at the left: with 3 and 5 they
        // give skills 1 and 4. If no category fits, the entry without one is taken, as skill 2 for
        // right hand 5. SLASH gives its first entry although category 1 is in neither hand.
        Tables.skillData.Fill(
            new SkillElement { skill_no = 1, skill_id = DualId(1), weapon_category = 3 },
            new SkillElement { skill_no = 2, skill_id = DualId(1) },
            new SkillElement { skill_no = 3, skill_id = DualId(2), weapon_category = 3 },
            new SkillElement { skill_no = 4, skill_id = DualId(2), weapon_category = 5 },
            new SkillElement { skill_no = 5, skill_id = "SLASH", weapon_category = 1 },
            new SkillElement { skill_no = 6, skill_id = "SLASH" });
        Assert.Equal(expected, Tables.skillData.Find(id, right, left)?.skill_no);

        static string DualId(int no) => $"DETC_ATTACK0{no}";
    }

    [Fact]
    public void CircularSkillChainIsListedOnlyOnce()
    {
        Tables.skillData.Fill(
            new SkillElement { skill_no = 1, skill_id = "A", derivation_skill_id = "B" },
            new SkillElement { skill_no = 2, skill_id = "B", derivation_skill_id = "C" },
            new SkillElement { skill_no = 3, skill_id = "C", derivation_skill_id = "B" });
        // From A the chain runs to B and C, then back to B, where it ends. The starting skill is
        // not part of the result.
        Assert.Equal([2, 3], GetDeriveSkills(Tables.skillData.Find("A"), 0, 0).Select(skill => skill.skill_no));
        // The named skills come first, without the repeated A and the unknown name; the derived
        // skill B is appended after them.
        Assert.Equal([1, 3, 2], GetSkillElementsAddDeriveSkills(["A", "C", "A", "?"]).Select(skill => skill.skill_no));
    }

    /// <summary>
    /// Bit 8 matters only together with 4: it turns AllySelf into PartySelf but leaves 2 + 8 as
    /// Ally. The unlisted combination 1 + 16 gives None.
    /// </summary>
    [Theory]
    [InlineData(4 + 8 + 2, AutoSkillTarget.PartySelf)]
    [InlineData(4 + 2, AutoSkillTarget.AllySelf)]
    [InlineData(4, AutoSkillTarget.Self)]
    [InlineData(2 + 8, AutoSkillTarget.Ally)]
    [InlineData(1, AutoSkillTarget.Enemy)]
    [InlineData(1 + 16, AutoSkillTarget.None)]
    public void AutoPlayRecognisesSkillTargetsFromAttackAreas(short mask, AutoSkillTarget expected)
    {
        Tables.constData.Fill(["AutoSkillTargetCalc", "True"]);
        Tables.attackCollisionGroupData.Fill(new AttackCollisionGroupElement { hit_group_no = 1, hit_area_no = 7 },
            new AttackCollisionGroupElement { hit_group_no = 1, hit_area_no = 8 });
        // Area 7 has neither duration nor damage and must be ignored. Otherwise its enemy bit
        // would mix with the mask under test in area 8.
        Tables.attackCollisionData.Fill(
            new AttackCollisionElement { hit_area_no = 7, hit_target = 1 },
            new AttackCollisionElement { hit_area_no = 8, hit_target = mask, judgement_exist_time = 1, damage_monster_coefficient = 1 });
        // Group 0 stands for an unused slot; only group 1 leads to the areas.
        Assert.Equal(expected, AutoPlaySkillTarget(new() { hit_group_no = [0, 1] }));
    }
}
