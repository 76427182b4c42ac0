using System.Text.Json;

public sealed class ShopRecordTests : FieldTest
{
    [Fact]
    public void PrizeDrawLimitsAndDatesAreReadFromResponse()
    {
        StringTable.languageType = LanguageType.Japanese;
        var gacha = new GachaDetailInfo();
        gacha.SetData(Json("""
            {"gacha_id": 7.9, "name": "Hats(br)and more", "daily_revolving_limit": 3, "user_daily_revolving": 3, "user_revolving": 500000, "switch_prices": true,
             "purchase_end_date": "2024-05-31", "sale_limit_date": "2024-05-30 18:05:00",
             "gacha_set": [{"stack": 1}, {"stack": 10, "is_ticket_available": true, "coin_expense_type_id": 3}, {"stack": 5}],
             "gacha_prize": [{"game_id": "1010027", "rare": 2}, {"game_id": "tea"}]}
            """), 4);
        Assert.Equal((7, "Hats\nand more", false), (gacha.gacha_id, gacha.name, gacha.switch_prices));
        Assert.Equal((true, false, true, 10004), (gacha.isOverDailyRevoling, gacha.hasTotalRevolingLimit, gacha.isOverRevoling, gacha.sortPriority));
        Assert.Equal(new DateTime(2024, 5, 31, 23, 59, 0), gacha.purchase_end_date);
        Assert.Equal(new DateTime(2024, 5, 30, 18, 5, 0), gacha.sale_limit_date);
        Assert.Equal([10, 5, 1], gacha.gacha_set.Select(set => set.stack));
        Assert.Equal(CoinExpenseType.TicketOnly, gacha.gacha_set[0].coin_expense_type);
        Assert.Equal([1010027, 0], gacha.gacha_prize!.Select(prize => prize.game_id));
        Assert.True(gacha.isRareExist);

        // The product list and the details of a product use different date formats, so the same text is a valid date only in the list. With
        // English texts, the client converts dates from Japanese time to UTC.
        StringTable.languageType = LanguageType.English;
        var listed = new ProductData();
        var detail = new ProductDetailData();
        listed.SetData(Json("""{"sale_limit_date": "2024-05-30 18:05:00", "purchase_limit": 0, "purchase_number": 5}"""), 2);
        detail.SetData(Json("""{"sale_limit_date": "2024-05-30 18:05:00"}"""));
        Assert.Equal((new DateTime(2024, 5, 30, 9, 5, 0), null), (listed.sale_limit_date, detail.sale_limit_date));
        Assert.Equal(2, listed.sortPriority);
    }

    [Fact]
    public void PurchaseCodesDifferBetweenPrizeDrawsAndProducts()
    {
        var draw = new GachaPurchaseInfo();
        var product = new ProductPurchaseInfo();
        foreach (var (code, drawn, bought) in new[]
        {
            ("10000", GachaPurchaseInfo.PurchaseResult.PurchaseOk, ProductPurchaseInfo.PurchaseResult.PurchaseOk),
            ("20002", GachaPurchaseInfo.PurchaseResult.PointShortage, ProductPurchaseInfo.PurchaseResult.PurchaseLimitOver),
            ("20003", GachaPurchaseInfo.PurchaseResult.GachaTicketNot, ProductPurchaseInfo.PurchaseResult.PointShortage),
            ("20013", GachaPurchaseInfo.PurchaseResult.IpAddressBlocked, ProductPurchaseInfo.PurchaseResult.Non),
            (" 20001", GachaPurchaseInfo.PurchaseResult.Non, ProductPurchaseInfo.PurchaseResult.Non),
        })
        {
            draw.SetData(Json($$"""{"purchase_code": "{{code}}"}"""));
            product.SetData(Json($$"""{"product_obtain_code": "{{code}}"}"""));
            Assert.Equal((drawn, bought), (draw.GetPurchaseResult(), product.GetPurchaseResult()));
        }
        product.SetData(Json("""{"product_obtain_code": 20001}"""));
        Assert.Equal(ProductPurchaseInfo.PurchaseResult.SaleNot, product.GetPurchaseResult());
    }

    [Fact]
    public void EachItemOfPrizeDrawIsListedSeparately()
    {
        var draw = new GachaPurchaseInfo();
        draw.SetData(new GameGachaDoResponse
        {
            result = ServerApiResult.GAMEAPIRESULT_OK,
            gain_item_infoS = [new() { item_no = 5, amount = 3, rare = 1 }, new() { item_no = 6, amount = 0 }],
            gain_pet_infoS = [new() { pet_no = 1, pet_symbol_item_no = 9, amount = 1 }],
        });
        Assert.Equal([5, 5, 5, 9], draw.gacha_prize.Select(prize => prize.game_id));
    }

    [Fact]
    public void FreePrizeDrawsReportWhenUsedUpAndAvailableAgain()
    {
        var free = new FreeGachaRemainData(2);
        var told = new List<bool>();
        free.onSpinChanged.Add(told.Add);
        foreach (var left in new[] { 1, 0, 0, 3 })
            free.remainCount = left;
        Assert.Equal([false, true], told);
    }

    static JsonElement Json(string text) => JsonDocument.Parse(text).RootElement;
}
