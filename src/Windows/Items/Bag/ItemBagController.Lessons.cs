using static TutorialTaskAbstract;

// Shows a newcomer where something that is worn can become better.
public partial class ItemBagController
{
    Button? upgradeButton;

    static EquipUpgradeTutorialTask? lesson => Running<EquipUpgradeTutorialTask>();

    internal void LeadTo(Button upgradeButton)
    {
        this.upgradeButton = upgradeButton;
        Guide();
    }

    void Guide()
    {
        if (lesson is not { } upgrading || !isRead)
            return;
        var worn = equipChecker.EquipList?.inEquipItemList[(int)upgrading.action.equipPartId] ?? 0;
        var place = itemList.displayItemUniqueNoList.IndexOf(worn);
        if (place < 0 || !GrowthOf(itemList.GetItem(worn)).Contains(BagCommandMenu.Kind.Upgrade))
            upgrading.LeadOut();
        if (upgrading.CheckStep(BaseStep.ToClose))
            upgrading.SetCloseFocus(this, null);
        else if (itemList.selectingCellItemUniqueNo == worn && upgradeButton.Exists())
            upgrading.SetFocus(frameWindow, upgradeButton, null);
        else
            upgrading.SetFocus(frameWindow, itemList, place, null);
    }
}
