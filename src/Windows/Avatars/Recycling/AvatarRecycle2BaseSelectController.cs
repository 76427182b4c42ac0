/*
 * Runs the step in which a costume and its result are chosen. OnStartContent connects the controls
 * and calls OnChangeInventory, which fills the list and selects its top costume. OnSelectItem then
 * looks up the recipes for that costume, adds a cell for each result and chooses the first through
 * the same method as a click. The decide button passes the recipe and the costume's unique number
 * to the window for materials; if that closes with success, this window closes too and OnComplete
 * is invoked. SetInventory has to be called before the page starts, because the first list is
 * built then.
 */
using System.Collections;
using static AvatarWarehouseConstants;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;
using SortKind = SortFilterUtil.SortKind;

/// <summary>Lets the player choose a costume, and the costume into which it is turned.</summary>
public sealed class AvatarRecycle2BaseSelectController : FrameWindowController
{
    static readonly SortKind[] sortTypeList = [SortKind.CATEGORY, SortKind.ALPHABET_ASC];

    List<Bag> bagItems = [], garageItems = [];
    AvatarRecycle2BaseSelectContentView contentView = null!;
    AvatarRecycle2Element? selectRecipe;
    ItemCell? selectRecipeCell;
    /// <summary>
    /// Unique number of the one costume to be turned, not of its kind. The window for materials
    /// uses it to keep that costume out of its own list of materials.
    /// </summary>
    long selectUid;
    TaskHandle? _description;
    SortKind sortType = SortKind.CATEGORY;

    public override string frameTitle => StringTable.GetStringTable(CreateUI49);

    /// <summary>Called when a costume has been turned into another one.</summary>
    public Action? OnComplete { get; set; }

    public static AvatarRecycle2BaseSelectController Create(FrameWindowNavigation navigation) => Create<AvatarRecycle2BaseSelectController>(navigation);

    public void SetInventory(List<Bag> bagItems, List<Bag> garageItems)
    {
        this.bagItems = bagItems;
        this.garageItems = garageItems;
    }

    public override void OnStartContent(CategoryInfo info)
    {
        contentView = (AvatarRecycle2BaseSelectContentView)info.contentView!;
        contentView.avatarViewer.enablePreview = true;
        contentView.itemList.onSelectItem.Add(OnSelectItem);
        contentView.itemList.choosesByFocus = true;
        SetOptions(contentView.inventoryDropDown,
            [StringTable.GetStringTable(AvatarRecycle2UI2), StringTable.GetStringTable(AvatarRecycle2UI4), StringTable.GetStringTable(AvatarRecycle2UI3)],
            OnChangeInventory);
        SetOptions(contentView.sortDropDown, SortFilterUtil.ConvertSortKindToStrings(sortTypeList)!, index => UpdateList(sortTypeList[index]));
        contentView.decideButtonText.Value = StringTable.GetStringTable(AvatarRecycle2UI5);
        contentView.decideButton.OnClick.Add(OnClickSelectMaterial);
        contentView.previewToggle.OnValueChanged.Add(contentView.SwapInfomation);
        contentView.previewToggle.IsOn = true;
        // Called directly as well, so that the right half is visible even if setting the toggle
        // raises no change.
        contentView.SwapInfomation(true);
        contentView.itemList.noneText?.Value = StringTable.GetStringTable(AvatarRecycle2UI20);
        // Comes after the handlers are added, so that the selection made in it can reach
        // OnSelectItem.
        OnChangeInventory(0);
    }

    protected override IEnumerator StartWindow()
    {
        frameWindowNavigation.PushFrameWindow(this, false);
        AddCategory(0, "", AvatarRecycle2BaseSelectContentView.path);
        SelectCategoryById(0);
        yield break;
    }

    /// <summary>
    /// Used only to name the category of the needed materials; a kind without a case of its own
    /// counts as an accessory.
    /// </summary>
    static ItemCategory CategoryOf(ItemElement.NewItemSubKind kind) => kind switch
    {
        ItemElement.NewItemSubKind.HEAD => ItemCategory.HEAD,
        ItemElement.NewItemSubKind.TOP_BODY => ItemCategory.TOP_BODY,
        ItemElement.NewItemSubKind.UNDER_BODY => ItemCategory.UNDER_BODY,
        _ => ItemCategory.ACCESSORY,
    };

    static void SetOptions(DropDown menu, IEnumerable<string> names, Action<int> choose)
    {
        menu.ClearOptions();
        menu.AddOptions(names);
        menu.OnValueChanged.Add(choose);
    }

