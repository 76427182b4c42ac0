/// <summary>A tutorial shows the player where to find a free prize draw.</summary>
public sealed class DrawLessonJourneyTests : BagJourney
{
    [Fact]
    public void TutorialGuidesPlayerToFreePrizeDrawAndBack()
    {
        EnterField();
        GrowTo(10);
        // The lesson is over when the account has a draw on record; 3701 is the same draw that
        // Parcels looks up.
        Learn(TutorialActionElement.ActionType.ShopGacha, ["3701"], () => Parcels() > 0);
        FollowTheHand();
        Until(() => IsFree, "the street", seconds: 5);
        Assert.Equal(1, Parcels());
    }

    [Fact]
    public void PrizeDrawTutorialIsSkippedIfFreeDrawWasUsed()
    {
        EnterField();
        GrowTo(10);
        // Marks the draw as used on the server's current day, before the lesson begins.
        Server.Accounts.Of(OnServer!.Character).Draws[3701] = new() { Times = 1, TimesToday = 1, Day = Server.EventTime.Today };
        Learn(TutorialActionElement.ActionType.ShopGacha, ["3701"]);
        Assert.Null(Scenes.FindComponent<PaidShop.PaidShopManager>());
        Assert.True(IsFree);
    }

    /// <summary>
    /// Counts how often draw 3701 was made; an account without an entry for it gives 0.
    /// </summary>
    long Parcels() => Server.Accounts.Of(OnServer!.Character).Draws.GetValueOrDefault(3701)?.Times ?? 0;
}
