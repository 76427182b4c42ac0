using Equip;
using static InventoryListResponsePacket;
using static TutorialTaskAbstract;

namespace GELM;

// Shows a newcomer how something is fed: choose, move, upgrade.
public abstract partial class FeedingWindowController
{
    /// <summary>The work in whose lesson a hand leads through this window.</summary>
    protected virtual EquipUpgradeCommand command => EquipUpgradeCommand.None;

    EquipUpgradeTutorialTaskBase? lesson => EquipUpgradeTutorialTaskBase.About(command);

    /// <summary>Points at the answer that goes on with the lesson, if there is one.</summary>
    protected YesNoDialog Lead(YesNoDialog question) => TutorialTaskAbstract.SetFocus(lesson, question, isYes: true, null);

    protected override Button CreateMoveButton(Bag item)
    {
        var button = base.CreateMoveButton(item);
        if (isSelectingLeft && rightList.frameCount == 0)
            lesson?.SetFocus(frameWindow, button, null);
        return button;
    }

    void Guide()
    {
        if (lesson is not { } feeding)
            return;
        var button = upgradeContentView!.UpgradeButton;
        // Gear may be worth more than what it feeds. Whoever wants to give it away needs no hand for that.
        var material = leftList.displayItemUniqueNoList.FindIndex(id => leftList.GetItem(id).itemElement is { isWeapon: false, isArmor: false });
        if (rightList.frameCount > 0 ? !button.Interactable : material < 0)
            feeding.LeadOut();
        if (feeding.CheckStep(BaseStep.ToClose))
            feeding.SetCloseFocus(this, null);
        else if (rightList.frameCount > 0)
            feeding.SetFocus(frameWindow, button, null);
        else
            feeding.SetFocus(frameWindow, leftList, material, null);
    }
}
