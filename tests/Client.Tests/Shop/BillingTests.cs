/*
 * Takes BillingUtil from opening the store to registering and consuming receipts. A delegate
 * replaces the store component: it notes the call in _calls and sends the text prepared in
 * _answers to the receiver as a native message. A test prepares these answers and the web pages,
 * calls Open and then runs the billing coroutines.
 */
using System.Collections;

/// <summary>
/// Purchases for real money are delivered exactly once, also after errors. The test simulates both the app store and the web service.
/// </summary>
public sealed class BillingTests : ServicesTest
{
    readonly List<string> _calls = [];
    /// <summary>
    /// An answer starts with a result code, where "0" is success, and data may follow after a
    /// semicolon. A method without an entry gets no reply at all.
    /// </summary>
    readonly Dictionary<string, string> _answers = new() { ["startSetup"] = "0", ["queryInventoryAsync"] = "0", ["consumeAsync"] = "0", ["queryInventorySkuAsync"] = "0;[]" };

    public BillingTests()
    {
        GameSystemScene.Define();
        Scenes.Load(GameSystemScene.Name, onTop: true);
        Step();
        AccountInfo.SetDravonoId("1234567890");
        AccountInfo.SetDravonoToken("token");
        AndroidBillingUtilProttype.component = (method, receiver, arguments) =>
        {
            // Two arguments are enough to recognize a call, for example "consumeAsync inapp
            // t-a_stone100".
            _calls.Add($"{method} {string.Join(' ', arguments.Take(2))}".TrimEnd());
            if (_answers.TryGetValue(method, out var answer))
                Scenes.Find(receiver)!.Get<NativeStringMessageReciever>()!.recieveNativeMessage(answer);
        };
        Server.Page("/utility/usercourse_integration/", """[{"subscription_type": "normal500", "limit_dt": "2030-01-31 12:00:00"}]""");
    }

    /// <summary>
    /// Receipts carry the hashed account ID, which shows whether a purchase belongs to this player.
    /// </summary>
    static string Me => CommonUtilBase.GetMd5String("1234567890");

    public override void Dispose()
    {
        BillingUtil.CloseBilling();
        AndroidBillingUtilProttype.component = StoreStandIn.Call;
        base.Dispose();
    }

    [Fact]
    public void PurchaseRefusedByServerStaysPendingWhileOthersAreDelivered()
    {
        // A purchase consists of three parts joined by @: type, signature and receipt. The last
        // one here has only two parts and must be skipped without harming the others.
        _answers["queryInventoryAsync"] = "0;" + string.Join('@', Paid("a_stone100"), Paid("a_stone500"), Paid("a_normal500", "subs"), Paid("a_normal300", "subs"),
            Paid("a_stone900", buyer: "somebody else"), "inapp", "cut off");
        Server.Page("/purchase_register/googleplay_in_app_billing/", form =>
            (200, Encoding($$"""{"receipt_result_code": "{{(form.Contains("stone500") ? "20004" : "00000")}}"}""")));
        Open();
        Assert.True(BillingUtil.ExistUnpaidReceipt());
        // Starts at -1, so that a callback that never comes differs from zero failures.
        var failed = -1;
        Run(BillingUtil.RequestConsumeAllTask(count => failed = count));
        Assert.Equal(1, failed);
        Assert.True(BillingUtil.ExistUnpaidReceipt());
        // Subscriptions are never marked as consumed. Receipts that are pending or belong to another account are left untouched.
        Assert.Equal(["consumeAsync inapp t-a_stone100"], _calls.Where(call => call.StartsWith("consume")));
        // The subscription normal500 is not registered again because the web service already lists
        // it as active. The product name is cut out of the encoded receipt, where %22 is a
        // quotation mark.
        Assert.Equal(["stone100", "stone500", "normal300"], Server.Requests.Where(request => request.StartsWith("/purchase_register"))
            .Select(request => request.Split("a_")[1].Split("%22")[0]));
        // A bare plus sign in form data would be read as a space and spoil the signature, so it
        // must be sent as %2B. The surrounding quotation marks are removed.
        Assert.Contains("&signature=signed%2Bso&receipt_data=", Server.Requests.First(request => request.StartsWith("/purchase_register")));
    }

