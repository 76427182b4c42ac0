using PaidShop;
using ImageType = PaidShopImageInfo.ImageType;

/// <summary>The shop for real money shows and sells products. The test simulates the web service.</summary>
public sealed class PaidShopTests : ServicesTest
{
    const int Feather = 1, Pocket = 2;

    public PaidShopTests()
    {
        GameSystemScene.Define();
        Scenes.Load(GameSystemScene.Name, onTop: true);
        Step();
        AccountInfo.inst.unique_id = "1234567890";
        AccountInfo.SetDravonoToken("token");
        GlobalResources.instance.itemData.Fill(new ItemElement { itemNo = Feather, jpName = "Feather", maxStack = 20 }, new ItemElement { itemNo = Pocket, jpName = "Pocket", maxStack = 20 });
    }

    static ItemElement Item(int no) => GlobalResources.instance.itemData.Find(no)!;

    [Fact]
    public void ShopPictureIsDownloadedOnceAndHasOneFileInItsFolder()
    {
        // Paths may contain folders, and those of a visited world may lead out of the cache.
        Dictionary<string, int> widths = new() { ["a.webp"] = 16, ["spring/a.webp"] = 32, ["spring_a.webp"] = 48, ["../../../settings.webp"] = 64 };
        foreach (var (path, width) in widths)
        {
            var address = new Uri($"http://localhost/game_resourses_pub/web_res/new_acshop_en/IconImg/{path}");
            Server.Page(address.AbsolutePath, _ => (200, Picture.Write(new Texture(width, 16))));
        }
        // The second time, as after a restart, the pictures are loaded from the disk.
        for (var start = 0; start < 2; start++)
        {
            var pictures = new SceneObject("pictures").Add<PaidShopImageManager>();
            List<(string, int)> loaded = [];
            foreach (var path in (string[])["", "gone.webp", "a.webp", .. widths.Keys])
                pictures.RequestImage(picture => loaded.Add((path, picture?.Width ?? 0)), ImageType.Icon, path);
            Run(Wait(() => loaded.Count == 7 && !pictures.isLoading));
            var expected = widths.Select(picture => (picture.Key, SceneManager.inst.graphicConfig.GetImageSize(picture.Value)));
            Assert.Equal([("", 0), ("gone.webp", 0), .. expected], loaded.Distinct().OrderBy(picture => picture.Item2));
            pictures.Object.DestroyNow();
        }
        Assert.Equal(4, Server.Requests.Count(request => !request.Contains("gone.webp")));
        Assert.Equal(4, Directory.GetFileSystemEntries(Path.Combine(PaidShopUtil.imageCacheRootPath, "IconImg")).Length);
    }

    [Fact]
    public void ShopPagesShowTheirProductsAndSkipSoldOutOnes()
    {
        var window = PaidShopWindow.Create();
        ProductData[] products = [Sale(1, isPickup: true), Sale(2, isPickup: true), Sale(3, isPickup: true), Sale(4, end: new(2030, 1, 1))];
        GachaDetailInfo pets = new() { gacha_id = 5, category = (int)GachaCategory.Pet }, special = new() { gacha_id = 6, category = 35 };
        products[1].purchase_limit = 1;
        products[1].purchase_number = 1;
        window.SetInfo(window.Object.Add<PaidShopImageManager>(), [pets, special], [.. products], null, null);
        Assert.Equal([PaidShopCategory.Pickup, PaidShopCategory.Category35, PaidShopCategory.Beginner, PaidShopCategory.Other, PaidShopCategory.Shop],
            window.categoryArea.categoryList.ConvertAll(tab => tab.type));

        window.SwitchPage(PaidShopCategory.Pickup, immediate: true);
        Assert.Null(window.GetNextProduct());
        window.SelectProduct(1);
        Assert.Equal((3, null), (window.GetNextProduct()?.productId, window.GetPrevProduct()));
        window.SwitchPage(PaidShopCategory.Beginner, immediate: true);
        Assert.Equal((true, false), (window.SelectProduct(4), window.SelectProduct(1)));
    }

    [Fact]
    public void ShopArrowShowsEveryProductEvenIfPrizeDrawHasSameId()
    {
        var window = PaidShopWindow.Create();
        window.SetInfo(window.Object.Add<PaidShopImageManager>(), [Draw(1), Draw(2)], [Sale(1, isPickup: true), Sale(2, isPickup: true), Sale(3, isPickup: true)], null, null);
        window.SwitchPage(PaidShopCategory.Pickup, immediate: true);
        var first = window.currentPage!.Find(icon => icon.Object.Active)!;
        first.onClick.Raise(first);
        var passed = 1;
        for (; window.GetNextProduct() is { } next && passed < 10; passed++)
            next.onClick.Raise(next);
        Assert.Equal(5, passed);
    }

