public sealed class TalkJourneyTests : FieldJourney
{
    const int Skyarcher = 3;

    [Fact]
    public void APlayerTalksToPeopleAndTakesAJobThatLasts()
    {
        EnterField();
        Approach("Sorrel");
        Press(KeyCode.Z, 0.05);
        ReadOn();

        var before = Own.playerStatus.maxHp;
        OnServer!.Character.Level = 5;
        OnServer.ShowStatus();
        Until(() => Own.playerStatus.level == 5, "level 5");
        Tap(Approach("Liselot"));
        Choose<JobCell>("Skyarcher");
        Choose<Button>("Take this job");
        Until(() => OnServer.Character.Job == Skyarcher && IsFree, "the new job");
        Assert.Equal((Skyarcher, "Skyarcher"), (Own.jobNo, Own.jobElement!.name));
        Assert.True(Own.playerStatus.maxHp > before);
        Assert.Contains(Messages, message => message.StartsWith("You are a Skyarcher now!", StringComparison.Ordinal));

        // People with nothing to offer yet say so, and let the player go.
        var clerk = Approach("Sorrel");
        clerk.NpcElement.npcType = NPCType.SiegePreparation;
        Tap(clerk);
        ReadOn();

        LogOut();
        EnterField();
        Assert.Equal(Skyarcher, Own.jobNo);
    }
}
