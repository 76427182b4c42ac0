using static TutorialTaskAbstract;

// Lesson that shows newcomers where worn equipment can be improved. If the bag holds something better, it is put on first.
public partial class ItemBagController
{
    Button? upgradeButton, wearButton;

    static EquipUpgradeTutorialTask? lesson => Running<EquipUpgradeTutorialTask>();

    internal void LeadTo(Button? upgradeButton, Button? wearButton)
    {
        this.upgradeButton = upgradeButton;
        this.wearButton = wearButton;
        Guide();
    }

    void Guide()
    {
        if (lesson is not { } upgrading || !isRead)
            return;
        var best = upgrading.FindBest(items);
        var button = equipChecker.IsUsedEquip(best) ? upgradeButton : wearButton;
        var place = itemList.displayItemUniqueNoList.IndexOf(best);
        if (place < 0 || !GrowthOf(itemList.GetItem(best)).Contains(BagCommandMenu.Kind.Upgrade))
            upgrading.LeadOut();
        if (upgrading.CheckStep(BaseStep.ToClose))
            upgrading.SetCloseFocus(this, null);
        else if (itemList.selectingCellItemUniqueNo == best && button.Exists())
            upgrading.SetFocus(frameWindow, button, null);
        else
            upgrading.SetFocus(frameWindow, itemList, place, null);
    }
}
