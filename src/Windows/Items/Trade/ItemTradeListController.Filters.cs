/*
 * Connects the sort menu, filter menu, detail filter buttons and search field of both lists to one
 * shared step that sorts and then filters. That step works on selectingSide, so each handler calls
 * Select for its own side before it changes anything. The menus and buttons are set up per side
 * while the page starts, before the first sorting.
 */
using static ItemDispCheck;
using static ItemElement;
using static StringTable.TableData;
using SortKind = SortFilterUtil.SortKind;

// Each list is sorted and filtered on its own. Using a control gives its list the focus.
public partial class ItemTradeListController
{
    /// <summary>Sorts and filters the list that has the focus.</summary>
    protected void SortAndFiltering(bool isUpdateScrollValue) => SortAndFiltering(selectingSide.sortKind, isUpdateScrollValue);

    /// <summary>
    /// Stores the kind on the side, so that later searches and filter changes, which pass no kind,
    /// keep the chosen order.
    /// </summary>
    protected virtual void SortAndFiltering(SortKind kind, bool isUpdateScrollValue)
    {
        selectingSide.sortKind = kind;
        selectingItemList.Sort(kind, equipChecker);
        selectingSide.Filter(isUpdateScrollValue);
    }

    /// <summary>
    /// Menu entries are matched to kinds by index, so an override must return the same order on
    /// each call.
    /// </summary>
    protected virtual SortKind[] sortKinds => [SortKind.CATEGORY, SortKind.ALPHABET_ASC];

    /// <summary>Kinds of items in the filter menu of each list.</summary>
    protected virtual (string name, List<NewItemKind> kinds)[] GetFilteringData() =>
    [
        (StringTable.GetStringTable(ItemBagMenuUI5), [NewItemKind.ASTERISK]),
        (StringTable.GetStringTable(ItemBagMenuUI6), [NewItemKind.USE]),
        (StringTable.GetStringTable(ItemBagMenuUI7), [NewItemKind.WEAPON]),
        (StringTable.GetStringTable(ItemBagMenuUI8), [NewItemKind.ARMOR]),
        (StringTable.GetStringTable(SubMenuUI7), [NewItemKind.AVATAR_WEAPON, NewItemKind.AVATAR_ARMOR]),
        (StringTable.GetStringTable(ItemBagMenuUI11), [NewItemKind.COLLECTION]),
    ];

    protected virtual void SetupSortDropdown(ItemTradeListSide side)
    {
        SetOptions(side.sortDropDown, SortFilterUtil.ConvertSortKindToStrings(sortKinds)!, index =>
        {
            Select(side);
            SortAndFiltering(sortKinds[index], true);
        });
        // A kind missing from sortKinds gives -1, which Math.Max turns into the first entry.
        side.sortDropDown.SetSilently(Math.Max(Array.IndexOf(sortKinds, side.sortKind), 0));
    }

    protected virtual void SetupFilteringDropdown(ItemTradeListSide side)
    {
        var choices = GetFilteringData();
        SetOptions(side.filterDropDown, choices.Select(choice => choice.name), index =>
        {
            Select(side);
            // A menu choice replaces the searched word and the detail filters instead of narrowing
            // them further.
            side.searchInputField.Text = "";
            side.itemDispButtons.AllDetailFilterOff();
            side.itemDispButtons.ChangeSubKindButton(choices[index].kinds, true);
            SortAndFiltering(true);
        });
    }

    /// <summary>Filters behind the filter button.</summary>
    protected virtual DetailFilteringElement[] detailGroups => AllGroups;

    protected virtual void CreateDetailFilteringButtons()
    {
        foreach (var side in sides)
        {
            foreach (var group in detailGroups)
                side.AddFilteringButton(group, currentContent!.filteringButtonTemplate, check => ClickFilteringButton(side, check));
        }
    }

    /// <summary>
    /// Old handlers are cleared first, so setting up a menu again doesn't make one choice run
    /// twice.
    /// </summary>
    protected static void SetOptions(DropDown menu, IEnumerable<string> names, Action<int> choose)
    {
        menu.ClearOptions();
        menu.AddOptions(names);
        menu.OnValueChanged.Clear();
        menu.OnValueChanged.Add(choose);
    }

    /// <summary>
    /// Switches one check and leaves the others and the searched word as they are, so filters can
    /// be combined.
    /// </summary>
    protected void ClickFilteringButton(ItemTradeListSide side, ItemDispCheck check)
    {
        Select(side);
        side.itemDispButtons.Switch(check);
        side.itemList.ResetSelectingCell(false, true);
        SortAndFiltering(true);
    }

    void SearchIn(ItemTradeListSide side)
    {
        Select(side);
        SortAndFiltering(true);
    }
}
