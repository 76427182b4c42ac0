/*
 * Runs the page on which a player chooses a slot, tries on costumes from the wardrobe and takes
 * the picks out together. Create connects the page with its window and data, and Initialize must
 * follow once the data is loaded. A costume passes from _currentItemList to _currentSelectedItem
 * when its cell is pressed, and to _equipData when it is decided. The list filter, the preview and
 * the buttons read that shared state, so it has to be changed before they are updated. Taking out
 * checks the room first, and lets the player tidy up and try again if there is too little.
 */
using System.Collections;
using Equip;
using GELM.Preview;
using Morvik.AvatarWarehouse;
using Morvik.Filter;
using Bag = InventoryListResponsePacket.Bag;
using static AvatarPartEditContentView;
using static DialogBase;
using static EquipSite;
using static ItemElement.NewItemKind;
using static ItemElement.NewItemSubKind;
using static ServerApiResult;
using static StringTable.TableData;

/// <summary>Lets players try on costumes from the wardrobe for each slot, and take all picked ones out together.</summary>
public sealed class AvatarSelectContentController : Component
{
    /// <summary>
    /// Upper limit for the cells the list view gets: 40 costumes give 15 cells, 4 costumes give 4.
    /// </summary>
    const int MostCells = 15;

    /// <summary>
    /// The drop-down is filled from this array and its selected index reads it back, so entry 0 is
    /// sorting by category and entry 1 alphabetical sorting.
    /// </summary>
    static readonly SortFilterUtil.SortKind[] _sortType = [SortFilterUtil.SortKind.CATEGORY, SortFilterUtil.SortKind.ALPHABET_ASC];

    /// <summary>
    /// Refilled from the player's own look before each preview, so that tried costumes do not pile
    /// up.
    /// </summary>
    readonly AvatarDisplay _avatarCache = new();
    /// <summary>
    /// Items worn at the start, by slot. The slot cells fall back to them where nothing is picked;
    /// the picks themselves are in _equipData.
    /// </summary>
    readonly SelectEquipDataObject _currentEquipData = new();
    FrameWindowControllerAbstract _frameWindowCon = null!;
    AvatarWarehouseDataObject _avatarWarehouseData = null!;
    SelectEquipDataObject _equipData = null!;
    AvatarPartEditContentView _view = null!;
    /// <summary>
    /// The filtered and sorted costumes on show. Cell indexes refer to this array, so the list view
    /// must be reloaded whenever it is replaced.
    /// </summary>
    Bag[] _currentItemList = [];
    EquipSite _currentEquipSite;
    InventoryType _destinationInventory = InventoryType.BAG;
    /// <summary>
    /// The costume being tried on, not yet a pick. Null means that none is chosen, and deciding
    /// then clears the slot.
    /// </summary>
    Equip.EquipData? _currentSelectedItem;
    List<EquipSite> _equipCategoryList = [];

    public AvatarPartEditContentView View => _view;

    /// <summary>Whether the page shows the costumes for a slot, and not the slots.</summary>
    public bool isChoosing { get; private set; }

    /// <param name="frameWindowCon">Window that contains the page.</param>
    /// <param name="dataObject">Costumes in bag, storage and wardrobe.</param>
    /// <param name="equipData">Receives the picked costumes.</param>
    public static AvatarSelectContentController Create(
        FrameWindowControllerAbstract frameWindowCon, AvatarWarehouseDataObject dataObject, SelectEquipDataObject equipData)
    {
        var view = UIUtil.CreateUI<AvatarPartEditContentView>(path, frameWindowCon.frameWindow.viewArea.Object);
        var page = view.Object.GetOrAdd<AvatarSelectContentController>();
        page._view = view;
        page._frameWindowCon = frameWindowCon;
        page._avatarWarehouseData = dataObject;
        page._equipData = equipData;
        return page;
    }

