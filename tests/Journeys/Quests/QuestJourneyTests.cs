using GELM.Quest;

public sealed class QuestJourneyTests : HuntJourney
{
    const int Town = 10001, Bells = 1, TravellersParcel = 101010201;

    static GELM.Quest.QuestData Quests => GameSystem.inst.questData;

    int Parcels => Server.Items.In((int)InventoryType.BAG, OnServer!.Character).Where(pile => pile.No == TravellersParcel).Sum(pile => pile.Count);

    [Fact]
    public void PlayerCompletesFirstQuestAndReceivesReward()
    {
        EnterField();
        VisitOdile();
        Choose<Button>("Take it on");
        Choose<Button>("Yes");
        Until(() => Quests.trackingQuestId == Bells, "a quest to follow");
        Leave();
        Assert.Equal("Dewbell 0/3", Followed);

        WalkToMeadow();
        for (var i = 0; i < 3; i++)
            Fight(Dewbell);
        Until(() => Followed == "All done. Tell Odile!", "the end of the quest", seconds: 2);
        var money = Own.playerStatus.money;
        var parcels = Parcels;

        GoThroughPortal(Town);
        // The character first walks to the NPC Old Fennel, because the fountain blocks the direct route to Odile.
        Approach("Old Fennel");
        VisitOdile();
        Choose<Button>("Report");
        Choose<Button>("Yes");
        Choose<Button>("Close");
        Until(() => Quests.CheckQuestClear(Bells), "a quest that is done");
        Choose<QuestCellView>("Dew for the big pot");
        Leave();
        Assert.Equal((money + 30, parcels + 1), (Own.playerStatus.money, Parcels));

        LogOut();
        EnterField();
        Assert.True(Quests.CheckQuestClear(Bells));
    }

    static string Followed => System.Text.RegularExpressions.Regex.Replace(Scenes.FindComponent<ProgressPanel>()!.questPage.messageText.Value, "<.*?>", "");

    void VisitOdile()
    {
        Tap(Approach("Odile"));
        ReadOn(() => Scenes.FindComponent<QuestDetailView>() is { Object.ActiveInHierarchy: true });
    }
}
