/// <summary>Menus from which players open an NPC's windows.</summary>
public class NpcMenuTests : HudTest
{
    // The windows are closed from outside if the character has died or moved away, for example. They must not hide the main screen then.
    [Fact]
    public void MainScreenReturnsWhenMenuIsClosedTogetherWithItsWindow()
    {
        var menus = new Dictionary<string, Action>
        {
            ["points"] = () => RecyclePointUISelectMenu.Create(null),
            ["wardrobe"] = () => AvatarWarehouseMenuWindowController.Create(),
            ["shop"] = () => ShopWindowManager.Create_Shop(1, NPCType.Shop),
            ["dues"] = () => PenaltyMenu.Create(),
        };
        foreach (var (name, open) in menus)
        {
            open();
            Settle();
            Click(Scenes.FindComponent<MenuWindowBase>()!.buttonList[0]);
            Settle();
            Assert.True(Scenes.FindComponent<FrameWindowController>().Exists(), name);
            UIManager.inst.AllUIDelete();
            Step();
            Assert.True(UIManager.MainUIVisible, name);
        }
    }

    [Fact]
    public void MainScreenReturnsWhenBagIsClosedTogetherWithFerry()
    {
        var bag = ItemBagController.Create(null);
        Settle();
        bag.StartTask(bag.MainTowerTransporterTask(new()));
        Settle();
        Assert.True(Scenes.FindComponent<GELM.Transport.TransportWindowController>().Exists());
        UIManager.inst.AllUIDelete();
        Step();
        Assert.True(UIManager.MainUIVisible);
    }
}
