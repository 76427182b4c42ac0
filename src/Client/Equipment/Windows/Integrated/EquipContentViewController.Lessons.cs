/*
 * Points the running lesson at the next click: first the cell of a part that has something to put
 * on, then the equip button once that part is selected, and otherwise the way out of the window.
 * Guide keeps no state of its own but chooses the target from the current state.
 */
using static TutorialTaskAbstract;

namespace GELM.IntegrateEquip;

// Shows a newcomer how something is put on that lies in the bag.
public partial class EquipContentViewController
{
    void Guide()
    {
        if (Running<RecommendEquipTutorialTask>() is not { } lesson)
            return;
        var window = frameWindowController.frameWindow;
        if (lesson.CheckStep(BaseStep.ToClose) || Array.Find(contentView.equipItemCells, HasSomethingNew) is not { } cell)
            lesson.SetCloseFocus(frameWindowController, null);
        else if (cell.equipPart != selectedEquipPart)
            lesson.SetFocus(window, cell.button, null);
        else
            lesson.SetFocus(window, contentView.equipButton, null);
    }

    /// <summary>
    /// A cell counts only if its slot is in the state ReleaseUnUsing and the inventory has at least
    /// one candidate for its part. An inventory that is still null counts as empty.
    /// </summary>
    bool HasSomethingNew(EquipItemCell cell) => cell.slotState == EquipSlotState.ReleaseUnUsing
        && data.EquipCandidateInfoList(data.inventoryInfoList ?? [], selectedEquipGroup, cell.equipPart) is { Count: > 0 };
}
