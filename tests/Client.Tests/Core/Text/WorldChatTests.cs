/// <summary>
/// Runs the world chat coroutines against a fake server and checks the callback result, the
/// requests sent and the main screen's visibility. The cooldown answer is a lambda over _coolTime,
/// so a test may set the wait after the constructor has registered it.
/// </summary>
public sealed class WorldChatTests : WindowTest
{
    readonly FakeServer _server;
    int _coolTime = 30;

    public WorldChatTests()
    {
        _server = new();
        _server.Answer<WorldRegionChatCoolTimeRequestPacket>(_ => new WorldRegionChatCoolTimeResponsePacket { remainigCoolTime = _coolTime });
        GlobalResources.instance.constData.Fill(["WorldRegionChatMegaphoneItemId", "8"]);
    }

    public override void Dispose()
    {
        GlobalResources.instance.constData.Clear();
        base.Dispose();
    }

    [Theory]
    [InlineData(0, 7, 0)]
    [InlineData(30, 7, 30)]
    [InlineData(30, 8, 0)]
    public void MegaphoneItemSkipsWorldChatCooldown(int wait, int item, int left)
    {
        _coolTime = wait;
        _server.Answer<InventoryListByPageRequest>(_ => new InventoryListByPageResponsePacket { maxSplit = 1, dataS = [new() { itemNo = item, itemCount = 1 }] });
        var result = -1;
        NetManager.inst.StartTask(CommonUtil.CheckCanSendWorldChat(time => result = time));
        Settle();
        // With no wait the inventory is not requested at all. With a wait of 30, item 7 leaves 30,
        // while item 8, the configured megaphone, brings it to 0.
        Assert.Equal((left, wait > 0), (result, _server.Received.Exists(request => request is InventoryListByPageRequest)));
    }

    [Fact]
    public void WorldChatNoticeAppearsOnceAndRestoresMainScreen()
    {
        // Both coroutines start before Settle, so the second meets a notice that is still pending
        // and must send no second request.
        for (var i = 0; i < 2; i++)
            NetManager.inst.StartTask(CommonUtil.WorldChatNotice());
        Settle();
        Assert.Single(_server.Received);
        Assert.False(UIManager.MainUIVisible);
        Scenes.FindComponent<OkDialog>()!.Object.Destroy();
        Settle();
        Assert.True(UIManager.MainUIVisible);
    }
}
