/*
 * Tests the league search window against a simulated server, and the reading of league messages
 * from raw bytes. The constructor registers answers for the search status, for entering and for
 * cancelling, and the status answer returns the current _state. Tests open the window, let time
 * pass with Play, and push server commands to end or protect the search. The last test needs no
 * window and decodes hex text directly.
 */
using static LeagueUtilBase;
using static PacketBytes;
using static ServerApiResult;

public sealed class LeagueTests : PlayerTest
{
    /// <summary>
    /// Read anew for each status request, so a test can make a running search fail by assigning it.
    /// </summary>
    ServerApiResult _state = GAMEAPIRESULT_OK;

    public LeagueTests()
    {
        server.Answer<LeagueMatchingInfoRequest>(_ => new LeagueMatchingInfoResponse { result = _state, waitDuration_sec = 90 });
        server.Answer<LeagueEntryRequest>(_ => new LeagueEntryResponse { result = GAMEAPIRESULT_OK, waitDuration_sec = 60 });
        server.Answer<LeagueEntryCancelRequest>(_ => new LeagueEntryCancelResponse { result = GAMEAPIRESULT_OK });
    }

    // When the server has found an opponent, it removes the search. It announces this beforehand, so that the client does not take the
    // missing search for an error and close the window.
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void LeagueSearchClosesOnErrorUnlessOpponentWasFound(bool isFruitful)
    {
        var dialog = LeagueMatchDialog.Create(EntryRule.RankMatch, 120);
        // A second call returns the open window, even with another rule and duration, so two
        // searches cannot run side by side.
        Assert.Same(dialog, LeagueMatchDialog.Create(EntryRule.RankPracticeMatch, 5));
        Play(4);
        // The server's 90 seconds have replaced the 120 given at creation, which would show about
        // 01:56 after four seconds.
        Assert.Equal("01:29", Part<Text>(dialog, "waitTimeTimerText").Value);
        if (isFruitful)
            Push(new CommandPacket("IgnoreLeagueMatchError"));
        // The command has to come before this change, since the next status request already
        // receives the error.
        _state = GAMEAPIRESULT_LEAGUE_ENTRY_INFO_NOT_FOUND;
        Play(4);
        Assert.Equal(isFruitful, dialog.Exists());
    }

    [Fact]
    public void ExpiredLeagueSearchCanBeRepeatedOrClosed()
    {
        var dialog = LeagueMatchDialog.Create(EntryRule.RankMatch, 120);
        Play(0.5);
        Push(new CommandPacket("LeagueEntryCancelTimeup"));
        Play(0.5);
        Click(Part<Button>(dialog, "reentryButton"));
        Play(0.5);
        // Entering again hides the button until the search expires once more.
        Assert.False(Part<Button>(dialog, "reentryButton").Object.Active);
        Push(new CommandPacket("LeagueEntryCancelTimeup"));
        Play(0.5);
        Tap(KeyCode.Escape);
        Play(0.5);
        Assert.False(dialog.Exists());
        // An expired search no longer exists on the server, so closing the window must not send a
        // cancellation.
        Assert.Empty(Heard<LeagueEntryCancelRequest>());
    }

    // Tapping a notification closes all windows, including the window that shows the search for opponents. The search must then be
    // cancelled.
    [Fact]
    public void ClosingAllWindowsCancelsLeagueSearch()
    {
        var dialog = LeagueMatchDialog.Create(EntryRule.RankMatch, 120);
        Play(0.5);
        UIManager.inst.AllUIDelete();
        Play(0.5);
        Assert.False(dialog.Exists());
        Assert.Single(Heard<LeagueEntryCancelRequest>());
    }

    [Fact]
    public void LeagueRankingMessagesOfAllVersionsAreRead()
    {
        // The fields are 0x410 = 1040 points, character 7, job 5 in one byte, level 0x14 = 20, a
        // four-byte name and league rank 3. The ranking place is absent and stays 0.
        const string Row = "0001 00000410 00000007 05 0014 04 53756C69 00000003";
        var row = Read<LeaguePvRankingResponse>(Row).infoS!.Single();
        Assert.Equal((1040, 7, 5, 20, "Suli", 3, 0), (row.pvp_point, row.character_no, row.job_no, row.level, row.name, row.league_rank, row.league_RankingRank));
        // The longer row adds the ranking place and a wider job number. 0x105 = 261 does not fit
        // one byte and replaces the earlier 5.
        row = Read<LeaguePvRankingResponse>(Row + "00000002 00000105").infoS!.Single();
        Assert.Equal((2, 261), (row.league_RankingRank, row.job_no));
        Assert.Equal(0, Read<LeagueGvEntryReadyResponse>("00000010 00").entryStartMinNum);
        Assert.Equal(3, Read<LeagueGvEntryReadyResponse>("00000010 01 00000002 00000001 00000005 0000").entryStartMinNum);
    }
}
