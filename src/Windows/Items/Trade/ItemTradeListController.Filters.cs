using static ItemDispCheck;
using static ItemElement;
using static StringTable.TableData;
using SortKind = SortFilterUtil.SortKind;

// Both sides are sorted and narrowed down by themselves. Using a control means its side.
public partial class ItemTradeListController
{
    /// <summary>Shows the side on which the player is anew.</summary>
    protected void SortAndFiltering(bool isUpdateScrollValue) => SortAndFiltering(selectingSide.sortKind, isUpdateScrollValue);

    protected virtual void SortAndFiltering(SortKind kind, bool isUpdateScrollValue)
    {
        selectingSide.sortKind = kind;
        selectingItemList.Sort(kind, equipChecker);
        selectingSide.Filter(isUpdateScrollValue);
    }

    /// <summary>The ways of sorting.</summary>
    protected virtual SortKind[] sortKinds => [SortKind.CATEGORY, SortKind.ALPHABET_ASC];

    /// <summary>The kinds of items that the menu of a side tells apart.</summary>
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
        side.sortDropDown.SetSilently(Math.Max(Array.IndexOf(sortKinds, side.sortKind), 0));
    }

    protected virtual void SetupFilteringDropdown(ItemTradeListSide side)
    {
        var choices = GetFilteringData();
        SetOptions(side.filterDropDown, choices.Select(choice => choice.name), index =>
        {
            Select(side);
            side.searchInputField.Text = "";
            side.itemDispButtons.AllDetailFilterOff();
            side.itemDispButtons.ChangeSubKindButton(choices[index].kinds, true);
            SortAndFiltering(true);
        });
    }

    /// <summary>The checks behind the button with the filters.</summary>
    protected virtual DetailFilteringElement[] detailGroups => AllGroups;

    protected virtual void CreateDetailFilteringButtons()
    {
        foreach (var side in sides)
        {
            foreach (var group in detailGroups)
                side.AddFilteringButton(group, currentContent!.filteringButtonTemplate, check => ClickFilteringButton(side, check));
        }
    }

    protected static void SetOptions(DropDown menu, IEnumerable<string> names, Action<int> choose)
    {
        menu.ClearOptions();
        menu.AddOptions(names);
        menu.OnValueChanged.Clear();
        menu.OnValueChanged.Add(choose);
    }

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
