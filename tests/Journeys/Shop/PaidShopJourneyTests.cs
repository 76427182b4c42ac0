/*
 * Plays through the paid shop as a player would: Open brings up the shop, Look opens a product,
 * and buttons found by their text buy it or draw prizes. SkipFilm has to follow a draw before the
 * cards can be used. Results are checked on both sides, with the coins read from the server's
 * account and the parcels asked for through the client. Other tests look at what surrounds a
 * purchase, such as music, files, notices, the gamepad and failing web calls.
 */
using GELM.Achievement;
using PaidShop;

/// <summary>Players can buy costumes, prize draws and subscriptions in the paid shop.</summary>
public sealed class PaidShopJourneyTests : FieldJourney
{
    /// <summary>
    /// Ram is the number of the item that arrives in a parcel. The other two are product numbers,
    /// by which the shop finds its icons.
    /// </summary>
    const int Ram = 6037113, RamOnSale = 3707, Trunk = 3702;

    Account Account => Server.Accounts.Of(OnServer!.Character);

    static PaidShopManager? Shop => Scenes.FindComponent<PaidShopManager>();

    [Fact]
    public void CostumesAndPrizeDrawsCanBeBoughtInPaidShop()
    {
        EnterField();
        GrowTo(10);
        Server.Get<Purse>().Give(Account, 900, tickets: 1);
        Open();
        Choose<PaidShopCategoryCell>("Shop");
        Look(RamOnSale);
        Choose<Button>("Buy");
        AnswerYes();
        // The costume costs 280 of the 900 coins.
        Until(() => Account.GivenCoins == 620, "the purchase", seconds: 5);
        Until(() => Messages.Contains("Thank you! It is waiting in your parcels."), "thanks", seconds: 5);
        Assert.Equal([Ram], Parcels());

        // The gamepad's shoulder buttons switch to the next product. The back key returns to the page, and then closes the shop.
        Until(() => !Shop!.isBusy, "a free moment", seconds: 5);
        Press(KeyCode.Escape, 0.1);
        Until(() => PaidShopManager.window!.interactable, "the page", seconds: 5);
        Choose<PaidShopCategoryCell>("Costume draws");
        Look(Trunk);
        Choose<PaidShopGachaButton>("Draw 10 x");
        AnswerYes();
        SkipFilm();
        Until(() => Cards().Length == 10, "the prizes", seconds: 10);
        // Ten draws took 270 of the 620 coins, and their prizes join the costume's parcel. What is
        // left pays for ten more.
        Assert.Equal((350, 11), (Account.GivenCoins, Parcels().Length));
        Assert.Contains(Scenes.FindComponent<GachaDirectionGrid>()!.Object.GetAllBelow<Text>(), text => text.Value == "The dressing-up trunk");
        Pass(2);
        Click(Cards()[0]);
        var prize = Window<GachaResultWindow>();
        // Must close the single prize and not the cards behind it, since the next button is on
        // their page.
        Press(KeyCode.Escape, 0.1);
        Until(() => !prize.Object.Active, "the cards", seconds: 5);
        Choose<Button>("Once more");
        AnswerYes();
        // The parcels are there before the film has been skipped: 1 costume and twice 10 prizes.
        Until(() => Parcels().Length == 21, "ten more", seconds: 10);
        SkipFilm();
        Until(() => Cards().Length == 10, "the new prizes", seconds: 10);
        Choose<Button>("Done");
        Until(() => Scenes.FindComponent<GachaDirectionGrid>() is null, "the shop", seconds: 5);
        Pass(1);

        Press(KeyCode.Escape, 0.1);
        Until(() => PaidShopManager.window!.interactable, "the page", seconds: 5);
        Press(KeyCode.Escape, 0.1);
        Until(() => Shop is null && IsFree, "the street", seconds: 10);
    }

    [Fact]
    public void FilesFromOtherWorldsAreKeptApart()
    {
        static string[] Files() => Directory.GetFiles(UserFolders.Data, "*", SearchOption.AllDirectories);
        var before = Files();
        // Set before the field is entered, so that files written on the way in are covered as
        // well.
        UserFolders.IsVisit = true;
        EnterField();
        GrowTo(10);
        Server.Get<Purse>().Give(Account, 300);
        Open();
        Choose<PaidShopCategoryCell>("Costume draws");
        Look(Trunk);
        Choose<PaidShopGachaButton>("Draw 10 x");
        AnswerYes();
        SkipFilm();
        Choose<Button>("Done");
        LogOut();
        // Files that existed before are left out, and those written during the logout are
        // included. What is new must lie below the folder for downloads.
        Assert.All(Files().Except(before), file => Assert.StartsWith(UserFolders.Downloads(""), file));
    }

