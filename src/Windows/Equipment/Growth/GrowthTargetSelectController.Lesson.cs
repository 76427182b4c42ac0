using Equip;
using static TutorialTaskAbstract;

namespace GELM;

// Lesson that points newcomers to their best item, and to the button that improves it.
public partial class GrowthTargetSelectController
{
    Button? commandButton;

    /// <summary>Improvement, such as refining, whose lesson leads newcomers through this list.</summary>
    protected virtual EquipUpgradeCommand command => EquipUpgradeCommand.None;

    EquipUpgradeTutorialTaskBase? lesson => EquipUpgradeTutorialTaskBase.About(command);

    void Guide()
    {
        if (lesson is not { } improving || !currentContent.Exists())
            return;
        var row = Math.Max(itemList.displayItemUniqueNoList.IndexOf(improving.FindBest(itemList.GetAllItems())), 0);
        if (itemList.displayItemUniqueNoCount == 0)
            improving.LeadOut();
        if (improving.CheckStep(BaseStep.ToClose))
            improving.SetCloseFocus(this, null);
        else if (itemList.selectingCellItemUniqueNo == itemList.displayItemUniqueNoList[row] && commandButton.Exists())
            improving.SetFocus(frameWindow, commandButton, null);
        else
            improving.SetFocus(frameWindow, itemList, row, null);
    }
}
