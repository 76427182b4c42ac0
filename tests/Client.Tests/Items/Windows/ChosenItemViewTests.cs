/// <summary>
/// Checks where the focus goes when the action buttons of the chosen item are rebuilt.
/// ResetButtonList followed by new buttons keeps the focus at its place, whereas Clear with a step
/// in between hands it to the page's display option button.
/// </summary>
public class ChosenItemViewTests : WindowTest
{
    [Fact]
    public void FocusStaysOnSameButtonWhenButtonsAreRebuilt()
    {
        var view = UIUtil.CreateUI<ItemListContentView>(ItemListController.CONTENT_VIEW_PATH).chosen;
        Button Add(string name) => view.AddButton(name, default, static _ => { }, isActive: true, isMain: false);
        view.ResetButtonList();
        Add("Lock").Select();
        Add("Use");
        // The focus is kept by position and not by name: "Lock" was the first button, so "Unlock",
        // now the first, gets it.
        view.ResetButtonList();
        var unlock = Add("Unlock");
        Add("Use");
        Assert.Same(unlock.Object, EventSystem.Current!.Selected);
    }

    [Fact]
    public void FocusLeavesActionButtonsAfterItemIsUsedUp()
    {
        var page = UIUtil.CreateUI<ItemListContentView>(ItemListController.CONTENT_VIEW_PATH);
        var view = page.chosen;
        view.AddButton("Use", new() { itemUniqueNo = 1 }, static _ => { }, isActive: true, isMain: false).Select();
        // Simulates that the list is reloaded after an item was used up.
        view.Clear();
        Step();
        view.ResetButtonList();
        view.AddButton("Upgrade", new() { itemUniqueNo = 2 }, static _ => { }, isActive: true, isMain: false, page.DisplayOptionButton);
        Assert.Same(page.DisplayOptionButton.Object, EventSystem.Current!.Selected);
    }
}
