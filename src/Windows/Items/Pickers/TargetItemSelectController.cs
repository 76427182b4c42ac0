using System.Collections;
using System.Runtime.CompilerServices;
using Bag = InventoryListResponsePacket.Bag;

/// <summary>Lets the player choose one of the given items.</summary>
public sealed class TargetItemSelectController : TargetItemPicker<Bag?>
{
    AddOptions? addOptions;

    /// <param name="isViewSort">Whether the list can be sorted.</param>
    /// <param name="isViewFilter">Whether the list can be filtered.</param>
    /// <param name="firstSelectUniqueNo">Item that is chosen at first; -1 for none.</param>
    public sealed record AddOptions(bool isViewSort, bool isViewFilter, long firstSelectUniqueNo);

    /// <summary>Opens the window. Calls back with the chosen item, or with null if the player goes back.</summary>
    public static TargetItemSelectController Create(Action<Bag?> resultAction, Bag[] items, string title, AddOptions? addOptions = null)
    {
        var window = Create<TargetItemSelectController>(resultAction, items, title, null);
        window.addOptions = addOptions;
        return window;
    }

    [ModuleInitializer]
    internal static void Register() => HomePointReturnControl_ManualRevive_Item.chooseItem = (resultAction, items, title) => Create(resultAction, items, title);

    protected override IEnumerator StartWindow()
    {
        yield return base.StartWindow();
        // A pad has already chosen the first row, and the hand points at the button for it.
        if (itemList.selectingCellItemUniqueNo == 0)
            lesson?.SetFocus(frameWindow, itemList, 0, null);
        if (addOptions is null)
            yield break;
        var page = currentContent!;
        page.SortDropDown.Object.Active = addOptions.isViewSort;
        page.FilterDownMenu.Object.Active = addOptions.isViewFilter;
        page.DisplayOptionButton.Object.Active = addOptions.isViewFilter;
        if (addOptions.firstSelectUniqueNo != -1)
            itemList.SelectItem(addOptions.firstSelectUniqueNo, true);
    }

    protected override void CreateCommand(Bag item)
    {
        base.CreateCommand(item);
        var button = AddButton(StringTable.GetStringTable(StringTable.TableData.EnterUI1), item, OnClickOk, isMain: true);
        lesson?.SetFocus(frameWindow, button, null);
    }

    void OnClickOk(Bag item)
    {
        if (!item.locked)
            Answer(item);
        else
            AskForLocked(() =>
            {
                if (this.Exists())
                    Answer(item);
            });
    }
}
