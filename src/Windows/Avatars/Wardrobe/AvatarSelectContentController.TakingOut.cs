/*
 * Stores, drops and takes out the picked costumes. Picks live in _equipData by slot, while
 * _currentSelectedItem holds a costume that is being tried on until OnClickDecide stores it.
 * StartTakeOutTask compares the picks with the room at the destination, then either requests the
 * move or offers to open the garage window. Closing that window reloads the lists and starts the
 * check again. ShowPickCount reads the picks to switch the buttons, so it has to follow each
 * change to them.
 */
using System.Collections;
using static DialogBase;
using static ServerApiResult;
using static StringTable.TableData;

public partial class AvatarSelectContentController
{
    /// <summary>Drops all picks.</summary>
    public void Refresh()
    {
        _equipData.Refresh();
        _equipCategoryList.ForEach(site => _view.equipCategoryController.AddOrSet(site, _currentEquipData.Get(site), emphasize: false));
        ShowPickCount();
        EquipListUpdate();
    }

    public void OnClickBack()
    {
        _view.SwapMenuForCategoryAndEquip(true);
        _currentSelectedItem = null;
        // Reads the stored pick again, so a costume that was tried on but not decided disappears
        // from the preview.
        UpdatePreview();
    }

    public void OnClickDecide()
    {
        _equipData.Set(_currentEquipSite, _currentSelectedItem);
        // A null selection clears the pick, and the slot then falls back to the worn item without
        // emphasis.
        _view.equipCategoryController.AddOrSet(_currentEquipSite, _currentSelectedItem ?? _currentEquipData.Get(_currentEquipSite), _currentSelectedItem is not null);
        _currentSelectedItem = null;
        ShowPickCount();
        _view.SwapMenuForCategoryAndEquip(true);
    }

    public TaskHandle StartTakeOutTask() => StartTask(CheckInventoryRemnant(_destinationInventory) ? TakeOutTask() : OpenOrganizeWindow());

    /// <summary>Whether there is room for all picks.</summary>
    public bool CheckInventoryRemnant(InventoryType type)
    {
        var data = _avatarWarehouseData;
        var (places, weight) = type == InventoryType.BAG
            ? (data.MaxBagItemCount - data.BagItemCount, PlayerController.inst.playerStatus.maxWeight - data.BagWeight)
            : (data.MaxWarehouseItemCount - data.WarehouseItemCount, 0);
        // Storage is checked by count alone, so its weight of 0 is not read. Both values are
        // locals, so changes made through ref do not reach the data object.
        return type == InventoryType.BAG ? _equipData.CheckUseCapacity(ref places, ref weight) : _equipData.CheckUseCapacity_OnlyCount(ref places);
    }

    /// <summary>Lets the player make room first.</summary>
    IEnumerator OpenOrganizeWindow()
    {
        var isWanted = false;
        yield return YesNoDialog.Create(isYes => isWanted = isYes, StringTable.GetStringTable(AvatarWarehouseUI30),
            StringTable.GetStringTable(_destinationInventory == InventoryType.BAG ? AvatarWarehouseUI34 : AvatarWarehouseUI35));
        if (isWanted)
            GarageController.Create(_frameWindowCon.frameWindowNavigation).onCloseWindowEvent.Add(() => _frameWindowCon.StartTask(OnOrganized()));
    }

    IEnumerator OnOrganized()
    {
        // The room is worked out from stored counts, so these must be reloaded before the check is
        // repeated.
        yield return CommonUtilBase.WhileConnecting(_avatarWarehouseData.UpdateAllItemList());
        StartTakeOutTask();
    }

    IEnumerator TakeOutTask()
    {
        // Taken before Refresh empties the picks, because the message still needs the names. Slots
        // without a pick give null and drop out in OfType.
        var picks = Enum.GetValues<EquipSite>().Select(_equipData.Get).OfType<Equip.EquipData>().ToArray();
        if (picks.Length == 0)
            yield break;
        var result = GAMEAPIRESULT_FAIL;
        yield return CommonUtilBase.WhileConnecting(_avatarWarehouseData.DrawerRequest(answer => result = answer,
            Array.ConvertAll(picks, pick => pick.uniqueId), _destinationInventory));
        var (isToBag, names) = (_destinationInventory == InventoryType.BAG, string.Concat(picks.Select(pick => $"{pick.itemElement?.jpName}\n")));
        Refresh();
        yield return OkDialog.Create(null, StringTable.GetStringTable(AvatarWarehouseUI30), result switch
        {
            GAMEAPIRESULT_OK => StringTable.GetStringTable(isToBag ? AvatarWarehouseUI32 : AvatarWarehouseUI33, names),
            GAMEAPIRESULT_INVENTRY_WEIGHT_OVER => StringTable.GetStringTable(AvatarWarehouseUI34),
            GAMEAPIRESULT_INVENTRY_STACK_OVERFLOW => StringTable.GetStringTable(isToBag ? AvatarWarehouseUI34 : AvatarWarehouseUI35),
            _ => StringTable.GetStringTable(AvatarWarehouseUI36),
        }, BackgroundType.TintButton);
    }

    // Without a pick there is nothing to take out, or to drop.
    void ShowPickCount() => _view.optionButton1.Interactable = _view.optionButton3.Interactable = Enum.GetValues<EquipSite>().Any(_equipData.IsChanged);
}
