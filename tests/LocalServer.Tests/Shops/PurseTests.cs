/*
 * Tests how an account holds and spends coins and tickets, and how goods that were bought reach a
 * character through the shop mailbox. Coins exist in two kinds, given and bought, which are
 * counted separately. Tests credit the account or deliver goods directly on the server, then act
 * through client requests, and some call Crash before checking, so that the result has to outlast
 * the connection. Coins, tickets and parcels belong to the account and not to a character.
 */
using AvatarGarage;
using System.Text.Json;
using static CoinExpenseType;
using static ServerApiResult;

namespace LocalServer;

public sealed class PurseTests : TownTest
{
    const int Coat = 5120011, Boards = 100011, Pouch = 6036001;

    /// <summary>
    /// Purse and Account are fetched at each use and not kept in fields, so a test does not
    /// continue with objects that it got before Crash.
    /// </summary>
    Purse Purse => Server.Get<Purse>();
    Account Account => Server.Accounts.Of(Player.Character);

    [Theory]
    [InlineData(Both, 50, true, 0, 80, 3)]
    [InlineData(Both, 131, false, 30, 100, 3)]
    [InlineData(FreeOnly, 50, false, 30, 100, 3)]
    [InlineData(PaidOnly, 100, true, 30, 0, 3)]
    [InlineData(PaidOnly, 120, false, 30, 100, 3)]
    [InlineData(TicketOnly, 3, true, 30, 100, 0)]
    [InlineData(TicketOnly, 4, false, 30, 100, 3)]
    [InlineData(Both, -5, false, 30, 100, 3)]
    public void FreeCoinsAreSpentFirstAndRefusedPurchaseCostsNothing(CoinExpenseType type, int price, bool isPaid, int given, int bought, int tickets)
    {
        // Each row starts with 30 given coins, 100 bought coins and 3 tickets. A price of 50 takes
        // the 30 given coins and 20 bought ones, leaving 0 and 80. FreeOnly refuses the same
        // price, because it may not touch bought coins. A price of -5 must be refused, or paying
        // would add coins.
        Purse.Give(Account, coins: 30, tickets: 3);
        Purse.Credit(Account, 100);
        Assert.Equal(isPaid, Purse.Pay(Account, price, type));
        Crash();
        Assert.Equal((given + bought, bought, given, tickets), Balance());
    }

    [Fact]
    public void FailedPurchaseRefundsCoins()
    {
        Purse.Give(Account, 30);
        // Pay succeeds and returns true, so the action returns false and the transaction is
        // undone. The account object must show the 30 coins again, too.
        Server.Database.TryTransact(() => !Purse.Pay(Account, 30, Both));
        Assert.Equal(30, Account.GivenCoins);
    }

    [Fact]
    public void ACouponBecomesCoins()
    {
        var uid = Give(Pouch, 2);
        Assert.Equal(InventoryUseResponsePacket.Result.OK, Peer.Ask<InventoryUseResponsePacket>(new InventoryUseRequestPacket(uid, false, 0)).inResult);
        // One of the two pouches is used up and turns into 10 coins.
        Assert.Equal((1, 10), (Count(Pouch), Account.GivenCoins));
    }

    [Fact]
    public void PurchasedItemIsCollectedOnceByAnyCharacterOfAccount()
    {
        Deliver((Tea, 5), (Blade, 2), (Boards, 1));
        // The first character leaves the map before the second one enters with the same peer.
        Peer.Ask<MobfieldOutResponse>(new MobfieldOutRequest());
        Peer.Enter(Peer.Create("Sister"));
        var sister = Server.World.Players.First(player => player.Character.Name == "Sister");
        running.EmptyBag(sister);
        var box = Box();
        // Five teas share one letter, but two blades come as two letters of one.
        Assert.Equal([(Boards, 1), (Tea, 5), (Blade, 1), (Blade, 1)], Contents(box));
        Assert.Equal(GAMEAPIRESULT_OK, TakeOut(box.First(letter => letter.appended_item_no == Tea), 3));
        Assert.Equal(GAMEAPIRESULT_OK, TakeOut(box.First(letter => letter.appended_item_no == Boards)));
        Assert.Equal(GAMEAPIRESULT_OK, TakeOut(box.First(letter => letter.appended_item_no == Blade)));
        // The array box is not reloaded, so First finds the same blade letter as before, which has
        // already been emptied.
        Assert.NotEqual(GAMEAPIRESULT_OK, TakeOut(box.First(letter => letter.appended_item_no == Blade)));
        // Furniture goes directly to the storeroom, because houses cannot be furnished from the bag.
        Assert.Single(Server.Items.In((int)InventoryType.MYROOM_FURNITURE, sister.Character), item => item.No == Boards);

        Crash();
        // Three of the five teas were taken, so the letter stays with 2, and the second blade is
        // still waiting.
        Assert.Equal([(Tea, 2), (Blade, 1)], Contents(Box()));
        using var stranger = Peer.SignedIn(running);
        stranger.Enter(stranger.Create("Stranger"));
        Assert.Empty(stranger.Ask<MailLoadResponse>(new MailLoadRequest(MailGroup.Shop)).infoS!);
        // Knowing the number of a letter must not be enough to collect it from another account.
        Assert.NotEqual(GAMEAPIRESULT_OK, stranger.Ask<MailGainItemResponse>(new MailGainItemRequest { group = MailGroup.Shop, id = Box()[0].mail_no }).result);
    }

