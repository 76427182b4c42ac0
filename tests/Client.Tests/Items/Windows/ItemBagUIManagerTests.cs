/// <summary>
/// Checks that adding the bag manager hides the main screen, and that AllDelete shows it again and
/// removes the manager's instance and the bag controller.
/// </summary>
public class ItemBagUIManagerTests : WindowTest
{
    [Fact]
    public void ClosingBagRestoresMainScreen()
    {
        UIManager.MainUIVisible = true;
        var manager = new SceneObject("ItemBagManager").Add<ItemBagUIManager>();
        Assert.False(UIManager.MainUIVisible);
        manager.AllDelete();
        Step(2);
        Assert.True(UIManager.MainUIVisible);
        Assert.Null(ItemBagUIManager.m_inst);
        Assert.Null(Scenes.FindComponent<ItemBagController>());
    }
}
