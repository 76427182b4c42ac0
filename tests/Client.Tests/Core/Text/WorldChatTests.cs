public sealed class WorldChatTests : WindowTest
{
    readonly FakeServer server;
    int coolTime = 30;

    public WorldChatTests()
    {
        server = new();
        server.Answer<WorldRegionChatCoolTimeRequestPacket>(_ => new WorldRegionChatCoolTimeResponsePacket { remainigCoolTime = coolTime });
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
    public void AMegaphoneSparesTheWait(int wait, int item, int left)
    {
        coolTime = wait;
        server.Answer<InventoryListByPageRequest>(_ => new InventoryListByPageResponsePacket { maxSplit = 1, dataS = [new() { itemNo = item, itemCount = 1 }] });
        var result = -1;
        NetManager.inst.StartTask(CommonUtil.CheckCanSendWorldChat(time => result = time));
        Settle();
        Assert.Equal((left, wait > 0), (result, server.Received.Exists(request => request is InventoryListByPageRequest)));
    }

    [Fact]
    public void TheNoticeComesOnceAndGivesTheScreenBack()
    {
        for (var i = 0; i < 2; i++)
            NetManager.inst.StartTask(CommonUtil.WorldChatNotice());
        Settle();
        Assert.Single(server.Received);
        Assert.False(UIManager.MainUIVisible);
        Scenes.FindComponent<OkDialog>()!.Object.Destroy();
        Settle();
        Assert.True(UIManager.MainUIVisible);
    }
}
