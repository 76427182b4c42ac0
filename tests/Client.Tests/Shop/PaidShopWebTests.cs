public sealed class PaidShopWebTests : ServicesTest
{
    public PaidShopWebTests()
    {
        GameSystemScene.Define();
        Scenes.Load(GameSystemScene.Name, onTop: true);
        Step();
        AccountInfo.inst.unique_id = "1234567890";
        AccountInfo.SetDravonoToken("token");
    }

    [Fact]
    public void ShopWebRequestsUseTheirOwnPathsAndFields()
    {
        foreach (var path in new[] { "/product/", "/product/situation/", "/gacha/prize_list", "/gacha/detail_list_light" })
            Server.Page(path, "[]");
        List<int> counts = [];
        Run(PaidShopUtil.GetProduct((products, _) => counts.Add(products!.Count), ProductSituationCodeType.NOT_SITUATION));
        Run(PaidShopUtil.GetProduct((products, _) => counts.Add(products!.Count), ProductSituationCodeType.model_room));
        Run(PaidShopUtil.GetGachaPrizeList((prizes, _) => counts.Add(prizes!.Length), 7, 1, all: true));
        Run(PaidShopUtil.GetGachaDetailList((gachas, _) => counts.Add(gachas!.Count), "a&b", "", 2));
        Assert.Equal([0, 0, 0, 0], counts);
        var asked = Server.Requests.Select(request => request.Split("distribution_code=")[1]).Select(fields => fields[(fields + "&").IndexOf('&')..]);
        Assert.Equal(["", "&situation_code=skill", "&gacha_id=7&page=1&all_flg=1", "&gacha_category_code=a%26b&gacha_type_code=&page=2"], asked);
    }

    [Theory]
    [InlineData("""{"is_shop_maintenance": true}""", true, false)]
    [InlineData("""{"is_shop_maintenance": " True "}""", true, false)]
    [InlineData("""{"is_shop_maintenance": 1}""", false, true)]
    [InlineData("""{}""", false, true)]
    public void ShopClosesOnlyIfServerExplicitlyReportsMaintenance(string answer, bool isClosed, bool hasError)
    {
        Server.Page("/torvane/shopmaintenance/", answer);
        (bool, bool) told = default;
        Run(PaidShopUtil.GetIsACShopMaintenance((closed, error) => told = (closed, error is not null)));
        Assert.Equal((isClosed, hasError), told);
    }

    [Fact]
    public void CoinBalanceIsUnavailableIfResponseLacksCoinCount()
    {
        Server.Page("/utility/getcoin/", """{"coin": 1200, "free_coin": 200}""");
        List<(int, int, int, bool)> told = [];
        Run(PaidShopUtil.GetCoinInfo((coins, given, tickets, isHere) => told.Add((coins, given, tickets, isHere))));
        Server.Page("/utility/getcoin/", """{"free_coin": 200}""");
        Run(PaidShopUtil.GetCoinInfo((coins, given, tickets, isHere) => told.Add((coins, given, tickets, isHere))));
        Assert.Equal([(1200, 200, 0, true), (0, 0, 0, false)], told);
    }

    [Fact]
    public void PurchaseWithoutResponseCountsAsFailed()
    {
        var code = "";
        Run(PaidShopUtil.PurchaseExec((ProductPurchaseInfo purchase) => code = purchase.purchase_code, new ProductData { product_id = 3 }, 2));
        Assert.Equal(PurchaseCode.Fail, code);
        Assert.Single(Server.Requests, request => request.EndsWith("&product_id=3&purchase_number=2", StringComparison.Ordinal));
    }
}
