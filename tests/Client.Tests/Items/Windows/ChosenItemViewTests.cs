public class ChosenItemViewTests : WindowTest
{
    [Fact]
    public void KeysStayOnTheirButtonWhenTheButtonsAreMadeAnew()
    {
        var view = UIUtil.CreateUI<ItemListContentView>(ItemListController.CONTENT_VIEW_PATH).chosen;
        Button Add(string name) => view.AddButton(name, default, static _ => { }, isActive: true, isMain: false);
        view.ResetButtonList();
        Add("Lock").Select();
        Add("Use");
        view.ResetButtonList();
        var unlock = Add("Unlock");
        Add("Use");
        Assert.Same(unlock.Object, EventSystem.Current!.Selected);
    }
}