    [Fact]
    public void PurchasedCostumesMoveToWardrobeWhileSpaceRemains()
    {
        Deliver((Coat, 2), (Tea, 1));
        // Starts at 1, so the wardrobe is filled up to one free place, which only one of the two
        // coats can take.
        for (var n = 1; n < Closet.Capacity; n++)
            Server.Items.Add(new() { Owner = Player.Character.No, Place = (int)InventoryType.AVATAR_GARAGE, No = Coat });
        var reply = Move();
        Assert.Equal((GAMEAPIRESULT_OK, 1, 1), (reply.result, reply.successCount, reply.failedCount));
        Assert.Equal(GAMEAPIRESULT_INVENTRY_STACK_OVERFLOW, Move().result);
        // One coat and the tea remain. The tea is not a costume, and the move does not count it as
        // failed.
        Assert.Equal(2, Box().Length);
    }

    [Fact]
    public void TimeLimitOfPurchasedItemStartsWhenUnpacked()
    {
        var crown = Server.Tables.itemData.values.First(item => item.gettingExpirationMinits > 0);
        Deliver((crown.itemNo, 1));
        // Waits twice as long as the item lasts. If the time ran from delivery, the item would
        // have expired before it is unpacked.
        running.Now = running.Now.AddMinutes(crown.gettingExpirationMinits * 2);
        // An item with a time limit cannot go directly to the wardrobe, because the player would not notice its time running out there.
        Assert.Equal(0, Move().successCount);
        Assert.Equal(GAMEAPIRESULT_OK, TakeOut(Box()[0]));
        Assert.Equal(running.Now.AddMinutes(crown.gettingExpirationMinits), Hire.EndOf(In(InventoryType.BAG).Single(item => item.No == crown.itemNo), Server));
    }

    [Fact]
    public void AchievementPaysCoinsTicketsAndDrawsOnce()
    {
        const int deedNo = 752, draw = 7;
        var deed = Server.Tables.achievementData.Find(deedNo)!;
        // Changes the row in the loaded tables, so the expected 5 coins, 1 ticket and 2 draws do
        // not depend on the game data.
        deed.reward_shop_coin = 5;
        deed.reward_gacha_ticket = 1;
        deed.etcRewardType = AchievementElement.EtcRewardType.TimeLimitResource;
        deed.etcRewardId = draw;
        deed.etcRewardCount = 2;
        Player.Character.Unclaimed.Add(deedNo);
        Assert.Equal(GAMEAPIRESULT_OK, Peer.Ask<AchieveGainResponsePacket>(new AchieveGainRequest(deedNo)).result);
        Assert.NotEqual(GAMEAPIRESULT_OK, Peer.Ask<AchieveGainResponsePacket>(new AchieveGainRequest(deedNo)).result);
        Assert.Equal((5, 1, 2), (Account.GivenCoins, Account.Tickets, Account.Resources[draw]));
    }

    void Deliver(params (int no, int count)[] things) =>
        Server.Get<Letters>().Deliver(Account, things.Select(thing => (Server.Tables.itemData.Find(thing.no)!, thing.count)));

    AvatarGarageMoveFromShopResponsePacket Move() => Peer.Ask<AvatarGarageMoveFromShopResponsePacket>(new AvatarGarageMoveFromShopRequestPacket());

    static IEnumerable<(int, int)> Contents(MailInfo[] box) =>
        box.OrderBy(letter => letter.appended_item_no).Select(letter => (letter.appended_item_no, letter.appended_item_count));

    MailInfo[] Box() => Peer.Ask<MailLoadResponse>(new MailLoadRequest(MailGroup.Shop)).infoS!;

    ServerApiResult TakeOut(MailInfo letter, int amount = 0) =>
        Peer.Ask<MailGainItemResponse>(new MailGainItemRequest { group = MailGroup.Shop, id = letter.mail_no, amount = (ushort)amount }).result;

    (int, int, int, int) Balance()
    {
        var (_, text) = running.Ask("utility/getcoin/", ("dravono_id", Peer.Account.id), ("dravono_token", Peer.Account.token));
        var json = JsonDocument.Parse(text).RootElement;
        // The first number is the sum of given and bought coins, followed by bought coins, given
        // coins and tickets.
        return (Of("coin"), Of("paid_coin"), Of("free_coin"), Of("gacha_point"));

        int Of(string name) => json.GetProperty(name).GetInt32();
    }
}
