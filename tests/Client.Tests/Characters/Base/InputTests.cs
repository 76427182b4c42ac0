/*
 * Checks the action queue of another player's character and its skill costs. The Set methods
 * append an action and, for skills, keep its data in reserve. DequeueInputType returns the oldest
 * action, and GetReserveSkillInfo then hands out the data for that type. Both stores must stay in
 * step when a full queue drops an action, or a cast would get the data of another skill.
 */
using static FieldPlayerController;
using static FieldPlayerController.ActionInputType;

public sealed class InputTests : FieldTest
{
    readonly FieldPlayerController _other;

    public InputTests() => _other = SceneManager.opcManager.AddNewOPC(new() { inSeatNumber = 5, inPlayerNo = 5 }, default, default, false);

    [Fact]
    public void FullActionQueueDropsOldestActionWithItsSkillData()
    {
        // Three casts, a skill, a jump and a position change make six actions for five places, so
        // the cast of skill 1 is lost.
        for (var skill = 1; skill <= 3; skill++)
            _other.SetCastSpell(default, default, skill, false);
        _other.SetInvokeSkill(4, true, default, default, Vector3.UnitX);
        _other.SetJumpFrom(default, 0, 0);
        _other.SetAdjustMove(default, default, 5, false);
        Assert.Equal([CastSpell, CastSpell, InvokeSkill, JumpFrom, AdjustMove, NoInput], Enumerable.Range(0, 6).Select(_ => _other.DequeueInputType()));
        // The data of skill 1 went with its action, so the first cast yields skill 2. Each call
        // uses up one entry, and a third cast finds none.
        Assert.Equal((2, 3, 4, 5), (Next(CastSpell), Next(CastSpell), Next(InvokeSkill), Next(AdjustMove)));
        Assert.Null(_other.GetReserveSkillInfo(CastSpell));

        int? Next(ActionInputType type) => _other.GetReserveSkillInfo(type)?.skillID;
    }

    // A player who sends five gestures after each attack could not be avoided otherwise: only clients that show an attack report its hits.
    [Fact]
    public void FullActionQueueKeepsAttack()
    {
        _other.SetInvokeSkill(4, true, default, default, Vector3.UnitX);
        for (var i = 0; i < 9; i++)
            _other.SetEmotionEndFrom();
        // Ten actions were sent, so gestures must have been dropped although the attack was the
        // oldest.
        Assert.Equal((InvokeSkill, EmotionEnd), (_other.DequeueInputType(), _other.DequeueInputType()));
        Assert.Equal(4, _other.GetReserveSkillInfo(InvokeSkill)?.skillID);
    }

    /// <summary>
    /// A skill that costs 0 stays free, but a reduction stops at 1: 5 - 10 gives 1. A rate of 0.5
    /// raises 5 to 7.5, which is cut to 7.
    /// </summary>
    [Theory]
    [InlineData(0, -10, 0, 0)]
    [InlineData(5, -10, 0, 1)]
    [InlineData(5, 0, 0.5f, 7)]
    public void SkillCostReductionNeverMakesSkillFree(int sp, int added, float rate, int cost)
    {
        _other.SetFinalStatus_SpCostAdd(added);
        _other.SetFinalStatus_SpCostAddRate(rate);
        Assert.Equal(cost, _other.CalcSkillCost(sp));
    }
}
