/*
 * Leads the player through putting an item on the bar during the shortcut lesson. Guide keeps no
 * step of its own: each call derives the next target from the window's state, from item tab to
 * item to slot, and ends at the close button.
 */
using static InventoryListResponsePacket;
using static TutorialTaskAbstract;

// Shows how something new comes on the bar. It looks each time what the player has done already.
public partial class ShortcutEditControl
{
    void Guide()
    {
        if (Running<SkillShortcutTutorialTask>() is not { } lesson)
            return;
        var page = pageDatas.Find(page => page.id == ItemId);
        // Of the items not yet on the bar, the one with the largest count is taken; null means
        // that none is left.
        var news = page?.elements.Where(data => !data.registered).MaxBy(data => (data.metadata as Bag?)?.itemCount);
        if (news is null || lesson.CheckStep(BaseStep.ToClose))
        {
            lesson.LeadOut();
            lesson.SetFocus(window!, window!.closeButton, null);
        }
        else if (selectTabId != ItemId)
            lesson.SetFocus(window!, window!.TabOf(ItemId), null);
        else if (selectedData != news)
            lesson.SetFocus(window!, window!.BarOf(news), null);
        else
            lesson.SetFocus(window!, UIManager.inst.mainUI!.skillTouchButtons[FindRoom()], null);
    }

    /// <summary>An empty slot, or that of another thing.</summary>
    static int FindRoom()
    {
        var slots = Enumerable.Range(0, Bar.slotNum).Select(slot => Bar.currentShortcuts!.shortcutData[Bar.shortCutPageIndex, slot]?.shortCutClassType ?? ShortCutDataType.NONE).ToList();
        // Without an empty slot, the first item slot is used. If there is neither, IndexOf gives
        // -1, which becomes slot 0.
        return Math.Max(0, slots.Contains(ShortCutDataType.NONE) ? slots.IndexOf(ShortCutDataType.NONE) : slots.IndexOf(ShortCutDataType.ITEM));
    }
}
