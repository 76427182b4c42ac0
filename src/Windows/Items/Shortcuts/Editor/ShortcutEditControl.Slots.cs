/*
 * Changes slots on the bar's visible page. Pressing a slot or dropping an entry on it runs
 * SaveShortcutTask, which takes its entry from selectedData, so that must be set beforehand.
 * Dragging from slot to slot runs MoveShortcutTask, which swaps the two. Both tasks save each
 * write, redraw the bar, advance the lesson and then clear the choice.
 */
using System.Collections;
using static InventoryListResponsePacket;
using static ShortCutDataType;
using static StringTable;
using static StringTable.TableData;

// Puts entries into the slots of the visible page of the bar, and removes them.
public partial class ShortcutEditControl
{
    /// <summary>Called when the player presses a slot: the chosen entry goes there, or is removed if it is already there.</summary>
    void OnClickShortcut(int index)
    {
        if (selectedData is not null)
            StartTask(() => SaveShortcutTask(index, confirm: true, sameUnregist: true));
    }

    /// <summary>
    /// Unlike a press, a drop asks nothing, and dropping an entry on the slot that already holds it
    /// keeps it there.
    /// </summary>
    void OnDropShortcut(int index)
    {
        if (selectedData is not null)
            StartTask(() => SaveShortcutTask(index, confirm: false, sameUnregist: false));
    }

    void OnMoveShortcut(int from, int to)
    {
        // Checked before anything else, because SelectBar below changes the shared choice at once.
        if (isBusy)
            return;
        if (to >= 0)
        {
            StartTask(() => MoveShortcutTask(from, to));
            return;
        }
        // A negative target empties the slot: from 3 to -1 chooses an empty entry, which the task
        // then writes into slot 3.
        SelectBar(new());
        StartTask(() => SaveShortcutTask(from, confirm: false, sameUnregist: false));
    }

    IEnumerator SaveShortcutTask(int index, bool confirm, bool sameUnregist)
    {
        if (Bar.currentShortcuts is not { } group)
            yield break;
        // Read once before the dialog, so that the old content and the write refer to the same
        // page.
        var page = Bar.shortCutPageIndex;
        var before = GetOrCreateBarData(group.shortcutData[page, index]);
        var after = selectedData!;
        if (before.type == NONE && after.type == NONE)
            yield break;
        // The empty entry turns the save into a removal, and the dialog then shows nothing as the
        // new content.
        if (sameUnregist && before.IsSame(after))
            after = new();
        // Starts as true, so that a save without a dialog goes ahead.
        var isWanted = true;
        if (confirm)
            yield return ConfirmDialog(answer => isWanted = answer, before, after);
        if (!isWanted)
        {
            // With keys or gamepad, the choice is cleared, so that the next press of the cancel button leaves the window.
            if (CanvasManager.instance.isButtonMode)
                SelectBar(null);
            yield break;
        }
        group.ShortcutSet(page, index, CreateShortcutData(group, after), save: true);
        Bar.ShowSlots();
        // Both flags are computed again only after the write. A replaced skill that still lies in
        // another slot stays registered, so the flag can't simply be set to false.
        foreach (var data in (BarData[])[after, before])
        {
            data.registered = IsRegistered(data);
            window!.UpdateShortcut(data);
        }
        // Must come before SelectBar, which calls Guide: that reads the closing step set here.
        ShowLearned();
        SelectBar(null);
    }

    IEnumerator MoveShortcutTask(int from, int to)
    {
        if (Bar.currentShortcuts is not { } group)
            yield break;
        var page = Bar.shortCutPageIndex;
        // Both contents are read before either is written. A null slot becomes empty data, so
        // moving onto an empty slot leaves the source empty.
        var moved = group.shortcutData[page, from] ?? new();
        var other = group.shortcutData[page, to] ?? new();
        if (moved.kind == ShortcutKind.Non && other.kind == ShortcutKind.Non)
            yield break;
        // Moving from 1 to 4 puts the content of 1 into 4 and that of 4 into 1. The same entries
        // remain on the bar, so no registered flag needs an update.
        group.ShortcutSet(page, to, moved, save: true);
        group.ShortcutSet(page, from, other, save: true);
        Bar.ShowSlots();
        ShowLearned();
        SelectBar(null);
    }

    static ShortcutData CreateShortcutData(ShortcutGroup group, BarData data)
    {
        switch (data.metadata)
        {
            case Bag { itemElement: { } item } bag:
                // An item already on the bar keeps its existing instance; only a new one takes the
                // count and lock from the bag.
                return new ItemShortcutData(group.GetRegistedItemInstance(bag.itemUniqueNo) ?? new(item, bag.itemUniqueNo, bag.itemCount) { isLocked = bag.locked });
            // Both skill cases have the same metadata, so the guard for SKILL has to come before
            // the general case for special actions.
            case SkillItemElement item when data.type == SKILL:
                var skill = ShortCutManager.CreateSkill(item.skill_item_no, group.GetRegistedSkillInstance, Bar.SkillCoolingCheck)!;
                skill.skill.isIgnoreWeaponCheck = data.isIgnoreWeaponCheck;
                return skill;
            case SkillItemElement item:
                return new SpecialShortcutData(item, SpecialShortcutData.GetShortcutKind(item.trigger));
            case EmotionElement emotion:
                return new EmotionShortcutData(emotion);
            default:
                // Plain data clears the slot. An item whose element is missing ends up here as
                // well.
                return new();
        }
    }

    /// <summary>
    /// The answer arrives through resultAction while the caller waits for this coroutine, so the
    /// caller may read it only afterwards.
    /// </summary>
    static IEnumerator ConfirmDialog(Action<bool> resultAction, BarData before, BarData after)
    {
        var dialog = SkillChangeYesNoDialog.Create(resultAction, GetStringTable(ShortcutChangeUI1),
            GetStringTable(ShortcutChangeUI2) + GetStringTable(ShortcutChangeUI3), GetStringTable(ShortcutChangeUI4), GetStringTable(ShortcutChangeUI5));
        // Each argument picks a different overload by its delegate type; the one without
        // parameters stands for an empty slot.
        Show(before, dialog.SetBeforeItem, dialog.SetBeforeItem, dialog.SetBeforeItem, dialog.SetBeforeItem);
        Show(after, dialog.SetAfterItem, dialog.SetAfterItem, dialog.SetAfterItem, dialog.SetAfterItem);
        yield return TutorialTaskAbstract.SetFocus(TutorialTaskAbstract.Running<SkillShortcutTutorialTask>(), dialog, isYes: true, null);
    }

    static void Show(BarData data, Action showNothing, Action<Bag> showItem, Action<SkillItemElement> showSkill, Action<EmotionElement> showEmotion)
    {
        switch (data.metadata)
        {
            case Bag bag: showItem(bag); break;
            case SkillItemElement skill: showSkill(skill); break;
            case EmotionElement emotion: showEmotion(emotion); break;
            default: showNothing(); break;
        }
    }
}
