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
        var parts = contentView.categoryCells.SelectMany(cell => META.FindByEquipGroup(cell.equipGroup)).Where(HasSomethingNew).Take(1).ToArray();
        if (lesson.CheckStep(BaseStep.ToClose) || parts is not [var news])
            lesson.SetCloseFocus(frameWindowController, null);
        else if (news.equipGroup != selectedEquipGroup)
            lesson.SetFocus(window, contentView.categoryCells.Find(cell => cell.equipGroup == news.equipGroup)!.button, null);
        else if (news.equipPart != selectedEquipPart)
            lesson.SetFocus(window, contentView.equipItemCells[(int)news.cellPosition].button, null);
        else
            lesson.SetFocus(window, contentView.equipButton, null);
    }

    bool HasSomethingNew(EquipPartsMeta meta) => !META.IsAvatar(meta.equipPart) && meta.cellPosition != CellPosition.None
        && data.CheckSlotRelease(meta.equipPart) && data.GetUidInCurrentEquipSet(meta.equipPart) == 0
        && data.EquipCandidateInfoList(data.inventoryInfoList ?? [], meta.equipGroup, meta.equipPart) is { Count: > 0 };
}
