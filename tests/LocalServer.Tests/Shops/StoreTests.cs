using System.Text.Json;
using static PaymentCodeGooglePlay;
using static ServerApiResult;

namespace LocalServer;

public sealed class StoreTests : TownTest
{
    const string Pack = "morvik_stone500";

    string Buyer => CommonUtilBase.GetMd5String(Peer.Account.id);
    Account Account => Server.Accounts.Of(Player.Character);

    [Fact]
    public void PaidPurchaseIsCreditedOnceDespiteRepeatedReceipt()
    {
        var (receipt, signature) = Buy(Pack);
        Crash();
        Assert.Equal(0, Account.BoughtCoins);
        // If a paid purchase has not been delivered yet, buying again returns the same receipt and costs nothing.
        Assert.Equal(receipt, Buy(Pack).receipt);
        var waiting = Assert.Single(Purchases());
        Assert.Equal((receipt, signature), waiting);

        Assert.Equal(SUCCESS, Register(receipt, signature));
        Assert.Equal(ALREADY_REGISTED_ERROR, Register(receipt, signature));
        Crash();
        Assert.Equal(ALREADY_REGISTED_ERROR, Register(receipt, signature));
        Ask("store/consume", ("token", JsonDocument.Parse(receipt).RootElement.GetProperty("purchaseToken").GetString()!));
        Assert.Empty(Purchases());
        Assert.Equal(UNKNOWN_RECEIPT, Register(receipt, signature));
        Assert.Equal(500, Account.BoughtCoins);
    }

    [Fact]
    public void CreditedPurchasesThatAreNeverClosedDoNotPileUp()
    {
        for (var i = 0; i < 25; i++)
        {
            var (receipt, signature) = Buy(Pack);
            Assert.Equal(SUCCESS, Register(receipt, signature));
        }
        Assert.Equal((21, 25 * 500), (Purchases().Length, Account.BoughtCoins));
    }

    [Fact]
    public void OnlyGenuineReceiptsOfOwnAccountAreAccepted()
    {
        var (receipt, signature) = Buy(Pack);
        Assert.Equal(UNKNOWN_RECEIPT, Register(receipt.Replace("stone500", "stone3000"), signature));
        Assert.Equal(UNKNOWN_RECEIPT, Register(receipt, signature[1..] + signature[0]));
        Assert.Equal(UNKNOWN_RECEIPT, Register("", ""));
        using var thief = Peer.SignedIn(running);
        Assert.Equal(NON_MEMBER_ERROR, Register(receipt, signature, thief));
        Assert.False(IsPermitConsumeCode(NON_MEMBER_ERROR));
        Assert.Equal(0, Account.BoughtCoins);
        Assert.Equal(SUCCESS, Register(receipt, signature));
    }

    [Fact]
    public void SubscriptionEnlargesBagAndItsEndLosesNoItems()
    {
        var places = Places();
        var (receipt, signature) = Buy("morvik_normal300");
        Assert.Equal(SUCCESS, Register(receipt, signature));
        Assert.Equal(404, Ask("store/offer", ("product", "morvik_normal300")).status);
        Assert.Equal(places + 30, Places());
        Assert.Equal("normal300 2027-01-31 23:59:59", HeldCourses());
        while (In(InventoryType.BAG).Count < places + 5)
            Player.Bag.Add(Server.Tables.itemData.Find(Rune)!, 1);

        running.Now = new(2027, 2, 1, 0, 0, 0, TimeSpan.Zero);
        Assert.Equal((places, ""), (Places(), HeldCourses()));
        Assert.Empty(Purchases());
        Assert.Equal(places + 5, In(InventoryType.BAG).Count);
        Assert.False(Player.Bag.Add(Server.Tables.itemData.Find(Rune)!, 1));
        Player.Bag.Take(In(InventoryType.BAG)[0], 1);
        Assert.Equal(places + 4, In(InventoryType.BAG).Count);
    }

    [Fact]
    public void AllSubscriptionsTogetherGiveExtraBenefits()
    {
        Player.Character.Money = 1000;
        foreach (var course in new[] { "normal300", "normal500", "normal700" })
        {
            Assert.False(Peer.Ask<EquipListResponsePacket>(new EquipListRequestPacket()).is_available_avatar_accessory[0]);
            Server.Get<Courses>().Begin(Account, course);
        }
        Assert.True(Peer.Ask<EquipListResponsePacket>(new EquipListRequestPacket()).is_available_avatar_accessory[0]);
        Assert.Equal(GAMEAPIRESULT_OK, Peer.Ask<BankDepositResponse>(new BankDepositRequest(1000)).result);
        Assert.Equal(1000, Player.Character.Savings);
    }

    [Fact]
    public void PlayerGetsNewWeightLimitWhenSubscriptionEnds()
    {
        Server.Get<Courses>().Begin(Account, "normal500");
        var with = Peer.Ask<ChrStatResponsePacket>(new ChrStatRequestPacket()).inMaxWeight;
        running.Run();
        running.Now = running.Now.AddDays(32);
        Peer.TakeAll();
        running.Run();
        Assert.Equal(with - 400, Peer.Wait<ChrStatResponsePacket>().inMaxWeight);
    }

    int Places() => Peer.Ask<InventoryListResponsePacket>(new InventoryListRequestPacket()).inBagFrameCount;

    string HeldCourses() => string.Join(", ", JsonDocument.Parse(Ask("utility/usercourse_integration").text).RootElement.EnumerateArray()
        .Select(course => $"{course.GetProperty("subscription_type").GetString()} {course.GetProperty("limit_dt").GetString()}"));
    (string receipt, string signature) Buy(string product) =>
        Read(JsonDocument.Parse(Ask("store/buy", ("product", product), ("buyer", Buyer)).text).RootElement);

    (string receipt, string signature)[] Purchases() => [.. JsonDocument.Parse(Ask("store/purchases").text).RootElement.EnumerateArray().Select(Read)];

    static (string, string) Read(JsonElement purchase) => (purchase.GetProperty("receipt").GetString()!, purchase.GetProperty("signature").GetString()!);

    string Register(string receipt, string signature, Peer? by = null) => JsonDocument.Parse(Ask(by ?? Peer, "purchase_register/googleplay_in_app_billing/",
        ("receipt_data", receipt), ("signature", signature)).text).RootElement.GetProperty("receipt_result_code").GetString()!;

    (int status, string text) Ask(string path, params (string, string)[] form) => Ask(Peer, path, form);

    // Gets a new token for each request, because tokens are valid for only half a day.
    (int status, string text) Ask(Peer peer, string path, params (string, string)[] form) =>
        running.Ask(path, [("dravono_id", peer.Account.id), ("dravono_token", running.SignIn(peer.Account.secret).token), .. form]);
}
