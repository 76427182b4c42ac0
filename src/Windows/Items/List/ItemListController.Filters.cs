using static ItemDispCheck;
using static ItemElement;
using static StringTable.TableData;
using SortKind = SortFilterUtil.SortKind;

public partial class ItemListController
{
    static readonly Dictionary<FilteringType, List<NewItemKind>> KindsOfTypes = new()
    {
        [FilteringType.ASTERISK] = [NewItemKind.ASTERISK],
        [FilteringType.USE] = [NewItemKind.USE],
        [FilteringType.WEAPON] = [NewItemKind.WEAPON],
        [FilteringType.ARMOR] = [NewItemKind.ARMOR],
        [FilteringType.AVATAR] = [NewItemKind.AVATAR_WEAPON, NewItemKind.AVATAR_ARMOR],
        [FilteringType.COLLECTION] = [NewItemKind.COLLECTION],
    };

    /// <summary>Ways of sorting for windows in which the player looks for the best or the least valuable item.</summary>
    protected static readonly SortKind[] pickerSortKinds =
        [SortKind.CATEGORY, SortKind.ALPHABET_ASC, SortKind.Rank_Asc, SortKind.Rank_Desc, SortKind.Level_Asc, SortKind.Level_Desc];

    public static string FilteringTypeToString(FilteringType type) => type switch
    {
        FilteringType.ASTERISK => StringTable.GetStringTable(ItemBagMenuUI5),
        FilteringType.USE => StringTable.GetStringTable(ItemBagMenuUI6),
        FilteringType.WEAPON => StringTable.GetStringTable(ItemBagMenuUI7),
        FilteringType.ARMOR => StringTable.GetStringTable(ItemBagMenuUI8),
        FilteringType.AVATAR => StringTable.GetStringTable(SubMenuUI7),
        FilteringType.COLLECTION => StringTable.GetStringTable(ItemBagMenuUI11),
        FilteringType.AvatarWeapon => StringTable.GetStringTable(ItemBagMenuUI9),
        FilteringType.AvatarArmor => StringTable.GetStringTable(ItemBagMenuUI10),
        _ => "",
    };

    public static List<string> FilteringTypesToStrings(IEnumerable<FilteringType> types) => [.. types.Select(FilteringTypeToString)];

    public void SortAndFiltering(SortKind kind, bool isUpdateScrollValue = true)
    {
        sortKind = kind;
        itemList.Sort(OrderOf(kind));
        itemList.Filtering(searchWord, currentContent!.itemDispButtons, currentContent.itemDispButtons.IsAllDisableCheck, isUpdateScrollValue);
        CheckDisplayableItem();
    }

    protected virtual SortFilterUtil.RefComparison OrderOf(SortKind kind) => SortFilterUtil.SortRefComparison(kind, itemList.equipChecker!);

    protected virtual void SortAndFiltering(bool isUpdateScrollValue = true) => SortAndFiltering(sortKind, isUpdateScrollValue);

    /// <summary>Sets the ways of sorting.</summary>
    protected virtual void CreateSortElement() => SetSortKinds(SortKind.CATEGORY, SortKind.ALPHABET_ASC);

    protected void SetSortKinds(params SortKind[] kinds)
    {
        var menu = currentContent!.SortDropDown;
        menu.ClearOptions();
        menu.AddOptions(SortFilterUtil.ConvertSortKindToStrings(kinds)!);
        menu.OnValueChanged.Clear();
        menu.OnValueChanged.Add(index => SortAndFiltering(kinds[index], true));
        menu.SetSilently(Math.Max(Array.IndexOf(kinds, sortKind), 0));
    }

    /// <summary>Sets the kinds of items by which the list can be filtered.</summary>
    protected virtual void SettingFilteringType() => filteringTypes =
        [FilteringType.ASTERISK, FilteringType.USE, FilteringType.WEAPON, FilteringType.ARMOR, FilteringType.AVATAR, FilteringType.COLLECTION];

    protected virtual void CreateDetailFilteringButtons()
    {
        foreach (var group in AllGroups)
            currentContent!.AddFilteringButton(group, ClickFilteringButton);
    }

    protected void ChangeSearchWord(string word)
    {
        // Clicking a button also ends the input in the search field. Keeps the list if the search word has not changed, because a new list
        // would remove the clicked button.
        if (word == searchWord)
            return;
        searchWord = word;
        SortAndFiltering(true);
    }

    protected void ChangeFilterByPulldown(FilteringType type)
    {
        var checks = currentContent!.itemDispButtons;
        checks.AllDetailFilterOff();
        filterType = (int)type;
        checks.ChangeSubKindButton(filterDatas[filterType], true);
        SortAndFiltering(true);
    }

    /// <summary>Switches a filter, and others that stand for the same items.</summary>
    protected void ClickFilteringButton(ItemDispCheck button)
    {
        currentContent!.itemDispButtons.Switch(button);
        if (itemList.isSingleSelectionMode)
            ResetSelectingCell();
        SortAndFiltering(true);
    }

    void CreateFilteringElement(DropDown menu)
    {
        menu.ClearOptions();
        menu.AddOptions(FilteringTypesToStrings(filteringTypes));
        menu.OnValueChanged.Clear();
        menu.OnValueChanged.Add(index => ChangeFilterByPulldown(filteringTypes[index]));
    }
}
