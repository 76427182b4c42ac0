/*
 * Uses up a free draw shortly before the day changes, keeps the shop open, and waits for the same
 * button to become free again without reloading the page.
 */
using PaidShop;

/// <summary>Free prize draws are available again at 04:00, when the game's day begins.</summary>
public sealed class FreeDrawJourneyTests : FieldJourney
{
    /// <summary>
    /// Three minutes before the new day: enough to reach the shop and draw once while the old day
    /// lasts.
    /// </summary>
    protected override DateTime Beginning => new(2027, 1, 1, 3, 57, 0);

    static PaidShopManager Shop => Scenes.FindComponent<PaidShopManager>()!;

    [Fact]
    public void FreePrizeDrawBecomesAvailableAgainOnNewDay()
    {
        EnterField();
        GrowTo(10);
        MainMenuExec.CreateUIManager(MainMenuExec.UIManagerKind.WEB_SHOP);
        Until(() => PaidShopManager.window is { currentPage: not null, isPageChanging: false } && !Shop.isBusy, "the shop", seconds: 10);
        Pass(1);
        Click(Scenes.FindComponents<PaidShopIconBase>().First(icon => icon.gachaDetailInfo is { free_remaining: > 0 }).button);
        Until(() => PaidShopManager.detailWindow is { isBusy: false } detail && detail.Object.Active, "the details", seconds: 10);
        Pass(1);
        var draw = Scenes.FindComponents<PaidShopGachaButton>().First(button => button.Object.ActiveInHierarchy);
        Click(draw);
        Until(() => !draw.button.Interactable, "the end of today's draw", seconds: 20);
        // At most 180 seconds are left until 04:00, so the limit of 300 leaves room for the client
        // to notice.
        Until(() => draw.button.Interactable, "the next day", seconds: 300);
        Assert.Equal(SpinType.Free, draw.spinType);
        Assert.NotEqual(StringTable.FreeAgainTomorrow, draw.Object.FindDeep("spinText")!.Get<Text>()!.Value);
    }
}
