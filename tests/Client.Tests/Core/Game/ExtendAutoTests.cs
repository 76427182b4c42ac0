/*
 * Checks how automatic play is extended by using up an item, with a FakeServer in place of the
 * real one. The constructor loads the game system, starts a move node, puts one item with the
 * number Ticket in the hidden shortcut and switches extension on. The tests then push packets and
 * step the game loop, because answers take effect during a frame.
 */
using Morvik.AutoGuide.ActionNode;

public class ExtendAutoTests : WindowTest
{
    const long Ticket = 77;

    readonly FakeServer _server;

    public ExtendAutoTests()
    {
        GameSystemScene.Define();
        Scenes.Load(GameSystemScene.Name, onTop: true);
        GameLoop.Step();
        _server = new FakeServer();
        PlayerController.inst.autoGuideController.StartNode(new MoveActionNode());
        SceneManager.inst.autoPlayConfig.isAutoExntendContinue = true;
        Hide(new(new() { itemNo = 900000490 }, Ticket, 1));
        GameSystem.inst.isExtendAuto = true;
    }

    [Theory]
    [InlineData(InventoryUseResponsePacket.Result.OK, true)]
    [InlineData(InventoryUseResponsePacket.Result.NG_NON, false)]
    public void AutoPlayExtensionContinuesOnlyIfServerAcceptsItem(InventoryUseResponsePacket.Result result, bool goesOn)
    {
        GameSystem.inst.isExtendAuto = false;
        // Setting the flag for automatic extension sends a request. The second request waits for the answer to the first one, and then
        // starts from the resulting state.
        GameSystem.inst.isExtendAuto = goesOn;
        // This answer carries another item number, so it must not settle the pending request: the
        // flag still reads true afterwards, even if the test has just set it to false.
        _server.Push(new InventoryUseResponsePacket { inResult = InventoryUseResponsePacket.Result.OK, itemUniqueNo = Ticket + 1 });
        GameLoop.Step();
        Assert.True(GameSystem.inst.isExtendAuto);
        // Now the number matches, and the result decides: OK keeps the extension on, NG_NON ends
        // it.
        _server.Push(new InventoryUseResponsePacket { inResult = result, itemUniqueNo = Ticket });
        GameLoop.Step();
        GameLoop.Step();
        Assert.Equal(goesOn, GameSystem.inst.isExtendAuto);
        Assert.Equal(Ticket, Assert.IsType<InventoryUseRequestPacket>(Assert.Single(_server.Received)).outUniqueNo);
    }

    [Fact]
    public void AutoPlayExtensionEndsSilentlyWithoutPaymentItem()
    {
        // Replaces the item from the constructor, since Hide writes to the same slot. With an
        // amount of 0 the flag goes off at once, without a frame or an answer.
        Hide(new(new() { itemNo = 900000490 }, Ticket, amount: 0));
        GameSystem.inst.isExtendAuto = false;
        Assert.False(GameSystem.inst.isExtendAuto);
        Assert.Empty(_server.Received);
    }

    static void Hide(ItemInstance item) => ShortCutManager.m_inst!.hiddenShortcut.shortcutData[0, 0] = new ItemShortcutData(item);

    [Fact]
    public void LostConnectionEndsAutoPlayExtension()
    {
        _server.Push(new CommandPacket("setExtendAuto", 1, 0));
        GameLoop.Step();
        Assert.Single(_server.Received);
        // The request sent in the frame before is still unanswered here, so the closed connection
        // has to end the extension.
        NetManager.inst.CloseSocket();
        GameLoop.Step();
        Assert.False(GameSystem.inst.isExtendAuto);
    }
}
