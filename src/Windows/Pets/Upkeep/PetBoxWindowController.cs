/*
 * Lists the player's pets and offers five tasks for the chosen one. StartWindow loads the pets and
 * the selling bonus before it shows the page, which needs them. SetButton ties each button to a
 * task that runs under taskBlockGroup, so that two tasks do not work on the list at once. Feed and
 * a successful Evolve go on to Refresh, which fetches the pets again, while ConvertCrystal and
 * Sell use TakeOut to drop the pet from data and list. Both paths end in Choose, which sets the
 * selection and thereby the preview and buttons.
 */
using System.Collections;
using System.Runtime.CompilerServices;
using SystemExtension.GameNumber;
using Equip;
using Morvik.Pet;
using static DialogBase;
using static ServerApiResult;
using static StringTable.TableData;

/// <summary>Window with all pets of the player, in which they are fed, locked, evolved, sold or exchanged for a keepsake.</summary>
public sealed class PetBoxWindowController : PetPreviewWindowControllerAbstract
{
    /// <summary>
    /// May be null until StartWindow has loaded it; read it through pets after that.
    /// </summary>
    PetContentDataObject? data;
    PetCellViewListController list = null!;
    PetListContentView view = null!;

    /// <summary>Bonus on selling prices that the guild's skills give.</summary>
    float styleBonusRate;

    public override string frameTitle => StringTable.GetStringTable(PetManageUI27);

    PetContentDataObject pets => data!;

    public static PetBoxWindowController Create(PetContentDataObject? petContentData, FrameWindowNavigation? navigation)
    {
        var window = Create<PetBoxWindowController>(navigation);
        window.data = petContentData;
        return window;
    }

    /// <summary>
    /// Runs when the module loads, and so before a menu window builds its tabs from the registered
    /// entries.
    /// </summary>
    [ModuleInitializer]
    internal static void Register() =>
        PetMenuWindowController.AddWindow(PetMenuWindowController.CategoryType.Box, PetManageUI27, "menu-bag", (pets, navigation) => Create(pets, navigation));

    protected override IEnumerator StartWindow()
    {
        if (data is null)
            yield return CommonUtilBase.WhileConnecting(PetContentDataObject.Load(loaded => data = loaded));
        // If no rate arrives, the bonus stays 0 and Sell shows the price with that.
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
        list = new(view.ContentArea) { MainAction = view.GenericButton1 };
        list.Follow(view.DropDown, view.NoContentText);
        // Avatars are listed here too, although PetSelectWindowController leaves them out.
        foreach (var pet in pets.PossessionPets)
            list.AddCell(PetContentCellViewController.Create(pet, OnClickPetCell));
        // Has to come before the choice, so that the topmost cell in the current order is
        // selected.
        Sort();
        Choose(list.GetFirstCell());
    }

