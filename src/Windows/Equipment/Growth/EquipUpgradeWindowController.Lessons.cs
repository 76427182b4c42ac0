/*
 * Leads a newcomer through feeding by moving the tutorial focus from a material to its move button
 * and then to the upgrade button. Without a running lesson, these members change nothing.
 */
using static InventoryListResponsePacket;
using static TutorialTaskAbstract;

namespace GELM;

// Shows a newcomer how something is fed: choose, move, upgrade.
public sealed partial class EquipUpgradeWindowController
{
    static EquipUpgradeTutorialTask? lesson => Running<EquipUpgradeTutorialTask>();

    protected override Button CreateMoveButton(Bag item)
    {
        var button = base.CreateMoveButton(item);
        if (isSelectingLeft && rightList.frameCount == 0)
            lesson?.SetFocus(frameWindow, button, null);
        return button;
    }

    void Guide()
    {
        if (lesson is not { } upgrading)
            return;
        var button = upgradeContentView!.UpgradeButton;
        // Leads out when the next click is impossible: materials are chosen but the button is
        // disabled, or nothing is chosen and the left list is empty.
        if (rightList.frameCount > 0 ? !button.Interactable : leftList.displayItemUniqueNoCount == 0)
            upgrading.LeadOut();
        if (upgrading.CheckStep(BaseStep.ToClose))
            upgrading.SetCloseFocus(this, null);
        else if (rightList.frameCount > 0)
            upgrading.SetFocus(frameWindow, button, null);
        else
            upgrading.SetFocus(frameWindow, leftList, 0, null);
    }
}
