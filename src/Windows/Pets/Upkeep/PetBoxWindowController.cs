using System.Collections;
using System.Runtime.CompilerServices;
using Equip;
using Morvik.Pet;
using Morvik.Util;
using static StringTable.TableData;

/// <summary>All pets of the player, and what can be done with one of them.</summary>
public sealed partial class PetBoxWindowController : PetPreviewWindowControllerAbstract
{
    PetContentDataObject? data;
    PetCellViewListController list = null!;
    PetListContentView view = null!;

    /// <summary>What the skills of the guild add to prices.</summary>
    float styleBonusRate;

    public override string frameTitle => StringTable.GetStringTable(PetManageUI27);

    PetContentDataObject pets => data!;

    public static PetBoxWindowController Create(PetContentDataObject? petContentData, FrameWindowNavigation? navigation)
    {
        var window = Create<PetBoxWindowController>(navigation);
        window.data = petContentData;
        return window;
    }

    [ModuleInitializer]
    internal static void Register() =>
        PetMenuWindowController.AddWindow(PetMenuWindowController.CategoryType.Box, PetManageUI27, "menu-bag", (pets, navigation) => Create(pets, navigation));

    protected override IEnumerator StartWindow()
    {
        if (data is null)
            yield return CommonUtilBase.WhileConnecting(PetContentDataObject.Load(loaded => data = loaded));
        yield return CommonUtilBase.WhileConnecting(GuildSkillUtil.GetSellUpSkillStatus(rate => styleBonusRate = rate));
        ShowPage(PetListContentView.path, UiWindowNameEnum.PetManageWindow);
    }

    public override void OnStartContent(CategoryInfo info)
    {
        view = (PetListContentView)info.contentView!;
        SetButton(view.GenericButton1, view.GenericButton1Text, PetStrollUI2, Feed);
        SetButton(view.GenericButton2, view.GenericButton2Text, PetBoxUI13, ChangeLock);
        SetButton(view.GenericButton3, view.GenericButton3Text, PetBoxUI28, ConvertCrystal);
        SetButton(view.GenericButton4, view.GenericButton4Text, UpgradeUISelectUI3, Evolve);
        SetButton(view.GenericButton5, view.GenericButton5Text, PetSellUI11, Sell);
        list = new(view.ContentArea);
        list.Follow(view.DropDown, view.NoContentText);
        foreach (var pet in pets.PossessionPets)
            list.AddCell(PetContentCellViewController.Create(pet, OnClickPetCell));
        Sort();
        Choose(list.GetFirstCell());
    }

    void SetButton(Button button, Text label, StringTable.TableData name, Func<PetContentCellViewController, IEnumerator> task)
    {
        label.Value = StringTable.GetStringTable(name);
        button.OnClick.Add(() =>
        {
            if (list.CurrentSelect is { } cell && !taskBlockGroup.isBlocking)
                StartTask(taskBlockGroup.Blocking(name, () => task(cell)));
        });
    }

    void OnClickPetCell(PetContentCellViewController? cell)
    {
        PreviewStart(view, cell?.PetData);
        foreach (var button in (Button[])[view.GenericButton1, view.GenericButton2, view.GenericButton4, view.GenericButton5])
            button.Interactable = cell is not null;
        view.GenericButton2Text.Value = StringTable.GetStringTable(cell is { PetData.lock_flg: true } ? PetBoxUI15 : PetBoxUI13);
        view.GenericButton3.Interactable = cell?.PetData.petsElement is { canConvertCrystal: true };
    }

    void Choose(PetContentCellViewController? cell)
    {
        if (cell is null)
            OnClickPetCell(null);
        else
            list.Select(cell);
        view.DropDownSideText.Value = pets.possessionText;
    }

    void Sort() => list.Sort(PetUtil.OwnedSorts[view.DropDown.Value]);

    /// <summary>Shows what has become of a pet; one that is gone leaves the list.</summary>
    IEnumerator Refresh(PetContentCellViewController cell)
    {
        yield return CommonUtilBase.WhileConnecting(pets.Update_PetInfo());
        if (pets.GetPetDataWithUniqueID(cell.PetData.pet_uid) is { pet_uid: > 0 } now)
        {
            cell.PetData = now;
            Sort();
            Choose(cell);
        }
        else
            TakeOut(cell);
    }

    void TakeOut(PetContentCellViewController cell)
    {
        pets.Remove(cell.PetData.pet_uid);
        Choose(list.Remove(cell, isDestroy: true) ?? list.GetFirstCell());
    }

    IEnumerator Feed(PetContentCellViewController cell)
    {
        yield return PetUpgradeUiContext.StartContext(cell.PetData, frameWindowNavigation);
        yield return Refresh(cell);
    }

    IEnumerator Evolve(PetContentCellViewController cell)
    {
        var isGrown = false;
        yield return EquipUpgradeUtil.PetEvolution(grown => isGrown = grown, cell.PetData, frameWindowNavigation);
        if (isGrown)
            yield return Refresh(cell);
    }
}
