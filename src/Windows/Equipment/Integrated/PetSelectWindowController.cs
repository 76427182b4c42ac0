using System.Collections;
using Bag = InventoryListResponsePacket.Bag;
using SortKind = SortFilterUtil.SortKind;

namespace GELM.IntegrateEquip;

/// <summary>Lets the player choose a pet for a slot.</summary>
public sealed class PetSelectWindowController : TargetItemPicker<long?>
{
    List<PetData> pets = [];
    string command = "";

    /// <summary>Opens the window. Calls back with the chosen pet, or with null if the player goes back.</summary>
    /// <param name="resultAction">Receives the ID of the pet.</param>
    /// <param name="command">Text of the button.</param>
    /// <param name="pets">Pets to choose from.</param>
    /// <param name="navigation">Stack of windows on which the window opens.</param>
    public static PetSelectWindowController Create(Action<long?> resultAction, string command, List<PetData> pets, FrameWindowNavigation navigation)
    {
        var window = Create<PetSelectWindowController>(resultAction, [.. pets.Select(PetUtil.CreateFakePetItem).OfType<Bag>()], command, navigation);
        window.command = command;
        window.pets = pets;
        window.sortKind = SortKind.PET_CATEGORY;
        return window;
    }

    protected override IEnumerator StartWindow()
    {
        yield return base.StartWindow();
        frameWindowNavigation.PushFrameWindow(this, isOverlay: false);
        currentContent!.FilterDownMenu.Object.Active = false;
        currentContent.DisplayOptionButton.Object.Active = false;
        itemList.onLoadCell = (cell, item) => (cell.setStateText, cell.setStateColor) = (IsBusy(item) ? "E" : "", GameConstants.EMark_Color_Main);
        SortAndFiltering(SortKind.PET_CATEGORY);
    }

    protected override void CreateSortElement() => SetSortKinds([SortKind.PET_CATEGORY, .. pickerSortKinds[1..]]);

    protected override void SetDescription(Bag item)
    {
        CreateCommand(item);
        currentContent!.chosen.Show(item, itemList, PetUtil.CreatePetDesc(pets.Find(pet => pet.pet_uid == item.itemUniqueNo)));
    }

    protected override void CreateCommand(Bag item)
    {
        base.CreateCommand(item);
        if (!IsBusy(item))
            AddButton(command, item, chosen => Answer(chosen.itemUniqueNo), isMain: true);
    }

    static bool IsBusy(Bag item) => item.dummySortId != 0;
}