    /// <summary>
    /// Three ways out of the film: seen to its end, broken off by a lost connection, or broken off
    /// by a logout. The map's music must come back after each.
    /// </summary>
    [Theory]
    [InlineData("done")]
    [InlineData("lost line")]
    [InlineData("logout")]
    public void MapMusicIsSilentDuringPrizeDrawAndReturnsAfterwards(string ending)
    {
        static string? Music() => SceneManager.soundManager.bgmAudioSource.Clip?.Name;
        EnterField();
        GrowTo(10);
        Server.Get<Purse>().Give(Account, 300);
        Pass(1);
        var before = Music();
        // If there were no music to begin with, the comparison at the end would also pass in
        // silence.
        Assert.NotNull(before);
        Open();
        Choose<PaidShopCategoryCell>("Costume draws");
        Look(Trunk);
        Choose<PaidShopGachaButton>("Draw 10 x");
        AnswerYes();
        Until(() => Scenes.FindComponent<DirectionSkipPanel>() is not null, "the film", seconds: 10);
        // Gives the map's music time to stop after the film has begun.
        Pass(2);
        Assert.Null(Music());
        if (ending == "logout")
        {
            LogOut();
            EnterField();
        }
        else if (ending == "lost line")
            LoseLine();
        else
        {
            SkipFilm();
            Choose<Button>("Done");
        }
        Pass(2);
        Assert.Equal(before, Music());
    }

    [Fact]
    public void AchievementRewardPaysForOnePrizeDraw()
    {
        GoWithAWish();
        Choose<PaidShopGachaButton>("Draw 1 x");
        AnswerYes();
        SkipFilm();
        Until(() => Cards().Length == 1, "what came of it", seconds: 10);
        Assert.Equal((0, 1), (Account.Resources[3501], Parcels().Length));
        Choose<Button>("Done");
        Until(() => Shop is { isBusy: false } && Scenes.FindComponent<GachaDirectionGrid>() is null, "the shop", seconds: 5);
        // The one wish is spent, so a second draw must be refused and must not add a parcel.
        Choose<PaidShopGachaButton>("Draw 1 x");
        Until(() => Messages.Exists(text => text.StartsWith("Not enough of this: Birthday wish")), "the end of wishes", seconds: 5);
        Assert.Single(Parcels());
    }

    [Fact]
    public void PlayerCanContinueAfterClickingNotificationInPaidShop()
    {
        GoWithAWish();
        Invite("Suli").Send(new PartyInviteAskRequest(Own.playerNo, ""));
        Until(() => Scenes.FindComponent<ApplyMessage>() is not null, "a notice", seconds: 20);
        Pass(1);
        Click(Scenes.FindComponent<ApplyMessage>()!.Object.GetAllBelow<Button>()[0]);
        Window<GELM.ApplyCheckContentView>();
        // The notice closes the shop altogether instead of covering it, so one press of the back
        // key is enough to return to the street.
        Assert.Null(Shop);
        Press(KeyCode.Escape, 0.1);
        Until(() => IsFree, "the street", seconds: 5);
        var place = Own.Transform.Position;
        Press(KeyCode.W, 1);
        // Walking shows that the controls work again, which a closed window alone would not prove.
        Assert.NotEqual(place, Own.Transform.Position);
    }

    [Fact]
    public void BuyingKnownGestureShowsWarning()
    {
        const int twirl = 3752;
        EnterField();
        GrowTo(10);
        Server.Get<Purse>().Give(Account, 100);
        Assert.True(Server.Get<Gestures>().Learn(OnServer!.Character, Server.Tables.itemData.Find(6037302)!));
        Open();
        Look(twirl);
        Choose<Button>("Buy");
        Assert.Contains(StringTable.GestureIsKnown, Dialog<YesNoDialog>().messageText.Value);
        // Every text contains the empty one, so the check above would prove nothing if the warning
        // had no words.
        Assert.NotEmpty(StringTable.GestureIsKnown);
    }

