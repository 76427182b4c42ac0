/*
 * Checks the costume contest in three places: the calendar that decides whether a contest is
 * running or past, the profile window opened from a contest entry, and the ranking page with its
 * filters. The calendar test works on table data alone. The other two let the fake server answer
 * the requests of a real window and read what its views show after Settle.
 */
using Morvik;

public sealed class ContestTests : HudTest
{
    static readonly DateTime Noon = new(2027, 3, 1, 12, 0, 0);

    /// <summary>
    /// Start index of each ranking request, in the order received.
    /// </summary>
    readonly List<int> _asked = [];

    static AvatarNiceRankingTimeTableData Calendar => GlobalResources.instance.avatarNiceRankingTimeTableData;

    [Theory]
    [InlineData(-1, 1, 0)]
    [InlineData(0, 0, 0)] // Neither runs nor is over.
    [InlineData(1, 0, 1)]
    public void CostumeContestEndsExactlyAtItsEndTime(int seconds, int running, int past)
    {
        Calendar.Fill(new AvatarNiceRankingTimeTableElement { rankingID = 1 });
        Calendar.Find(1)!.startDate = Noon.AddDays(-7);
        Calendar.Find(1)!.endDate = Noon;
        var now = Noon.AddSeconds(seconds);
        // Running excludes the end time and past begins only after it, so at exactly noon
        // FindFromTime finds nothing, which counts as 0, and the past list is empty.
        Assert.Equal((running, past), (Calendar.FindFromTime(now)?.rankingID ?? 0, Calendar.FindPastFromTime(now).Count));
        Assert.Equal(running == 1, Calendar.CheckActiveContest(1, now));
    }

    [Fact]
    public void ContestEntryOfDeletedCharacterCanStillBeViewed()
    {
        // The profile answer holds a character number but no name, as for a deleted character. The
        // name on the card must therefore come from the entry status, and no error dialog may
        // appear.
        server.Answer<GetCharacterProfileRequest>(request => new GetCharacterProfileRespons { info = new() { character_no = request.character_no } })
            .Answer<AvatarNiceGetEntryStatusRequest>(request => new AvatarNiceGetEntryStatusResponse { data = new() { isEntry = true, characterNo = request.characterNo, characterName = "Suli" } })
            .Answer<AvatarNiceIsVoteCheckRequest>(_ => new AvatarNiceIsVoteCheckResponse());
        var window = GELM.ProfileWindowController.CreateForAvatarContest(7, 3, 1);
        Settle();
        Assert.Equal("Suli", Scenes.FindComponent<AvatarCardContentView>()!.playerNameText.Value);
        Assert.Single(window.categoryInfoList);
        Assert.Null(Scenes.FindComponent<OkDialog>());
    }

    // Creates a ranking of 205 players. Every second one is female, and the last five are named Ａnna.
    [Theory]
    [InlineData("", FilterUtil.Gender.FilterType.All, "Tam 1")]
    [InlineData("", FilterUtil.Gender.FilterType.Female, "Tam 2")]
    [InlineData("anna", FilterUtil.Gender.FilterType.All, "Ａnna 201")]
    [InlineData("nobody", FilterUtil.Gender.FilterType.All, "")]
    public void WholeContestRankingIsLoadedAndCanBeFiltered(string keyword, FilterUtil.Gender.FilterType gender, string first)
    {
        server.Answer<AvatarNiceRankingV2RequestPacket>(request =>
        {
            _asked.Add(request.startIndex);
            return new AvatarNiceRankingV2Response
            {
                dataS = [.. Enumerable.Range(request.startIndex + 1, Math.Min(request.dataCount, 205 - request.startIndex)).Select(rank => new AvatarNiceRanking
                {
                    entryNo = rank, characterNo = rank, rankingRank = rank, genderTypeNo = (rank + 1) % 2, characterName = rank > 200 ? $"Ａnna {rank}" : $"Tam {rank}",
                })],
            };
        });
        var page = AvatarRankingContentViewController.Create(AvatarRankingContentViewController.RankingType.ThisWeek, null);
        page.Object.SetParent(CanvasManager.instance.GetLayer(CanvasManager.Layer.Dialog), keepWorld: false);
        Settle();
        // Three requests cover the 205 players, and the short third page ends the loading.
        Assert.Equal([0, 100, 200], _asked);
        // The keyword "anna" must find names that begin with a full-width capital letter, so the
        // search has to ignore both width and case.
        page.contentView.searchKeywordInput.Text = keyword;
        page.contentView.genderDropdown.Value = (int)gender;
        page.UpdateRankingList();
        Settle();
        var shown = page.Object.GetAllBelow<AvatarRankingContentCellController>(withInactive: false);
        Assert.Equal(first, shown.FirstOrDefault()?.cellView.playerNameText.Value ?? "");
        // Up to 205 entries match, but the list may create only as many cells as it needs to show
        // a part of them.
        Assert.InRange(shown.Count(), 0, 25);
    }
}
