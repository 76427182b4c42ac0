public class ItemBagUIManagerTests : WindowTest
{
    [Fact]
    public void TheMainScreenComesBackAfterTheBag()
    {
        UIManager.MainUIVisible = true;
        var manager = new SceneObject("ItemBagManager").Add<ItemBagUIManager>();
        Step(2);
        Assert.True(UIManager.MainUIVisible);
        Assert.False(manager.Exists());
        Assert.Null(ItemBagUIManager.m_inst);
    }
}