    [Fact]
    public void DelayedPurchaseIsReportedAndBlocksSecondOne()
    {
        StringTable.SetStringTable(StringTable.TableData.BillingUI8, "On their way");
        Server.Page("/purchase_register/googleplay_in_app_billing/", """{"receipt_result_code": "20004"}""");
        Open();
        _answers["launchPurchaseFlow"] = "0;" + Paid("a_stone100");
        Run(Twice());
        // Two requests were made, but only the first may reach the store.
        Assert.Single(_calls, call => call.StartsWith("launchPurchaseFlow"));
        Assert.Equal(["On their way"], Messages);
        Assert.True(BillingUtil.ExistUnpaidReceipt());

        // The player has cancelled the purchase, so there is no message.
        _answers["launchPurchaseFlow"] = "1";
        Run(BillingUtil.RequestBillingTask("a_stone100"));
        Assert.Single(Messages);

        IEnumerator Twice()
        {
            // The first request is already running when the second one is made. Waiting for it
            // last ensures that both have ended.
            var first = BillingUtil.RequestBillingStart("a_stone100");
            yield return BillingUtil.RequestBillingStart("a_stone100");
            yield return first;
        }
    }

    [Fact]
    public void UnavailableStoreOrSubscriptionDataDisablesPurchases()
    {
        // Without this entry the store never replies, and opening must still come to an end.
        _answers.Remove("startSetup");
        Assert.False(Open());
        _answers["startSetup"] = "0";
        Assert.True(Open());
        Server.Page("/utility/usercourse_integration/", "[", 500);
        Assert.False(Open());
        // Without a store component, opening succeeds, but purchases stay disabled.
        AndroidBillingUtilProttype.component = null;
        Assert.True(Open());
        Assert.False(BillingUtil.CanUseBilling() || BillingUtil.ExistUnpaidReceipt());
    }

    [Theory]
    [InlineData("""[{"subscription_type": "normal350", "limit_dt": "2030-01-31 12:00:00"}]""", 2, false, true)]
    [InlineData("""[{"subscription_type": "normal500", "limit_dt": "", "is_pending": true}, {"subscription_type": "new"}]""", 5, false, false)]
    [InlineData("""[{"subscription_type": "normal500", "limit_dt": "", "is_pending": true}, {"subscription_type": "normal700", "limit_dt": ""}]""", 8, true, true)]
    [InlineData("[]", 0, false, true)]
    public void AccountSubscriptionsAreUpdatedFromWebService(string answer, int courses, bool isPending, bool isRead)
    {
        // The old value 5 differs from any course in a readable answer: normal350 gives 2,
        // normal700 gives 8, and a pending course adds nothing. The unknown type "new" makes the
        // whole answer unreadable, so 5 is kept and the pending mark is not set.
        AccountInfo.inst.user_course_types = 5;
        Server.Page("/utility/usercourse_integration/", answer);
        var isChanged = false;
        Run(PayingCourseInfo.UpdateCourseInfo(changed => isChanged = changed, GameSystem.inst));
        Assert.Equal((courses, isPending, true), (AccountInfo.inst.user_course_types, AccountInfo.inst.is_course_pending, isChanged));
        // If the web service's answer cannot be read, the client asks the game server to check the subscriptions again.
        Assert.Equal(!isRead || courses != 0, AccountInfo.inst.is_charged_course);
    }

    /// <summary>
    /// Returns what InitBilling passes to its callback, or false if the callback was not called.
    /// </summary>
    bool Open()
    {
        var isOpen = false;
        Run(BillingUtil.InitBilling(opened => isOpen = opened, GameSystem.inst));
        return isOpen;
    }

    /// <summary>
    /// The plus sign and the quotation marks in the signature are there to test how it is encoded
    /// for the web service.
    /// </summary>
    static string Paid(string product, string type = "inapp", string? buyer = null) =>
        $$"""{{type}}@"signed+so"@{"productId":"{{product}}","purchaseToken":"t-{{product}}","obfuscatedAccountId":"{{buyer ?? Me}}"}""";

    static byte[] Encoding(string text) => System.Text.Encoding.UTF8.GetBytes(text);
}
