/*
 * Checks how guild skills and guild styles are calculated and shown. The texts and level rows are
 * set by the tests, so the expected strings depend only on the formats given here.
 */
using static GuildSkillElement;
using static StringTable.TableData;

public class GuildSkillTests : GameTest
{
    /// <summary>
    /// Hours are whole hours plus one: 60 minutes show 2 h, and 179 show 2 + 1 = 3 h.
    /// </summary>
    [Theory]
    [InlineData(59, "59 min")]
    [InlineData(60, "2 h")]
    [InlineData(179, "3 h")]
    public void GuildSkillTimeIsShownInMinutesThenRoundedUpHours(int minutes, string text)
    {
        StringTable.SetStringTable(GuildSkillMenuUI10, "{0} min");
        StringTable.SetStringTable(GuildSkillMenuUI20, "{0} h");
        Assert.Equal(text, GuildSkillUtil.GetRemainTimeText(minutes));
    }

    [Fact]
    public void GuildSkillEffectAndCostGrowWithMemberCount()
    {
        StringTable.SetStringTable(GuildSkillMenuUI13, "All");
        var skill = new GuildSkillElement { effect_kind = SkillKind.AC_VAR_PC, effect_valueToFloat = 0.5f, use_cost_point = 100 };
        // Effect and cost are multiplied by the members: 0.5 * 3 = 1.5 and 100 * 3 = 300.
        Assert.Equal("All:+1.50%", GuildSkillUtil.GetSkillEffectValue(skill, 3));
        Assert.Equal(300, GuildSkillUtil.GetSkillUseDP(skill, 3));
    }

    /// <summary>
    /// The rest counts from the start of the level: at 10, the rest is 0 and the next level needs
    /// 30 - 10 = 20. The last level has no next one, hence -1 twice.
    /// </summary>
    [Theory]
    [InlineData(-5, 1, -5, 10)]
    [InlineData(9, 1, 9, 10)]
    [InlineData(10, 2, 0, 20)]
    [InlineData(30, 3, -1, -1)]
    public void GuildStyleExperienceDeterminesItsLevel(int exp, int level, int rest, int next)
    {
        GlobalResources.instance.guildStyleLevelData.Fill(
            new GuildStyleLevelElement { style_no = 1, style_lv = 1 }, new GuildStyleLevelElement { style_no = 1, style_lv = 2, need_exp = 10 },
            new GuildStyleLevelElement { style_no = 1, style_lv = 3, need_exp = 30 });
        GuildUtil.CalcStyleLevelInfo(1, exp, out var styleLevel, out var now, out var whole);
        Assert.Equal((level, rest, next), (styleLevel, now, whole));
    }
}
