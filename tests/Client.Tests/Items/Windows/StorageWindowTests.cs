using static ServerApiResult;
using Bag = InventoryListResponsePacket.Bag;

/// <summary>Items move between bag and storage, and gold between purse and bank.</summary>
public sealed class StorageWindowTests : HudTest
{
    const int Wool = 1;

    static GlobalResources Tables => GlobalResources.instance;

    readonly List<(long uid, int amount)> _sent = [];
    InventoryType _arrival = InventoryType.BAG;

    public StorageWindowTests()
    {
        Tables.itemData.Fill(
            new ItemElement { itemNo = Wool, jpName = "Wool", maxStack = 50, weight = 2, isDeposit = 1 });
        StringTable.SetStringTable(StringTable.TableData.MoneyCommaUI, "{0:#,0}");
        server.Answer<ChrStatRequestPacket>(_ => new ChrStatResponsePacket { inMaxWeight = 100 });
        server.Answer<EquipListRequestPacket>(_ => new EquipListResponsePacket());
        server.Answer<GarageMovetoBagRequest>(request =>
        {
            _sent.Add((request.item_uid, request.amount));
            return new GarageMovetoBagRespons { result = GAMEAPIRESULT_OK, toItemInfo = new() { inventoryType = _arrival, itemUniqueNo = 9 } };
        });
    }

    public override void Dispose()
    {
        Tables.itemData.Clear();
        base.Dispose();
    }

    // Each row holds the number of items in the bag and in the storage, whether 20 of them are moved to the storage or to the bag, and by
    // how much the number in the bag changes.
    [Theory]
    // Nine items fill up the stack in the storage, and the others begin a new one.
    [InlineData(20, 990, true, -20)]
    [InlineData(20, 999, true, -20)]
    [InlineData(40, 20, false, 10)]
    [InlineData(45, 20, false, 5)]
    // There is a free slot for another stack, but the bag would become too heavy.
    [InlineData(50, 20, false, 0)]
    public void ItemTransferIsLimitedByAvailableSpace(int bag, int garage, bool isToGarage, int moved)
    {
        server.Answer<InventoryListByPageRequest>(_ => new InventoryListByPageResponsePacket { dataS = [Pile(1, bag)], capacity = 9 })
            .Answer<GarageListByPageRequest>(_ => new GarageListByPageResponsePacket { dataS = [Pile(2, garage)], capacity = 9 });
        var window = GarageController.Create();
        Settle();
        Settle();
        Click((isToGarage ? window.leftList : window.rightList).dispAreaCellDic[0]);
        Settle();
        Click(Scenes.FindComponent<ItemTradeListContentView>()!.chosen.ButtonArea.GetBelow<Button>()!);
        Settle();
        Assert.All(_sent, sent => Assert.Equal(isToGarage ? 1 : 2, sent.Item1));
        Assert.Equal(moved, _sent.Sum(sent => sent.Item2));
        if (moved != 0)
            Assert.Equal((bag + moved, garage - moved), (Sum(window.leftList), Sum(window.rightList)));
    }

    [Fact]
    public void KeyboardCanTransferItemFromStorage()
    {
        server.Answer<InventoryListByPageRequest>(_ => new InventoryListByPageResponsePacket { dataS = [Pile(1, 5)], capacity = 9 })
            .Answer<GarageListByPageRequest>(_ => new GarageListByPageResponsePacket { dataS = [Pile(2, 5)], capacity = 9 });
        var window = GarageController.Create();
        Settle();
        Settle();
        Tap(KeyCode.DownArrow);
        window.rightList.dispAreaCellDic[0].Button.Select();
        for (var press = 0; press < 3; press++)
        {
            Tap(KeyCode.Return);
            Settle();
        }
        Assert.Equal([(2L, 5)], _sent);
    }

    [Fact]
    public void BackKeyHidesFiltersBeforeItClosesStorage()
    {
        server.Answer<InventoryListByPageRequest>(_ => new InventoryListByPageResponsePacket { dataS = [Pile(1, 5)], capacity = 9 })
            .Answer<GarageListByPageRequest>(_ => new GarageListByPageResponsePacket { dataS = [], capacity = 9 });
        GarageController.Create();
        Settle();
        Settle();
        Tap(KeyCode.DownArrow);
        var side = Scenes.FindComponents<ItemTradeListSide>()[0];
        side.displayOptionButton.Select();
        Tap(KeyCode.Return);
        Assert.Equal((true, side.itemDispButtons[0].Object), (side.isOptionShown, EventSystem.Current!.Selected));
        Tap(KeyCode.Escape);
        Settle();
        Assert.Equal((false, side.displayOptionButton.Object), (side.isOptionShown, EventSystem.Current!.Selected));
    }

