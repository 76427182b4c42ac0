using static InventoryListResponsePacket;
using static TutorialTaskAbstract;

// Shows how something new comes on the bar. It looks each time what the player has done already.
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

    /// <summary>A skill that was paid for, or strikes, and does not lie on the bar yet, or else the largest pile of something useful.</summary>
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

    /// <summary>An empty slot, on the next page if this one is full, or else that of another thing.</summary>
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
