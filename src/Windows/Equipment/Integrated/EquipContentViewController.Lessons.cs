using System.Collections;
using static StringTable.TableData;
using static TutorialTaskAbstract;

namespace GELM.IntegrateEquip;

// Shows a newcomer how something is put on that lies in the bag, and how it becomes better.
public partial class EquipContentViewController
{
    void Guide()
    {
        if (Running<RecommendEquipTutorialTask>() is { } wearing)
        {
            if (contentView.categoryCells.SelectMany(cell => META.FindByEquipGroup(cell.equipGroup)).Where(HasSomethingNew).Take(1).ToArray() is [var news])
                LeadTo(wearing, news, contentView.equipButton);
            else
                wearing.SetCloseFocus(frameWindowController, null);
        }
        else if (Running<EquipUpgradeTutorialTaskBase>() is { } improving)
        {
            var target = Array.Find(META.equipPartsMetas, meta => meta.serverEquipPart == improving.action.equipPartId);
            if (data.GetUidInCurrentEquipSet(target.equipPart) == 0)
                improving.LeadOut();
            LeadTo(improving, target, contentView.equipUpgradeButton);
        }
    }

    void LeadTo(TutorialTaskAbstract lesson, EquipPartsMeta part, Button button)
    {
        var window = frameWindowController.frameWindow;
        if (lesson.CheckStep(BaseStep.ToClose))
            lesson.SetCloseFocus(frameWindowController, null);
        else if (part.equipGroup != selectedEquipGroup)
            lesson.SetFocus(window, contentView.categoryCells.Find(cell => cell.equipGroup == part.equipGroup)!.button, null);
        else if (part.equipPart != selectedEquipPart)
            lesson.SetFocus(window, contentView.equipItemCells[(int)part.cellPosition].button, null);
        else
            lesson.SetFocus(window, button, null);
    }

    bool HasSomethingNew(EquipPartsMeta meta) => !META.IsAvatar(meta.equipPart) && meta.cellPosition != CellPosition.None
        && data.CheckSlotRelease(meta.equipPart) && data.GetUidInCurrentEquipSet(meta.equipPart) == 0
        && data.EquipCandidateInfoList(data.inventoryInfoList ?? [], meta.equipGroup, meta.equipPart) is { Count: > 0 };

    /// <summary>Puts the best on for players who have not found the button for it yet.</summary>
    IEnumerator TutorialAllRecommendedEquip(RecommendAutoEquipTutorialTask lesson)
    {
        yield return Say(TutorialMessage20, TutorialMessage21);
        yield return AllRecommendedEquip();
        lesson.MarkFinishedTutorial();
        yield return Say(TutorialMessage22, TutorialMessage23);
        lesson.SetCloseFocus(frameWindowController, null);

        IEnumerator? Say(StringTable.TableData talk, StringTable.TableData dialog) =>
            StringTable.GetStringTable(talk) is { Length: > 0 } text ? TutorialUtil.TalkTextMessage(text)
            : StringTable.GetStringTable(dialog) is { Length: > 0 } message ? Show(message)
            : null;

        IEnumerator Show(string message)
        {
            yield return SetFocus(lesson, OkDialog.Create(null, "", message), null);
        }
    }
}