    /// <summary>
    /// Needs a loaded data object, as the worn items and unlocked slots are read from it here. Call
    /// it once for each page, since another call would add the event handlers again.
    /// </summary>
    public void Initialize(EquipSite equipSite)
    {
        _currentEquipSite = equipSite;
        SetTexts();
        // With an accessory capacity of 2 and only extension flag 1 set, this gives the five fixed
        // slots, Accessory1, Accessory2 and the slot for extension 1, eight in all. Without an
        // equip list, the five fixed slots remain.
        _equipCategoryList = GetPossibleEquipSiteList(_avatarWarehouseData);
        foreach (var item in _avatarWarehouseData.GetItemList(AvatarWarehouseDataObject.AvatarListType.Bag).Concat(_avatarWarehouseData.LentItems))
        {
            // The checker names the slot in which an item is worn, and None leaves it out.
            // Borrowed costumes come last, so they win if both sources name the same slot.
            if (_avatarWarehouseData.EquipChecker.CheckEquipSiteWithAvatar(item.itemUniqueNo) is not None and var site)
                _currentEquipData.Set(site, new BagEquipData(item));
        }
        _view.equipListController.onLoadCellEvent.Add(OnLoadCell);
        _view.viewer.enablePreview = true;
        _avatarCache.set(PlayerController.inst.ownAvatarDisplay);
        _view.viewer.PreviewStart(_avatarCache);
        _view.sortTypeDropDown.ClearOptions();
        _view.sortTypeDropDown.AddOptions(SortFilterUtil.ConvertSortKindToStrings(_sortType)!);
        _view.sortTypeDropDown.OnValueChanged.Add(_ => EquipListUpdate());
        // Filters with each letter. If the list only changed when a row is pressed, that press would be for another row.
        _view.keywordInput.OnValueChanged.Add(_ => EquipListUpdate());

        var places = _view.equipCategoryController;
        _equipCategoryList.ForEach(site => places.AddOrSet(site, _currentEquipData.Get(site), emphasize: false));
        // Set before the handler below is added, so that choosing the first slot does not open the
        // costume list.
        places.SetCurrentEquip(equipSite);
        places.OnChangedValue.Add(site =>
        {
            // Pressing a slot leads to its costumes; the list is first filled by ChangeCategory,
            // not during Initialize.
            ShowCostumes(true);
            ChangeCategory(site);
        });
        _view.optionButton1.OnClick.Add(Refresh);
        _view.optionButton2.OnClick.Add(SwapChangeDestinationInventory);
        _view.optionButton3.OnClick.Add(() => StartTakeOutTask());
        _view.optionButton4.OnClick.Add(OnClickBack);
        _view.optionButton5.OnClick.Add(OnClickDecide);
        // Run with the value the field already has, to give the destination button its text.
        ChangeDestinationInventory(_destinationInventory);
        ShowPickCount();
    }

    /// <summary>Costume slots that the player has unlocked.</summary>
    public static List<EquipSite> GetPossibleEquipSiteList(AvatarWarehouseDataObject data) =>
    [
        RightHand, LeftHand, Head, Tops, Bottoms,
        .. ((EquipSite[])[Accessory1, Accessory2, Accessory3, Accessory4]).Take(data.AvatarAccessoryCapacity),
        .. Enumerable.Range(0, 4).Where(flag => data.equipList?.is_available_avatar_accessory[flag] ?? false)
            .Select(flag => EquipEnumConverter.AccessoryExtendPartsToEquipSite((EquipListResponsePacket.AccessoryExtendParts)flag)),
    ];

    public void ChangeDestinationInventory(InventoryType type)
    {
        // Everything except GARAGE becomes BAG, so the field holds one of two values and the other
        // methods need only test for one of them.
        _destinationInventory = type == InventoryType.GARAGE ? type : InventoryType.BAG;
        _view.optionButton2Text.Value = StringTable.GetStringTable(_destinationInventory == InventoryType.GARAGE ? AvatarWarehouseUI7 : AvatarWarehouseUI6);
    }

    public void SwapChangeDestinationInventory() =>
        ChangeDestinationInventory(_destinationInventory == InventoryType.BAG ? InventoryType.GARAGE : InventoryType.BAG);

