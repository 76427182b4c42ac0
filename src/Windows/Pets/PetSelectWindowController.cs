/*
 * Lists the player's pets and lets one be taken along or sent back. StartWindow makes sure the
 * pets are loaded, OnStartContent builds the list, and OnClickPetCell brings preview and main
 * button in line with the chosen cell. The button starts PetStrollTask or PetLeaveTask, depending
 * on whether that pet is already out. Both send the change through ChangeTaking, renew the cells
 * concerned and then tell the result.
 */
using System.Collections;
using Morvik.Pet;
using static DialogBase;
using static ServerApiResult;
using static StringTable.TableData;

/// <summary>Lets the player choose the pet that accompanies their character.</summary>
public sealed class PetSelectWindowController : PetPreviewWindowControllerAbstract
{
    PetContentDataObject? data;
    PetCellViewListController list = null!;
    PetListContentView view = null!;

    public override string frameTitle => StringTable.GetStringTable(PetBoxUI7);

    PetContentDataObject pets => data!;

    public static PetSelectWindowController Create(PetContentDataObject? petContentData, FrameWindowNavigation? navigation)
    {
        var window = Create<PetSelectWindowController>(navigation);
        window.data = petContentData;
        return window;
    }

    protected override IEnumerator StartWindow()
    {
        if (data is null)
            yield return CommonUtilBase.WhileConnecting(PetContentDataObject.Load(loaded => data = loaded));
        ShowPage(PetListContentView.path, UiWindowNameEnum.PetManageWindow);
    }

    public override void OnStartContent(CategoryInfo info)
    {
        view = (PetListContentView)info.contentView!;
        view.GenericButton1.OnClick.Add(OnClickTakingButton);
        // The pet box uses the same page and gives these buttons tasks; here only the first has
        // one.
        foreach (var other in (Button[])[view.GenericButton2, view.GenericButton3, view.GenericButton4, view.GenericButton5])
            other.Object.Active = false;
        list = new(view.ContentArea) { MainAction = view.GenericButton1 };
        list.Follow(view.DropDown, view.NoContentText);
        // Avatars are left out. A pet without a petsElement does not match the pattern and is
        // therefore listed.
        foreach (var pet in pets.PossessionPets.Where(pet => pet.petsElement is not { isAvatar: true }))
            list.AddCell(PetContentCellViewController.Create(pet, OnClickPetCell));
        list.Sort(PetUtil.OwnedSorts[view.DropDown.Value]);
        // Taken after sorting, so it is the topmost cell. An empty list has nothing to select, so
        // the handler is called with null to show the text for no pet and disable the button.
        if (list.GetFirstCell() is { } first)
            list.Select(first);
        else
            OnClickPetCell(null);
        view.DropDownSideText.Value = pets.possessionText;
    }

    void OnClickPetCell(PetContentCellViewController? cell)
    {
        PreviewStart(view, cell?.PetData);
        // The check for a cell comes first because, with neither a cell nor a pet out, comparing
        // the two missing numbers would count as equal.
        var isOut = cell is not null && cell.PetData.pet_uid == pets.TakePet?.pet_uid;
        // A pet with crystal_flg cannot be taken along, but one that is already out can still be
        // sent back.
        view.GenericButton1.Interactable = isOut || cell is { PetData.crystal_flg: false };
        view.GenericButton1Text.Value = StringTable.GetStringTable(isOut ? PetBoxUI11 : PetBoxUI7);
    }

    void OnClickTakingButton()
    {
        if (list.CurrentSelect is { PetData.pet_uid: > 0 } cell && !taskBlockGroup.isBlocking)
            StartTask(cell.PetData.pet_uid == pets.TakePet?.pet_uid ? PetLeaveTask(cell) : PetStrollTask(cell));
    }

    IEnumerator PetStrollTask(PetContentCellViewController cell)
    {
        // Held until the method ends, thus also while its dialogs are open, and released when the
        // player declines.
        using var block = taskBlockGroup.Block();
        var pet = cell.PetData;
        // Remembered before the change, because TakePet can name another pet afterwards and the
        // cell of the former one must be renewed too.
        var before = pets.TakePet;
        // Starts as true because the question is only asked if a pet of known kind is already out.
        // With none out, the task goes straight to the request.
        var isMeant = true;
        var name = pet.petsElement?.pet_name ?? "";
        if (before?.petsElement is { } other)
            yield return YesNoDialog.Create(isYes => isMeant = isYes, StringTable.GetStringTable(PetBoxUI7),
                StringTable.GetStringTable(PetBoxUI8, other.pet_name, name), BackgroundType.Tint);
        if (!isMeant)
            yield break;
        var result = GAMEAPIRESULT_FAIL;
        var gain = "";
        yield return CommonUtilBase.WhileConnecting(Take());
        // If no pet was out, 0 is passed, which ShowAnew ignores.
        ShowAnew(before?.pet_uid ?? 0);
        ShowAnew(pet.pet_uid);
        OnClickPetCell(cell);
        yield return OkDialog.Create(null, StringTable.GetStringTable(PetBoxUI7), result == GAMEAPIRESULT_OK
            ? gain + StringTable.GetStringTable(PetBoxUI10, name)
            : StringTable.GetStringTable(PetBoxUI17));

        IEnumerator Take()
        {
            // The gains are requested only after the change has succeeded. If they do not arrive,
            // gain stays empty and the success message appears without them.
            yield return pets.ChangeTaking(answer => result = answer, pet.pet_uid, true, pet.pet_no);
            if (result == GAMEAPIRESULT_OK)
                yield return PetUtil.GetPetStatusEffectTask(info => gain = PetUtil.GetPetStatusWording(info, true) + "\n\n", pet);
        }
    }

    IEnumerator PetLeaveTask(PetContentCellViewController cell)
    {
        using var block = taskBlockGroup.Block();
        var pet = cell.PetData;
        var result = GAMEAPIRESULT_FAIL;
        // Sending a pet back uses the same call as taking it, with false and the pet number 0.
        yield return CommonUtilBase.WhileConnecting(pets.ChangeTaking(answer => result = answer, pet.pet_uid, false, 0));
        ShowAnew(pet.pet_uid);
        OnClickPetCell(cell);
        yield return OkDialog.Create(null, StringTable.GetStringTable(PetBoxUI11), result == GAMEAPIRESULT_OK
            ? StringTable.GetStringTable(PetBoxUI12, pet.petsElement?.pet_name ?? "")
            : StringTable.GetStringTable(PetBoxUI18));
    }

    /// <summary>
    /// Copies the current state from the pet data into the cell. A number that is not above 0, or
    /// that has no cell in the list, changes nothing.
    /// </summary>
    void ShowAnew(long uid)
    {
        if (pets.GetPetDataWithUniqueID(uid) is { pet_uid: > 0 } now && list.CellControllerList.Find(cell => cell.PetData.pet_uid == uid) is { } cell)
            cell.PetData = now;
    }
}
