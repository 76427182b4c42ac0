using static GuideLineElement;

public sealed class GuideLineDataTests : GuideLineTest
{
    [Theory]
    [InlineData(0, "", "0")]
    [InlineData(120, "|130&131", "120 or 130 131")]
    [InlineData(5, "|", "5 or 0")]
    [InlineData(7, "&&8", "7 0 8")]
    public void GuideStepCanHaveAlternativeConditions(int first, string more, string ways)
    {
        Steps(Step(1, ConditionType.QuestReport, first, more: more));
        Assert.Equal(ways, string.Join(" or ", Tables.guideLineData.elements[0].conditionIdList.Select(ids => string.Join(' ', ids))));
    }

    [Fact]
    public void GuideStepIsReadCompletely()
    {
        Steps(Step(1, ConditionType.None, 0), Step(2, ConditionType.QuestAccept, 9, TargetType.Position, 40, group: 3, fields: "3||4|x", skip: 8));
        var step = Assert.Single(Tables.guideLineData.FindByGroupId(3));
        Assert.Same(step, Tables.guideLineData.FindTargetQuest(9));
        Assert.Equal([3, 4, 0], step.showFieldsNo);
        Assert.Equal((TargetType.Position, 40, new Vector3(1, 2, 3), new Color(1, 128 / 255f, 0), 8, "Step 2"),
            (step.targetInfo.type, step.targetInfo.id, step.targetInfo.position, step.lineColor, step.skipTriggerId, step.missionDescText));
    }
}
