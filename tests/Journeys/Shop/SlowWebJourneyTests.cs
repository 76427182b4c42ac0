/*
 * Runs the paid shop against web answers that come late or damaged, and checks that the player is
 * charged once and is not left stuck. Slow installs a delay rule on the server's web calls, and
 * _answers remembers when each request falls due. DelayedRequests reports from the same table how
 * many are still waiting. The tests share Enter, Open and Buy, and compare the coins left with the
 * 900 given at the start.
 */
using PaidShop;

/// <summary>The paid shop works while the web service is slow.</summary>
public sealed class SlowWebJourneyTests : FieldJourney
{
    const int RamOnSale = 3707, Price = 280;

    /// <summary>
    /// Keyed by identity, so that two requests with equal contents each get their own due time.
    /// </summary>
    readonly Dictionary<WebRequest, double> _answers = new(ReferenceEqualityComparer.Instance);

    protected override int DelayedRequests => _answers.Values.Count(time => Clock.Now < time);

    static PaidShopManager? Shop => Scenes.FindComponent<PaidShopManager>();

    Account Account => Server.Accounts.Of(OnServer!.Character);

    [Fact]
    public void SlowWebServiceOpensShopAndSellsProductOnlyOnce()
    {
        Enter();
        Slow(seconds: 8);
        Open();
        Until(() => PaidShopManager.window is { currentPage: not null, isPageChanging: false }, "the shop", seconds: 70);
        Slow(seconds: 40);
        // The answer to the purchase takes 40 seconds, so the eight key presses, less than a
        // second in all, fall while it is pending.
        Buy();
        // An impatient player presses Enter again and again.
        for (var i = 0; i < 8; i++)
            Press(KeyCode.Return, 0.1);
        Until(() => Messages.Contains("Thank you! It is waiting in your parcels."), "thanks", seconds: 50);
        // One sale leaves 900 - 280 = 620; a second one would leave 340.
        Assert.Equal(900 - Price, Account.GivenCoins);
    }

    // The player must be told that the purchase was made, or might buy the same product again.
    [Fact]
    public void PurchaseWithTruncatedResponseIsReportedAsSuccessful()
    {
        Enter();
        Func<WebRequest, WebAnswer> sell = null!;
        // Replace hands back the handler that was there before, and the new one calls it. The
        // variable is declared first because the lambda captures it, and it is filled before any
        // purchase is made.
        sell = Server.WebCalls.Replace("product/purchase", request =>
        {
            // The sale really takes place before its answer is cut in half, so the coins are gone
            // although the client cannot read the whole reply.
            var answer = sell(request);
            return answer with { Body = answer.Body[..(answer.Body.Length / 2)] };
        });
        Open();
        Until(() => PaidShopManager.window is { currentPage: not null, isPageChanging: false }, "the shop", seconds: 10);
        Buy();
        Until(() => Messages.Contains("Thank you! It is waiting in your parcels."), "thanks", seconds: 10);
        Assert.Equal(900 - Price, Account.GivenCoins);
    }

    [Fact]
    public void ShopOpeningIsCancelledIfWebServiceRespondsTooLate()
    {
        Enter();
        Slow(seconds: 40);
        Open();
        // The shop has to give up within 20 seconds, well before the first answer is due at 40.
        Until(() => Messages.Count > 0, "a word about it", seconds: 20);
        Until(() => Shop is null && IsFree, "the street", seconds: 5);
    }

    /// <summary>
    /// EnterField must come first, because Account is found through the character on the server.
    /// </summary>
    void Enter()
    {
        EnterField();
        GrowTo(10);
        Server.Get<Purse>().Give(Account, 900);
    }

    void Buy()
    {
        Pass(1);
        Click(PaidShopManager.window!.GetProductIcon(RamOnSale)!);
        // The details are loaded from the web too, so "Buy" is pressed only once the window is
        // active and no longer busy.
        Until(() => PaidShopManager.detailWindow is { isBusy: false } detail && detail.Object.Active, "the details", seconds: 20);
        Choose<Button>("Buy");
        AnswerYes();
    }

    /// <summary>
    /// The rule is asked again and again for a waiting request. TryAdd keeps the time set at the
    /// first asking: a request first seen at 100 with 8 seconds is held until 108. A later call of
    /// Slow does not move requests already in the table.
    /// </summary>
    void Slow(double seconds)
    {
        Server.WebCalls.Delays = request =>
        {
            _answers.TryAdd(request, Clock.Now + seconds);
            return Clock.Now < _answers[request];
        };
    }

    static void Open() => MainMenuExec.CreateUIManager(MainMenuExec.UIManagerKind.WEB_SHOP);
}