    /// <param name="index">Place whose costumes are listed: 0 for bag and storage together, 1 for the bag, 2 for the storage.</param>
    void OnChangeInventory(int index)
    {
        selectRecipe = null;
        selectRecipeCell = null;
        contentView.ClearRecipeCells();
        // Each source is dropped only when the other place is chosen: index 1 drops the storage,
        // index 2 drops the bag and index 0 drops neither. The result is a new list, so the stored
        // ones keep their contents.
        List<Bag> activeList = [.. index == 2 ? [] : bagItems, .. index == 1 ? [] : garageItems];
        var list = contentView.itemList;
        list.ClearAllItem();
        list.AddItem([.. activeList]);
        // Sorted again with the remembered kind before an item is selected, so that the top item
        // is taken from the order the player sees.
        UpdateList(sortType);
        if (activeList.Count == 0)
            DeleteInfomation();
        else
            list.SelectItem(list.displayTopItemUniqueNo, true);
        contentView.decideButton.Interactable = activeList.Count > 0;
    }

    void UpdateList(SortKind kind)
    {
        sortType = kind;
        contentView.itemList.Sort(kind);
        contentView.itemList.Filtering("", [], true, true);
    }

    void OnSelectItem(Bag? chosen)
    {
        // A missing item or one without a positive unique number leaves the previous choice and
        // its results as they are.
        if (chosen is not { itemUniqueNo: > 0 } item)
            return;
        // Has to be null before the loop, since that is how the loop knows that no result has been
        // chosen yet.
        selectRecipeCell = null;
        selectUid = item.itemUniqueNo;
        contentView.ClearRecipeCells();
        foreach (var recipe in GlobalResources.instance.avatarRecycle2Data.FindAll(item.itemNo))
        {
            // A recipe whose product is not in the item data gets no cell. If that is the first
            // recipe, the second one becomes the initial choice.
            if (GlobalResources.instance.itemData.Find(recipe.create_item) is not { } product)
                continue;
            var cell = contentView.AddRecipeCell(clicked => OnClickRecipeCell(clicked, recipe, product), product);
            if (selectRecipeCell is null)
                OnClickRecipeCell(cell, recipe, product);
        }
    }

    void OnClickRecipeCell(ItemCell cell, AvatarRecycle2Element recipe, ItemElement product)
    {
        // The old cell is unmarked before the new one is marked. In the other order, a second
        // click on the same cell would leave it unmarked.
        Mark(selectRecipeCell, false);
        Mark(cell, true);
        selectRecipeCell = cell;
        selectRecipe = recipe;
        contentView.needText.Value = StringTable.GetStringTable(AvatarRecycle2UI11, recipe.cost_amount,
            ConvertItemCategoryToString(CategoryOf(recipe.material_sub_category)));
        // One handle is shared by the runs, so that a slow description of an earlier product does
        // not overwrite that of the newest one.
        RestartTask(ref _description, UpdateInfomation(product));
    }

    /// <summary>
    /// Changes the flag in the cell's data and sets the data again to make it visible. It does
    /// nothing without a cell, as on the first choice after another costume was selected.
    /// </summary>
    static void Mark(ItemCell? cell, bool isSelect)
    {
        if (cell?.Data is not { } data)
            return;
        data.isSelect = isSelect;
        cell.SetInfo(data);
    }

    IEnumerator UpdateInfomation(ItemElement product)
    {
        contentView.avatarViewer.Object.Active = true;
        contentView.avatarViewer.PreviewStart(product);
        // Emptied first, so that the text of the previous product is not shown beside the new one
        // while its description loads.
        contentView.descriptionText.Value = "";
        yield return ItemDescription.SetDescription(info => contentView.descriptionText.Value = info.desc, new Bag { itemNo = product.itemNo }, null,
            ItemDescription.SpecialFlag.ShopBuyWindow);
    }

    /// <summary>
    /// Used when the chosen place holds no costumes. The viewer hidden here is shown again by
    /// UpdateInfomation.
    /// </summary>
    void DeleteInfomation()
    {
        contentView.avatarViewer.Object.Active = false;
        contentView.descriptionText.Value = "";
        contentView.needText.Value = "";
    }

    void OnClickSelectMaterial()
    {
        if (selectRecipe is not { } recipe)
            return;
        var materials = AvatarRecycle2MaterialSelectController.Create(frameWindowNavigation);
        materials.SetBaseInfo(recipe, selectUid);
        // The value is false when the player leaves without using up materials; this window then
        // stays open with its choice. Otherwise it closes before OnComplete runs.
        materials.OnCloseEvent.Add(isDone =>
        {
            if (!isDone)
                return;
            OnClickBackButton();
            OnComplete?.Invoke();
        });
    }
}