    [Fact]
    public void GamepadCanBuyProductInPaidShop()
    {
        EnterField();
        GrowTo(10);
        Server.Get<Purse>().Give(Account, 900);
        Input.AttachPad(0);
        Open();
        // From here on the purchase is made with the pad alone: one move on the cross, then the
        // same button for the product, the purchase and the question.
        Tap(PadAxis.CrossX, 1);
        Tap(PadButton.South);
        Until(() => PaidShopManager.detailWindow is { isBusy: false } detail && detail.Object.Active, "the details", seconds: 5);
        Pass(0.5);
        Tap(PadButton.South);
        Dialog<YesNoDialog>();
        Tap(PadButton.South);
        // The product is whichever one the cross reaches, so the test asks for some coins spent
        // and some parcel, not for a fixed price.
        Until(() => Account.GivenCoins < 900 && Parcels().Length > 0, "the purchase", seconds: 5);
    }

    [Fact]
    public void PaidShopErrorBlocksNeitherLoginNorPlayer()
    {
        EnterField();
        GrowTo(10);
        // Logging out first makes the new login run into the failing calls too. They answer with a
        // page of text in place of the data.
        LogOut();
        foreach (var path in new[] { "version", "gacha", "gacha/detail_list_light", "product", "utility/getcoin" })
            Server.WebCalls.Replace(path, _ => WebAnswer.Text("<html>Busy</html>"));
        LogIn();
        Until(() => IsPlaying, "the field", seconds: 30);
        MainMenuExec.CreateUIManager(MainMenuExec.UIManagerKind.WEB_SHOP);
        // The shop has to say something about the failure and then close by itself; no key is
        // pressed here.
        Until(() => Messages.Count > 0, "a word about it", seconds: 60);
        Until(() => Shop is null && IsFree, "the street", seconds: 5);
    }

    /// <summary>
    /// Logs in with a character that has received the reward for level 15, which pays for a prize draw, and opens that draw.
    /// </summary>
    void GoWithAWish()
    {
        EnterField();
        GrowTo(15);
        Deeds.Look(OnServer!);
        // The reward must be waiting on the server before the window for it is opened.
        Until(() => OnServer!.Character.Unclaimed.Contains(3511), "fifteen candles", seconds: 5);
        META.CreateMainWindow(3511, null);
        Choose<Button>("Take the reward");
        Choose<Button>("Yes");
        Until(() => Account.Resources.GetValueOrDefault(3501) == 1, "a wish", seconds: 5);
        Choose<Button>("To the shop");
        Until(() => PaidShopManager.detailWindow is { isBusy: false } detail && detail.Object.Active, "the draw", seconds: 10);
    }

    void SkipFilm()
    {
        // The film has two parts, and each needs its own press. The short pause lets the panel
        // settle before the key goes down.
        for (var part = 0; part < 2; part++)
        {
            Until(() => Scenes.FindComponent<DirectionSkipPanel>() is not null, "something to skip", seconds: 10);
            Pass(0.3);
            Press(KeyCode.Escape, 0.1);
        }
    }

    static GachaDirectionCard[] Cards() => [.. Scenes.FindComponents<GachaDirectionCard>()];

    void Open()
    {
        MainMenuExec.CreateUIManager(MainMenuExec.UIManagerKind.WEB_SHOP);
        // The icon that announces a sale opens the same shop.
        ShopNews.openShop(PaidShopCategory.Pickup, null);
        // The window can exist before its first page does, so the wait asks for the page.
        Until(() => PaidShopManager.window is { currentPage: not null }, "the shop", seconds: 10);
        Pass(0.5);
    }

    // Opens a product on the topmost page. Waits for that page, because the page below may offer the same product.
    void Look(int product)
    {
        Until(() => PaidShopManager.window is { isPageChanging: false } window && window.GetProductIcon(product) is not null, "the page", seconds: 5);
        Click(PaidShopManager.window!.GetProductIcon(product)!);
        // A window that merely exists is not enough: it must have finished loading and be visible.
        Until(() => PaidShopManager.detailWindow is { isBusy: false } detail && detail.Object.Active, "the details", seconds: 5);
    }

    /// <summary>
    /// Asks for the shop's letters through the client and waits for the answer, so the game runs on
    /// during the call, also when it stands in the condition of another wait. Gives one item number
    /// for each parcel.
    /// </summary>
    int[] Parcels()
    {
        MailInfo[]? parcels = null;
        CommonApi.MailLoadListStart(letters => parcels = letters, MailGroup.Shop);
        Until(() => parcels is not null, "the parcels", seconds: 5);
        return Array.ConvertAll(parcels!, parcel => parcel.appended_item_no);
    }
}