    [Fact]
    public void PurchaseIsNotOfferedIfRemainingPurchaseLimitIsTooLow()
    {
        Server.Page("/torvane/shopmaintenance/", """{"is_shop_maintenance": false}""");
        Server.Page("/utility/getcoin/", """{"coin": 100, "free_coin": 40}""");
        Server.Page("/product/situation/", """[{"product_id": 11, "game_id": 1, "price": 5, "stack": 1, "purchase_limit": 3, "purchase_number": 2}]""");
        StringTable.FewerInShop = "{1} of {2}";
        WebItemDirectBuyControl.ResultParam? result = null;
        var isAsked = false;
        Services.instance.StartTask(WebItemDirectBuyControl.CreateByGameItem(answer => result = answer, ProductSituationCodeType.quest_open,
            new Dictionary<ItemElement, int> { [Item(Feather)] = 2 }, MakeRoom));
        Run(Wait(() => result is not null));
        Assert.Equal((WebItemDirectBuyControl.Result.Error, false), (result!.Value.result, isAsked));
        Assert.StartsWith("2 of 1", Assert.Single(Messages));

        System.Collections.IEnumerator MakeRoom(Action<bool> dst)
        {
            isAsked = true;
            dst(true);
            yield break;
        }
    }

    [Fact]
    public void RepeatedPurchaseAfterErrorPaysOnlyForRemainingItems()
    {
        Server.Page("/torvane/shopmaintenance/", """{"is_shop_maintenance": false}""");
        Server.Page("/utility/getcoin/", """{"coin": 100, "free_coin": 40}""");
        Server.Page("/product/situation/", """[{"product_id": 11, "game_id": 1, "price": 5, "stack": 10}, {"product_id": 12, "game_id": 2, "price": 40, "stack": 1}]""");
        var isOnSale = false;
        Server.Page("/product/purchase/", form => (200, System.Text.Encoding.UTF8.GetBytes(
            $$"""{"product_obtain_code": "{{(isOnSale || form.Contains("product_id=11") ? "10000" : "20001")}}"}""")));
        WebItemDirectBuyControl.ResultParam? result = null;
        Services.instance.StartTask(WebItemDirectBuyControl.CreateByGameItem(answer => result = answer, ProductSituationCodeType.inventory_expand,
            new Dictionary<ItemElement, int> { [Item(Feather)] = 25, [Item(Pocket)] = 1 }));
        Run(Wait(() => Scenes.FindComponent<GELM.WebItemDirectBuyWindow>() is not null));
        var window = Scenes.FindComponent<GELM.WebItemDirectBuyWindow>()!;
        window.onClickOk.Raise();
        Run(Wait(() => Messages.Count == 1));
        Assert.Null(result);
        isOnSale = true;
        Run(Wait(() => Scenes.FindComponent<OkDialog>() is null));
        window.onClickOk.Raise();
        Run(Wait(() => result is not null));
        Assert.Equal(WebItemDirectBuyControl.Result.Bought, result!.Value.result);
        Assert.Equal(["11&purchase_number=3", "12&purchase_number=1", "12&purchase_number=1"],
            Server.Requests.Where(request => request.StartsWith("/product/purchase/")).Select(request => request.Split("product_id=")[1]));
    }

    [Fact]
    public void PurchaseWithLostResponseSucceedsIfCoinsWereTaken()
    {
        Server.Page("/torvane/shopmaintenance/", """{"is_shop_maintenance": false}""");
        var coins = 100;
        Server.Page("/utility/getcoin/", _ => (200, System.Text.Encoding.UTF8.GetBytes($$"""{"coin": {{coins}}, "free_coin": 0}""")));
        Server.Page("/product/situation/", """[{"product_id": 11, "game_id": 1, "price": 5, "stack": 1}]""");
        Server.Page("/product/purchase/", _ =>
        {
            coins = 95;
            return null;
        });
        WebItemDirectBuyControl.ResultParam? result = null;
        Services.instance.StartTask(WebItemDirectBuyControl.CreateByGameItem(answer => result = answer, ProductSituationCodeType.inventory_expand, Item(Feather), 1));
        Run(Wait(() => Scenes.FindComponent<GELM.WebItemDirectBuyWindow>() is not null));
        Scenes.FindComponent<GELM.WebItemDirectBuyWindow>()!.onClickOk.Raise();
        Run(Wait(() => result is not null));
        Assert.Equal((WebItemDirectBuyControl.Result.Bought, 0), (result!.Value.result, Messages.Count));
    }

    [Fact]
    public void FreePrizeDrawIsMarkedUntilUsed()
    {
        var window = PaidShopWindow.Create();
        GachaDetailInfo draw = new() { gacha_id = 5, category = (int)GachaCategory.Free, free_remaining = 1 };
        draw.revolving_limit = draw.sales_period_revolving_limit = draw.daily_revolving_limit = int.MaxValue;
        window.SetInfo(window.Object.Add<PaidShopImageManager>(), [draw], [], null, null);
        window.SwitchPage(PaidShopCategory.Pickup, immediate: true);
        var badge = Scenes.FindComponent<PaidShopPickupIconCell>()!.Object.FindDeep("freeBadge")!;
        Assert.True(badge.Active);
        draw.free_remaining = 0;
        window.UpdatePrice();
        Assert.False(badge.Active);
    }

    static GachaDetailInfo Draw(int id) => new()
    {
        gacha_id = id, pickup_flg = true, revolving_limit = int.MaxValue, sales_period_revolving_limit = int.MaxValue, daily_revolving_limit = int.MaxValue,
    };

    static System.Collections.IEnumerator Wait(Func<bool> isSo)
    {
        yield return new Until(isSo);
    }

    static ProductData Sale(int id, bool isPickup = false, DateTime? end = null) => new() { product_id = id, sortIndex = id, price = 10, pickup_flg = isPickup, purchase_end_date = end };
}
