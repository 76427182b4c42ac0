using Equip;
using static InventoryListResponsePacket;
using static TutorialTaskAbstract;

namespace GELM;

// Lesson that shows newcomers how to upgrade an item: choose a material, move it over, upgrade.
public abstract partial class FeedingWindowController
{
    /// <summary>Improvement, such as upgrading, whose lesson leads newcomers through this window.</summary>
    protected virtual EquipUpgradeCommand command => EquipUpgradeCommand.None;

    EquipUpgradeTutorialTaskBase? lesson => EquipUpgradeTutorialTaskBase.About(command);

    /// <summary>Points at the answer that continues the lesson, if one is running.</summary>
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
        // The lesson only points at materials that are no equipment, because a weapon may be worth more than the item that is upgraded with
        // it.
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
