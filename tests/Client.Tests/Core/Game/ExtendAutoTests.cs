using Morvik.AutoGuide.ActionNode;

public class ExtendAutoTests : WindowTest
{
    const long Ticket = 77;

    readonly Func<IReadOnlySet<int>, long?> hook = GameSystem.FindHiddenShortcutItem;
    readonly FakeServer server;

    public ExtendAutoTests()
    {
        GameSystemScene.Define();
        Scenes.Load(GameSystemScene.Name, onTop: true);
        GameLoop.Step();
        server = new FakeServer();
        PlayerController.inst.autoGuideController.StartNode(new MoveActionNode());
        SceneManager.inst.autoPlayConfig.isAutoExntendContinue = true;
        GameSystem.FindHiddenShortcutItem = items => items.Contains(900000490) ? Ticket : null;
        GameSystem.inst.isExtendAuto = true;
    }

    public override void Dispose()
    {
        GameSystem.FindHiddenShortcutItem = hook;
        base.Dispose();
    }

    [Theory]
    [InlineData(InventoryUseResponsePacket.Result.OK, true)]
    [InlineData(InventoryUseResponsePacket.Result.NG_NON, false)]
    public void AnItemThatTheServerTakesPaysForMore(InventoryUseResponsePacket.Result result, bool goesOn)
    {
        GameSystem.inst.isExtendAuto = false;
        // Until the answer is there the next push waits, and then finds the state that the first one left.
        GameSystem.inst.isExtendAuto = goesOn;
        server.Push(new InventoryUseResponsePacket { inResult = InventoryUseResponsePacket.Result.OK, itemUniqueNo = Ticket + 1 });
        GameLoop.Step();
        Assert.True(GameSystem.inst.isExtendAuto);
        server.Push(new InventoryUseResponsePacket { inResult = result, itemUniqueNo = Ticket });
        GameLoop.Step();
        GameLoop.Step();
        Assert.Equal(goesOn, GameSystem.inst.isExtendAuto);
        Assert.Equal(Ticket, Assert.IsType<InventoryUseRequestPacket>(Assert.Single(server.Received)).outUniqueNo);
    }

    [Fact]
    public void ItEndsWithoutAQuestionWhereNothingCanPay()
    {
        GameSystem.FindHiddenShortcutItem = _ => null;
        GameSystem.inst.isExtendAuto = false;
        Assert.False(GameSystem.inst.isExtendAuto);
        Assert.Empty(server.Received);
    }

    [Fact]
    public void ALostConnectionEndsIt()
    {
        server.Push(new CommandPacket("setExtendAuto", 1, 0));
        GameLoop.Step();
        Assert.Single(server.Received);
        NetManager.inst.CloseSocket();
        GameLoop.Step();
        Assert.False(GameSystem.inst.isExtendAuto);
    }
}
