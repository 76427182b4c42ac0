using static ServerApiResult;
using static StringTable.TableData;

/// <summary>The client's requests to the player market, and items that players receive from a market outside the game.</summary>
public sealed class MarketTests : FieldTest
{
    [Theory]
    [InlineData(255, 0, "255:50")]
    [InlineData(256, 20, "255:50 1:30")]
    [InlineData(600, 20, "255:50 255:30 90:10")]
    [InlineData(600, 50, "255:50")]
    [InlineData(0, 0, "")]
    public void MarketSearchForManyItemsUsesSeveralRequests(int numbers, int foundEachTime, string asked)
    {
        server.Answer<UserMarketProductsSearchRequest>(request => new UserMarketProductsSearchResponse { infoS = new AuctionDisplayInfo[Math.Min(foundEachTime, request.limit)] });
        var market = UserMarketData.Create(null, null);
        var found = -1;
        var task = market.StartTask(market.GetRegistedProductsList(offers => found = offers.Length, new() { itemNoList = [.. Enumerable.Range(1, numbers)] }));
        for (var frames = 0; frames < 60 && !task.IsDone; frames++)
            GameLoop.Step();
        var requests = server.Received.OfType<UserMarketProductsSearchRequest>().ToArray();
        Assert.Equal(asked, string.Join(' ', requests.Select(request => $"{request.searchItemNos!.Length}:{request.limit}")));
        Assert.Equal(Math.Min(foundEachTime * requests.Length, 50), found);
    }

    [Theory]
    [InlineData(GAMEAPIRESULT_OK, 3, 99, -1, "3 of 3, 0 left")]
    [InlineData(GAMEAPIRESULT_OK, 3, 1, -1, "1 of 3, 2 left")]
    [InlineData(GAMEAPIRESULT_OK, 3, 99, 1, "2 of 3, 1 left")]
    [InlineData(GAMEAPIRESULT_OK, 0, 99, -1, "nothing")]
    [InlineData((ServerApiResult)905, 3, 99, -1, "no code")]
    [InlineData(GAMEAPIRESULT_FAIL, 3, 99, -1, "closed")]
    public void ItemsOfExternalMarketAreCollectedOneByOne(ServerApiResult opening, int waiting, int room, int stoppedAt, string told)
    {
        StringTable.SetStringTable(PeltoMarketRetrieveUI5, "{0} of {1}, {2} left");
        StringTable.SetStringTable(PeltoMarketRetrieveUI4, "nothing");
        StringTable.SetStringTable(PeltomarketDepositUI15, "no code");
        StringTable.SetStringTable(PeltomarketDepositUI8, "closed");
        var taken = 0;
        server.Answer<PeltomarketUiOpenRequestPacket>(_ => new PeltomarketUiOpenResponsePacket { result = opening })
            .Answer<PeltomarketItemListRequestPacket>(_ => new PeltomarketItemListResponsePacket
            {
                result = GAMEAPIRESULT_OK, items = [.. Enumerable.Range(0, waiting).Select(no => new PeltomarketItemListResponsePacket.RetrieveItem { serialCode = $"{no}" })],
            })
            .Answer<PeltomarketRetrieveRequestPacket>(request =>
            {
                Assert.Equal($"{taken}", request.serialCode);
                return taken++ == stoppedAt ? null : new PeltomarketRetrieveResponsePacket { result = taken <= room ? GAMEAPIRESULT_OK : GAMEAPIRESULT_FAIL };
            });
        var isClosed = false;
        PeltoMarketWithdraw.Create(() => isClosed = true);
        Settle();
        if (opening == GAMEAPIRESULT_OK && waiting > 0)
            Answer<YesNoDialog>("yesButton");
        if (stoppedAt >= 0)
        {
            // The last item was already on its way when the connection failed, and still arrives.
            Answer<OkDialog>("button");
            Push(new PeltomarketRetrieveResponsePacket { result = GAMEAPIRESULT_OK });
        }
        Settle();
        Assert.Equal(told, Assert.Single(Scenes.FindComponents<OkDialog>()).messageText.Value);
        Answer<OkDialog>("button");
        Assert.True(isClosed);
        Assert.Null(Scenes.FindComponent<PeltoMarketWithdraw>());
    }

    [Fact]
    public void WalletIsRegisteredOnlyWithValidNewAddress()
    {
        const string known = "0x1111111111111111111111111111111111111111", other = "0x2222222222222222222222222222222222222222";
        var sent = new List<string>();
        server.Answer<RegisteredAddressVirtualCurrencyRequestPacket>(_ => new RegisteredAddressVirtualCurrencyResponsePacket { address = known })
            .Answer<AddressVirtualCurrencyRequestPacket>(request =>
            {
                sent.Add(request.address!);
                return new AddressVirtualCurrencyResponsePacket { result = sent.Count > 1 ? GAMEAPIRESULT_OK : GAMEAPIRESULT_FAIL };
            });
        var task = CoroutineManager.Shared.StartTask(ZovWalletRegistController.Execute());
        Settle();
        var window = Scenes.FindComponent<ZovWalletRegistWindow>()!;
        Assert.Equal(known, window.currentIdText.Value);
        foreach (var (address, isPossible) in new[] { (known, false), (other + "2", false), (other.Replace("0x", "0X"), false), ("", false), (other, true) })
        {
            window.newIdInputField.Text = address;
            window.newIdInputField.OnEndEdit.Raise(address);
            Assert.Equal((address, isPossible), (address, window.okButton.Interactable));
        }
        for (var tries = 0; tries < 2; tries++)
        {
            Click(window.okButton);
            Answer<OkDialog>("button");
        }
        Assert.Equal([other, other], sent);
        Assert.True(task.Succeeded);
        Assert.False(window.Exists());
    }
}