    public void ChangeCategory(EquipSite site)
    {
        // Slot and selection come first, because the filter, the selection marks and the preview
        // in EquipListUpdate depend on them.
        _currentEquipSite = site;
        _currentSelectedItem = _equipData.Get(site);
        _view.partTitleText.Value = ItemUtil.NameOfEquip(site);
        EquipListUpdate();
        // Scrolls to the picked costume, using the list that was just filtered. FindIndex gives -1
        // if nothing is picked or the keyword hides the pick, and Max turns that into 0, the top
        // of the list.
        _view.equipListController.SetPosition(Math.Max(Array.FindIndex(_currentItemList, item => item.itemUniqueNo == _currentSelectedItem?.uniqueId), 0));
    }

    public void EquipListUpdate()
    {
        Filtering();
        var list = _view.equipListController;
        // Both counts are set before Reload, so that the cells are loaded for the new list and not
        // for the previous one.
        list.contentCount = _currentItemList.Length;
        list.cellViewCount = Math.Min(_currentItemList.Length, MostCells);
        list.Reload();
        _view.equipNoContentText.Object.Active = _currentItemList.Length == 0;
        UpdatePreview();
    }

    public void Filtering()
    {
        var isHand = _currentEquipSite is RightHand or LeftHand;
        var subKinds = SubKindsOf(_currentEquipSite);
        // The right hand takes weapons, the left hand takes weapons and armor, and the other slots
        // take armor narrowed down by sub kind.
        var kinds = new ItemKindFilter().AddKind(isHand ? AVATAR_WEAPON : AVATAR_ARMOR);
        if (_currentEquipSite == LeftHand)
            kinds.AddKind(AVATAR_ARMOR);
        // Null means no limit by sub kind, as for both hands. The loop below then has nothing to
        // add, so it never touches the null filter.
        var only = subKinds.Length > 0 ? new ItemSubKindFilter() : null;
        foreach (var kind in subKinds)
            only!.AddKind(kind, isWeapon: false);
        // IsFree passes over the current slot, so its own pick stays in the list and can be chosen
        // again to take it off. It may rely on itemElement because the data object admits only
        // items that have one.
        _currentItemList = [.. _avatarWarehouseData.GetFilteredItemList(AvatarWarehouseDataObject.AvatarListType.AvatarWarehouse, kinds,
            new(KeywordFilter.SearchType.KeyWord, _view.keywordInput.Text), only, IsFree, _sortType[_view.sortTypeDropDown.Value])];

        // A costume that is picked for one slot cannot be picked for another.
        bool IsFree(Bag item) => (_currentEquipSite != LeftHand || item.itemElement!.isLeftHandAllow)
            && !Enum.GetValues<EquipSite>().Any(site => site != _currentEquipSite && _equipData.Get(site)?.uniqueId == item.itemUniqueNo);
    }

    public void OnLoadCell(SceneObject cell, int index)
    {
        // The array can be shorter than the index asked for, and such a cell is left as it is.
        if (index >= _currentItemList.Length)
            return;
        var item = _currentItemList[index];
        var shown = new ItemCellDispData(item.itemElement, 0) { isSelect = _currentSelectedItem?.uniqueId == item.itemUniqueNo };
        // The handler keeps the index and not the costume, so a press is looked up in the list as
        // it is at that moment.
        cell.Get<ItemCell>()!.SetInfo(shown, _ => SelectCell(index));
    }

    /// <summary>Tries on a costume. Choosing it again takes it off.</summary>
    public void SelectCell(int index)
    {
        // Pressing row 3 selects its costume, and pressing it again gives null because the ids
        // match. An index outside the list, such as -1, clears the selection as well.
        _currentSelectedItem = index < 0 || index >= _currentItemList.Length || _currentItemList[index].itemUniqueNo == _currentSelectedItem?.uniqueId
            ? null : new BagEquipData(_currentItemList[index]);
        UpdatePreviewPart(_currentSelectedItem);
        // Loads the cells again, as the selection mark is worked out in OnLoadCell.
        _view.equipListController.Reload();
    }

    /// <summary>
    /// Shows the stored pick for the current slot, not a costume that is merely being tried on.
    /// </summary>
    public void UpdatePreview() => UpdatePreviewPart(_equipData.Get(_currentEquipSite));

