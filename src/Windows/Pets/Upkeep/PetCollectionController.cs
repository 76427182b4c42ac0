/*
 * Shows the pet kinds named in the collection data as a searchable, sortable scroll list, with a
 * preview of the chosen one. StartWindow builds the full list once, and OnStartContent wires the
 * view's events. From then on, a change of sort order or search text runs ShowList, which derives
 * petCollectsDataList from the full list and resizes the scroller. The scroller fills its cells
 * through ShowRow. Both methods share petCollectsDataList and selectSellIndex, so a row index has
 * meaning only against the current filtered list.
 */
using System.Collections;
using System.Runtime.CompilerServices;
using static StringTable.TableData;
using SortType = Morvik.Util.PetUtil.SortType;

/// <summary>Picture book of all pets in the game.</summary>
public sealed class PetCollectionController : FrameWindowController
{
    /// <summary>
    /// Upper limit for the cell views requested in ShowList: 200 matches ask for 15 cells, 4
    /// matches ask for 4.
    /// </summary>
    const int MostRows = 15;

    /// <summary>
    /// The drop-down gets its options in this order and its value indexes this array, so value 1
    /// means Name.
    /// </summary>
    static readonly SortType[] sortType = [SortType.Default, SortType.Name, SortType.RarelityAscending, SortType.RarelityDescending];

    /// <summary>All pets of the book, and those that match the search.</summary>
    List<PetsElement> allPetDataList = [], petCollectsDataList = [];
    PetCollectionContentView view = null!;
    int selectSellIndex;

    public override string frameTitle => StringTable.GetStringTable(PetCollectBookUI1);

    public static PetCollectionController Create(FrameWindowNavigation? navi = null) => Create<PetCollectionController>(navi);

    [ModuleInitializer]
    internal static void Register() => MainMenuExec.AddEntry(MainMenuExec.UIManagerKind.PET_COLLECTS,
        () => GlobalResources.instance.constData.enableIntegratePetBox ? PetWindowContext.Open() : Create().Object);

    protected override IEnumerator StartWindow()
    {
        // OfType drops the nulls that come from entries whose number has no known pet.
        allPetDataList = [.. GlobalResources.instance.petCollectsData.elements.Select(entry => PetUtil.GetPetsElement(entry.pet_no)).OfType<PetsElement>()];
        AddCategory(0, frameTitle, PetCollectionContentView.path, UiWindowNameEnum.PetCollectionMenu);
        SelectCategoryById(0);
        frameWindowNavigation.PushFrameWindow(this, false);
        yield break;
    }

    public override void OnStartContent(CategoryInfo info)
    {
        view = (PetCollectionContentView)info.contentView!;
        view.sortDropDown.ClearOptions();
        view.sortDropDown.AddOptions(PetUtil.SortTypeToNames(sortType));
        view.sortDropDown.OnValueChanged.Add(_ => ShowList());
        view.searchPlaceholderlText.Value = StringTable.GetStringTable(ItemBagMenuUI45);
        view.searchInputField.OnValueChanged.Add(_ => ShowList());
        // Attached before the first ShowList, so that cells loaded because of that call are
        // filled.
        view.smartScrollController.onLoadCellEvent.Add(ShowRow);
        ShowList();
    }

    /// <summary>Fills the list after sorting or searching, and chooses the first pet.</summary>
    void ShowList()
    {
        // This query is lazy. It runs inside Sort, which copies the matches into a new list and
        // leaves allPetDataList as it was.
        var fitting = allPetDataList.Where(pet => view.searchInputField.Text.IsFoundIn(pet.pet_name));
        petCollectsDataList = Sort(fitting, sortType[view.sortDropDown.Value]);
        selectSellIndex = 0;
        var rows = view.smartScrollController;
        rows.ClearCellList();
        rows.contentCount = petCollectsDataList.Count;
        rows.cellViewCount = Math.Min(petCollectsDataList.Count, MostRows);
        // If nothing matches, the preview is not touched and still shows the previous pet.
        if (petCollectsDataList is [var first, ..])
            Preview(first);
    }

    static List<PetsElement> Sort(IEnumerable<PetsElement> pets, SortType type)
    {
        // The later sorts are stable, so this order settles ties: pets 12 and 7 of equal rarity
        // come out as 7, 12.
        var order = pets.OrderBy(pet => pet.pet_no);
        // In this list, ascending and descending rarity have the opposite meaning: ascending begins with the rarest pets.
        return type switch
        {
            SortType.Name => [.. order.OrderBy(pet => pet.pet_name, StringComparer.Ordinal)],
            SortType.RarelityAscending => [.. order.Order(Comparer<PetsElement>.Create((a, b) => PetsElement.CompareRarity(b, a)))],
            SortType.RarelityDescending => [.. order.Order(Comparer<PetsElement>.Create(PetsElement.CompareRarity))],
            _ => [.. order],
        };
    }

    void ShowRow(SceneObject row, int index)
    {
        if (index >= petCollectsDataList.Count)
            return;
        var cell = row.Get<PetCollectionCell>()!;
        var pet = petCollectsDataList[index];
        cell.SetBarInfo(pet);
        cell.isSelected = index == selectSellIndex;
        cell.button.GetOrAddComponent<PressedByFocus>().next = view.descSwitchButton;
        // Assigned rather than added, so loading the row again replaces the handler that held the
        // old index and pet.
        cell.onClickEvent = () =>
        {
            selectSellIndex = index;
            // Updates the cells that the scroller holds now. ShowRow sets the mark for cells
            // loaded later.
            foreach (var other in view.smartScrollController.cellViewList)
                other.Get<PetCollectionCell>()!.isSelected = other == row;
            Preview(pet);
        };
    }

    void Preview(PetsElement pet)
    {
        view.PreviewStart(pet);
        view.SetDetailInfo($"{pet.pet_name}\n{PetUtil.GetPetStatusEffect(pet, 1)}");
    }
}
