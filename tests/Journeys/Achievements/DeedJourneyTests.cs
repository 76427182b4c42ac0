using GELM;
using GELM.Achievement;
using GELM.Quest;
using META = GELM.Achievement.META;

public sealed class DeedJourneyTests : FieldJourney
{
    const int Wave = 33, FavoursOfLowLoom = 36, ShortCut = 6028001;

    static GELM.Achievement.AchieveData Deeds => GameSystem.inst.achieveData;

    [Fact]
    public void AchievementCanBeCompletedInstantlyWithItem()
    {
        EnterField();
        OnServer!.Bag.Add(Server.Tables.itemData.Find(ShortCut)!, 1);
        META.CreateMainWindow(Wave, null);
        Choose<Button>("Finish it at once");
        Choose<Button>("Yes");
        // Waits until the first dialog has faded out, because the second one takes no clicks before.
        Pass(1);
        Choose<Button>("Yes");
        Until(() => Deeds.CheckAchieveClear(Wave), "a deed that is done");
        Assert.DoesNotContain(Server.Items.In((int)InventoryType.BAG, OnServer.Character), pile => pile.No == ShortCut);
        Choose<Button>("Take the reward");
        Choose<Button>("Yes");
        Until(() => Deeds.FindAchieveInfo(Wave)!.isComplete, "a reward");
    }

    [Fact]
    public void QuestRequiredByAchievementCanBeAcceptedFromAnyMap()
    {
        const int rise = 10101, bells = 1;
        EnterField();
        Travel.Send(OnServer!, Places.At(Server, rise, 0));
        Until(() => Net.channelFieldNo == rise && IsPlaying, "Dewbell Rise");
        META.CreateMainWindow(FavoursOfLowLoom, null);
        Choose<Button>("Show me");
        var page = Window<QuestContentView>();
        Assert.Equal("Bells before breakfast", page.detailView.Object.FindDeep("titleText")!.Get<Text>()!.Value);
        Assert.Single(page.groupListView.Object.GetAllBelow<QuestCellView>());
        Assert.Single(page.itemListView.Object.GetAllBelow<QuestCellView>());
        Choose<Button>("Take it on");
        AnswerYes();
        Until(() => OnServer!.Character.Quests.ContainsKey(bells) && !page.Exists(), "the quest, and the way back to the deeds", seconds: 5);
        Assert.NotNull(Scenes.FindComponent<AchievementContentView>());
    }

    [Fact]
    public void CollectAllTakesFreeAchievementRewardsBeforePaidOnes()
    {
        const int lantern = 2831, hundredHours = 2860;
        EnterField();
        OnServer!.Character.Achievements = [lantern, hundredHours, Server.Tables.constData.paidAchieveRewardKeyAchieveNo];
        OnServer.Character.Unclaimed = [lantern, hundredHours];
        META.CreateMainWindow(lantern, null);
        Choose<Button>("Take every deed's reward");
        Choose<Button>("Yes");
        Until(() => Deeds.FindAchieveInfo(hundredHours)!.isComplete, "two short cuts");
        Pass(1);
        Choose<Button>("Yes");
        Until(() => Deeds.FindAchieveInfo(lantern)!.isComplete, "the lantern");
        Assert.DoesNotContain(Server.Items.In((int)InventoryType.BAG, OnServer.Character), pile => pile.No == ShortCut);
    }

    [Fact]
    public void GuildMemberCanCollectRewardOfGuildAchievement()
    {
        const int thousand = 2843;
        EnterField();
        Found(OnServer!);
        Until(() => Own.guildName == "Looms", "a guild", seconds: 10);
        MainMenuExec.CreateUIManager(MainMenuExec.UIManagerKind.GUILD);
        Window<GuildWholeContentView>();
        Choose<FrameCategoryView>("Deeds");
        Window<AchievementContentView>();
        Choose<QuestCellView>("A thousand less");
        LocalServer.Deeds.Note(OnServer!, AchieveType.OverallSubjugate, count: 1000);
        Until(() => Deeds.CheckAchieveClear(thousand), "news of the deed");
        var money = OnServer!.Character.Money;
        Choose<Button>("Take every deed's reward");
        Choose<Button>("Yes");
        Until(() => OnServer.Character.GuildRewards.Contains(thousand), "a reward");
        Assert.True(OnServer.Character.Money > money);
    }

    [Fact]
    public void FavouriteAchievementAndQuestCategoriesAreKeptAfterLogin()
    {
        EnterField();
        META.CreateMainWindow(Wave, null);
        var row = Window<AchievementContentView>().achieveCategoryListViewController.Object.GetAllBelow<QuestCellView>()
            .Find(cell => cell.titleText.Value == "Manners")!;
        Click(row.favoriteButton!);
        Until(() => Deeds.favoriteCategoryCount == 1, "a mark", seconds: 5);
        Leave();
        OpenQuests();
        Click(Window<QuestContentView>().Object.GetAllBelow<QuestCellView>().Find(cell => cell is { titleText.Value: "Low Loom", favoriteButton: not null })!.favoriteButton!);
        Until(() => GameSystem.inst.questData.favoriteCategoryCount == 1, "a mark on quests", seconds: 5);
        Leave();
        LogOut();
        EnterField();
        META.CreateMainWindow(0, null);
        Window<AchievementContentView>();
        Choose<QuestCellView>("Favourites (1/10)");
        Until(() => Scenes.FindComponents<QuestCellView>().Exists(cell => cell.titleText.Value.EndsWith("Manners")), "the marked category", seconds: 5);
        Leave();
        OpenQuests();
        Click(Window<QuestContentView>().Object.GetAllBelow<QuestCellView>().Find(cell => cell.titleText.Value.StartsWith("Favourites"))!.cellButton);
        Until(() => Scenes.FindComponents<QuestCellView>().Exists(cell => cell.titleText.Value.EndsWith("Low Loom")), "the marked quests", seconds: 5);
    }

    [Theory]
    [InlineData("Offered", false)]
    [InlineData("In progress", true)]
    public void ChosenQuestTabLeadsIntoPageUnlessItIsEmpty(string name, bool isEmpty)
    {
        EnterField();
        OpenQuests();
        var tabs = Window<QuestContentView>().groupListViewController.Object.GetAllBelow<QuestCellView>();
        Click(tabs.Find(tab => tab.titleText.Value == "Done")!.cellButton);
        var chosen = tabs.Find(tab => tab.titleText.Value == name)!.cellButton;
        Click(chosen);
        Pass(1);
        Assert.Equal(isEmpty, EventSystem.Current!.Selected == chosen.Object);
        Assert.DoesNotContain(tabs, tab => tab.cellButton != chosen && tab.cellButton.Object == EventSystem.Current.Selected);
    }

    static void OpenQuests() => GELM.Quest.META.CreateMainWindow(GlobalResources.instance.npcData.Find(1)!, null);
}
