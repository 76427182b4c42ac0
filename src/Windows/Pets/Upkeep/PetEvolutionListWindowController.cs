/*
 * Lists the owned pets that pass PetUtil.CheckEvolution and opens the evolution window for the one
 * that is clicked. UpdateInfo fetches the pets and rebuilds the cells, both at the start and when
 * the player comes back, so the list follows an evolution without a callback. It needs the view
 * and list that OnStartContent creates, so the page has to be shown first.
 */
using System.Collections;
using System.Runtime.CompilerServices;
using Morvik.Pet;
using static StringTable.TableData;

/// <summary>Lists the pets that have a next form.</summary>
public sealed class PetEvolutionListWindowController : FrameWindowController
{
    /// <summary>
    /// May be null when the window is created. StartWindow then loads it before UpdateInfo uses it.
    /// </summary>
    PetContentDataObject? data;
    PetCellViewListController list = null!;
    SortListContentView view = null!;

    public override string frameTitle => StringTable.GetStringTable(PetSynEvoMenuUI4);

    public static PetEvolutionListWindowController Create(PetContentDataObject? petContentData, FrameWindowNavigation? navigation)
    {
        var window = Create<PetEvolutionListWindowController>(navigation);
        window.data = petContentData;
        return window;
    }

    [ModuleInitializer]
    internal static void Register() => PetMenuWindowController.AddWindow(PetMenuWindowController.CategoryType.Evolution, PetSynEvoMenuUI2, "item-growing-ribbon",
        (pets, navigation) => Create(pets, navigation));

    public override void OnBackController()
    {
        base.OnBackController();
        StartTask(CommonUtilBase.WhileConnecting(UpdateInfo()));
    }

    protected override IEnumerator StartWindow()
    {
        if (data is null)
            yield return CommonUtilBase.WhileConnecting(PetContentDataObject.Load(loaded => data = loaded));
        ShowPage(SortListContentView.path, UiWindowNameEnum.PetManageWindow);
        yield return CommonUtilBase.WhileConnecting(UpdateInfo());
    }

    public override void OnStartContent(CategoryInfo info)
    {
        view = (SortListContentView)info.contentView!;
        view.DropDownSideText.Value = StringTable.GetStringTable(PetSynEvoMenuUI4);
        list = new(view.ContentArea) { SelectMode = PetCellViewListController.SelectType.None };
        list.Follow(view.DropDown, view.NoContentText);
    }

    IEnumerator UpdateInfo()
    {
        yield return data!.Update_PetInfo();
        // Cleared only after the fetch, so the old cells stay visible while it runs.
        list.RemoveAll();
        foreach (var pet in data.PossessionPets.Where(PetUtil.CheckEvolution))
            list.AddCell(PetContentCellViewController.Create(pet, cell => PetEvolutionWindowController.Create(null, cell.PetData, frameWindowNavigation)));
        // Cells are added unsorted, so sorting comes last. The drop-down's value is an index into
        // OwnedSorts.
        list.Sort(PetUtil.OwnedSorts[view.DropDown.Value]);
    }
}