    /// <summary>
    /// Sets a button's label and its task. The label of the second button is only a first value,
    /// since OnClickPetCell changes it with the lock.
    /// </summary>
    void SetButton(Button button, Text label, StringTable.TableData name, Func<PetContentCellViewController, IEnumerator> task)
    {
        label.Value = StringTable.GetStringTable(name);
        button.OnClick.Add(() =>
        {
            // The cell is read at the click, so the task gets the current choice. A click without
            // a choice or during another task is dropped, not queued.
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
        // Has a rule of its own: without a cell or a petsElement the pattern fails, and the button
        // is disabled just as for kinds that cannot be converted.
        view.GenericButton3.Interactable = cell?.PetData.petsElement is { canConvertCrystal: true };
    }

    /// <summary>
    /// Null means that the list is empty. There is no cell to select then, so the handler is called
    /// directly to clear the preview and disable the buttons.
    /// </summary>
    void Choose(PetContentCellViewController? cell)
    {
        if (cell is null)
            OnClickPetCell(null);
        else
            list.Select(cell);
        // Set here because removals pass through this method, and the text must follow the number
        // of pets.
        view.DropDownSideText.Value = pets.possessionText;
    }

    void Sort() => list.Sort(PetUtil.OwnedSorts[view.DropDown.Value]);

    /// <summary>Updates the row of a pet after it has changed, or removes the row if the pet is gone.</summary>
    IEnumerator Refresh(PetContentCellViewController cell)
    {
        yield return CommonUtilBase.WhileConnecting(pets.Update_PetInfo());
        // A pet that is gone is recognised by the lack of a positive pet_uid in the result.
        if (pets.GetPetDataWithUniqueID(cell.PetData.pet_uid) is { pet_uid: > 0 } now)
        {
            cell.PetData = now;
            // The new data can change the pet's place in the order. Selecting the cell afterwards
            // redraws preview and buttons from that data.
            Sort();
            Choose(cell);
        }
        else
            TakeOut(cell);
    }

    void TakeOut(PetContentCellViewController cell)
    {
        // Removed from the data first, so that the text that Choose reads from pets no longer
        // counts this pet.
        pets.Remove(cell.PetData.pet_uid);
        // The cell that the list returns is chosen next, or else the first one. After the last pet
        // has gone both are null, and Choose shows the empty state.
        Choose(list.Remove(cell, isDestroy: true) ?? list.GetFirstCell());
    }

    IEnumerator Feed(PetContentCellViewController cell)
    {
        // The feeding window gives back no outcome, so the pet is fetched again in any case.
        yield return PetUpgradeUiContext.StartContext(cell.PetData, frameWindowNavigation);
        yield return Refresh(cell);
    }

    IEnumerator Evolve(PetContentCellViewController cell)
    {
        var isGrown = false;
        yield return EquipUpgradeUtil.PetEvolution(grown => isGrown = grown, cell.PetData, frameWindowNavigation);
        // Nothing is fetched if the evolution was cancelled or failed, as isGrown is then still
        // false.
        if (isGrown)
            yield return Refresh(cell);
    }

    // Locking pets, sending them off in exchange for a keepsake, and selling them.

    IEnumerator ChangeLock(PetContentCellViewController cell)
    {
        // The state to ask for is the opposite of the current one. The cell keeps its old data
        // until the server agrees.
        var isLocked = !cell.PetData.lock_flg;
        var result = GAMEAPIRESULT_FAIL;
        yield return CommonUtilBase.WhileConnecting(pets.ChangeFavorite(answer => result = answer, cell.PetData.pet_uid, isLocked));
        if (result != GAMEAPIRESULT_OK)
        {
            yield return OkDialog.Tell(PetBoxUI22);
            yield break;
        }
        cell.PetData = cell.PetData with { lock_flg = isLocked };
        InformTextWindow.ShowText(StringTable.GetStringTable(isLocked ? PetBoxUI19 : PetBoxUI21));
        // Follows the same rule as OnClickPetCell: PetBoxUI15 for a locked pet, PetBoxUI13 for an
        // unlocked one.
        view.GenericButton2Text.Value = StringTable.GetStringTable(isLocked ? PetBoxUI15 : PetBoxUI13);
    }

    IEnumerator ConvertCrystal(PetContentCellViewController cell)
    {
        var pet = cell.PetData;
        var consts = GlobalResources.instance.constData;
        if (pet.petsElement is not { } kind || GlobalResources.instance.itemData.Find(consts.petCrystalItemNo) is not { } crystal)
            yield break;
        // Hindrance takes precedence over the level, so a locked pet below max_lv is reported as
        // locked. The typed default lets the condition yield null when the level is high enough.
        if ((Hindrance(pet) ?? (pet.st_lv < kind.max_lv ? PetBoxUI36 : default(StringTable.TableData?))) is { } reason)
        {
            yield return OkDialog.Tell(reason);
            yield break;
        }
        var isMeant = false;
        var result = GAMEAPIRESULT_FAIL;
        // Rounding up gives at least one crystal for any positive rate and rank: 0.25 at rank 2 is
        // 0.5 and becomes 1.
        var count = (int)MathF.Ceiling(consts.petCrystalRate * kind.rank);
        yield return YesNoDialog.Create(isYes => isMeant = isYes,
            $"{kind.pet_name} Lv{pet.st_lv} {PetUtil.GetLvPer(pet)}%\n{StringTable.GetStringTable(PetBoxUI29)}\n{crystal.fullName} x {count}{CaseNote(pet)}\n", BackgroundType.Tint).ForGood();
        if (!isMeant)
            yield break;
        yield return CommonUtilBase.WhileConnecting(CommonApi.PetConvertItemStart(answer => result = answer, pet.pet_uid));
        // Done before the message, so the next pet is already chosen behind it. The later steps do
        // not use the cell.
        if (result == GAMEAPIRESULT_OK)
            TakeOut(cell);
        // A failure for lack of room is explained with the crystal item; if NoRoomText has nothing
        // for the result, PetBoxUI31 is told.
        yield return OkDialog.Tell(result == GAMEAPIRESULT_OK ? PetBoxUI30 : NoRoomText.Of(result, crystal) ?? PetBoxUI31);
    }

    IEnumerator Sell(PetContentCellViewController cell)
    {
        var pet = cell.PetData;
        if (pet.petsElement is not { } kind)
            yield break;
        // A lock or an outing stops the sale before the player is asked; the level plays no part.
        if (Hindrance(pet) is { } reason)
        {
            yield return OkDialog.Tell(reason);
            yield break;
        }
        var isMeant = false;
        var result = GAMEAPIRESULT_FAIL;
        // The price includes the guild's bonus but is for display only, because the request sends
        // just the pet's uid.
        yield return YesNoDialog.Create(isYes => isMeant = isYes,
            $"{kind.pet_name} Lv{pet.st_lv}\n{StringTable.GetStringTable(PetSellUI6)}\n"
            + $"{StringTable.GetStringTable(PetSellUI4)}: {kind.PriceWith(styleBonusRate).MoneyText().MoneyPrefixed()}{CaseNote(pet)}",
            BackgroundType.Tint).ForGood();
        if (!isMeant)
            yield break;
        yield return CommonUtilBase.WhileConnecting(CommonApi.PetSellStart(answer => result = answer, pet.pet_uid));
        yield return OkDialog.Tell(result == GAMEAPIRESULT_OK ? ShopSellCountInputUI6 : NoRoomText.Of(result) ?? PetSellUI19);
        // The pet leaves the list once the message is closed; after a failure it stays there
        // unchanged.
        if (result == GAMEAPIRESULT_OK)
            TakeOut(cell);
    }

    /// <summary>
    /// Begins with its own line break, so it can be appended directly to a question. It is empty
    /// for a pet without crystal_flg and adds no blank line.
    /// </summary>
    static string CaseNote(PetData pet) => pet.crystal_flg ? $"\n{StringTable.LeavesItsCase}" : "";

    /// <summary>Reason why a pet can be neither sold nor exchanged for a keepsake; null if it can.</summary>
    static StringTable.TableData? Hindrance(PetData pet) => pet.lock_flg ? PetBoxUI37 : pet.IsOutWithSomebody ? PetBoxUI38 : null;
}