    /// <summary>Previews the worn items with all picked costumes, and with the tried one in the chosen slot.</summary>
    void UpdatePreviewPart(Equip.EquipData? tried)
    {
        _avatarCache.set(PlayerController.inst.ownAvatarDisplay);
        foreach (var site in _equipCategoryList)
        {
            // A slot without a pick is skipped and keeps what the player wears. For the current
            // slot the tried costume replaces the stored pick, so null there brings the worn item
            // back.
            if ((site == _currentEquipSite ? tried : _equipData.Get(site))?.itemElement is not { itemNo: var no })
                continue;
            // Slots are handled in list order, Head before Tops and Tops before Bottoms, and each
            // composite step works on the display as filled so far.
            AvatarViewer.SetupCompositeArmor(no, _avatarCache);
            AvatarViewer.RemoveCheckCompositeArmor(no, _avatarCache);
            _avatarCache.SetEquipItemId(no, site);
        }
        _view.viewer.PreviewUpdate(_avatarCache);
    }

    /// <summary>
    /// Costumes that cover several parts are offered under Tops only. The empty result for hands
    /// means no limit, and the last case covers normal and extended accessories alike.
    /// </summary>
    static ItemElement.NewItemSubKind[] SubKindsOf(EquipSite site) => site switch
    {
        RightHand or LeftHand => [],
        Head => [HEAD],
        Tops => [TOP_BODY, COMPOSITE_HEAD_TOP, COMPOSITE_TOP_UNDER, COMPOSITE_HEAD_TOP_UNDER, COMPOSITE_ALL],
        Bottoms => [UNDER_BODY],
        _ => [ACCESSORY],
    };

    void SetTexts()
    {
        _view.equipNoContentText.Value = StringTable.GetStringTable(EquipMainUI10);
        _view.keywordInputPlaceholder.Value = StringTable.GetStringTable(AvatarWarehouseUI72);
        // A general title until ChangeCategory replaces it with the name of the slot.
        _view.partTitleText.Value = StringTable.GetStringTable(AvatarWarehouseUI85);
        _view.optionButton1Text.Value = StringTable.GetStringTable(AvatarWarehouseUI84);
        _view.optionButton3Text.Value = StringTable.GetStringTable(AvatarWarehouseUI31);
        _view.optionButton4Text.Value = StringTable.GetStringTable(BackUI1);
        _view.optionButton5Text.Value = StringTable.GetStringTable(EnterUI1);
        _view.destinationText.Value = StringTable.GetStringTable(AvatarWarehouseUI80);
    }

    /// <summary>Discards all picked costumes.</summary>
    public void Refresh()
    {
        // Emptied first, since the steps below read the picks. Costumes that were held by other
        // slots become free again and return to the list.
        _equipData.Refresh();
        _equipCategoryList.ForEach(site => _view.equipCategoryController.AddOrSet(site, _currentEquipData.Get(site), emphasize: false));
        ShowPickCount();
        EquipListUpdate();
    }

    public void OnClickBack()
    {
        // Also reached from the window's back button while costumes are on show.
        ShowCostumes(false);
        _currentSelectedItem = null;
        UpdatePreview();
    }

    public void OnClickDecide()
    {
        // Storing null removes an earlier pick, which is how a costume is dropped for one slot.
        // The cell then shows the worn item without emphasis.
        _equipData.Set(_currentEquipSite, _currentSelectedItem);
        _view.equipCategoryController.AddOrSet(_currentEquipSite, _currentSelectedItem ?? _currentEquipData.Get(_currentEquipSite), _currentSelectedItem is not null);
        _currentSelectedItem = null;
        ShowPickCount();
        ShowCostumes(false);
    }

    /// <summary>Switches between the slots and the costumes for the chosen slot. The window's back button then leads back to the slots.</summary>
    void ShowCostumes(bool isShown)
    {
        // The window reads this flag to decide whether its back button returns to the slots or
        // leaves, so it has to change together with the menu and the button.
        isChoosing = isShown;
        _view.SwapMenuForCategoryAndEquip(!isShown);
        if (isShown)
            _frameWindowCon.frameWindow.ChangeBackButton();
        else
            _frameWindowCon.frameWindow.ChangeCloseButton();
    }

