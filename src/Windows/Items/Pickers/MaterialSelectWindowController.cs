using System.Collections;
using Equip;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

/// <summary>Lets the player choose a piece of equipment that is used up as material.</summary>
public sealed class MaterialSelectWindowController : TargetItemPicker<Bag?>
{
    /// <summary>Opens the window. Calls back with the chosen item, or with null if the player goes back.</summary>
    public static MaterialSelectWindowController Create(Action<Bag?> resultAction, IEnumerable<Bag> items, FrameWindowNavigation navigation,
        StringTable.TableData title = CreateUI17, EquipUpgradeCommand work = EquipUpgradeCommand.None)
    {
        var window = Create<MaterialSelectWindowController>(resultAction, [.. items], StringTable.GetStringTable(title), navigation);
        window.work = work;
        return window;
    }

    protected override IEnumerator StartWindow()
    {
        yield return base.StartWindow();
        var page = currentContent!;
        page.SortDropDown.Object.Active = false;
        page.FilterDownMenu.Object.Active = false;
        page.DisplayOptionButton.Object.Active = false;
        frameWindowNavigation.PushFrameWindow(this, false);
        // A pad has already chosen the first row, and the hand points at the button for it.
        if (itemList.selectingCellItemUniqueNo == 0)
            lesson?.SetFocus(frameWindow, itemList, 0, null);
    }

    protected override void CreateCommand(Bag item)
    {
        base.CreateCommand(item);
        var button = AddButton(StringTable.GetStringTable(EquipEvolutionMainUI15), item, chosen => Answer(chosen), isMain: true);
        lesson?.SetFocus(frameWindow, button, null);
    }
}
