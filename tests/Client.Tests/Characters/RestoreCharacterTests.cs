using static ServerApiResult;

/// <summary>An account with five places for characters, and two that were deleted.</summary>
public sealed class RestoreCharacterTests : HudTest
{
    const long Kite = 12;

    readonly List<bool> closed = [];
    int taken = 4;
    ServerApiResult result = GAMEAPIRESULT_OK;

    public RestoreCharacterTests()
    {
        DeleteChrListResponse.DeleteCharacterInfo[] deleted = [new() { number = 3, name = "Wren", level = 7 }, new() { number = 5, name = "<b>Briar", level = 2 }];
        server.Answer<DeleteChrListRequest>(_ => new DeleteChrListResponse { characterMax = 5, characterEnableNum = taken, characterInfo = deleted });
        server.Answer<DeleteChrResurrectionRequest>(_ => new DeleteChrResurrectionResponse { result = result });
    }

    static RestoreCharacterContentView? Page => Scenes.FindComponent<RestoreCharacterContentView>();

    void Open(long item)
    {
        RestoreCharacterController.Create(closed.Add, item, navi: null);
        Settle();
    }

    [Theory]
    [InlineData(GAMEAPIRESULT_OK)]
    [InlineData(GAMEAPIRESULT_FAIL)]
    public void TheChosenOneIsCalledBack(ServerApiResult answer)
    {
        result = answer;
        Open(Kite);
        Click(Scenes.FindComponents<RestoreCharacterBar>().Single(bar => bar.data.number == 5).button);
        Click(Page!.okButton);
        Settle();
        var request = Assert.Single(server.Received.OfType<DeleteChrResurrectionRequest>());
        Assert.Equal((5, Kite), (request.characterNo, request.itemUid));
        Answer<OkDialog>("button");
        Assert.Equal([answer == GAMEAPIRESULT_OK], closed);
        Assert.Null(Page);
    }

    [Fact]
    public void NobodyIsCalledWhereThereIsNoPlace()
    {
        taken = 5;
        Open(Kite);
        Assert.Null(Page);
        Answer<OkDialog>("button");
        Assert.Equal([false], closed);
    }

    [Fact]
    public void WithoutAnItemTheyAreOnlyLookedAt()
    {
        taken = 5;
        Open(0);
        Assert.Equal(2, Scenes.FindComponents<RestoreCharacterBar>().Count(bar => bar.Object.ActiveInHierarchy));
        Assert.False(Page!.okButton.Object.ActiveInHierarchy);
    }
}
