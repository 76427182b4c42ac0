/*
 * Keeps rows of pets inside a layout area and tracks which of them are chosen. AddCell listens to
 * a row's OnClickBefore, so a click changes the choice here before the row's OnClick reaches the
 * window. AddCell, Remove and RemoveAll report the new count through ChangedValue, which also
 * switches the text that Follow sets up for an empty list. Sort reorders the list first and then
 * the objects on screen to match.
 */
using SortType = Morvik.Util.PetUtil.SortType;

/// <summary>List of pets that can be sorted, and whose rows can be chosen.</summary>
public class PetCellViewListController(LayoutRect contentArea)
{
    /// <summary>
    /// None ignores clicks, OnlyOne moves the choice to the clicked row, and Some switches each
    /// clicked row on or off.
    /// </summary>
    public enum SelectType { None, OnlyOne, Some }

    public event Action<int>? OnChangedValue;

    public SelectType SelectMode { get; set; } = SelectType.OnlyOne;

    /// <summary>Main button for the chosen pet. If there is one, keys and pad choose a pet by selecting its row.</summary>
    public Button? MainAction { get; init; }

    public List<PetContentCellViewController> CellControllerList { get; } = [];

    public PetContentCellViewController? CurrentSelect { get; private set; }

    /// <summary>
    /// An index past the end is ignored; a negative one is not allowed.
    /// </summary>
    public virtual void UpdateCellInfo(int index, PetData petData)
    {
        if (index < CellControllerList.Count)
            CellControllerList[index].PetData = petData;
    }

    public virtual void AddCell(PetContentCellViewController cell)
    {
        cell.Object.SetParent(contentArea.Object, keepWorld: false);
        CellControllerList.Add(cell);
        ChangedValue(CellControllerList.Count);
        cell.OnClickBefore += OnClick;
        if (MainAction is not null)
            cell.View.MainButton.GetOrAddComponent<PressedByFocus>().next = MainAction;
    }

    public virtual void RemoveAll()
    {
        // The choice is dropped while its row still exists, because unselecting changes the row's
        // check mark.
        Forget();
        CellControllerList.ForEach(cell => cell.Object.Destroy());
        CellControllerList.Clear();
        ChangedValue(0);
    }

    /// <summary>Removes a row, and returns the one that takes its place.</summary>
    public virtual PetContentCellViewController? Remove(PetContentCellViewController cell, bool isDestroy)
    {
        // Drops the current choice whichever row is removed, even if the row is not in this list.
        Forget();
        var at = CellControllerList.IndexOf(cell);
        if (at < 0)
            return null;
        cell.OnClickBefore -= OnClick;
        CellControllerList.RemoveAt(at);
        if (isDestroy)
            cell.Object.Destroy();
        ChangedValue(CellControllerList.Count);
        // With three rows, removing index 2 leaves two, and Min(2, 1) gives the new last row.
        // Removing the only row gives index -1, for which the result is null.
        return CellControllerList.ElementAtOrDefault(Math.Min(at, CellControllerList.Count - 1));
    }

    /// <summary>
    /// Ties are settled by pet_no, because List.Sort does not keep the order of equal elements.
    /// SortType.Default compares as 0 and so sorts by pet_no alone.
    /// </summary>
    public virtual void Sort(SortType type)
    {
        // Pets of an unknown kind come last, because they have no values for sorting.
        CellControllerList.Sort((a, b) => (a.PetData.petsElement, b.PetData.petsElement) switch
        {
            (null, null) => 0,
            (null, _) => 1,
            (_, null) => -1,
            var (first, second) => Compare(type, a.PetData, first, b.PetData, second) is not 0 and var order ? order : first.pet_no - second.pet_no,
        });
        // The order on screen follows the sibling index, not the list, so it is set anew for each
        // row.
        for (var i = 0; i < CellControllerList.Count; i++)
            CellControllerList[i].Object.SiblingIndex = i;
    }

    public PetContentCellViewController? GetFirstCell() => CellControllerList.FirstOrDefault();

    /// <summary>Chooses a row as if the player had clicked it.</summary>
    public void Select(PetContentCellViewController? cell) => cell?.View.MainButton.OnClick.Raise();

    /// <summary>
    /// Takes away the mark but keeps CurrentSelect; Forget does both.
    /// </summary>
    public void Cancel() => CurrentSelect?.UnSelect();

    protected virtual void ChangedValue(int count) => OnChangedValue?.Invoke(count);

    protected virtual void OnClick(PetContentCellViewController cell)
    {
        if (SelectMode == SelectType.None)
            return;
        if (SelectMode == SelectType.Some && cell.IsSelected)
            cell.UnSelect();
        else
        {
            if (SelectMode == SelectType.OnlyOne)
                Cancel();
            cell.OnSelect();
        }
        // Holds the row clicked last. In the mode Some this can be a row that has just been
        // unselected.
        CurrentSelect = cell;
    }

    /// <summary>Connects the list with a menu for sorting, and with a text that is shown while the list is empty.</summary>
    public void Follow(DropDown menu, Text noContentText)
    {
        menu.ClearOptions();
        menu.AddOptions(PetUtil.SortTypeToNames(PetUtil.OwnedSorts));
        // The options are added in the order of OwnedSorts, so the menu's index also picks the
        // sort type.
        menu.OnValueChanged.Add(order => Sort(PetUtil.OwnedSorts[order]));
        noContentText.Value = StringTable.GetStringTable(StringTable.TableData.PetManageUI31);
        // Set once here for the rows already present; the event below only reports later changes.
        noContentText.Object.Active = CellControllerList.Count == 0;
        OnChangedValue += count => noContentText.Object.Active = count == 0;
    }

    void Forget()
    {
        Cancel();
        CurrentSelect = null;
    }

    /// <summary>
    /// A positive result puts a after b. Bonuses sort from high to low: with 30 HP for a and 50 for
    /// b, 50 - 30 = 20 puts b first. Equal bonuses fall back to rarity, in the same order as
    /// RarelityDescending.
    /// </summary>
    static int Compare(SortType type, PetData a, PetsElement first, PetData b, PetsElement second) => type switch
    {
        SortType.Default => 0,
        SortType.Name => string.CompareOrdinal(first.pet_name, second.pet_name),
        SortType.LvAscending => a.st_lv - b.st_lv,
        SortType.LvDescending => b.st_lv - a.st_lv,
        SortType.RarelityAscending => PetsElement.CompareRarity(first, second),
        SortType.RarelityDescending => PetsElement.CompareRarity(second, first),
        _ => ValueOf(second, b.st_lv, type) - ValueOf(first, a.st_lv, type) is not 0 and var more ? more : PetsElement.CompareRarity(second, first),
    };

    /// <summary>
    /// Reads the bonus at the pet's current level. Types without a case of their own read add_dex,
    /// so Compare must handle name, level and rarity before it gets here.
    /// </summary>
    static int ValueOf(PetsElement kind, int level, SortType type)
    {
        var info = kind.StatusAt(level);
        return type switch
        {
            SortType.HP => info.add_hp,
            SortType.SP => info.add_sp,
            SortType.STR => info.add_str,
            SortType.INT => info.add_int,
            SortType.VIT => info.add_vit,
            SortType.MEN => info.add_men,
            _ => info.add_dex,
        };
    }
}