    [Fact]
    public void FurnitureMovedFromStorageDoesNotAppearInBag()
    {
        _arrival = InventoryType.MYROOM_FURNITURE;
        server.Answer<InventoryListByPageRequest>(_ => new InventoryListByPageResponsePacket { dataS = [], capacity = 9 })
            .Answer<GarageListByPageRequest>(_ => new GarageListByPageResponsePacket { dataS = [Pile(2, 1)], capacity = 9 });
        var window = GarageController.Create();
        Settle();
        Settle();
        Click(window.rightList.dispAreaCellDic[0]);
        Settle();
        Click(Scenes.FindComponent<ItemTradeListContentView>()!.chosen.ButtonArea.GetBelow<Button>()!);
        Settle();
        Assert.Equal((1, 0, 0), (_sent.Count, Sum(window.leftList), Sum(window.rightList)));
    }

    // Each row holds the text that the player types, the amount that the window reads from it, and whether the player has that much.
    [Theory]
    [InlineData("50", "100", true)]
    [InlineData("1999", "1,999", true)]
    [InlineData("1,999", "1,999", true)]
    [InlineData("5001", "5,001", false)]
    [InlineData("12a", "", false)]
    [InlineData("", "", false)]
    public void BankInputAcceptsOnlyValidAmounts(string typed, string shown, bool isPossible)
    {
        var page = OpenBank(money: 5000);
        page.inputField.OnEndEdit.Raise(typed);
        Assert.Equal((shown, isPossible), (page.inputField.Text, page.okButton.Interactable));
    }

    [Fact]
    public void BankAmountButtonsReachAnyAmountQuickly()
    {
        var page = OpenBank(money: 2500);
        Assert.Equal(["100", "200"], After(page.moreButton, 2));
        Assert.Equal(["900", "1,000", "2,000", "2,500", "2,500"], After(page.moreButton, 11)[6..]);
        Assert.Equal(["2,000", "1,000", "900"], After(page.lessButton, 3));
        Assert.Equal(("100", true), (After(page.lessButton, 10)[^1], page.okButton.Interactable));

        string[] After(RepeatButton button, int presses) => [.. Enumerable.Range(0, presses).Select(_ =>
        {
            button.onClick.Raise();
            return page.inputField.Text;
        })];
    }

    [Fact]
    public void BankWindowRemainsUsableAfterMissingResponse()
    {
        server.Answer<ChrStatMoneyRequestPacket>(_ => new ChrStatMoneyResponsePacket { inAccountMoney = 5000 }).Answer<BankStatusRequest>(_ => new BankStatusResponse())
            .Answer<PingRequestPacket>(_ => new PingResponsePacket()).AnswerCommand("GetSrvTime", 1_800_000_000);
        StringTable.SystemUI2 = "No answer";
        GoldWarehouseController.Create();
        Settle();
        Settle();
        var page = Scenes.FindComponent<GoldWarehouseContentView>()!;
        page.inputField.OnEndEdit.Raise("500");
        Click(page.okButton);
        Settle();
        Answer<YesNoDialog>("yesButton");
        for (var second = 0; second < 32; second++)
            GameLoop.Step(1);
        Assert.False(ConnectingDialogControl.inst.exist);
        Assert.Contains(Scenes.FindComponents<Text>(), text => text.Value == "No answer");
        Answer<OkDialog>("button");
        Click(page.okButton);
        Settle();
        Assert.NotNull(Scenes.FindComponent<YesNoDialog>());
    }

    [Theory]
    [InlineData(1)]
    [InlineData(5)]
    public void DoubleClickInBankOpensOneConfirmation(int framesBetween)
    {
        var page = OpenBank(money: 5000);
        page.inputField.OnEndEdit.Raise("500");
        Click(page.okButton);
        Step(framesBetween);
        Click(page.okButton);
        Settle();
        Assert.Single(Scenes.FindComponents<YesNoDialog>());
    }

    static int Sum(ItemList list) => list.GetAllItems().Sum(item => item.itemCount);

    static Bag Pile(long uid, int count) => new() { itemUniqueNo = uid, itemNo = Wool, itemCount = count };

    GoldWarehouseContentView OpenBank(int money)
    {
        server.Answer<ChrStatMoneyRequestPacket>(_ => new ChrStatMoneyResponsePacket { inAccountMoney = money }).Answer<BankStatusRequest>(_ => new BankStatusResponse())
            .AnswerCommand("GetSrvTime", 1_800_000_000);
        GoldWarehouseController.Create();
        Settle();
        Settle();
        return Scenes.FindComponent<GoldWarehouseContentView>()!;
    }
}