    /// <summary>
    /// Starts with the room check, which uses the counts from the last reload.
    /// </summary>
    public TaskHandle StartTakeOutTask() => StartTask(CheckInventoryRemnant(_destinationInventory) ? TakeOutTask() : OpenOrganizeWindow());

    /// <summary>Whether the destination has room for all picked costumes.</summary>
    public bool CheckInventoryRemnant(InventoryType type)
    {
        var data = _avatarWarehouseData;
        // A bag with 50 places and 48 items leaves 2 places. For storage only the count matters,
        // so the weight of 0 is never passed on.
        var (places, weight) = type == InventoryType.BAG
            ? (data.MaxBagItemCount - data.BagItemCount, PlayerController.inst.playerStatus.maxWeight - data.BagWeight)
            : (data.MaxWarehouseItemCount - data.WarehouseItemCount, 0);
        return type == InventoryType.BAG ? _equipData.CheckUseCapacity(ref places, ref weight) : _equipData.CheckUseCapacity_OnlyCount(ref places);
    }

    /// <summary>Offers to make room in the bag or storage before the costumes are moved there.</summary>
    IEnumerator OpenOrganizeWindow()
    {
        // Stays false unless the player agrees, so the picks are then kept and nothing is moved.
        var isWanted = false;
        yield return YesNoDialog.Create(isYes => isWanted = isYes, StringTable.GetStringTable(AvatarWarehouseUI30),
            StringTable.GetStringTable(_destinationInventory == InventoryType.BAG ? AvatarWarehouseUI34 : AvatarWarehouseUI35));
        if (isWanted)
            GarageController.Create(_frameWindowCon.frameWindowNavigation).onCloseWindowEvent.Add(() => _frameWindowCon.StartTask(OnOrganized()));
    }

    IEnumerator OnOrganized()
    {
        // The player may have moved items, so the counts are reloaded before the check. If there
        // is still too little room, the question comes up again.
        yield return CommonUtilBase.WhileConnecting(_avatarWarehouseData.UpdateAllItemList());
        StartTakeOutTask();
    }

    IEnumerator TakeOutTask()
    {
        // Kept in an array because Refresh empties the picks before the message with their names
        // is built. OfType leaves out slots that give null.
        var picks = Enum.GetValues<EquipSite>().Select(_equipData.Get).OfType<Equip.EquipData>().ToArray();
        if (picks.Length == 0)
            yield break;
        var result = GAMEAPIRESULT_FAIL;
        // The data object reloads its lists before it answers, so the Refresh below already
        // filters the new wardrobe contents.
        yield return CommonUtilBase.WhileConnecting(_avatarWarehouseData.DrawerRequest(answer => result = answer,
            Array.ConvertAll(picks, pick => pick.uniqueId), _destinationInventory));
        var isToBag = _destinationInventory == InventoryType.BAG;
        var names = string.Concat(picks.Select(pick => $"{pick.itemElement?.jpName}\n"));
        // Runs whatever the result, because some costumes may have been moved before a refusal.
        Refresh();
        // OK means that each request succeeded, so the names of all picks can be listed. A result
        // that was never set is still a failure and ends in the last case.
        yield return OkDialog.Create(null, StringTable.GetStringTable(AvatarWarehouseUI30), result switch
        {
            GAMEAPIRESULT_OK => StringTable.GetStringTable(isToBag ? AvatarWarehouseUI32 : AvatarWarehouseUI33, names),
            GAMEAPIRESULT_INVENTRY_WEIGHT_OVER => StringTable.GetStringTable(AvatarWarehouseUI34),
            GAMEAPIRESULT_INVENTRY_STACK_OVERFLOW => StringTable.GetStringTable(isToBag ? AvatarWarehouseUI34 : AvatarWarehouseUI35),
            _ => StringTable.GetStringTable(AvatarWarehouseUI36),
        }, BackgroundType.TintButton);
    }

    // Disables the buttons for taking out and discarding while no costumes are picked.
    void ShowPickCount()
    {
        // Worked out afresh from the picks, so this has to run after each change to them.
        var hasPicks = Enum.GetValues<EquipSite>().Any(_equipData.IsChanged);
        _view.optionButton1.Interactable = hasPicks;
        _view.optionButton3.Interactable = hasPicks;
    }
}
