/*
 * Checks that pages which are already open follow the change of the day. Each test marks something
 * as used today on the server, opens its page, waits for 04:00 and then goes on in that same page.
 * IsNewDay is asserted to be false just before the wait, because a page opened after the change
 * would prove nothing.
 */
using PaidShop;

/// <summary>Daily limits are reset at 04:00, when the game's day begins, also for players who are online at that time.</summary>
public sealed class NewDayJourneyTests : FieldJourney
{
    const int FreeDraw = 3701, SmallDrum = 30600;

    /// <summary>
    /// Leaves four minutes, or 240 seconds, for opening a page before the day changes, which is why
    /// the waits for the morning allow 300.
    /// </summary>
    protected override DateTime Beginning => new(2027, 1, 2, 3, 56, 0);

    /// <summary>
    /// Holds from 04:00 to 04:59, which is enough for tests that begin at 03:56.
    /// </summary>
    bool IsNewDay => Server.EventTime.Now.Hour == 4;

    [Fact]
    public void FreePrizeDrawInOpenShopIsAvailableAgainOnNewDay()
    {
        EnterField();
        GrowTo(10);
        Server.Accounts.Of(OnServer!.Character).Draws[FreeDraw] = new() { Times = 1, TimesToday = 1, Day = Server.EventTime.Today };
        ShopNews.openShop(PaidShopCategory.Pickup, null);
        Until(() => PaidShopManager.window is { currentPage: not null, isPageChanging: false }, "the shop", seconds: 10);
        Assert.False(IsNewDay);
        Until(() => IsNewDay, "the morning", seconds: 300);
        Pass(4);
        Click(PaidShopManager.window!.GetProductIcon(FreeDraw)!);
        Until(() => PaidShopManager.detailWindow is { isBusy: false } detail && detail.Object.Active, "the draw", seconds: 5);
        Assert.True(((Button)PaidShopManager.detailWindow!.firstControl!).Interactable);
    }

    [Fact]
    public void ScoreEventStaminaIsRestoredOnNewDay()
    {
        EnterField();
        GrowTo(10);
        (OnServer!.Character.ScoreRoomDay, OnServer.Character.ScoreRoomsOfDay) = (Server.EventTime.Today, 5);
        Visit("Tombola", hasMenu: false);
        Choose<FrameCategoryView>("Rooms");
        var page = Window<TotalPointRankingCreateContentView>();
        Assert.False(IsNewDay);
        Until(() => IsNewDay, "the morning", seconds: 300);
        Pass(1);
        Click(page.okButton);
        Choose<Button>("Close");
        Until(() => Net.channelFieldNo == SmallDrum, "the Small Drum");
    }
}
