using System.Collections;
using static StringTable.TableData;
using static TutorialTaskAbstract;

namespace GELM.IntegrateEquip;

// Lessons that show newcomers how to put on items from the bag, and how to improve them.
public partial class EquipContentViewController
{
    void Guide()
    {
        if (Running<RecommendEquipTutorialTask>() is { } wearing)
            StartTask(LeadToTheBest(wearing));
        else if (Running<EquipUpgradeTutorialTaskBase>() is { } improving)
        {
            var target = Array.Find(META.equipPartsMetas, meta => meta.serverEquipPart == improving.action.equipPartId);
            if (data.GetUidInCurrentEquipSet(target.equipPart) == 0)
                improving.LeadOut();
            LeadTo(improving, target);
        }
    }

    /// <summary>
    /// Leads to the button that puts on the best items of a group. Having seen the button once is enough to complete the lesson.
    /// </summary>
    IEnumerator LeadToTheBest(RecommendEquipTutorialTask lesson)
    {
        foreach (var cell in contentView.categoryCells.Where(cell => RecommendedGroups.Contains(cell.equipGroup)))
        {
            if (lesson.CheckStep(BaseStep.ToClose))
                break;
            Dictionary<EquipPart, long> best = [];
            yield return data.RecommendSet(found => best = found, cell.equipGroup);
            if (best.All(IsThere))
                continue;
            lesson.SetFocus(frameWindowController.frameWindow, cell.equipGroup == selectedEquipGroup ? contentView.recommendButton : cell.button, null);
            yield break;
        }
        lesson.SetCloseFocus(frameWindowController, null);
    }

    void LeadTo(EquipUpgradeTutorialTaskBase lesson, EquipPartsMeta part)
    {
        var window = frameWindowController.frameWindow;
        if (lesson.CheckStep(BaseStep.ToClose))
            lesson.SetCloseFocus(frameWindowController, null);
        else if (part.equipGroup != selectedEquipGroup)
            lesson.SetFocus(window, contentView.categoryCells.Find(cell => cell.equipGroup == part.equipGroup)!.button, null);
        else if (part.equipPart != selectedEquipPart)
            lesson.SetFocus(window, contentView.equipItemCells[(int)part.cellPosition].button, null);
        else
            lesson.SetFocus(window, contentView.equipUpgradeButton, null);
    }

    /// <summary>Puts on the best items for players who have not found the button for that yet.</summary>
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
