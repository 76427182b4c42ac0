using static InventoryListResponsePacket;
using static TutorialTaskAbstract;

// Lesson that shows newcomers how to put a new skill on the bar. Each step depends on what the player has already done.
public partial class ShortcutEditControl
{
    void Guide()
    {
        if (Running<SkillShortcutTutorialTask>() is not { } lesson)
            return;
        window!.shownSlot = -1;
        var (tab, news) = FindNews();
        if (news is null || lesson.CheckStep(BaseStep.ToClose))
        {
            lesson.LeadOut();
            lesson.SetFocus(window, window.closeButton, null);
        }
        else if (selectTabId != tab)
            lesson.SetFocus(window, window.TabOf(tab), null);
        else if (selectedData != news)
            lesson.SetFocus(window, window.BarOf(news), null);
        else
        {
            window.shownSlot = FindRoom();
            lesson.SetFocus(window, UIManager.inst.mainUI!.skillTouchButtons[window.shownSlot], null);
        }
    }

    static void ShowLearned()
    {
        GameSystem.inst.tutorialFlowManager.MarkLearned(TutorialActionElement.ActionType.SkillShortcut);
        Running<SkillShortcutTutorialTask>()?.SetStep(BaseStep.ToClose);
    }

    /// <summary>
    /// New entry for the bar: a learned skill that cost points or does damage, or else the largest stack of a useful item.
    /// </summary>
    (int tab, BarData? news) FindNews()
    {
        foreach (var page in pageDatas)
        {
            if (Array.Find(page.elements, data => data is { type: ShortCutDataType.SKILL, registered: false, isIgnoreWeaponCheck: false,
                metadata: SkillItemElement { trigger: SkillItemElement.SkillTrigger.ACTIVE } and ({ costPoint: > 0 } or { hitDamValue: > 0 }) }) is { } skill)
                return (page.id, skill);
        }
        var things = pageDatas.Find(page => page.id == ItemId)?.elements ?? [];
        return (ItemId, things.Where(data => !data.registered).MaxBy(data => (data.metadata as Bag?)?.itemCount));
    }

    /// <summary>Finds an empty slot, if necessary on another page, or else one whose content can be replaced.</summary>
    static int FindRoom()
    {
        for (var turn = 0; turn < Bar.ShortcutPageMax; turn++)
        {
            var page = (Bar.shortCutPageIndex + turn) % Bar.ShortcutPageMax;
            if (KindsOn(page).IndexOf(ShortCutDataType.NONE) is >= 0 and var room)
            {
                Bar.ShortCutChange(page);
                return room;
            }
        }
        return Math.Max(0, KindsOn(Bar.shortCutPageIndex).IndexOf(ShortCutDataType.ITEM));
    }

    static List<ShortCutDataType> KindsOn(int page) =>
        [.. Enumerable.Range(0, Bar.slotNum).Select(slot => Bar.currentShortcuts!.shortcutData[page, slot]?.shortCutClassType ?? ShortCutDataType.NONE)];
}
