/// <summary>A player takes part in the costume contest, votes for another player, and comes back after the contest has ended.</summary>
public sealed class ContestJourneyTests : BagJourney
{
    const int GoldenButton = 5190011;

    [Fact]
    public void PlayerWithMostVotesWinsCostumeContest()
    {
        EnterField();
        var suli = Invite("Suli");
        var mirel = Invite("Mirel");
        // Suli enters the contest and Mirel does not, so each ranking below holds two names
        // although three players vote.
        Assert.Equal(ServerApiResult.GAMEAPIRESULT_OK, suli.Ask<AvatarNiceRankingEntryResponse>(new AvatarNiceRankingEntryRequest()).result);
        Visit("Encore", hasMenu: false);
        Choose<FrameCategoryView>("Take part");
        var stage = Window<AvatarEntryContentView>();
        Until(() => stage.entryButton.Interactable, "the own look", seconds: 10);
        Click(stage.entryButton);
        Until(() => Messages.Count == 1, "an answer", seconds: 10);
        Assert.Contains("You take part", Messages[0]);
        Settle();

        Choose<FrameCategoryView>("Top 100");
        Until(() => Names == $"Suli, {Own.playerName}", "the ranking", seconds: 5);
        Settle();
        // The last cell is the player's own, because the wait above has just found Suli listed
        // first.
        Until(() => Cells.Last().cellView.avatarPreviewIcon.iconImage.Enabled, "the own picture", seconds: 5);
        Choose<AvatarRankingContentCell>("Suli");
        var card = Window<AvatarCardContentView>();
        Until(() => card.niceButton.Interactable, "the heart", seconds: 10);
        Click(card.niceButton);
        Until(() => card.niceCountLabel.Value == "1", "a like", seconds: 5);
        Settle();
        // The same heart is clicked twice: the second vote must bring a message, the second after
        // the one for taking part, and leave the count at 1.
        Click(card.niceButton);
        Until(() => Messages.Count == 2, "a refusal", seconds: 5);
        Assert.Contains("already", Messages[1]);
        Assert.Equal("1", card.niceCountLabel.Value);
        Settle();
        Leave();

        // Other players vote, too.
        foreach (var voter in (Guest[])[suli, mirel])
            voter.Ask<AvatarNiceVoteResponse>(new AvatarNiceVoteRequest(Own.playerNo));
        // The player now has two votes, from Suli and Mirel, against Suli's one, so the order
        // turns round.
        Choose<FrameCategoryView>("Ranking");
        Until(() => Names == $"{Own.playerName}, Suli", "another ranking", seconds: 5);
        Settle();
        Leave();
        Until(() => IsFree, "the street");

        // The end date is moved in the client's tables and in the server's, so that both sides see
        // the contest as over.
        foreach (var tables in (GlobalResources[])[GlobalResources.instance, Server.Tables])
            tables.avatarNiceRankingTimeTableData.FindFromTime(Server.Now.DateTime)!.endDate = Server.Now.DateTime.AddSeconds(-1);
        Until(() => Prizes == 5, "the prizes", seconds: 10);
        Visit("Encore", hasMenu: false);
        Choose<FrameCategoryView>("Past contests");
        Until(() => Names == $"{Own.playerName}, Suli", "the winner", seconds: 5);
    }

    /// <summary>
    /// Adds up item counts over all letters, whoever receives them, so a total of 5 says nothing
    /// about the number of letters.
    /// </summary>
    long Prizes => Server.Database.Find<long>("SELECT sum(json_extract(record, '$.ItemCount')) FROM letters WHERE json_extract(record, '$.ItemNo') = $1", GoldenButton);

    /// <summary>
    /// Searches the scene anew on each use, so a wait sees cells that appear later; hidden cells
    /// are left out.
    /// </summary>
    static IEnumerable<AvatarRankingContentCellController> Cells =>
        Scenes.FindComponents<AvatarRankingContentCellController>().Where(cell => cell.Object.ActiveInHierarchy);

    static string Names => string.Join(", ", Cells.Select(cell => cell.cellView.playerNameText.Value));
}
