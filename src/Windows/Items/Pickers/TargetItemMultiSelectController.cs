/*
 * Collects a number of pieces per item and answers with a dictionary from item to count. The base
 * class fills the list; the button added by CreateCommand runs OnClickOk, which gathers the choice
 * and asks once if any of it is locked.
 */
using System.Collections;
using Bag = InventoryListResponsePacket.Bag;

/// <summary>Lets the player choose several items, and how many pieces of each.</summary>
public class TargetItemMultiSelectController : TargetItemPicker<Dictionary<Bag, int>>
{
    protected override bool isSingle => false;

    public static TargetItemMultiSelectController Create(Action<Dictionary<Bag, int>?> resultAction, Bag[] items, string title, FrameWindowNavigation? navigation) =>
        Create<TargetItemMultiSelectController>(resultAction, items, title, navigation);

    protected override IEnumerator StartWindow()
    {
        yield return base.StartWindow();
        frameWindowNavigation.PushFrameWindow(this, false);
    }

    // Without a limit, only the number of chosen pieces is shown.
    protected override void UpdateSelectionCount()
    {
        itemList.possibleSelectionCount = int.MaxValue;
        currentContent!.SelectCountText.Value = $"{itemList.totalStackCount}";
    }

    protected override void CreateCommand(Bag item)
    {
        base.CreateCommand(item);
        AddButton(StringTable.GetStringTable(StringTable.TableData.EnterUI1), item, _ => StartTask(OnClickOk()));
    }

    IEnumerator OnClickOk()
    {
        // Items with a count of 0 are dropped, so the answer can be an empty dictionary, whereas
        // going back gives null.
        var chosen = itemList.GetSelectingAllItem().Where(item => item.itemCount >= 1).ToDictionary(item => item, item => item.itemCount);
        var isMeant = true;
        if (chosen.Keys.Any(item => item.locked))
        {
            // Stays false unless the player agrees, so a refusal sends no answer and leaves the
            // window open.
            isMeant = false;
            yield return AskForLocked(() => isMeant = true);
        }
        if (isMeant)
            Answer(chosen);
    }
}
