/*
 * Checks when a ferry destination is open and what the player is told if it is not.
 * CheckClearCondition combines up to two achievement conditions, CreateClearConditionText
 * describes them, and FindObstacle names what prevents the journey. The constructor prepares one
 * completed achievement for these tests, while the other one is missing from the list and
 * therefore counts as not completed.
 */
using GELM.Transport;
using static MainTowerTransportElement;

public sealed class TransportConditionTests : FieldTest
{
    const int Done = 5, Open = 6;

    public TransportConditionTests()
    {
        // The expected sentences are English, so these texts have to be loaded first.
        BuiltContent.LoadTexts(LanguageType.English);
        GameSystem.inst.achieveData.achieveInfoList = [new(new() { achive_no = Done }) { clearInfo = new() }];
    }

    /// <summary>
    /// An id of 0 means that there is no condition, which counts as met. A comparison value that is
    /// neither AND nor OR keeps the destination closed, even without conditions.
    /// </summary>
    [Theory]
    [InlineData(0, 0, ConditionComparison.AND, true)]
    [InlineData(Done, Open, ConditionComparison.AND, false)]
    [InlineData(Done, Open, ConditionComparison.OR, true)]
    [InlineData(Open, Open, ConditionComparison.OR, false)]
    [InlineData(0, 0, (ConditionComparison)2, false)]
    public void FerryDestinationOpensWhenItsConditionsAreMet(int first, int second, ConditionComparison comparison, bool isOpen) =>
        Assert.Equal(isOpen, new MainTowerTransportElement
        {
            condition1Type = ConditionType.Achievement, unlock_condition_id1 = first, condition2Type = ConditionType.Achievement, unlock_condition_id2 = second,
            conditionComparison = comparison,
        }.CheckClearCondition());

    /// <summary>
    /// The last line of the text is compared. With a single condition it is the state of that
    /// condition, here in red, and no sentence about the number needed follows.
    /// </summary>
    [Theory]
    [InlineData(0, 0, ConditionComparison.AND, "Both are needed.")]
    [InlineData(Open, 0, ConditionComparison.AND, null)]
    [InlineData(Open, 0, ConditionComparison.OR, null)]
    [InlineData(Open, Done, ConditionComparison.AND, "Both are needed.")]
    [InlineData(Open, Done, ConditionComparison.OR, "One of them is enough.")]
    public void FerryDoesNotTellHowManyConditionsAreNeededIfThereIsOnlyOne(int first, int second, ConditionComparison comparison, string? told)
    {
        var text = Meta.CreateClearConditionText(new()
        {
            condition1Type = ConditionType.Achievement, unlock_condition_id1 = first, condition2Type = ConditionType.Achievement, unlock_condition_id2 = second,
            conditionComparison = comparison,
        });
        Assert.Equal(told ?? "<color=red>Not yet</color>", text.Split('\n')[^1]);
    }

    [Fact]
    public void EachMissingFerryConditionIsNamed()
    {
        own.playerStatus.level = 5;
        own.playerStatus.money = 10;
        own.playerStatus.Inspection = 100;
        var paid = new TransportData();
        var destination = new MainTowerTransportElement { price = 20, needInspection = 200, mapId = NetManager.inst.channelFieldNo };
        var field = new FieldElement { limitLevelMin = 10 };
        // At first all four obstacles exist: the destination is the current field, and inspection,
        // level and money are too low. FindObstacle returns one at a time, so each step removes
        // the one just reported to reveal the next.
        var told = new List<string?> { Meta.FindObstacle(paid, destination, field) };
        destination.mapId++;
        told.Add(Meta.FindObstacle(paid, destination, field));
        own.playerStatus.Inspection = 200;
        told.Add(Meta.FindObstacle(paid, destination, field));
        own.playerStatus.level = 10;
        told.Add(Meta.FindObstacle(paid, destination, field));
        // Values equal to the required ones are enough, so nothing prevents the journey now.
        own.playerStatus.money = 20;
        Assert.Null(Meta.FindObstacle(paid, destination, field));
        // Four different texts prove that each obstacle was reported and has a message of its own.
        Assert.Equal(4, told.OfType<string>().Distinct().Count());
    }
}
