/*
 * Plays a hunt from the first kill to defeat: the character fights in the meadow until it has left
 * level 1, falls to a stronger monster, and returns to town alive through the home point dialog.
 */
using GELM;

public sealed class FightJourneyTests : HuntJourney
{
    const int Town = 10001, Kilnwalker = 4;

    [Fact]
    public void APlayerWinsFightsRisesALevelMeetsItsMasterAndComesHome()
    {
        EnterField();
        WalkToMeadow();

        var (money, experience) = (Own.playerStatus.money, Own.playerStatus.experience);
        Fight(Dewbell);
        Until(() => Own.playerStatus.experience > experience && Own.playerStatus.money > money, "the reward", seconds: 1);
        // One kill may not be enough for a level, so fights repeat until the client's status shows
        // the rise.
        while (Own.playerStatus.level == 1)
            Fight(Dewbell);

        Approach(Kilnwalker);
        Input.SetKey(KeyCode.V, true);
        Until(() => Own.isDead, "defeat", seconds: 60);
        Input.SetKey(KeyCode.V, false);
        Click(Dialog<HomePointReturnDialog>().returnButton);
        AnswerYes();
        Until(() => Net.channelFieldNo == Town && IsPlaying && !Own.isDead, "home");
        Assert.Empty(Messages);
        Press(KeyCode.S, 1);
        Assert.True(Own.playerStatus.hp > 0);
    }
}
