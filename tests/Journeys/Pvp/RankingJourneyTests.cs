using GELM;

/// <summary>
/// The ranking board in town ("the long slate") shows the rankings, and players can wear the titles that they have won there.
/// </summary>
public sealed class RankingJourneyTests : FieldJourney
{
    const int Broom = 2701, Home = 30101;

    [Fact]
    public void RankingShowsBestPlayersAndWonTitleIsVisibleToOthers()
    {
        EnterField();
        var guest = Invite("Suli");
        Server.Get<Rankings>().Count(Server.Characters.Find(guest.No)!, TotalRankingElement.RankingType.AllMonsterExpeditionCount, count: 12);
        Server.Get<Rankings>().Count(OnServer!.Character, TotalRankingElement.RankingType.AllMonsterExpeditionCount, count: 7);

        var slate = RankingController.Create();
        Until(() => Rows<RankingContentView>().Count == 2, "both names");
        Assert.Equal(["Suli", "Wren"], Rows<RankingContentView>().Select(row => row.nameText.Value).Order());

        // The tab for the smaller rankings opens a separate window.
        slate.SelectCategoryById((int)RankingController.Category.TotalRanking);
        var cells = default(List<SoloRankingCategoryCell>);
        Until(() => (cells = [.. Scenes.FindComponents<SoloRankingCategoryCell>().Where(UIUtil.IsVisible)]).Count > 3, "the disciplines");
        Settle();
        Click(cells!.Find(cell => cell.Object.FindDeep("rankingNameText")!.Get<Text>()!.Value == "Monsters sent home")!.cellButton);
        Until(() => Rows<SoloRankingBoardContentView>() is [_, { nameText.Value.Length: > 0 }], "who hunted most");
        Assert.Equal(["1 Suli 12", "2 Wren 7"], Rows<SoloRankingBoardContentView>().Select(row => $"{row.rankText.Value} {row.nameText.Value} {row.pointText.Value}"));
        for (var navigation = slate.frameWindowNavigation; slate.Exists(); Settle())
            navigation.currentWindow!.Close();

        OnServer!.Character.Trophies.Add(Broom);
        var profile = ProfileWindowController.Create(Own.playerNo);
        Until(() => profile.ExistsCategory((int)ProfileWindowController.CategoryType.SoloRankingTrophy), "the page of titles");
        profile.SelectCategoryById((int)ProfileWindowController.CategoryType.SoloRankingTrophy);
        SoloRankingTrophyCell? title = null;
        Until(() => UIUtil.IsVisible(title = Scenes.FindComponent<SoloRankingTrophyCell>()), "the title");
        Settle();
        Click(title!.button);
        Until(() => Own.soloRankingTrophyId == Broom && title.checkmarkImage.Object.Active, "the title above the head");
        Assert.Contains(guest.Heard<ChrInfoResponsePacket>(), info => info.soloRankingTrophyId == Broom);

        // Players nearby also see a newly chosen title.
        Server.Characters.Find(guest.No)!.Trophies.Add(Broom);
        guest.Send(new SoloRankingChangeTrophyRequestPacket(Broom));
        Until(() => Scenes.FindComponents<Text>().Count(text => text.Object.Name == "soloRankingTrophyLabel" && text.Value.Contains("Broom", StringComparison.Ordinal)) == 2,
            "the title above the other head", seconds: 10);
    }

    [Fact]
    public void ProfileShowsRecordsOfLastWeekWhenTitlesAreDisabled()
    {
        Set("EnableSoloRankingTrophy", "false");
        EnterField();
        Server.Get<Rankings>().Count(OnServer!.Character, TotalRankingElement.RankingType.AllMonsterExpeditionCount, count: 12);
        Clock.SetLocalTime(Clock.LocalTime.AddDays(7));
        var profile = ProfileWindowController.Create(Own.playerNo);
        Until(() => profile.ExistsCategory((int)ProfileWindowController.CategoryType.Record), "the page of records");
        Assert.False(profile.ExistsCategory((int)ProfileWindowController.CategoryType.SoloRankingTrophy));
        profile.SelectCategoryById((int)ProfileWindowController.CategoryType.Record);
        Until(() => Scenes.FindComponents<Text>().Exists(text => UIUtil.IsVisible(text) && text.Value == "12 defeated"), "what was done last week", seconds: 10);
    }

    [Fact]
    public void RankingLeadsPlayerToItsCompetition()
    {
        EnterField();
        OnServer!.Character.Level = 30;
        OnServer.ShowStatus();
        // The rankings can also be opened inside the player's house.
        OnServer.Character.MyRoom = new() { Type = 1, Types = [1] };
        Visit("Hazel");
        Choose<Button>("Visit my home");
        AnswerYes();
        Until(() => Net.channelFieldNo == Home && IsPlaying, "the own home");
        var rankings = SoloRankingCategoryController.Create();
        Choose<FrameCategoryView>("Against others");
        Click(Row("Duels won in cups").detailButton);
        Until(() => UIUtil.IsVisible(Scenes.FindComponent<GELM.OfficialTournament.MainWindow>()), "the cups");
        Press(KeyCode.Escape, 0.1);
        Until(() => UIUtil.IsVisible(rankings.frameWindow), "the rankings again");
        Click(Row("Duels won in cups").functionButton);
        Choose<Button>("Yes");
        Until(() => !rankings.Exists() && Own.Exists() && OnServer?.Field.No == 10004, "Crosswind");
        var fanfare = Server.Tables.npcData.Find(2901)!;
        Assert.True(System.Numerics.Vector3.Distance(OnServer!.Position, fanfare.position) < 4);

        SoloRankingCategoryCell Row(string name)
        {
            SoloRankingCategoryCell? row = null;
            Until(() => (row = Scenes.FindComponents<SoloRankingCategoryCell>().Find(cell => UIUtil.IsVisible(cell)
                && cell.Object.FindDeep("rankingNameText")!.Get<Text>()!.Value == name)) is not null, name);
            Settle();
            return row!;
        }
    }

    static List<RankingBar> Rows<TPage>() where TPage : Component =>
        [.. Scenes.FindComponent<TPage>()?.Object.GetBelow<SmartScrollController>()!.cellViewList.Select(cell => cell.Get<RankingBar>()!) ?? []];
}
