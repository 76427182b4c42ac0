/*
 * Checks when NPCs are shown, depending on player level, quest progress and distance. The level
 * rules are tested directly on the display control. The other tests add NPCs to the map and let
 * about a second pass after each change before they look at the result.
 */
using static NPCConditionType;

public sealed class NpcDisplayTests : NpcTest
{
    /// <summary>
    /// Both limits are inclusive, and a limit of 0 is open: 0 to 20 admits level 1, and 0 to 0
    /// admits level 999.
    /// </summary>
    [Theory]
    [InlineData(10, 20, 9, false)]
    [InlineData(10, 20, 10, true)]
    [InlineData(10, 20, 20, true)]
    [InlineData(10, 20, 21, false)]
    [InlineData(0, 20, 1, true)]
    [InlineData(0, 0, 999, true)]
    public void NpcAppearsOnlyForCertainPlayerLevels(int lowest, int highest, int level, bool isThere)
    {
        var rules = new NPCController.DisplayControl(new() { showLevel = lowest, hideLevel = highest });
        rules.CheckDispLevel(level);
        Assert.Equal(isThere, rules.IsDisplayable);
    }

    [Fact]
    public void QuestsMakeNpcAppearAndDisappear()
    {
        const int Invitation = 50, Farewell = 60;
        var npc = Add(new() { name = "Wren", showCondition = QUEST_ACCEPT, showConditionId = Invitation, hideCondition = QUEST_CLEAR, hideConditionId = Farewell });
        // Both quests must be in the list before they are accepted or reported, because the
        // display conditions refer to them by number.
        GameSystem.inst.questData.questInfoList.AddRange([new() { element = new() { questId = Invitation } }, new() { element = new() { questId = Farewell } }]);
        Npcs.CheckDisp(NON);
        Play(1.1);
        Assert.False(npc.isRendering);
        GameSystem.inst.questData.OnQuestAccept(Invitation);
        Play(1.1);
        Assert.True(npc is { isRendering: true, IsForceDisp: true });
        // The show condition was met earlier, so this also proves that a met hide condition takes
        // precedence.
        GameSystem.inst.questData.OnQuestReport(Farewell);
        Play(1.1);
        Assert.False(npc.isRendering);
    }

    [Fact]
    public void DistantNpcsAreHiddenButObjectsRemainVisible()
    {
        var person = Add(new() { position = new(0, 0, 150) });
        var thing = Add(new() { position = new(0, 0, 150), objType = NPCElement.Thing });
        Assert.True(person.isRendering && thing.isRendering);
        // The own player moves away instead of the NPCs, which puts both 1050 units away. Only the
        // person is subject to the distance limit.
        own.SetMoveImmediate(new(0, 0, -900), default);
        Play(1.1);
        Assert.Equal((false, true), (person.isRendering, thing.isRendering));
    }
}
